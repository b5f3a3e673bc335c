namespace Qelmarch.Game;

/// <summary>A passage to another map. With the id 0 it leads back to where the trip began.</summary>
public class Transfer2D : Plant2D
{
    [Ref(typeof(ResGameResInfo))] public const uint Passage = 11200001;
    const float Foot = -.1f, Height = .5f, Seconds = 1;

    protected virtual uint FxId => Passage;
    protected virtual (string Words, SkiaSharp.SKColor Colour) Label =>
        plantId == 0 ? (GameUtil.GetText(MapTexts.WayBack), MapLook.Way) : (TableResMgr.GetRecordById<ResMapData>(plantId)?.name ?? "", MapLook.Way);

    /// <summary>A tap on an NPC behind the passage means the NPC.</summary>
    protected override float GivesWay => 1;

    protected override bool IsPlant() => true;

    public override void OnReached(ClickToMove role)
    {
        if (LeadsOut) Map.AskToLeave(() => SetOut(role));
        else SetOut(role);
    }

    /// <summary>False when it leads to another map of the same trip.</summary>
    protected virtual bool LeadsOut => true;

    void SetOut(ClickToMove role)
    {
        var light = new SceneObject("Passage", role.Object);
        MapLook.Effect(light, role.Get<FootLine>()!, Passage, Foot);
        ProgressSys.Show(GameUtil.GetText(MapTexts.Travel), Seconds, true, isDone =>
        {
            light.Destroy();
            if (!isDone) return;
            AudioManager.Instance.PlaySound(Sounds.Passage);
            Leave();
        });
    }

    protected virtual void Leave()
    {
        if (plantId != 0) Map.ChangeMap(plantId, EMapLoadType.E_Transfer);
        else Map.ChangeMapFromAdventure();
    }

    protected override float? OnPlant(SceneObject look)
    {
        (string words, SkiaSharp.SKColor colour) = Label;
        if (words == "") return null;   // the map has no record
        MapLook.Effect(look, Line, FxId, Foot);
        MapLook.Name(look, Height, words, colour);
        return Height;
    }
}

/// <summary>A passage that asks for a level or keys.</summary>
public sealed class TransferBoss2D : Transfer2D
{
    const uint OldLedgers = 111119, Tomorrow = 111136, DuskBelly = 111137;
    const uint LedgerLevel = 55, SealedLevel = 80;
    static readonly uint[] Keys = [2100028, 2100029, 2100030];

    protected override uint FxId => 11200009;

    public override void OnReached(ClickToMove role)
    {
        uint level = Account.accountCS.level;
        if (plantId == Tomorrow) MessageTipSys.ShowMessage(RefusalTexts.OpensTomorrow);
        else if (level < (plantId == OldLedgers ? LedgerLevel : SealedLevel))
            MessageTipSys.ShowMessage(plantId == OldLedgers ? RefusalTexts.BelowFiftyFive : RefusalTexts.BelowEighty);
        else if (TableResMgr.GetRecordById<ResMapData>(plantId)?.map_type == MapTypeEnum.E_ExploreMap) Map.FireReached(this);
        else if (plantId != DuskBelly) Map.ChangeMap(plantId, EMapLoadType.E_Transfer);
        else if (Array.TrueForAll(Keys, static key => Account.GetItemCount(key) > 0)) Map.ChangeMap(DuskBelly, EMapLoadType.E_Transfer);
        else MessageTipSys.ShowMessage(RefusalTexts.ThreeKeysMissing, [.. Keys.Select(GameUtil.GetItemName)]);
    }
}
