/*
 * Handle of one playing effect: it owns the timer, the per-frame aiming of a beam and the way back
 * to the pool. The constructor starts the timer, and setActorContainer then names the figures and
 * starts the aiming. Every ending runs through forceDiscard, which stops both and takes the effect
 * off its figures' lists.
 */
using System.Numerics;

namespace Client.Scenes;

/// <summary>One effect of <see cref="ZRPlaySfxMgr"/> that is being played. Once that is over, nothing here does anything.</summary>
public sealed class ZRPlayerSfxObj
{
    readonly Scope _life = new();
    _AZRSfxContainer? _source, _target;

    internal ZRPlayerSfxObj(ZRSfxRefObj row, SfxMono mono)
    {
        sfxRef = row;
        sfxMono = mono;
        // Milliseconds: 1500 waits 1.5 seconds. A negative duration sets no timer, so the effect
        // plays until something else ends it.
        if (row.duration >= 0)
            _life.Run(async () =>
            {
                await _life.Wait(row.duration / 1000.0);
                forceDiscard();
            });
    }

    public ZRSfxRefObj sfxRef { get; }
    public long sfxSerialize { get; } = KVSerializeOpMgr.next();
    public SfxMono? sfxMono { get => field.Exists() ? field : null; private set; }

    public void setActorContainer(_AZRSfxContainer? srcActorContainer, _AZRSfxContainer? actorContainer)
    {
        _source = srcActorContainer;
        _target = actorContainer;
        if (!sfxRef.connect_src || _source == null || _target == null)
            return;
        pointToSrc();
        _life.EveryFrame(pointToSrc);
    }

    public void setLayer(int layer) => sfxMono?.setLayer(layer);
    public void setRotation(Vector3 direction) => sfxMono?.setRotation(direction);
    public void setScale(float scale) => sfxMono?.Transform.LocalScale = new Vector3(scale);

    public void setParent(Transform? parent)
    {
        if (parent.Exists())
            sfxMono?.Transform.SetParent(parent);
    }

    /// <summary>Turns it to its source and stretches it that far.</summary>
    public void pointToSrc()
    {
        if (sfxMono is not { Transform: var place } || _source == null || _target == null)
        {
            // It has been destroyed with its figure.
            if (sfxMono == null)
                forceDiscard();
            return;
        }
        var way = _source.RealPos + _source.getConnectSfxSrcOffset() - _target.RealPos - _target.getConnectTargetOffset();
        setRotation(way);
        // Dividing by the parent's scale makes the length hold in the world: 6 under a parent
        // scaled by 2 gives a local 3.
        place.LocalScale = new Vector3(way.Length()) / (place.Parent?.WorldScale ?? Vector3.One);
    }

    public void forceDiscard()
    {
        // The field is emptied before the object goes back, so a second call hands over null and
        // can't put the same object into the pool twice.
        var mono = sfxMono;
        sfxMono = null;
        _life.End();
        ZRPlaySfxMgr.instance.AddToCache(sfxRef.sfx_index, mono);
        _target?.ActorFollowSfxMgr.removeSfx(this);
        _source?.ActorFollowSfxMgr.removeSfx(this);
        _source = null;
        _target = null;
    }

    /// <summary>Ends it ahead of its time, if it has one.</summary>
    public void discardNoTiming()
    {
        if (sfxRef.duration > 0)
            forceDiscard();
    }
}
