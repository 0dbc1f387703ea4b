/*
 * Creates the script manager and publishes it through a property, with flags beside it that tell
 * how far loading has come.
 */
namespace Client.Core;

partial class QXGame
{
    /// <summary>Null before the start has come so far.</summary>
    public KVHotfixMgr_Scriptor? ScriptorMgr { get; private set; }

    public bool IsHotfixLoadDone { get; private set; }

    /// <summary>Method patches run.</summary>
    public bool IsMendorLoadDone { get; set; }

    public KVHotfixMgr_Scriptor initScriptorMgr(string dllSaveName, string pdbSaveName)
    {
        ScriptorMgr = KVHotfixMgr_Scriptor.createScriptorMgr(dllSaveName, pdbSaveName);
        // Registered before the caller gets the manager, so a load that the caller starts can't
        // finish unnoticed.
        ScriptorMgr.regLoadDone(() => IsHotfixLoadDone = true);
        return ScriptorMgr;
    }
}
