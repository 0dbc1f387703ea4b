/*
 * Shows a flat figure made of groups of layers, and steers body, mask, shadow and ground objects
 * together. The FSM registers its animations through initAnim while it is being built, and plays
 * them through playAnim when a state is entered. Colour, alpha and speed go to the body and mask
 * animations gathered in Layers. After use, reset stops the FSM and puts back the idle look for
 * the next user.
 */
namespace Client.Actors;

/// <summary>Layers of a flat figure that are played together.</summary>
public sealed class ActorComponent
{
    /// <summary>The mask lies over the body and is seen on one side only.</summary>
    public SpriteAnim? actorAnim, maskAnim;
    public Billboard? shadow_renderer;
    public SceneObject? ground_renderer;
    public GSOActorSpriteAnimModel? model;
    public bool canFlip = true;

    /// <summary>
    /// A group without a model counts as not for friends, so setRelation(false) shows its mask.
    /// </summary>
    public bool mask_is_friend => model?.mask_is_friend ?? false;
}

/// <summary>A figure that is drawn picture by picture.</summary>
[TemplateComponent]
public sealed class ActorSpriteModel : ActorModel
{
    /// <summary>
    /// A speed nearer than this to the present one is not passed on to the layers.
    /// </summary>
    const float SameSpeed = 0.001f;

    public List<ActorComponent> componentList = [];
    public List<Billboard?> staticShadowList = [];
    public Animator? animator;
    public Collider? base_collider;

    ActorSpriteAnimFSM? _fsm;
    float _speed = 1;

    /// <summary>Made at first use, and with it the layers get their animations.</summary>
    public ActorSpriteAnimFSM FSM => _fsm ??= new ActorSpriteAnimFSM(this, EAnimDirection.DOWN);

    /// <summary>
    /// Gathered once, so layers added to componentList after the first use are not reached. Missing
    /// ones are left out, and the body comes before the mask of its group.
    /// </summary>
    List<SpriteAnim> Layers =>
        field ??= [.. componentList.SelectMany(static group => (SpriteAnim?[])[group.actorAnim, group.maskAnim]).OfType<SpriteAnim>()];

    /// <summary>
    /// The id ties playAnim and changeAnimSpeed to what initAnim registered, so they all have to
    /// build it here from the same pair.
    /// </summary>
    public static long AnimId(EActorState type, EAnimDirection direction) => KVCommon.mergeInt((int)type, (int)direction);

    public void initAnim(long animId, EActorState type, EAnimDirection direction, bool isLoop)
    {
        foreach (var group in componentList)
            if (group.model?.GetAnim(type, direction) is { } anim)
            {
                // The picture data can turn repetition on but not off. Body and mask get the same
                // frame time, which keeps them in step.
                group.actorAnim?.AddAnimation(animId, anim.frameTime, anim.spriteList, isLoop || anim.forceLoop);
                group.maskAnim?.AddAnimation(animId, anim.frameTime, anim.maskSpriteList, isLoop || anim.forceLoop);
            }
    }

    public void playAnim(long animId, EActorState type, EAnimDirection srcDir, EAnimDirection tarDir)
    {
        foreach (var group in componentList)
        {
            // Without a model or a turn for these directions, null is handed on and the animation
            // is played all the same.
            var turn = group.model?.GetAnimFate(type, srcDir, tarDir);
            group.actorAnim?.Play(animId, turn?.frameSprite);
            group.maskAnim?.Play(animId, turn?.maskSprite);
        }
    }

    public void setFlip(bool flipX)
    {
        foreach (var group in componentList)
            if (group.canFlip)
            {
                group.actorAnim?.flipX = flipX;
                group.maskAnim?.flipX = flipX;
            }
    }

    public override void setRelation(bool isFriend)
    {
        // A mask shows when its side matches: one with mask_is_friend true is switched off for
        // isFriend false.
        foreach (var group in componentList)
            group.maskAnim?.Object.Active = group.mask_is_friend == isFriend;
    }

