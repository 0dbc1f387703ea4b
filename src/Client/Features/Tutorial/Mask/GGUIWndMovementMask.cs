/*
 * Darkens the screen around a target. GGUIAddSceneMovementMask shows the window for a step, and
 * foucsTarget gives each side band a ContractionController from its present size to the edge of
 * the hole. Refresh then applies the sizes each frame and gives MID what is left.
 */
using System.Numerics;
using static Client.Features.Tutorial.TutorialMoveMaskElementType;

namespace Client.Features.Tutorial;

[Binding("gui/guide_gui.qpk", "guide_movementmask")]
public sealed class GGUIMonoMovementMask : _A_GGUI_BasicUIWndMono
{
    public List<elementItem> elementList = [];

    public sealed class elementItem
    {
        public TutorialMoveMaskElementType type;
        public LayoutItem? element;
    }
}

/// <summary>Four dark bands that close in on what the player is to look at.</summary>
[Window(EKVUIWndLayer.TOP)]
public sealed partial class GGUIWndMovementMask : _A_GGUI_Wnd<GGUIMonoMovementMask>
{
    /// <summary>
    /// Times are in seconds. RefreshTime must stay above EaseTime + BreathTime (0.5), or the bands
    /// would stop before they reach their goal.
    /// </summary>
    const float EaseTime = 0.3f, BreathTime = 0.2f, BreathSpeed = 500, RefreshTime = 1;

    Scope? _moving;

    public void foucsTarget(UIRect? rect)
    {
        if (getGameObj() == null || rect == null)
            return;
        var all = UIRoot.Current.Rect.LocalRect;
        var hole = rect.BoundsIn(UIRoot.Current.Rect);
        // Each goal is the gap between the root's edge and the hole: in a root from 0 to 1000, a
        // hole from 300 to 500 gives LEFT 300 and RIGHT 500. Starting from the present size lets a
        // new target take over in mid-movement. The list is built at once because a lazy query
        // would make new controllers, and so restart the movement, in each frame.
        var bands = wnd.elementList
            .Where(static one => one is { element: not null, type: not MID })
            .Select(one => new GGUIWndMovementElementInfo(
                one.element!,
                new(
                    one.type is LEFT or RIGHT ? one.element!.Preferred.X : one.element!.Preferred.Y,
                    one.type switch
                    {
                        TOP => all.Top - hole.Top,
                        BOTTOM => hole.Y - all.Y,
                        LEFT => hole.X - all.X,
                        _ => all.Right - hole.Right,
                    },
                    0,
                    EaseTime,
                    0,
                    BreathTime,
                    BreathSpeed,
                    one.type)))
            .ToList();
        // Ends an earlier movement, or two would write to the same bands.
        _moving?.End();
        var moving = scope.Inner();
        _moving = moving;
        moving.EveryFrame(() => Refresh(bands, all.Size));
        moving.Every(RefreshTime, moving.End);
    }

    void Refresh(List<GGUIWndMovementElementInfo> bands, Vector2 rest)
    {
        foreach (var (element, controller) in bands)
        {
            // A hole that reaches past the root's edge has a negative goal.
            var size = MathF.Max(0, controller.curValue);
            element.Preferred = controller.getType() is LEFT or RIGHT ? new(size, 0) : new(0, size);
            // Each band has 0 on its other axis, so it takes from one only. From 1000 by 600, LEFT
            // 300, RIGHT 500, TOP 100 and BOTTOM 200 leave MID 200 by 300. rest is a copy, so each
            // frame starts from the full size.
            rest -= element.Preferred;
        }
        wnd.elementList.Find(static one => one.type == MID)?.element?.Preferred = rest;
    }

    sealed record GGUIWndMovementElementInfo(LayoutItem element, ContractionController controller);
}

/// <summary>Holds the mask for one step at a time.</summary>
public sealed class GGUIAddSceneMovementMask : _A_AdditionUIScene
{
    GGUIMonoTutorialWndStepObj? _step;

    public static GGUIAddSceneMovementMask instance => PTBSingleton<GGUIAddSceneMovementMask>.instance;

    protected override IReadOnlyList<ILoadWindow> Shows => [GGUIWndMovementMask.instance];

    /// <summary>Ends when the mask is seen.</summary>
    public Task enterScene(GGUIMonoTutorialWndStepObj? step)
    {
        if (step == null)
            return Task.CompletedTask;
        // Takes the old mask away before _step names the new owner.
        forceQuitAddScene();
        _step = step;
        return showScene();
    }

    /// <summary>The mask of a later step stays.</summary>
    public void quitScene(GGUIMonoTutorialWndStepObj? step)
    {
        if (step == _step)
            forceQuitAddScene();
    }
}
