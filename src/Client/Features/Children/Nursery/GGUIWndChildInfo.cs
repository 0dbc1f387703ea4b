/*
 * Writes a child's level, experience, attributes and mother onto the detail page, along with what
 * the player's consorts add to children. setPageInfo sets these anew at each call, so one page
 * serves whichever child is chosen. Until the consorts' ranks are open, locks cover the consort
 * figures and a button tells what is needed.
 */
using Client.Features.Consorts;

namespace Client.Features.Children;

public sealed class GGUIChildSpecialityType
{
    public EBasicAttr specialityType;
    public SceneObject? icon;
}

public sealed class GGUIMonoChildDetailPage : _A_GGUI_BasicUIWndMono
{
    public Label txtLevel, txtExp, txtAttr, txtMother, txtIntimacy, txtMotherAddition, txtHalo;
    public Image imgMotherAdditionLock, imgHaloLock;
    public Slider sliderExp;
    public SceneObject btnAdditions;
    public List<GGUIChildSpecialityType> SpecialityTypeList = [];
}

/// <summary>How far a child has come, and what the consorts add.</summary>
[Window]
public sealed partial class GGUIWndChildInfo : _A_GGUI_SubWnd<GGUIMonoChildDetailPage>
{
    public void setPageInfo(ChildInfo child)
    {
        var consorts = PlayerConsortComponent.instance;
        var parent = child.MotherInfo;
        // 0 when there is no next level, which also keeps the division below from running.
        var need = child.NextChildLevelRef?.need_exp ?? 0;
        wnd.txtLevel.Say("#1_child_lv_min_max", child.curlevel, child.maxlevel);
        wnd.txtExp.Say(child.IsAtLimit ? "#1_child_exp_max" : "#1_child_exp", child.ChildExp.ToLargeString(), need.ToLargeString());
        // The cast keeps the fraction: 30 of 120 gives 0.25, where whole numbers would give 0.
        var share = need > 0 ? (float)child.ChildExp / need : 0;
        wnd.sliderExp.Value = child.IsAtLimit ? 1 : share;
        wnd.txtAttr.Say("#1_child_all_property", child.TotalAttr.ToLargeString());
        wnd.txtMother.Text = parent?.getName() ?? "";
        // A child without a known mother gets empty texts here, as null is written as nothing.
        wnd.txtIntimacy.Text = $"{parent?.Intimacy}";
        wnd.txtMotherAddition.Text = $"{parent?.CurConsortLevelRef.child_attribute}";
        wnd.txtHalo.Text = $"{consorts.getTotalChildAttrValue(PlayerConsortComponent.AllRanks)}";
        // Despite its name it is true once the consorts' ranks are open.
        var isOpen = consorts.getConsortPosIsLock();
        wnd.txtMotherAddition.Object.Active = wnd.txtHalo.Object.Active = isOpen;
        wnd.imgMotherAdditionLock.Object.Active = wnd.imgHaloLock.Object.Active = wnd.btnAdditions.Active = !isOpen;
        wnd.SpecialityTypeList.ForEach(one => one.icon?.Active = one.specialityType == child.SpecialAttr);
    }

    [Click]
    static void btnAdditions() =>
        CenterTip.Show("#1_unlock_consort_pos_tip", GRefdataCoreMgr.instance.general?.unlock_consort_pos_consort_lvl);
}
