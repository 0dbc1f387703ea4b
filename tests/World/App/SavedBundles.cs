using System.Globalization;
using Client.Resources;

namespace Tests.App;

/// <summary>A store of many small bundles, of which each save changes one.</summary>
static class SavedBundles
{
    const int Count = 200;

    public static async Task Save(KVLocalPatchInfo store, int number)
    {
        for (var i = number == 0 ? 0 : number % Count; i < Count; i = number == 0 ? i + 1 : Count)
        {
            var source = Path.Combine(store.patchLocalFullPath, "next");
            using (var file = File.CreateText(source))
                file.Write(number);
            await store.addUnCompressPatchFileInfo(new($"{i}.qpk", "00", number, 0), source);
        }
        await store.savePatchInfo();
    }

    /// <summary>The list is complete, and each bundle is the one that it names or a newer one.</summary>
    public static bool IsWhole(KVLocalPatchInfo store)
    {
        var all = store.getAllAssetPatchInfoList();
        return all.Count == Count
            && all.All(info =>
                int.Parse(File.ReadAllText(store.assetBundleLoadMgr.getAssetRealURL(info.assetPath)), CultureInfo.InvariantCulture)
                >= info.versionNum);
    }
}
