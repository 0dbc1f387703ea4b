/*
 * Checks the queue of message boxes: their order, the callback that a button, Enter or the back
 * key reaches, and what remains afterwards. Callbacks made by Call note their name in _calls, so
 * one list shows both which were called and in which order. Front finds the box that takes the
 * pointer and Press clicks it; Press and Back then run frames so that the next box can take its
 * place.
 */
using Client.Core;
using Client.UI;
using Engine;

namespace Tests;

public sealed class BoxTests : UITest
{
    readonly List<string> _calls = [];

    public BoxTests() => new SceneObject("tasks").Add<KVMonoTaskMono>();

    Action Call(string name) => () => _calls.Add(name);

    /// <summary>The texts of the boxes that take the pointer.</summary>
    static List<PGUIMonoMes> Shown =>
        [.. Root.Object.GetInChildren<PGUIMonoMes>().Where(static box => box.Object.Get<HitArea>() is { Enabled: true })];

    /// <summary>
    /// Fails when no box or more than one takes the pointer, so each use also checks that boxes do
    /// not show together.
    /// </summary>
    static PGUIMonoMes Front => Assert.Single(Shown);

    static void Press(int button)
    {
        Root.Events.Click(Front.Buttons[button].Button!);
        Frames(60);
    }

    static void Back()
    {
        ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
        Frames(60);
    }

    [Fact]
    public void Boxes_show_one_after_another_and_answer_with_the_pressed_button()
    {
        MesMgr.instance.showTwoBtnMes("first", "no", Call("no"), "yes", Call("yes"), Call("cancel"));
        MesMgr.instance.showOneBtnMes("second", "ok", Call("ok"));
        Frames(60);
        Assert.Equal(("first", "no", "yes"), (Front.textLabel.Text, Front.Buttons[0].Text!.Text, Front.Buttons[1].Text!.Text));
        Press(1);
        Assert.Equal("second", Front.textLabel.Text);
        World.Input.Press(Key.Enter);
        Frames(60);
        Assert.Empty(Shown);
        Assert.Empty(ZRGUIQueueMgr.instance.Nodes);
        Assert.Equal(["yes", "ok"], _calls);
    }

    [Fact]
    public void The_back_key_cancels_and_a_box_cancelled_before_its_turn_never_shows()
    {
        MesMgr.instance.showTwoBtnExMes("first", "no", Call("no"), "yes", Call("yes"));
        MesMgr.instance.showTwoBtnMes("second", "no", Call("no"), "yes", Call("yes"), Call("cancel"));
        MesMgr.instance.showOneBtnMes("third", "ok", Call("ok"));
        Frames(60);
        Back();
        Back();
        // This way back works from the newest box: the third answers with its one button and the
        // second with cancel, while the first stays up.
        Assert.Equal(["ok", "cancel"], _calls);
        Assert.Equal("first", Front.textLabel.Text);
        Press(2);
        Assert.Empty(Shown);
        Assert.Equal(2, _calls.Count);
    }

    [Fact]
    public void The_back_key_answers_the_box_that_is_seen_and_then_closes_what_lies_over_the_window()
    {
        using var list = new Scope();
        var isOpen = true;
        list.TakeBackKey(() => isOpen = false, () => isOpen);
        MesMgr.instance.showTwoBtnMes("first", "no", Call("no"), "yes", Call("yes"), Call("cancel"));
        MesMgr.instance.showOneBtnMes("second", "ok", Call("ok"));
        Frames(5);
        Assert.True(MesMgr.instance.GoBack());
        Frames(5);
        Assert.Equal(("second", "cancel"), (Front.textLabel.Text, string.Join(' ', _calls)));
        Assert.True(MesMgr.instance.GoBack());
        Assert.False(MesMgr.instance.GoBack());
        Frames(5);
        // The tuple is evaluated from left to right: the first GoBack closes the list, isOpen is
        // then false, and so the second finds nothing to close.
        Assert.Equal((true, false, false), (Overlays.instance.GoBack(), isOpen, Overlays.instance.GoBack()));
    }

    [Fact]
    public void A_question_stands_before_the_cover_that_waits_for_its_answer()
    {
        MesMgr.instance.showTwoBtnMes("again?", "no", Call("no"), "yes", Call("yes"));
        PUIAddSceneLoading.instance.enterScene();
        Frames(60);
        Assert.True(PGUIWndLoadingBk.instance.isShow);
        var yes = Front.Buttons[1].Button!;
        // The object that is hit may be a child of the button, hence the comparison of how the
        // paths begin.
        Assert.StartsWith(yes.Path, UIRoot.Current.HitAt(UITree.AreaOf(yes).Center)!.Path);
    }

    [Fact]
    public void A_box_needs_no_files()
    {
        PackagedFiles.Use(Path.Combine(Path.GetTempPath(), "no such folder"));
        MesMgr.instance.showOneBtnMes("files are missing", "ok", Call("ok"));
        Frames(5);
        Assert.IsType<PlainMes>(Front);
        Assert.Equal("files are missing", Front.textLabel.Text);
        Press(0);
        Assert.Equal(["ok"], _calls);

        MesMgr.instance.showOneBtnMes("gone", "ok", Call("ok"));
        Frames(5);
        // Reset takes the box away without an answer, so its callback must not join the one call
        // already noted.
        MesMgr.instance.reset();
        Frames(60);
        Assert.Empty(Shown);
        Assert.Single(_calls);
    }
}
