namespace Client.Scenes;

/// <summary>A building or thing that does what its texts say: a tap runs the effects, unless the condition forbids it.</summary>
[TemplateComponent]
public sealed class TDClickMonoCityCustomEffect : _ATDPressDragStartMono
{
    static readonly AnimatorName s_normal = "Normal", s_pressed = "Pressed";

    /// <summary>Effects between ";".</summary>
    [Field] public string clickEffectStr = "";

    /// <summary>Always met if empty.</summary>
    [Field] public string clickConditionStr = "";

    /// <summary>The key of what the player is told when the condition isn't met; nothing if empty.</summary>
    [Field] public string cantClickTipKey = "";

    /// <summary>That of the same object, if it has one.</summary>
    [Field] public Animator? animator;

    public List<PlayerEffectSerializeInfo> playerEffectList => field ??= PlayerEffectSerializeInfo.readEffectList(clickEffectStr) ?? [];

    public PlayerConditionGroupObj clickCondition =>
        field ??= PlayerConditionGroupObj.readConditionGroupList(clickConditionStr, nameof(TDClickMonoCityCustomEffect));

    protected override void OnCreate() => animator ??= Object.Get<Animator>();

    protected override void _onPress() => Look(s_pressed);
    protected override void _onUnPress() => Look(s_normal);
    protected override void _onDragStart() => Look(s_normal);

    protected override void _onClick()
    {
        if (clickCondition.IsEnable())
        {
            PlayerEffectSerializeInfo.dealEffect(playerEffectList);
            Look(s_normal);
        }
        else if (cantClickTipKey != "")
            Alert.Show(cantClickTipKey);
    }

    void Look(AnimatorName look)
    {
        if (!animator.Exists())
            return;
        animator.ResetTrigger(s_normal);
        animator.ResetTrigger(s_pressed);
        animator.SetTrigger(look);
    }
}
