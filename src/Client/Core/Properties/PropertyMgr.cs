using System.Runtime.CompilerServices;

namespace Client.Core;

/// <summary>The properties that changed since the last pass, each once.</summary>
sealed class PropertyChgRecorder(int count)
{
    readonly Queue<int> _changed = new(count);
    readonly bool[] _isChanged = new bool[count];

    public void addPropertyChg(int type)
    {
        if (_isChanged[type])
            return;
        _isChanged[type] = true;
        _changed.Enqueue(type);
    }

    public bool TryTake(out int type)
    {
        if (!_changed.TryDequeue(out type))
            return false;
        _isChanged[type] = false;
        return true;
    }
}

/// <summary>
/// The totals over some containers. They move only in <see cref="calculateChgProperties"/>, which sums up anew what
/// changed; a container reports to one manager at a time.
/// </summary>
public class PropertyMgr<TType> where TType : struct, Enum
{
    readonly long[] _totals = new long[PropertyContainer<TType>.Count];
    readonly PropertyChgRecorder _changes = new(PropertyContainer<TType>.Count);
    readonly List<PropertyContainer<TType>> _containers = [];

    /// <summary>Told of each total that moved.</summary>
    public Action<TType, long>? propertyChgDelegate { get; set; }

    public void regPropertyContainer(PropertyContainer<TType> container)
    {
        if (_containers.Contains(container))
            return;
        _containers.Add(container);
        container.Changes = _changes;
    }

    /// <summary>Sums up everything, and tells nobody.</summary>
    public void initProperties()
    {
        for (var i = 0; i < _totals.Length; i++)
            _totals[i] = Sum(i);
    }

    public void calculateChgProperties()
    {
        while (_changes.TryTake(out var type))
        {
            var sum = Sum(type);
            if (_totals[type] == sum)
                continue;
            _totals[type] = sum;
            propertyChgDelegate?.Invoke(Unsafe.BitCast<int, TType>(type), sum);
        }
    }

    /// <summary>The sum as of the last pass.</summary>
    public long getValue(TType type) => _totals[Unsafe.BitCast<TType, int>(type)];

    public override string ToString() => string.Join('\n', Enum.GetValues<TType>().Select(type => $"{type}:{getValue(type)}"));

    long Sum(int type)
    {
        var sum = 0L;
        foreach (var container in _containers)
            sum += container.getValue(type);
        return sum;
    }
}

public sealed class PropertyMgr : PropertyMgr<EZRPropertyType>;
public sealed class BasicPropertyMgr : PropertyMgr<EBasicAttr>;
public sealed class HeroPropertyMgr : PropertyMgr<EHeroAttr>;
public sealed class PlayerPropertyMgr : PropertyMgr<EPlayerPropertyType>;
public sealed class TeamPropertyMgr : PropertyMgr<EZRTeamPropertyType>;
public sealed class PTBCampPropertyMgr : PropertyMgr<EPTBCampPropertyType>;
