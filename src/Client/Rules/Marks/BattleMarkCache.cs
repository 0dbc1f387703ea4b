/*
 * Pools marks that are cloned from a template and handed back after use. The base class calls the
 * overrides: _createItem clones, _resetItem parks a mark under the root, and _discardItem destroys
 * it. The subclasses differ in the name of their root and in whether a missing template is an
 * error.
 */
using System.Numerics;

namespace Client.Rules;

public interface IBattleMark
{
    /// <summary>Forgets what its last user has set.</summary>
    void reset();
}

/// <summary>Keeps a few marks for the next skill, switched off under a root of their own.</summary>
public abstract class BattleMarkCache<T>(string rootName) : _AKVCacheController<T, T>(1, 4) where T : Behaviour, IBattleMark
{
    SceneObject? _root = new(rootName);

    protected virtual bool NeedsTemplate => true;

    protected override T? _createItem(T? template)
    {
        if (template.Exists())
            return template.Object.Clone().Get<T>();
        if (NeedsTemplate)
            Log.Error("_template == null");
        return null;
    }

    protected override void _resetItem(T item)
    {
        // _discard clears the root, so a mark that comes back later gets a new one. It is switched
        // off last, after reset has run.
        item.Transform.SetParent((_root ??= new(rootName)).Transform, keepWorld: false);
        item.Transform.LocalPosition = Vector3.Zero;
        item.reset();
        item.Object.Active = false;
    }

    protected override void _discardItem(T item) => item.Object.Destroy();

    protected override void _discard()
    {
        _root?.Destroy();
        _root = null;
    }
}

public sealed class PTBRangeTagCache(EPTBEffectRangeType rangeType)
    : BattleMarkCache<_APTBBasicRangeTagMono>($"range_tag_cache-{rangeType}")
{
    public EPTBEffectRangeType rangeType { get; } = rangeType;
}

public sealed class PTBBuildingRangeTagCache() : BattleMarkCache<_APTBBasicRangeTagMono>("building_range_tag_cache")
{
    /// <summary>
    /// Without a template it yields null silently.
    /// </summary>
    protected override bool NeedsTemplate => false;
}

public sealed class PTBTeamSkillPromptCache() : BattleMarkCache<PTBTeamSkillPromptMono>("TeamSkillPromptCache")
{
    protected override string _warningTxt => "TeamSkillPromptCache";
}
