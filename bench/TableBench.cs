using System.Globalization;
using System.Runtime;
using System.Text;
using BenchmarkDotNet.Attributes;
using Client.Config;
using Engine;
using Tables;

namespace Bench;

/// <summary>
/// All tables from their packed bytes to rows, beside a plain split into cells that knows numbers from texts and nothing
/// else.
/// </summary>
public class TableBench
{
    readonly Dictionary<string, byte[]> _tables = [];

    [GlobalSetup]
    public void Setup()
    {
        var bundle = Bundle.Find(TableLoader.BundlePath)!;
        foreach (var name in bundle.Names)
            _tables[name] = bundle.Load<DataAsset>(name)!.Bytes;
        // The readers of so many tables are more code than the compiler gets through while a quick run warms up.
        long compiled;
        do
        {
            compiled = JitInfo.GetCompiledMethodCount();
            for (var i = 0; i < 300; i++)
                Read();
        }
        while (compiled != JitInfo.GetCompiledMethodCount());
        Console.WriteLine($"{_tables.Count} tables, {_tables.Values.Sum(static bytes => bytes.Length):#,0} bytes");
    }

    [Benchmark(Baseline = true)]
    public List<object[]> SplitAndParse()
    {
        var rows = new List<object[]>();
        foreach (var bytes in _tables.Values)
            foreach (var line in Encoding.UTF8.GetString(bytes).Split('\n'))
                rows.Add(Array.ConvertAll(line.Split('\t'), static cell =>
                    long.TryParse(cell, CultureInfo.InvariantCulture, out var number) ? (object)number : cell));
        return rows;
    }

    [Benchmark]
    public GRefdataCoreMgr Read()
    {
        var tables = new GRefdataCoreMgr();
        tables.ReadAll(name => _tables.GetValueOrDefault(name));
        return tables;
    }
}
