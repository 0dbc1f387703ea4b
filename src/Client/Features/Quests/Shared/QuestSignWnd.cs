namespace Client.Features.Quests;

/// <summary>Base of the bindings of what names one quest in the city.</summary>
public abstract class QuestSignMono : _A_GGUI_BasicUIWndMono
{
    public List<GGUIQuestTypeMark> questsTypeMark = [];
    public SceneObject typeIconPrefabParent, btnBox, btnQuests;
    public Label txtQuestsTitle;
    public List<SceneObject> allDoneShow = [], allDoneHiide = [];

    public CommonAssetPathInfo? getQuestsTypePrefabAsset(EQuestsType type) => questsTypeMark.Find(mark => mark.type == type)?.markAssetInfo;
}

/// <summary>Base of the small windows that name one quest, with a box while its reward waits.</summary>
public abstract class QuestSignWnd<T>(EKVUIWndLayer layer) : _A_GGUI_Wnd<T>(layer) where T : QuestSignMono
{
    QuestMark _mark = null!;

    /// <summary>Null while there is none to name.</summary>
    protected _IQuests? Quest { get; set; }

    protected abstract void _refreshWnd();

    protected abstract void _onClickQuestsButton();

    protected virtual void _onClickBoxButton()
    {
        if (Quest?.isCanDone() == true)
            Quest.reqGetReward();
        else if (Quest != null)
            Debug.LogError("当前任务状态为不可完成～不应该显示可领取按钮");
    }

    protected void Name(_IQuests quest, string title, bool isAllDone)
    {
        _mark.Show(wnd.getQuestsTypePrefabAsset(quest.questsType));
        wnd.txtQuestsTitle.Text = title;
        wnd.btnBox.Active = quest.isCanDone();
        QuestCaptions.Either(isAllDone, wnd.allDoneShow, wnd.allDoneHiide);
    }

    protected override void _onWndInitDoneQX()
    {
        _mark = new(this, wnd.typeIconPrefabParent);
        OnClick(wnd.btnBox, _onClickBoxButton);
        OnClick(wnd.btnQuests, _onClickQuestsButton);
    }

    protected override void _onShowWndQX()
    {
        On(WinMsgType.CUSTOM_RELOAD, _ => _refreshWnd());
        _refreshWnd();
    }
}
