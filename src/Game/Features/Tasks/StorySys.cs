namespace Qelmarch.Game;

/// <summary>
/// People speak, one line a tap. A talk of the story ends as its last line says: it closes, hands in the main task, or begins a
/// fight. Everybody else says one of his own lines, and then does what he is there for.
/// </summary>
public sealed partial class StorySys() : PageSys<StorySys, UIStoryView>("uistory/uistory")
{
    /// <summary>A long name widens its ribbon, or nobody could read it.</summary>
    const float RibbonWidth = 208, RibbonEnds = 44, SmallLetter = 25;
    /// <summary>Seconds between the last words of a talk that hands in a task and the stamp and gains.</summary>
    const float SecondsBeforeReward = 1;

    sealed record Speech(uint Speaker, string Name, string Words, string Next, string Face = "");

    Speech? speech;
    Routine? murmur;
    /// <summary>The line of the story that is being said; null while somebody just talks.</summary>
    TabStoryData? line;
    Action<bool>? after;

    /// <summary>Somebody says a line of his own. Who has none to say does at once what he is there for.</summary>
    public static void OpenStoryUI(TabNPCData npc, Action<bool>? after = null)
    {
        if (npc.dialog.Count == 0)
        {
            after?.Invoke(true);
            return;
        }
        string next = npc.npc_type == NPCType.E_StoryNpc ? GameUtil.GetText(TaskTexts.TapToGoOn)
            : GameUtil.GetText(TaskTexts.TapToOpen, GameUtil.ColorText(AppHelper.GetNpcTypeName(npc), ETextColor.Normal_Yellow));
        Instance.Open(null, new(npc.tab_data.model_id, npc.npc_name, Chance.Of(npc.dialog).content, next), after);
    }

