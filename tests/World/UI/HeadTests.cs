/*
 * Tests two small displays fed by tables: the player's head icon and the currency counter. Both
 * replace the tables with a few inline rows, so the expected sprites and amounts follow from the
 * text in the test. The head test also packs its own sprites and waits for them to load, while the
 * counter test drives the display through WinMsg messages and timed frames.
 */
using Client.Config;
using Client.UI;
using Engine;
using Protocol;
using Tables;

namespace Tests;

public sealed class HeadTests : ResourceTest
{
    [Fact]
    public void A_head_shows_the_face_of_its_own_player_and_none_that_it_doesnt_know()
    {
        GRefdataCoreMgr.instance.ReadAll(static name => name switch
        {
            "player_icon" => "id\tspt_icon\ticon_type\n1\t10:11\tDEFAULT\n2\t10:31\tHERO"u8,
            "player_init_image" => "id\ticon\n7\t10:41"u8,
            _ => default
        });
        // Sprites 31 and 41 are packed but not 11, the one that the table gives for icon 1.
        // Showing a face for icon 1 thus depends on the actor's own image.
        Pack(Path.Combine(Packaged, "game"), ("sprites/spt_10.qpk", static bundle =>
        {
            foreach (var face in new[] { 31, 41 })
                bundle.Add($"spt_10_{face}", "sprite", null, ("needs", "sprites/spt_10.qpk#page0"), ("area", "0 0 32 32"));
            bundle.Add("page0", "texture", Picture(64, 64));
        }));
        var mono = new SceneObject("head", UIRoot.Current.Object).Add<GGUIMonoPlayerIcon>();
        mono.imgIcon = Image("face");
        mono.imgIconBgk = Image("frame");
        mono.imgIconCloth = Image("cloth");
        var head = new GGUIWndPlayerIcon(mono);
        // Icon 1 is of type DEFAULT, so the picture comes from player_init_image of actor 7, which
        // is 10:41. Icon 2 is of type HERO and uses its own 10:31, with the cloth hidden.
        Expect("spt_10_41", icon: 1, actor: 7);
        Assert.True(mono.imgIconCloth.Object.Active);
        Expect("spt_10_31", icon: 2);
        Assert.False(mono.imgIconCloth.Object.Active);
        // The face of icon 2 is still showing here, so an unknown icon has to clear the sprite,
        // not just leave it alone.
        Expect(null, icon: 99);
        head.discard();

        Image Image(string name) => new SceneObject(name, mono.Object).Add<Image>();

        void Expect(string? face, long icon, long actor = 0)
        {
            head.setPlayerInfo(icon, 0, -3, actor);
            Until(() => mono.imgIcon.Sprite?.Name == face);
        }
    }
}

public sealed class CurrencyTests : PumpTest
{
    [Fact]
    public void A_currency_counts_to_the_new_amount_unless_gains_are_still_flying_to_it()
    {
        GRefdataCoreMgr.instance.ReadAll(static name => name == "currency" ? "type\tmultiple\nGOLD\t100"u8 : default);
        // Created inactive so that the label and currency type are set before activation starts
        // the component.
        var mono = new SceneObject("gold", UIRoot.Current.Object) { Active = false }.Add<GGUICustomMonoCurrencyWnd>();
        mono.currencyCount = new SceneObject("count", mono.Object).Add<Label>();
        mono.currencyType = ECurrency.GOLD;
        mono.Object.Active = true;
        WinMsg.SendMsg(WinMsgType.ON_PLAYER_RES_CHANGE, ECurrency.GOLD, 0L, 20_000L);
        // The amount is divided by the table's multiple: 20000 / 100 = 200. Half a second in, the
        // count stands at 100, so it runs evenly over one second.
        Assert.Equal("100", After(0.5));
        Assert.Equal("200", After(0.6));

        // With listening off, the change to 30000 leaves the text at 200 however long it waits.
        // The explicit show message then counts to 300, in the 0.2 seconds that it carries.
        WinMsg.SendMsg(WinMsgType.ON_RESBAR_CHANGE_CURRENCY_LISTEN, false);
        WinMsg.SendMsg(WinMsgType.ON_PLAYER_RES_CHANGE, ECurrency.GOLD, 20_000L, 30_000L);
        Assert.Equal("200", After(2));
        WinMsg.SendMsg(WinMsgType.ON_RESBAR_SHOW_CURRENCY_CHANGE, ECurrency.GOLD, 20_000L, 30_000L, 0.2f);
        Assert.Equal("300", After(0.3));

        string After(double seconds)
        {
            Frames((int)(seconds * 60));
            return mono.currencyCount.Text;
        }
    }
}
