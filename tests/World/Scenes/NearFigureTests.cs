/*
 * Measures how tall the crowd's figures stand in the view of each scene row that has a camera
 * position, and gathers those above the limit so that one failure names them all.
 */
using System.Numerics;
using Engine;
using Tables;

namespace Tests;

public sealed class NearFigureTests : ContentTest
{
    /// <summary>Of the screen's height.</summary>
    const float Near = 0.1f;

    /// <summary>A figure of the crowd is a few facets: whoever comes near a camera must be one of those in "content/people".</summary>
    [Fact]
    public void The_crowd_keeps_away_from_the_cameras()
    {
        var crowd = Bundle.Find<Rig>("models/people.qpk", "rig");
        List<string> near = [];
        var rows = GRefdataCoreMgr.instance.tdSceneRefMap.refList;
        foreach (var row in rows.Where(static row => row.camera_setting.cameraPosition != default))
        {
            var scene = Bundle.Find<Template>(row.td_scene_idx.assetPath, row.td_scene_idx.objName)!.Make(null);
            // Hidden figures count too, as they may be switched on later. AddRange runs the query
            // at once, while the scene still exists.
            near.AddRange(scene.GetInChildren<Figure>(includeInactive: true)
                .Where(figure => figure.Rig == crowd && Share(row.camera_setting, figure) > Near)
                .Select(figure => $"{row.td_scene_idx.objName}: {figure.Mesh?.Name} at {figure.Transform.Position}"));
            scene.Destroy();
        }
        Assert.Empty(near);
    }

    static float Share(PTBCameraSettingInfo view, Figure figure)
    {
        // M22 is the vertical scale as long as the figure stands upright.
        var height = 1.7f * figure.Transform.LocalToWorld.M22;
        var gaze = Vector3.Normalize(view.cameraFocusPosition - view.cameraPosition);
        // Depth along the gaze, not the straight distance; a figure off to the side is measured as
        // if it were in view.
        var distance = Vector3.Dot(figure.Transform.Position - view.cameraPosition, gaze);
        if (!view.isOrthographic && distance <= 0)
            return 0;
        // Half the figure over half the view: 1.7 tall at depth 10 with a field of 60 degrees
        // gives 0.85 / 5.77, about 0.15, which is too near.
        return height
            / 2
            / (view.isOrthographic ? view.orthographicSize : distance * MathF.Tan(float.DegreesToRadians(view.cameraFieldOfView / 2)));
    }
}
