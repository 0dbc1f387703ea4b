using Client.Features.Chat;
using Client.Features.Consorts;

namespace Client.Features.Marriage;

/// <summary>A grown child of the player. Only its component changes one; for its deadlines see <see cref="AdultClock"/>.</summary>
public sealed class AdultInfo : _IGGUIWndHeadSelectGridItemShowable, _IConsortChildShowable
{
    /// <summary>By the number of the attribute.</summary>
    readonly long[] _attrs = new long[(int)EBasicAttr.CHM + 1];
    Common_AdultInfo _told = new();

    public long Id => _told.adultId;
    public long id => _told.adultId;
    public string Name => _told.adultName ?? "";
    public long TotalAttr => _told.totalAttr;
    public long GetTime => _told.birthTimeMs;
    public long MarryTime => _told.marryTime;
    public ChildTitleRefObj? ChildTitleRefObj { get; private set; }
    public ChildImageInfoRefObj? ChildImageInfoRefObj { get; private set; }
    public ConsortInfo? ConsortInfo => PlayerConsortComponent.instance.getConsortInfo(_told.consortId);

    public EAdultAllianceStatus EChildAllianceState => _told.MarriageStatus;
    public EAdultLoveWayEnum LoveType => _told.loveType;
    public long LoveTypeLeftTime { get; private set; }

    public EAdultProposeStatusEnum EAdultProposeStatusEnum { get; private set; }
    public long ProposeTime { get; private set; }
    public Common_AllianceTargetPlayerInfo? AllianceTargetPlayerInfo => _told.proposePlayerInfo;

    /// <summary>It has made a proposal that is still open.</summary>
    public bool IsProposing => EAdultProposeStatusEnum is EAdultProposeStatusEnum.ASSIGN_PROPOSE or EAdultProposeStatusEnum.SERVER_PROPOSE;

    /// <summary>The same as the server last told it: its answer may come after the time is up.</summary>
    public bool HasAsked => _told.proposeStatus is EAdultProposeStatusEnum.ASSIGN_PROPOSE or EAdultProposeStatusEnum.SERVER_PROPOSE;

    /// <summary>The partner, who comes apart from the child's own record.</summary>
    public AdultTargetInfo? AdultTargetInfo { get; private set; }

    /// <summary>The partner has been asked for.</summary>
    public bool IsUpdateTarget { get; set; }

    public List<AdultTargetInfo>? FullServerMarryList { get; private set; }
    public long FullServerMarryLeftTime { get; private set; }

    /// <summary>Where its parent comes from.</summary>
    public TribeRefObj? TribeInfo => ConsortInfo is { } parent ? GRefdataCoreMgr.instance.TribeOfConsort(parent.id) : null;

    public EConsortChildType childType =>
        EChildAllianceState == EAdultAllianceStatus.MARRIED ? EConsortChildType.ADULT_MARRIED : EConsortChildType.ADULT_UNMARRIED;
    public long curlevel => 0;
    public long maxlevel => 0;
    public string title => Text(ChildTitleRefObj?.title_name ?? "");
    public string marriagePlayerName => AdultTargetInfo?.PlayerName ?? "";

    public static int sortByAttrValue(AdultInfo a, AdultInfo b) => b.TotalAttr.CompareTo(a.TotalAttr);

    /// <summary>
    /// The order of the lists, for two of one status: proposals first among the single, last among those in love, and the
    /// latest wedding first.
    /// </summary>
    public static int sortAdult(AdultInfo a, AdultInfo b) => b.Standing.CompareTo(a.Standing);

    (long, long, long, long) Standing =>
        EChildAllianceState == EAdultAllianceStatus.MARRIED
            ? (MarryTime, 0, 0, 0)
            : (
                (int)EAdultProposeStatusEnum * (EChildAllianceState == EAdultAllianceStatus.LOVE ? -1 : 1),
                ChildTitleRefObj?.require_attr_num ?? 0,
                TotalAttr,
                GetTime);

    public string getName() => Name;
    public GSpriteIndex? getHeadIcon() => ChildImageInfoRefObj?.child_icon;
    public string getTitleAndName() => Text("#1_adult_title_and_name", new PlainText(title), ChatHelpers.Quoted(Name));
    public long getAdultAttr(EBasicAttr attr) => _attrs.ElementAtOrDefault((int)attr);
    public AdultShare ToShare() =>
        new(new(Id, Name, TotalAttr, _told.imgId, _told.titleId, _told.consortId, ConsortInfo?.Intimacy ?? 0, default, 0, 0, 0));

    public EAdultLoveWayEnum getTargetLoveWay() => LoveType switch
    {
        EAdultLoveWayEnum.FREELOVE => EAdultLoveWayEnum.ARRANGELOVE,
        EAdultLoveWayEnum.ARRANGELOVE => EAdultLoveWayEnum.FREELOVE,
        _ => EAdultLoveWayEnum.NONE
    };

    /// <summary>Forgets the candidates, and with a new status the partner.</summary>
    public void UpdateBaseInfo(Common_AdultInfo told)
    {
        if (told.MarriageStatus != EChildAllianceState)
        {
            IsUpdateTarget = false;
            AdultTargetInfo = null;
        }
        _told = told;
        EAdultProposeStatusEnum = told.proposeStatus;
        FullServerMarryList = null;
        ChildTitleRefObj = GRefdataCoreMgr.instance.childTitleRefCore.getRef(told.titleId);
        ChildImageInfoRefObj = GRefdataCoreMgr.instance.childImageInfoRefCore.getRef(told.imgId);
        LoveTypeLeftTime = AdultClock.In(told.allianceWayCD);
        FullServerMarryLeftTime = AdultClock.In(told.allianceCD);
        ProposeTime = AdultClock.SafelyIn(told.valityTime);
        setAttr(told.heroAttrs);
    }

    public void setAttr(List<long>? attrs)
    {
        for (var at = 1; at < _attrs.Length && at < attrs?.Count; at++)
            _attrs[at] = attrs[at];
    }

    public void UpdateTargetInfo(Common_AdultAllianceInfo told) => (AdultTargetInfo ??= new()).updateInfo(told);
    public void UpdateFullServerList(List<Common_AdultAllianceInfo> told) =>
        FullServerMarryList = told.ConvertAll(static one => new AdultTargetInfo(one));
    public void SetAdultProposeTimeDone() => EAdultProposeStatusEnum = EAdultProposeStatusEnum.NO_PROPOSE;
}

/// <summary>A married child whose family can be asked to a banquet.</summary>
public sealed record MarriageApplyInfo(AdultInfo adultInfo, bool isOnline, long dinnerId);

/// <summary>A married child, with what a banquet knows of its partner's parent.</summary>
public sealed record MarriagePlayer(AdultInfo adultInfo, bool isOnline, long allianceId, string allianceName)
{
    public MarriagePlayer(AdultInfo adultInfo, GS2GC_022_021_MarriagedPlayerInfo playerInfo)
        : this(adultInfo, playerInfo.online, playerInfo.allianceId, playerInfo.allianceName) { }
}
