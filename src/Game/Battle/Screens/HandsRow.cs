using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Two who work hand in hand are worth more than what they wear: that is counted, and who goes on where another has struck stands in a row. Three of
/// them are a feat.
/// </summary>
public sealed class HandsRow : BaseUIView
{
    const int Feat = 3;
    const string Many = "三四五六七八九";
    const float Falls = .12f;

    [Bind] public readonly GridLayoutHelper Faces = null!;
    [Bind] public readonly Label Count = null!, Praise = null!;

    readonly List<RoleBase> chain = [];
    /// <summary>Of this fight.</summary>
    int longest;

    public void Begin()
    {
        chain.Clear();
        longest = Feat - 1;
        Object.Active = false;
    }

    /// <summary>Somebody of ours begins something.</summary>
    /// <returns>So many have never gone on one after the other in this fight; 0: that is nothing new.</returns>
    public int Follow(SkillInstance skill)
    {
        RoleBase who = skill.role;
        if (skill.skillType is SkillTypeEnum.E_Normal or SkillTypeEnum.E_Esoteric)
        {
            chain.Clear();
            Acclaim(false);
        }
        bool isNext = skill.skillType != SkillTypeEnum.E_Passive && !chain.Contains(who);
        if (isNext) chain.Add(who);
        if (skill.skillType != SkillTypeEnum.E_Chase || who.Team.Hands == 0) return 0;
        bool isFeat = chain.Count >= Feat;
        Object.Active = true;
        Faces.BindDataSource(chain.Count > 1 ? chain.Count : 0, (cell, i) =>
            cell.Find<Image>("Face")!.Sprite = Assets.Sprite(CNetSys.GetItemData(chain[i].resId)?.head_icon ?? ""));
        Count.Text = $"搭手x{who.Team.Hands}";
        Acclaim(isFeat);
        if (isFeat) Praise.Text = $"{Many[chain.Count - Feat]}人连手！";
        Fall(isFeat ? Praise.Object : Count.Object, isFeat ? 2.2f : 1.6f);
        if (isNext) Fall(Faces.Object.Children[chain.Count - 1], 2);
        if (chain.Count <= longest) return 0;
        return longest = chain.Count;
    }

    /// <summary>Until the next one begins, what they have done stands in place of the count.</summary>
    void Acclaim(bool isFeat) => (Praise.Object.Active, Count.Object.Active) = (isFeat, !isFeat);

    static void Fall(SceneObject thing, float from)
    {
        thing.StopTweens();
        thing.LocalScale = new(from, from, 1);
        thing.Tween.ScaleTo(new Vector3(1), Falls).With(Ease.InQuad);
    }
}
