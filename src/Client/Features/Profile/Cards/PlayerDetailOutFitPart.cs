/*
 * Runs a strip of buttons that lead to the tabs of the attire window and can be folded away.
 * setShowData takes the wanted state and moves the animation. The toggle goes through the same
 * method, then hands the new state on to be kept.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

public sealed class GGUIPlayerDetailOutfitPart : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnShowHide, btnHeadIcon, btnHeadFrame, btnFashion, btnTitle, btnScene;
    public ClipPlayer animShowHide;
    public string animNameShow = "unfold", animNameHide = "fold";
}

/// <summary>The ways to the attire, which fold away. The server remembers whether they are.</summary>
[Window]
public sealed partial class PlayerDetailOutFitPart : _A_GGUI_SubWnd<GGUIPlayerDetailOutfitPart>
{
    bool _isOpen;

    public void setShowData(bool isOpen, bool isFirst)
    {
        _isOpen = isOpen;
        // A strip that starts folded is put straight into the fold clip's pose, so nobody sees it
        // fold on opening. One that starts open still plays its unfolding.
        if (isFirst && !isOpen)
            wnd.animShowHide.Sample(wnd.animNameHide, 1);
        else
            wnd.animShowHide.ForcePlay(isOpen ? wnd.animNameShow : wnd.animNameHide);
    }

    [Click(Toggles = true)]
    void btnShowHide()
    {
        setShowData(!_isOpen, isFirst: false);
        // Must follow setShowData, which has just flipped _isOpen; before it, the old state would
        // be stored.
        ClientData_PlayerInfoOutFitPart.instance.setIsShow(_isOpen);
    }

    [Click] void btnHeadIcon() => new GQueueAddNodePlayerAttired(EPlayerAttiredTabType.HEADICON).Open();
    [Click] void btnHeadFrame() => new GQueueAddNodePlayerAttired(EPlayerAttiredTabType.HEADFRAME).Open();
    [Click] void btnTitle() => new GQueueAddNodePlayerAttired(EPlayerAttiredTabType.TITLE).Open();
    [Click] void btnFashion() => new GQueueAddNodePlayerAttired(EPlayerAttiredTabType.FASHION).Open();
    [Click] void btnScene() => CenterTip.Show("#1_player_scene_tip");
}
