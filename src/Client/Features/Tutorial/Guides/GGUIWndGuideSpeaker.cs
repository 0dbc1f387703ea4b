using Client.Features.Dialogues;

namespace Client.Features.Tutorial;

public sealed class GGUIMonoGuideSpeaker : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoCommonBodyTdShow monoBody;
    public GActorIndex? actor;
    public Label txtWords;

    /// <summary>Asks for a tap when his words are read.</summary>
    public SceneObject goOnward;

    /// <summary>How far above the lower edge he stands, and how far below the upper one where he would hide the hole there.</summary>
    public float low, high;
}

/// <summary>The clerk, who gestures and keeps clear of what he talks about.</summary>
[Window]
public sealed partial class GGUIWndGuideSpeaker : _A_GGUI_SubWnd<GGUIMonoGuideSpeaker>
{
    const float LettersASecond = 70, GestureFade = 0.2f, HandRoom = 130;

    [Part] GGUIWndCommonBodyTdShow monoBody;
    TypingLabel? _typing;
    Animator? _figure;
    string _gesture = "";

    /// <summary>Above the lower edge.</summary>
    public float Height => wnd.Object.Rect.AnchoredPosition.Y;

    /// <summary>The pointer is on his letter.</summary>
    public bool IsUnderPointer => isShow && wnd.txtWords.Rect.Parent is UIRect letter && letter.IsAt(World.Current.Input.Pointer.Position);

    /// <param name="hole">On the canvas.</param>
    public void Say(string key, string gesture, Rect? hole, bool isHigh)
    {
        var rect = wnd.Object.Rect;
        var canvas = UIRoot.Current.Rect;
        isHigh |= hole?.Y - HandRoom < canvas.LocalRect.Y + wnd.low + rect.Height;
        rect.AnchoredPosition = new(0, isHigh ? canvas.Height - wnd.high - rect.Height : wnd.low);
        _gesture = gesture;
        _ = showWnd();
        Gesture();
        (_typing ??= new(this, wnd.txtWords, LettersASecond)).Type(Text(key, ZRPlayer.instance.name));
    }

    public void Await(bool isTap) => wnd.goOnward.Active = isTap;

    protected override void _onShowWnd() => monoBody.showWnd(wnd.actor, onActorDone: (figure, _) =>
    {
        _figure = figure.GetInChildren<Animator>(includeInactive: true).FirstOrDefault();
        Gesture();
    });

    protected override void _onHideWnd() => _figure = null;

    void Gesture()
    {
        if (_figure.Exists())
            _figure.CrossFade(_gesture, GestureFade);
    }
}
