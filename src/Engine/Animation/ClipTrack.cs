using System.Collections;
using System.Numerics;

namespace Engine;

/// <summary>The course of one property. In code its keys are written as a collection.</summary>
/// <param name="path">Of the object, from the player's own down; empty for that one.</param>
/// <param name="member">
/// "Type.Property" of a component, where a base type serves too (Graphic.Color), or "Active" of the object.
/// </param>
/// <param name="isOffset">The values are added to what the property is at rest, so that one clip serves objects anywhere.</param>
public sealed class ClipTrack(string path, string member, bool isOffset = false) : IEnumerable<KeyFrame>
{
    public string Path => path;
    public string Member => member;
    public bool IsOffset => isOffset;

    public KeyFrames Keys { get; } = new();

    /// <summary>The number stands for every part of a vector or colour.</summary>
    public void Add(float time, float value, Ease ease = Ease.Linear) => Keys.Add(new KeyFrame(time, new Vector4(value), ease));
    public void Add(float time, Vector2 value, Ease ease = Ease.Linear) => Keys.Add(new KeyFrame(time, new Vector4(value, 0, 0), ease));
    public void Add(float time, Vector3 value, Ease ease = Ease.Linear) => Keys.Add(new KeyFrame(time, new Vector4(value, 0), ease));
    public void Add(float time, Color value, Ease ease = Ease.Linear) =>
        Keys.Add(new KeyFrame(time, new Vector4(value.R, value.G, value.B, value.A), ease));

    public IEnumerator<KeyFrame> GetEnumerator() => Keys.Keys.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
