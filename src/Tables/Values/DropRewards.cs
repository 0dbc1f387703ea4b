/*
 * Builds groups of rewards, a drop type with its items, from two layouts. In the first, one text
 * holds everything: readRewardInfo cuts it at "|" and hands what follows the drop type to
 * PTBRewardItemInfo. In the second, ids, counts and parameters come in separate texts, which
 * RewardNumbers.Read parses into its subclasses; readRewardItemInfo then joins the three lists by
 * position, once Fits has confirmed that they match. A wrong group makes the whole result null,
 * while a wrong item is just left out.
 */
using System.Globalization;

namespace Tables;

/// <summary>Items that are drawn together, each by its chance or its weight.</summary>
public sealed class PTBRewardInfo
{
    public ERewardDropType reward_drop_type;
    public List<PTBRewardItemInfo> reward_info_list = [];

    /// <summary>
    /// Turns the null of a failed read into an empty list; a caller that must tell failure apart
    /// needs readRewardInfo.
    /// </summary>
    public static List<PTBRewardInfo> MakeListFromString(ReadOnlySpan<char> text) => readRewardInfo(text) ?? [];

    /// <summary>Reads "PRO:1:2:3;4:5:6|WEI:7:8:9". Null, with a report, if one group is wrong.</summary>
    public static List<PTBRewardInfo>? readRewardInfo(ReadOnlySpan<char> text)
    {
        var list = new List<PTBRewardInfo>();
        foreach (var part in text.Split('|'))
        {
            var group = text[part];
            // The pattern sets colon when one is found, so it can be used after the if. For
            // "PRO:1:2:3;4:5:6" it is 3, which leaves "1:2:3;4:5:6" for the items. An empty text
            // counts as one group without a colon, so it is reported and gives null.
            if (group.IndexOf(':') is not (>= 0 and var colon))
            {
                Faults.Report($"reward info read error, info :{text}");
                return null;
            }
            list.Add(new PTBRewardInfo
            {
                reward_drop_type = Cell.Member<ERewardDropType>(group[..colon]),
                reward_info_list = PTBRewardItemInfo.readRewardItemInfo(group[(colon + 1)..]),
            });
        }
        return list;
    }

    /// <summary>
    /// Joins lists that name the items, their counts and their chances in the same order. Null, with a report, if they don't
    /// fit.
    /// </summary>
    public static List<PTBRewardInfo>? readRewardItemInfo(
        long id, List<uniformIDType>? idGroups, List<uniformNumType>? countGroups, List<uniformParameterType>? parameterGroups)
    {
        // The order of the tests matters: the group counts are compared first, so that the
        // indexing is in range, and Fits then ensures number lists of equal length, so that [j]
        // below is too. Ids "PRO:1:2", counts "PRO:5:6" and parameters "PRO:70:30" give item 1
        // with count 5 and drop_per 70, and item 2 with 6 and 30. Three empty lists give an empty
        // result without a report.
        if (idGroups != null && countGroups?.Count == idGroups.Count && parameterGroups?.Count == idGroups.Count
            && idGroups.Index().All(group => group.Item.Fits(countGroups[group.Index]) && group.Item.Fits(parameterGroups[group.Index])))
            return
            [
                .. idGroups.Select(
                    (group, i) =>
                        new PTBRewardInfo
                        {
                            reward_drop_type = group.reward_drop_type,
                            reward_info_list =
                            [
                                .. group.uniform_id_list.Select(
                                    (item, j) =>
                                        new PTBRewardItemInfo
                                        {
                                            uniform_id = item,
                                            uniform_count = countGroups[i].uniform_num_list[j],
                                            drop_per = parameterGroups[i].uniform_parameter_list[j],
                                        }),
                            ],
                        }),
            ];
        Faults.Report($"reward info read Error ,reward id is :{id}");
        return null;
    }
}

public sealed class PTBRewardItemInfo
{
    public long uniform_id;
    public long uniform_count;
    public long drop_per;

    /// <summary>Reads "1:2:3;4:5:6". What is wrong is reported and left out.</summary>
    public static List<PTBRewardItemInfo> readRewardItemInfo(ReadOnlySpan<char> text)
    {
        var list = new List<PTBRewardItemInfo>();
        // The fourth range takes any surplus, so in "1:2:3:9" the third part stays "3".
        Span<Range> parts = stackalloc Range[4];
        foreach (var part in text.Split(';'))
        {
            var item = text[part];
            if (item.Split(parts, ':') >= 3
                && Number(item[parts[0]], out var id)
                && Number(item[parts[1]], out var count)
                && Number(item[parts[2]], out var chance))
                list.Add(new PTBRewardItemInfo { uniform_id = id, uniform_count = count, drop_per = chance });
            else
                Faults.Report("RewardItemInfo init Error,check Data with RewardFrom!");
        }
        return list;

        static bool Number(ReadOnlySpan<char> text, out long number) => long.TryParse(text, CultureInfo.InvariantCulture, out number);
    }
}

/// <summary>One property of the items of each group, as in "PRO:1:2;WEI:3".</summary>
public abstract class RewardNumbers
{
    public ERewardDropType reward_drop_type;

    /// <summary>
    /// Must return the list itself, as Read adds the parsed numbers to it; they would be lost in a
    /// copy.
    /// </summary>
    protected abstract List<long> Numbers { get; }

    /// <summary>
    /// Compares the drop type and how many numbers there are, not the numbers, since the lists hold
    /// different properties of the same items.
    /// </summary>
    internal bool Fits(RewardNumbers other) => reward_drop_type == other.reward_drop_type && Numbers.Count == other.Numbers.Count;

    protected static List<T> Read<T>(ReadOnlySpan<char> text) where T : RewardNumbers, new()
    {
        var list = new List<T>();
        // Split yields one empty part for an empty text, which would be taken for a group.
        if (text.IsEmpty)
            return list;
        foreach (var part in text.Split(';'))
        {
            var group = text[part];
            var colon = group.IndexOf(':');
            // Without a colon the whole group is the drop type and the numbers come from an empty
            // text. "PRO:1:2" is cut at 3 into "PRO" and ":1:2", which keeps its leading colon.
            var numbers = new Parts(colon < 0 ? default : group[colon..]);
            var one = new T { reward_drop_type = Cell.Member<ERewardDropType>(colon < 0 ? group : group[..colon]) };
            one.Numbers.AddRange(numbers.Rest(Cell.Int64));
            list.Add(one);
        }
        return list;
    }
}

public sealed class uniformIDType : RewardNumbers
{
    public List<long> uniform_id_list = [];

    public static List<uniformIDType> readRewradUniformIDType(ReadOnlySpan<char> text) => Read<uniformIDType>(text);
    protected override List<long> Numbers => uniform_id_list;
}

public sealed class uniformNumType : RewardNumbers
{
    public List<long> uniform_num_list = [];

    public static List<uniformNumType> readRewradUniformNumType(ReadOnlySpan<char> text) => Read<uniformNumType>(text);
    protected override List<long> Numbers => uniform_num_list;
}

public sealed class uniformParameterType : RewardNumbers
{
    public List<long> uniform_parameter_list = [];

    public static List<uniformParameterType> readRewradUniformParameterType(ReadOnlySpan<char> text) => Read<uniformParameterType>(text);
    protected override List<long> Numbers => uniform_parameter_list;
}
