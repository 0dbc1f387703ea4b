/*
 * Takes an effect object from a pool, places it on a figure or at a point, starts its sound and
 * hands back the handle that controls it. Both ways of playing go through popCacheGo for the
 * object and Begin for sound and handle, and switch the object on last. The handle gives the
 * object back through AddToCache when it ends. The pools are made at the first valid request and
 * dropped by discard, after which the next request makes new ones.
 */
using System.Numerics;

namespace Client.Scenes;

/// <summary>
/// Plays effects on figures of the 3D world, between two of them, and on the ground. Null stands for one that isn't played.
/// </summary>
public sealed class ZRPlaySfxMgr : PTBSingleton<ZRPlaySfxMgr>
{
    PTBSfxGoCache? _pools;

    public ZRPlayerSfxObj? PlaySfx(_AZRSfxContainer? target, ZRSfxRefObj? sfxRef) => PlaySfx(null, target, sfxRef);

    public ZRPlayerSfxObj? PlaySfx(_AZRSfxContainer? src, _AZRSfxContainer? target, ZRSfxRefObj? sfxRef)
    {
        if (target == null
            || sfxRef == null
            || sfxRef.fly_hide && target.moveType == EPTBMoveType.FLY
            || popCacheGo(sfxRef) is not { } mono)
            return null;
        if (target.modelType != EModelType.NONE)
            Place(mono.Transform, target, sfxRef);
        // Comes after Place because the sound is played where the effect stands by then.
        var effect = Begin(mono, sfxRef, src?.SkinPropertyInfo);
        var source = sfxRef.connect_src ? src : null;
        // An effect that breaks from the figure isn't listed with its target, so clearing, hiding
        // or scaling the target leaves it alone. It also misses the layer that AddSfxObj sets,
        // hence the setLayer below.
        if (!sfxRef.break_actor_pos)
            target.ActorFollowSfxMgr.AddSfxObj(effect);
        source?.ActorFollowSfxMgr.AddSfxObj(effect);
        // Must follow AddSfxObj, which may set the figure's scale: a beam's own scale, set in here
        // from its length, has to win.
        effect.setActorContainer(source, target);
        if (sfxRef.break_actor_pos)
            effect.setLayer(ResCommon.LAYER_UNIT);
        mono.setEnable();
        return effect;
    }

    /// <summary>Plays an effect at a place, if it is one that ends by itself.</summary>
    public ZRPlayerSfxObj? PlayTimerSfx(Vector3 pos, ZRSfxRefObj? sfxRef, Vector3 normalizeForward)
    {
        // A duration of 0 still counts as ending by itself. A null row goes on too and comes back
        // as null.
        if (sfxRef is not { duration: < 0 })
            return PlayStaticSfx(pos, sfxRef, normalizeForward);
        Log.Error($"sfx is not a timer sfx! sfx id: {sfxRef.id}");
        return null;
    }

    public ZRPlayerSfxObj? PlayStaticSfx(Vector3 pos, ZRSfxRefObj? sfxRef, Vector3 normalizeForward)
    {
        if (sfxRef == null || popCacheGo(sfxRef) is not { } mono)
            return null;
        mono.Transform.Position = pos + Ahead(sfxRef, normalizeForward);
        var effect = Begin(mono, sfxRef, null);
        effect.setLayer(ResCommon.LAYER_UNIT);
        mono.setEnable();
        return effect;
    }

    /// <summary>Null also while its template has yet to be fetched.</summary>
    public SfxMono? popCacheGo(ZRSfxRefObj? sfxRef)
    {
        // Only an object delivered during the call itself can be returned. One that comes later
        // finds isLate set and goes into the pool, where a later call can find it.
        var taken = (SfxMono?)null;
        var isLate = false;
        tryLoadCacheGo(sfxRef, mono =>
        {
            if (isLate)
                AddToCache(sfxRef!.sfx_index, mono);
            taken = mono;
        });
        isLate = true;
        return taken;
    }

    public void tryLoadCacheGo(ZRSfxRefObj? sfxRef, Action<SfxMono?> done)
    {
        if (sfxRef != null && sfxRef.sfx_index.isValid())
            (_pools ??= new PTBSfxGoCache()).Pop(sfxRef, done);
        else
            done(null);
    }

    /// <summary>
    /// The upper 32 bits are the first number of the index and the lower 32 the second:
    /// 0x0000000300000007 gives 3 and 7.
    /// </summary>
    public void AddToCache(long mergeIndex, SfxMono? sfxGo) => AddToCache(new GSfxIndex((int)(mergeIndex >> 32), (int)mergeIndex), sfxGo);

    public void AddToCache(GSfxIndex sfxIndex, SfxMono? sfxGo)
    {
        // Objects that outlive discard are turned away here, as there are no pools then, or new
        // ones that may not have loaded this index.
        if (!sfxGo.Exists() || _pools?.isLoadItem(sfxIndex) != true)
            return;
        sfxGo.resetSfx();
        _pools.pushBackItem(sfxIndex, sfxGo.Object);
    }

    /// <summary>Destroys all effects, also those that are playing.</summary>
    public void discard()
    {
        _pools?.discard();
        _pools = null;
    }

    static ZRPlayerSfxObj Begin(SfxMono mono, ZRSfxRefObj row, ZRSkinPropertyRefObj? skin)
    {
        PlayerAudioMgr.instance.playOneShotClip(row.audio_id, null, mono.Transform.Position, skin);
        return new ZRPlayerSfxObj(row, mono);
    }

    static void Place(Transform place, _AZRSfxContainer target, ZRSfxRefObj row)
    {
        var height = row.play_pos switch
        {
            EPTBPlayPos.FOOT => target.foot_height,
            EPTBPlayPos.CENTER => target.center_height,
            EPTBPlayPos.HEAD => target.head_height,
            _ => 0,
        };
        // Heights are in centimetres: 150 at a model scale of 1.2 lifts the effect by 1.8.
        var offset = new Vector3(0, height / 100f * target.modelScale, 0);
        if (target.Trans is not { IsDestroyed: false } figure)
            place.Position = target.RealPos + offset;
        else if (row.break_actor_pos)
        {
            place.Position = figure.Position + offset;
            place.Rotation = row.follow_actor_rotate ? target.getRotation() : Quaternion.Identity;
        }
        else
        {
            // Flat effects hang on the figure's own transform, others on its 3D model if it has
            // one. The offset below is therefore local to that parent.
            place.SetParent(row.sfx_type == EModelType.MODEL_2D ? figure : target.TDModelGo?.Transform ?? figure);
            place.LocalPosition = offset;
            if (row.follow_actor_rotate)
                place.Rotation = target.modelType == EModelType.MODEL_2D ? target.getRotation() : place.Parent!.Rotation;
        }
        place.Position += Ahead(row, target.normalizeForward);
    }

    static Vector3 Ahead(ZRSfxRefObj row, Vector3 forward) =>
        row.sfx_type == EModelType.MODEL_2D ? forward * row.sfx_2d_delta_y : Vector3.Zero;
}
