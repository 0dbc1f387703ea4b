/*
 * Puts windows through random and nested calls and checks that their callbacks keep a legal order
 * and leave nothing behind. A window, its part and its page each report every callback to a Life,
 * which compares it with the state so far, notes a fault if it comes out of turn, and then runs a
 * reaction that may call the window again. One test repeats this for many seeds and compares the
 * objects and listeners left; the other makes a second window from inside a callback of the first.
 */
using Client.UI;
using Engine;

namespace Tests;

[Binding("gui/test.qpk", "win_life")]
public sealed class LifeMono : _A_GGUI_BasicUIWndMono
{
    public StarMono monoStar;
}

/// <summary>Windows whose own callbacks show, hide, reset, discard and load them again.</summary>
public sealed class WindowLifeTests : UITest
{
    /// <summary>Hears one window's callbacks, which must come in turn.</summary>
    sealed class Life(string name, List<string> faults)
    {
        public readonly List<string> Told = [];
        /// <summary>
        /// Runs at the end of each Tell, still inside the window's callback, which is how a test
        /// calls back into the window at that moment.
        /// </summary>
        public Action React = static () => { };
        bool _isMade, _isSeen;

        /// <summary>
        /// Judges the hook by the state before it, then moves the state on, then reacts. A fault
        /// does not stop the run; it is only added to the shared list.
        /// </summary>
        public void Tell(string hook)
        {
            Told.Add(hook);
            // A window must be hidden before it is discarded: "init show discard" is a fault,
            // since it is still seen, while "init show hide discard" is in turn. After a discard,
            // "init" may come again. "shown" and "reset" are accepted at any time.
            var isInTurn = hook switch
            {
                "init" => !_isMade,
                "show" => _isMade && !_isSeen,
                "hide" => _isSeen,
                "discard" => _isMade && !_isSeen,
                _ => true,
            };
            if (!isInTurn)
                faults.Add($"{name}: {string.Join(' ', Told)}");
            (_isMade, _isSeen) = hook switch
            {
                "init" => (true, false),
                "show" => (_isMade, true),
                "hide" => (_isMade, false),
                "discard" => (false, false),
                _ => (_isMade, _isSeen),
            };
            // Must stay last: the reaction can lead to another Tell on this same object, which has
            // to find the new state.
            React();
        }
    }

    sealed class Part(StarMono wnd, Life life) : _A_GGUI_SubWnd<StarMono>(wnd)
    {
        /// <summary>
        /// The handler does nothing; it is there to be counted, so that a listener not removed
        /// shows up in ListenerCount.
        /// </summary>
        protected override void Listen() => On(WinMsgType.CUSTOM_RELOAD, static _ => { });
        protected override void _onShowWnd() => life.Tell("show");
        protected override void _onHideWnd() => life.Tell("hide");
        protected override void _onDiscard() => life.Tell("discard");
    }

    /// <summary>
    /// Unlike Part, it has a prefab of its own and is loaded and shown by separate calls, so its
    /// "init" comes from its own callback.
    /// </summary>
    sealed class Page(SceneObject parent, Life life) : _A_GGUI_PrefabSubWnd<TipMono>(parent)
    {
        protected override string _monoAssetPath => "gui/test.qpk";
        protected override string _monoObjName => "life_page";
        protected override void Listen() => On(WinMsgType.CUSTOM_RELOAD, static _ => { });
        protected override void _onWndInitDoneQX() => life.Tell("init");
        protected override void _onShowWndQX() => life.Tell("show");
        protected override void _onHideWnd() => life.Tell("hide");
        protected override void _onDiscard() => life.Tell("discard");
    }

    sealed class TipMono : _A_GGUI_BasicUIWndMono;

    /// <summary>
    /// Takes a function instead of a finished Life for its parts, because each binding makes new
    /// parts and each of these needs a fresh state.
    /// </summary>
    sealed class Restless(Life life, Func<Life> ofPart) : _A_GGUI_Wnd<LifeMono>(EKVUIWndLayer.ADDITION)
    {
        public Page? Page;

        protected override string _monoAssetPath => "gui/test.qpk";
        protected override string _monoObjName => "win_life";

        protected override void BindParts()
        {
            var part = ofPart();
            // Part reports no "init" of its own, so it is told here; without it, the part's first
            // "show" would count as out of turn.
            part.Tell("init");
            _ = new Part(wnd.monoStar, part);
            Page = new Page(wnd.Object, ofPart());
        }

        protected override void Listen() => On(WinMsgType.CUSTOM_RELOAD, static _ => { });
        protected override void _onWndInitDoneQX() => life.Tell("init");
        protected override void _onShowWndQX() => life.Tell("show");
        protected override void _onShowDone() => life.Tell("shown");
        protected override void _onHideWndQX() => life.Tell("hide");
        protected override void _onReset() => life.Tell("reset");
        protected override void _onDiscard() => life.Tell("discard");
    }

