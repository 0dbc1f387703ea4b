namespace Client.Core;

public interface _IPTBRndItem
{
    /// <summary>In parts of 10000; 0 for an item that shares what the others leave.</summary>
    int rndChance { get; }
}

public interface _IPTBRndMaker
{
    /// <returns>From 0 to below the range.</returns>
    int Random(int range, long timeline);
}

/// <summary>Picks an item by its chance, with the caller's random numbers.</summary>
public abstract class _ATPTBRndController<T> where T : class, _IPTBRndItem
{
    readonly List<T> _withChance = [];
    readonly List<T> _without = [];

    /// <summary>The answer where nothing can be picked.</summary>
    protected abstract T defaultValue { get; }

    public void addItem(T? item)
    {
        if (item != null)
            (item.rndChance < 1 ? _without : _withChance).Add(item);
    }

    public T getRndItem(_IPTBRndMaker? rndMaker, long timeline)
    {
        if (rndMaker == null)
            return defaultValue;
        if (_withChance.Count > 0)
        {
            var draw = rndMaker.Random(10000, timeline);
            foreach (var item in _withChance)
            {
                draw -= item.rndChance;
                if (draw < 0)
                    return item;
            }
        }
        return _without.Count > 0 ? _without[rndMaker.Random(_without.Count, timeline)] : defaultValue;
    }
}
