/*
 * Checks screen hit tests, conversion between screen and UI coordinates, the tracked window size,
 * object serials and debug lines in a pumped world. A test that builds a window or resizes the
 * device calls Frames before it asks for the outcome, while a new layer and newly drawn lines
 * count without one.
 */
using System.Numerics;
using Client.App;
using Client.Core;
using Engine;

namespace Tests.App;

public sealed class EntryTests : PumpTest
{
    [Fact]
    public void It_knows_what_lies_under_a_place_of_the_screen()
    {
        var window = new SceneObject("window", UIRoot.Current.Object);
        window.Rect.SizeDelta = new Vector2(200, 200);
        window.Add<Image>();
        window.Add<Button>();
        Frames();
        var middle = World.Device.ScreenSize / 2;
        Assert.True(Entry.isPointInCnv(middle));
        Assert.False(Entry.isPointInCnv(Vector2.One));
        // The window keeps its place and size, so the miss below comes from the layer alone.
        window.Layer = 2;
        Assert.False(Entry.isPointInCnv(middle));
        Assert.Equal(new Vector2(540, 960), Entry.swapUIVector(middle));
        Assert.Equal(middle, Entry.getVectorFromUI(new Vector2(540, 960)));
    }

    [Fact]
    public void It_hears_of_another_size_of_the_window()
    {
        World.Device.Resize(720, 1280);
        Frames();
        Assert.Equal((720, 1280), Entry.Size);
    }

    [Fact]
    public void Serials_count_from_0() =>
        Assert.Equal((0, 1, 2), (_AKVMonoMain.newObjSerialzie(), _AKVMonoMain.newObjSerialzie(), _AKVMonoMain.newObjSerialzie()));

    [Fact]
    public void Lines_in_the_world_last_as_long_as_they_were_told_to()
    {
        DebugPlus.DrawBox(Vector3.Zero, Vector3.One, Quaternion.Identity, duration: 1);
        DebugPlus.DrawPath([Vector3.Zero, Vector3.One], closedLoop: true);
        DebugPlus.DrawPath([Vector3.Zero], closedLoop: true);
        // The box has 12 edges, the closed path goes to its second point and back for 2 more, and
        // a path of one point adds none.
        Assert.Equal(14, DebugLines.Current.Lines.Length);
        foreach (var line in DebugLines.Current.Lines[..12])
            Assert.Equal(1, Vector3.Distance(line.From, line.To), 4);
        Frames();
        // The path lines were drawn without a duration and are gone after one call of Frames.
        Assert.Equal(12, DebugLines.Current.Lines.Length);
        Frames(61);
        Assert.Equal(0, DebugLines.Current.Lines.Length);
    }

    [Fact]
    public void Cameras_show_the_lines_before_them()
    {
        new SceneObject("camera").Add<Camera>();
        QXTask.doInUpdate(static () =>
        {
            Debug.DrawLine(new(-1, 0, 5), new(1, 0, 5));
            Debug.DrawLine(new(0, 1, -5), new(0, 1, 5), depthTest: false);
            // This line lies wholly behind the camera and adds nothing. The one before it crosses
            // the camera's plane and still counts, which makes 2 lines of 2 triangles.
            Debug.DrawLine(new(0, 1, -5), new(0, 2, -5));
        });
        Frames();
        // Two triangles a line.
        Assert.Equal(4, World.Device.Graphics3D.Counts.Triangles);
    }
}
