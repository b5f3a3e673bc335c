using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Lets a piece that the team wears devour old equipment from the bag.</summary>
sealed class OldEquipment(Touch touch)
{
    /// <summary>Number of pieces that make it worth opening the workshop.</summary>
    const int Enough = 10;
    /// <summary>Texts of the buttons that choose all pieces of a quality.</summary>
    static readonly string[] Qualities = ["\"白\"", "\"绿\"", "\"蓝\""];

    public void Use()
    {
        if (BagSys.Instance.GetEatMaterial().Count < Enough || !touch.Tap("SwapModuleBtn")) return;
        if (touch.Tap("EquipBtn"))
        {
            foreach (string quality in Qualities) touch.Tap(quality);
            touch.Tap("TunshiBtn_Button");
            touch.BackToMap();
        }
        touch.Tap("SwapModuleBtn");
    }
}