    public override void showModel() => setLayer(ResCommon.LAYER_UNIT, ResCommon.LAYER_UNIT_SHADOW, ResCommon.LAYER_TRIGGER);
    /// <summary>
    /// Hiding only moves the objects to another layer; it neither deactivates them nor stops the
    /// FSM.
    /// </summary>
    public override void hideModel() => setLayer(ResCommon.LAYER_IGNORE, ResCommon.LAYER_IGNORE, ResCommon.LAYER_IGNORE);

    public void setLayer(int layer, int shadowLayer, int colliderLayer)
    {
        setActorLayer(layer);
        // Shadows are held in two places, the static list and the groups, and both have to change
        // layer.
        foreach (var shadow in staticShadowList.Concat(componentList.Select(static group => group.shadow_renderer)))
            shadow?.Object.Layer = shadowLayer;
        base_collider?.Object.Layer = colliderLayer;
    }

    public void setActorLayer(int layer)
    {
        Object.Layer = layer;
        Layers.ForEach(one => one.setLayer(layer));
        componentList.ForEach(group => group.ground_renderer?.Layer = layer);
    }

    public void setGroundShow(bool show) => componentList.ForEach(group => group.ground_renderer?.Active = show);
    public void setAlpha(float alpha) => Layers.ForEach(layer => layer.setAlpha(alpha));
    public void setColor(Color color) => Layers.ForEach(layer => layer.setColor(color));
    public void setTrigger(string name) => animator?.SetTrigger(name);
    public void setInt(string name, int value) => animator?.SetInt(name, value);

    public override float getAnimSpeed() => _speed;
    /// <summary>
    /// The first layer speaks for the whole figure; without layers, or without a time on that one,
    /// the result is 0.
    /// </summary>
    public override float getNormalizedTime() => Layers.Count > 0 ? Layers[0].normalizedTime ?? 0 : 0;

    public override void ChangeAnimSpeed(float speed)
    {
        // Compared with the last speed that was applied, so small steps add up: from 1, a call
        // with 1.0005 is skipped, but a later one with 1.002 goes through.
        if (MathF.Abs(speed - _speed) >= SameSpeed)
            UseSpeed(speed);
    }

    /// <summary>
    /// Changes one action in all directions and leaves _speed alone, so getAnimSpeed doesn't report
    /// it.
    /// </summary>
    public void changeAnimSpeed(EActorState animType, float speed)
    {
        foreach (var direction in Enum.GetValues<EAnimDirection>())
            Layers.ForEach(layer => layer.changeSpeed(AnimId(animType, direction), speed));
    }

    public override void reset()
    {
        // Clears the last user's wish, so that the FSM doesn't take up his action again. Reading
        // FSM builds it if it wasn't there yet.
        FSM.SetActorState(EActorState.IDLE);
        FSM.StopFSM();
        // Called directly, since ChangeAnimSpeed would skip a speed that is almost 1 and leave it
        // in place.
        UseSpeed(1);
        setGroundShow(true);
        initShow();
        showModel();
        setColor(Color.White);
        setTrigger("idle");
        // Or the next one would be seen lying where this one fell, until his second picture.
        foreach (var group in componentList)
        {
            // A group without idle pictures gets null, which also takes away the last user's
            // picture.
            var rest = group.model?.GetAnim(EActorState.IDLE, EAnimDirection.DOWN);
            group.actorAnim?.spriteRenderer?.Sprite = rest?.spriteList.FirstOrDefault();
            group.maskAnim?.spriteRenderer?.Sprite = rest?.maskSpriteList.FirstOrDefault();
        }
    }

    /// <summary>
    /// Uses the field, because the property would build an FSM just to discard it.
    /// </summary>
    protected override void OnDestroy() => _fsm?.discard();

    void UseSpeed(float speed)
    {
        _speed = speed;
        Layers.ForEach(layer => layer.chengeGlobalSpeed(speed));
    }
}
