/*
 * Has the JSON source generator build metadata, public fields included, for the listed types and
 * those their members reach, and hands it to RecordJson as the module loads.
 */
using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;

namespace Client.App;

/// <summary>What is read on the way to the login.</summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(ClientVersionSetting))]
[JsonSerializable(typeof(LoginSetting))]
[JsonSerializable(typeof(PTBPSOLoginCommonInfo))]
[JsonSerializable(typeof(ZRGSOGameCommonInfo))]
[JsonSerializable(typeof(KVSOAssetBundleDependenceSet))]
[JsonSerializable(typeof(SerializationDictionary<int, string>))]
[JsonSerializable(typeof(OrderedDictionary<string, string?>))]
[JsonSerializable(typeof(CommonCdnConfig<ConfigInfo>))]
[JsonSerializable(typeof(CommonCdnConfig<LoginServerUrlInfo>))]
[JsonSerializable(typeof(CommonCdnConfig<ClientPlatformConfig>))]
[JsonSerializable(typeof(Dictionary<string, int>))]
partial class StartRecords : JsonSerializerContext
{
#pragma warning disable CA2255 // they are listed before anything is read
    /// <summary>
    /// The runtime calls this once by itself, so it must stay static, void, without parameters and
    /// reachable within the module. Default is the generated shared instance that carries the
    /// options above.
    /// </summary>
    [ModuleInitializer]
    internal static void List() => RecordJson.Know(Default);
#pragma warning restore CA2255
}
