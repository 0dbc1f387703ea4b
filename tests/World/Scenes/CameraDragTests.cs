/*
 * Checks how a dragged, thrown or led view moves over the ground and how a pinch changes its size.
 * The constructor hangs _move and _size into the camera controller, and tests act on those two and
 * read either their values or the camera. Callbacks write into _calls, which shows what ended and
 * in which order. Several tests use very long or very short frames, because the motion must depend
 * on time and not on the number of frames.
 */
using System.Numerics;
using Client.Scenes;
using Client.UI;
using Engine;
using Tables;

namespace Tests;

/// <summary>A view of 10 by 10 over a ground with elastic edges at 20 and limits at 24.</summary>
public sealed class CameraDragTests : CameraTest
{
    const KVGUIListLayoutStyle X = KVGUIListLayoutStyle.HORIZONTAL, Z = KVGUIListLayoutStyle.VERTICAL;

    readonly CameraMoveController _move = new();
    readonly CameraOrthographicSizeController _size = new();
    readonly List<string> _calls = [];

    public CameraDragTests()
    {
        Main.setCamera(new PTBCameraSettingInfo
        {
            cameraPosition = new Vector3(0, 20, -20), isOrthographic = true, orthographicSize = 6, cameraFieldOfView = 60,
        });
        // The view reaches 5 to each side of its centre, so the centre moves freely up to 15 (20 -
        // 5) and is held within 19 (24 - 5).
        _move.setElasticArea(new Rect(-20, -20, 40, 40), 0.5f);
        _move.initBase(new Rect(-5, -5, 10, 10), new Rect(-24, -24, 48, 48), 0);
        _move.setDragAccTime(30, 1, 1);
        _size.initBase(6, 4, 10, 1, 1, 0.3f);
        Main.setStaticExtraController(_move);
        Main.setCameraOrthogrphicSizeController(_size);
    }

    void Drag(float x, float z) => _move.setCameraPos(new Vector3(x, 0, z));
    /// <summary>
    /// The view goes against the finger: a finger along +x sends it to -x. As soon as an axis ends,
    /// the callback lets it spring back from beyond the elastic edge, while the other axis may
    /// still be moving.
    /// </summary>
    void Throw(float speed, Vector3 finger)
    {
        // A throw begins with its frame. After this one that is now, however long the others are.
        Frames(1, 1e-4);
        _move.DragAcc(_move.getCenterPos(), speed, finger, axis =>
        {
            _calls.Add($"{axis}");
            _move.checkAndMoveElasticPartByDirection(axis, null);
        });
    }

    /// <summary>What a player might do, and where the camera is every sixth of a second.</summary>
    List<(Vector3 Place, float Size, float View)> Play(double frame)
    {
        var told = new List<(Vector3, float, float)>();
        Wait(1);
        Drag(3, -2);
        Wait(1);
        Throw(20, Vector3.Normalize(new Vector3(-3, 0, 1)));
        Wait(8);
        _size.setValue(9.8f);
        _size.OnScaleChgEnd();
        Wait(3);
        Throw(60, Vector3.UnitX);
        Wait(12);
        _move.SmoothMoveFocusTo(new Vector3(5, 0, 5), 1, 0.2f);
        _size.SmoothChgOrthographicSize(5, 0.7f, 0.7f);
        Main.setCameraFieldOfViewTransMoveTo(1, 30, 0.5f, 0.1f);
        Wait(3);
        _move.stopCameraMove();
        // The smooth move was stopped halfway, after half of its second. The finger then pulls far
        // past the edge, so the last wait ends at 15.
        Drag(30, 0);
        _move.checkAndMoveElasticPart(null);
        Wait(9);
        return told;

        void Wait(int sixths)
        {
            for (; sixths > 0; sixths--)
            {
                // A sixth of a second is 5 frames of 1/30 or 24 of 1/144. A length that doesn't
                // divide it evenly would take the two runs' samples at different times.
                Frames((int)Math.Round(1 / (6 * frame)), frame);
                told.Add((Camera.Transform.Position, Camera.OrthographicSize, Camera.FieldOfView));
            }
        }
    }

    [Fact]
    public void Long_frames_lead_the_same_way_as_short_ones()
    {
        var few = Play(1 / 30.0);
        // The second run needs a fixture of its own, since the controllers keep what the first one
        // left in them.
        var many = new CameraDragTests().Play(1 / 144.0);
        for (var i = 0; i < few.Count; i++)
        {
            // Where one motion follows another, it does so a frame later at most.
            Near(many[i].Place, few[i].Place, 0.2f);
            Assert.Equal(many[i].Size, few[i].Size, 0.01f);
            Assert.Equal(many[i].View, few[i].View, 0.01f);
        }
        Near(many[^1].Place, few[^1].Place, 0.001f);
        Near(new Vector3(15, 20, -20), few[^1].Place);
    }

    /// <summary>
    /// The values fit 15 + 4e / (4 + e), with e the way dragged beyond 15: e = 4 gives 17, and e =
    /// 985 gives 18.98. The 19 is approached but not reached.
    /// </summary>
    [Theory]
    // Ten units of view: the elastic edge is reached at 15, and four units lie beyond it.
    [InlineData(15, 15)]
    [InlineData(19, 17)]
    [InlineData(1000, 18.98f)]
    [InlineData(-19, -17)]
    public void Beyond_the_elastic_edge_the_view_follows_ever_less(float dragged, float shown)
    {
        Drag(dragged, dragged);
        Assert.Equal(shown, _move.getExtraOriginPosition().X, 0.01f);
        Assert.Equal(shown, _move.getExtraOriginFocusPosition().Z, 0.01f);
        _move.checkAndMoveElasticPart(() => _calls.Add("back"));
        // It sets out from what is seen, not from where the finger was.
        Frames(1, 0.001);
        Assert.Equal(shown, _move.getExtraOriginPosition().X, 0.01f);
        Frames(30);
        Near(new Vector3(MathF.Sign(dragged) * 15, 0, MathF.Sign(dragged) * 15), _move.getExtraOriginPosition());
        Assert.Equal(["back"], _calls);
    }

