using System.Numerics;

namespace Client.UI;

[Binding("gui/game_gui.qpk", "win_burst_particle")]
public sealed class GGUIMonoBurstParticle : _A_GGUI_BasicUIWndMono
{
    public UIRect sfxParent;
    public List<GGUIParticleTypeParam> monoParticleList = [];

    public GGUIParticleTypeParam? getParticleTypeInfo(EParticleType type) => monoParticleList.Find(one => one.type == type);
}

[Window(EKVUIWndLayer.ADDITION_NOOP)]
public sealed partial class GGUIWndBurstParticle : _A_GGUI_Wnd<GGUIMonoBurstParticle>
{
    const int Ready = 10, MostKept = 100;

    readonly List<BurstParticleInfo> _bursts = [];
    readonly Dictionary<EParticleType, Particle_Cache> _pools = [];

    public void showBurstParticle(
        EParticleType type, int initNum, UIRect srcRectTrans, UIRect targetRectTrans,
        Action<UIRect>? burstDone, Action<UIRect?>? flyDone, Action? allDone)
    {
        if (initNum < 1 || PoolOf(type) is not { } pool || !srcRectTrans.Exists() || !targetRectTrans.Exists())
        {
            allDone?.Invoke();
            return;
        }
        var burst = new BurstParticleInfo(type, pool, initNum, burstDone, flyDone, onParticleDone, allDone);
        _bursts.Add(burst);
        var kind = pool.param;
        var start = MiddleOf(srcRectTrans);
        var target = MiddleOf(targetRectTrans);
        for (var i = 0; i < initNum; i++)
            ParticleBurstAndFlyTask.dealParticle(
                burst, start, start + Scatter(kind), target, kind.burstTime, kind.flyTime,
                kind.firstBurstAccSpeedTimeScale, kind.firstFlyAccSpeedTimeScale, kind.singleParticleInitTime * i);
    }

    protected override void _onDiscard()
    {
        _bursts.ForEach(static burst => burst.disable());
        _bursts.Clear();
        foreach (var pool in _pools.Values)
            pool.discard();
        _pools.Clear();
    }

    void onParticleDone(BurstParticleInfo info) => _bursts.Remove(info);

    /// <summary>
    /// Filled at the first burst of its kind: the window opens with the game, and eight full pools would hold up the start.
    /// </summary>
    Particle_Cache? PoolOf(EParticleType type)
    {
        if (_pools.TryGetValue(type, out var pool) || wnd.getParticleTypeInfo(type) is not { } kind)
            return pool;
        pool = new Particle_Cache(wnd.sfxParent, kind, Ready, MostKept);
        _pools[type] = pool;
        pool.init(kind.particlePrefab);
        return pool;
    }

    Vector2 MiddleOf(UIRect rect) => wnd.sfxParent.FromScreen(rect.OnScreen().Center);

    /// <summary>In any direction; most come to rest halfway between the least and the greatest distance.</summary>
    static Vector2 Scatter(GGUIParticleTypeParam kind)
    {
        var middle = (kind.minR + kind.maxR) / 2;
        var (sin, cos) = MathF.SinCos(Between(0, MathF.Tau));
        return new Vector2(cos, sin) * Between(Between(kind.minR, middle), Between(middle, kind.maxR));

        static float Between(float least, float most) => float.Lerp(least, most, Random.Shared.NextSingle());
    }
}

/// <summary>Small pictures that burst out of one place of the screen and then race to another, as coins do into the purse.</summary>
[Page(typeof(GGUIWndBurstParticle))]
public sealed partial class GUIAddSceneBurstParticle : _A_AdditionUIScene
{
    /// <param name="burstDone">One has come to rest.</param>
    /// <param name="flyDone">One has arrived where the target was at the beginning.</param>
    /// <param name="allDone">Comes once: after the last one, or at once if there is nothing to show.</param>
    public async void showBurstParticle(
        EParticleType type, int initNum, UIRect srcRectTrans, UIRect targetRectTrans,
        Action<UIRect>? burstDone = null, Action<UIRect?>? flyDone = null, Action? allDone = null)
    {
        await showScene();
        GGUIWndBurstParticle.instance.showBurstParticle(type, initNum, srcRectTrans, targetRectTrans, burstDone, flyDone, allDone);
    }
}
