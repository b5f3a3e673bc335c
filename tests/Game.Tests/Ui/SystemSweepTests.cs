using System.Numerics;
using ProtoBuf;

namespace Qelmarch.Game.Tests.Ui;

/// <summary>
/// Opens every page of the game and taps everything on it, on a new account and on one that has everything. Finds
/// faults, controls without effect, changes that aren't saved and listeners left behind.
/// </summary>
public sealed class SystemSweepTests
{
    const int MostTaps = 250;

    /// <summary>Pages that are only shown between others, or need data from the page that opens them. Taps on other pages reach those.</summary>
    static readonly SystemEnum[] NotOpenedAlone =
    [
        SystemEnum.Start, SystemEnum.FirstLoad, SystemEnum.Loading, SystemEnum.MaskTransfer, SystemEnum.AdMaskTransfer, SystemEnum.PageTurn,
        SystemEnum.Battle, SystemEnum.MainBG, SystemEnum.UIInput, SystemEnum.Economic, SystemEnum.LoadMask,
        SystemEnum.RapidWear, SystemEnum.SelSuit, SystemEnum.ChoosePage,
    ];

    /// <summary>Pages that replace the main page. All others lie over it.</summary>
    static readonly SystemEnum[] MainStates = [SystemEnum.Main, SystemEnum.MainHeroInfo, SystemEnum.Enroll, SystemEnum.HeroDetail, SystemEnum.BattleArray];

    readonly List<string> wrong = [];
    /// <summary>Each part of the account as it was before the last tap.</summary>
    readonly Dictionary<SaveRequestId, byte[]> before = [];
    /// <summary>Parts of the account that were saved since the last tap.</summary>
    readonly HashSet<SaveRequestId> saved = [];
    readonly HashSet<string> tapped = [];
    /// <summary>What the test does now, for its messages.</summary>
    string doing = "";

    public static TheoryData<SystemEnum> Pages
    {
        get
        {
            using var game = new TestGame();
            return [.. CGameRoot.mSysDic.Where(entry => entry.Value.HasPage).Select(entry => entry.Key).Except(NotOpenedAlone)];
        }
    }

    [Theory, MemberData(nameof(Pages))]
    public void Controls_of_all_pages_do_something_and_no_harm(SystemEnum page)
    {
        foreach (bool isRich in (bool[])[false, true])
        {
            tapped.Clear();
            using var game = new TestGame().Load();
            game.Begin();
            if (isRich) Enrich(game.Account);
            game.Run(.1);
            Log.Faulted += Note;
            foreach (SaveRequestId id in Enum.GetValues<SaveRequestId>()) Notify.Event.Register(id, this, () => saved.Add(id));
            try { Visit(game, page, isRich ? "rich" : "new"); }
            finally { Log.Faulted -= Note; }
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong.Distinct()));

