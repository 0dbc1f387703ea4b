namespace Tables;

// What rows answer beyond their columns.

partial class SimpleUnlockRefObj
{
    public bool isConditionEnable(PlayerContext context) =>
        context.Player.Value(EPlayerValueType.LVL) >= unlock_level && condition_info.IsEnable(context);
}

partial class PlayerFashionRefObj
{
    /// <param name="face">The face that the player has chosen.</param>
    public GActorIndex? getHeadActor(int face) => show_head.ElementAtOrDefault(face);
    public GSpriteIndex? getHeadPic(int face) => show_head_pic.ElementAtOrDefault(face);
}

partial class RewardRefObj
{
    /// <summary>Whether items of this kind are left out of what the reward shows.</summary>
    public static bool _isNeedFilter(EItemType kind) => kind == EItemType.NONE;
}

partial class ItemDefRefObj
{
    /// <summary>How many of <see cref="item"/> the player gets in its place.</summary>
    public long getCount(PlayerContext context) => count_formula.CalculateVariableResult(context);
}
