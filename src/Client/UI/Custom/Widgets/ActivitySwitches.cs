namespace Client.UI;

/// <summary>
/// Base of the widgets that show objects only while an activity is on. They go on listening while they are hidden themselves.
/// </summary>
public abstract class ActivitySwitch : Behaviour
{
    static readonly WinMsgType[] s_changes =
    [
        WinMsgType.ON_COMMON_ACTIVITY_START, WinMsgType.ON_COMMON_ACTIVITY_END, WinMsgType.ON_COMMON_ACTIVITY_CLOSE,
        WinMsgType.ON_COMMON_ACTIVITY_HIDE_STATE_CHG, WinMsgType.ON_ADD_COMMON_ACTIVITY,
    ];

    public List<SceneObject> hideGoList = [];

    protected abstract bool IsOn();

    protected static IActivityInfo? Find(long id) => ActivityReaders.instance.getActivityInfo(id);

    protected override void OnCreate() => Array.ForEach(s_changes, message => WinMsg.RegisterMsg(message, Refresh));
    protected override void OnEnable() => Refresh([]);
    protected override void OnDestroy() => Array.ForEach(s_changes, message => WinMsg.UnregisterMsg(message, Refresh));

    void Refresh(object?[] arguments) => KVCNVCommon.setGameObjEnable(hideGoList, IsOn());
}

/// <summary>From the start of one activity until it closes.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoActivityCloseWnd : ActivitySwitch
{
    public int activityId;

    protected override bool IsOn() => Find(activityId) is { IsHide: false, ActivityStatus: EActivityStatus.START or EActivityStatus.END };
}

/// <summary>While any activity of a type runs.</summary>
[TemplateComponent]
public sealed class GGUICustomMonoActivityTypeCloseWnd : ActivitySwitch
{
    public int activityTypeId;

    /// <summary>Also before it starts, and after its end; then even if it is hidden.</summary>
    public bool isShowUnStart, isShowEnd;

    protected override bool IsOn() =>
        GRefdataCoreMgr.instance.activityMainRefCore.refList.Exists(row =>
            row.activity_type_id == activityTypeId
            && Find(row.id) switch
            {
                { ActivityStatus: EActivityStatus.START } running => !running.IsHide,
                { ActivityStatus: EActivityStatus.UN_START } => isShowUnStart,
                { ActivityStatus: EActivityStatus.END } => isShowEnd,
                _ => false,
            });
}
