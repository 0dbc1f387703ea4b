/*
 * Floats up the rewards of a quarrel's verdict, one tip for each item. While shown, the window
 * listens to the courtyard's onGetDialogueResuilt; each event starts a telling that goes through
 * the entries, waits for the last tips and then asks GUIAddSceneSchemingDialogue to discard the
 * window. IsTelling says whether such a run is still under way.
 */
using Client.Features.Bag;

namespace Client.Features.Courtyard;

[Binding("gui/game_gui.qpk", "win_consort_yard_incident_dialogue_reward")]
public sealed class GGUIMonoConsortYardIncidentDialogueReward : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoSubSchemingDialogueRewardItem monoTip;
}

/// <summary>Lets the rewards of a verdict float up, over the quarrel and over what follows it.</summary>
[Window(EKVUIWndLayer.ADDITION)]
public sealed partial class GGUIWndConsortYardIncidentDialogueReward : _A_GGUI_Wnd<GGUIMonoConsortYardIncidentDialogueReward>
{
    const double EntrySeconds = 0.5;

    [Part] FloatingTips<GGUIWndSubSchemingDialogueRewardItem> monoTip;
    /// <summary>
    /// A count and not a flag, because a second result can arrive while the first is still being
    /// told.
    /// </summary>
    int _tellings;

    public bool IsTelling => _tellings > 0;

    protected override void _onShowWndQX()
    {
        var yard = PlayerConsortCourtyardComponent.instance;
        yard.onGetDialogueResuilt += _showTip;
        // Takes the handler off again when the scope ends. The component outlives the window, and
        // a handler left on it would show each reward twice after the next opening.
        scope.Token.Register(() => yard.onGetDialogueResuilt -= _showTip);
    }

    /// <summary>
    /// A telling cut off before its decrement would otherwise leave IsTelling true.
    /// </summary>
    protected override void _onHideWndQX() => _tellings = 0;

    /// <summary>
    /// Does nothing on purpose: a general request to quit must not cut the tips short, and the end
    /// of a telling asks for the discarding itself.
    /// </summary>
    protected override void _doQuitNode() { }

    void _showTip(List<Common_ItemInfoOfObj> itemList) => scope.Run(async () =>
    {
        _tellings++;
        foreach (var entry in itemList)
        {
            // The items of one entry appear together, and the next entry follows 0.5 seconds
            // later. When no tip is to be had, Show gives null and that item is skipped.
            entry.subItemList.ForEach(item => monoTip.Show()?.setData(entry.objId, (EItemType)entry.itemType, item.subId, item.count));
            await scope.Wait(EntrySeconds);
        }
        await scope.Wait(wnd.monoTip.disableTime);
        // Must fall before the discarding is asked for, so that IsTelling no longer counts this
        // run by then.
        _tellings--;
        GUIAddSceneSchemingDialogue.instance.discardDialogueReward();
    });
}

public sealed class GGUIMonoSubSchemingDialogueRewardItem : GGUIMonoTip
{
    public Image imgIcon;
    public Label txtExpDesc, txtExp;
}

[Window]
public sealed partial class GGUIWndSubSchemingDialogueRewardItem : GGUIWndTip<GGUIMonoSubSchemingDialogueRewardItem>
{
    /// <summary>The face of whoever was rewarded.</summary>
    public static GSpriteIndex? getSprite(long objId, EItemType itemType) =>
        itemType == EItemType.CONSORT_RES
            ? GRefdataCoreMgr.instance.consortRefCore.getRef(objId)?.icon
            : GGUIWndGetResContainerItem.getSprite(objId, itemType);

    /// <summary>
    /// The icon belongs to the one rewarded (objId), while the name and the amount belong to the
    /// item given (subId).
    /// </summary>
    public void setData(long objId, EItemType itemType, long subId, long subCount)
    {
        wnd.imgIcon.Show(getSprite(objId, itemType));
        wnd.txtExpDesc.Text = ZRGCommon.getItemName(itemType, subId);
        wnd.txtExp.Text = $"{subCount}";
    }
}
