/*
 * Checks the order in which a hierarchical state machine enters, runs and leaves its states, and
 * how parents, restarts and timed transitions behave. Make gives each state callbacks that write
 * to a shared list, and Told returns what a single call added to it, so the expected texts are
 * exact sequences.
 */
using Engine;
using fsm;

namespace Tests;

public sealed class StateMachineTests : WorldTest
{
    readonly List<string> _calls = [];
    readonly Machine _machine = new();

    /// <summary>Tells what happens since the last time.</summary>
    string Told(Action action)
    {
        _calls.Clear();
        action();
        return string.Join(" ", _calls);
    }

    /// <summary>
    /// "+a&lt;b" is a entered from b, "-a&gt;b" is a left for b, and a bare name is a tick of that
    /// state. Without a parent it goes straight under the machine, and the first child made becomes
    /// the initial one.
    /// </summary>
    State Make(string name, State? parent = null) => new(name, parent ?? _machine)
    {
        onEnter = from => _calls.Add($"+{name}<{from.name}"),
        onExit = to => _calls.Add($"-{name}>{to.name}"),
        onAction = _ => _calls.Add(name),
    };

    [Fact]
    public void Outer_states_are_entered_first_and_left_last()
    {
        var walk = Make("walk");
        var (left, right) = (Make("left", walk), Make("right", walk));
        var fight = Make("fight");
        fight.mode = State.Mode.Parallel;
        _ = (Make("arms", fight), Make("legs", fight));
        var steps = false;
        var isNear = false;
        var isDrawn = false;
        left.Add<Transition>(right, () => steps);
        walk.Add<Transition>(fight, () => isNear, () => _calls.Add("draw"), () => isDrawn, () => _calls.Add("drawn"));
        fight.Add<Transition>(null, () => true);

        // Nothing stands after "<" because the machine starts from no named state.
        Assert.Equal("+walk< +left<", Told(_machine.Start));
        steps = true;
        // The outer state has its tick between the leaving and the entering below it; left does
        // not act in the tick that ends it.
        Assert.Equal("-left>right walk +right<left", Told(_machine.Tick));
        isNear = true;
        // The states are left at once, but fight is not entered until the transition's second
        // condition holds.
        Assert.Equal("-right>fight -walk>fight draw", Told(_machine.Tick));
        // During that wait only the query with true counts fight as current.
        Assert.Equal((true, false), (_machine.IsInChildState(fight, true), _machine.IsInChildState(fight, false)));
        Assert.Equal("", Told(_machine.Tick));
        isDrawn = true;
        Assert.Equal("drawn +fight<walk +arms<walk +legs<walk", Told(_machine.Tick));
        // Without a target a state is entered anew.
        Assert.Equal("-arms>fight -legs>fight -fight>fight +fight<fight +arms<fight +legs<fight", Told(_machine.Tick));
        // Six states were made, and the machine counts itself.
        Assert.Equal(7, _machine.TotalStates());
    }

    [Fact]
    public void Starting_again_within_a_tick_waits_for_its_end()
    {
        var first = Make("first");
        var second = Make("second");
        first.Add<Transition>(second, () => true);
        // Replaces the writing callback, so second leaves no trace when it acts.
        second.onAction = _ => _machine.Restart();
        _machine.onStop = () => _calls.Add("stop");
        _machine.Start();
        _machine.Tick();
        // The restart replaces the current states without calling their onExit.
        Assert.Equal("stop +first<", Told(_machine.Tick));
        Assert.Equal([first], _machine.currentStates);
        Assert.Equal("stop", Told(_machine.Stop));
        Assert.Equal("", Told(_machine.Tick));
    }

    [Fact]
    public void States_belong_to_one_parent()
    {
        var outer = new State("outer", _machine);
        var inner = new State("inner", outer);
        Assert.Equal((outer, inner), (_machine.initState, outer.initState));
        // Inner lies within outer, so this would close a circle; the assignment is ignored.
        outer.parent = inner;
        Assert.Same(_machine, outer.parent);
        inner.parent = _machine;
        Assert.Null(outer.initState);
        // Inner is no longer a child of outer, so it cannot be its initial state.
        outer.initState = inner;
        Assert.Null(outer.initState);
        Assert.Equal((_machine, null), (inner.machine, new State("lone").machine));
    }

    [Fact]
    public void A_timed_way_takes_its_seconds_of_the_games_time()
    {
        var sit = Make("sit");
        var stand = Make("stand");
        var parts = new List<float>();
        var way = sit.Add<TimerTransition>(stand, static () => true);
        way.duration = 2;
        way.onTick = parts.Add;
        _machine.Start();
        var start = Time.Now;
        while (!_calls.Contains("+stand<sit"))
        {
            Frames();
            _machine.Tick();
        }
        Assert.Equal(2, Time.Now - start, 0.1);
        // Half of the reports at half of the way shows that progress grows evenly with time.
        Assert.Equal(0.5f, parts[parts.Count / 2], 0.02f);
        // The last report is exactly 1, even if the last frame overshoots the two seconds.
        Assert.Equal(1, parts[^1]);
    }
}
