using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

// Medicines that are in effect, the weakness after defeats, and buffs of the battleground.
public sealed partial class MainGamePageSys
{
    /// <summary>Notes that open below the buttons of the buffs. Each lists buffs of one kind.</summary>
    enum BuffNote { None, Medicine, Weakness, Experience, BattleGround }

    /// <summary>Opacity that each stack of weakness gives the screen's dark edges, from 0 to 255.</summary>
    const int AlphaPerStack = 180;
    /// <summary>Greatest opacity of the screen's dark edges, from 0 to 255.</summary>
    const int MaxAlpha = 254;

    /// <summary>Pixels between a button and its note.</summary>
    const float NoteGap = 18;
    /// <summary>Pixels beside the words of a note.</summary>
    const float NoteMargin = 24;
    /// <summary>Pixels above and below the words of a note.</summary>
    const float NoteEdges = 36;
    /// <summary>Greatest height of a note's words, in pixels; longer ones are scrolled.</summary>
    const float MaxWordsHeight = 114;
    /// <summary>Height of the buttons below a note's words, in pixels.</summary>
    const float NoteFooter = 68;

    readonly Dictionary<BuffNote, List<ResGoodsMedicineData>> buffs =
        Enum.GetValues<BuffNote>().ToDictionary(static note => note, static _ => new List<ResGoodsMedicineData>());
    /// <summary>The note that is open.</summary>
    BuffNote detail;
    /// <summary>Stacks of weakness that the page shows; -1 when it must be drawn again.</summary>
    int weakStacks = -1;

    void RefreshMedicineBuffs()
    {
        foreach (BuffNote note in (BuffNote[])[BuffNote.Medicine, BuffNote.Weakness, BuffNote.Experience]) buffs[note].Clear();
        foreach (MedicineOneCS running in Account.GetAccountMedicine())
            if (TableResMgr.GetRecordById<ResGoodsMedicineData>(running.id) is { } medicine) buffs[NoteOf(medicine)].Add(medicine);
        View.BuffListBtn.Object.Active = buffs[BuffNote.Medicine].Count > 0;
        View.DoubleExpBtn.Object.Active = buffs[BuffNote.Experience].Count > 0;
        if (detail != BuffNote.None && buffs[detail].Count == 0) CloseBuffDetail();
        weakStacks = -1;
        RefreshWeakness();
    }

    static BuffNote NoteOf(ResGoodsMedicineData medicine)
    {
        if (medicine.data.id == CNetSys.WeakDebuffId) return BuffNote.Weakness;
        bool givesExperience = medicine.attr_list.Exists(static attr => attr.type is HeroAttrEnum.E_Exp or HeroAttrEnum.E_ExpRate);
        return givesExperience ? BuffNote.Experience : BuffNote.Medicine;
    }

    void RefreshBattleGroundBuffs()
    {
        IEnumerable<ResGoodsMedicineData?> held = Account.battleGroundCS.buffs.Select(static id => TableResMgr.GetRecordById<ResGoodsMedicineData>(id));
        buffs[BuffNote.BattleGround] = [.. held.OfType<ResGoodsMedicineData>()];
        View.BattleGroundBuffBtn.Object.Active = Map.IsBattleGroundMap() && buffs[BuffNote.BattleGround].Count > 0;
    }

    void RefreshWeakness()
    {
        int stacks = buffs[BuffNote.Weakness].Count > 0 ? Account.GetWeakStacks() : 0;
        if (stacks == weakStacks) return;
        weakStacks = stacks;
        View.WeakDeBuffPart.Active = View.WeakImg.Object.Active = stacks > 0;
        View.DeBuffText.Text = GameUtil.GetText(HubTexts.WeakLegs, stacks);
        View.WeakImg.Colour = SKColors.White.WithAlpha((byte)Math.Min(stacks * AlphaPerStack, MaxAlpha));
    }

