namespace Client.Scenes;

/// <summary>Something on a battle's map that tells whether its area may be used.</summary>
[TemplateComponent]
public sealed class PTBMapAreaTagMono : Behaviour
{
    [Field] public int areaId;

    /// <summary>Seen where the area may be used; otherwise where it may not.</summary>
    [Field] public bool isAreaEnableTag;

    /// <summary>Parts of it that would be in the way while a skill is aimed.</summary>
    [Field] public List<SceneObject> onSkillViewDisable = [];

    public void Show(bool isAllowed, bool isSkillView)
    {
        Object.Active = isAllowed == isAreaEnableTag;
        foreach (var part in onSkillViewDisable)
            if (Object.Active && part.Exists())
                part.Active = !isSkillView;
    }

    protected override void OnCreate() => PTBAreaAssistOpMgr.instance.regGo(this);
    protected override void OnDestroy() => PTBAreaAssistOpMgr.instance.unregGo(this);
}

/// <summary>Shows on a battle's map which areas may be used. Whoever asks for it decides that, by the areas' numbers.</summary>
public sealed class PTBAreaAssistOpMgr : PTBSingleton<PTBAreaAssistOpMgr>
{
    readonly List<PTBMapAreaTagMono> _tags = [];
    bool _isSkillView;

    public bool IsShow { get; private set; }

    public void regGo(PTBMapAreaTagMono tag) => _tags.Add(tag);
    public void unregGo(PTBMapAreaTagMono tag) => _tags.Remove(tag);

    /// <param name="judgeAreaEnableFunc">No area may be used without it.</param>
    public void refreshAllAssistObj(Func<int, bool>? judgeAreaEnableFunc) => Refresh(judgeAreaEnableFunc, isSkillView: false);

    /// <summary>The same while a skill is aimed.</summary>
    public void refreshSkillAllAssistObj(Func<int, bool>? judgeAreaEnableFunc) => Refresh(judgeAreaEnableFunc, isSkillView: true);

    /// <summary>Other areas may be used by now; nothing if they aren't shown.</summary>
    public void refreshAllAssistObjWithoutNotChgState(Func<int, bool>? judgeAreaEnableFunc)
    {
        if (IsShow)
            Refresh(judgeAreaEnableFunc, _isSkillView);
    }

    public void hideAll()
    {
        IsShow = false;
        _tags.ForEach(static tag => tag.Object.Active = false);
    }

    /// <summary>Forgets all markers, as they are.</summary>
    public void discard() => _tags.Clear();

    void Refresh(Func<int, bool>? judge, bool isSkillView)
    {
        IsShow = true;
        _isSkillView = isSkillView;
        _tags.ForEach(tag => tag.Show(judge?.Invoke(tag.areaId) == true, isSkillView));
    }
}
