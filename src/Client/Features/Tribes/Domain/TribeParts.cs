/*
 * Models what surrounds a tribe: the area it lies in and the buildings it holds, plus a random
 * pick from a list of texts. An area is built with its tribes and links them back to itself, so
 * either can be reached from the other. Winning a tribe unlocks its area through setUnlock, and
 * gaining a building sets its level and unlock mark through TribeInfo.
 */
namespace Client.Features.Tribes;

/// <summary>A patch of the map with the tribes that live there.</summary>
public sealed class TribeAreaInfo
{
    readonly List<TribeInfo> _tribes = [];

    public TribeAreaInfo(TribeAreaRefObj row, List<TribeInfo> tribes)
    {
        refData = row;
        tribes.ForEach(addAreaTribeInfo);
    }

    public TribeAreaRefObj refData { get; }
    public long id => refData.id;
    public bool isUnlock { get; private set; }
    public bool isNeedPlayerUnlockAnim { get; private set; }
    public string name => Text(refData.area_name);
    public string desc => Text(refData.desc);
    public string unlockTip => Text(refData.unlock_tip);
    public GSpriteIndex icon => refData.spt_icon;
    public int tribeCount => _tribes.Count;
    public bool isAllTribeUnlock => _tribes.TrueForAll(static tribe => tribe.hasGot);

    /// <summary>
    /// Adding the same tribe twice has no effect, and a tribe that already belongs to an area keeps
    /// that one as its areaInfo.
    /// </summary>
    public void addAreaTribeInfo(TribeInfo tribe)
    {
        if (!_tribes.Contains(tribe))
            _tribes.Add(tribe);
        tribe.initAreaInfo(this);
    }

    /// <summary>Only the first call counts.</summary>
    public void setUnlock(bool needPlayUnlockAnim)
    {
        // An area opened by the login list was given false here, so a tribe won there later raises
        // no area animation.
        if (!isUnlock)
        {
            isUnlock = true;
            isNeedPlayerUnlockAnim = needPlayUnlockAnim;
        }
    }

    public void setUnlockAnimPlayed() => isNeedPlayerUnlockAnim = false;

    /// <summary>The tribe before the first one that is still to be won.</summary>
    public TribeInfo? findNextUnlockTribe() =>
        _tribes
            .Where(static tribe => !tribe.hasGot)
            .Select(static tribe => PlayerTribeComponent.instance.getTribeInfo(tribe.tribeRef.pre_tribe_id))
            .OfType<TribeInfo>()
            .FirstOrDefault();
}

/// <param name="index">Its place in the tribe's row, and in the template of the tribe's buildings.</param>
public sealed class TribeBuildingInfo(TribeBuildingRefObj row, int index, TribeInfo tribe)
{
    public long id => row.id;
    public int index { get; } = index;
    public long level { get; private set; }
    public bool isUnlock { get; private set; }
    public TribeBuildingRefObj refObj => row;
    public TribeInfo tribeInfo => tribe;
    public string name => Text(row.building_name);
    public GSpriteIndex icon => row.spt_icon;

    /// <summary>
    /// The id of another building leaves the level as it is.
    /// </summary>
    public void updateBuilding(long buildingId, long buildingLevel) => level = buildingId == id ? buildingLevel : level;
    public void setUnlock() => isUnlock = true;
    public long getValue(ETribeBuildingValueType valueType) => valueType == ETribeBuildingValueType.IS_UNLOCK && isUnlock ? 1 : 0;

    public override string ToString() => $"部族{tribe.id}的建筑, 建筑id:  {id}, 建筑下标:{index}, unlock:{isUnlock} ，level:{level} ";
}

public static class TribeExtension
{
    /// <summary>
    /// Null for a missing or empty list; otherwise Next yields an index from 0 to Count - 1.
    /// </summary>
    public static string? rndTextFromList(this List<string>? showTextList) =>
        showTextList is { Count: > 0 } ? showTextList[Random.Shared.Next(showTextList.Count)] : null;
}
