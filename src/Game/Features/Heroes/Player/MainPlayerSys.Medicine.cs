namespace Qelmarch.Game;

// What a hero has eaten for good.
public sealed partial class MainPlayerSys
{
    static readonly uint[] Medicines = [150021, 150022, 150023, 150024, 150025, 180021, 180022, 180023, 180024, 180025];

    void ShowMedicines()
    {
        if (m_nowHeroData?.Record is not { } hero) return;
        uint limit = GetMedicineLimit(hero);
        View.MedicinesContent.BindDataSource(Medicines.Length, (cell, i) =>
        {
            UIMedicineAttrView view = cell.Get<UIMedicineAttrView>()!;
            ItemCellRenderer.FillItemCell(view.Medicine_Item, new BagItem(Medicines[i], 1), clickable: true);
            view.MedicineName_Text.Text = GameUtil.GetItemName(Medicines[i]);
            ulong eaten = m_nowHeroData.GetMedicineCount(Medicines[i]);
            view.MedicineSlider_Btm.Show(eaten, limit);
            view.Effect_Text.Text = TableResMgr.GetRecordById<ResGoodsMedicineData>(Medicines[i])?.attr_list is [var gain, ..]
                ? $"{GameUtil.GetAttrName((HeroAttrEnum)gain.type)}+{eaten * gain.rate}%" : "";
        });
        View.Open(View.MedicinePanel);
    }
}
