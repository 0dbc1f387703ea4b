/*
 * Collects the managers whose creatures need a new mesh or bone links, and serves them when
 * combineAllMgr is called, meshes before links. The sets hold a manager once, however many
 * requests it made since the last call.
 */
namespace Client.Actors;

/// <summary>Rebuilds the meshes of creatures at the end of a frame, each once however much was attached to it.</summary>
public sealed class KVCreatureMeshCombineMgr : PTBSingleton<KVCreatureMeshCombineMgr>
{
    readonly HashSet<KVCreatureAdditionObjMgr> _toCombine = [], _toLink = [];

    public void addNeedCombineMgr(KVCreatureAdditionObjMgr? mgr) => Add(_toCombine, mgr);
    public void addNeedLinkBoneMgr(KVCreatureAdditionObjMgr? mgr) => Add(_toLink, mgr);

    public void combineAllMgr()
    {
        if (_toCombine.Count > 0)
            Serve(_toCombine, static mgr => mgr.combine());
        if (_toLink.Count > 0)
            Serve(_toLink, static mgr => mgr.linkBones());
    }

    static void Add(HashSet<KVCreatureAdditionObjMgr> waiting, KVCreatureAdditionObjMgr? mgr)
    {
        if (mgr != null)
            waiting.Add(mgr);
    }

    static void Serve(HashSet<KVCreatureAdditionObjMgr> waiting, Action<KVCreatureAdditionObjMgr> work)
    {
        // Copied and emptied before the work, so a manager that enters the same set meanwhile
        // waits for the next call and doesn't change the collection under the loop.
        KVCreatureAdditionObjMgr[] all = [.. waiting];
        waiting.Clear();
        foreach (var mgr in all)
            Log.Guard("the mesh of a creature", () => work(mgr));
    }
}
