/*
 * Fills a new account with stackable things and thousands of copies of one sword, then times four
 * steps that must run in this order: open the bag, tap a piece, lock a piece, close the bag. The
 * tap and the lock need the open bag, and the closing, whose time isn't reported, lets the next
 * round open it anew.
 */
using Qelmarch.Engine;
using Qelmarch.Game;
using SkiaSharp;

namespace Qelmarch.Bench;

/// <summary>Measures the bag of an account that owns every item.</summary>
static class BagBench
{
    const int Pieces = 3000, Rounds = 12;
    const uint Sword = 43040;

    [Bench]
    static IEnumerable<Measure> Bag()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Screen.Design.X, (int)Screen.Design.Y));
        CNetSys account = NewGame.Begin();
        account.AddItems(TableResMgr.All<ResItemData>().Where(item => item.type is not (ItemType.E_Hero or ItemType.E_Equip))
            .Select(item => new KeyPairVal(item.data.id, 5)), notify: false);
        for (int i = 0; i < Pieces; i++) account.AddItemOne(Sword, 1);

        double[] times = Timing.Of(Rounds,
            () =>
            {
                NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);   // Without this notice the bag isn't sorted yet.
                CGameRoot.OverlapState(SystemEnum.Bag);
                Show();
            },
            () => Tap(),
            () =>
            {
                account.LockEquip(account.bagCS.array[^1].guid);
                // No canvas is passed here, unlike in Show, so this time holds the update of the
                // bag but no drawing on the surface.
                World.Frame(1 / 60.0);
            },
            () =>
            {
                CGameRoot.CloseOverlapState(SystemEnum.Bag);
                Show();
            });
        yield return new($"bag with {Pieces} pieces and every other thing there is: opens", times[0], Unit.Milliseconds, 35);
        yield return new("a tap on one of them shows its details", times[1], Unit.Milliseconds, 32);
        yield return new("one of them is locked, and the bag shows it", times[2], Unit.Milliseconds, 15);
        // In an iterator this runs only when the caller asks for more after the last measure.
        World.Reset();

        void Show() => World.Frame(1 / 60.0, surface.Canvas);

        void Tap()
        {
            // First throws if the bag isn't open, and the index needs at least three cells.
            SceneObject cell = UIManager.Instance.uiRoot.AllBelow<ScrollViewLooper>()
                .First(list => list.Object.Name == "Content_ScrollRect").Object.AllBelow<ScrollViewCell>()[2].Object;
            Pointer.Send<IClickHandler>(cell, default, static (part, at) => part.OnClick(at));
            Show();
        }
    }
}