    [Fact]
    public void Whatever_a_window_does_in_its_own_callbacks_each_comes_in_turn_and_nothing_stays()
    {
        var faults = new List<string>();
        void Hear(LogLevel level, string text)
        {
            // Errors that are only logged count as faults too, so an exception caught and logged
            // elsewhere still fails the test.
            if (level == LogLevel.Error)
                faults.Add(text);
        }
        Log.Written += Hear;
        try
        {
            // The first run sets the measure: what it leaves may include things made once and
            // kept, and each later run must end with the same counts.
            var first = Live(0, faults);
            for (var seed = 1; seed < 150; seed++)
            {
                var left = Live(seed, faults);
                Assert.True(faults.Count == 0, $"{seed}: {string.Join('\n', faults.Take(5))}");
                // The seed stands on both sides only so that a failure names the run to repeat.
                Assert.Equal((seed, first), (seed, left));
            }
        }
        finally
        {
            // The event outlives the test, so the handler must go even when an assertion throws.
            Log.Written -= Hear;
        }
    }

    [Fact]
    public async Task A_window_made_by_the_callback_of_another_stands_by_itself()
    {
        Restless? second = null;
        var faults = new List<string>();
        var life = new Life("first", faults);
        life.React = () =>
        {
            // Only the first callback of the first window gets past this; later ones find the
            // second window already made.
            if (second != null)
                return;
            second = new Restless(new Life("second", faults), () => new Life("part", faults));
            MesMgr.instance.showMes(new MesItem_OneBtn("hello", "ok", null));
        };
        var first = new Restless(life, () => new Life("part", faults));
        await first.load();
        await first.Page!.load();
        await second!.load();
        _ = second.showWnd();
        var third = new Life("third", faults);
        var last = new Restless(third, () => new Life("part", faults));
        await last.load();
        _ = last.showWnd();
        // The maker goes, yet the second window and the message box opened in its callback must
        // stay.
        first.discard();
        Frames(60);
        Assert.True(second.isShow);
        Assert.True(Assert.Single(Root.Object.GetInChildren<PGUIMonoMesItem_OneBtn>()).Object.Get<HitArea>()!.Enabled);
        Assert.Equal(["init", "show", "shown"], third.Told);
        Assert.Empty(faults);
    }

    /// <returns>What is left: objects and listeners.</returns>
    static (int, int) Live(int seed, List<string> faults)
    {
        // Steps, pauses and reactions all draw from this one generator, so a seed repeats the same
        // run as long as the number and order of draws stay the same.
        var random = new Random(seed);
        var life = new Life("window", faults);
        var promised = new List<Task>();
        var isRestless = true;
        // Set before the window is made, since the reaction handed to its parts already refers to
        // this variable.
        Restless window = null!;
        window = new Restless(life, () => new Life("part", faults) { React = React });
        life.React = React;
        for (var i = 0; i < 12; i++)
        {
            Do();
            if (random.Next(3) == 0)
                Frames(random.Next(40));
        }
        // Must come before the final discard, or a reaction to its callbacks could load the window
        // again.
        isRestless = false;
        window.forceDiscard();
        Frames(60);
        // Each task handed out must have ended well by now, also those whose load or show was
        // overtaken by a hide or discard; one that hangs, fails or is cancelled breaks this.
        Assert.True(promised.TrueForAll(static task => task.IsCompletedSuccessfully), $"{seed}: {string.Join(' ', life.Told)}");
        return (Count(Root.Transform), WinMsg.ListenerCount);

        void React()
        {
            // One callback in four acts again, so calls can nest several deep but die out by
            // chance.
            if (isRestless && random.Next(4) == 0)
                Do();
        }

        void Do()
        {
            // Loading has three chances in ten and showing two, so that the window is often there
            // for the rarer calls to act on. A 9 does nothing until a first binding has made a
            // page.
            switch (random.Next(10))
            {
                case 0 or 1 or 2: promised.Add(window.load()); break;
                case 3 or 4: promised.Add(window.showWnd()); break;
                case 5: promised.Add(window.hideWnd()); break;
                case 6: window.resetWnd(); break;
                case 7: window.discard(); break;
                case 8: window.forceDiscard(); break;
                case 9 when window.Page is { } page:
                    if (random.Next(3) == 0)
                        page.discard();
                    else
                    {
                        promised.Add(page.load());
                        promised.Add(page.showWnd());
                    }
                    break;
            }
        }

        // Counts the transform itself and all below it: a root with two childless children gives
        // 3.
        static int Count(Transform root) => 1 + root.Children.Sum(Count);
    }
}
