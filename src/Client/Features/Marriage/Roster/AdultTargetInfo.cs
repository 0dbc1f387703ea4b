using Client.Features.Chat;

namespace Client.Features.Marriage;

/// <summary>Another player's grown child: a partner, a candidate, or one that asks.</summary>
public sealed class AdultTargetInfo
{
    /// <summary>In place of the own child that is asked for.</summary>
    public const long AnyChild = -1;

    public AdultTargetInfo() { }
    public AdultTargetInfo(Common_AdultAllianceInfo told) => updateInfo(told);

    public AdultTargetInfo(ShareChatContent.AdultInfo told)
    {
        Id = told.id;
        Name = told.GivenName;
        TotalAttr = told.attrSum;
        ChildTitleRefObj = told.titleRef;
        ChildImageInfoRefObj = told.imageRef;
    }

    public long OurAdultId { get; private set; }
    public long Id { get; private set; }
    public string Name { get; private set; } = "";
    public long TotalAttr { get; private set; }
    public ChildTitleRefObj? ChildTitleRefObj { get; private set; }
    public ChildImageInfoRefObj? ChildImageInfoRefObj { get; private set; }

    /// <summary>When its proposal ends; see <see cref="AdultClock"/>.</summary>
    public long LeftTime { get; private set; }
    public long MarryTime { get; private set; }

    /// <summary>The player has said yes or no to its proposal.</summary>
    public bool IsAnswered { get; set; }

    // Of its parent.
    public string PlayerName { get; private set; } = "";
    public long playerCId { get; private set; }
    public GSpriteIndex? playerIconIndex { get; private set; }
    public GSpriteIndex? playerIconBgkIndex { get; private set; }
    public long mLNationPower { get; private set; }
    public int mIVipLevel { get; private set; }
    public long mLAllianceId { get; private set; }
    public string mSAllianceName { get; private set; } = "";

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public void updateInfo(Common_AdultAllianceInfo told)
    {
        Fill(
            told.adultId, told.targetAdultId, told.targetAdultName, told.tagetAdultAattrTotal,
            told.targetAdultTitleId, told.targetAdultImageId, told.targetCid, told.targetCName);
        MarryTime = told.marryTime;
        mLNationPower = told.nationPower;
        mIVipLevel = told.vipLvl;
        mLAllianceId = told.allianceId;
        mSAllianceName = told.allianceName ?? "";
        playerIconIndex = Tables.playerIconCore.getRef(told.targetIconId)?.spt_icon ?? playerIconIndex;
        playerIconBgkIndex = Tables.playerIconBgkCore.getRef(told.targetIconBgkId)?.spt_icon ?? playerIconBgkIndex;
    }

    public void updateInfo(Common_ToMeReqInfo told)
    {
        Fill(
            told.adultId, told.reqAdultId, told.reqAdultName, told.reqAdultAttrTotal,
            told.reqAdultTitleId, told.reqAdultImageId, told.reqCid, told.reqCName);
        LeftTime = AdultClock.In(told.reqTime);
    }

    void Fill(long ourId, long id, string? name, long attr, long titleId, long imageId, long cid, string? playerName)
    {
        OurAdultId = ourId;
        Id = id;
        Name = name ?? "";
        TotalAttr = attr;
        ChildTitleRefObj = Tables.childTitleRefCore.getRef(titleId);
        ChildImageInfoRefObj = Tables.childImageInfoRefCore.getRef(imageId);
        playerCId = cid;
        PlayerName = playerName ?? "";
    }
}

/// <summary>The deadlines of marriages are whole seconds of the real clock.</summary>
public static class AdultClock
{
    /// <summary>Where there is nothing to wait for, it has passed already.</summary>
    public static long In(long milliseconds) => milliseconds > 0 ? (long)Math.Ceiling(Time.Real + milliseconds / 1000.0) : 0;

    /// <summary>For deadlines of which the server is reminded: never before its own time is up.</summary>
    public static long SafelyIn(long milliseconds) => (long)(Math.Ceiling(milliseconds / 1000.0) + Math.Ceiling(Time.Real));

    public static long SecondsTo(long deadline) => deadline - (long)Time.Real;
}
