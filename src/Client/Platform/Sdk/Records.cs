/*
 * Gives the values that cross as JSON between the game and the platform's services their shape. A
 * property's name is part of that protocol, so renaming one changes the key that the other side
 * looks for. The services' interfaces take these records as arguments or give them as results.
 */
using System.Text.Json.Serialization;
using Client.Platform.Bridge;

namespace Client.Platform;

// What goes to the services and comes from them. The names are the keys, with a small first letter.

public sealed record AccountInfo(string? Password = null, string? Account = null)
{
    /// <summary>
    /// Leaves out the password, which a record's own text would show: an account "ann" gives
    /// "AccountInfo { Account = ann }".
    /// </summary>
    public override string ToString() => $"AccountInfo {{ Account = {Account} }}";
}

public sealed record QxMemory(string? UniqueMemory = null, string? TotalMemory = null);

/// <summary>Who asks for help.</summary>
public record StaffInfo
{
    /// <summary>
    /// These are fields, which System.Text.Json passes over unless its options include them.
    /// </summary>
    public string Uid = "", RoleName = "", RoleId = "", ServerId = "", Vip = "", Recharge = "", Language = "", Title = "", ShowId = "";
}

public sealed record FAQInfo : StaffInfo
{
    /// <summary>"1" where the pages lead on to a person.</summary>
    public string StaffFlag = "0";
}

/// <summary>
/// Without the attribute the key would be "oneWay". Its "property:" target is needed, as it would
/// otherwise land on the constructor's parameter.
/// </summary>
public sealed record GatewayRequestInfo(
    string? Body = null, Dictionary<string, string>? Header = null, string? ServicePath = null, string? HttpPath = null,
    [property: JsonPropertyName("isOneWay")] bool OneWay = false);

public sealed record GatewayRespondInfo(string? Body = null, Dictionary<string, string>? Header = null);

public sealed record RegionInfo(string? RegionName = null, int RegionId = 0);

public sealed record HttpRequestInfo(
    string? Url = null, string Method = "POST", Dictionary<string, string>? Header = null, string Body = "");

public sealed record HttpReturnInfo(Dictionary<string, string>? Header = null, string? Body = null);

public sealed record DownloadInfo(string? Url = null, string? FilePath = null, string? FileName = null);

public sealed record DownloadProgress(long current, long total);

/// <summary>
/// The small first letter of "reason" keeps the property from clashing with the nested type Reason.
/// </summary>
public sealed record DownloadError(DownloadError.Reason reason, string? info)
{
    public enum Reason { CANCEL, FAILED }
}

public sealed record Try<TValue, TError>(TValue? val, TError? err);

public sealed record ClientProduct(string? ProductId = null, string? ProductName = null)
{
    public override string ToString() => BridgeJson.Write(this);
}

/// <summary>The character that pays.</summary>
public sealed record Role(string? RoleId = null, string? RoleName = null, string? ServerId = null, string? ServerName = null);

public sealed record ProductLocalizePrice(string? ProductId = null, string? Amount = null, string? Currency = null);

public sealed record ShareInfo(string? ShareType = null, string? ShareData = null);
