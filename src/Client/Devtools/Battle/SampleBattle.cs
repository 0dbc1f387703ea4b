using System.Numerics;

namespace Client.Devtools;

/// <summary>
/// Brings a field to life: a melee, a herd beside it, and a flat figure that walks round and round. The space bar begins anew.
/// </summary>
[TemplateComponent]
public sealed class SampleBattle : Behaviour, IUpdate
{
    const float DrillRadius = 1.6f;

    /// <summary>The middles of the two front ranks, of the herd's glade and of the flat figure's round.</summary>
    public Vector3 ours, theirs, glade, drill;

    SampleBattleBoard? _board;
    Herd? _herd;
    QXActor? _recruit;

    public Melee? Melee { get; private set; }

    public void Update()
    {
        if (World.Current.Input.WentDown(Key.Space))
            Begin(new Simulator());
        var deltaTime = (float)Time.Delta;
        Melee!.Update(deltaTime);
        _board?.Show(Melee);
        if (deltaTime <= 0 || Melee.Seconds == 0)
            return;
        _herd!.Update(deltaTime);
        if (!_recruit!.isLoaded)
            return;
        _recruit.DoMoveToPosition(
            drill + Vector3.Transform(drill.DirectionTo(_recruit.pos), Angles.FromEuler(Vector3.UnitY * 20)) * DrillRadius);
        _recruit.update(deltaTime);
        _recruit.lateUpdate(deltaTime);
    }

    public void Begin(Simulator crowd)
    {
        Leave();
        Melee = new Melee(ours, theirs, crowd);
        _herd = new Herd(glade);
        _recruit = new QXActor(0, EModelType.MODEL_2D, new GActorIndex(1003, 1), hp: 1, 0, 0, 0);
        _recruit.setPos(drill + Vector3.UnitX * DrillRadius);
        _recruit.SetMoveSpeed(2);
        _board?.Watch(Melee);
    }

    protected override void OnStart()
    {
        _board = SampleBattleBoard.Open();
        _board.Watch(Melee!);
    }

    protected override void OnEnable()
    {
        QualityMgr.instance.setRenderQualityLevel(QualityMgr.instance.getQualityLevel());
        Begin(new Simulator());
    }

    protected override void OnDisable() => Leave();
    protected override void OnDestroy() => KVCommon.releaseGameObj(_board);

    void Leave()
    {
        Melee?.Dispose();
        _herd?.Dispose();
        _recruit?.Dispose();
        ActorViewCacheMgr.instance.discard();
        ActorModel_CacheMgr.instance.discard();
    }
}
