/*
 * Keeps, per account, whether the match maker has greeted the player and which consorts were
 * already hinted at, both valid for one day. The setters go through Change, which drops the state
 * of another day before it applies the new entry and saves. The two overrides turn the state into
 * one line of text and back.
 */
using System.Globalization;

namespace Client.Features.Visits;

/// <summary>What the match maker has said to an account today, on this device.</summary>
public sealed class VisitMatchMakerSetting(long accountId) : _AKVBasicSettingInfo($"{accountId}_cache_visit_match_maker_setting")
{
    const char Split = '_', IDSplit = ':';

    string _day = Today;
    List<long> _hinted = [];

    public bool isEnterVisitMet { get; private set; }

    /// <summary>The D is a letter of the stored text.</summary>
    static string Today => TimeUtil.Now.ToString("yyyyMM'D'dd", CultureInfo.InvariantCulture);

    public bool isConsortHasShowed(long consortId) => _hinted.Contains(consortId);
    public void setConsortShowed(long consortId) => Change(() => _hinted = [.. _hinted.Union([consortId])]);
    public void setEnterVisitMet() => Change(() => isEnterVisitMet = true);

    /// <summary>
    /// Writes day, flag and ids, as in day_1_12:40. Without ids the text would end in a separator,
    /// which TrimEnd cuts to day_1.
    /// </summary>
    protected override string _makeSettingStr() =>
        $"{Today}{Split}{(isEnterVisitMet ? 1 : 0)}{Split}{string.Join(IDSplit, _hinted)}".TrimEnd(Split);

    protected override void _initSettingStr(string text)
    {
        if (text.Split(Split, StringSplitOptions.RemoveEmptyEntries) is not [var day, var greeted, .. var rest])
            return;
        _day = day;
        // Text from another day leaves the flag and the list untouched, and the old _day makes the
        // next Change start afresh.
        if (_day != Today)
            return;
        try
        {
            isEnterVisitMet = Number(greeted) != 0;
            _hinted = [.. rest.Take(1).SelectMany(static ids => ids.Split(IDSplit, StringSplitOptions.RemoveEmptyEntries)).Select(Number)];
        }
        catch (Exception fault) when (fault is FormatException or OverflowException)
        {
            KVLog.Error($"结缘红娘提示的妃子列表的相关本地存储 反序列化失败:{text};/n Exception:{fault}");
        }

        static long Number(string digits) => long.Parse(digits, CultureInfo.InvariantCulture);
    }

    void Change(Action change)
    {
        // The reset must come before the change, or it would wipe the new entry too.
        if (_day != Today)
        {
            _day = Today;
            _hinted = [];
            isEnterVisitMet = false;
        }
        change();
        saveSetting();
    }
}
