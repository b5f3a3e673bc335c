namespace Qelmarch.Game;

public sealed class RapidWearSys : CGameOverlapSys<RapidWearSys>
{
    public static void Open(int slot, List<BagItem> choices) { }
}
