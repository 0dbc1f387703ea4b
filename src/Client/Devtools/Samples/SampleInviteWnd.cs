using Client.Features.Social;

namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_invite")]
public sealed class SampleInviteMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<ESampleTab> monoTabs;
    public UIRect pageParent;
}

/// <summary>Holds the page of invitations, which has no window of its own.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("SampleInviteNode")]
public sealed partial class SampleInviteWnd : _A_GGUI_Wnd<SampleInviteMono>
{
    [Part] Tabs<ESampleTab> monoTabs;
    [TabPage(ESampleTab.ITEMS)] GGUIWndWelfareInvitePage _page;
}
