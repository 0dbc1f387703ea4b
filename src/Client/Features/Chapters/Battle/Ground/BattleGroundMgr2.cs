using System.Numerics;

namespace Client.Features.Chapters;

/// <summary>Lays tiles along z under a marching army, from its first point to the boss, and takes up those that it has passed.</summary>
/// <param name="chapterPointDelta">From one point to the next, without the way that a fight takes.</param>
/// <param name="additionCount">Tiles that are seen beyond the next one.</param>
public sealed class BattleGroundMgr2(ChapterPointRefObj? firstChapterPoint, Vector3 chapterPointDelta, int additionCount, Vector3 origin)
{
    const float Side = 100, FightLength = 15;

    /// <summary>How much farther than planned a fight leads by the ride that follows a victory.</summary>
    const float UsualLead = 36;

    /// <summary>So far into a tile the army must be before the one behind it goes.</summary>
    const float HideDepth = 30;

    readonly GameObject_CacheMgr _pool = new("BattleGround_CacheRoot", minCacheCount: 1, maxCacheCount: 5);
    readonly Dictionary<int, (GActorIndex Index, SceneObject? Ground)> _tiles = [];
    readonly TaskCompletionSource _loaded = new();

    /// <summary>
    /// The point whose ground each tile shows. Tiles put in before the boss aren't in it, and push those behind them farther off.
    /// </summary>
    readonly List<ChapterPointRefObj?> _plan = First(firstChapterPoint);
    Vector3 _focus, _enemy, _lastArrival;
    int _curChapterIndex = 1, _addGroundCount, _loading;
    bool _needUpdate = true, _hasPlan, _isWarm;

    public event Action<ChapterPointRefObj>? onBossGroundSpawn;

    /// <summary>Ends when the first tiles are there.</summary>
    public Task Loaded => _loaded.Task;

    public void setNowFocusPos(Vector3 pos)
    {
        _needUpdate = _needUpdate || pos != _focus;
        _focus = pos;
    }
    public void setEnemyPos(Vector3 pos)
    {
        _needUpdate = _needUpdate || pos != _enemy;
        _enemy = pos;
    }

    /// <summary>Where the army stood when it went on to another point.</summary>
    public void setCurChapterFinalPos(Vector3 pos) => _lastArrival = pos;

    public void setNowChapter(ChapterPointRefObj? chapterPoint)
    {
        if (_plan.FindIndex(one => one != null && one.id == chapterPoint?.id) is >= 0 and var index)
            _curChapterIndex = Math.Max(index, 1);
    }

    public void initChapterData()
    {
        _hasPlan = true;
        if (_plan is not [{ phase: not EChapterPointBattlePhase.Boss } first, ..])
            return;
        var point = (ChapterPointRefObj?)first;
        var z = _focus.Z;
        for (var left = GRefdataCoreMgr.instance.chapterPointRefCore.Count;
            left >= 0 && point is { phase: not EChapterPointBattlePhase.Boss }; left--)
        {
            z += chapterPointDelta.Z + FightLength;
            var index = IndexAt(z);
            while (_plan.Count <= index)
                _plan.Add(_plan[^1]);
            _plan[index] = point;
            point = point.getNextChapterPointRefObj();
        }
        _plan.Add(point);
    }

    public void update()
    {
        if (!_needUpdate)
            return;
        if (!_hasPlan)
            initChapterData();
        _needUpdate = false;
        var here = IndexAt(_focus.Z);
        var depth = _focus.Z - (origin.Z + (here - 0.5f) * Side);
        _loading++;
        if (!_isWarm)
            Warm();
        for (var index = here; index <= (depth > 0 ? here + 1 + additionCount : here); index++)
            _showGround(index);
        Arrived();
        if (depth > HideDepth)
            _hideGround(here - 1);
    }

    public void dispose()
    {
        _plan.Clear();
        _tiles.Clear();
        _pool.discard();
        onBossGroundSpawn = null;
    }

    static List<ChapterPointRefObj?> First(ChapterPointRefObj? point)
    {
        if (point == null)
            Debug.LogError("[Battle]_firstChapterPoint is null");
        return point == null ? [] : [point];
    }

    int IndexAt(float z) => (int)((z - origin.Z) / Side + 0.5f);

    /// <summary>So that none has to be loaded on the march.</summary>
    void Warm()
    {
        _isWarm = true;
        foreach (var index in _plan.SelectMany(static point => point?.getAllItems() ?? []).Distinct())
            _pool.popItem(index, _pool.pushBackItem);
    }

    void _showGround(int index)
    {
        if (index < 0 || index >= _plan.Count || _tiles.ContainsKey(index + _addGroundCount) || _plan[index] is not { } point)
            return;
        if (point.phase == EChapterPointBattlePhase.NearBoss)
            Lengthen(index);
        Lay(point, index + _addGroundCount);
    }

    /// <summary>
    /// Fights that take more room than was planned put the boss farther off. With three or fewer before him, none is over by now.
    /// </summary>
    void Lengthen(int index)
    {
        var passed = _lastArrival == default ? 0 : _curChapterIndex - 1;
        var lead = passed == 0 ? UsualLead : _lastArrival.Z - origin.Z - passed * Side;
        var extra = (int)MathF.Max((lead / Math.Max(passed, 1) * (_plan.Count - 2) + Side / 2) / Side, 0);
        BattleLog.Trace($"ChapterPointPos offset{lead},curAddCount:{extra}");
        for (; extra > 0 && index > 0; extra--)
            Lay(_plan[index - 1]!, index + _addGroundCount++);
    }

    void Lay(ChapterPointRefObj point, int key)
    {
        if (point.getRandomGroundIndex() is not { } model)
            return;
        _tiles[key] = (model, null);
        _loading++;
        _pool.popItem(model, (_, ground) =>
        {
            if (ground == null)
                _tiles.Remove(key);
            else
            {
                _tiles[key] = (model, ground);
                // Its rivers tell where they are as it wakes.
                ground.Active = false;
                ground.Transform.Position = origin + Vector3.UnitZ * Side * key;
                ground.Active = true;
                if (point.phase == EChapterPointBattlePhase.Boss)
                    Log.Guard("the boss's ground", () => onBossGroundSpawn?.Invoke(point));
            }
            Arrived();
        });
    }

    void Arrived()
    {
        if (--_loading == 0)
            _loaded.TrySetResult();
    }

    /// <summary>The boss's stays: where frames are slow the army may ride past him, and must find back.</summary>
    void _hideGround(int key)
    {
        if (key < _plan.Count - 1 + _addGroundCount && _tiles.Remove(key, out var tile))
            _pool.pushBackItem(tile.Index, tile.Ground);
    }
}
