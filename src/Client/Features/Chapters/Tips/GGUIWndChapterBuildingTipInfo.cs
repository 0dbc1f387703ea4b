/*
 * Draws a sign that follows a tribe on the map, with its name and its standing against the tribe
 * of the current chapter point. The tribe is stored first and drawn by _onShowWndQX, which
 * setShowData calls itself if the window is already loaded. playUnlockToBattleAnim switches the
 * sign to NOW, plays the clip and reports back after the clip's length.
 */
namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "chapter_building_tip")]
public sealed class GGUIMonoChapterBuildingTipInfo : GGUIMonoCommonTDFollower
{
    public Label txtBuildingName;
    public List<StateShow<ChapterStanding>> listShowData = [];
    public ClipPlayer? unlockAnim;
    public string unlockAnimName = "";
}

/// <summary>The sign over a tribe on the map: won, fought for, or still out of reach.</summary>
public sealed class GGUIWndChapterBuildingTipInfo(CommonAssetPathInfo assetPathInfo, SceneObject parent)
    : GGUIWndPrefabSubCommonTDFollower<GGUIMonoChapterBuildingTipInfo>(assetPathInfo, parent)
{
    TribeRefObj? _tribe;

    public void setShowData(TribeRefObj buildingRef, Transform? followTarget)
    {
        _tribe = buildingRef;
        setShowData(followTarget);
        if (isLoaded)
            _onShowWndQX();
    }

    public void setShowData(ChapterStanding state) => wnd.listShowData.Show(state);

    /// <summary>The lock breaks and the swords come.</summary>
    public void playUnlockToBattleAnim(Action? onComplete)
    {
        // With no loaded window or no such clip there is nothing to wait for, so the callback runs
        // at once and its caller can go on.
        if (!isLoaded || wnd.unlockAnim?.Has(wnd.unlockAnimName) != true)
        {
            onComplete?.Invoke();
            return;
        }
        setShowData(ChapterStanding.NOW);
        wnd.unlockAnim.ForcePlay(wnd.unlockAnimName);
        QXTask.doInUpdate(() => onComplete?.Invoke(), wnd.unlockAnim.GetAnimationLength(wnd.unlockAnimName), useTimeScale: true);
    }

    protected override void _onShowWndQX()
    {
        var front = GRefdataCoreMgr.instance.tribeRefCore.getRef(PlayerChapterComponent.instance.currentChapterPoint?.refObj.tribe_id ?? 0);
        if (_tribe == null)
            return;
        // CompareTo gives -1, 0 or 1, so the values before and after NOW must stay next to it in
        // the enum. With the front at order 5, a tribe of order 4 gets the value before NOW, 5
        // gets NOW and 6 the one after. Without a front tribe, 0 is compared.
        var state = ChapterStanding.NOW + _tribe.chapter_order_id.CompareTo(front?.chapter_order_id ?? 0);
        wnd.txtBuildingName.Say(_tribe.tribe_name);
        setShowData(state);
        if (state == ChapterStanding.NOW)
            wnd.unlockAnim?.Sample(wnd.unlockAnimName, 1);
    }
}
