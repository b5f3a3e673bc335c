namespace Qelmarch.Game;

/// <summary>A monster that fights the role when they touch.</summary>
public class Monster2D : Move2D
{
    [Ref(typeof(ResGameResInfo))] protected const uint LeaderAura = 11200022;

    /// <summary>Effect around the monster; 0 for none.</summary>
    protected virtual uint Aura => 0;

    public int level { get; private set; } = 1;

    protected override float StrayDistance => 1.5f;

    /// <summary>First of the copy maps. All have the same map file, but each its own boss.</summary>
    const uint FirstCopyMap = 1110201;

    protected override uint GetPlantID() => Map.IsHall() ? (uint)Place.Id + Map.mapid - FirstCopyMap : (uint)Place.Id;

    /// <summary>Null for a monster without a record.</summary>
    internal ResMonsterData? Record => TableResMgr.GetRecordById<ResMonsterData>(plantId);

    protected virtual string TitleOf(ResMonsterData monster) =>
        monster.monster_type == MonsterType.E_EliteMonster ? $"{GameUtil.GetText(MapTexts.DangerousElite)}\n" : "";

    protected virtual string LevelOf() => $"{GameUtil.GetText(Words.LevelIs, level)}\n";

    /// <summary>The monster's own level, or that of the map when it has none.</summary>
    protected virtual uint GetLevel(ResMonsterData monster) =>
        monster.data.level != 0 ? monster.data.level : TableResMgr.GetRecordById<ResMapData>(Map.mapid)?.data.monster_level ?? 1;

    protected override float? OnPlant(SceneObject look)
    {
        if (Record is not { } monster)
        {
            Log.Warning($"Nobody knows monster {plantId} on map {Map.mapid}.");
            return null;
        }
        level = (int)GetLevel(monster);
        string words = TitleOf(monster) + LevelOf() + monster.monster_name;
        float? height = Stand(look, monster.data.model_id, words, MapLook.Foe, Math.Max(monster.data.scale, 1));
        if (Aura != 0 && height != null) MapLook.Effect(look, Line, Aura);
        return height;
    }

    public override void OnReached(ClickToMove role) => Tigger();

    protected override void OnTrigger()
    {
        if (!Map.HasEnterMap || CGameRoot.HasSystemOn2() || MaskTransfer.Instance.IsTransferring) return;
        if (Record is not { } monster) return;
        if (monster.use_props.Count == 0) OnBattle(monster);
        else AskPrice(monster);
    }

    /// <summary>Asks for the items that the fight costs. They are taken only when it begins.</summary>
    void AskPrice(ResMonsterData monster)
    {
        KeyPairVal[] price = [.. monster.use_props.Select(static item => new KeyPairVal(item.id, item.count))];
        string items = string.Concat(price.Select(static item => $"{GameUtil.GetItemName(item.id)}x{item.itemNum} "));
        ConfirmWinSys.Ask(GameUtil.GetText(MapTexts.AskToPay, items), () =>
        {
            if (!Account.HasItems(price)) MessageTipSys.ShowMessage(MissingTexts.ToFight);
            else if (OnBattle(monster)) Account.ReduceItems(price);
        });
    }

    /// <summary>Stops the monster and starts the fight. False when none can begin now.</summary>
    protected virtual bool OnBattle(ResMonsterData monster)
    {
        LookAt(ClickToMove.Instance.agent.Position);
        StopPathMove();
        level = (int)GetLevel(monster);
        return Fight(monster);
    }

    protected virtual bool Fight(ResMonsterData monster) => monster.monster_type switch
    {
        MonsterType.E_NormalMonster => Fight(BattleType.E_Normal, EBattleResultType.WorldNormalMonster, PlacedName(monster)),
        MonsterType.E_EliteMonster => Fight(BattleType.E_Elit, EBattleResultType.WorldEliteMonster, PlacedName(monster)),
        _ => false,
    };

    protected bool Fight(BattleType type, EBattleResultType result, string title) =>
        Record is { } monster && Map.Fight(type, monster, uid, (uint)level, result, title);

    static string PlacedName(ResMonsterData monster) =>
        TableResMgr.GetRecordById<ResMapData>(Map.mapid) is { } map ? $"{map.name}-{monster.monster_name}" : monster.monster_name;
}
