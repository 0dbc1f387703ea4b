/*
 * Lets the player drag an object of a step onto its goal. AllowDrag binds four handlers to the
 * object and unbinds them when the life of the step ends. They share one tween, spring, which a
 * tap or a new drag kills before moving the object, so that two movements don't fight over its
 * position. A drop on the goal ends the step; any other lets the object spring back.
 */
using System.Numerics;

namespace Client.Features.Tutorial;

partial class _ATGGUIWndTutoriallBase<T>
{
    const float SpringTime = 0.25f, CarriedSize = 0.8f;

    /// <summary>Of the way that it is to be dragged.</summary>
    const float Hint = 0.6f;

    void AllowDrag(GGUIMonoTutorialDragObj drag, Scope life)
    {
        if (drag.dragGo is not { Rect: var rect } dragged)
            return;
        Tween? spring = null;
        KVCNVCommon.combineBtnClick(dragged, ShowWay);
        KVCNVCommon.combineBeginDrag(dragged, Begin);
        KVCNVCommon.combineDrag(dragged, Move);
        KVCNVCommon.combineEndDrag(dragged, Drop);
        life.Token.Register(() =>
        {
            KVCNVCommon.uncombineBtnClick(dragged, ShowWay);
            KVCNVCommon.uncombineBeginDrag(dragged, Begin);
            KVCNVCommon.uncombineDrag(dragged, Move);
            KVCNVCommon.uncombineEndDrag(dragged, Drop);
        });

        void ShowWay()
        {
            if (drag.dragEndRect is not { } end)
                return;
            // Measured from the parent, so a tap in mid-swing doesn't shorten the way. A goal 300
            // pixels off at a scale of 1.5 is 200 canvas units away, and the hint goes 120 of
            // them.
            var way = (end.OnScreen().Center - ((UIRect)rect.Parent!).OnScreen().Center) / UIRoot.Current.Scale * Hint;
            spring?.Kill();
            dragged.Parent?.Transform.SetAsLastSibling();
            // The sine runs from 0 up to 1 and back to 0, so the object swings out and returns
            // within one second.
            spring = Tween.Value(0, MathF.PI, 4 * SpringTime, angle => rect.AnchoredPosition = way * MathF.Sin(angle)).In(scope);
        }

        void Begin(PointerEvent pointer)
        {
            spring?.Kill();
            dragged.Parent?.Transform.SetAsLastSibling();
            DragPos = pointer.Position;
            rect.LocalScale = new(CarriedSize);
            Run(drag.dragBeginFunc);
        }

        void Move(PointerEvent pointer)
        {
            DragPos = pointer.Position;
            // Counted from the point of the press and not added up from frame to frame; it takes
            // the object to rest at zero.
            rect.AnchoredPosition = (pointer.Position - pointer.PressPosition) / UIRoot.Current.Scale;
            Run(drag.dragFunc);
        }

        void Drop(PointerEvent pointer)
        {
            DragPos = pointer.Position;
            if (drag.dragEndRect?.IsAt(DragPos) == true)
            {
                Run(drag.dragEndFunc);
                // dragEndFunc may have ended the step already, and it must not be ended twice.
                if (!life.IsEnded)
                    _stepCrossFade();
                return;
            }
            var from = rect.AnchoredPosition;
            rect.LocalScale = wnd.Object.Transform.LocalScale;
            // Part 0 is the place of the drop and part 1 is home; OutBack runs a little past 1
            // before it settles.
            spring = Tween.Value(0, 1, SpringTime, part => rect.AnchoredPosition = Vector2.Lerp(from, Vector2.Zero, part))
                .With(Ease.OutBack)
                .In(scope);
            Run(drag.dragFailureFunc);
        }
    }
}
