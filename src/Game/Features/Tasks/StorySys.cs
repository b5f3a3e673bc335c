namespace Qelmarch.Game;

/// <summary>
/// Shows talks; each tap goes on to the next line. The last line of a story talk says what follows: nothing, the reward of a task, or a fight. Other
/// NPCs say one line of their own, and then open their shop or page.
/// </summary>
public sealed partial class StorySys() : PageSys<StorySys, UIStoryView>("uistory/uistory")
{
    /// <summary>Smallest width of the ribbon with the speaker's name, in units.</summary>
    const float MinRibbonWidth = 208;
    /// <summary>Units that the ribbon is wider than its name.</summary>
    const float RibbonMargin = 44;
    /// <summary>Units that each letter of the name needs.</summary>
    const float LetterWidth = 25;
    /// <summary>Seconds after an NPC's own line in which repeated taps don't count.</summary>
    const double ForgiveAfterLine = .8;
    /// <summary>Seconds after a talk of the story in which repeated taps don't count.</summary>
    const double ForgiveAfterTalk = 1.6;
    /// <summary>Seconds before a fight in which repeated taps don't count. The fight takes time to open.</summary>
    const double ForgiveBeforeFight = 3.5;
    /// <summary>Seconds between the last words of a talk that hands in a task and the stamp and gains.</summary>
    const float SecondsBeforeReward = 1;

    /// <summary>Words of one speaker, as the page shows them.</summary>
    /// <param name="Speaker">Id of the main hero, or model id of an NPC.</param>
    /// <param name="Next">Says what a tap does.</param>
    /// <param name="Face">Expression of the portrait; empty for the usual one.</param>
    sealed record Speech(uint Speaker, string Name, string Words, string Next, string Face = "");

    /// <summary>What is being said; null when no talk is open.</summary>
    Speech? speech;
    /// <summary>Plays the speaker's voice.</summary>
    Routine? murmur;
    /// <summary>Line of the story that is shown; null while an NPC says a line of its own.</summary>
    TabStoryData? line;
    /// <summary>Called at the end of the talk, in place of what its last line says; null for none.</summary>
    Action<bool>? after;

    /// <summary>The NPC, or the main hero, who says the line of the story that is shown. Null when no story is told.</summary>
    internal static uint? Speaker => Instance.IsSysEnter ? Instance.line?.tab_data.npc_id : null;

    /// <summary>Shows one of the NPC's own lines, and calls `after` at its end; at once when the NPC has none.</summary>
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

    /// <summary>Shows a talk of the story from this line on.</summary>
    /// <param name="after">Called at the end, in place of what the last line says.</param>
    public static void OpenStoryUI(uint storyId, Action<bool>? after = null)
    {
        if (Line(storyId) is { } first) Instance.Open(first, SpeechOf(first), after);
        else after?.Invoke(true);
    }

    /// <summary>Shows a talk of the story for a script, which goes on at its end. Does nothing for 0.</summary>
    [Promised]
    public static void OpenNormalStoryUI(uint storyId, Action<bool>? after)
    {
        if (storyId != 0) OpenStoryUI(storyId, after);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.bgMaskImg, Sounds.Close, Next);
        AudioManager.Instance.IsTalkOn = true;
        // The main hero listens from the start; the other listener is known once another person has spoken.
        View.PlayerListens.Sprite = FaceOf(new(ResHeroData.MainHero, "", "", ""));
        View.OthersListen.Sprite = null;
        View.AddListeners(View.Player.Skip, Sounds.Close, Skip);
        View.AddListeners(View.Player.Leave, Sounds.Close, WalkAway);
        View.AddListeners(View.Others.Skip, Sounds.Close, Skip);
        View.AddListeners(View.Others.Leave, Sounds.Close, WalkAway);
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
        this.line = line;
        this.speech = speech;
        this.after = after;
        Greet(speech.Speaker);
        if (!IsSysEnter) CGameRoot.OverlapState(SystemEnum.Story);
        else Show();   // the talk before has led to this one
    }

    void Show()
    {
        if (speech == null) return;
        murmur?.Stop();
        if (line is { tab_data.clip: > 0 }) AudioManager.Instance.PlaySound(line.tab_data.clip);
        else murmur = Run(Murmur(speech));
        bool isPlayer = speech.Speaker == ResHeroData.MainHero;
        View.Player.Object.Active = isPlayer;
        View.Others.Object.Active = !isPlayer;
        UISpeakerView side = isPlayer ? View.Player : View.Others;
        side.TxtSpeaker.Text = speech.Name;
        RectPlace ribbon = side.Ribbon.Object.Rect!;
        ribbon.SizeDelta = ribbon.SizeDelta with { X = Math.Max(MinRibbonWidth, speech.Name.Length * LetterWidth + RibbonMargin) };
        side.TxtContent.Text = speech.Words;
        side.TxtNext.Text = speech.Next;
        side.Skip.Object.Active = !IsOffer;
        side.Leave.Object.Active = IsOffer;
        Sprite? face = FaceOf(speech);
        side.IconImage.Object.Active = face != null;
        if (face != null) side.IconImage.Sprite = face;
        ShowListener(isPlayer, face);
        if (line != null && After(line) is { } next) FaceOf(SpeechOf(next))?.Picture.Want();
        TaskSigns.Renew();
    }

    /// <summary>Shows who spoke before as the listener, and keeps the speaker's face for the time when the other one speaks.</summary>
    void ShowListener(bool isPlayer, Sprite? face)
    {
        Image speaker = isPlayer ? View.PlayerListens : View.OthersListen;
        Image listener = isPlayer ? View.OthersListen : View.PlayerListens;
        speaker.Sprite = face;
        speaker.Object.Active = false;
        listener.Object.Active = listener.Sprite != null;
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
        TabStoryData? last = line;
        Action<bool>? then = after;
        WalkAway();
        if (then != null) then(true);
        else if (last != null) TaskSys.Instance.GoOnAfter(last.tab_data);
    }

    /// <summary>True when a fight, a shop or a page follows the line: the player can walk away then.</summary>
    bool IsOffer => line == null ? after != null : line.tab_data.option_type == StoryFuncEnum.E_Battle;

    /// <summary>The last line of a talk, which says what follows. Null when there is no such talk.</summary>
    public static ResStoryInfo? LastLineOf(uint storyId) => Line(storyId) is { } first ? LastAfter(first).tab_data : null;

    /// <summary>The last line of the talk to which a line belongs.</summary>
    static TabStoryData LastAfter(TabStoryData line)
    {
        while (After(line) is { } next) line = next;
        return line;
    }

    /// <summary>Goes to the last line at once; from there, ends the talk.</summary>
    void Skip()
    {
        if (line != null && After(line) != null) Say(LastAfter(line));
        else Next();
    }

    /// <summary>Seconds from now in which repeated taps don't count.</summary>
    double SecondsToForgive
    {
        get
        {
            if (line == null) return ForgiveAfterLine;
            return IsOffer ? ForgiveBeforeFight : ForgiveAfterTalk;
        }
    }

    /// <summary>The line that follows; null after the last one.</summary>
    static TabStoryData? After(TabStoryData line) => IsLast(line) ? null : Line(line.tab_data.next_dialog_id);

    void Say(TabStoryData next)
    {
        line = next;
        speech = SpeechOf(next);
        Show();
    }

    /// <summary>Closes the page without what would follow the talk.</summary>
    void WalkAway()
    {
        Pointer.Forgive(SecondsToForgive);
        line = null;
        speech = null;
        after = null;
        Close();
        TaskSigns.Renew();
    }
}
