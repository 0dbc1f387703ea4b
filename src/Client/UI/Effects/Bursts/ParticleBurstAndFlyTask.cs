using System.Numerics;

namespace Client.UI;

/// <summary>
/// Moves one small picture: first out of its source, then to its target. It moves by game time, and arrives by real time.
/// </summary>
public sealed class ParticleBurstAndFlyTask : _IKVBaseMonoTask
{
    static readonly Static<Pool<ParticleBurstAndFlyTask>> s_pool = new(static () =>
        new("ParticleBurstAndFlyTaskCache", 16, 128, static task => (task._burst, task._particle) = (null, null)));

    readonly KVFloatFadeController _x = new(1, 1, 1, 1, 1), _y = new(1, 1, 1, 1, 1);
    BurstParticleInfo? _burst;
    UIRect? _particle;
    Vector2 _target;
    float _flyTime, _flyGain;
    double _end;
    bool _isFlying;

    /// <param name="resVec">Where it starts, where it scatters to and where it flies to, from its parent's anchor.</param>
    /// <param name="detalTime">Seconds until it is seen.</param>
    public static void dealParticle(
        BurstParticleInfo burstParticleInfo, Vector2 resVec, Vector2 burstVec, Vector2 flyVec, float totalBurstTime, float totalFlyTime,
        float firstBurstAccSpeedTimeScale, float firstFlyAccSpeedTimeScale, float detalTime)
    {
        var task = s_pool.Value.Take();
        task._burst = burstParticleInfo;
        task._particle = burstParticleInfo.popParticle();
        task._isFlying = false;
        task._target = flyVec;
        task._flyTime = totalFlyTime;
        task._flyGain = firstFlyAccSpeedTimeScale;
        task._particle?.AnchoredPosition = resVec;
        task.Begin(resVec, burstVec, totalBurstTime, firstBurstAccSpeedTimeScale);
        task._end += detalTime;
        KVMonoTaskMgr.instance.addMonoTask(task, detalTime);
    }

    public void deal()
    {
        if (_burst is not { } burst)
            return;
        var particle = _particle;
        if (!burst.enable || !particle.Exists() || _isFlying && Time.Real >= _end)
        {
            s_pool.Value.pushBackCacheItem(this);
            burst.onParticleDone(particle);
            return;
        }
        KVMonoTaskMgr.instance.addNextFrameTask(this);
        particle.Object.Active = true;
        if (Time.Real < _end)
        {
            particle.AnchoredPosition = new Vector2(_x.curValue, _y.curValue);
            return;
        }
        _isFlying = true;
        Begin(particle.AnchoredPosition, _target, _flyTime, _flyGain);
        burst.onSingleParticleBurstDone(particle);
    }

    /// <param name="gain">The part of the time in which it gets faster.</param>
    void Begin(Vector2 from, Vector2 to, float seconds, float gain)
    {
        _end = Time.Real + seconds;
        _x.resetVariables(from.X, to.X, 0, seconds, seconds * gain);
        _y.resetVariables(from.Y, to.Y, 0, seconds, seconds * gain);
    }
}
