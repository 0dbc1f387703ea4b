using System.Numerics;
using System.Runtime;

namespace Client.Core;

/// <summary>
/// Shows twice as many frames while the player drags something, and keeps the collector quiet meanwhile. The latest wish
/// counts: what was asked for earlier ends nothing that came after it.
/// </summary>
public sealed class QXFrameRateController : PTBSingleton<QXFrameRateController>
{
    const float Still = 0.0001f;

    // Drags allocate nothing.
    readonly Pool<QXFrameRateGoMonitorTask> _monitors = new("QXFrameRateGoMonitorTaskCache", 2, 4, static task => task.reset());
    GCLatencyMode _latency;

    public bool isHighFrame { get; private set; }
    public long opSerialize { get; private set; } = 1;

    public void setHighFrameOpen()
    {
        opSerialize++;
        if (isHighFrame)
            return;
        isHighFrame = true;
        QXGame.instance.setTargetFrameRate(true);
        _latency = GCSettings.LatencyMode;
        // Held back, but not switched off: the release may never be heard.
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
    }

    public void setHighFrameClose()
    {
        opSerialize++;
        if (!isHighFrame)
            return;
        isHighFrame = false;
        QXGame.instance.setTargetFrameRate(GameSetting.instance.isUsingHighFramerate);
        GCSettings.LatencyMode = _latency;
    }

    /// <summary>Goes back by itself once the object rests, as after a throw.</summary>
    public void setHighFrameOpenAndMonitGo(Transform? moving)
    {
        setHighFrameOpen();
        _monitors.Take().Begin(moving, opSerialize);
    }

    /// <summary>A list moves, by the player's hand or by itself.</summary>
    internal void FollowScroll(ScrollView list, bool isHeld)
    {
        if (!list.IsDragHighFrame)
            return;
        if (isHeld)
            setHighFrameOpen();
        else
            setHighFrameOpenAndMonitGo(list.Content);
    }

    sealed class QXFrameRateGoMonitorTask : _IKVBaseMonoTask
    {
        Transform? _moving;
        Vector3 _last;
        long _serial;

        public void Begin(Transform? moving, long serial)
        {
            _moving = moving;
            _last = moving?.Position ?? default;
            _serial = serial;
            KVMonoTaskMgr.instance.addNextFrameLaterTask(this);
        }

        public void deal()
        {
            if (instance.opSerialize == _serial)
            {
                if (_moving.Exists() && _moving.Object.ActiveInHierarchy && Vector3.Distance(_moving.Position, _last) >= Still)
                {
                    Begin(_moving, _serial);
                    return;
                }
                instance.setHighFrameClose();
            }
            instance._monitors.pushBackCacheItem(this);
        }

        public void reset()
        {
            _moving = null;
            _last = default;
            _serial = 0;
        }
    }
}
