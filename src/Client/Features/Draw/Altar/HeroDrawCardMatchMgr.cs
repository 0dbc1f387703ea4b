/*
 * Takes decorations from a cache, stands them under a station's parent and gives them back when
 * they are hidden. _shown tells which station has which object: showMatchDecorate adds an entry
 * once the object has arrived, and the hide methods remove entries through TakeDown. Since diacard
 * drops the cache but leaves _shown alone, the decorations have to be hidden before it is called.
 */
using System.Numerics;

namespace Client.Features.Draw;

/// <summary>A decoration that stands at a station.</summary>
public sealed record HeroDrawCardMatchPrefabGo(EHeroDrawCardMatch mEMatch, GActorIndex actorIndex, SceneObject matchDecorateGo);

/// <summary>Puts up the decorations of the stations, and keeps those that are taken down for the next time.</summary>
public sealed class HeroDrawCardMatchMgr : PTBSingleton<HeroDrawCardMatchMgr>
{
    readonly List<HeroDrawCardMatchPrefabGo> _shown = [];
    GameObject_CacheMgr? _cache;

    public IReadOnlyList<HeroDrawCardMatchPrefabGo> matchPrefabGoList => _shown;
    /// <summary>
    /// Made at first use, and made anew at the next use after diacard.
    /// </summary>
    public GameObject_CacheMgr drawCardMatchDecorateCache =>
        _cache ??= new("HeroDrawCardMatchDecorate_Root", minCacheCount: 1, maxCacheCount: 5);

    /// <summary>Ends when it stands, or can't be had. A station has one at most.</summary>
    public async Task showMatchDecorate(EHeroDrawCardMatch match, GActorIndex actorIndex, Transform parent)
    {
        if (IsDecorated(match))
            return;
        // Turns the cache's callback into something to await; a null object means that there is
        // none to show.
        var arrival = new TaskCompletionSource<SceneObject?>();
        drawCardMatchDecorateCache.popItem(actorIndex, (_, made) => arrival.SetResult(made));
        if (await arrival.Task is not { } go)
            Log.Error("Error!!  go == null");
        else if (IsDecorated(match) || !parent.Exists())
            pushBackMatchDecorate(actorIndex, go);
        else
        {
            go.Transform.SetParent(parent);
            // Local values count from the parent, so they are reset only after SetParent.
            go.Transform.LocalPosition = Vector3.Zero;
            go.Transform.LocalEuler = Vector3.Zero;
            go.Transform.LocalScale = Vector3.One;
            go.Active = true;
            _shown.Add(new(match, actorIndex, go));
        }
    }

    public void pushBackMatchDecorate(GActorIndex actorIndex, SceneObject go) => drawCardMatchDecorateCache.pushBackItem(actorIndex, go);

    public void hideAllMatchDecorate() => TakeDown(static _ => true);
    public void hideOtherMatchDecorate(EHeroDrawCardMatch match) => TakeDown(one => one.mEMatch != match);
    public void hideMatchDecorateNow(EHeroDrawCardMatch match) => TakeDown(one => one.mEMatch == match);

    /// <summary>Lets go of all that was kept.</summary>
    public void diacard()
    {
        _cache?.discard();
        _cache = null;
    }

    bool IsDecorated(EHeroDrawCardMatch match) => _shown.Exists(one => one.mEMatch == match);

    void TakeDown(Predicate<HeroDrawCardMatchPrefabGo> goes)
    {
        // Objects go back while their entries still hold the index that the cache needs. The
        // condition runs twice, so it must answer alike both times.
        _shown.FindAll(goes).ForEach(one => pushBackMatchDecorate(one.actorIndex, one.matchDecorateGo));
        _shown.RemoveAll(goes);
    }
}
