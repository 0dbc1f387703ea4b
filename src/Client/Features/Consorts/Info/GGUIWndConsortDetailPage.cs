/*
 * Shows one consort's details and handles the raising of level and rank. Refresh rewrites the
 * whole page from Consort, whenever the consort or their attributes change. The buttons only send
 * a request or open a check; effects and gains come later, when the messages for a raised level or
 * rank arrive. Those handlers read the new values from Consort, which must therefore be up to date
 * before the messages are sent.
 */
namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "consort_page_detail")]
public sealed class GGUIMonoConsortDetailPage : ConsortPageMono
{
    public Label txtName, txtPosName, txtDesc, txtIntimacy, txtChildCount, txtLevel, txtCurExp, txtLevelChildAttribute,
        txtNextLevelChildAttribute, txtSpecName, txtSpecLevel;
    public Image consortPosCrownImage, imgSpecIcon;
    public ScrollView descScrollRect;
    public Slider sliderExp;
    public SceneObject btnChildDetail, btnUpgradeLevel, btnUpgradePos, btnSpec, sfxBtnLevel, levelUpSfxParent, posUpSfxParent;
    /// <summary>
    /// With 0 or less no effect is played.
    /// </summary>
    public long levelUpSfxRefId, posUpSfxRefId;

    /// <summary>Grey, and gone, at the top level.</summary>
    public List<Graphic> grayContorlList = [];
    public List<SceneObject> maxLevelHideList = [];
}

/// <summary>Who a consort is, with the level and the rank that the player raises.</summary>
[Window]
public sealed partial class GGUIWndConsortDetailPage : ConsortPage<GGUIMonoConsortDetailPage>
{
    /// <summary>
    /// Kept apart, so that a new level effect doesn't cut off a rank effect still playing.
    /// </summary>
    Scope? _levelShow, _rankShow;

    public override void setPageInfo(ConsortInfo consortInfo)
    {
        base.setPageInfo(consortInfo);
        // 1 is the top. This stands here and not in Refresh, so that a change of attributes
        // doesn't throw the reader of a long description back to its start.
        wnd.descScrollRect.NormalizedPosition = new(0, 1);
    }

    protected override void Refresh()
    {
        var level = Consort.CurConsortLevelRef;
        var next = Consort.NextConsortLevelRef;
        var rank = Consort.CurConsortPosInfo;
        var isTop = Consort.IsAtTopLevel;
        wnd.txtName.Text = Consort.getName();
        wnd.txtIntimacy.Text = $"{Consort.Intimacy}";
        wnd.txtChildCount.Text = $"{Consort.SonCount}";
        wnd.txtDesc.Say(Consort.consortRefObj.desc);
        wnd.txtPosName.Say(rank.name);
        wnd.consortPosCrownImage.Show(rank.crown_icon);
        wnd.btnSpec.Active = Consort.ConsortSpecRef != null;
        wnd.imgSpecIcon.Show(Consort.ConsortSpecLvlRef.spt_spec_bg);
        wnd.txtSpecName.Say(Consort.ConsortSpecRef?.name ?? "");
        wnd.txtSpecLevel.Say(Consort.getSpecLevel()?.level_desc ?? "");
        // Just one of the two buttons is active: a rank that can be raised takes the place of the
        // level button.
        wnd.btnUpgradePos.Active = Consort.isUpgradePos();
        wnd.btnUpgradeLevel.Active = !Consort.isUpgradePos();
        wnd.sfxBtnLevel.Active = Consort.isUpgradeLevel();
        wnd.txtLevel.Text = $"{level.level}";
        wnd.txtLevelChildAttribute.Text = $"{level.child_attribute}";
        wnd.txtNextLevelChildAttribute.Text = $"{next.child_attribute}";
        wnd.txtCurExp.Say(isTop ? "#1_max" : "#1_num_depart_num", Consort.ConsortExp, next.need_exe);
        wnd.grayContorlList.ForEach(graphic => graphic.Grey(isTop));
        wnd.maxLevelHideList.ShowIf(!isTop);
        // 30 of 120 fills a quarter, and the cast keeps that fraction. A need of 0 gives a full
        // bar instead of a division by zero.
        KVCNVCommon.setSliderScale(wnd.sliderExp, next.need_exe > 0 ? (double)Consort.ConsortExp / next.need_exe : 1);
    }

    [Listen(WinMsgType.ON_CONSORT_LEVEL_ADD_RET)]
    void CheerLevel()
    {
        Play(ref _levelShow, wnd.levelUpSfxRefId, wnd.levelUpSfxParent);
        ConsortGains.Tell("#1_win_consort_level_up", Consort.CurConsortLevelRef.child_attribute);
        ConsortPlayerEffectCenter.instance.PlayerEffect(Consort.id, EConsortPlayerEffectType.UPGRADE);
    }

    [Listen(WinMsgType.ON_CONSORT_POS_ADD_RET)]
    void CheerRank()
    {
        var rank = Consort.CurConsortPosInfo;
        Play(ref _rankShow, wnd.posUpSfxRefId, wnd.posUpSfxParent);
        ConsortGains.Tell("#1_win_consort_pos_up_01", rank.halo_value);
        // The rank before is found by its id, so ids must rise one by one: on reaching 4, the
        // window gets 3 and 4.
        new GQueueAddNodeConsortPosUpSuccess(GRefdataCoreMgr.instance.consortPosRefCore.getRef(rank.id - 1), rank).Open();
    }

    /// <summary>Plays the effect in place of the last one of its kind.</summary>
    void Play(ref Scope? show, long sfx, SceneObject parent)
    {
        // Ends the last effect even when no new one follows.
        show?.End();
        if (sfx > 0)
        {
            show = scope.Inner();
            show.playUISfx(sfx, parent);
        }
    }

    [Click]
    void btnUpgradeLevel()
    {
        // The level the player sees goes along with the request. When it can't be raised, the tip
        // tells the top level apart from a lack of experience.
        if (Consort.isUpgradeLevel())
            Roster.reqUpConsortLevel(Consort.id, Consort.CurConsortLevelRef.level);
        else
            CenterTip.Show(Consort.IsAtTopLevel ? "#1_exp_max" : "#1_exp_not enough");
    }

    [Click]
    void btnUpgradePos()
    {
        // At the highest rank the next one is the current one, and a click does nothing.
        if (Consort.NextConsortPosInfo == Consort.CurConsortPosInfo)
            return;
        if (!Roster.getConsortPosIsLock())
            CenterTip.Show("#1_unlock_consort_pos_tip", GRefdataCoreMgr.instance.general?.unlock_consort_pos_consort_lvl);
        else if (Consort.isUpgradePos())
            new GQueueConsortPosUpgradeCheck(Consort).Open();
        else
            CenterTip.Show("#1_level_not enough");
    }

    [Click] void btnSpec() => new GQueueAddNodeConsortSpecDetail(Consort).Open();
    [Click] void btnChildDetail() => new GQueueAddNodeConsortChildDetail(Consort).Open();
}