    /// <summary>A talk of the story.</summary>
    /// <param name="after">Follows its last line, in place of what that line says.</param>
    public static void OpenStoryUI(uint storyId, Action<bool>? after = null)
    {
        if (TableResMgr.GetRecordById<TabStoryData>(storyId) is { } first) Instance.Open(first, SpeechOf(first), after);
        else after?.Invoke(true);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.bgMaskImg, Sounds.Close, Next);
        AudioManager.Instance.IsTalkOn = true;
        // Whoever comes to the player talks to him, and he to nobody until somebody has spoken.
        (View.PlayerListens.Sprite, View.OthersListen.Sprite) = (FaceOf(new(ResHeroData.MainHero, "", "", "")), null);
        foreach (UISpeakerView side in (UISpeakerView[])[View.Player, View.Others])
        {
            View.AddListeners(side.Skip, Sounds.Close, Skip);
            View.AddListeners(side.Leave, Sounds.Close, WalkAway);
        }
        Show();
    }

    protected override void SysLeave()
    {
        AudioManager.Instance.IsTalkOn = false;
        murmur?.Stop();
        base.SysLeave();
    }

    static TabStoryData? Line(uint id) => TableResMgr.GetRecordById<TabStoryData>(id);

    static Speech SpeechOf(TabStoryData line)
    {
        uint speaker = line.tab_data.npc_id;
        string next = GameUtil.GetText(line.tab_data.option_type switch
        {
            StoryFuncEnum.E_CompleteTask => TaskTexts.TapToHandIn,
            StoryFuncEnum.E_Battle => TaskTexts.TapToFight,
            _ => TaskTexts.TapToGoOn,
        });
        if (speaker == ResHeroData.MainHero) return new(speaker, CNetSys.GetItemData(speaker)!.item_name, line.dialog_content, next, line.tab_data.face);
        TabNPCData? npc = TableResMgr.GetRecordById<TabNPCData>(speaker);
        return new(npc?.tab_data.model_id ?? 0, npc?.npc_name ?? "", line.dialog_content, next, line.tab_data.face);
    }

    static bool IsLast(TabStoryData line) => line.tab_data.option_type is not (0 or StoryFuncEnum.E_GoonDialog);

    void Open(TabStoryData? line, Speech speech, Action<bool>? after)
    {
        (this.line, this.speech, this.after) = (line, speech, after);
        Greet(speech.Speaker);
        if (!IsSysEnter) CGameRoot.OverlapState(SystemEnum.Story);
        else Show();   // one talk leads into another
    }

    void Show()
    {
        if (speech == null) return;
        murmur?.Stop();
        if (line is { tab_data.clip: > 0 and var sound }) AudioManager.Instance.PlaySound(sound);
        else murmur = Run(Murmur(speech));
        bool isPlayer = speech.Speaker == ResHeroData.MainHero;
        View.Player.Object.Active = isPlayer;
        View.Others.Object.Active = !isPlayer;
        UISpeakerView side = isPlayer ? View.Player : View.Others;
        side.TxtSpeaker.Text = speech.Name;
        RectPlace ribbon = side.Ribbon.Object.Rect!;
        ribbon.SizeDelta = ribbon.SizeDelta with { X = Math.Max(RibbonWidth, speech.Name.Length * SmallLetter + RibbonEnds) };
        side.TxtContent.Text = speech.Words;
        side.TxtNext.Text = speech.Next;
        (side.Skip.Object.Active, side.Leave.Object.Active) = (!IsOffer, IsOffer);
        Sprite? face = FaceOf(speech);
        side.IconImage.Object.Active = face != null;
        if (face != null) side.IconImage.Sprite = face;
        (Image speaks, Image listens) = isPlayer ? (View.PlayerListens, View.OthersListen) : (View.OthersListen, View.PlayerListens);
        speaks.Sprite = face;
        (speaks.Object.Active, listens.Object.Active) = (false, listens.Sprite != null);
        if (line != null && After(line) is { } next) FaceOf(SpeechOf(next))?.Picture.Want();
    }

    void Next()
    {
        if (line != null && After(line) is { } next)
        {
            Say(next);
            return;
        }
        if (line?.tab_data.option_type == StoryFuncEnum.E_CompleteTask) HandIn();
        else End();
    }

    /// <summary>Closes the page, but ends the talk a moment later: until then, nothing else is shown or can begin.</summary>
    void HandIn()
    {
        murmur?.Stop();
        View.UILeave();
        Object.Tween.Later(SecondsBeforeReward, End);
    }

    void End()
    {
        // What follows may open the next talk.
        (TabStoryData? last, Action<bool>? then) = (line, after);
        WalkAway();
        if (then != null) then(true);
        else if (last != null) TaskSys.Instance.GoOnAfter(last.tab_data);
    }

    /// <summary>What comes next is a fight, or what somebody is there for: one can still walk away.</summary>
    bool IsOffer => line == null ? after != null : line.tab_data.option_type == StoryFuncEnum.E_Battle;

    /// <summary>Where a talk ends: there stands what is to be done.</summary>
    public static ResStoryInfo? LastLineOf(uint storyId)
    {
        TabStoryData? line = Line(storyId);
        while (line != null && After(line) is { } next) line = next;
        return line?.tab_data;
    }

    /// <summary>To the last line at once.</summary>
    void Skip()
    {
        TabStoryData? last = line;
        while (last != null && After(last) is { } next) last = next;
        if (last != line) Say(last!);
        else Next();
    }

    static TabStoryData? After(TabStoryData line) => IsLast(line) ? null : TableResMgr.GetRecordById<TabStoryData>(line.tab_data.next_dialog_id);

    void Say(TabStoryData next)
    {
        (line, speech) = (next, SpeechOf(next));
        Show();
    }

    void WalkAway()
    {
        // Until a fight has opened nobody sees that the talk is over, and then the way out of it lies below his finger. After a single word, though,
        // the next tap is meant.
        Pointer.Forgive(line == null ? .8 : IsOffer ? 3.5 : 1.6);
        (line, speech, after) = (null, null, null);
        Close();
    }
}
