/*
 * Brings server rows of players, alliances, alliance members and boss kills into one shape, so
 * that a single rank list can show them all. Each public constructor passes place, id, name and
 * points to the private one, then adds the icon or gear that its source offers. Afterwards only
 * the shown text and the icon can be replaced.
 */
namespace Client.Features.Rankings;

public interface _IRankListItemData
{
    int rank { get; }

    /// <summary>Of a player, or of an alliance.</summary>
    long cid { get; }

    string name { get; }

    /// <summary>The score as it is shown.</summary>
    string value { get; }

    long score { get; }
    GSpriteIndex? icon { get; }
    long gearId { get; }
    long gearLevel { get; }
}

/// <summary>A row of a rank list.</summary>
public sealed class CommonRankInfo : _IRankListItemData
{
    public CommonRankInfo(Common_PlayerRankItem item) : this(item.rank, item.cid, item.playerName, item.score)
    {
        gearId = item.gearId;
        gearLevel = item.gearLvl;
        exData = item.exData;
    }

    public CommonRankInfo(Common_GuildRankItem item) : this(item.rank, item.guildId, item.guildName, item.score) =>
        icon = GRefdataCoreMgr.instance.allianceFlagRefCore.getRef(item.guildIcon)?.icon;

    public CommonRankInfo(Common_GuildRankMember member, int place) : this(place, member.cid, member.playerName, member.score)
    {
        // A member whose position has no row gets neither icon nor gear; gearId then stays 0, for
        // which the list cell hides the gear.
        if (GRefdataCoreMgr.instance.alliancePositionRefCore.getRef(member.positon) is { } position)
        {
            icon = position.position_icon;
            gearId = member.gearId;
            gearLevel = member.gearLvl;
        }
    }

    public CommonRankInfo(Common_WorldBossKillLog kill, int place) : this(place, kill.killerCid, kill.killerName, kill.killTimeSec)
    {
        // Replaces the text from the private constructor with plain digits: a killTimeSec of 12345
        // reads "12345".
        value = $"{score}";
        icon = ZRGCommon.getItemIcon(EItemType.PET_CARD, kill.petId);
    }

    CommonRankInfo(int place, long id, string who, long points)
    {
        value = points.ToLargeString();
        rank = place;
        cid = id;
        name = who;
        score = points;
    }

    public int rank { get; }
    public long cid { get; }
    public string name { get; }
    public long score { get; }
    public string value { get; private set; }
    public GSpriteIndex? icon { get; private set; }
    public long gearId { get; }
    public long gearLevel { get; }

    /// <summary>Only the feature that owns the list can read it.</summary>
    public byte[]? exData { get; }

    /// <summary>
    /// Leaves score alone, so a list shown with isShowOriginScore still prints the old number.
    /// </summary>
    public void setValue(string text) => value = text;
    public void setIcon(GSpriteIndex? sprite) => icon = sprite;
}
