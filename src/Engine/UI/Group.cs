namespace Engine;

/// <summary>Fades a subtree as one, and may shut it off from the pointer.</summary>
public sealed class Group : Behaviour
{
    [Field] public float Alpha { get; set; } = 1;
    [Field] public bool IsHit { get; set; } = true;
}
