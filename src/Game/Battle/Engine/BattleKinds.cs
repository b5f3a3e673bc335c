namespace Qelmarch.Game;

/// <summary>E_Pause only keeps its number.</summary>
public enum BattleState { E_None, E_Ready, E_Start, E_Update, E_Pause, E_Over, E_Result }

/// <summary>How a fight has ended.</summary>
public enum BattleEnd
{
    /// <summary>It hasn't yet.</summary>
    None,
    Won,
    Beaten,
    /// <summary>Both sides still stood after the last round.</summary>
    OutOfRounds,
    /// <summary>The player has run.</summary>
    Fled,
    /// <summary>Nobody did anything any more, so the game broke it off.</summary>
    StoodStill,
}

/// <summary>A round has two halves: what works by itself, then the blows.</summary>
public enum ERoundType { E_Normal, E_Passive }

/// <summary>
/// Where somebody can stand on a side: stations 0 to 2 are the front column, 6 to 8 the rear, rows run downwards.
/// </summary>
public enum BattlePosEnum { E_Pos0, E_Pos1, E_Pos2, E_Pos3, E_Pos4, E_Pos5, E_Pos6, E_Pos7, E_Pos8, E_Center, E_Front }

/// <summary>What a number or a word over somebody's head is about.</summary>
public enum ETextType { E_Hurt, E_HurtCrit, E_Cure, E_CureCrit, E_Shield, E_ShieldDamage, E_State, E_StateNeg, E_Dot, E_Answer }
