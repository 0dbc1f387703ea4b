/*
 * Plays matches through the interface queue in the arena scene and counts the active objects they
 * bring up. Broken records are pushed straight into the arena component and must leave only a line
 * in the log. The player belongs to a scene singleton that outlives a match, so the main test runs
 * two matches in a row and expects the same counts from both.
 */
using Client.Devtools;
using Client.Features.Arena;
using Engine;
using Protocol;

namespace Tests.Features.Arena;

/// <summary>The replay in its ring.</summary>
public sealed class RingTests : ContentTest
{
    static BattlePlayer Player => GTDAddSceneArenaBattle.instance.Player;

    /// <summary>
    /// Inactive objects are passed over, so a leftover counts only while it is still shown.
    /// </summary>
    static List<SceneObject> Seen<T>()
        where T : Behaviour => AllObjects().FindAll(static one => one.ActiveInHierarchy && one.Get<T>() != null);

    static void Push(byte[] packed) => PlayerArenaComponent.instance.onArenaBattleResult(new(packed));

    /// <summary>
    /// The first two cases pack whole records with too few fighters or no round. The third cuts
    /// nine bytes off the packed end, so that already the unpacking fails.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "服务器发回的消息Fight小于2？1")]
    [InlineData(0, 2, "服务器发回的消息不存在第一轮？")]
    [InlineData(9, 2, "unpacking a match")]
    public void A_record_that_cannot_be_played_is_logged_and_opens_nothing(int cut, int fighters, string logged)
    {
        var packed = SevenZipTransition.Encoder(new FullBattle { fighters = BattleSamples.Match().fighters[..fighters] }.makePackage());
        Assert.Contains(Logged(() => Push(packed[..^cut])), line => line.Contains(logged));
        Assert.False(
            GUIAddSceneArenaVSShowBridge.instance.isEntered || PlayerArenaComponent.instance.battleResultSaver.hasUnreadBattleResult());
    }

    /// <summary>
    /// Four heroes on the negative side stand 2.4 apart around zero. Anything left over from the
    /// first match would raise a count in the second pass.
    /// </summary>
    [Fact]
    public void Heroes_take_their_anchors_and_a_second_match_finds_nothing_of_the_first()
    {
        SamplePlayer.Make();
        for (var match = 0; match < 2; match++)
        {
            ZRGUIQueueMgr.instance.AddNode(new GQueueMainNodeArenaBattle(BattleSamples.Match()));
            Until(static () => Player.Step == BattlePlayer.EBattleStep.ROUND_START);
            Assert.Equal(
                [-3.6, -1.2, 1.2, 3.6],
                Seen<ArenaHeroMono>()
                    .Select(static one => one.Transform.Position)
                    .Where(static at => at.X < 0)
                    .Select(static at => Math.Round(at.Z, 1))
                    .Order());
            Assert.Equal(
                (6, 0, 0),
                (Seen<GGUIMonoArenaBattleHeadTip>().Count, Seen<GGUIMonoArenaBattleJumpValue>().Count, Seen<UISfxMono>().Count));
            Assert.Empty(Seen<GGUIMonoArenaBuffIconItem>());
            Until(static () => Seen<GGUIMonoArenaBattleJumpIconValue>().Count == 1);
            Assert.Single(Seen<GGUIMonoArenaBuffIconItem>());
            // Six heroes have two bars each and one more belongs to the window, 13 in all.
            Assert.Equal(6 * 2 + 1, Seen<GGUIMonoCommonBlood>().Count);
            Player.skipBattle();
            // The repeated skip must not bring up a second result window.
            Player.skipBattle();
            Until(static () => Seen<GGUIMonoArenaBattleWin>().Count == 1);
            ZRGUIQueueMgr.instance.DoUIRollBackByEsc();
            Until(static () => Seen<GGUIMonoArenaBattle>().Count == 0);
            Assert.Empty(Seen<GGUIMonoArenaBattleWin>());
        }
    }
}
