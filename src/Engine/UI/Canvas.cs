namespace Engine;

/// <summary>Sorts what lies below it: by layer, then by order, then by hierarchy.</summary>
public sealed class Canvas : Behaviour
{
    [Field] public int SortingLayer { get; set; }
    [Field] public int SortingOrder { get; set; }
}
