namespace Qelmarch.Game;

/// <summary>A skill as an icon: <c>&lt;skill-cell/&gt;</c>, or <c>&lt;skill-sign/&gt;</c> in larger cells.</summary>
public class SkillLittleItemView : BaseUIView
{
    [Bind] public readonly Image SkillImg_Image = null!, Type_Image = null!;
    [Bind] public readonly Label SkillLevel_Text = null!;
    [Bind] public readonly SceneObject CheckType_Image = null!;
}

/// <summary>One of the skills between which the main hero chooses.</summary>
public sealed class SmallSkillCellView : SkillLittleItemView
{
    [Bind] public readonly SceneObject Flag_Image = null!;
    /// <summary>What unlocks the skill, or that it isn't in use.</summary>
    [Bind] public readonly Label Lock_Text = null!;
    [Bind] public readonly Label SkillName_Text = null!, Brief_Text = null!;
}

/// <summary>A skill with its name and the level or stars that unlock it: <c>&lt;skill-column/&gt;</c>.</summary>
public sealed class SkillBreakCellView : SkillLittleItemView
{
    [Bind] public readonly Label SkillName_Text = null!, LockContent_Text = null!, StarNeed_Text = null!;
    [Bind] public readonly StarLayoutHelper StartGroup = null!;
    /// <summary>Shown when the skill can rise now.</summary>
    [Bind] public readonly SceneObject Red = null!;
}

/// <summary>What a skill does, now and at its next level: <c>&lt;skill-detail/&gt;</c>.</summary>
public sealed class SkillDetailView : BaseUIView
{
    [Bind] public readonly SkillEffectView Now = null!, Next = null!;
    [Bind] public readonly SceneObject Between = null!;

    /// <summary>Gives the whole width to the present level when there is no next one.</summary>
    public void Split(bool inTwo)
    {
        Next.Object.Active = Between.Active = inTwo;
        Now.Object.Rect!.AnchorMax = new(inTwo ? .5f : 1, 1);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Next.Object.Rect!.AnchorMin = new(.5f, 0);
    }
}

public sealed class SkillEffectView : BaseUIView
{
    [Bind] public readonly Label Title_Text = null!, Desc_Text = null!, Rest = null!, FirstRest = null!, Energy = null!, State = null!;
}
