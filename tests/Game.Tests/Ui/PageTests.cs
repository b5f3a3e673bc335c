namespace Qelmarch.Game.Tests.Ui;

public class PageTests
{
    sealed class WallView : BaseUIView;

    sealed class WallSys(string page) : PageSys<WallSys, WallView>(page)
    {
        public WallSys() : this("uimessagetip/uiconfirmwin") { }
        public int Heard;
        public void Come() => SysEnter();
        public void Go() => SysLeave();
        protected override void AddEventListener()
        {
            Listen(GameMsgID.E_BagUpdate, () => Heard++);
            Listen(CNetMsgID.E_Bag_UpdateItem, () => Heard++);
        }
    }

    [Fact]
    public void Listeners_of_a_page_end_and_begin_with_it()
    {
        using var game = new TestGame();
        var wall = new SceneObject("wall").Add<WallSys>();
        for (int visit = 1; visit <= 2; visit++)
        {
            wall.Come();
            Tell();
            wall.Go();
            Tell();
            Assert.Equal(2 * visit, wall.Heard);
        }

        static void Tell()
        {
            Notify.Event.Fire(GameMsgID.E_BagUpdate);
            NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);
        }
    }

    [Fact]
    public void Page_that_was_opened_last_lies_on_top()
    {
        using var game = new TestGame();
        SceneObject shop = UIManager.Instance.GetUI("uishop/uishopsys")!, road = UIManager.Instance.GetUI("uifireroad/uifireroadpage")!;
        Assert.Equal(road, Front());
        shop.Active = false;
        UIManager.Instance.GetUI("uishop/uishopsys");
        Assert.Equal(shop, Front());

        SceneObject? Front() => Renderer.All.Select(drawn => drawn.Object).Last(drawn => drawn == shop || drawn == road);
    }
}