        void Note(Exception fault)
        {
            string? place = fault.StackTrace?.Split('\n').FirstOrDefault(static line => line.Contains("Qelmarch"));
            wrong.Add($"{doing}: {fault.GetType().Name} {fault.Message} {place?.Trim()}");
        }
    }

    void Visit(TestGame game, SystemEnum page, string account)
    {
        doing = $"{page} opens ({account})";
        Home(game);
        Open(game, page);   // listeners that stay come with the first visit
        Home(game);
        string[] listening = [.. Listeners()];
        Remember(game.Account);
        for (int taps = 0; taps < MostTaps; taps++)
        {
            if (!CGameRoot.SystemIsOn(page)) Open(game, page);
            wrong.AddRange(ListsThatHideTheirEnd());
            if (!CGameRoot.SystemIsOn(page) || Next() is not { } control) break;
            doing = $"{page} ({account}), {control}";
            if (!IsAnswered(control)) wrong.Add($"{doing}: does nothing");
            control.Press();
            game.Run(.1);
            wrong.AddRange(TextsWithGaps().Select(text => $"{doing}: shows {text}"));
            Compare(game.Account);
            bool isElsewhere = CGameRoot.mOverlapState.LastOrDefault() != page && !CGameRoot.SystemIsOn(SystemEnum.ConfirmWin);
            if (isElsewhere || CGameRoot.mCurState == SystemEnum.Battle) Home(game);
        }
        Home(game);
        wrong.AddRange(Listeners().Except(listening).Select(left => $"{page} leaves behind {left}"));
    }

    /// <summary>Lists that go on beyond their window, although neither a part of the next row nor a scroll bar shows it.</summary>
    static IEnumerable<string> ListsThatHideTheirEnd()
    {
        const float Least = 12;
        foreach (ScrollViewLooper list in UIManager.Instance.uiRoot.AllBelow<ScrollViewLooper>())
        {
            if (!list.Object.IsActive || list.scrollRect.Seen.Length > .99f) continue;
            if (list.Object.Parent!.Children.Any(static beside => beside.Get<ScrollBar>() != null)) continue;
            Vector2 room = list.scrollRect.Viewport.Rect!.Size;
            (float length, float cell, float apart) = list.scrollRect.Vertical
                ? (room.Y, list.cellHeight, list.Spacing.Y) : (room.X, list.cellWidth, list.Spacing.X);
            float next = (length - list.Offset) % cell;
            if (next < Least || next > cell - apart - Least) yield return $"Nothing says that {list.Object} goes on: it wants a <scroll-bar/> beside it";
        }
    }

    /// <summary>Texts in sight whose places, such as {0}, are still empty.</summary>
    static IEnumerable<string> TextsWithGaps() =>
        UIManager.Instance.uiRoot.AllBelow<Label>().Where(static label => label.Object.IsActive).Select(static label => label.Text)
            .Where(static text => text.Contains("{0"));

    /// <summary>A control to tap. All cells of a list have the same name, so that only one of them is tapped. Tabs also have their place in it.</summary>
    sealed record Touchable(string Name, SceneObject Thing)
    {
        public override string ToString() => Name;

        public void Press()
        {
            Vector2 pixel = Camera.Interface!.ToScreen(Thing.ToWorld((Thing.Rect!.Low + Thing.Rect.High) / 2));
            Pointer.Send<IClickHandler>(Thing, new(pixel), static (part, e) => part.OnClick(e));
        }
    }

    /// <summary>The next control that can be tapped and wasn't yet, beginning with the frontmost page.</summary>
    Touchable? Next()
    {
        IEnumerable<SceneObject> pages = UIManager.Instance.uiRoot.Children.Where(static page => page.Active);
        foreach (SceneObject page in pages.OrderByDescending(static page => page.Get<Canvas>()?.Order ?? 0))
            foreach (Control control in page.AllBelow<Control>())
            {
                if (control is not (Button or Toggle) || !control.IsLive || !control.Interactable || !IsInReach(control.Object)) continue;
                string name = $"{page.Name}/{(control.Object.Parent == page ? "" : $"{control.Object.Parent!.Name}/")}{control.Object.Name}";
                if (control.Object.Parent!.Name == "Tabs") name += control.Object.Parent.Children.TakeWhile(tab => tab != control.Object).Count();
                if (tapped.Add(name)) return new(name, control.Object);
            }
        return null;
    }

    static bool IsInReach(SceneObject thing)
    {
        if (thing.Rect is not { } rect) return false;
        Vector2 pixel = Camera.Interface!.ToScreen(thing.ToWorld((rect.Low + rect.High) / 2));
        return Pointer.HandlerOf<IClickHandler>(Pointer.FirstAt(pixel)) == thing;
    }

    static bool IsAnswered(Touchable control) =>
        control.Thing.Get<Toggle>() != null || control.Thing.Get<Button>()?.Clicked != null || control.Thing.Get<UIEventListener>()?.onClick != null;

    internal static void Open(TestGame game, SystemEnum page)
    {
        if (MainStates.Contains(page)) CGameRoot.SwitchStateSingleton(page);
        else CGameRoot.OverlapState(page);
        game.Run(.4);
    }

    internal static void Home(TestGame game)
    {
        CGameRoot.SwitchStateSingleton(SystemEnum.Main);
        game.Run(.4);
        foreach (SystemEnum left in CGameRoot.mOverlapState.ToArray()) CGameRoot.CloseOverlapState(left);
        game.Run(.2);
    }

    /// <summary>All listeners but those of the map, which change with each map.</summary>
    static IEnumerable<string> Listeners() => Notify.Event.Owners.Concat(NotifyNet.Event.Owners).Where(static owner =>
        !owner.Contains(nameof(GridMapMgr)) && !owner.Contains(nameof(MapData)) && !owner.Contains(nameof(ClickToMove)));

    /// <summary>Gives the account all heroes, items and tasks.</summary>
    internal static void Enrich(CNetSys account)
    {
        account.AddMoney(ECoinType.Gold, 1_000_000_000);
        account.AddMoney(ECoinType.Diamond, 1_000_000);
        foreach (ResHeroData hero in TableResMgr.All<ResHeroData>()) account.AddHeroOne(hero.data.id);
        IEnumerable<ResItemData> things = TableResMgr.All<ResItemData>().Where(static item => item.type != ItemType.E_Hero);
        account.AddItems(things.Select(static item => new KeyPairVal(item.data.id, item.type == ItemType.E_Equip ? 1u : 60)), notify: false);
        account.ImproveLevel(CNetSys.MainHero, 80);
        ResTaskData last = TableResMgr.All<ResTaskData>().Last(static task => task.type == TaskType.E_Main);
        account.SetCurrentTask(TaskType.E_Main, last.tab_data.id, anew: true);
    }

    void Remember(CNetSys account)
    {
        Notify.Event.Update();
        saved.Clear();
        foreach (SaveRequestId id in Enum.GetValues<SaveRequestId>()) if (account.Component(id) is { } record) before[id] = Written(record);
    }

    /// <summary>Finds parts of the account that the last tap has changed but not saved.</summary>
    void Compare(CNetSys account)
    {
        foreach ((SaveRequestId id, byte[] old) in before)
        {
            byte[] now = Written(account.Component(id)!);
            if (now.AsSpan().SequenceEqual(old)) continue;
            before[id] = now;
            if (!saved.Contains(id) && !saved.Contains(SaveRequestId.E_All)) wrong.Add($"{doing}: changes {id} and doesn't save it");
        }
        saved.Clear();
    }

    static byte[] Written(ISaveRecord record)
    {
        var bytes = new MemoryStream();
        Serializer.NonGeneric.Serialize(bytes, record);
        return bytes.ToArray();
    }
}
