using System.Numerics;

namespace Client.Actors;

/// <summary>How an agent takes notice of others, how much room it needs and how fast it can be.</summary>
/// <param name="timeHorizon">Seconds that it looks ahead.</param>
/// <param name="timeHorizonObst">The same for things that stand, of which no ground has any.</param>
public readonly record struct AgentSettings(
    float neighborDist, int maxNeighbors, float timeHorizon, float timeHorizonObst,
    float radius, float maxSpeed, Vector2 velocity = default);

/// <summary>A disc in a crowd, seen from above. Only the main thread touches it.</summary>
public sealed class Agent
{
    public float neighborDist, timeHorizon, timeHorizonObst, radius, maxSpeed;
    public int maxNeighbors;

    /// <summary>Where the steps have brought it, and how fast it was in the last one.</summary>
    public Vector2 position, velocity;

    /// <summary>How it would move if it were alone.</summary>
    public Vector2 prefVelocity;

    internal Agent(int id, Vector2 place, in AgentSettings settings)
    {
        this.id = id;
        position = place;
        showPosition = place;
        neighborDist = settings.neighborDist;
        maxNeighbors = settings.maxNeighbors;
        timeHorizon = settings.timeHorizon;
        timeHorizonObst = settings.timeHorizonObst;
        radius = settings.radius;
        maxSpeed = settings.maxSpeed;
        velocity = settings.velocity;
    }

    public int id { get; }

    /// <summary>Free for its owner.</summary>
    public long ExternalId { get; set; }

    /// <summary>Glides from frame to frame while steps are worked out in the background.</summary>
    public Vector2 showPosition { get; internal set; }

    public bool isRemoved { get; internal set; }

    internal Vector2 ShownVelocity { get; set; }

    /// <summary>Whether it was placed anew while a step was under way, whose result doesn't hold for it.</summary>
    internal bool IsFresh { get; set; }

    /// <summary>Lets it begin anew, at rest.</summary>
    public void initPosition(Vector2 place)
    {
        position = place;
        showPosition = place;
        velocity = default;
        ShownVelocity = default;
        IsFresh = true;
    }
}
