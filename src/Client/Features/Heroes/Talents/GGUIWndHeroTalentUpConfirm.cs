/*
 * Lets the player raise one talent: the present level on the left, the next on the right, and the
 * ways to raise it below. setInfo stores the talent and draws it, and Refresh draws again when
 * levels, experience or the bag change. A press goes to the path's Take, which sends the request.
 * The outcome returns as a message that plays the tip and effect, while the new level arrives by
 * its own message.
 */
namespace Client.Features.Heroes;

[Binding("gui/game_gui.qpk", "win_hero_talent_up_confirm")]
public sealed class GGUIMonoHeroTalentUpConfirm : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public GGUIMonoHeroTalentInfoItem monoLeftTalent, monoRightTalent;
    public _TKVCNVMonoContainerWnd<GGUIMonoHeroTalentUpPathItem> monoTalentUpPathGrid;
    public GGUIMonoStrTip monoSucTip, monoFailTip;
    public ClipPlayer animation;
    public long sucSfxRefId, failSfxRefId;
    public List<SceneObject> maxShow = [], maxHide = [];

    /// <summary>Why nothing helps for now.</summary>
    public Label txtLimit;
}

/// <summary>A talent beside its next level, and the ways to get there.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndHeroTalentUpConfirm : _A_GGUI_Wnd<GGUIMonoHeroTalentUpConfirm>
{
    [Part] GGUIWndHeroTalentInfoItem monoLeftTalent;
    [Part] GGUIWndHeroTalentInfoItem monoRightTalent;
    [Part] Container<GGUIHeroTalentUpPathInfo, GGUIWndHeroTalentUpPathItem> monoTalentUpPathGrid;
    [Part] FloatingTips<GGUIWndStrTip> monoSucTip;
    [Part] FloatingTips<GGUIWndStrTip> monoFailTip;

    /// <summary>
    /// Set by setInfo before the first Refresh. It refers to the hero and talent themselves, so a
    /// redraw reads their current level without a new line.
    /// </summary>
    TalentLine _line = null!;

    /// <summary>
    /// The two cards only display here, so their tap areas are switched off.
    /// </summary>
    protected override void _onWndInitDoneQX() => monoLeftTalent.wnd.btnClick.Active = monoRightTalent.wnd.btnClick.Active = false;

    [Node("GQueueWndNodeHeroTalentUpConfirm")]
    public void setInfo(HeroTalentInfo talent, HeroInfo hero)
    {
        _line = new(hero, talent);
        Refresh();
    }

    /// <summary>
    /// The bag matters because the ways below show how many items are held and whether they
    /// suffice.
    /// </summary>
    [Listen(WinMsgType.ON_HERO_TALENT_LEVEL_CHANGE), Listen(WinMsgType.ON_HERO_TALENT_EXP_CHANGE)]
    [Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void Refresh()
    {
        monoLeftTalent.Show(_line);
        // A copy that looks one level ahead; _line itself stays at the present level.
        monoRightTalent.Show(_line with { Ahead = 1 });
        var isMax = _line.Hero.isTalentMax(_line.Talent);
        wnd.maxShow.ShowIf(isMax);
        wnd.maxHide.ShowIf(!isMax);
        // At the very top the maxShow objects speak for themselves, so the text is kept for a
        // limit that can still be lifted.
        wnd.txtLimit.Object.Active = !isMax && _line.Hero.isTalentLevelLimit(_line.Talent);
        monoTalentUpPathGrid.Show(GGUIHeroTalentUpPathInfo.Of(_line.Hero, _line.Talent), keepsPlace: true);
    }

    /// <summary>
    /// Shows the outcome without drawing the levels again; that is left to Refresh. The way by
    /// experience always arrives here as true.
    /// </summary>
    [Listen(WinMsgType.ON_HERO_TALENT_UP_USE_ITEM)]
    void _showTalentUpResultTip(bool isSuc)
    {
        (isSuc ? monoSucTip : monoFailTip).Show();
        scope.playUISfx(isSuc ? wnd.sucSfxRefId : wnd.failSfxRefId, wnd.monoRightTalent.icon);
        // Starts from the beginning, so a quick second success plays it in full.
        if (isSuc)
            wnd.animation.Play(from: 0);
    }
}

/// <summary>The colour of the chances from this one on, out of 10,000.</summary>
public sealed class GGUITalentUpPathSucPerColor
{
    public long suc_per;
    public Color color;
}

public sealed class GGUIMonoHeroTalentUpPathItem : _TKVCNVMonoGridItem
{
    public SceneObject btnUpgrade, btnGrayUpgrade, goRedTip;
    public Label txtItemName, txtNeedCost, txtChance;
    public Image imgIcon;
    public Color canUpgradeColor, canNotUpgradeColor;
    public List<SceneObject> canUpShow = [], canNotUpShow = [];
    public List<GGUITalentUpPathSucPerColor> sucPerColorList = [];

    /// <summary>
    /// The highest step not above the chance, in whatever order the list is. With steps 0, 3000 and
    /// 7000, a chance of 5000 takes 3000 and one of 7000 takes 7000. Null if all steps lie higher.
    /// </summary>
    public GGUITalentUpPathSucPerColor? getSucPerColorCfg(long sucPer) =>
        sucPerColorList.Where(step => step.suc_per <= sucPer).MaxBy(static step => step.suc_per);
}

[Window]
public sealed partial class GGUIWndHeroTalentUpPathItem : ListCell<GGUIHeroTalentUpPathInfo, GGUIMonoHeroTalentUpPathItem>
{
    protected override void Show(GGUIHeroTalentUpPathInfo path)
    {
        // Asks without pop, since drawing a cell must not open an offer or a tip.
        var isEnough = path.isCostEnough(pop: false);
        var isOpen = isEnough && !path.isLevelLimit;
        wnd.imgIcon.Show(path.pathIcon);
        wnd.txtItemName.Text = path.pathName;
        wnd.goRedTip.Active = path.redTipShow;
        wnd.txtNeedCost.Say("#1_talent_up_cost", path.count, path.Need);
        // A chance of 2500 becomes 0.25 before it is written as a percentage.
        wnd.txtChance.Say("#1_talent_up_suc_per", ((float)path.Chance / 10_000).ToPercentage());
        wnd.canUpShow.ShowIf(isOpen);
        wnd.canNotUpShow.ShowIf(!isOpen);
        KVCNVCommon.setUIObjColor(wnd.txtNeedCost, isEnough ? wnd.canUpgradeColor : wnd.canNotUpgradeColor);
        // Without a matching step the label keeps the colour it has.
        if (wnd.getSucPerColorCfg((long)path.Chance) is { } step)
            KVCNVCommon.setUIObjColor(wnd.txtChance, step.color);
    }

    /// <summary>
    /// The grey button leads to the same place, because Take tells the player what is missing.
    /// </summary>
    [Click("btnUpgrade"), Click("btnGrayUpgrade")]
    void Take() => Data.Take();
}
