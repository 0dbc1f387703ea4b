namespace Client.Features.Draw;

/// <summary>The stations of the square: the two pools, and the view of both.</summary>
public enum EHeroDrawCardMatch { LOW, HIGH, MAIN }

/// <summary>How a station is seen.</summary>
[TemplateComponent]
public sealed class HeroDrawCardMatchInfoMono : Behaviour
{
    [Field] public EHeroDrawCardMatch eMatchPos;

    /// <summary>The camera's field of view, or its size where it has no perspective.</summary>
    [Field] public float cameraScaleValue = 10;

    /// <summary>Of the glide to it, in seconds.</summary>
    [Field] public float durationTime = 0.5f;

    /// <summary>Stands under the parent while the player is here.</summary>
    [Field] public GActorIndex? matchDecorate;
    [Field] public Transform? matchDecoratePrefabParent;

    [Field] public List<SceneObject> matchShow = [], matchHide = [];

    protected override void OnCreate() => HeroDrawCardMatchInfoMgr.instance.regMatchInfo(eMatchPos, this);
    protected override void OnDestroy() => HeroDrawCardMatchInfoMgr.instance.unregMatchInfo(eMatchPos, this);
}

public sealed class HeroDrawCardMatchInfoMgr : AltarRegistry<EHeroDrawCardMatch, HeroDrawCardMatchInfoMono>
{
    public static HeroDrawCardMatchInfoMgr instance => PTBSingleton<HeroDrawCardMatchInfoMgr>.instance;

    public void regMatchInfo(EHeroDrawCardMatch match, HeroDrawCardMatchInfoMono mono) => Register(match, mono);
    public void unregMatchInfo(EHeroDrawCardMatch match, HeroDrawCardMatchInfoMono mono) => Unregister(match, mono);
    public HeroDrawCardMatchInfoMono? getHeroDrawCardMatchInfo(EHeroDrawCardMatch match) => Find(match);
}
