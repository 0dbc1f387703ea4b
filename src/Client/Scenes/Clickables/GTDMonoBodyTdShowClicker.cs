namespace Client.Scenes;

/// <summary>A figure that makes another of its moves each time it is tapped.</summary>
[TemplateComponent]
public sealed class GTDMonoBodyTdShowClicker : _ATDClickMono
{
    const float UsualFade = 0.2f;

    string _last = "";

    /// <summary>That of this object or of one below, unless it is given.</summary>
    [Field] public Animator? animator;

    /// <summary>States of the animator.</summary>
    [Field] public List<string> randomAnimNameList = [];

    /// <summary>Seconds.</summary>
    [Field] public float crossFadeTime;

    /// <summary>Makes another move than the last one, unless that isn't over yet.</summary>
    public void randomPlayAnim()
    {
        if (animator.Exists() && !(_last != "" && animator.Current.Is(_last)) && Pick())
            animator.CrossFade(_last, crossFadeTime > 0 ? crossFadeTime : UsualFade);
    }

    /// <summary>The same at once, whatever it does.</summary>
    public void randomPlayAnimQuick()
    {
        if (animator.Exists() && Pick())
            animator.Play(_last);
    }

    /// <summary>One of the moves by chance; empty if there is none.</summary>
    /// <param name="fliter">Left out once.</param>
    public string randomAnim(string fliter)
    {
        var names = randomAnimNameList.ToList();
        if (fliter != "")
            names.Remove(fliter);
        return names.Count == 0 ? "" : names[Random.Shared.Next(names.Count)];
    }

    protected override void OnCreate() => animator ??= Object.GetInChildren<Animator>(includeInactive: true).FirstOrDefault();

    protected override void _onClick() => randomPlayAnim();

    bool Pick()
    {
        if (!randomAnimNameList.Exists(name => name != _last))
            return false;
        string next;
        do
            next = randomAnim(_last);
        while (next == _last);
        _last = next;
        return true;
    }
}