    [Fact]
    public void A_thrown_view_does_not_stumble_as_the_finger_leaves()
    {
        Frames(1, 0.02);
        _move.DragAcc(Vector3.Zero, 20, -Vector3.UnitX, null);
        // No frame runs after DragAcc, yet the view has moved by nearly 20 * 0.02 = 0.4. The throw
        // already covers the current frame; otherwise the view would stand still for one.
        Assert.InRange(_move.getCenterPos().X, 0.38f, 0.4f);
    }

    [Fact]
    public void A_throw_ends_in_each_direction_by_itself()
    {
        Throw(60, Vector3.Normalize(new Vector3(-1, 0, -0.1f)));
        Frames(40);
        // Two of the four units beyond the edge are open to a throw.
        Assert.Equal(["HORIZONTAL"], _calls);
        Assert.InRange(_move.getExtraOriginPosition().X, 15, 17);
        Frames(400);
        Assert.Equal(["HORIZONTAL", "VERTICAL"], _calls);
        Assert.Equal(15, _move.getExtraOriginPosition().X);
        // Stopping short of 15 shows that this axis ran out of speed by itself and wasn't halted
        // by the edge.
        Assert.InRange(_move.getExtraOriginPosition().Z, 1, 14);
    }

    [Theory]
    [InlineData(0, 30)]
    [InlineData(20, 0)]
    [InlineData(float.NaN, 30)]
    public void A_throw_without_speed_is_over_at_once(float speed, float fullSpeed)
    {
        _move.setDragAccTime(fullSpeed, 1, 1);
        Throw(speed, Vector3.UnitX);
        // Both ends are told within the call, before a frame runs. The long frame after it shows
        // that neither NaN nor a division by zero got into the position.
        Assert.Equal(["HORIZONTAL", "VERTICAL"], _calls);
        Frames(1, 100);
        Near(new Vector3(0, 20, -20), Camera.Transform.Position);
    }

    [Fact]
    public void A_frame_that_takes_seconds_ends_what_moves()
    {
        Throw(60, Vector3.Normalize(new Vector3(1, 0, 0.01f)));
        Main.setCameraFieldOfViewTransMoveTo(0, 20, 1, 0.2f);
        // Two frames have to be enough for the throw and for the spring back that its end sets
        // off. Without the spring the view would rest beyond -15.
        Frames(2, 30);
        Assert.Equal(["HORIZONTAL", "VERTICAL"], _calls);
        Assert.Equal((-15, 20), (Camera.Transform.Position.X, Camera.FieldOfView));
        // At rest, frames must not allocate anything.
        Assert.Equal(0, Allocated(() => Frames(30)));
    }

    [Fact]
    public void Whoever_leads_the_view_is_told_the_end_also_when_a_finger_takes_it_over()
    {
        _move.SmoothMoveFocusTo(new Vector3(9, 0, 0), 1, 0, () => _calls.Add("first"));
        Frames(30);
        // More of the ground is seen on the way; that doesn't turn the view back.
        _move.refreshViewRect(new Vector2(38, 38));
        Assert.Empty(_calls);
        _move.SmoothMoveFocusTo(Vector3.Zero, 1, 0, () => _calls.Add("second"));
        // The first caller is told during the call that replaces its move, not a frame later.
        Assert.Equal(["first"], _calls);
        Frames(10);
        _move.stopCameraMove();
        var stopped = _move.getCenterPos();
        Frames(100);
        Assert.Equal(["first", "second"], _calls);
        Assert.Equal(stopped, _move.getCenterPos());
    }

    [Fact]
    public void A_view_as_wide_as_the_ground_stays()
    {
        // At 48 the view fills the ground from limit to limit, so x has no room, while z keeps its
        // own.
        _move.refreshViewRect(new Vector2(48, 10));
        Drag(7, 7);
        Near(new Vector3(0, 0, 7), _move.getExtraOriginPosition());
        Assert.False(_move.judgeViewRectOutDataLimit(X));
        Drag(7, 18);
        Assert.True(_move.judgeViewRectOutDataLimit(Z));
    }

    [Fact]
    public void A_pinch_goes_a_little_too_far_and_springs_back()
    {
        _size.onOrthographicSizeChg += (now, before) => _calls.Add($"{before}-{now}");
        _size.setValue(6);
        _size.setValue(40);
        _size.setValue(50);
        // The size goes no further than 10, so 40 raises one event; setting 6 again and 50 after
        // it change nothing and raise none.
        Assert.Equal(["6-10"], _calls);
        _size.OnScaleChgEnd();
        Frames(6);
        Assert.InRange(_size.orthographicSize, 9.01f, 9.5f);
        // The next pinch takes it as it is.
        _size.setValue(9.7f);
        Frames(60);
        Assert.Equal(9.7f, _size.orthographicSize);
        _size.OnScaleChgEnd();
        Frames(60);
        Assert.Equal((9, 9), (_size.orthographicSize, Camera.OrthographicSize));
        // The lower bound of 4 holds here too, and the callback still comes.
        _size.SmoothChgOrthographicSize(2, 0.5f, 0.1f, () => _calls.Add("done"));
        Frames(60);
        Assert.Equal((4, "done"), (Camera.OrthographicSize, _calls[^1]));
    }
}
