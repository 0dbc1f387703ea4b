namespace Client.Scenes;

/// <summary>Stands on the root of a stage set: where figures, props and the camera go.</summary>
[TemplateComponent]
public sealed class ShowcaseTemplateMono : Behaviour
{
    /// <summary>For those who write the set.</summary>
    [Field] public string info = "";

    [Field] public List<Transform> actorPlaceholders = [], propPlaceholders = [];
    [Field] public List<CameraPlaceholder> cameraPlaceholders = [];
    [Field] public ClipPlayer? templateAnimation;

    /// <summary>Played when a window comes, and backwards when it goes. It lasts one second.</summary>
    [Field] public string templateSwitchStateAnimationName = "";
    [Field] public string actorLoadStartAnimatorName = "Start";

    /// <summary>Each figure starts somewhere else in that state, so that they don't breathe as one.</summary>
    [Field] public bool isRollFrame;

    /// <summary>Else it is kept for the next time.</summary>
    [Field] public bool discardTemplateWhenHide;

    /// <summary>After the last comes the first again. Null, with an error, if there is none.</summary>
    public CameraPlaceholder? getCameraPlaceholder(int index)
    {
        if (cameraPlaceholders.Count > 0)
            return cameraPlaceholders[Math.Max(0, index) % cameraPlaceholders.Count];
        Log.Error($"{Object.Name}的cameraPlaceholders数量为0");
        return null;
    }

    public void putCameraAt(_IShowcaseCameraController camera, int index)
    {
        if (getCameraPlaceholder(index) is { Transform.Parent: { } parent } place)
            place.cameraData.setDataTo(camera, parent);
    }
}

/// <summary>Stands on the root of a figure that is shown on stages.</summary>
[TemplateComponent]
public sealed class ShowcaseActorMono : Behaviour
{
    [Field] public Animator? actorAnimator;
}
