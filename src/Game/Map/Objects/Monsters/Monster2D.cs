namespace Qelmarch.Game;

/// <summary>A monster that fights the role when they touch.</summary>
public class Monster2D : Move2D
{
    [Ref(typeof(ResGameResInfo))] protected const uint BossAura = 11200022;

    /// <summary>Effect around the monster; 0 for none.</summary>
    protected virtual uint Aura => 0;

    public int level { get; private set; } = 1;

    protected override float StrayDistance => 1.5f;

    const uint FirstCopyMap = 1110201;

    /// <summary>All copy maps share a map file, which names the monsters of the first one. Those of the next map have the next ids.</summary>
    protected override uint GetPlantID()
    {
        var id = (uint)Place.Id;
        return Map.IsHall() ? id + (Map.mapid - FirstCopyMap) : id;
    }

    /// <summary>Null for a monster without a record.</summary>
    internal ResMonsterData? Record => TableResMgr.GetRecordById<ResMonsterData>(plantId);

    /// <summary>First line over the monster, with its line break; empty for ordinary monsters.</summary>
    protected virtual string TitleOf(ResMonsterData monster) =>
        monster.monster_type == MonsterType.E_EliteMonster ? $"{GameUtil.GetText(MapTexts.DangerousElite)}\n" : "";

    /// <summary>Line over the monster's name, with its line break.</summary>
    protected virtual string LevelLine() => $"{GameUtil.GetText(Words.LevelIs, level)}\n";

    /// <summary>The monster's own level, or that of the map when it has none.</summary>
    protected virtual uint GetLevel(ResMonsterData monster) =>
        monster.data.level != 0 ? monster.data.level : TableResMgr.GetRecordById<ResMapData>(Map.mapid)?.data.monster_level ?? 1;

    protected override float? OnPlant(SceneObject look)
    {
        if (Record is not { } monster)
        {
            Log.Warning($"Monster {plantId} on map {Map.mapid} has no record.");
            return null;
        }
        level = (int)GetLevel(monster);
        string name = TitleOf(monster) + LevelLine() + monster.monster_name;
        float? height = ShowFigure(look, monster.data.model_id, name, MapLook.Foe, Math.Max(monster.data.scale, 1));
        if (Aura != 0 && height != null) MapLook.AddEffect(look, Line, Aura);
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

    /// <summary>Starts the fight that belongs to this kind of monster. False when none can begin now.</summary>
    protected virtual bool Fight(ResMonsterData monster) => monster.monster_type switch
    {
        MonsterType.E_NormalMonster => Map.Begin(new WildFight(BattleType.E_Normal, plantId, uid, (uint)level)),
        MonsterType.E_EliteMonster => Map.Begin(new WildFight(BattleType.E_Elit, plantId, uid, (uint)level)),
        _ => false,
    };
}
