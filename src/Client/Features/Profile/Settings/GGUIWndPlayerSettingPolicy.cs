/*
 * Shows one of two long texts in the same window. Each has a queue node of its own, and the node
 * that is opened decides which method fills title and content. Both methods set both labels, so
 * nothing of the other text remains if the window is used again.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "win_player_privacy_policy")]
public sealed class GGUIMonoPlayerSettingPolicy : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public Label txtTitle, texContent;
}

/// <summary>The privacy policy, or the terms of service.</summary>
[Window(EKVUIWndLayer.NORMAL)]
public sealed partial class GGUIWndPlayerSettingPolicy : _A_GGUI_Wnd<GGUIMonoPlayerSettingPolicy>
{
    [Node("GQueueAddNodePlayerSettingPrivacyPolicy", Type = EZRUIQueueNodeType.ADDITION)]
    public void showPrivacyPolicy()
    {
        wnd.txtTitle.Text = Text("#1_setting_policy_title");
        wnd.texContent.Text = Text("#1_privacy_policy");
    }

    [Node("GQueueAddNodePlayerSettingTermsOfService", Type = EZRUIQueueNodeType.ADDITION)]
    public void showTermsOfService()
    {
        wnd.txtTitle.Text = Text("#1_setting_terms_title");
        wnd.texContent.Text = Text("#1_terms_of_service");
    }
}
