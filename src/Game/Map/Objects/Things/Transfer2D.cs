namespace Qelmarch.Game;

/// <summary>A passage to another map. With the id 0 it leads back to where the trip began.</summary>
public class Transfer2D : Plant2D
{
    /// <summary>Effect of a passage, and of a role that leaves through it.</summary>
    [Ref(typeof(ResGameResInfo))] public const uint Passage = 11200001;
    /// <summary>Height of the light over the ground, in units.</summary>
    const float LightHeight = -.1f;
    const float Height = .5f;
    /// <summary>Seconds that the role waits before it leaves.</summary>
    const float LeaveSeconds = 1;

    /// <summary>Effect that marks the passage.</summary>
    protected virtual uint FxId => Passage;
    /// <summary>Name over the passage. Without words the passage isn't shown.</summary>
    protected virtual (string Words, SkiaSharp.SKColor Colour) Label =>
        plantId == 0 ? (GameUtil.GetText(MapTexts.WayBack), MapLook.Way) : (TableResMgr.GetRecordById<ResMapData>(plantId)?.name ?? "", MapLook.Way);

    /// <summary>A tap on an NPC behind the passage means the NPC.</summary>
    protected override float TapSetback => 1;

    protected override bool IsPlant() => true;

    public override void OnReached(ClickToMove role)
    {
        if (LeadsOut) Map.AskToLeave(() => PrepareToLeave(role));
        else PrepareToLeave(role);
    }

    /// <summary>False when it leads to another map of the same trip.</summary>
    protected virtual bool LeadsOut => true;

    void PrepareToLeave(ClickToMove role)
    {
        var light = new SceneObject("Passage", role.Object);
        MapLook.AddEffect(light, role.Get<FootLine>()!, Passage, LightHeight);
        ProgressSys.Show(GameUtil.GetText(MapTexts.Travel), LeaveSeconds, true, isDone =>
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
        MapLook.AddEffect(look, Line, FxId, LightHeight);
        MapLook.AddName(look, Height, words, colour);
        return Height;
    }
}

/// <summary>A passage that asks for a level or keys.</summary>
public sealed class TransferBoss2D : Transfer2D
{
    /// <summary>Secret map that asks for a lower level than the others.</summary>
    [Ref(typeof(ResMapInfo))] const uint OldLedgers = 111119;
    /// <summary>Map that players can't enter yet.</summary>
    [Ref(typeof(ResMapInfo))] const uint ClosedMap = 111136;
    /// <summary>Map that takes three keys to enter.</summary>
    [Ref(typeof(ResMapInfo))] const uint DuskBelly = 111137;
    const uint OldLedgersLevel = 55, MinLevel = 80;
    /// <summary>Items that the player must have to enter <see cref="DuskBelly"/>; they aren't used up.</summary>
    [Ref(typeof(ResItemInfo))] static readonly uint[] Keys = [2100028, 2100029, 2100030];

    [Ref(typeof(ResGameResInfo))] const uint Gate = 11200009;

    protected override uint FxId => Gate;

    public override void OnReached(ClickToMove role)
    {
        uint level = Account.accountCS.level;
        if (plantId == ClosedMap) MessageTipSys.ShowMessage(RefusalTexts.OpensTomorrow);
        else if (plantId == OldLedgers && level < OldLedgersLevel) MessageTipSys.ShowMessage(RefusalTexts.BelowFiftyFive);
        else if (plantId != OldLedgers && level < MinLevel) MessageTipSys.ShowMessage(RefusalTexts.BelowEighty);
        else if (plantId != DuskBelly) Map.FireReached(this);   // a secret map: its page names the price
        else if (Array.TrueForAll(Keys, static key => Account.GetItemCount(key) > 0)) Map.ChangeMap(DuskBelly, EMapLoadType.E_Transfer);
        else MessageTipSys.ShowMessage(RefusalTexts.ThreeKeysMissing, [.. Keys.Select(GameUtil.GetItemName)]);
    }
}
