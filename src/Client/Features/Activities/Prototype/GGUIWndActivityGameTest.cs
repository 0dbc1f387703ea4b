/*
 * A block swings on a holder around an anchor, and a tap lets it fall to the height of a target.
 * Showing the window resets the swing, makes a new block and has Move run each frame. A tap only
 * sets endPosition and gives the block a new parent; Move then does the falling, while the empty
 * holder swings on.
 */
using System.Numerics;

namespace Client.Features.Activities;

[Binding("gui/game_gui.qpk", "win_mountain_make_manigan")]
public sealed class GGUIMonoActivityGameTest : _A_GGUI_BasicUIWndMono
{
    /// <summary>The holder swings around the anchor, beside which it stands in the template.</summary>
    public UIRect anchor, cubeParent, buildGroup, initTarget;

    public SceneObject btnClick;

    /// <summary>Units a second.</summary>
    public float dropSpeed = 900;
}

/// <summary>The sketch of a game: a block swings, and a tap lets it fall. Only the gallery leads to it.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodeActivityGameTest")]
public sealed partial class GGUIWndActivityGameTest : _A_GGUI_Wnd<GGUIMonoActivityGameTest>
{
    /// <summary>
    /// Angles are in radians, with 0 straight down. The start at -60 degrees puts the holder about
    /// 199 units to the left of the anchor and 115 below it.
    /// </summary>
    const float Radius = 230, Gravity = 1000, FirstAngle = -MathF.PI / 3;

    GGUIWndActivityGameCubeTest? curCube;
    /// <summary>
    /// Null while the block hangs; a value is the point it falls to.
    /// </summary>
    Vector3? endPosition;
    float _angle, _speed;

    protected override void _onShowWndQX()
    {
        // The window can be shown again after a fall, so all state of the swing starts over.
        endPosition = null;
        _angle = FirstAngle;
        _speed = 0;
        var cube = Alone(() => new GGUIWndActivityGameCubeTest(wnd.buildGroup.Object));
        curCube = cube;
        _ = cube.load();
        _ = cube.showWnd();
        // The block ends with this showing, since the next one makes its own.
        scope.Token.Register(cube.discard);
        scope.EveryFrame(() => Move((float)Time.Delta));
        // Zero seconds change neither speed nor angle, but put the holder in its place before the
        // first frame.
        Move(0);
    }

    void Move(float seconds)
    {
        // The pull is towards the middle: at -60 degrees the speed grows by about 3.77 radians per
        // second each second. Speed is changed before the angle, which then uses the new speed;
        // the other way round, the swing would widen with time.
        _speed -= seconds * MathF.Sin(_angle) * Gravity / Radius;
        _angle += seconds * _speed;
        wnd.cubeParent.AnchoredPosition = wnd.anchor.AnchoredPosition + new Vector2(MathF.Sin(_angle), -MathF.Cos(_angle)) * Radius;
        wnd.cubeParent.LocalEuler = new(0, 0, float.RadiansToDegrees(_angle));
        // Nothing falls before a tap, or while the block has no object.
        if (endPosition is not { } end || curCube?.getGameObj()?.Transform is not { } cube)
            return;
        var way = end - cube.Position;
        var step = wnd.dropSpeed * seconds;
        // The last step lands right on the end instead of passing it. This also keeps a way of
        // length zero from Normalize, which can't give it a direction.
        cube.Position = way.Length() <= step ? end : cube.Position + Vector3.Normalize(way) * step;
    }

    [Click]
    void btnClick()
    {
        // Loading isn't awaited, so a tap can come before the block is there.
        if (curCube?.getGameObj()?.Transform is not { } cube)
            return;
        // Kept across the change of parent and put back after it, so that the block doesn't jump.
        var place = cube.Position;
        // Straight below the holder, at the height of the target.
        endPosition = wnd.cubeParent.Position with { Y = wnd.initTarget.Position.Y };
        cube.SetParent(wnd.initTarget);
        cube.Position = place;
        cube.LocalEuler = Vector3.Zero;
    }
}

[Binding("gui/game_gui.qpk", "mountain_cube")]
public sealed class GGUIMonoActivityGameCubeTest : _A_GGUI_BasicUIWndMono;

[Window]
public sealed partial class GGUIWndActivityGameCubeTest : _A_GGUI_PrefabSubWnd<GGUIMonoActivityGameCubeTest>;
