using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>Chiefs who leave nothing to be worn, and nobody, leave what the talking blade grows by: it grows with the story.</summary>
sealed class FangFood(TableSet tables)
{
    const uint Stone = 90026, Medicine = 90033, LevelsOfMeal = 2;
    /// <summary>It spits now and then.</summary>
    const double Spilt = 1.25;

    readonly Dictionary<uint, ResDuskfangUpInfo> fangs = tables.Rows<ResDuskfangUpInfo>().ToDictionary(static fang => fang.id);
    readonly HashSet<uint> things =
        [.. tables.Rows<ResItemInfo>().Where(static item => item.type is ItemType.E_Equip or ItemType.E_Hero).Select(static item => item.id)];
    ResDuskfangUpInfo? fang;
    uint level;

    public static bool Has(uint item) => item is Stone or Medicine;

    /// <summary>Tasks come in their order: before somebody has the blade, nobody feeds it.</summary>
    public void Leave(ResTaskInfo task)
    {
        fang ??= task.reward.Select(item => fangs.GetValueOrDefault(item.id)).FirstOrDefault(static found => found != null);
        if (fang == null || task.task_type != TaskTgtType.E_NpcBattle || task.reward.Exists(item => things.Contains(item.id))) return;
        (double bites, uint medicine) = (0, 0);
        for (uint end = level + LevelsOfMeal; level < end; level++)
        {
            bites += (fang.exp_base + level * fang.exp_add) * 2d / (fang.normal_min + fang.normal_max);
            medicine += fang.up_need + fang.up_need_add * (level / 10);
        }
        task.reward.Add(new() { id = Medicine, count = medicine });
        task.reward.Add(new() { id = Stone, count = (uint)Math.Ceiling(bites * Spilt) });
    }
}
