using System.Numerics;

namespace Client.Scenes;

/// <summary>
/// Moves a camera over the ground of a place: dragged, thrown, pulled back from beyond the elastic edges, or led to a
/// point. It shifts the camera and what it looks at alike, so the camera never turns.
/// </summary>
public sealed class CameraMoveController : _IKVCameraExtraController
{
    const float FallbackTime = 0.3f, FallbackAccTime = 0.1f, LeastResize = 0.00001f;

    // In the order of KVGUIListLayoutStyle: the world's x, then its z.
    readonly CameraAxis[] _axes = [new(), new()];
    readonly Tween?[] _fallbacks = new Tween?[2];
    Tween? _move;
    Vector3 _source;
    float _groundY, _glideShare, _fullSpeed, _airFriction, _slideFriction;
    bool _hasElastic, _isElastic = true, _isLed;

    public bool enable => true;

    /// <summary>What of the ground is seen, as far as input goes; its y runs along the world's z.</summary>
    public Rect viewRect => new(X.Center - X.Size / 2, Z.Center - Z.Size / 2, X.Size, Z.Size);

    CameraAxis X => _axes[0];
    CameraAxis Z => _axes[1];

    public Vector3 getExtraPosition() => Vector3.Zero;
    public Vector3 getExtraFocusPosition() => Vector3.Zero;
    public Vector3 getExtraOriginPosition() => new Vector3(X.Real, _groundY, Z.Real) - _source;
    public Vector3 getExtraOriginFocusPosition() => getExtraOriginPosition();

    /// <summary>To be called before <see cref="initBase"/>.</summary>
    /// <param name="elasticTotalTime">How far a thrown view may run into the elastic margin, of its width; at most 1.</param>
    public void setElasticArea(Rect mapElasticArea, float elasticTotalTime)
    {
        X.SetElastic(mapElasticArea.X, mapElasticArea.Width);
        Z.SetElastic(mapElasticArea.Y, mapElasticArea.Height);
        _hasElastic |= mapElasticArea.Width != 0 || mapElasticArea.Height != 0;
        _glideShare = MathF.Min(elasticTotalTime, 1);
    }

    /// <param name="initRect">What the camera sees of the ground where its own setting puts it.</param>
    /// <param name="showRect">What it may never get to the edge of.</param>
    public void initBase(Rect initRect, Rect showRect, float groundY)
    {
        stopCameraMove();
        _groundY = groundY;
        X.Center = initRect.Center.X;
        Z.Center = initRect.Center.Y;
        X.SetLimit(showRect.X, showRect.Width, _glideShare);
        Z.SetLimit(showRect.Y, showRect.Height, _glideShare);
        X.SetSize(initRect.Width);
        Z.SetSize(initRect.Height);
        _source = getCenterPos();
    }

    /// <param name="inertiaFullSpeed">Without one a released view stops at once.</param>
    public void setDragAccTime(float inertiaFullSpeed, float airFriction, float slideFriction)
    {
        _fullSpeed = inertiaFullSpeed;
        _airFriction = airFriction;
        _slideFriction = slideFriction;
    }

    public void openElastic() => _isElastic = true;
    public void closeElastic() => _isElastic = false;

    /// <summary>Where input has put the middle of the view. What is restored later is this, not the camera's own place.</summary>
    public Vector3 getCenterPos() => new(X.Center, _groundY, Z.Center);

    public void setCameraPos(Vector3 newPos)
    {
        X.Center = newPos.X;
        Z.Center = newPos.Z;
    }

    public void setCameraPos(Vector3 newPos, KVGUIListLayoutStyle direction) => _axes[(int)direction].Center = On(newPos, direction);

    /// <summary>More or less of the ground is seen since the camera has zoomed.</summary>
    public void refreshViewRect(Vector2 newSize)
    {
        if (Vector2.Distance(newSize, viewRect.Size) < LeastResize)
            return;
        X.SetSize(newSize.X);
        Z.SetSize(newSize.Y);
        checkAndMoveElasticPart(null);
    }

    /// <summary>Ends whatever moves the view but a finger.</summary>
    public void stopCameraMove() => Replace(null);

    /// <summary>The same, and whatever is beyond the elastic edges is back at once.</summary>
    public void Settle()
    {
        stopCameraMove();
        if (_hasElastic)
            (X.Center, Z.Center) = (X.Rest, Z.Rest);
    }

    /// <param name="onComplete">Called once in any case, also when the player takes the view over on the way.</param>
    public void SmoothMoveFocusTo(Vector3 targetPos, float duration, float accTime, Action? onComplete = null)
    {
        var start = getCenterPos();
        Replace(CameraMotion.Run(duration, accTime, part => setCameraPos(Vector3.Lerp(start, targetPos, part)), onComplete));
        _isLed = true;
    }

