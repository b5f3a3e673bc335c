using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

// Medicines that are in effect, the weakness after defeats, and buffs of the battleground.
public sealed partial class MainGamePageSys
{
    enum BuffNote { None, Medicine, Weakness, Experience, BattleGround }

    /// <summary>Opacity that each stack of weakness gives the screen's dark edges, from 0 to 255.</summary>
    const int AlphaPerStack = 180;
    /// <summary>Greatest opacity of the screen's dark edges, from 0 to 255.</summary>
    const int MaxAlpha = 254;

    readonly Dictionary<BuffNote, List<ResGoodsMedicineData?>> buffs =
        Enum.GetValues<BuffNote>().ToDictionary(static note => note, static _ => new List<ResGoodsMedicineData?>());
    BuffNote detail;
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

    static BuffNote NoteOf(ResGoodsMedicineData medicine) =>
        medicine.data.id == CNetSys.WeakDebuffId ? BuffNote.Weakness
        : medicine.attr_list.Exists(static attr => attr.type is HeroAttrEnum.E_Exp or HeroAttrEnum.E_ExpRate) ? BuffNote.Experience
        : BuffNote.Medicine;

    void RefreshBattleGroundBuffs()
    {
        buffs[BuffNote.BattleGround] = [.. Account.battleGroundCS.buffs.Select(id => TableResMgr.GetRecordById<ResGoodsMedicineData>(id))];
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
        View.CDTime_Text.Object.Active = note is BuffNote.Weakness or BuffNote.Experience;
        RefreshBuffDetail();
        HangBuffDetail(note switch
        {
            BuffNote.Weakness => View.DebuffBtn,
            BuffNote.Experience => View.DoubleExpBtn,
            BuffNote.BattleGround => View.BattleGroundBuffBtn,
            _ => View.BuffListBtn,
        });
    }

    void HangBuffDetail(Button from)
    {
        const float Gap = 18;
        (RectPlace button, RectPlace note, RectPlace page) = (from.Object.Rect!, View.BuffDetail.Rect!, View.BuffDetail.Parent!.Rect!);
        Vector2 foot = View.BuffDetail.Parent!.ToLocal(from.Object.ToWorld(new((button.Low.X + button.High.X) / 2, button.Low.Y)));
        note.AnchoredPosition = new(note.AnchoredPosition.X, foot.Y - page.High.Y - Gap);
        RectPlace tip = View.BuffTip.Rect!;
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
        // The advert would last longer than the weakness.
        View.UnweakBtn.Object.Active = View.UnWeak_Text.Object.Active =
            detail == BuffNote.Weakness && GameTimeGlobal.Instance.GetMedicineLeftTime(CNetSys.WeakDebuffId) > AdMaskSys.ReadingSeconds;
        View.UnWeak_Text.Text = GameUtil.GetText(HubTexts.AdvertsLeft, Account.GetLastAdNum(AdType.Weak));
        const float Most = 114, Edges = 36, Footer = 68;
        RectPlace note = View.BuffDetail.Rect!;
        float text = Math.Min(View.BuffText.Measure(note.Size.X - 48).Y, Most);
        note.SizeDelta = new(note.SizeDelta.X, text + Edges + (View.CDTime_Text.Object.Active ? Footer : 0));
    }

    static string LineOf(ResGoodsMedicineData? medicine)
    {
        if (medicine == null) return "";
        bool isWeakness = medicine.data.id == CNetSys.WeakDebuffId;
        string name = GameUtil.GetItemName(medicine.data.id) + (isWeakness ? $"x{Account.GetWeakStacks()}" : "");
        string effect = isWeakness ? medicine.item.item_desc : string.Concat(medicine.attr_list.Select(static attr =>
            $"{GameUtil.GetAttrName(attr.type)}:{attr.Amount} "));
        string left = GameTimeGlobal.Instance.GetMedicineLeftTimeStr(medicine.data.id);
        return left.Length == 0 ? $"{name}:{effect}" : $"{name}:{effect}\t({left})";
    }

    void AskToRest() => ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.AskToRest),
        () => AdController.Instance.ShowPosAds(AdType.Weak, View.UnweakBtn, Account.UnWeakDebuffByAds));
}
