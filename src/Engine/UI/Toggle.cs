namespace Engine;

/// <summary>On or off; within a parent's <see cref="ToggleGroup"/> at most one is on.</summary>
public sealed class Toggle : Control, IPointerClick
{
    bool _isOn;

    [Field]
    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            Show(value);
            if (!IsRunning)
                return;
            if (value)
                Object.GetInParents<ToggleGroup>()?.TurnOffOthers(this);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Shown while on.</summary>
    [Field]
    public SceneObject? Mark
    {
        get;
        set
        {
            field = value;
            Show(_isOn);
        }
    }

    /// <summary>Only after a real change.</summary>
    public event Action<bool>? Changed;

    /// <summary>What a click does: in a group the one that is on stays on.</summary>
    public void Flip()
    {
        if (!_isOn || Object.GetInParents<ToggleGroup>() is not { AllowsNone: false })
            IsOn = !_isOn;
    }

    /// <summary>Shows a state without telling anyone.</summary>
    public void Show(bool isOn)
    {
        _isOn = isOn;
        if (Mark.Exists())
            Mark.Active = isOn;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Show(_isOn);
    }

    void IPointerClick.OnClick(PointerEvent pointer) => Flip();
}

/// <summary>Lets at most one of the toggles below it be on.</summary>
public sealed class ToggleGroup : Behaviour
{
    /// <summary>A click on the one that is on turns it off.</summary>
    [Field] public bool AllowsNone { get; set; }

    internal void TurnOffOthers(Toggle chosen)
    {
        foreach (var toggle in Object.GetInChildren<Toggle>())
            if (toggle != chosen)
                toggle.IsOn = false;
    }
}
