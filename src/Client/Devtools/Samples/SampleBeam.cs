using System.Numerics;

namespace Client.Devtools;

/// <summary>Keeps a beam between two objects of a sample scene.</summary>
[TemplateComponent]
public sealed class SampleBeam : Behaviour
{
    ZRPlayerSfxObj? _beam;

    [Field] public SceneObject? source, target;

    protected override void OnStart()
    {
        var row = new ZRSfxRefObj { sfx_index = Sfx.Beam, duration = -1, connect_src = true, play_pos = EPTBPlayPos.CENTER };
        // Only to wait for its template.
        ZRPlaySfxMgr.instance.tryLoadCacheGo(row, loaded =>
        {
            ZRPlaySfxMgr.instance.AddToCache(row.sfx_index, loaded);
            if (source.Exists() && target.Exists())
                _beam = ZRPlaySfxMgr.instance.PlaySfx(new SampleFigure(source), new SampleFigure(target), row);
        });
    }

    protected override void OnDestroy() => _beam?.forceDiscard();
}

/// <summary>Somebody of usual size, for effects to be played on.</summary>
public sealed class SampleFigure(SceneObject figure) : _AZRSfxContainer
{
    public override SceneObject Go => figure;
    public override SceneObject TDModelGo => figure;
    public override Transform Trans => figure.Transform;
    public override Vector3 RealPos => Trans.Position;
    public override Vector3 normalizeForward => Trans.Forward;
    public override float modelScale => 1;
    public override int foot_height => 0;
    public override int center_height => 100;
    public override int head_height => 180;
    public override ZRSkinPropertyRefObj? SkinPropertyInfo => null;
    public override EPTBMoveType moveType => EPTBMoveType.GROUND;
    public override EModelType modelType => EModelType.MODEL_3D;

    public override Quaternion getRotation() => Trans.Rotation;
    public override Vector3 getConnectSfxSrcOffset() => Vector3.UnitY;
    public override Vector3 getConnectTargetOffset() => Vector3.UnitY;
}

/// <summary>Takes a canvas out of a sample scene, to where it is drawn.</summary>
[TemplateComponent]
public sealed class SampleOverlay : Behaviour
{
    protected override void OnStart() => Transform.SetParent(UIRoot.Current.Transform, keepWorld: false);
}
