namespace Qelmarch.Game;

/// <summary>Colours of texts. 1 to 6 are those of ItemQuality.</summary>
public enum ETextColor
{
    Quality_White = 1,
    Quality_Green = 2,
    Quality_Blue = 3,
    Quality_Purple = 4,
    Quality_Orange = 5,
    Quality_Red = 6,
    Normal_Red = 11,
    Normal_Green = 12,
    Normal_Blue = 13,
    Normal_Yellow = 14,
    Normal_Gray = 15,
    Normal_Pink = 16,
}
