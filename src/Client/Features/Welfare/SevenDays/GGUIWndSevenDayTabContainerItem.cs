/*
 * Draws the tab of one day from that day's quests and the player's count of login days. A new day,
 * a change of selection, the showing of the window and the quest-update message all end in
 * _refreshState, which sets the red dot and the all-drawn mark and picks one of three looks.
 * refreshStateShow then switches the objects of that look by _isSelect and keeps its effect
 * running in a scope held in _sfx.
 */
namespace Client.Features.Welfare;

/// <summary>How a day's tab looks in one of its states.</summary>
public sealed class SevenDayTabState : _A_GGUI_BasicUIWndMono
{
    public List<SceneObject> selectShow = [], unSelectShow = [];
    public long selectSfxRefId, unSelectSfxRefId;
}

public sealed class GGUIMonoSevenDayTabContainerItem : _TKVCNVMonoGridItem
{
    public SceneObject btnOnClick, goRedTip, sfxParent, pageParent;
    public Label texDayLevel;
    public Image imgIcon;

    /// <summary>The mark of a day that has given all it had.</summary>
    public CommonAssetPathInfo unlockAssetInfo = new();

    public SevenDayTabState lockedStateShowList, unlockStateShowList, canGainStateShowList;
}

/// <summary>The tab of a day: still to come, open, or with something to claim.</summary>
[Window]
public sealed partial class GGUIWndSevenDayTabContainerItem : ListCell<long, GGUIMonoSevenDayTabContainerItem>, IShowsSelection
{
    bool _isSelect;
    GGUICommonSubPrefabWnd? _allDrawn;
    (long Id, Scope? Life) _sfx;

    public void setSelected(bool isSelect)
    {
        _isSelect = isSelect;
        _refreshState();
    }

    protected override void Show(long day)
    {
        wnd.texDayLevel.Say("#1_time_day", day);
        wnd.imgIcon.Show(GRefdataCoreMgr.instance.sevenDayMainRefCore.getRef(day)?.spt_icon);
        _refreshState();
    }

    protected override void _onShowWnd() => _refreshState();

    [Listen(WinMsgType.ON_SEVENDAY_QUESTS_UPDATE)]
    void _refreshState()
    {
        // The states are read as last derived; nothing here derives them again.
        var quests = PlayerSevenDayComponent.instance.getDayQuestList(Data);
        var canDraw = quests.Exists(static quest => quest.state == ELandingQuestsStatus.CAN_DRAW);
        wnd.goRedTip.Active = canDraw;
        // TrueForAll holds for an empty list, so without the test of Data a cell still at 0, with
        // no quests, would count as all drawn.
        ShowAllDrawn(Data > 0 && quests.TrueForAll(static quest => quest.state == ELandingQuestsStatus.HAS_DRAW));
        // Locked is tested first and wins over a claimable quest: after 3 login days, day 4 looks
        // locked while day 3 looks open or claimable.
        refreshStateShow(
            PlayerSevenDayComponent.LoginDays < Data ? wnd.lockedStateShowList
            : canDraw ? wnd.canGainStateShowList
            : wnd.unlockStateShowList);
    }

    void ShowAllDrawn(bool isShown)
    {
        // The mark is created and loaded the first time it is needed; after that it is only shown
        // and hidden.
        if (isShown && _allDrawn == null)
        {
            _allDrawn = Own(() => new GGUICommonSubPrefabWnd(wnd.unlockAssetInfo, wnd.pageParent));
            _ = _allDrawn.load();
        }
        _ = isShown ? _allDrawn?.showWnd() : _allDrawn?.hideWnd();
    }

    void refreshStateShow(SevenDayTabState state)
    {
        // The looks not chosen are visited too, since that is what switches off the objects of the
        // previous state.
        foreach (var look in (ReadOnlySpan<SevenDayTabState>)[wnd.lockedStateShowList, wnd.unlockStateShowList, wnd.canGainStateShowList])
        {
            look.selectShow.ShowIf(look == state && _isSelect);
            look.unSelectShow.ShowIf(look == state && !_isSelect);
        }
        var effect = _isSelect ? state.selectSfxRefId : state.unSelectSfxRefId;
        // Refreshes come often, so an effect that is still running is left alone rather than
        // started over.
        if (effect == _sfx.Id && _sfx.Life is { IsEnded: false })
            return;
        _sfx.Life?.End();
        // A scope is made even when the id is 0 or less and nothing plays, so the next refresh
        // with the same id stops at the test above.
        _sfx = (effect, scope.Inner());
        if (effect > 0)
            _sfx.Life.playUISfx(effect, wnd.sfxParent);
    }
}
