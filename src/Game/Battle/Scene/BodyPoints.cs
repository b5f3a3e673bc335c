using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Points of a figure that looks to the right, in fight units from the feet.</summary>
public static class BodyPoints
{
    const float BarAbove = .2f;

    public static Vector2 Of(ResHeroData who, E_RolePos point)
    {
        (float head, float front, float foot) = (who.data.head, who.data.front, who.data.foot);
        return point switch
        {
            E_RolePos.E_Head => new(0, head),
            E_RolePos.E_BloodBar => new(0, head + BarAbove),
            E_RolePos.E_Front => new(front, (head + foot) / 2),
            E_RolePos.E_FrontFoot => new(front, foot),
            E_RolePos.E_Body => new(0, (head + foot) / 2),
            _ => new(0, foot),
        };
    }
}
