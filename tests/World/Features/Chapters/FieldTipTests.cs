/*
 * Signs over the chapter map are checked on the client alone: how they scale with distance, and
 * which mark a tribe's sign shows for the sample player.
 */
using System.Numerics;
using Client.Devtools;
using Client.Features.Chapters;
using Engine;
using Tables;

namespace Tests.Features.Chapters;

public sealed class FieldTipTests : ContentTest
{
    /// <summary>
    /// The expected rates follow 12.68 / (distance + 10): 12.68 / 15 = 0.845 and 12.68 / 30 =
    /// 0.423.
    /// </summary>
    [Theory]
    [InlineData(2.68f, 1)]
    [InlineData(5, 0.845)]
    [InlineData(10, 0.634)]
    [InlineData(20, 0.423)]
    public void A_sign_shrinks_with_its_distance(float distance, double rate) =>
        Assert.Equal(rate, GGUIWndChapterCastleInfo.RateOf(new Vector2(distance, -10), 45, 60), 0.001);

    [Theory]
    [InlineData(2, "clear")]
    [InlineData(3, "now")]
    [InlineData(4, "lock")]
    public void A_tribes_sign_tells_where_the_front_is(long tribe, string mark)
    {
        SamplePlayer.Make();
        var sign = new GGUIWndChapterBuildingTipInfo(new("gui/game_gui.qpk", "chapter_building_tip"), new SceneObject("map"));
        sign.setShowData(GRefdataCoreMgr.instance.tribeRefCore.getRef(tribe)!, null);
        // The results of loading and showing are discarded, so the test has to poll until the sign
        // is up.
        _ = sign.load();
        _ = sign.showWnd();
        Until(() => sign.isShow);

        Assert.Equal(
            [mark],
            sign.wnd.unlockAnim!.Transform.Children.Where(static one => one.Object.Active).Select(static one => one.Object.Name));
    }
}
