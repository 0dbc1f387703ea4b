/*
 * Sets the old and new level of a speciality side by side, each with its description and badge, in
 * a window built on the heroes' result window; setInfo reads both rows unchecked, so neither may
 * be null.
 */
using Client.Features.Heroes;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_spec_upgrade_tip")]
public sealed class GGUIMonoSpecLevelUpgradeTip : GGUIMonoHeroResult
{
    public Image imgOldName, imgNewName;
    public Label txtOldLevel, txtNewLevel;
}

/// <summary>Tells that charm has brought a consort's speciality to another level.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndSpecLevelUpgradeTip : HeroResultWnd<GGUIMonoSpecLevelUpgradeTip>
{
    [Node("GQueueAddNodeSpecLevelUpgradeTip")]
    public void setInfo(ConsortSpecLvlRefObj oldRefObj, ConsortSpecLvlRefObj newRefObj)
    {
        wnd.txtOldLevel.Say(oldRefObj.level_desc);
        wnd.txtNewLevel.Say(newRefObj.level_desc);
        wnd.imgOldName.Show(oldRefObj.spt_spec_bg);
        wnd.imgNewName.Show(newRefObj.spt_spec_bg);
    }
}
