/*
 * Checks whether the role walks on after an interruption, for three reasons to walk: a tapped
 * person, the lead of a task, and hunting by himself. GoesOn sends him off, Meet lets the
 * interruption happen, and a moment later his feet tell the result. A last test checks that a lead
 * given earlier doesn't pull him away from a land he has gone to since.
 */
using System.Numerics;

namespace Qelmarch.Game.Tests.Map;

public sealed class AimTests : IDisposable
{
    const uint WideLand = 111006, NextLand = 111011, FarAway = 1046;

    readonly MapFixture map = new(WideLand);

    public void Dispose() => map.Dispose();

    static MapAgent Feet => MapFixture.Role.agent;

    /// <summary>What happens, and whether he goes on after it to whom the player has tapped, where he is led, or whom he hunts by himself.</summary>
    [Theory]
    [InlineData("a tap", false, false, false)]
    [InlineData("the keys", false, false, false)]
    [InlineData("a page", false, false, false)]
    [InlineData("a victory", true, true, false)]
    [InlineData("a defeat", false, false, false)]
    [InlineData("another map", false, true, true)]   // there he looks for the next one
    public void He_goes_on_after(string turn, bool tapped, bool led, bool hunted)
    {
        map.Game.Run(4);
        CGameRoot.CloseOverlapState(SystemEnum.Guide);
        TaskSys.AddTasks(FarAway, TaskType.E_Main);
        // The three runs follow each other from left to right in the same game, so each begins
        // where the one before has left him.
        Assert.Equal((tapped, led, hunted), (GoesOn(TapSomebody), GoesOn(TaskSigns.Lead), GoesOn(LeaveAlone)));

        // Waits up to 300 frames, or 5 seconds, for his first step, since an interruption before
        // it would prove nothing.
        bool GoesOn(Action sendOff)
        {
            sendOff();
            for (int i = 0; i < 300 && !Feet.IsWalking; i++) map.Game.Run(1 / 60.0);
            Assert.True(Feet.IsWalking);
            Meet(turn);
            map.Game.Run(.6);
            bool goesOn = Feet.IsWalking;
            // Clears up for the next run: without this, hunting or an old aim could keep him
            // walking and spoil its result.
            MainGamePageSys.Instance.SetAutoMove(false);
            map.Tap(Feet.Position);
            return goesOn;
        }
    }

    [Fact]
    public void Nobody_leads_him_away_again_from_the_land_that_he_has_chosen()
    {
        map.Game.Run(4);
        CGameRoot.CloseOverlapState(SystemEnum.Guide);
        TaskSys.AddTasks(FarAway, TaskType.E_Main);
        TaskSigns.Lead();
        CGameRoot.OverlapState(SystemEnum.WorldMap);   // before his first step
        map.Game.Run(.2);
        Notify.Event.Fire(GameMsgID.E_Guide_5002);   // home, for a bowl
        map.Arrive();
        map.Game.Run(6);
        // "as Led" gives null for no aim as well as for an aim of another kind, so only a
        // remaining lead fails here.
        Assert.Equal((MapSceneSys.FirstMap, null), (MapFixture.Map.mapid, Aim.Now as Led));
    }

    static void TapSomebody()
    {
        // The farthest person leaves a way long enough that he is still walking when the
        // interruption comes.
        Npc2D far = MapFixture.Things.Of<Npc2D>().Where(static one => one.HadPlant).MaxBy(static one => Vector2.Distance(one.Position, Feet.Position))!;
        MapFixture.Role.Clickmove(CameraFollow.theCamera!.ToScreen(far.Position + new Vector2(0, .3f)));
    }

    static void LeaveAlone()
    {
        MapFixture.Account.SetOfflineTime(600);
        MainGamePageSys.Instance.SetAutoMove(true);
    }

    /// <summary>
    /// Victory and defeat share the default branch, so a new kind of turn needs a case of its own
    /// or it is fought as a defeat.
    /// </summary>
    void Meet(string turn)
    {
        switch (turn)
        {
            case "a tap":
                map.Tap(Feet.Position + new Vector2(.5f, 0));
                break;
            case "the keys":
                Input.Arrows = new(1, 0);
                map.Game.Run(.2);
                Input.Arrows = default;
                break;
            case "a page":
                CGameRoot.OverlapState(SystemEnum.Setting);
                map.Game.Run(.2);
                CGameRoot.CloseOverlapState(SystemEnum.Setting);
                break;
            case "another map":
                // Goes to whichever of the two lands he isn't in, because one game runs through
                // this three times.
                MapFixture.Map.ChangeMap(MapFixture.Map.mapid == WideLand ? NextLand : WideLand, EMapLoadType.E_Dir);
                map.Arrive();
                for (int i = 0; i < 150 && !Feet.IsWalking; i++) map.Game.Run(1 / 60.0);   // he looks about first
                break;
            default:
                Fight(won: turn == "a victory");
                break;
        }
    }

    void Fight(bool won)
    {
        MapFixture.Role.RoleStopMove();   // he has run into somebody
        MapFixture.Things.GetNearMonster2D(Feet.Position, [])!.OnReached(MapFixture.Role);
        // Waits at most 900 frames, or 15 seconds. The outcome is then reported by hand instead of
        // being fought out.
        for (int i = 0; i < 900 && CGameRoot.mCurState != SystemEnum.Battle; i++) map.Game.Run(1 / 60.0);
        map.Game.Run(2);
        MapFixture.Map.OnBattleFinish(won, quit: !won);
        MapFixture.Map.OverBattle(won);
        map.Arrive();
    }
}
