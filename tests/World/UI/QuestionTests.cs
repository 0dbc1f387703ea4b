/*
 * Opens question boxes through the shared queue, clicks them by path and checks which callbacks
 * were told and which nodes are left. Frames must pass between the steps, as a box has to be on
 * screen before its path can be found. The constructor points Folders at a temporary directory of
 * this test instance, and Dispose deletes it.
 */
using Client.Features.Dialogues;
using Client.Login;
using Client.UI;
using Engine;

namespace Tests;

public sealed class QuestionTests : PumpTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("palace-questions-").FullName;

    public QuestionTests() => Folders.Use(_folder);

    static ZRGUIQueueMgr Queue => ZRGUIQueueMgr.instance;

    static void Click(string path)
    {
        UIRoot.Current.Events.Click(UITree.Find(path)!);
        Frames(30);
    }

    [Fact]
    public void The_answer_tells_of_the_box_and_closes_only_its_own_question()
    {
        var next = new GQueueToggleNotTipDialog("next", ticked => Calls.Add($"next {ticked}"));
        Queue.AddNode(new GQueueToggleNotTipDialog("first", ticked =>
        {
            Calls.Add($"first {ticked}");
            // Added while the first answer is still being handled: if closing took the newest node
            // or emptied the queue, this one would be lost.
            Queue.AddNode(next);
        }));
        Frames(30);
        Click("monoNotTip/btnClick");
        Click("btnUse");
        Assert.Equal([next], Queue.Nodes);

        Click("btnUse");
        Assert.Equal(["first True", "next False"], Calls);
        Assert.Empty(Queue.Nodes);
    }

    [Fact]
    public void Not_today_outlasts_a_restart_but_not_the_day()
    {
        Queue.AddNode(new GQueueAddNodeMesItemOneButton("price", false, Call("paid"), Call("closed")));
        Frames(30);
        Click("ignoreTodayToggle/btnClick");
        Click("btnClose");
        Assert.Empty(Calls);

        // Initialises the settings anew, so the tick must come from what was saved. The single
        // frame of 24 hours below then carries the clock into another day, where the tick no
        // longer counts.
        AccountSettingMgr.instance.init();
        Assert.True(AccountSettingMgr.instance.accountSetting.IgnoreCostFameOpenDialogueTip);
        Frames(1, seconds: 24 * 3600);
        Assert.False(AccountSettingMgr.instance.accountSetting.IgnoreCostFameOpenDialogueTip);
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
