/*
 * Shows one consort's skills and the hero bound to her, and lets the player ask for a skill to be
 * raised. setInfo stores the consort and calls Refresh, which runs again whenever a skill upgrade
 * or an attribute change is announced. Refresh pairs each skill with the consort, so that a cell
 * can judge costs and locks by itself. A click only sends a request; the levels on screen change
 * when a later event redraws them.
 */
using Client.Features.Heroes;

namespace Client.Features.Consorts;

[Binding("gui/game_gui.qpk", "win_consort_skill_tip")]
public sealed class GGUIMonoConsortSkillInfo : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn, btnHero;
    public _TKVCNVMonoContainerWnd<GGUIMonoConsortSkillInfoItem> monoConsortSkillContainer;
    public Label experience, heroName, heroAttr, heroLockDesc;
    public Image Icon, classIcon;
    public GGUIMonoHeroAttrItemGrid heroAttrIList;
    public List<SceneObject> noHeroShowGoList = [], noHeroHideGoList = [];
}

/// <summary>A consort's skills, which the player raises, under the hero whom they serve.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortSkillInfo : _A_GGUI_Wnd<GGUIMonoConsortSkillInfo>
{
    [Part] Container<(ConsortInfo Consort, ConsortInfoSkillInfo Skill), GGUIWndConsortSkillInfoItem> monoConsortSkillContainer;
    [Part] Container<AttrLine, GGUIWndHeroAttrItem> heroAttrIList;

    /// <summary>
    /// Null until setInfo runs, and Refresh and btnHero rely on it being set.
    /// </summary>
    ConsortInfo _consort = null!;

    [Node("GQueueAddNodeConsortSkillInfo", isOnlyUINode = false)]
    public void setInfo(ConsortInfo consortInfo)
    {
        _consort = consortInfo;
        Refresh();
    }

    /// <summary>The band that tells of risen power would lie over the attributes that one watches here, so it comes afterwards.</summary>
    protected override void _onShowWndQX()
    {
        var bands = ZRPlayer.instance.powerTipComp;
        bands.openPauseShowTip();
        // Tied to the scope's token, so the pause is lifted when the scope is cancelled, however
        // the window goes away. Without it the bands would stay paused.
        scope.Token.Register(bands.closePauseShowTip);
    }

    [Listen(WinMsgType.ON_CONSORT_SKILL_UPGRADE_SUC), Listen(WinMsgType.ON_CONSORT_ATTR_CHANGE)]
    void Refresh()
    {
        // hero is the player's own and is null while they lack it; row comes from the table, so
        // the name and the unlock text can be shown even then.
        var hero = _consort.getHeroInfo();
        var row = GRefdataCoreMgr.instance.HeroOfConsort(_consort.id);
        // Skills without a table row are left out here, because the cell reads that row without a
        // null check.
        monoConsortSkillContainer.Show(
            _consort.Skills.Where(static skill => skill.ConsortSkillRefObj != null).Select(skill => (_consort, skill)),
            keepsPlace: true);
        wnd.experience.Text = $"{_consort.Experience}";
        wnd.noHeroShowGoList.ShowIf(hero == null);
        wnd.noHeroHideGoList.ShowIf(hero != null);
        wnd.heroName.Say(row?.hero_name ?? "");
        wnd.heroLockDesc.Say(row?.unlock_desc ?? "");
        wnd.Icon.Show(row?.spt_icon_small);
        wnd.classIcon.Show(hero?.heroClassRefObj?.spt_icon);
        // The rest reads the hero's own attributes, which don't exist without one.
        if (hero == null)
            return;
        wnd.heroAttr.Text = hero.totalAttrValue.ToLargeString();
        heroAttrIList.Show(AttrLine.Of(hero));
    }

    [Click] void btnHero() => BoundHero.Preview(_consort.id);
}

public sealed class GGUIMonoConsortSkillInfoItem : _TKVCNVMonoGridItem
{
    public Label name, level, cost, unlockIntimacy, curValue, nextValue;
    public Image Icon;
    public List<Image> attrIconList = [];
    public SceneObject btnClick;
    public List<SceneObject> levelMaxShowList = [], levelMaxHideList = [], lockShowList = [], lockHideList = [];
    public Color noEnoughColor = Color.White, normalColor = Color.White;
}

[Window]
public sealed partial class GGUIWndConsortSkillInfoItem
    : ListCell<(ConsortInfo Consort, ConsortInfoSkillInfo Skill), GGUIMonoConsortSkillInfoItem>
{
    protected override void Show((ConsortInfo Consort, ConsortInfoSkillInfo Skill) data)
    {
        var (consort, skill) = data;
        var row = skill.ConsortSkillRefObj!;
        // A skill with no current level row is shown as level 1. A null next level means that the
        // top is reached.
        var level = skill.CurConsortSkillLevelRefObj?.level ?? 1;
        var next = skill.NextConsortSkillLevelRefObj;
        // The base gains win, and the other properties are used only when there are none. Both
        // lists are turned into the same tuple, so the code below needn't know which one it got.
        var gains =
            row.up_base_list.Count > 0
                ? row.up_base_list.ConvertAll(static one => (AttrLine.Of(one.type).Icon, IsPer: ZRGCommon.IsPer($"{one.type}"), one.value))
                : row.property_other_list.ConvertAll(static one =>
                    (AttrLine.Of(one.type).Icon, IsPer: ZRGCommon.IsPer($"{one.type}"), one.value));
        wnd.Icon.Show(row.icon);
        wnd.name.Say(row.name);
        wnd.level.Say("#1_consort_skill_tip_lv", level);
        // With three icons and two gains the third icon is switched off, and ElementAtOrDefault
        // gives it an empty tuple instead of throwing. Gains beyond the last icon aren't shown.
        foreach (var (at, icon) in wnd.attrIconList.Index())
        {
            icon.Object.Active = at < gains.Count;
            icon.Show(gains.ElementAtOrDefault(at).Icon);
        }
        wnd.curValue.Text = ValueAt(level);
        wnd.nextValue.Text = ValueAt(level + 1);
        // At the top level next is null and the label comes out empty.
        wnd.cost.Text = $"{next?.up_consume}";
        wnd.unlockIntimacy.Text = $"{consort.Intimacy}/{row.unlock_intimacy}";
        KVCNVCommon.setUIObjColor(wnd.cost, consort.CanRaise(skill) ? wnd.normalColor : wnd.noEnoughColor);
        wnd.lockShowList.ShowIf(!skill.IsUnlock());
        wnd.lockHideList.ShowIf(skill.IsUnlock());
        // A locked skill never counts as being at its top level, so exactly one of the two lists
        // shows.
        wnd.levelMaxShowList.ShowIf(skill.IsUnlock() && next == null);
        wnd.levelMaxHideList.ShowIf(!skill.IsUnlock() || next != null);

        string ValueAt(long times)
        {
            // Only the first gain is put into figures, as its value times the level: a value of 5
            // at level 3 reads 15 now and 20 next. A skill without gains gives empty text.
            if (gains is not [var first, ..])
                return "";
            return first.IsPer ? Percent(first.value * times) : $"{first.value * times}";
        }
    }

    [Click]
    void btnClick()
    {
        // At the top level neither branch applies and the click does nothing.
        if (Data.Consort.CanRaise(Data.Skill))
            PlayerConsortComponent.instance.ReqUpSkillLevel(Data.Consort.id, Data.Skill.Id);
        else if (Data.Skill.NextConsortSkillLevelRefObj != null)
            CenterTip.Show("#1_consort_skill_experience_no_enough");
    }
}
