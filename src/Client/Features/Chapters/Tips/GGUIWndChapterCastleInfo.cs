using System.Numerics;

namespace Client.Features.Chapters;

[Binding("gui/game_gui.qpk", "chapter_castle_info")]
public sealed class GGUIMonoChapterCastleInfo : GGUIMonoCommonTDFollower
{
    public Transform? goScaleRoot;
    public Label txtInfoContent;
}

/// <summary>A sign over a building, which shrinks with its distance.</summary>
public sealed class GGUIWndChapterCastleInfo(CommonAssetPathInfo assetPathInfo, SceneObject parent)
    : GGUIWndPrefabSubCommonTDFollower<GGUIMonoChapterCastleInfo>(assetPathInfo, parent)
{
    string? _text;

    /// <summary>How large a thing looks beside one at its own height on the lower edge of the picture.</summary>
    /// <param name="way">From the camera to it: level along the view, and up.</param>
    /// <param name="pitch">Of the camera, in degrees as its field of view is.</param>
    public static float RateOf(Vector2 way, float pitch, float fieldOfView)
    {
        var sight = new Vector2(MathF.Cos(float.DegreesToRadians(pitch)), -MathF.Sin(float.DegreesToRadians(pitch)));
        var edge = way with { X = -way.Y / MathF.Tan(float.DegreesToRadians(pitch + fieldOfView / 2)) };
        return MathF.Abs(Vector2.Dot(edge, sight) / Vector2.Dot(way, sight));
    }

    /// <param name="tipContent">Null keeps what it says.</param>
    public void setShowData(string? tipContent, Transform? followTarget, float originalScale)
    {
        _text = tipContent ?? _text;
        setShowData(followTarget, originalScale);
        if (isLoaded)
            wnd.txtInfoContent.Text = _text ?? "";
    }

    protected override void _onShowWndQX()
    {
        wnd.txtInfoContent.Text = _text ?? "";
        scope.EveryFrame(Scale);
    }

    void Scale()
    {
        if (!followTarget.Exists() || PTBCameraController.instance.controlCamera is not { Transform: var eye } camera)
            return;
        var way = followTarget.Position - eye.Position;
        var rate = RateOf(
            new(Vector3.Dot(way, Vector3.Normalize(eye.Forward.SetY(0))), way.Y),
            -float.RadiansToDegrees(MathF.Asin(eye.Forward.Y)),
            camera.FieldOfView);
        if (float.IsFinite(rate))
            wnd.goScaleRoot?.LocalScale = new Vector3(originalScale * rate);
    }
}
