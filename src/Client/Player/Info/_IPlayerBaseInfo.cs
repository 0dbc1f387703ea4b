namespace Client.Player;

/// <summary>What windows show of any player. Features that aren't there leave their part empty.</summary>
public interface _IPlayerBaseInfo
{
    long cid { get; }
    int level { get; }
    int vipLevel { get; }
    string name { get; }

    /// <summary>Empty without an alliance.</summary>
    string allianceName => "";
    long allianceId => 0;
    long nationPower { get; }
    long strSum { get; }
    long intSum { get; }
    long polSum { get; }
    long chmSum { get; }

    /// <summary>Of all consorts.</summary>
    long intimacy => 0;
    long chapterPointId => 0;
    long chapterId => 0;
    int heroNum { get; }
    int consortNum { get; }
    long feats { get; }
}
