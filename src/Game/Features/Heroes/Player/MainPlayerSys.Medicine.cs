namespace Qelmarch.Game;

// The window with the medicines that change a hero for good.
public sealed partial class MainPlayerSys
{
    /// <summary>The medicines, in the order of the window.</summary>
    [Ref(typeof(ResItemInfo))] public static readonly uint[] Medicines = [150021, 150022, 150023, 150024, 150025, 180021, 180022, 180023, 180024, 180025];

    void ShowMedicines()
    {
        FillMedicines();
        View.Open(View.MedicinePanel);
    }

    /// <summary>Lists the medicines; a tap on one that the bag holds gives it to the hero.</summary>
    void FillMedicines()
    {
        if (m_nowHeroData is not { Record: { } hero } entry) return;
        uint limit = GetMedicineLimit(hero);
        View.MedicinesContent.BindDataSource(Medicines.Length, (cell, i) =>
        {
            UIMedicineAttrView view = cell.Get<UIMedicineAttrView>()!;
            var medicine = new BagItem(Medicines[i], Account.GetItemCount(Medicines[i]));
            ItemCellRenderer.FillItemCell(view.Medicine_Item, medicine, showCountAlways: medicine.Count > 0);
            foreach (SceneObject target in (SceneObject[])[view.Medicine_Item.Object, view.Object])
                UIEventListener.Get(target).onClick = _ => RapidUseSys.OpenFor(entry, medicine);
            view.MedicineName_Text.Text = GameUtil.GetItemName(Medicines[i]);
            ulong eaten = entry.GetMedicineCount(Medicines[i]);
            view.MedicineSlider_Btm.Show(eaten, limit);
            view.Effect_Text.Text = TableResMgr.GetRecordById<ResGoodsMedicineData>(Medicines[i])?.attr_list is [var gain, ..]
                ? $"{GameUtil.GetAttrName(gain.type)}+{eaten * gain.rate}%" : "";
        });
    }
}
