namespace Client.Features.Consorts;

/// <summary>What an evening has brought. The server has given it all; it is only to be told.</summary>
public sealed record ConsortSleepInfo(
    long consortId, long addIntimacy, List<long>? addExpList, List<Common_ItemInfo>? itemList, Common_ChildBirth? childBirth)
{
    bool _isTold;

    public ConsortSleepInfo(long consortId, long addIntimacy, long addExp) : this(consortId, addIntimacy, [addExp], [], new()) { }

    public Common_EventMiracle? miracleInfo { get; init; }

    /// <summary>A miracle's experience comes in equal shares after that of the call.</summary>
    public static ConsortSleepInfo Of(GS2GC_008_004_RetCallRandom call)
    {
        var shares = call.eventMiracle is { miracleId: not 0, multi: > 0 and var multi, value: [var extra, ..] }
            ? Enumerable.Repeat(extra / multi, multi)
            : [];
        return new(call.consortId, 0, [call.addExp, .. shares], null, call.childBirth);
    }

    public static ConsortSleepInfo Of(GS2GC_008_006_RetInvite answer) =>
        new(answer.consortId, answer.addIntimacy, [answer.addExp], answer.itemList, answer.childBirth);

    /// <summary>Once, wherever the player is by then.</summary>
    /// <param name="afterBirth">Comes only if there is a newborn to see.</param>
    public void Tell(Action? afterBirth = null)
    {
        if (_isTold)
            return;
        _isTold = true;
        if (miracleInfo is { } miracle && new EventMiracleInfo(miracle).LevelRef is { } level)
            GUIAddSceneGlobalSfx.instance.playSfx(level.effect_sfx_id);
        foreach (var exp in addExpList?.Where(static exp => exp > 0) ?? [])
            ConsortGains.Tell("#1_add_consort_exp", exp);
        if (addIntimacy != 0)
            ConsortGains.Tell("#1_add_consort_intimacy", addIntimacy);
        foreach (var item in itemList ?? [])
            GUIAddSceneGainTips.instance.showTip(ZRGCommon.getItemIcon((EItemType)item.itemType, item.subId), item.count);
        // Whoever is born has the player's eyes first, and the gains follow.
        ConsortFamily.ShowBirths([childBirth?.id ?? 0], afterBirth);
    }
}

/// <summary>One line of the result of a one-key call.</summary>
public sealed record ConsortVisitData(ConsortInfo consortInfo, long addExp, Common_EventMiracle? eventMiracle)
{
    public bool HasMiracle => eventMiracle is { miracleId: not 0 };

    /// <summary>A line for each call, without consorts whom the roster doesn't know.</summary>
    public static List<ConsortVisitData> Of(GS2GC_008_005_RetCallAkey calls) =>
    [
        .. from call in calls.consortRet
        let consort = PlayerConsortComponent.instance.getConsortInfo(call.consortId) where consort != null
        select new ConsortVisitData(consort, call.addExp + call.extraExp, call.eventMiracle),
    ];
}

/// <summary>A rank, with how many hold it.</summary>
public sealed record ConsortPosHaloData(ConsortPosRefObj consortPosRefObj, int consortcount)
{
    public long id => consortPosRefObj.id;
    public long actualAddition => (long)consortcount * consortPosRefObj.halo_value;

    /// <summary>In the order of the table.</summary>
    public static List<ConsortPosHaloData> All() =>
        GRefdataCoreMgr.instance.consortPosRefCore.refList.ConvertAll(static rank => new ConsortPosHaloData(
            rank,
            PlayerConsortComponent.instance.getConsortCountByPosId(rank.id)));
}

/// <summary>The controls that show a speciality, for lists of them.</summary>
public sealed class ConsortSpecMono
{
    public Label? txtSpec;
    public Image? imgSpec;
}
