/*
 * Lets the player pick the hero who walks on the maps. AddFunction lists the heroes whom
 * CanWalkInFront admits and selects the present role. A tap changes only chosenHero and the marked
 * cell; BtnSure saves the choice, while the close button leaves the role as it was.
 */
namespace Qelmarch.Game;

/// <summary>Chooses the hero who is the role on the maps.</summary>
public sealed class SwitchSkinSys() : PageSys<SwitchSkinSys, UISwitchSkinView>("uiswitchskin/uiswitchskinpage")
{
    HeroEntry? chosenHero;

    protected override void AddFunction()
    {
        chosenHero = null;
        View.PlayerID_Text.Text = $"ID:{AccountMag.PlayerID}";
        List<HeroEntry> skins = MainPlayerSys.Instance.m_herosData.FindAll(hero => MainPlayerSys.CanWalkInFront(hero.HeroId));
        // Both cell callbacks are set before BindDataSource and the first Choose, so they are in
        // place when cells are filled and selected.
        View.ScrollLooper.onCellInit = (cell, index) =>
        {
            UISkinCellView view = cell.Get<UISkinCellView>()!;
            HeroCellPresenter.FillPlayerHeroCell(view, skins[index]);
            view.Figure.Clips = new BundleClips($"animations/{skins[index].HeroData.source_name}");
            view.Walk(false);
        };
        View.ScrollLooper.onCellSelected = (cell, _, on) =>
        {
            UISkinCellView view = cell.Get<UISkinCellView>()!;
            HeroCellPresenter.SetPlayerCellChecked(view, on);
            view.Walk(on);
        };
        View.ScrollLooper.OnTap(Choose);
        View.ScrollLooper.BindDataSource(skins);
        View.Alone.Active = skins.Count < 2;
        // If the present role isn't in the list, FindIndex gives -1, Choose finds no hero and
        // BtnSure merely closes the page.
        Choose(skins.FindIndex(hero => hero.HeroId == Account.heroDataCS.moveRoleId));
        View.AddListeners(View.CloseBtn_Button, Sounds.Close, Close);
        View.AddListeners(View.BtnSure, Sounds.Tap, () =>
        {
            if (chosenHero != null)
            {
                // Saved first, so that the role is reset and the listeners are told only after the
                // change.
                Account.SetMoveHero(chosenHero.HeroId);
                MapSceneSys.Instance.ResetRole();
                Notify.Event.Fire(GameMsgID.E_HeroUpdate);   // for the player page below
            }
            Close();
        });

        void Choose(int index)
        {
            chosenHero = skins.ElementAtOrDefault(index);
            if (chosenHero != null) View.ScrollLooper.SelectCell(index);
        }
    }
}
