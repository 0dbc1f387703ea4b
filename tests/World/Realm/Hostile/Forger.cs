using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using Protocol;
using Tables;

namespace Tests;

/// <summary>
/// Fills requests that it knows nothing of. A field gets a number from a table, or from what the realm has told anybody,
/// whose name is like its own; or else what no window would send.
/// </summary>
sealed partial class Forger
{
    const int MostRemembered = 24;

    static readonly long[] s_numbers =
    [
        0, -1, -2, -1000, 1000, short.MaxValue, int.MaxValue, int.MinValue, (1L << 32) + 1, (1L << 62) + 1, -(1L << 62),
        long.MaxValue / 10 + 1, long.MaxValue / 50 + 1, long.MaxValue, long.MinValue,
    ];

    public static readonly string[] Typed =
    [
        "", " ", "\0", "a\nb", "{0}{", "<color=red>", "'; DROP TABLE value;--", "../..", "-1", "名字", "😀\u202e",
        new('x', 32_000),
    ];

    readonly Random _dice;
    readonly long[] _players;
    readonly OrderedDictionary<(string Owner, string Field), Source> _sources = [];
    readonly Dictionary<(Type, FieldInfo), (int Known, Source[] Best)> _likest = [];
    readonly Dictionary<Type, FieldInfo[]> _fields = [];
    readonly OrderedDictionary<Type, List<object>> _records = [];
    readonly Dictionary<Type, (int Known, Type[] Kin)> _kin = [];

    sealed record Source(HashSet<string> Owner, HashSet<string> Field, List<long> Numbers);

    public Forger(Random dice, GRefdataCoreMgr tables, params long[] players)
    {
        _dice = dice;
        _players = players;
        foreach (var table in tables.Loaded().Where(static table => table.Keys.Any()))
            SourceOf(table.Table, $"{table.Table}_id").Numbers.AddRange(table.Keys);
    }

    /// <summary>Remembers the numbers of a message.</summary>
    public void Learn(_IKVProtocolStructure message)
    {
        // A refusal only repeats what was asked.
        if (!Witness.IsError(message))
            Learn(message, $"{message.getMainOrder():000}");
    }

    /// <summary>A request that may well be granted.</summary>
    public _IKVProtocolStructure Guess(Type request) => (_IKVProtocolStructure)Record(request, request);

    /// <summary>A copy with one field spoilt.</summary>
    public _IKVProtocolStructure Spoil(_IKVProtocolStructure request) => (_IKVProtocolStructure)Spoilt(request, request.GetType());

    /// <param name="feature">The main order, which counts as one more word of a name.</param>
    void Learn(object message, string feature)
    {
        if (!_records.TryGetValue(message.GetType(), out var alike))
            _records[message.GetType()] = alike = [];
        Remember(alike, message);
        foreach (var field in FieldsOf(message.GetType()))
        {
            var value = field.GetValue(message);
            foreach (var one in value is IList list and not byte[] ? list.Cast<object>().Take(MostRemembered) : [value!])
                if (one is _IKVProtocolStructure)
                    Learn(one, feature);
                else if (one is int or long && Convert.ToInt64(one) is > 0 and var number)
                {
                    var source = SourceOf(message.GetType().Name, field.Name);
                    source.Owner.Add(feature);
                    Remember(source.Numbers, number);
                }
        }
    }

    static void Remember<T>(List<T> known, T one)
    {
        known.Remove(one);
        known.Insert(0, one);
        if (known.Count > MostRemembered)
            known.RemoveAt(MostRemembered);
    }

    FieldInfo[] FieldsOf(Type type)
    {
        if (!_fields.ContainsKey(type))
            _fields[type] = type.GetFields(BindingFlags.Public | BindingFlags.Instance);
        return _fields[type];
    }

    Source SourceOf(string owner, string field)
    {
        if (!_sources.ContainsKey((owner, field)))
            _sources[(owner, field)] = new(WordsOf(owner), WordsOf(field), []);
        return _sources[(owner, field)];
    }

    static HashSet<string> WordsOf(string name) =>
        [
            .. Word()
                .Matches(name)
                .Select(static word => word.Value.ToLowerInvariant().TrimEnd('s'))
                .Except(["req", "ret", "on", "common", "info", "list"]),
        ];

    [GeneratedRegex("[A-Z]?[a-z]+")]
    private static partial Regex Word();

    T Any<T>(IReadOnlyList<T> all) => all[_dice.Next(all.Count)];

