namespace Client.Features.Draw;

/// <summary>On a card whose back dissolves to its face.</summary>
[TemplateComponent]
public sealed class HeroDrawCardDissolveAnimationMono : Behaviour
{
    [Field] public ClipPlayer? dissolveAnim;
    [Field] public string dissolveAnimName = "";

    protected override void OnEnable() => HeroDrawCardDissolveAnimationMgr.instance.regAnimation(this);
    protected override void OnDisable() => HeroDrawCardDissolveAnimationMgr.instance.clearAnimation();
}

/// <summary>Turns the cards of a ten-draw together.</summary>
public sealed class HeroDrawCardDissolveAnimationMgr : PTBSingleton<HeroDrawCardDissolveAnimationMgr>
{
    readonly List<HeroDrawCardDissolveAnimationMono> _cards = [];

    /// <summary>The card lies face down from now on. Outside a draw it stays as it is.</summary>
    public void regAnimation(HeroDrawCardDissolveAnimationMono mono)
    {
        if (!HeroDrawCardShowMgr.instance.isShow)
        {
            Debug.Log("不是在抽卡期间注册了抽卡溶解动画，请检查");
            return;
        }
        _cards.Add(mono);
        LoomExtensions.Sample(mono.dissolveAnim, mono.dissolveAnimName, 0);
    }

    public void playDrawCardAnim() => _cards.ForEach(static card => card.dissolveAnim.ForcePlay(card.dissolveAnimName));

    /// <param name="normalizeTime">From 0, the back, to 1, the face.</param>
    public void setAnimation(float normalizeTime) =>
        _cards.ForEach(card => LoomExtensions.Sample(card.dissolveAnim, card.dissolveAnimName, normalizeTime));

    public void clearAnimation()
    {
        setAnimation(0);
        _cards.Clear();
    }
}
