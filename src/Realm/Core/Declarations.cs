namespace Realm.Core;

/// <summary>
/// Declares a rule that hears news: <c>[On] internal static void Count(Player player, Deed deed)</c> runs within each
/// <c>player.Raise(new Deed(...))</c>, or when the time of a <c>player.At(ms, ...)</c> has come. News is any record; its
/// subject is a <see cref="Player"/>, a <see cref="Person"/> or the <see cref="LocalRealm"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnAttribute : Attribute;

/// <summary>
/// Declares a share of a sum: <c>[Adds] internal static long Bonus(Player player, EPlayerPropertyType type)</c> counts in
/// each <c>player.Sum(type)</c>. The question is known by its type, as news is.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AddsAttribute : Attribute;

/// <summary>
/// Declares a word for the driver and the console, which is the method's name. It takes the <see cref="LocalRealm"/> or a
/// <see cref="Player"/>, then its arguments as an effect does, and may return what there is to say.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CommandAttribute(string help) : Attribute
{
    public string Help => help;
}

/// <summary>
/// Declares why rules refuse: <c>[Reason] const int NotOn = 13010</c>. ./lint sees to it that the player is told, by the text
/// "#0_S2C_Error_13010". A parameter that is marked takes no other constants.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Parameter)]
public sealed class ReasonAttribute : Attribute;

/// <summary>The lists that are named here pay their prizes. ./lint looks for prizes of any other.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Method)]
public sealed class PaysAttribute : Attribute;

/// <summary>The currencies that are named here come to the player, though no table says so. ./lint follows the ways to them.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class GivesAttribute : Attribute;

/// <summary>What <see cref="OnAttribute"/> and <see cref="AddsAttribute"/> register.</summary>
public sealed record Hearer(Type Subject, Type News, Func<object, object, long> Hear);

/// <summary>What <see cref="CommandAttribute"/> registers.</summary>
public sealed record RealmCommand(
    string Word, string Usage, string Help, bool IsForPlayer, Func<LocalRealm, PlayerContext, string, string> Run);