    void ShowBuffDetail(BuffNote note)
    {
        if (buffs[note].Count == 0) return;
        detail = note;
        View.BuffDetail.Active = true;
        RefreshBuffDetail();
        PlaceBuffDetail(note switch
        {
            BuffNote.Weakness => View.DebuffBtn,
            BuffNote.Experience => View.DoubleExpBtn,
            BuffNote.BattleGround => View.BattleGroundBuffBtn,
            _ => View.BuffListBtn,
        });
    }

    /// <summary>Puts the note below a button, with its tip under the middle of the button.</summary>
    void PlaceBuffDetail(Button from)
    {
        RectPlace button = from.Object.Rect!, note = View.BuffDetail.Rect!, tip = View.BuffTip.Rect!;
        SceneObject parent = View.BuffDetail.Parent!;
        RectPlace page = parent.Rect!;
        Vector2 foot = parent.ToLocal(from.Object.ToWorld(new((button.Low.X + button.High.X) / 2, button.Low.Y)));
        note.AnchoredPosition = new(note.AnchoredPosition.X, foot.Y - page.High.Y - NoteGap);
        tip.AnchoredPosition = new(foot.X - page.Low.X - note.AnchoredPosition.X, tip.AnchoredPosition.Y);
    }

    void CloseBuffDetail()
    {
        detail = BuffNote.None;
        View.BuffDetail.Active = false;
    }

    void RefreshBuffDetail()
    {
        if (detail == BuffNote.None) return;
        View.BuffText.Text = string.Join('\n', buffs[detail].Select(LineOf));
        bool canRest = detail == BuffNote.Weakness && CanRest;
        View.UnweakBtn.Object.Active = canRest;
        View.UnWeak_Text.Object.Active = canRest;
        View.CDTime_Text.Object.Active = canRest || detail == BuffNote.Experience;
        View.UnWeak_Text.Text = GameUtil.GetText(HubTexts.AdvertsLeft, Account.GetLastAdNum(AdType.Weak));
        RectPlace note = View.BuffDetail.Rect!;
        float words = Math.Min(View.BuffText.Measure(note.Size.X - 2 * NoteMargin).Y, MaxWordsHeight);
        float footer = View.CDTime_Text.Object.Active ? NoteFooter : 0;
        note.SizeDelta = new(note.SizeDelta.X, words + NoteEdges + footer);
    }

    /// <summary>Name, effect and remaining time of a buff.</summary>
    static string LineOf(ResGoodsMedicineData medicine)
    {
        bool isWeakness = medicine.data.id == CNetSys.WeakDebuffId;
        string name = GameUtil.GetItemName(medicine.data.id) + (isWeakness ? $"x{Account.GetWeakStacks()}" : "");
        IEnumerable<string> attributes = medicine.attr_list.Select(static attr => $"{GameUtil.GetAttrName(attr.type)}:{attr.Amount} ");
        // The percentage of insoles refers to a walk that is slower than the usual one.
        bool isInWords = isWeakness || medicine.data.id == CNetSys.SpeedBuffId;
        string effect = isInWords ? medicine.item.item_desc : string.Concat(attributes);
        string left = GameTimeGlobal.Instance.GetMedicineLeftTimeStr(medicine.data.id);
        return left.Length == 0 ? $"{name}:{effect}" : $"{name}:{effect}\t({left})";
    }

    /// <summary>True while an advert helps against the weakness, which has to last longer than the advert.</summary>
    static bool CanRest => GameTimeGlobal.Instance.GetMedicineLeftTime(CNetSys.WeakDebuffId) > AdMaskSys.ReadingSeconds;

    /// <summary>Offers an advert that ends the weakness.</summary>
    void AskToRest() => ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.AskToRest), () =>
    {
        if (CanRest) AdController.Instance.ShowPosAds(AdType.Weak, View.UnweakBtn, Account.UnWeakDebuffByAds);
    });
}
