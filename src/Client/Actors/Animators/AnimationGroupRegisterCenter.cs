namespace Client.Actors;

/// <summary>A state that an animator goes into when its number is played.</summary>
public sealed class AnimationGroupRegisterCenterData
{
    public int id;
    public string aniName = "";
    public Animator? animator;

    /// <summary>The name of the object that brought it.</summary>
    public string tag = "";

    public void doPlay()
    {
        if (!animator.Exists())
            return;
        animator.Enabled = true;
        animator.Play(aniName);
    }

    /// <summary>Freezes it.</summary>
    public void doStop()
    {
        if (animator.Exists())
            animator.Enabled = false;
    }
}

/// <summary>Plays and stops several animators by one number.</summary>
public sealed class AnimationGroupRegisterCenter : PTBSingleton<AnimationGroupRegisterCenter>
{
    readonly Dictionary<long, List<AnimationGroupRegisterCenterData>> _groups = [];

    public List<AnimationGroupRegisterCenterData> safeGetItem(long id) => _groups.ListOf(id);
    public AnimationGroupRegisterCenterData? getFirstData(long id) => safeGetItem(id).FirstOrDefault();

    public void regMono(AnimationGroupRegisterCenterMono mono) => mono.dataList.ForEach(data => safeGetItem(data.id).Add(data));
    public void unregMono(AnimationGroupRegisterCenterMono mono) => mono.dataList.ForEach(data => safeGetItem(data.id).Remove(data));

    /// <param name="tag">Only those of the object with this name.</param>
    public void doAnimatorPlay(long id, string? tag = null) =>
        safeGetItem(id).FindAll(data => tag == null || data.tag == tag).ForEach(static data => data.doPlay());

    public void doAnimatorStop(long id) => safeGetItem(id).ForEach(static data => data.doStop());
}

/// <summary>Puts its animators into such groups for as long as it is there.</summary>
[TemplateComponent]
public sealed class AnimationGroupRegisterCenterMono : Behaviour, IMade
{
    [Field] public List<AnimationGroupRegisterCenterData> dataList = [];

    public void OnMade() =>
        dataList.ForEach(data => data.animator ??= Object.GetInChildren<Animator>(includeInactive: true).FirstOrDefault());

    protected override void OnCreate()
    {
        dataList.ForEach(data => data.tag = Object.Name);
        AnimationGroupRegisterCenter.instance.regMono(this);
    }

    protected override void OnDestroy() => AnimationGroupRegisterCenter.instance.unregMono(this);
}
