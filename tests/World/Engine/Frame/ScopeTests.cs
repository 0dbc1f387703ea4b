/*
 * Checks how scopes time, skip and cancel asynchronous work. Steps is the common workload: it
 * waits three times on a scope and notes each return, and its finally notes that it left, even by
 * cancellation. The tests advance time in chosen steps and compare the shared list _told, whose
 * order shows when each wait ended.
 */
using Engine;

namespace Tests;

public sealed class ScopeTests : WorldTest
{
    readonly List<string> _told = [];

    async Task Steps(Scope scope, string name, double seconds)
    {
        try
        {
            for (var i = 1; i <= 3; i++)
            {
                await scope.Wait(seconds);
                _told.Add($"{name}{i}");
            }
        }
        finally
        {
            _told.Add($"{name} out");
        }
    }

    [Fact]
    public void Waits_and_repeats_end_with_their_scope()
    {
        var login = new Scope();
        var window = login.Inner();
        login.Run(() => Steps(login, "a", 1));
        window.Run(() => Steps(window, "b", 0.6));
        window.Every(0.5, () => _told.Add("tick"));
        Frames(5, 0.25);
        // In 1.25 s, b wakes at 0.75, the first step past 0.6, and its next wait runs from there
        // to 1.35, so b2 is missing. At 1.0 both a and the second tick fall due.
        Assert.Equal(["tick", "b1", "a1", "tick"], _told);

        _told.Clear();
        window.End();
        window.EveryFrame(() => _told.Add("never"));
        Frames(8, 0.25);
        Assert.Equal(["b out", "a2", "a3", "a out"], _told);
        // The operands run left to right: still pending, then ended by End, which returns true
        // only to fit the chain, then cancelled.
        Assert.True(login.Of(new TaskCompletionSource().Task) is { IsCompleted: false } answer && End(login) && answer.IsCanceled);

        static bool End(Scope scope)
        {
            scope.End();
            return true;
        }
    }

    [Fact]
    public void A_skipped_sequence_runs_to_its_end_without_its_waits()
    {
        var battle = new Scope(Scope.GameTime);
        var reveal = battle.Inner();
        battle.Run(() => Steps(battle, "a", 100));
        reveal.Run(() => Steps(reveal, "b", 100));
        reveal.Skip();
        Frames(4);
        Assert.Equal(["b1", "b2", "b3", "b out"], _told);
    }

    [Fact]
    public void Game_time_stands_still_with_the_game_and_a_fault_stops_nothing_else()
    {
        var game = new Scope(Scope.GameTime);
        game.EveryFrame(() => throw new InvalidOperationException("on purpose"));
        game.Run(() => Steps(game, "game", 1));
        new Scope().Run(() => Steps(new Scope(), "real", 1));
        Time.Scale = 0;
        Frames(2, 1);
        Time.Scale = 2;
        // Half a second at double scale is 1 s of game time, enough for game1, but only 0.5 s on
        // the real clock.
        Frames(1, 0.5);
        Assert.Equal(["real1", "real2", "game1"], _told);
    }
}
