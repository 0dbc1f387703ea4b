/*
 * Shows a hero's level, title, bars and buffs above him during a replay. init sets everything for
 * a newly bound hero, and afterwards the do-methods move the bars by changes, while updateBlood
 * and udpateShield set them outright. Buffs are passed on to a container that keeps its own list
 * and redraws all icons after each change. As the tips come from a pool, a reset empties that
 * list.
 */
using System.Numerics;

namespace Client.Features.Arena;

public sealed class GGUIMonoArenaBattleHeadTip : GGUIMonoCommonTDFollower
{
    public Image imgHeroIcon, imgHeroTitle;
    public Label txtHeroLevel;
    public GGUIMonoCommonBlood monoShield, monoHp, monoRage;
    public GGUIMonoArenaBuffIconContainer monoBuffContainer;
}

/// <summary>Stands over a hero until it is given back. Its bars move by the changes that they are told.</summary>
[Window]
public sealed partial class GGUIWndArenaBattleHeadTip : GGUIWndSubCommonTDFollower<GGUIMonoArenaBattleHeadTip>, IFloatingTip
{
    [Part] GGUIWndCommonBlood monoShield, monoHp, monoRage;
    [Part] GGUIWndArenaBuffIconContainer monoBuffContainer;

    /// <summary>
    /// No time limit: the tip stays until releaseHeadTip gives it back.
    /// </summary>
    float IFloatingTip.disableTime => float.PositiveInfinity;

    public void init(Transform? tdFollowTarget, long heroRefId, int level, int titleId, HeroBars bars)
    {
        var tables = GRefdataCoreMgr.instance;
        setShowData(tdFollowTarget);
        wnd.imgHeroIcon.Show(tables.heroRefCore.getRef(heroRefId)?.spt_icon_small);
        wnd.imgHeroTitle.Show(tables.heroTitleRefCore.getRef(titleId)?.spt_icon);
        wnd.txtHeroLevel.Say("#1_level", level);
        updateBlood(bars);
    }

    public void updateBlood(HeroBars bars)
    {
        // Health goes before the shield, because udpateShield reads monoHp.maxValue.
        monoHp.setBloodData(bars.curHp, bars.maxHp);
        monoRage.setBloodData(bars.curRage, bars.maxRage);
        udpateShield(bars.curShield, bars.maxShield);
    }

    public void udpateShield(long curValue, long maxValue)
    {
        // The bar is seen only while there is a shield; the discard just lets the conditional
        // stand as a statement.
        _ = curValue > 0 ? monoShield.showWnd() : monoShield.hideWnd();
        // Scales the shield to the larger maximum: a shield of 300 on 1000 health fills 300 of
        // 1000, and not the whole bar.
        monoShield.setBloodData(curValue, Math.Max(monoHp.maxValue, maxValue));
    }

    /// <summary>
    /// The method gives the direction and not the sign: -50 and 50 both lower the bar by 50.
    /// </summary>
    public void doDamage(long chgValue) => monoHp.damage(Math.Abs(chgValue), clearLastFade: true);
    public void doCure(long chgValue) => monoHp.cure(Math.Abs(chgValue), clearLastFade: true);
    public void doRageUp(long chgValue) => monoRage.cure(Math.Abs(chgValue), clearLastFade: true);
    public void doRageDown(long chgValue) => monoRage.damage(Math.Abs(chgValue), clearLastFade: true);

    public void addBuff(long instanceId, long refId) => monoBuffContainer.addBuff(instanceId, refId);
    public void removeBuff(long instanceId) => monoBuffContainer.removeBuff(instanceId);
    public void clearAllBuff() => monoBuffContainer.clearAllBuff();

    /// <summary>
    /// Without this the next hero to get the tip would begin with the buffs of the last one.
    /// </summary>
    protected override void _onReset() => clearAllBuff();

    void IFloatingTip.playShowAnim() { }
    void IFloatingTip.setTipPos(Vector2 screenPos) { }
}

public sealed class GGUIMonoArenaBuffIconContainer : _TKVCNVMonoContainerWnd<GGUIMonoArenaBuffIconItem>;

[Window]
public sealed partial class GGUIWndArenaBuffIconContainer : Container<long, GGUIWndArenaBuffIconItem>
{
    /// <summary>
    /// Two instances may share a row, so removal goes by instance while the icons need only the
    /// row.
    /// </summary>
    readonly List<(long Instance, long Row)> _buffs = [];

    public void addBuff(long instanceId, long refId)
    {
        _buffs.Add((instanceId, refId));
        Draw();
    }

    public void removeBuff(long instanceId)
    {
        // For an unknown instance Find yields the pair (0, 0), which Remove ignores unless it is
        // listed.
        _buffs.Remove(_buffs.Find(buff => buff.Instance == instanceId));
        Draw();
    }

    public void clearAllBuff()
    {
        _buffs.Clear();
        Draw();
    }

    void Draw() => Show(_buffs.Select(static buff => buff.Row), keepsPlace: true);
}

public sealed class GGUIMonoArenaBuffIconItem : _TKVCNVMonoGridItem
{
    public Image imgIcon;
}

[Window]
public sealed partial class GGUIWndArenaBuffIconItem : ListCell<long, GGUIMonoArenaBuffIconItem>
{
    protected override void Show(long refId) => wnd.imgIcon.Show(GRefdataCoreMgr.instance.arenaSkillBuffRefCore.getRef(refId)?.buff_icon);
}
