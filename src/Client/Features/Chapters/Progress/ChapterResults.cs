/*
 * Wraps the server's answers to a fight and to a push for the windows that show them. The base
 * class filters the items and wraps the miracle once, at construction, while the derived classes
 * read their numbers from the message they hold. Showing the miracle is a separate call, made by
 * whoever presents the result.
 */
namespace Client.Features.Chapters;

/// <summary>What a victory has brought.</summary>
public abstract class ChapterSpoils(List<Common_ItemInfo> items, Common_EventMiracle miracle)
{
    /// <summary>Only the kinds that windows show.</summary>
    public List<CommonItemData> itemList { get; } =
    [
        .. from item in items
        where GRefdataCoreMgr.instance.general?.show_itemtype_list.Contains((EItemType)item.itemType) == true
        select new CommonItemData(item),
    ];

    public EventMiracleInfo eventMiracleInfo { get; } = new(miracle);

    /// <returns>Whether there was one.</returns>
    public bool ShowMiracle()
    {
        if (!eventMiracleInfo.checkLegal())
            return false;
        // Without a level row only the effect is left out; the tip still appears.
        if (eventMiracleInfo.LevelRef is { } level)
            GUIAddSceneGlobalSfx.instance.playSfx(level.effect_sfx_id);
        GUIAddSceneGainTips.instance.showTip(Text("#1_battle_miracle_add", eventMiracleInfo.value));
        return true;
    }
}

public sealed class ChapterFightResultInfo(GS2GC_012_003_RetFight told) : ChapterSpoils(told.itemList, told.eventMiracle)
{
    /// <summary>Of a duel. An army has won while it has soldiers.</summary>
    public bool isWin => told.isWin;
    public long bossLife => told.bossLife;
    public long armyNum => told.armyNum;
    public long ourSoldierNum => told.ourSoldierNum;
}

public sealed class ChapterOneKeyPushResultInfo(GS2GC_012_005_RetAutoFight told) : ChapterSpoils(told.itemList, told.eventMiracle)
{
    /// <summary>
    /// Both are point ids; PushSpan turns them into a number of beaten armies.
    /// </summary>
    public long oldChapterPoint => told.oldChapterPoint;
    public long newChapterPoint => told.newChapterPoint;
    public long loseArmyNum => told.loseArmyNum;
}
