/*
 * Tests how gains are announced: floating tips, the notices that wait for them, and the honours
 * shown for chosen item types. Tips are queued at once but appear over time, so Watch pumps frames
 * and notes when each text first turns up. The other two tests record callbacks in Calls and
 * compare their order.
 */
using Client.App;
using Client.Config;
using Client.UI;
using Engine;
using Protocol;
using Tables;

namespace Tests;

public sealed class GainTests : PumpTest
{
    /// <summary>Each line with the time at which it appeared.</summary>
    readonly Dictionary<string, double> _seen = [];

    /// <summary>
    /// TryAdd keeps the first time of a text, so a line that stays up for many frames counts once.
    /// Texts must therefore differ within a test.
    /// </summary>
    void Watch(double seconds)
    {
        for (var end = Time.Real + seconds; Time.Real < end; Frames())
            foreach (var line in GGUIWndGainTips.instance.wnd.goTipParent.GetInChildren<GGUIMonoStrTip>())
                _seen.TryAdd(line.txtStr.Text, Time.Real);
    }

    [Fact]
    public void Ten_gains_at_once_come_in_order_and_evenly_spaced()
    {
        for (var i = 0; i < 10; i++)
            GUIAddSceneGainTips.instance.showTip($"gain {i}");
        Frames(2);
        Watch(6);
        var space = GGUIWndGainTips.instance.wnd.monoStrTip!.spaceTime;
        Assert.Equal(Enumerable.Range(0, 10).Select(static i => $"gain {i}"), _seen.Keys);
        // Pairs each time with the next, giving nine gaps for ten lines; each must match the
        // template's spaceTime to within 0.03 seconds.
        Assert.All(_seen.Values.Zip(_seen.Values.Skip(1)), pair => Assert.Equal(space, pair.Second - pair.First, 0.03));

        var lines = GGUIWndGainTips.instance.wnd.goTipParent.Transform.Children.Count;
        GUIAddSceneGainTips.instance.showTip("again");
        GUIAddSceneGainTips.instance.showTip("never");
        GUIAddSceneGainTips.instance.clear();
        GUIAddSceneGainTips.instance.showTip("last");
        Watch(1);
        Assert.Equal("last", _seen.Keys.Last());
        // An unchanged child count shows that later tips reuse the lines made for the first ten.
        Assert.Equal(lines, GGUIWndGainTips.instance.wnd.goTipParent.Transform.Children.Count);
    }

    [Fact]
    public void The_next_notice_waits_until_all_gains_have_risen()
    {
        GStageMain.instance.enterStage();
        Frames(3);
        GUIAddSceneGainTips.instance.showTip("first");
        GUIAddSceneGainTips.instance.showTip("second");
        Frames(10);
        // The dealer returns null, so there is no node to wait for and the callback "lesson"
        // follows the notice directly.
        ZRUINoticeMgr.instance.addDealer(new NodeNotice(() =>
        {
            Calls.Add("notice");
            return null;
        }));
        ZRUINoticeMgr.instance.dealTryPopNotice(Call("lesson"));
        // After these frames the two tips still hold the notice back; ninety more are enough to
        // let both entries through.
        Frames(60);
        Assert.Empty(Calls);
        Frames(90);
        Assert.Equal(["notice", "lesson"], Calls);
    }

    [Fact]
    public void Honours_come_after_the_rest_in_the_order_of_the_table()
    {
        GRefdataCoreMgr.instance.ReadAll(static name =>
            name == "general" ? "show_itemtype_list\thonor_list_show_order\nCURRENCY;GEAR;MEDAL;FASHION\tMEDAL;FASHION"u8 : default);
        GainShows.instance.Honour = (item, time) =>
        {
            Calls.Add($"{(EItemType)item.itemType} {time}");
            return null;
        };
        var gains = new List<Common_ItemInfo>();
        foreach (var type in new[] { EItemType.FASHION, EItemType.BAG_ITEM, EItemType.MEDAL, EItemType.CURRENCY, EItemType.GEAR })
            gains.Add(new((int)type, 1, 5));
        QXGame.dealGetItemNotice(gains, null, EGetItemShowStyle.GAIN_TIPS_NAME, 7);
        // BAG_ITEM is missing from show_itemtype_list, so it is removed from the caller's own
        // list, leaving four. CURRENCY stays but is not offered to Honour. GEAR has no place in
        // the honour order and comes first, then MEDAL and FASHION as the table lists them.
        Assert.Equal(4, gains.Count);
        Assert.Equal(["GEAR 7", "MEDAL 7", "FASHION 7"], Calls);
    }
}
