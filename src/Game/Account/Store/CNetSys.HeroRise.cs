namespace Qelmarch.Game;

// Tempering heroes: seven steps for materials and true qi, each with a chance, then a breakthrough that raises the hero's limits.
public sealed partial class CNetSys
{
    public HeroRiseOneCS? GetHeroRiseOne(uint heroId) => GetHero(heroId)?.rise;

    /// <summary>Adds the worth of materials that were fed to a hero.</summary>
    public void SetHeroRise_Eatnum(uint heroId, int worth)
    {
        if (GetHeroRiseOne(heroId) is not { } rise) return;
        rise.eat_num = (int)Math.Clamp((long)rise.eat_num + worth, 0, int.MaxValue);
        LocalSave(SaveRequestId.E_HeroDataCS);
    }

    /// <summary>Feeds materials to a hero, all of them or none. What a step has left over counts for the next.</summary>
    public bool FeedHeroRise(uint heroId, IReadOnlyCollection<KeyPairVal> materials)
    {
        if (GetHeroRiseOne(heroId) == null) return false;
        if (!ReduceItems(materials)) return Refuse(MissingTexts.Item);
        SetHeroRise_Eatnum(heroId, (int)materials.Sum(material => (GetItemData(material.id)?.data.rise_num ?? 0) * (long)material.itemNum));
        AudioManager.Instance.PlaySound(Sounds.Medicine);
        TellHero(GetHero(heroId));
        return true;
    }

    /// <summary>Tries the next step, with a chance that extra true qi raises. True when it was tried: a failure costs the same.</summary>
    public bool SetHeroRise_LevelUp(uint heroId, int invest)
    {
        if (GetHero(heroId) is not { } hero) return Refuse(RefusalTexts.NoSuchHero);
        HeroRiseOneCS rise = hero.rise;
        if (RiseSteps.Find(rise.level + 1) is not { data.rise_mat_max: > 0 } row) return Refuse(RefusalTexts.RiseIsFull);
        if (rise.eat_num < row.data.rise_mat_max) return Refuse(MissingTexts.MaterialsToTemper);
        int extra = ExtraFor(rise, invest);
        if (!PayRise(hero, row, extra)) return false;

        if (RiseSteps.ChanceOf(row, extra) >= Chance.Whole(0, 100))
        {
            rise.level++;
            rise.eat_num -= (int)row.data.rise_mat_max;
            AudioManager.Instance.PlaySound(Sounds.HeroUp);
            Tips.Send(NoticeTexts.HeroTempered);
        }
        else
        {
            AudioManager.Instance.PlaySound(Sounds.Failed);
            Tips.Send(NoticeTexts.TemperingFailed);
        }
        SaveHeroes();
        return true;
    }

    /// <summary>Makes the breakthrough, which always succeeds.</summary>
    public bool SetHeroRise_Rise(uint heroId, int invest)
    {
        if (GetHero(heroId) is not { } hero) return false;
        if (hero.rise.level != RiseSteps.Breakthrough - 1 || RiseSteps.Find(RiseSteps.Breakthrough) is not { } row)
            return Refuse(RefusalTexts.BreakthroughIsFar);
        if (!PayRise(hero, row, ExtraFor(hero.rise, invest))) return false;
        hero.rise.level = RiseSteps.Breakthrough;
        hero.rise.is_rise = true;
        AudioManager.Instance.PlaySound(Sounds.HeroUp);
        SaveHeroes();
        return true;
    }

    /// <summary>Extra true qi for a step: what the player adds, and what scripts have added before.</summary>
    static int ExtraFor(HeroRiseOneCS rise, int invest) => rise.gong_exp.Plus((uint)Math.Max(invest, 0));

    /// <summary>Takes the whole price of a step, or nothing.</summary>
    bool PayRise(HeroOneCS hero, TabHeroRiseData row, int extra)
    {
        List<KeyPairVal> materials = [.. row.up_mats.Select(mat => new KeyPairVal(mat.id, (uint)mat.count))];
        if (!HasItems(materials)) return Refuse(MissingTexts.RiseMaterials);
        long cost = row.data.up_gas_need + (long)extra;
        if (hero.gong_exp < cost) return Refuse(MissingTexts.QiToRise);
        ReduceItems(materials);
        hero.rise.gong_exp = 0;
        return TakeQi(hero, (int)cost);   // the special effect stays on, unlike in ReduceHerogongExp
    }
}