    /// <summary>Takes what is shown back to a point within the elastic edges.</summary>
    public void FallBackFocusTo(Vector3 targetPos, Action? onComplete = null)
    {
        var (x, z) = (X.Real, Z.Real);
        Replace(CameraMotion.Run(FallbackTime, FallbackAccTime, Apply, onComplete));

        void Apply(float part)
        {
            Pull(X, x, targetPos.X, part);
            Pull(Z, z, targetPos.Z, part);
        }
    }

    /// <summary>The same in one direction, while the view may still be moving in the other one.</summary>
    public void FallBackDirectionFocusTo(Vector3 targetPos, KVGUIListLayoutStyle direction, Action? onComplete = null)
    {
        var axis = _axes[(int)direction];
        var start = axis.Real;
        var target = On(targetPos, direction);
        ref var fallback = ref _fallbacks[(int)direction];
        var old = fallback;
        fallback = CameraMotion.Run(FallbackTime, FallbackAccTime, part => Pull(axis, start, target, part), onComplete);
        old?.Kill();
    }

    /// <summary>Lets a thrown view run out.</summary>
    /// <param name="speedDic">Where the finger went, with length 1; the view goes the other way.</param>
    /// <param name="onComplete">Told for each direction once it is at rest or too far out; not if a finger stops the view.</param>
    public void DragAcc(Vector3 curPos, float speedValue, Vector3 speedDic, Action<KVGUIListLayoutStyle>? onComplete)
    {
        var isOpen = new[] { true, true };
        if (!(speedValue > 0 && _fullSpeed > 0 && _airFriction + _slideFriction > 0 && float.IsFinite(speedDic.LengthSquared())))
        {
            End();
            return;
        }
        var glide = new CameraGlide(speedValue, _fullSpeed, _airFriction, _slideFriction);
        // The frame in which the finger leaves counts too: a view that stood still for it would stumble.
        var (first, last) = ((float)Math.Min(Time.UnscaledDelta, glide.Seconds), (float)glide.Seconds);
        Tween run = null!;
        run = Tween.Value(first, last, last - first, Step).With(Ease.Linear).On(Clock.Real);
        Replace(run.OnComplete(End));
        Step(first);

        void Step(float seconds)
        {
            var place = curPos - speedDic * (float)glide.DistanceAt(seconds);
            for (var i = 0; i < isOpen.Length; i++)
                if (isOpen[i] && !_axes[i].Glide(On(place, (KVGUIListLayoutStyle)i)))
                    Close(i);
            if (!isOpen[0] && !isOpen[1])
                run.Kill();
        }

        void End()
        {
            for (var i = 0; i < isOpen.Length; i++)
                if (isOpen[i])
                    Close(i);
        }

        void Close(int axis)
        {
            isOpen[axis] = false;
            onComplete?.Invoke((KVGUIListLayoutStyle)axis);
        }
    }

    /// <summary>Pulls the view back if it shows something beyond the elastic edges.</summary>
    public void checkAndMoveElasticPart(Action? onComplete)
    {
        if (CanPull && (X.Rest != X.Center || Z.Rest != Z.Center))
            FallBackFocusTo(new Vector3(X.Rest, _groundY, Z.Rest), onComplete);
        else
            onComplete?.Invoke();
    }

    public void checkAndMoveElasticPartByDirection(KVGUIListLayoutStyle direction, Action? onComplete)
    {
        var axis = _axes[(int)direction];
        if (CanPull && axis.Rest != axis.Center)
            FallBackDirectionFocusTo(new Vector3(X.Rest, _groundY, Z.Rest), direction, onComplete);
        else
            onComplete?.Invoke();
    }

    public bool judgeViewRectOutDataLimit(KVGUIListLayoutStyle direction) => _axes[(int)direction].IsOut;

    // A view that is led somewhere isn't pulled away from there, though zooming on the way may show an edge.
    bool CanPull => _hasElastic && _isElastic && !(_isLed && _move is { IsAlive: true });

    static float On(Vector3 place, KVGUIListLayoutStyle direction) => direction == KVGUIListLayoutStyle.HORIZONTAL ? place.X : place.Z;

    static void Pull(CameraAxis axis, float start, float target, float part) =>
        axis.Center = part < 1 ? axis.ToData(float.Lerp(start, target, part)) : target;

    void Replace(Tween? move)
    {
        var old = _move;
        var first = _fallbacks[0];
        var second = _fallbacks[1];
        _move = move;
        _fallbacks[0] = null;
        _fallbacks[1] = null;
        _isLed = false;
        old?.Kill();
        first?.Kill();
        second?.Kill();
    }
}
