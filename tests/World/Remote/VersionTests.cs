/*
 * Drives the client's version check through the message box that a player would see, for an
 * installed client of minor version 6 and revision 51. Check writes the policy and the newest
 * version into the shared login configuration, then runs the check on the main loop. Press clicks
 * a button of the box that is shown, and the outcome is read from _goesOn, which the check's
 * callback sets, and from Shown.
 */
using Client.App;
using Client.Core;
using Client.Remote;
using Client.UI;
using Engine;

namespace Tests.Remote;

/// <summary>What players are told of a newer client.</summary>
public sealed class VersionTests : UITest
{
    bool _goesOn;

    public VersionTests()
    {
        new SceneObject("tasks").Add<KVMonoTaskMono>();
        ClientVersionSetting.instance.ClientVersionInfo = new QXClientInfo { minorVersion = 6, revisionVersion = 51 };
    }

    /// <summary>
    /// A box counts only while its hit area is enabled; two such boxes at once would make
    /// SingleOrDefault throw.
    /// </summary>
    static PGUIMonoMes? Shown =>
        Root.Object.GetInChildren<PGUIMonoMes>().SingleOrDefault(static box => box.Object.Get<HitArea>() is { Enabled: true });

    /// <summary>
    /// 0_6_51_0 equals the installed 6 and 51; under NO and 0 even the newer 0_6_52_0 must not stop
    /// the player.
    /// </summary>
    [Theory]
    [InlineData(EClientUpdateType.PROMPT, "0_6_51_0")]
    [InlineData(EClientUpdateType.PROMPT, "")]
    [InlineData(EClientUpdateType.NO, "0_6_52_0")]
    [InlineData((EClientUpdateType)0, "0_6_52_0")]
    public void Who_has_the_newest_client_is_not_asked(EClientUpdateType policy, string newest)
    {
        Check(policy, newest);
        Assert.True(_goesOn);
    }

    [Fact]
    public void An_offer_can_be_declined()
    {
        Check(EClientUpdateType.PROMPT, "0_6_52_0");
        // After button 1 a box must still be there for the next Press; button 0 closes it and lets
        // the game go on.
        Press(1);
        Assert.False(_goesOn);
        Press(0);
        Assert.Equal((true, null), (_goesOn, Shown));
    }

    [Fact]
    public void An_update_that_must_be_is_asked_for_again()
    {
        Check(EClientUpdateType.FORCE, "0_6_52_0");
        Press(0);
        Press(0);
        Assert.False(_goesOn);
        Assert.NotNull(Shown);
    }

    void Check(EClientUpdateType policy, string newest)
    {
        var config = CDNConfigMgr.instance.cdnLoginConfig;
        config.clientUpdateType = policy;
        config.newClientVersion = newest;
        config.newClientUpdateUrl = "https://get.it/here";
        // As a frame would: the test must not wait for an answer that never comes.
        World.Main.Post(() => ClientVersionUpdateMgr.instance.checkClientVersion(() => _goesOn = true));
        Frames(60);
    }

    static void Press(int button)
    {
        Root.Events.Click(Shown!.Buttons[button].Button!);
        Frames(60);
    }
}
