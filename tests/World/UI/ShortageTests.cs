/*
 * Follows a player who lacks gold from the failed check to the window of access ways and on to the
 * place a way leads to. The constructor fills small tables in which each way ends differently, and
 * the test clicks them and reads the tip or the queue. The ways that refuse are clicked first,
 * because the one that works also closes the window.
 */
using Client.App;
using Client.Config;
using Client.Remote;
using Client.UI;
using Engine;
using Protocol;
using Tables;

namespace Tests;

public sealed class ShortageTests : UITest
{
    static string Tip => GGUIWndCenterTips.instance.wnd.txtInfoObj.text.Text;

    public ShortageTests()
    {
        // Gold names ways 1, 2, 2 and 9 as sure, 3 and 4 as possible. The second 2 and the 9,
        // which has no row in the access table, must both drop out, which leaves four ways.
        GRefdataCoreMgr.instance.ReadAll(static name => name switch
        {
            "currency" => "type\tname\tsure_access\tpossible_access\nCRYSTAL\tjade\t\nGOLD\tgold\t1;2;2;9\t3;4"u8,
            "access" => "id\tname\tsimple_unlock_id\tfunction_o_p_id\tgo_to\n1\tcity\t0\t\tC_UI_MAIN_NODE_SHOW:CITY\n2\tnowhere\t0\t\t\n"u8
                + "3\tlocked\t5\t\tC_UI_MAIN_NODE_SHOW:CITY\n4\tclosed\t0\tfair\tC_UI_MAIN_NODE_SHOW:CITY"u8,
            "simp_unlock" => "id\tunlock_level\tunlock_tip\n5\t99\tat 99"u8,
            _ => default
        });
        FunctionSwitchMgr.instance.Init([new ClientFunctionSwitchConfig { id = "fair", is_open = 2 }]);
    }

    static void Click(SceneObject target)
    {
        UIRoot.Current.Events.Click(target);
        Frames(3);
    }

    [Fact]
    public void Who_lacks_gold_is_shown_where_it_can_be_had_and_led_there()
    {
        Assert.False(ZRGCommon.isItemEnough(EItemType.CURRENCY, (long)ECurrency.GOLD, 5, popNotEnough: true));
        Frames(3);
        var window = GGUIWndAccessWays.instance.wnd;
        // Goes through the sure grid before the possible one, which gives the order of the keys
        // checked below. ToDictionary throws on a repeated name, so a way shown twice would fail
        // here.
        var ways = new[] { window.monoSureAccessWayGrid, window.monoPossibleAccessWayGrid }
            .SelectMany(static grid => grid.itemContainer.Object.GetInChildren<GGUIMonoAccessWayItem>())
            .ToDictionary(static way => way.txtName.Text);
        Assert.Equal(["city", "nowhere", "locked", "closed"], ways.Keys);
        foreach (var (way, tip) in new[] { ("nowhere", "#1_item_not_enough"), ("locked", "at 99"), ("closed", "#系统关闭") })
        {
            Click(ways[way].clickBtn.Object);
            Assert.Equal(tip, Tip);
        }
        Click(ways["city"].clickBtn.Object);
        Assert.IsType<GQueueMainNodeCity>(Assert.Single(ZRGUIQueueMgr.instance.Nodes));
        Frames(60);
        Assert.False(GGUIWndAccessWays.instance.isShow);
    }
}
