/*
 * Shows the fashion and scene pages of the attire behind one set of tabs, declared wholly through
 * attributes, with no code of its own.
 */
using Client.Features.Profile;

namespace Client.Devtools;

[Binding("gui/gallery.qpk", "sample_wardrobe")]
public sealed class SampleAttireMono : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<EPlayerAttiredTabType> monoTabs;
    public UIRect pageParent;
}

/// <summary>The two pages of the attire whose tabs are still closed to players.</summary>
[Window(EKVUIWndLayer.NORMAL), Node("SampleAttireNode")]
public sealed partial class SampleAttireWnd : _A_GGUI_Wnd<SampleAttireMono>
{
    [Part] Tabs<EPlayerAttiredTabType> monoTabs;
    /// <summary>
    /// The attribute's value decides which tab brings up the page, so it must be one of the tab
    /// type's values.
    /// </summary>
    [TabPage(EPlayerAttiredTabType.FASHION)] GGUIWndPlayerAttiredFashionPage _outfits;
    [TabPage(EPlayerAttiredTabType.SCENE)] GGUIWndPlayerAttiredScenePage _scenes;
}
