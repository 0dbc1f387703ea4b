/*
 * Keeps one account's small choices in an AsscountSettingData object and stores it as JSON. The
 * setters go through Set, which writes the field by reference and saves only when the value
 * differs. Choices that last a day are kept as the date they were made on, and their getters
 * compare it with Today, so they lapse without any clearing. _initSettingStr replaces the whole
 * object when stored text is read.
 */
using System.Globalization;
using System.Text.Json;

namespace Client.Login;

public enum ETribeLevyDetailTabType { ID, LEVEL, RESOURCE }

/// <summary>What an account has chosen on this device. The names are those of the file.</summary>
public sealed class AsscountSettingData
{
    public string ignoreCostFameOpenDialogueTipDate = AccountSetting.Never;
    public bool usingFastManageTribe, usingFastCallConsort, usingFastVisit;
    public bool allianceExploreInviteTip, allianceCampChgTip, allianceAttackInviteTip;
    public string ignoreCostApointVisit = AccountSetting.Never;
    public long visitBuildingIdNow;
    public bool arenaSeasonRankChange, tribeUsingTenHitLevelUp;
    public ETribeLevyDetailTabType tribeLevyDetailTabType;
    public bool isMainSidebarSpread;
    public string lastLoginTimeDate = AccountSetting.Never, ignoreChildLimitInvitation = AccountSetting.Never;
    public bool isCeremonyBuildingUnlock;
}

/// <summary>
/// Small choices of one account: tips that are silent for the rest of the day, switches that stay as they were left. Each
/// change is stored at once.
/// </summary>
public sealed class AccountSetting(long accountId) : _AKVBasicSettingInfo($"{accountId}_cache_acctount_setting_20190624")
{
    /// <summary>
    /// Has the form of Today but lies in the past, so a tip that was never silenced, or was
    /// switched on again, doesn't match.
    /// </summary>
    internal const string Never = "20110101";

    public AsscountSettingData settingData { get; private set; } = new();

    /// <summary>It is the account's first login of the day. Not stored.</summary>
    public bool isTodayFirstLogin { get; private set; }

    public string lastLoginTime => settingData.lastLoginTimeDate;
    /// <summary>
    /// True only on the day of the choice: one made at 23:59 has lapsed a minute later.
    /// </summary>
    public bool IgnoreCostFameOpenDialogueTip => settingData.ignoreCostFameOpenDialogueTipDate == Today;
    public bool IgnoreCostApointVisit => settingData.ignoreCostApointVisit == Today;
    public bool IgnoreChildLimitInvitation => settingData.ignoreChildLimitInvitation == Today;
    public long VisitBuildingIdNow => settingData.visitBuildingIdNow;

    /// <summary>
    /// The invariant culture keeps the Gregorian calendar whatever the device's language, so that
    /// stored dates stay comparable.
    /// </summary>
    static string Today => TimeUtil.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    /// <summary>The account logs in now.</summary>
    public void setlastLoginTime()
    {
        // Must come before the date is overwritten, or the comparison would always find today. A
        // second call on the same day gives false.
        isTodayFirstLogin = lastLoginTime != Today;
        Set(ref settingData.lastLoginTimeDate, Today);
    }

    public void setIgnoreCostFameOpenDialogueTip(bool isOn) => Set(ref settingData.ignoreCostFameOpenDialogueTipDate, isOn ? Today : Never);
    public void setIgnoreCostApointVisit(bool isOn) => Set(ref settingData.ignoreCostApointVisit, isOn ? Today : Never);
    public void setIgnoreChildLimitInvitation(bool isOn) => Set(ref settingData.ignoreChildLimitInvitation, isOn ? Today : Never);
    public void setVisitBuildingIdNow(long id) => Set(ref settingData.visitBuildingIdNow, id);
    public void setUsingFastManageTribe(bool isOn) => Set(ref settingData.usingFastManageTribe, isOn);
    public void setUsingFastCallConsort(bool isOn) => Set(ref settingData.usingFastCallConsort, isOn);
    public void setUsingFastVisit(bool isOn) => Set(ref settingData.usingFastVisit, isOn);
    public void setAllianceExploreInviteTip(bool isOn) => Set(ref settingData.allianceExploreInviteTip, isOn);
    public void setAllianceCampChgTip(bool isOn) => Set(ref settingData.allianceCampChgTip, isOn);
    public void setAllianceAttackInviteTip(bool isOn) => Set(ref settingData.allianceAttackInviteTip, isOn);
    public void setArenaSeasonRankChange(bool isOn) => Set(ref settingData.arenaSeasonRankChange, isOn);
    public void setTribeUsingTenHitLevelUp(bool isOn) => Set(ref settingData.tribeUsingTenHitLevelUp, isOn);
    /// <summary>
    /// The enum argument picks this overload, which stores the chosen tab and leaves the ten-hit
    /// switch alone.
    /// </summary>
    public void setTribeUsingTenHitLevelUp(ETribeLevyDetailTabType tab) => Set(ref settingData.tribeLevyDetailTabType, tab);
    public void setIsMainSidebarSpread(bool isOn) => Set(ref settingData.isMainSidebarSpread, isOn);
    public void setIsCeremonyBuildingUnlock(bool isOn) => Set(ref settingData.isCeremonyBuildingUnlock, isOn);

    /// <summary>
    /// System.Text.Json skips public fields unless its options include them, so writing and reading
    /// both need RecordJson.Options.
    /// </summary>
    protected override string _makeSettingStr() => JsonSerializer.Serialize(settingData, RecordJson.Options);

    protected override void _initSettingStr(string text)
    {
        try
        {
            // Empty text and a JSON null both keep the present object, so settingData doesn't
            // become null.
            settingData = (text == "" ? null : JsonSerializer.Deserialize<AsscountSettingData>(text, RecordJson.Options)) ?? settingData;
        }
        catch (JsonException)
        {
            // What can't be read leaves the defaults.
        }
    }

    void Set<T>(ref T field, T value)
    {
        // Strings compare by content, so a second login on the same day writes nothing.
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        saveSetting();
    }
}
