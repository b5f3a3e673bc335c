/*
 * Follows red dots from the main page to what they stand for: first a friend on the team page,
 * then a thing in the bag. Open presses the main page's buttons, and the pages that come up must
 * already show the right friend or thing. The order matters, as the friend's dot is settled before
 * the bag's is looked at.
 */
namespace Qelmarch.Game.Tests.Map;

public sealed class DotTests : IDisposable
{
    const uint Friend = 20021, Book = 60001, Coat = 42210, Meal = 150002, Keepsake = 2100043;

    readonly MapFixture map = new();

    public void Dispose() => map.Dispose();

    [Fact]
    public void A_dot_leads_to_what_it_means()
    {
        CNetSys account = MapFixture.Account;
        account.ImproveLevel(CNetSys.MainHero, 12);
        account.AddHeroOne(Friend);
        account.AddItemOne(Book, 9);
        Open("TeamModuleBtn", SystemEnum.BattleArray);
        Assert.Equal(Friend, BattleArraySys.Instance.Regarded?.HeroId);
        foreach (ETabType tab in (ETabType[])[ETabType.Hero_Enhance, ETabType.Hero_Team])   // and stays in sight while he is looked after
        {
            Notify.Event.Fire(GameMsgID.E_GroupTab, new GameNotify { intContent = (int)tab });
            map.Game.Run(.1);
            // The two tabs keep their hero in different places, so the one to ask depends on the
            // tab.
            Assert.Equal(Friend, (tab == ETabType.Hero_Team ? BattleArraySys.Instance.Regarded : HeroInfoSys.Instance.nowHeroData)?.HeroId);
        }
        Assert.True(HeroInfoSys.AnyRedDot);
        // Looking through the tabs has left the dot on; this button is what puts it out.
        UIManager.Instance.Find("uibattlearray/uibattlearray/Team_Button")!.Get<Button>()!.Clicked!();
        Assert.False(HeroInfoSys.AnyRedDot);
        CGameRoot.SwitchStateSingleton(SystemEnum.Main);
        map.Arrive();

        // Of what was new, the coat is worn by now. Meals are eaten elsewhere: only for the keepsake does anybody open his bag.
        foreach (uint thing in (uint[])[Coat, Meal])
        {
            account.AddItemOne(thing, 1);
            BagSys.Instance.RaiseRedDot(new(thing, 1));
        }
        // The coat has to be worn before the dot is read, or it would still count as new.
        Assert.True(account.PutOnEquip(CNetSys.MainHero, account.GetItemOne_fromLast(Coat)!));
        Assert.False(Dot.Active);
        account.AddItemOne(Keepsake, 1);
        BagSys.Instance.RaiseRedDot(new(Keepsake, 1));
        Assert.True(Dot.Active);
        Open("BagModuleBtn", SystemEnum.Bag);
        Assert.Contains("针线包", UIManager.Instance.Find("uibag/uibagpage/EquipName_Text")!.Get<Label>()!.Text);
    }

    /// <summary>
    /// Looked up at each use, so that no object of a closed page is kept.
    /// </summary>
    static SceneObject Dot => UIManager.Instance.Find("uimainpage/uimaingamepage/BagRedNodeImg")!;

    void Open(string button, SystemEnum page)
    {
        UIManager.Instance.Find($"uimainpage/uimaingamepage/{button}")!.Get<Button>()!.Clicked!();
        map.Game.Run(.5);
        Assert.True(CGameRoot.SystemIsOn(page));
    }
}
