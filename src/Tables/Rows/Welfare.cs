/*
 * Defines sign-in rewards, the seven-day quests, month cards and the growth fund. Sign-in rows and
 * seven-day quests point to the reward table by key, while the growth fund lists its items in the
 * row. A seven-day quest names its main row, which holds the condition for unlocking; the quest
 * holds its own progress and the condition for completing it.
 */
namespace Tables;

[Table("sign_daily_reward", List = "signDailyRewardRefCore")]
public sealed partial class SignDailyRewardRefObj
{
    [Key] public long id;
    public ESignType signType;
    public GSpriteIndex sign_icon = new();
    [Ref("reward")] public long reward_id;
    [Text] public string sign_name = "";

    /// <summary>For the realm's draw; the rarest fortune is the best.</summary>
    public int weight;
}

[Table("sign_total_reward", List = "signTotalRewardRefCore")]
public sealed partial class SignTotalRewardRefObj
{
    [Key] public long id;
    public long sign_total_days;
    [Ref("reward")] public long reward_id;
    public GSpriteIndex reward_icon = new();
}

[Table("sevenday_landing_main", List = "sevenDayMainRefCore")]
public sealed partial class SevenDayLandingMainRefObj
{
    [Key] public long id;
    public GSpriteIndex spt_icon = new();
    public PlayerConditionGroupObj unlock_condition = new();
}

[Table("sevenday_landing_quests", List = "sevenDayQuestRefCore")]
public sealed partial class SevenDayLandingQuestsRefObj
{
    [Key] public long sub_id;
    /// <summary>
    /// A Ref without Parent, so the main row has no list of its quests: those of main row 3 are the
    /// rows of sevenDayQuestRefCore whose main_id is 3.
    /// </summary>
    [Ref("sevenday_landing_main")] public long main_id;
    public ESevenDayQuestType quest_type;
    [Text] public string name = "";
    public PlayerVariableGroupObj process_cur_num = new();
    public PlayerVariableGroupObj process_max_num = new();
    public List<PlayerEffectSerializeInfo> go_to = [];
    public PlayerConditionGroupObj complete_condition = new();
    [Ref("reward")] public long complete_reward_id;
}

[Table("month_card", List = "monthCardRefCore")]
public sealed partial class MonthCardRefObj
{
    [Key] public EMonthCardType card_type;
    [Text] public string name = "";
    public double price;
    public double bind_price;
    public long give_crystal_init;
    public long give_crystal_daily;
    public int day_cout;
    public long vip_exp;
}

[Table("growth_fund", List = "growthFundRefCore")]
public sealed partial class GrowthFundRefObj
{
    [Key] public long id;
    [Text] public string desc = "";
    /// <summary>
    /// A plain number, not a PlayerConditionGroupObj as in the seven-day tables, and one value for
    /// both reward lists: a free and a paid reward with different conditions need two rows.
    /// </summary>
    public long condition;
    public List<CommonCostItem> free_reward_item_list = [];
    public List<CommonCostItem> pay_reward_item_list = [];
}
