namespace Client.Actors;

/// <summary>Animators that are driven together.</summary>
public sealed class AnimatorControlRegInfo
{
    public string controlName = "";
    public List<Animator> animator = [];

    public void playAnimator(string stateName) => Each(one => one.Play(stateName));
    public void setBool(string variableName, bool value) => Each(one => one.SetBool(variableName, value));
    public void setFloat(string variableName, float value) => Each(one => one.SetFloat(variableName, value));
    public void setInteger(string variableName, int value) => Each(one => one.SetInt(variableName, value));
    public void setSpeed(float speed) => Each(one => one.Speed = speed);

    void Each(Action<Animator> action)
    {
        foreach (var one in animator)
            if (one.Exists())
                action(one);
    }
}

/// <summary>Finds sets of animators by a name that several may have. Names that nobody has do nothing.</summary>
public abstract class AnimatorSets
{
    readonly Dictionary<string, List<AnimatorControlRegInfo>> _sets = [];

    public void playAnimator(string name, string stateName) => Of(name).ForEach(set => set.playAnimator(stateName));
    public void setBool(string name, string variableName, bool value) => Of(name).ForEach(set => set.setBool(variableName, value));
    public void setFloat(string name, string variableName, float value) => Of(name).ForEach(set => set.setFloat(variableName, value));
    public void setInteger(string name, string variableName, int value) => Of(name).ForEach(set => set.setInteger(variableName, value));
    public void setSpeed(string name, float speed) => Of(name).ForEach(set => set.setSpeed(speed));

    /// <summary>Takes the sets of a component out, wherever they are.</summary>
    public void unregMono(AnimatorControlMono? mono)
    {
        foreach (var sets in _sets.Values)
            sets.RemoveAll(set => mono?.dataList.Contains(set) == true);
    }

    protected List<AnimatorControlRegInfo> Of(string name) => _sets.ListOf(name);
}

/// <summary>The sets by their own names.</summary>
public sealed class AnimatorControllerMgr : AnimatorSets
{
    public static AnimatorControllerMgr instance => PTBSingleton<AnimatorControllerMgr>.instance;

    public void regMono(AnimatorControlMono mono) => mono.dataList.ForEach(set => Of(set.controlName).Add(set));
}

/// <summary>The sets by the groups that they were put into.</summary>
public sealed class AnimatorControllerGroupMgr : AnimatorSets
{
    public static AnimatorControllerGroupMgr instance => PTBSingleton<AnimatorControllerGroupMgr>.instance;

    /// <param name="siftName">Takes only the sets of this name, whatever its case; all if empty.</param>
    public void regMono(string groupName, AnimatorControlMono? mono, string siftName = "") => Of(groupName).AddRange(Sift(mono, siftName));

    public void unregMono(string groupName, AnimatorControlMono? mono, string siftName = "")
    {
        foreach (var set in Sift(mono, siftName))
            Of(groupName).Remove(set);
    }

    static IEnumerable<AnimatorControlRegInfo> Sift(AnimatorControlMono? mono, string siftName) =>
        mono?.dataList.Where(set => siftName == "" || set.controlName.Equals(siftName, StringComparison.OrdinalIgnoreCase)) ?? [];
}
