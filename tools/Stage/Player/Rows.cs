using System.Globalization;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>What the row of a hero says about him.</summary>
static class Rows
{
    extension(UIHeroCellView row)
    {
        public bool IsInTeam => Touch.IsLit(row.Fight_Image);

        /// <summary>0 for somebody who isn't here.</summary>
        public int Level => int.TryParse(row.Level_Text.Text.Replace("Lv.", ""), CultureInfo.InvariantCulture, out int level) ? level : 0;

        public int Stars => row.StartPanel.Object.Children.Count(static star => star.Active);
    }
}
