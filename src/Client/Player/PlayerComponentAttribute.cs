namespace Client.Player;

/// <summary>
/// Declares a part of the player: <c>[PlayerComponent(EPlayerCompType.RECORD, "recordComp", Ask =
/// typeof(GC2GS_002_030_ReqRecordList))]</c>.
/// <see cref="ZRPlayer"/> gets the property of that name, the class a static <c>instance</c> that is the current player's.
/// </summary>
/// <param name="after">What must have loaded before it asks for its own data.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PlayerComponentAttribute(EPlayerCompType type, string property, params EPlayerCompType[] after) : Attribute
{
    public EPlayerCompType Type => type;
    public string Property => property;
    public EPlayerCompType[] After => after;

    /// <summary>The request, without arguments, whose answer fills it. Without one it has nothing to load.</summary>
    public Type? Ask { get; set; }
}
