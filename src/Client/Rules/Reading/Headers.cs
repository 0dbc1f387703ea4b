/*
 * Shares the openings of error lines among the rule classes that name them in a HeaderAttribute,
 * such as AIValue in the AI triggers; they must stay constants, as attribute arguments can be
 * nothing else.
 */
namespace Client.Rules;

/// <summary>What several rule objects log before the faults of a formula.</summary>
static class Headers
{
    public const string Least = "v_rng_s:value_type:min(高级公式):max(高级公式) - 状态值的范围 min高级公式错误\u3000";
    public const string Most = "v_rng_s:value_type:min(高级公式):max(高级公式) - 状态值的范围 max高级公式错误\u3000";
    public const string Compare = "获取队伍资源数效果高级公式错误： ";
    public const string AIValue = "AI Trigger\u3000Chg\u3000Index高级公式错误：\u3000";
    public const string ABValue = "AB Trigger\u3000Chg\u3000Index高级公式错误：\u3000";
    public const string X = "summon 坐标X高级公式错误： ", Z = "summon 坐标Z高级公式错误： ";
}
