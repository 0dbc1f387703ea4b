using System.Numerics;

namespace Client.UI;

/// <summary>A stage, and perhaps a camera, that a piece of a window holds from their first use until it gives them back.</summary>
/// <param name="image">Shows what a camera of its own sees.</param>
sealed class BorrowedStage(EShowcaseCameraType cameraType, RawImage? image)
{
    const float AppearTime = 0.2f;

    long _lastShow;
    bool _isSeen, _isHeld;

    public ShowcaseMgr? HeldStage { get; private set; }
    public RTCameraController? HeldCamera { get; private set; }

    /// <summary>Of the next camera's picture; without one that follows the image.</summary>
    public RenderTextureDescriptor? Size { get; set; }

    public ShowcaseMgr Stage => HeldStage ??= ShowcaseMgr.getAvailableInstance();

    public RTCameraController Camera
    {
        get
        {
            if (HeldCamera != null)
                return HeldCamera;
            HeldCamera = RTCameraController.getAvailableInstance();
            HeldCamera.init(Size ?? QualityMgr.instance.getRTDescriptor());
            if (Size == null && image != null)
                HeldCamera.FitTo(image);
            return HeldCamera;
        }
    }

    /// <param name="done">Always comes, and tells whether all is there.</param>
    public void Show(
        GActorIndex? set,
        IReadOnlyList<GActorIndex?>? actors,
        IReadOnlyList<CommonAssetPathInfo?>? props,
        int cameraIndex,
        Action<bool> done,
        Action<SceneObject, GActorIndex>? actorStands = null,
        Action<SceneObject>? setStands = null,
        _IAddInputDealer? input = null)
    {
        if (cameraType == EShowcaseCameraType.MainCamera)
            ShowcaseUtil.putMainCameraAt(
                Stage, set, actors, props, cameraIndex, setStands, actorStands, onAllDone: done, inputDealer: input);
        else if (cameraType == EShowcaseCameraType.RTCamera && image != null)
        {
            var show = ++_lastShow;
            var asked = Time.Frame;
            if (!_isSeen)
                image.Color = image.Color.WithAlpha(0);
            ShowcaseUtil.putRTCameraAt(
                Stage, Camera, set, actors, props, cameraIndex, setStands, actorStands, cameraDealer: _ => HoldPicture(), onAllDone: Done);
            ShowPicture();
            (image.Object.Get<Touches>() ?? image.Object.Add<Touches>()).Touched = Touch;

            void Done(bool isWhole)
            {
                if (show == _lastShow)
                    GoOn();
                done(isWhole);
                Surroundings.Renew();
                if (show == _lastShow)
                    Appear(image, isAtOnce: Time.Frame == asked);
            }
        }
        else
            done(false);
    }

    /// <summary>The camera has another texture whenever its blur changes.</summary>
    public void ShowPicture() => image?.Texture = HeldCamera?.getRenderTexture();

    /// <summary>Whoever was shown before stays in the picture as long as figure or place of the next is missing.</summary>
    void HoldPicture()
    {
        if (!_isSeen || HeldStage is not { isLoaded: false })
            return;
        _isHeld = true;
        HeldCamera?.disableShowcaseCamera();
    }

    void GoOn()
    {
        if (_isHeld)
            HeldCamera?.enableShowcaseCamera();
        _isHeld = false;
    }

    /// <summary>Whoever is shown first comes together with the place, and not while that is still being filled.</summary>
    void Appear(RawImage image, bool isAtOnce)
    {
        if (_isSeen)
            return;
        _isSeen = true;
        if (isAtOnce)
            image.Color = image.Color.WithAlpha(1);
        else
            Tween.Fade(image, 1, AppearTime);
    }

    public void GiveBack()
    {
        _lastShow++;
        _isSeen = false;
        _isHeld = false;
        var stage = HeldStage;
        var camera = HeldCamera;
        HeldStage = null;
        HeldCamera = null;
        Size = null;
        if (image is { Texture: not null, Object.ActiveInHierarchy: true } && camera != null)
            image.Object.AddMissingComponent<LastPicture>().Keep(image);
        else
            ShowPicture();
        camera?.hideCamera();
        ShowcaseUtil.hideShowcaseMgr(stage, cameraType);
    }

    void Touch(Vector2 pixels)
    {
        if (image == null || HeldStage?.useCamera is not { } camera)
            return;
        var area = image.Rect.LocalRect;
        if (Rays.Cast(camera.ViewportRay((image.Rect.FromScreen(pixels) - area.Min) / area.Size), out var hit, distance: camera.Far))
            hit.Object.GetInParents<_ATDClickMono>()?.onClick();
    }

    /// <summary>
    /// The figures are only a picture here, which the world's input never meets. What the picture lies on is touched too, or
    /// else what is behind it, such as the veil that a tap anywhere ends.
    /// </summary>
    sealed class Touches : Behaviour, IPointerClick
    {
        public Action<Vector2>? Touched { get; set; }

        void IPointerClick.OnClick(PointerEvent pointer)
        {
            Touched?.Invoke(pointer.Position);
            var isOnOther = Object.Parent?.GetInParents<IPointerClick>() != null;
            if (!isOnOther && UIRoot.Current.HitBehind(Object, pointer.Position) is { } behind)
                UIEvents.SendUp<IPointerClick>(behind, pointer, static (to, e) => to.OnClick(e));
            pointer.PassOn = isOnOther;
        }
    }

    /// <summary>What was seen last stays on the image while its window fades.</summary>
    sealed class LastPicture : Behaviour
    {
        Texture? _texture;

        public void Keep(RawImage image)
        {
            image.Texture!.Retain();
            _texture?.Release();
            _texture = image.Texture;
        }

        protected override void OnDisable()
        {
            if (_texture == null)
                return;
            if (Object.Get<RawImage>() is { } image && image.Texture == _texture)
                image.Texture = null;
            _texture.Release();
            _texture = null;
        }
    }
}
