/*
 * Shows a tribe's level, name, governor portrait and lock state on a sign that follows a map
 * object, and lets a tribe without a governor speak a plea. The drawing goes through
 * refreshTribeInfo, which stores the tribe first and draws only once the window is loaded; showing
 * the window calls it again, so data set too early isn't lost. The pleas in use are shared between
 * the signs through one static table keyed by tribe id.
 */
using Client.Features.Chapters;

namespace Client.Features.Tribes;

public enum GGUIChapterTribeTipInfoState { NONE, UNLOCK, LOCK }

[Binding("gui/game_gui.qpk", "tribe_building_tip")]
public sealed class GGUIMonoChapterTribeTipInfo : GGUIMonoCommonTDFollower
{
    public ClipPlayer anim;
    public Label txtUnlockTip, txtTribeLevel, txtTribeName, txtChat;
    public Image imgHeadIcon;
    public SceneObject goRedTip, goChat;
    public List<StateShow<GGUIChapterTribeTipInfoState>> listShowData = [];

    /// <summary>Seen while there is a governor.</summary>
    public List<SceneObject> listHeroNotDispatch = [];
    public string tribeUnlockAnimName = "";
}

/// <summary>The sign over a tribe. One without a governor asks for one.</summary>
public sealed class GGUIWndChapterTribeTipInfo(CommonAssetPathInfo assetPathInfo, SceneObject parent)
    : GGUIWndPrefabSubCommonTDFollower<GGUIMonoChapterTribeTipInfo>(assetPathInfo, parent)
{
    /// <summary>What the camps without a governor say.</summary>
    static readonly Static<Dictionary<long, string>> s_pleas = new(static () => []);

    TribeInfo? _tribe;

    public long tribeId => _tribe?.id ?? 0;

    public void setShowData(TribeInfo tribeInfo, Transform? followTarget)
    {
        setShowData(followTarget);
        refreshTribeInfo(tribeInfo);
    }

    public void setShowData(GGUIChapterTribeTipInfoState state) => wnd.listShowData.Show(state);

    public void refreshTribeInfo(TribeInfo? tribeInfo)
    {
        _tribe = tribeInfo;
        if (tribeInfo is not { } tribe || !isLoaded)
            return;
        wnd.txtTribeLevel.Say("#1_level", tribe.level);
        wnd.txtTribeName.Text = tribe.tribeName;
        wnd.txtUnlockTip.Say(tribe.tribeRef.tribe_unlock_tip);
        wnd.imgHeadIcon.Show(tribe.tribeDispatchHeroHeadIcon);
        setShowData(tribe.hasGot ? GGUIChapterTribeTipInfoState.UNLOCK : GGUIChapterTribeTipInfoState.LOCK);
        if (tribe.hasGot)
            wnd.anim.Sample(wnd.tribeUnlockAnimName, 1);

        wnd.listHeroNotDispatch.ShowIf(tribe.hasDispatchHero());
        wnd.goRedTip.Active = wnd.goChat.Active = !tribe.hasDispatchHero();
        // No two camps ask in the same words, as long as there are others.
        var pleas = GRefdataCoreMgr.instance.general?.tribe_undispatch_hero_bubbling_list ?? [];
        // Its own old plea is freed first, so that it can be drawn again, and a tribe that has
        // gained a governor stops holding one.
        s_pleas.Value.Remove(tribe.id);
        // With three pleas and two held by others, the third is the only candidate; with all held,
        // the whole list is drawn from and two camps may match. If there is none at all, the old
        // text stays.
        if ((pleas.FindAll(static one => !s_pleas.Value.ContainsValue(one)).rndTextFromList() ?? pleas.rndTextFromList()) is not { } plea)
            return;
        wnd.txtChat.Say(plea);
        if (!tribe.hasDispatchHero())
            s_pleas.Value[tribe.id] = plea;
    }

    /// <summary>It is won, and about to open: how it is won needs no word any more.</summary>
    public void AwaitUnlock()
    {
        // Overrides what refreshTribeInfo has drawn for a tribe already won, until playUnlockAnim
        // draws it anew.
        setShowData(GGUIChapterTribeTipInfoState.LOCK);
        wnd.txtUnlockTip.Text = "";
    }

    public void playAnim(string animName) => wnd.anim.ForcePlay(animName);

    public void playUnlockAnim(Action? onComplete = null)
    {
        // Drawing from the stored tribe brings back the state and tip that AwaitUnlock hid.
        // Nothing is awaited, so onComplete runs at once.
        refreshTribeInfo(_tribe);
        onComplete?.Invoke();
    }

    protected override void _onShowWndQX() => refreshTribeInfo(_tribe);
}
