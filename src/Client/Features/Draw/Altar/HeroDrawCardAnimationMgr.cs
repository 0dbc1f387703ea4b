namespace Client.Features.Draw;

public sealed class HeroDrawCardAudio
{
    /// <summary>Seconds after the draw began.</summary>
    [Field] public float time;
    [Field] public long audioId;
}

/// <summary>The ceremony of the square: who takes part, and what is seen and heard.</summary>
[TemplateComponent]
public sealed class HeroDrawCardAnimationMono : Behaviour
{
    [Field] public ClipPlayer? oneDrawCardAnim, tenDrawCardAnim;
    [Field] public string oneDrawCardAnimName = "", tenDrawCardAnimName = "";

    /// <summary>When it counts as done, in seconds; 0 is the end of the clip.</summary>
    [Field] public float oneDrawCardAnimTime, tenDrawCardAnimTime;

    /// <summary>The bystanders, and their states.</summary>
    [Field] public List<Animator> animator = [];
    [Field] public string normalAnimName = "Idle", drawAnimName = "Random";
    [Field] public float crossFadeTime = 0.2f;

    /// <summary>Seconds in which they stir before the clip begins.</summary>
    [Field] public float houseRunAnimTime;
    [Field] public List<HeroDrawCardAudio> audioList = [];

    protected override void OnCreate() => HeroDrawCardAnimationMgr.instance.regAnimation(this);
    protected override void OnDestroy() => HeroDrawCardAnimationMgr.instance.unregAnimation(this);
}

/// <summary>Plays the ceremony that comes before the heroes.</summary>
public sealed class HeroDrawCardAnimationMgr() : AltarRegistry<EHeroDrawCardMatch, HeroDrawCardAnimationMono>("抽卡动画脚本")
{
    /// <summary>The square has one ceremony for all stations, under this key.</summary>
    const EHeroDrawCardMatch Square = EHeroDrawCardMatch.MAIN;

    Scope? _play;

    public static HeroDrawCardAnimationMgr instance => PTBSingleton<HeroDrawCardAnimationMgr>.instance;

    public void regAnimation(HeroDrawCardAnimationMono mono) => Register(Square, mono);

    public void unregAnimation(HeroDrawCardAnimationMono mono)
    {
        if (Unregister(Square, mono))
            _play?.End();
    }

    /// <summary>Ends in any case: also without a scene, when that goes away, or when a later ceremony takes its place.</summary>
    public async Task playDrawCardAnim(bool isTenRoll)
    {
        _play?.End();
        if (Find(Square) is not { } mono)
            return;
        var play = new Scope();
        _play = play;
        var (player, clip, time) = isTenRoll
            ? (mono.tenDrawCardAnim, mono.tenDrawCardAnimName, mono.tenDrawCardAnimTime)
            : (mono.oneDrawCardAnim, mono.oneDrawCardAnimName, mono.oneDrawCardAnimTime);
        changeState(isDraw: true);
        mono.audioList.ForEach(sound => play.Run(async () =>
        {
            await play.Wait(sound.time);
            PlayerAudioMgr.instance.playClip(sound.audioId);
        }));
        try
        {
            await play.Wait(mono.houseRunAnimTime);
            await play.playAnimation(player, clip, time);
        }
        catch (OperationCanceledException)
        {
            // Whoever waits for it goes on all the same.
        }
        changeState(isDraw: false);
        if (!player.Exists())
            return;
        player.Stop();
        player.Sample(clip, 0);
    }

    void changeState(bool isDraw)
    {
        if (Find(Square) is { } mono)
            mono.animator.ForEach(one => one.CrossFade(isDraw ? mono.drawAnimName : mono.normalAnimName, mono.crossFadeTime));
    }
}

static class TimedClips
{
    /// <summary>Plays a clip from its start and waits for so long, or with 0 for its end. Without the clip there is no wait.</summary>
    public static async Task playAnimation(this Scope scope, ClipPlayer? animation, string aniName, float delayTime)
    {
        if (animation.GetAnimationLength(aniName) is not (> 0 and var length))
            return;
        animation.ForcePlay(aniName);
        await scope.Wait(delayTime < 0.001f ? length : delayTime);
    }
}
