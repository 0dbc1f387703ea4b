namespace Client.Scenes;

/// <summary>Lets things drift along the world's x to an end, from where they jump back to the start.</summary>
[TemplateComponent]
public sealed class RAF_SFX_CloudMove : Behaviour, IUpdate
{
    const float Near = 1e-4f;

    [Field] public List<CloudObj> cloudList = [];
    [Field] public float stratX, endX;

    public void Update()
    {
        foreach (var cloud in cloudList)
            if (cloud.cloudTrans is { IsDestroyed: false, Position: var place } moved)
            {
                var left = endX - place.X;
                var step = MathF.Abs(cloud.speed) * (float)Time.Delta;
                moved.Position = place with { X = MathF.Abs(left) < Near ? stratX : place.X + Math.Clamp(left, -step, step) };
            }
    }

    public sealed class CloudObj
    {
        public Transform? cloudTrans;

        /// <summary>Metres a second.</summary>
        public float speed;
    }
}

/// <summary>Flaps a few times, glides a while, and so on. Both of its clips ask for the next at their end.</summary>
[TemplateComponent]
public sealed class RAF_SFX_Eagle : Behaviour
{
    const float Fade = 0.15f;

    static readonly AnimatorName s_flap = "Fly_1", s_glide = "Fly_2";

    bool _isGliding;
    int _rounds;

    [Field] public int minFlyCount = 3, maxFlyCount = 5, minGlideCount = 10, maxGlideCount = 20;

    /// <summary>That of the same object, unless given.</summary>
    [Field] public Animator? animator;

    [Callable]
    public void ChooseNextAction()
    {
        var (least, most) = _isGliding ? (minGlideCount, maxGlideCount) : (minFlyCount, maxFlyCount);
        var changes = _rounds >= least && (_rounds >= most || Random.Shared.Next(2) == 0);
        _rounds = changes ? 0 : _rounds + 1;
        if (changes)
            _isGliding = !_isGliding;
        animator?.CrossFadeByPart(_isGliding ? s_glide : s_flap, changes ? Fade : 0);
    }

    protected override void OnEnable()
    {
        animator ??= Object.Get<Animator>();
        ChooseNextAction();
    }
}
