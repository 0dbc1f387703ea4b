using System.Numerics;
using Client.Features.Heroes;

namespace Client.Features.Draw;

public sealed class GGUIMonoHeroDrawCardBubbling : _AKVBasicUIWndMono
{
    public SceneObject bubbling, btnClick;
    public Label texReport;

    /// <summary>Seconds, from and to: until the first phrase; and from the end of one until the next, and until it fades.</summary>
    public Vector2 startTime = new(0, 3), refreshTime = new(4, 5), stayTime = new(2, 3);
}

/// <summary>What a bystander says, phrase after phrase. A tap brings the next at once.</summary>
[Window]
public sealed partial class GGUIWndHeroDrawCardBubbling : _A_GGUI_SubWnd<GGUIMonoHeroDrawCardBubbling>
{
    Queue<string> _phrases = [];
    Scope? _turn;

    public UIRect? parent { get; set; }
    public Action<GGUIWndHeroDrawCardBubbling>? onShowBulling { get; init; }
    public Action<GGUIWndHeroDrawCardBubbling>? onHideBulling { get; init; }

    /// <param name="lBubblings">Keys of texts, for all bystanders together; what was said comes last again.</param>
    public void _startBubbling(Queue<string> lBubblings)
    {
        _phrases = lBubblings;
        _ = hideWnd();
        _ = showWnd();
    }

    protected override void _onShowWnd()
    {
        _hideBubble();
        After(NextTurn(), wnd.startTime, _showBubble);
    }

    protected override void _onHideWnd() => _hideBubble();

    static void After(Scope turn, Vector2 range, Action action) => turn.Run(async () =>
    {
        await turn.Wait(float.Lerp(range.X, range.Y, Random.Shared.NextSingle()));
        action();
    });

    Scope NextTurn()
    {
        _turn?.End();
        return _turn = scope.Inner();
    }

    [Click("btnClick")]
    void _showBubble()
    {
        if (_phrases.Count == 0)
            return;
        var turn = NextTurn();
        onShowBulling?.Invoke(this);
        wnd.bubbling.Active = true;
        var phrase = _phrases.Dequeue();
        _phrases.Enqueue(phrase);
        HeroSpeech.Type(turn, wnd.texReport, phrase, () =>
        {
            After(turn, wnd.stayTime, _hideBubble);
            After(turn, wnd.refreshTime, _showBubble);
        });
    }

    void _hideBubble()
    {
        if (!go.Exists())
            return;
        wnd.bubbling.Active = false;
        onHideBulling?.Invoke(this);
    }
}
