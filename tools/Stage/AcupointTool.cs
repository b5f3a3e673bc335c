using System.Globalization;
using Qelmarch.Engine;

namespace Qelmarch.Stage;

/// <summary>Measures the charts of martial arts that lie in its object: where their points and relics are.</summary>
sealed class AcupointTool : Component
{
    /// <summary>Logs the places of the points, as the column local_pos of the table Acupoint has them.</summary>
    public void ToolAcupoint() => LogPlaces("Acupoint");

    /// <summary>Logs the places of the relics in the same way.</summary>
    public void ToolSarira() => LogPlaces("Sarira");

    void LogPlaces(string kind)
    {
        IEnumerable<string> places =
            from chart in Object.Children
            from mark in chart.Children
            where mark.Name.Contains(kind)
            select string.Create(CultureInfo.InvariantCulture, $"{mark.LocalPosition.X:f2},{mark.LocalPosition.Y:f2}\n");
        Log.Info(string.Concat(places));
    }
}
