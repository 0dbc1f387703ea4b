namespace Client.Features.Heroes;

/// <summary>The hero of a slot, in the yard: he drills while the time runs, and cheers when it is over.</summary>
sealed class Trainee : Behaviour, IUpdate
{
    const string Drill = "attack", Cheer = "win";
    const float Fade = 0.15f;

    TrainSlot? _slot;
    HeroRefObj? _hero;
    SceneObject? _figure;
    Animator? _animator;
    double _nextMove;

    /// <param name="slot">Without one, or without a hero in it, nobody is seen.</param>
    public void Show(TrainSlot? slot)
    {
        _slot = slot;
        Object.Active = slot?.heroId > 0;
        if (_hero == slot?.heroRef)
            return;
        _figure?.Destroy();
        _hero = slot?.heroRef;
        _figure = null;
        _animator = null;
        if (_hero is not { } hero || !hero.td_show.enable())
            return;
        GameResCore.instance.loadAsset(hero.td_show.assetPath, (_, bundle) =>
        {
            if (!this.Exists() || _hero != hero || _figure != null)
                return;
            _figure = bundle?.load<Template>(hero.td_show.objName)?.Make(Object);
            _figure?.Active = true;
            _animator = _figure?.GetInChildren<Animator>().FirstOrDefault();
        });
    }

    public void Update()
    {
        if (_animator == null || Time.Now < _nextMove)
            return;
        var move = _slot?.State == ETrainButtonState.finished ? Cheer : Drill;
        _animator.CrossFade(move, Fade);
        // Each at a pace of his own.
        _nextMove = Time.Now + _animator.LengthOf(move) + Random.Shared.NextDouble() * 0.6;
    }
}