    object Record(Type type, Type request)
    {
        var record = Activator.CreateInstance(type)!;
        // Fields that only fit together come from one record that has several of them.
        if (!_kin.TryGetValue(type, out var kin) || kin.Known != _records.Count)
            _kin[type] = kin = (
                _records.Count,
                [.. _records.Keys.Where(other => FieldsOf(type).Count(field => Twin(other, field) != null) > 1)]);
        var model = kin.Kin.Length > 0 && _dice.Next(2) == 0 ? Any(_records[Any(kin.Kin)]) : null;
        foreach (var field in FieldsOf(type))
            field.SetValue(
                record,
                (model == null ? null : Twin(model.GetType(), field)?.GetValue(model)) ?? Likely(field.FieldType, field, request));
        return record;
    }

    FieldInfo? Twin(Type other, FieldInfo field) =>
        field.FieldType.IsValueType ? Array.Find(FieldsOf(other), one => one.Name == field.Name && one.FieldType == field.FieldType) : null;

    object Likely(Type type, FieldInfo field, Type request) => type switch
    {
        _ when type == typeof(bool) => _dice.Next(2) == 0,
        _ when type == typeof(string) => field.Name.Contains("assword") ? "123456" : $"Wu{_dice.Next(1000)}",
        _ when type == typeof(byte[]) => BitConverter.GetBytes(_dice.NextInt64()),
        { IsEnum: true } => Any([.. Enum.GetValues(type).Cast<object>()]),
        { IsPrimitive: true } => Cut(LikelyNumber(field, request), type),
        _ when type == typeof(List<long>) && _dice.Next(2) == 0 => LikelySource(field, request).Take(Any([1, 4])).ToList(),
        { IsGenericType: true } => ListOf(
            type,
            Enumerable.Range(0, Any([1, 1, 4, 4, 2])).Select(_ => Likely(type.GenericTypeArguments[0], field, request)).Distinct()),
        _ => Record(type, request),
    };

    long LikelyNumber(FieldInfo field, Type request)
    {
        if (Regex.IsMatch(field.Name, "cid|playerId", RegexOptions.IgnoreCase) && _dice.Next(3) > 0)
            return _dice.Next(4) == 0 ? _players[0] : _players[^1];
        if (Witness.IsCount(field))
            return Any([1, 1, 2, 3]);
        if (_dice.Next(6) == 0)
            return _dice.Next(4);
        var numbers = LikelySource(field, request);
        return numbers[_dice.Next(1 + _dice.Next(numbers.Count))];
    }

    /// <summary>The first are the likeliest, among sources as among their numbers.</summary>
    List<long> LikelySource(FieldInfo field, Type request)
    {
        if (!_likest.TryGetValue((request, field), out var likest) || likest.Known != _sources.Count)
        {
            var own = WordsOf(field.Name);
            var asked = WordsOf(request.Name);
            asked.Add(request.Name.Split('_')[1]);
            _likest[(request, field)] = likest = (
                _sources.Count,
                [
                    .. _sources
                        .Values.OrderByDescending(source =>
                            3 * own.Count(source.Field.Contains)
                            + 2 * own.Count(source.Owner.Contains)
                            + 2 * asked.Count(source.Owner.Contains)
                            - source.Field.Count(word => !own.Contains(word))
                            - source.Owner.Count(word => !own.Contains(word) && !asked.Contains(word)) / 2.0)
                        .Take(8),
                ]);
        }
        return likest.Best[_dice.Next(1 + _dice.Next(likest.Best.Length))].Numbers;
    }

    object Spoilt(object record, Type request)
    {
        var copy = Activator.CreateInstance(record.GetType())!;
        var fields = FieldsOf(record.GetType());
        foreach (var one in fields)
            one.SetValue(copy, one.GetValue(record));
        if (fields.Length > 0 && Any(fields) is var field)
            field.SetValue(copy, Hostile(field.GetValue(record)!, request));
        return copy;
    }

    object Hostile(object value, Type request) => value switch
    {
        bool flag => !flag,
        string => Any(Typed),
        byte[] => Enumerable.Repeat((byte)_dice.Next(256), Any([0, 1, 40, 40_000])).ToArray(),
        IList { Count: 0 } => value,
        Enum => Enum.ToObject(value.GetType(), Any(s_numbers)),
        IList list => ListOf(value.GetType(), _dice.Next(4) switch
        {
            0 => [],
            1 => Enumerable.Repeat(list[0]!, Any([2, 4, 2000])),
            2 => [.. list.Cast<object>(), list[0]!],
            _ => [.. list.Cast<object>().Skip(1), Hostile(list[0]!, request)],
        }),
        _IKVProtocolStructure => Spoilt(value, request),
        _ => Cut(_dice.Next(8) == 0 ? Any(_players) : Any(s_numbers), value.GetType()),
    };

    static object Cut(long number, Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.Int32 => (int)Math.Clamp(number, int.MinValue, int.MaxValue),
        TypeCode.Int16 => (short)number,
        TypeCode.Byte => (byte)number,
        _ => Convert.ChangeType(number, type),
    };

    static IList ListOf(Type type, IEnumerable<object> items)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in items)
            list.Add(item);
        return list;
    }
}
