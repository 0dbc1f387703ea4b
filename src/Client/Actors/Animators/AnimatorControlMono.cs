namespace Client.Actors;

/// <summary>Lets animators be driven by names, as long as it is there.</summary>
[TemplateComponent]
public sealed class AnimatorControlMono : Behaviour
{
    [Field] public List<AnimatorControlRegInfo> dataList = [];

    /// <summary>These five drive all sets of the component; the name is ignored.</summary>
    public void playAnimator(string name, string stateName) => dataList.ForEach(set => set.playAnimator(stateName));
    public void setBool(string name, string variableName, bool value) => dataList.ForEach(set => set.setBool(variableName, value));
    public void setFloat(string name, string variableName, float value) => dataList.ForEach(set => set.setFloat(variableName, value));
    public void setInteger(string name, string variableName, int value) => dataList.ForEach(set => set.setInteger(variableName, value));
    public void setSpeed(string name, float speed) => dataList.ForEach(set => set.setSpeed(speed));

    protected override void OnCreate() => AnimatorControllerMgr.instance.regMono(this);

    protected override void OnDestroy()
    {
        AnimatorControllerMgr.instance.unregMono(this);
        AnimatorControllerGroupMgr.instance.unregMono(this);
    }
}

/// <summary>What belongs to a group from the beginning.</summary>
public sealed class AnimatorControlGroupRegItemInfo
{
    public AnimatorControlMono? controlMono;

    /// <summary>Only its sets of this name; all if empty.</summary>
    public string siftName = "";
}

/// <summary>What was put into a group later.</summary>
public sealed record AnimatorControlGroupCustomRegItemInfo(AnimatorControlMono Mono, string SiftName);

/// <summary>Puts sets of animators into a group that is driven as one. With it they leave the groups again.</summary>
[TemplateComponent]
public sealed class AnimatorControlGroupMono : Behaviour
{
    readonly List<AnimatorControlGroupCustomRegItemInfo> _later = [];

    [Field] public string controlGroupName = "";
    [Field] public List<AnimatorControlGroupRegItemInfo> regItemList = [];

    static AnimatorControllerGroupMgr Groups => AnimatorControllerGroupMgr.instance;

    public AnimatorControlGroupCustomRegItemInfo? addGroupItem(AnimatorControlMono? mono, string siftName = "")
    {
        if (!mono.Exists())
            return null;
        Groups.regMono(controlGroupName, mono, siftName);
        var item = new AnimatorControlGroupCustomRegItemInfo(mono, siftName);
        _later.Add(item);
        return item;
    }

    public void removeGroupItem(AnimatorControlGroupCustomRegItemInfo? info)
    {
        if (info != null && _later.Remove(info))
            Groups.unregMono(controlGroupName, info.Mono, info.SiftName);
    }

    protected override void OnCreate() => regItemList.ForEach(item => Groups.regMono(controlGroupName, item.controlMono, item.siftName));

    protected override void OnDestroy()
    {
        // From all groups, not only from this one.
        regItemList.ForEach(static item => Groups.unregMono(item.controlMono));
        _later.ToList().ForEach(removeGroupItem);
    }
}
