/*
 * Draws the tip that names the story's quest, with a mark for its state and a sign for a waiting
 * reward. setInfo fills and shows it, and may be called again while the quest stays the same.
 * refreshTip is the farewell: it swaps the mark, plays the clip and discards the tip after
 * disableTime. Both look the mark up by state in PlotQuestsStateMarks.
 */
namespace Client.Features.Quests;

public sealed class GGUIPlotQuestStateMark
{
    public EQuestsState type;
    public CommonAssetPathInfo markAssetInfo = new();
}

[Binding("gui/game_gui.qpk", "quests_plot_tip")]
public sealed class GGUIMonoPlotQuestsTip : _A_GGUI_BasicUIWndMono
{
    public List<GGUIPlotQuestStateMark> PlotQuestsStateMarks = [];
    public SceneObject btnGo, typeIconPrefabParent, goClaim;
    public Label txtQuestsName;
    public ClipPlayer? anim;
    /// <summary>Seconds from the stamp to its end.</summary>
    public float disableTime;

    /// <summary>
    /// Null when no mark is listed for the state; of two entries for one state, the first counts.
    /// </summary>
    public CommonAssetPathInfo? getQuestsTypePrefabAsset(EQuestsState state) =>
        PlotQuestsStateMarks.Find(mark => mark.type == state)?.markAssetInfo;
}

public sealed class GGUIWndPlotQuestsTip(CommonAssetPathInfo path, SceneObject parent) : _A_GGUI_PrefabSubWnd<GGUIMonoPlotQuestsTip>(parent)
{
    protected override string _monoAssetPath => path.assetPath;
    protected override string _monoObjName => path.wndObjName;

    /// <summary>
    /// Made on first use and then kept, as its parent comes from wnd.
    /// </summary>
    QuestMark Mark => field ??= new(this, wnd.typeIconPrefabParent);

    protected override void _onWndInitDoneQX() => OnClick(wnd.btnGo, static () => PlayerPlotQuestsComponent.instance.OpenQuest?.Go());

    /// <param name="isDue">A dot tells that its reward waits.</param>
    public void setInfo(string text, EQuestsState state, bool isDue)
    {
        wnd.goClaim.Active = isDue;
        wnd.txtQuestsName.Text = text;
        Mark.Show(wnd.getQuestsTypePrefabAsset(state));
        _ = showWnd();
    }

    /// <summary>Shows that state, and then goes for good.</summary>
    public void refreshTip(EQuestsState state)
    {
        Mark.Show(wnd.getQuestsTypePrefabAsset(state));
        wnd.anim?.Play();
        QXTask.doInUpdate(() =>
        {
            // The tip may have been discarded by its owner during the wait, so a second discard is
            // avoided.
            if (isLoaded)
                discard();
        }, wnd.disableTime);
    }
}
