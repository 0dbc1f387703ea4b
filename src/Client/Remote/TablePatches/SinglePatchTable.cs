/*
 * Holds the text of one patch, empty until asyncDowneloadFile stores one that passes
 * checkFileValid. That text comes through RefPatcherMgr.instance.Fetch, which is Download unless
 * it is replaced. Download reads the patch and its seal, and decodes the bytes only after
 * PackageGate has admitted and accepted them. RefPatcherMgr later hands the text to the patcher.
 */
using System.Text;

namespace Client.Remote;

/// <summary>One version of the patch of one table.</summary>
public sealed class SinglePatchTable(string tableName, string ver, _IHotTablePatcher patcher)
{
    const int MostBytes = 4 << 20;

    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(20);

    string _text = "";

    public string getTableName() => tableName;
    public string getVer() => ver;
    public string getTxt() => _text;
    public _IHotTablePatcher getPatcher() => patcher;
    public bool isEmpty() => _text == "";

    public static bool checkFileValid(string fileData) => _IHotTablePatcher.IsPatch(fileData);

    /// <returns>Whether the text is there now.</returns>
    public async Task<bool> asyncDowneloadFile()
    {
        // Table "Item " with version "1.2" gives "item_1.2.txt", while ToString keeps case and
        // spaces.
        var name = $"{tableName.Trim()}_{ver.Trim()}.txt".ToLowerInvariant();
        if (!Seal.IsPlainName(name))
            Debug.LogError($"'{name}' is no name of a patch");
        else if (await RefPatcherMgr.instance.Fetch(name) is not { } text)
            return false;
        else if (checkFileValid(text))
            _text = text;
        else
            Debug.LogError($"[CDN]下载文件:{Address(name)} 无效内容:{text[..Math.Min(text.Length, 200)]}");
        // Reached after a refused name or text too; _text is then unchanged, so a patch without
        // one gives false.
        return !isEmpty();
    }

    public override string ToString() => $"{tableName}_{ver}";

    /// <returns>Null for a text that can't be had or trusted.</returns>
    internal static async Task<string?> Download(string name)
    {
        var address = Address(name);
        try
        {
            // Results keep the order of the calls: files[0] is the patch, files[1] its seal. If
            // either read throws, neither is used.
            var files = await Task.WhenAll(
                RemoteFile.Read(address, MostBytes, s_patience),
                RemoteFile.Read(address + Seal.Extension, Seal.MostBytes, s_patience));
            var patch = PackageGate.instance.Admit(PackageKind.Table, name, files[0], files[1]);
            PackageGate.instance.Accept(patch);
            // Decoding keeps a byte order mark as a character, so it is cut off here.
            return Encoding.UTF8.GetString(patch.Bytes).TrimStart('\uFEFF');
        }
        catch (InvalidDataException fault)
        {
            Debug.LogError($"[CDN]下载文件:{address} 无效内容:{fault.Message}");
        }
        catch (Exception fault)
        {
            Debug.Trace($"[CDN]下载文件:{address}{(fault is HttpRequestException or OperationCanceledException ? "失败!" : "异常!" + fault)}");
        }
        return null;
    }

    static string Address(string name) =>
        $"{(CDNConfigMgr.PlatInfo?.tablePatchURL is { Length: > 0 } root ? root : CDNConfigMgr.instance.getCdnUrl())}/hot_refdata/{name}";
}
