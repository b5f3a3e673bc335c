using System.Diagnostics.CodeAnalysis;

namespace Qelmarch.Game;

// Gems in jades. A jade has one gem id for each hole, and 0 for an empty one.
public sealed partial class CNetSys
{
    public static bool Jade_hasGem(EquipOneCs? jade) => jade?.gem_ids.Exists(gem => gem != 0) == true;

    /// <summary>Gives a jade this number of holes, or a random one for 0. When it changes, the gems return to the bag.</summary>
    public void JadeMakehole(int quality, EquipOneCs? jade, int count)
    {
        if (jade == null) return;
        if (count == 0) count = AppHelper.GetJadeHolenum(quality);
        if (count != jade.gem_ids.Count)
        {
            List<uint> gems = jade.gem_ids;
            jade.gem_ids = [.. new uint[count]];
            ReturnGems(gems);
            TellHero(null);   // a hero may wear the jade
        }
        LocalSave(SaveRequestId.E_EquipCs);
    }

    public bool Jade_GemAdd(EquipOneCs? jade, uint gemId, int hole, uint heroId)
    {
        if (!HasHoleOrTell(jade, hole)) return false;
        if (jade.gem_ids[hole] != 0) return Refuse(RefusalTexts.HoleIsTaken);
        return SetGem(jade, gemId, hole, heroId);
    }

    /// <summary>Replaces a gem by another level of it. The caller has taken the price.</summary>
    public bool Jade_Gemup(EquipOneCs? jade, uint gemId, int hole, uint heroId)
    {
        if (!HasHoleOrTell(jade, hole)) return false;
        jade.gem_ids[hole] = gemId;
        SaveGems(heroId);
        return true;
    }

    public bool Jade_Gemchange(EquipOneCs? jade, uint gemId, int hole, uint heroId)
    {
        if (!HasHoleOrTell(jade, hole) || jade.gem_ids[hole] == 0) return false;
        return SetGem(jade, gemId, hole, heroId);
    }

    public bool Jade_GemRemove(EquipOneCs? jade, int hole, uint heroId)
    {
        if (!HasHoleOrTell(jade, hole) || jade.gem_ids[hole] == 0) return false;
        uint gem = jade.gem_ids[hole];
        jade.gem_ids[hole] = 0;
        ReturnGems([gem]);
        SaveGems(heroId);
        return true;
    }

    static bool HasHoleOrTell([NotNullWhen(true)] EquipOneCs? jade, int hole)
    {
        if (jade == null) return false;
        if (hole < 0 || hole >= jade.gem_ids.Count) return Refuse(RefusalTexts.NoSuchHole);
        return true;
    }

    /// <summary>Moves a gem from the bag into a hole. The one that was there returns to the bag.</summary>
    bool SetGem(EquipOneCs jade, uint gemId, int hole, uint heroId)
    {
        if (gemId == 0) return false;
        if (!ReduceItem(gemId, 1)) return Refuse(MissingTexts.JadeMaterial);
        uint old = jade.gem_ids[hole];
        jade.gem_ids[hole] = gemId;
        ReturnGems([old]);
        SaveGems(heroId);
        return true;
    }

    void ReturnGems(IEnumerable<uint> gems)
    {
        foreach (uint gem in gems)
            if (gem != 0) AddItemOne(gem, 1);
    }

    void SaveGems(uint heroId)
    {
        LocalSave(SaveRequestId.E_EquipCs);
        TellPiece(heroId);
    }
}
