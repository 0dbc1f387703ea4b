using Client.Features.Bag;

namespace Client.Features.Tribes;

[Binding("gui/game_gui.qpk", "win_miracle_info_new")]
public sealed class GGUIMonoOboRites : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public TabsMono<ECeremonyType> monoTabs;
    public GGUIMonoOboRitesInfo subWin;
}

/// <summary>The player's rites, a tab each.</summary>
[Window(EKVUIWndLayer.NORMAL)]
[Node("GQueueAddNodeOboRites")]
public sealed partial class GGUIWndOboRites : _A_GGUI_Wnd<GGUIMonoOboRites>
{
    [Part] Tabs<ECeremonyType> monoTabs;
    [Part] GGUIWndOboRiteSubWin subWin;

    static RitesComponent Rites => RitesComponent.instance;

    public void selectTab(ECeremonyType type) => monoTabs.Select(type);

    protected override void _onShowWndQX()
    {
        Rites.onRitesLevelChg += OnRaised;
        foreach (var tab in wnd.monoTabs.monoTabList)
            foreach (var label in tab.monoTab!.Object.GetInChildren<Label>(includeInactive: true))
                label.Say(RiteOf(tab.tabType)?.RiteInfo?.name ?? "");
    }

    protected override void _onHideWndQX() => Rites.onRitesLevelChg -= OnRaised;

    [Chosen("monoTabs"), Listen(WinMsgType.ON_BAG_ITEM_ADD), Listen(WinMsgType.ON_BAG_ITEM_REMOVE), Listen(WinMsgType.ON_BAG_ITEM_UPDATE)]
    void _refreshTabView()
    {
        if (RiteOf(monoTabs.Selected) is { IsUsableLevel: true } rite)
            subWin.setData(rite);
        else
            Log.Error("Ceremony：数据有错");
    }

    void OnRaised(RitesInfo rite)
    {
        _refreshTabView();
        ZRGUIQueueMgr.instance.forceCloseNodeByType(typeof(GQueueAddNodeRiteLevelUpEnable));
        CenterTip.Show("#1_up_success");
        scope.playUISfx(Sfx.Upgrade, wnd.subWin.riteImage);
    }

    /// <summary>One that the server hasn't told of stands at its beginning.</summary>
    static RitesInfo? RiteOf(ECeremonyType type) =>
        Rites.ritesInfoList.FirstOrDefault(rite => rite.RiteInfo?.ceremony_Type == type)
        ?? (GRefdataCoreMgr.instance.ritesRefCore.getRef(row => row.ceremony_Type == type) is { } known ? new(known.id, 1) : null);
}

public sealed class GGUIMonoOboRitesInfo : _A_GGUI_BasicUIWndMono
{
    public Image riteImage, imgCost;
    public Label nowLev, nowLevEffect1, nowLevEffect2, nextLev, nextLevEffect1, nextLevEffect2, myNum, levelUpNeedNum;
    public SceneObject levelUpBtn;
    public Color unEnableLevelUpColor = new(1, 0, 0, 1);

    /// <summary>At the top level.</summary>
    public List<SceneObject> hideList = [], showList = [];
}

/// <summary>A rite's two miracles at its level and the next, and the offering that leads there.</summary>
[Window]
public sealed partial class GGUIWndOboRiteSubWin : _A_GGUI_SubWnd<GGUIMonoOboRitesInfo>
{
    RitesInfo? _next;

    public void setData(RitesInfo rite)
    {
        _next = rite.Next;
        if (!rite.RiteInfo!.miracleImg.isValid())
            Log.Error("配表数据有问题");
        wnd.riteImage.Show(rite.RiteInfo.miracleImg);
        wnd.hideList.ShowIf(_next != null);
        wnd.showList.ShowIf(_next == null);
        Describe(rite, wnd.nowLev, wnd.nowLevEffect1, wnd.nowLevEffect2);
        if (_next != null)
            Describe(_next, wnd.nextLev, wnd.nextLevEffect1, wnd.nextLevEffect2);

        var (item, need) = ((_next ?? rite).Cost?.item, _next?.Cost?.count ?? 0);
        var held = ZRGCommon.getItemCount(item);
        wnd.imgCost.Show(GRefdataCoreMgr.instance.bagItemCore.getRef(item?.itemId ?? 0)?.spt_icon);
        (wnd.myNum.Text, wnd.levelUpNeedNum.Text) = (held < need ? ZRGCommon.addColorForRichText($"{held}", wnd.unEnableLevelUpColor) : $"{held}", $"{need}");
    }

    static void Describe(RitesInfo rite, Label level, params Label[] effects)
    {
        level.Text = $"{rite.Level}";
        foreach (var (index, label) in effects.Index())
            label.Text = rite.MiracleInfoList!.ElementAtOrDefault(index) is { } miracle && miracle.getLevelRefObj(rite.Level) is { } row
                ? TextTranslate.instance.getLanguage("#1_miracle_new_effect", miracle.EffectAt(row), row.chance_per_day) : "";
    }

    [Click]
    void levelUpBtn()
    {
        if (_next?.Cost is { } cost && ZRGCommon.getItemCount(cost.item) < cost.count)
            PlayerBagComponent.instance.popItemNotEnough(GRefdataCoreMgr.instance.bagItemCore.getRef(cost.item!.itemId));
        else if (_next != null)
            ZRGUIQueueMgr.instance.AddNode(new GQueueAddNodeRiteLevelUpEnable(_next));
    }
}
