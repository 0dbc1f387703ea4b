namespace Client.Features.Consorts;

/// <summary>The room of an evening. The consort stands on a stage elsewhere, whose picture lights the silk of a screen.</summary>
[View(ETDSceneType.CONSORT_SLEEP)]
public sealed partial class GTDAddSceneConsortSleep : _A_CmnLoadAdditionMainTDScene
{
    static readonly RenderTextureDescriptor s_picture = new(768, 1024);

    Model? _silk;
    ClipPlayer? _timeline;
    ShowcaseMgr? _stage;
    RTCameraController? _camera;

    /// <param name="onStands">Always comes, also when there is nobody to show.</param>
    public void setLoadConsort(ConsortInfo? consortInfo, Action? onStands = null)
    {
        if (consortInfo == null || _silk == null)
        {
            onStands?.Invoke();
            return;
        }
        if (_camera == null)
        {
            _camera = RTCameraController.getAvailableInstance();
            _camera.init(s_picture);
        }
        var greeting = consortInfo.getIsUnlockEffectType(EConsortPlayerEffectType.EFFECT_INVITATION)
            ? EConsortPlayerEffectType.EFFECT_INVITATION : EConsortPlayerEffectType.NORNAL_INVITATION;
        ShowcaseUtil.putRTCameraAt(
            _stage ??= ShowcaseMgr.getAvailableInstance(),
            _camera,
            GRefdataCoreMgr.instance.general?.consort_sleep_td_show_stage,
            consortInfo.consortRefObj.td_show,
            actorDealer: (_, _) => ConsortPlayerEffectCenter.instance.PlayerEffect(consortInfo.id, greeting),
            onAllDone: _ =>
            {
                _silk?.Texture = _camera?.renderTexture;
                onStands?.Invoke();
            });
    }

    public void showAni() => _timeline?.Play();

    public void regMeshCollider(Model? renderer) => Register(ref _silk, renderer, "TDConsortPosTagMono 妃子MeshRenderer已经被注册");
    public void regTimeLine(ClipPlayer? director) => Register(ref _timeline, director, "注册妃子睡觉页面timeLine提交被注册");
    public void unregMeshCollider(Model? renderer) => _silk = _silk == renderer ? null : _silk;
    public void unregTimeLine(ClipPlayer? director) => _timeline = _timeline == director ? null : _timeline;

    /// <summary>Gives stage and camera back; the room may stay behind a page that hides it.</summary>
    internal void Darken()
    {
        _timeline?.Rewind();
        // A show that is still on its way ends here, and leaves its picture on the silk.
        ShowcaseUtil.hideShowcaseMgr(_stage, EShowcaseCameraType.RTCamera);
        if (_silk.Exists())
            _silk.Texture = null;
        _camera?.hideCamera();
        _stage = null;
        _camera = null;
    }

    /// <summary>Until the consort stands behind the silk the curtains are drawn before it.</summary>
    protected override void onSwitchEnterScene() => _timeline?.Rewind();

    protected override void onSwitchQuitScene() => Darken();
    protected override void onBeforeDiscardTDScene() => Darken();

    static void Register<T>(ref T? held, T? given, string twice) where T : class
    {
        if (held != null && given != null)
            Log.Error(twice);
        held = given ?? held;
    }
}

/// <summary>Names the mesh on which the evening shows its consort.</summary>
[TemplateComponent]
public sealed class TDConsortPosTagMono : Behaviour
{
    [Field] public Model? consortMeshRenderer;

    protected override void OnCreate() => GTDAddSceneConsortSleep.instance.regMeshCollider(consortMeshRenderer);
    protected override void OnDestroy() => GTDAddSceneConsortSleep.instance.unregMeshCollider(consortMeshRenderer);
}

/// <summary>Names the clip with which the evening begins.</summary>
[TemplateComponent]
public sealed class TDConsortTimeLineMono : Behaviour
{
    [Field] public ClipPlayer? playableDirectorAni;

    protected override void OnCreate() => GTDAddSceneConsortSleep.instance.regTimeLine(playableDirectorAni);
    protected override void OnDestroy() => GTDAddSceneConsortSleep.instance.unregTimeLine(playableDirectorAni);
}

/// <summary>An object on loan from a pool.</summary>
public sealed class ConsortSleepPrefabGo(GameObject_CacheMgrAutoLoad cache, string key, SceneObject? go)
{
    public string Key => key;
    public SceneObject? consortGo { get; private set; } = go;

    public void discard()
    {
        if (consortGo != null)
            cache.pushBackItem(key, consortGo);
        consortGo = null;
    }
}
