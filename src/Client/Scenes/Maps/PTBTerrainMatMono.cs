/*
 * At start, adds a child with the terrain's own mesh, tinted black and textured with the shared
 * shadow picture.
 */
using System.Numerics;

namespace Client.Scenes;

/// <summary>Lays the picture of the terrain's shadows over the model beside it.</summary>
[TemplateComponent]
public sealed class PTBTerrainMatMono : Behaviour
{
    const float Lift = 0.01f;

    protected override void OnStart()
    {
        var shadows = PTBShadowRenderMgr.instance;
        // Checked only at start, so a shadow texture made later gives no layer.
        if (Object.Get<Model>() is not { } terrain || shadows.shadowRenderTexture == null)
            return;
        var layer = new SceneObject("shadows", Object) { Layer = Object.Layer }.Add<Model>();
        // Lifted so that the two equal surfaces don't flicker through each other.
        layer.Transform.LocalPosition = Vector3.UnitY * Lift;
        layer.Mesh = terrain.Mesh;
        layer.Texture = shadows.shadowRenderTexture;
        layer.Tint = Color.Black.WithAlpha(shadows.shadowAlpha);
        layer.IsSeeThrough = true;
        layer.CastsShadow = false;
    }
}
