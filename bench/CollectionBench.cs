/*
 * Compares ways to find a number among ten, then ways to add up ten million. The methods of a
 * class give equal results for the same data, and they return them so that the work is not
 * optimized away.
 */
using BenchmarkDotNet.Attributes;
using Client.Core;

namespace Bench;

/// <summary>Where a list is small enough that searching it beats a map.</summary>
public class DictionaryVSList
{
    const int DataCount = 10;

    readonly List<int> _list = [.. Enumerable.Range(0, DataCount)];
    readonly Dictionary<int, int> _map = Enumerable.Range(0, DataCount).ToDictionary(static i => i);

    /// <summary>
    /// The first and the last element: the shortest and the longest search through the list.
    /// </summary>
    [Params(0, DataCount - 1)]
    public int Value { get; set; }

    /// <summary>
    /// The lambda reads a property of this object, so each call creates a delegate.
    /// </summary>
    [Benchmark]
    public int FindInt1() => _list.Find(item => item == Value);

    [Benchmark]
    public int FindInt2()
    {
        // The list holds 0 to 9 in order, so the index returned equals the value found.
        for (var i = 0; i < _list.Count; i++)
            if (_list[i] == Value)
                return i;
        return -1;
    }

    [Benchmark(Baseline = true)]
    public int FindInt3() => _map[Value];
}

/// <summary>What the ways through a long list cost.</summary>
public class For_Foreach
{
    readonly List<int> _list = [.. Enumerable.Range(0, 10_000_000)];

    [Benchmark(Baseline = true)]
    public long ForLoop()
    {
        var sum = 0L;
        for (var i = 0; i < _list.Count; i++)
            sum += _list[i];
        return sum;
    }

    [Benchmark]
    public long ForeachLoop()
    {
        var sum = 0L;
        foreach (var item in _list)
            sum += item;
        return sum;
    }

    [Benchmark]
    public long ForEachAction()
    {
        var sum = 0L;
        // The lambda captures sum, which therefore lives in an object on the heap instead of a
        // plain local.
        _list.ForEach((_, item) => sum += item);
        return sum;
    }
}
