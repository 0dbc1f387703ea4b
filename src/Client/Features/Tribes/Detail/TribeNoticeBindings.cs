/*
 * Binds the buttons, labels and images of two prefabs, a tip with one button to go on and the
 * details of a hero with portrait, name and talents; the classes hold references only, without
 * logic.
 */
using Client.Features.Heroes;

namespace Client.Features.Tribes;

// No window takes these two; the gallery shows them.

[Binding("gui/game_gui.qpk", "win_tribe_one_btn_tip")]
public sealed class GGUIMonoTribeOneButtonTip : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose, btnGo;
    public Label txtTip, txtBtnText;
}

[Binding("gui/game_gui.qpk", "win_tribe_unlock_hero_detail")]
public sealed class GGUIMonoTribeUnlockHeroDetail : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnGoto;
    public Image icon;
    public Label txtName, txtUnlockTip, txtTotalTalentValue;
    public GGUIMonoCommonBodyTdShow monoTdShow;
    public GGUIMonoHeroTalentInfoItemGrid monoTalentItemGrid;
}
