namespace Client.Player;

/// <summary>
/// Makes a number or flag of a component the count of a badge: <c>[Badge(10040, WinMsgType.ON_ADD_MAIL)] int Unread => ...</c>.
/// It is read when the component has loaded, at each of the messages, and at <c>RefreshBadges</c>.
/// </summary>
/// <param name="id">Of the table "red".</param>
[AttributeUsage(AttributeTargets.Property, AllowMultiple = true)]
public sealed class BadgeAttribute(long id, params WinMsgType[] messages) : Attribute
{
    public long Id => id;
    public WinMsgType[] Messages => messages;
}
