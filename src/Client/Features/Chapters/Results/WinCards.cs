namespace Client.Features.Chapters;

public abstract class GGUIMonoChapterWinCard : _A_GGUI_BasicUIWndMono
{
    public Image imgPlayerHead;
    public Slider sldPlayerExp;
    public Label txtPlayerExp, autoCloseLabel;
    public SceneObject btnClose;

    /// <summary>In seconds; 0 for never.</summary>
    public float autoCloseTime;
}

/// <summary>What a victory has brought. It only reports that the player is done with it; the battle takes it away.</summary>
public abstract class ChapterWinCard<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : GGUIMonoChapterWinCard
{
    Action? _report;
    Scope? _countdown;

    public void setShowData(ChapterPointRefObj pointRef, ChapterFightResultInfo resultInfo, Action<ChapterPointRefObj>? onCloseFunc)
    {
        _report = () => onCloseFunc?.Invoke(pointRef);
        if (!isLoaded)
            return;
        var player = ZRPlayer.instance.playerInfo;
        var have = ZRPlayer.instance.rescourceComp.getValue(ECurrency.EXP);
        var gained = resultInfo.itemList.Find(static item => item.getCurrencyType() == ECurrency.EXP)?.count ?? 0;
        wnd.imgPlayerHead.Show(player.curIcon);
        wnd.sldPlayerExp.Value = player.nextLevelRef is { } next ? (float)have / next.exp : 1;
        wnd.txtPlayerExp.Say(player.nextLevelRef == null ? "#1_exp_max" : "#1_exp_plus", have, player.nextLevelRef?.exp, gained);
        ShowItems(resultInfo.itemList);
    }

    public void close() => _report?.Invoke();

    protected abstract void ShowItems(List<CommonItemData> items);

    protected void CountDown()
    {
        _countdown?.End();
        _countdown = scope.Inner();
        wnd.autoCloseLabel.CountDown(_countdown, wnd.autoCloseTime, close);
    }

    protected override void _onShowWndQX() => CountDown();
    protected override void _doQuitNode() => close();
}

[Binding("gui/game_gui.qpk", "win_battle_win")]
public sealed class GGUIMonoChapterWinResult : GGUIMonoChapterWinCard
{
    public GGUIMonoIconNumItemGrid monoRewardGrid;
    public ClipPlayer? resultAni;
}

/// <summary>Comes after each army while the riders run on. Between two it is only shrunk to nothing.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndChapterWinResult : ChapterWinCard<GGUIMonoChapterWinResult>
{
    /// <summary>Seconds in which nothing covers it. The next army is near after two, and the story may have a word before that.</summary>
    const double Glance = 1.2;

    [Part] GGUIWndIconNumItemGrid monoRewardGrid;

    public void showInBattle()
    {
        if (!isLoaded)
            return;
        var glance = scope.Inner();
        glance.TakeEyes();
        scope.Run(async () =>
        {
            await scope.Wait(Glance);
            glance.End();
        });
        KVCNVCommon.setUIObjScale(rectTransform, 1);
        wnd.resultAni?.Play();
        CountDown();
    }

    public void hideInBattle() => KVCNVCommon.setUIObjScale(rectTransform, 0);

    /// <summary>Whoever comes back from a story is done with it.</summary>
    [Listen(WinMsgType.ON_MOMENT)]
    void Yield(bool isOn)
    {
        if (isOn && Moments.instance.IsOpening)
            close();
    }

    /// <summary>Makes the cells before they are needed.</summary>
    public void preloadRewardItems(List<CommonItemData> itemList, Action? doneAction) => monoRewardGrid.showItemList(itemList, doneAction);

    protected override void ShowItems(List<CommonItemData> items) => monoRewardGrid.showItemList(items);
}

[Binding("gui/game_gui.qpk", "win_battle_boss_win")]
public sealed class GGUIMonoChapterBossWinResult : GGUIMonoChapterWinCard
{
    public GGUIMonoCommonItemGrid monoRewardGrid;
    public Label txtPlayerLevel;
}

[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndChapterBossWinResult : ChapterWinCard<GGUIMonoChapterBossWinResult>
{
    [Part(Interval = 0.12)] GGUIWndCommonItemGrid monoRewardGrid;

    protected override void _onShowWndQX()
    {
        scope.TakeEyes();
        base._onShowWndQX();
    }

    protected override void ShowItems(List<CommonItemData> items)
    {
        monoRewardGrid.showItemList(items);
        wnd.txtPlayerLevel.Say("#1_level", ZRPlayer.instance.level);
    }
}
