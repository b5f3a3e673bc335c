namespace Qelmarch.Game;

/// <summary>`E_Pause` is unused and keeps its number.</summary>
public enum BattleState { E_None, E_Ready, E_Start, E_Update, E_Pause, E_Over, E_Result }

/// <summary>How a fight has ended.</summary>
public enum BattleEnd
{
    /// <summary>The fight still runs.</summary>
    None,
    Won,
    Beaten,
    /// <summary>Both sides were on their feet after the last round.</summary>
    OutOfRounds,
    /// <summary>The player has fled.</summary>
    Fled,
    /// <summary>No fighter acted any more, so the game broke the fight off.</summary>
    StoodStill,
}

/// <summary>Halves of a round: first passive skills, then attacks.</summary>
public enum ERoundType { E_Normal, E_Passive }

/// <summary>Stations of a side: 0 to 2 are the front column, 6 to 8 the rear column. Rows are numbered downwards.</summary>
public enum BattlePosEnum { E_Pos0, E_Pos1, E_Pos2, E_Pos3, E_Pos4, E_Pos5, E_Pos6, E_Pos7, E_Pos8, E_Center, E_Front }

/// <summary>Meaning of a number or word over a fighter.</summary>
public enum ETextType { E_Hurt, E_HurtCrit, E_Cure, E_CureCrit, E_Shield, E_ShieldDamage, E_State, E_StateNeg, E_Dot, E_NoDamage }
