using Client.Features.Chat;
using Client.Features.Consorts;

namespace Client.Features.Children;

/// <summary>A child of the player, with the rows that the server's values point to. Only its component changes one.</summary>
public sealed class ChildInfo : _IGGUIWndHeadSelectGridItemShowable, _IConsortChildShowable
{
    /// <summary>In place of a time that is left.</summary>
    public const int NoCountdown = -1;

    Common_Child _told = new();

    public long id => _told.id;
    public long ChildId => _told.id;
    public string Name => _told.name ?? "";
    public long GainTimeMs => _told.gainTimeMs;
    public long ChildExp => _told.exp;
    public long TotalAttr => _told.totalAttr;
    public EBasicAttr SpecialAttr => (EBasicAttr)_told.specialAttrKey;
    public int Vitality => _told.vitality;

    /// <summary>Seconds, despite its name, from the last record to the next heart.</summary>
    public float LeftMs { get; private set; } = NoCountdown;

    /// <summary>The same moment on the real clock.</summary>
    public double CountdownTime { get; private set; }

    /// <summary>The server has been asked for the next countdown.</summary>
    public bool IsReqTime { get; set; }

    public ConsortInfo? MotherInfo => PlayerConsortComponent.instance.getConsortInfo(_told.consortId);
    public ChildImageInfoRefObj? ChildImageInfoRefObj { get; private set; }
    public ChildTalentRefObj? ChildTalentRefObj { get; private set; }
    public ChildPeriodRefObj? ChildPeriodRefObj { get; private set; }
    public ChildStateRefObj? ChildStateRefObj { get; private set; }
    public ChildLevelRefObj? CurChildLevelRef { get; private set; }

    /// <summary>At the top of the ladder the current one.</summary>
    public ChildLevelRefObj? NextChildLevelRef { get; private set; }

    public EChildPeriod Period => ChildPeriodRefObj?.period_enum ?? EChildPeriod.NONE;
    public EChildSexType Sex => ChildImageInfoRefObj?.sex ?? EChildSexType.BOY;
    public bool IsAtLimit => CurChildLevelRef != null && CurChildLevelRef.level == ChildTalentRefObj?.level_limit;

    /// <summary>It has a name and isn't grown yet.</summary>
    public bool IsPupil => Name != "" && Period is not (EChildPeriod.ADULT or EChildPeriod.INVESTITURE);

    public EConsortChildType childType => EConsortChildType.CHILD;
    public long curlevel => CurChildLevelRef?.level ?? 0;
    public long maxlevel => ChildTalentRefObj?.level_limit ?? 0;
    public string title => "";
    public string marriagePlayerName => "";

    static GRefdataCoreMgr Tables => GRefdataCoreMgr.instance;

    public static int sortByGetTime(ChildInfo a, ChildInfo b) => a.GainTimeMs.CompareTo(b.GainTimeMs);
    public static int sortByAttrValueDscending(ChildInfo a, ChildInfo b) => b.TotalAttr.CompareTo(a.TotalAttr);

    /// <summary>Who or whose talent is unknown comes last.</summary>
    public static int sortByGetTalent(ChildInfo? a, ChildInfo? b) =>
        (a?.ChildTalentRefObj?.id ?? long.MaxValue).CompareTo(b?.ChildTalentRefObj?.id ?? long.MaxValue);

    /// <summary>The key of something that a child says on that occasion; empty if it has nothing to say.</summary>
    /// <param name="period">Null for any.</param>
    public static string ChatLine(EChildPeriod? period, EChildSexType sex, EChildTrainType occasion) =>
        Tables.childChatRefCore.refList
            .Find(row => row.period_enum == (period ?? row.period_enum) && row.sex == sex && row.train_id == occasion)
            ?.chat_list.GetRandomItem()
        ?? "";

    public GSpriteIndex? getHeadIcon() => ChildImageInfoRefObj?.child_icon;
    public string getName() => Name;
    public bool isUpgradeLevel() => ChildExp >= NextChildLevelRef?.need_exp;
    public bool ChildCanRecovery() => Name != "" && Period != EChildPeriod.ADULT && Vitality < 1;
    public bool IsShowRed() => Vitality > 0 || Name == "" || Period == EChildPeriod.ADULT;
    public long getConsortAddition() =>
        Tables.ConsortBonus(
            PlayerConsortComponent.instance.consorts.Select(static one => one.CurConsortPosInfo.id),
            MotherInfo?.CurConsortLevelRef.level);
    public ChildShare ToShare() =>
        new(new(id, Name, curlevel, TotalAttr, _told.imgId, _told.talentId, _told.consortId, MotherInfo?.Intimacy ?? 0, (int)Period));

    public EChildTrainType getChildTrainType()
    {
        if (Name == "")
            return EChildTrainType.NAME;
        if (IsAtLimit)
            return EChildTrainType.WAIT_TITLE;
        return Vitality == 0 ? EChildTrainType.VITALITY_NOT_ENOUGH : EChildTrainType.WAIT_TRAIN;
    }

    /// <summary>The key of its line. NONE stands for its own state, and for its own age.</summary>
    public string getMessage(EChildTrainType trainType = EChildTrainType.NONE, EChildPeriod childPeriod = EChildPeriod.NONE) =>
        (trainType == EChildTrainType.NONE ? getChildTrainType() : trainType) switch
        {
            EChildTrainType.WAIT_TRAIN or EChildTrainType.VITALITY_NOT_ENOUGH => (
                Sex == EChildSexType.BOY ? ChildStateRefObj?.boy_say : ChildStateRefObj?.girl_say) ?? "",
            var occasion => ChatLine(childPeriod == EChildPeriod.NONE ? Period : childPeriod, Sex, occasion)
        };

    public void onUpdateChild(Common_Child told)
    {
        var age = ChildImageInfoRefObj?.period_enum ?? EChildPeriod.NONE;
        _told = told;
        if (Tables.childLevelRefCore.getRef(told.level) is { } level)
        {
            CurChildLevelRef = level;
            NextChildLevelRef = Tables.childLevelRefCore.refList.Find(row => row.level == level.level + 1) ?? level;
        }
        ChildStateRefObj = Tables.childStateRefCore.getRef(told.stateId);
        ChildImageInfoRefObj = Tables.childImageInfoRefCore.getRef(told.imgId);
        ChildTalentRefObj = Tables.childTalentRefCore.getRef(told.talentId);
        updateLeftMs(told.leftMs);
        if (ChildImageInfoRefObj is not { period_enum: var now })
            return;
        ChildPeriodRefObj = Tables.childPeriodRefCore.getRef((long)now);
        if (age != EChildPeriod.NONE && age != now)
            WinMsg.SendMsg(WinMsgType.ON_CHILD_PREIOD_CHANGE, this);
    }

    public void updateLeftMs(long leftMs)
    {
        LeftMs = leftMs == NoCountdown ? NoCountdown : leftMs / 1000f;
        CountdownTime = Time.Real + LeftMs;
    }
}
