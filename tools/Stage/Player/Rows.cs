using System.Globalization;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Reads what the row of a hero shows.</summary>
static class Rows
{
    extension(UIHeroCellView row)
    {
        public bool IsInTeam => Touch.IsLit(row.Fight_Image);

        /// <summary>Level of the hero; 0 for heroes who aren't recruited.</summary>
        public int Level => int.TryParse(row.Level_Text.Text.Replace("Lv.", ""), CultureInfo.InvariantCulture, out int level) ? level : 0;

        public int Stars => row.StartPanel.Object.Children.Count(static star => star.Active);
    }
}
