/*
 * Stores a set of player ids together with the one banquet to which they belong, as a single
 * setting text per account. The subclasses only add a file name and public names for Add and Has.
 * For banquet 12 with players 5 and 7 the text is 12|5:7.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

/// <summary>Players whom this device remembers for as long as the player's banquet lasts.</summary>
public abstract class DinnerMemory(string file) : _AKVBasicSettingInfo(file)
{
    const char settingSplitDinnerId = '|', settingSplitCId = ':';

    List<long> _cids = [];
    long _dinnerId;

    /// <summary>
    /// 0 stands for no banquet being held; Add relies on this.
    /// </summary>
    static long HeldId => Dinners.isDinnerBeingHeld() ? Dinners.currentDinner!.id : 0;

    public void clear() => Keep(0, []);

    /// <summary>Whether the player is remembered, also when the banquet has ended and waits to be settled.</summary>
    protected bool Has(long cid) => _dinnerId == Dinners.currentDinner?.id && _cids.Contains(cid);

    protected void Add(long cid)
    {
        // Without a held banquet the old set is dropped and cid is not stored. If another banquet
        // is held than the stored one, a new set begins with cid alone.
        if (HeldId == 0)
            clear();
        else
            Keep(HeldId, HeldId == _dinnerId ? [.. _cids.Union([cid])] : [cid]);
    }

    protected override string _makeSettingStr() =>
        _dinnerId == 0 ? "" : $"{_dinnerId}{settingSplitDinnerId}{string.Join(settingSplitCId, _cids)}";

    protected override void _initSettingStr(string text)
    {
        try
        {
            if (text.Split(settingSplitDinnerId, StringSplitOptions.RemoveEmptyEntries) is [var id, .. var rest])
            {
                _dinnerId = long.Parse(id);
                _cids = [.. rest.Take(1).SelectMany(static ids => ids.Split(settingSplitCId)).Select(long.Parse)];
            }
        }
        catch (Exception fault) when (fault is FormatException or OverflowException)
        {
            // The id is set before the players are parsed, so a bad player id would otherwise
            // leave the new banquet with an old set.
            _dinnerId = 0;
            _cids = [];
        }
    }

    void Keep(long dinnerId, List<long> cids)
    {
        _dinnerId = dinnerId;
        _cids = cids;
        saveSetting();
    }
}

public sealed class DinnerFriendIsInvited(long account) : DinnerMemory($"{account}_cache_acctount_dinner_friend_invite_20190903")
{
    public void doInvitedFirend(long cId) => Add(cId);
    public bool isInvitedFirend(long cId) => Has(cId);
}

public sealed class DinnerJoinerRepay(long account) : DinnerMemory($"{account}_cache_acctount_dinner_joinner_repay_20191218")
{
    public void doRepayJoiner(long cId) => Add(cId);
    public bool isAlreadyRepayJoiner(long cId) => Has(cId);
}
