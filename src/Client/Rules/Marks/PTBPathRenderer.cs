/*
 * Draws lines on a map: segments that fade from green to red, and circles built from points.
 * setMapId makes the root that segments hang under, so call it before AddSegment; a segment added
 * earlier would stay when the root goes. Circles go under the parent the caller passes, and are
 * cleared with the root only if that parent belongs to it.
 */
using System.Numerics;

namespace Client.Rules;

/// <summary>Draws the steps of a path and the circles of ranges on a map.</summary>
[TemplateComponent]
public sealed class PTBPathRenderer : Behaviour
{
    const string RootName = "segments";

    [Field] public bool showSegment = true, showReachCircle = true, showResearchCircle;

    /// <summary>What its lines are made of; plain without it.</summary>
    [Field] public Sprite? picture;

    SceneObject? _root;

    /// <summary>Takes away all that was drawn.</summary>
    public void setMapId(long mapId)
    {
        _root?.Destroy();
        _root = new SceneObject(RootName);
    }

    public SceneObject AddSegment(Vector3 start, Vector3 end)
    {
        var line = new SceneObject("segment", _root).Add<Engine.Line>();
        line.Points = [start, end];
        line.From = new Color(0, 1, 0);
        line.To = new Color(1, 0, 0);
        line.Width = new Vector2(1, 0.1f);
        line.Sprite = picture;
        line.IsLevel = true;
        return line.Object;
    }

    public DrawCircle AddCircle(SceneObject? parent, Vector3 center, float radius)
    {
        var circle = new SceneObject("Circle", parent).Add<DrawCircle>();
        circle.center = center;
        circle.radius = radius;
        circle.picture = picture;
        return circle;
    }

    protected override void OnDestroy() => _root?.Destroy();

    public sealed class DrawCircle : Behaviour
    {
        public Vector3 center;
        public float radius = 3;
        public Color color = new(0, 1, 1);
        public Sprite? picture;

        /// <summary>The share of a turn from one point to the next.</summary>
        public float thetaScale = 0.01f;

        public int size => (int)(1 / thetaScale) + 1;

        /// <summary>
        /// Reads the fields once, so they must be set before the start, as AddCircle does right
        /// after Add.
        /// </summary>
        protected override void OnStart()
        {
            var line = Object.Add<Engine.Line>();
            line.From = color;
            line.To = color;
            line.Sprite = picture;
            line.IsLevel = true;
            line.Width = new Vector2(0.2f);
            // The default of 0.01 gives a size of 101: steps 1 to 101 go round once, and the last,
            // at 1.01 turns, meets the first and closes the circle.
            line.Points = [.. Enumerable.Range(1, size).Select(step => MathF.SinCos(step * thetaScale * MathF.Tau))
                .Select(turn => center + new Vector3(turn.Cos, 0, turn.Sin) * radius)];
        }
    }
}
