namespace Client.Features.Courtyard;

/// <summary>A built place, with the activity that it offers or holds.</summary>
public sealed class ConsortYardPlaceInfo
{
    Common_ConsortYardPlace _told = new();

    public ConsortYardPlaceInfo(Common_ConsortYardPlace place) => setData(place);

    public long placeId => _told.placeId;
    public long activityId => _told.activityId;
    public List<Common_CyActivityConsort> consortInfoList => _told.consortInfoList;
    public Common_CyActivityOtherConsortConfer? otherConsortConfer => _told.otherConsortConfer;
    public long activityEndTimeMs { get; private set; }
    public ConsortYardPlaceRefObj? placeRef { get; private set; }
    public ConsortYardActivityRefObj? activityRef { get; private set; }
    public ConsortYardQualityRefObj? qualityRef { get; private set; }

    /// <summary>Always the same one, so that labels follow when the server moves the end.</summary>
    public Deadline Countdown { get; } = new();

    /// <summary>A running activity is done when its countdown is, though nobody is told.</summary>
    public EConsortActivityStatus status =>
        _told is { status: EConsortActivityStatus.DONING, remainMs: > 0 } && Countdown.IsOver ? EConsortActivityStatus.DONE : _told.status;

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public void setData(Common_ConsortYardPlace? place)
    {
        if (place == null)
            return;
        _told = place;
        activityEndTimeMs = QXGame.instance.ServerTimeMs + place.remainMs;
        placeRef = Tables.consortYardPlaceRefCore.Expect(placeId, "妃子庭院场所配置不存在，id ： ");
        activityRef = Tables.consortYardActivityRefCore.Expect(activityId, "妃子庭院活动配置不存在，id ： ");
        qualityRef = activityRef == null ? null : Tables.consortYardQualityRefCore.Expect(activityRef.quality, "妃子庭院品质配置不存在，id ： ");
        Countdown.StartWhole(place.remainMs);
    }

    /// <summary>The multiplier.</summary>
    public int getSpecRate() => Tables.YardMultiplier(Tables.YardRate(activityRef, consortInfoList, otherConsortConfer));
}
