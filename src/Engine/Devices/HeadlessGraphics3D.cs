/*
 * Stands in for a graphics card by bookkeeping alone: it remembers each mesh's triangle count and
 * which pose tables exist, and Draw uses those counts to feed a meter that starts anew with each
 * frame.
 */
namespace Engine;

/// <summary>Draws nothing and counts what it is asked to draw and to keep.</summary>
sealed class HeadlessGraphics3D : IGraphics3D
{
    readonly Dictionary<int, int> _meshes = [];
    readonly HashSet<int> _poses = [];
    readonly SpaceMeter _meter = new();
    int _last;

    public bool IsFast => false;
    public int ResourceCount => _meshes.Count + _poses.Count;
    public SpaceCounts Counts => _meter.Counts;

    public int MakeMesh(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<ushort> indices)
    {
        // Three indices make a triangle, so 36 are kept as 12. Meshes and poses share the counter,
        // which never hands out 0.
        _meshes[++_last] = indices.Length / 3;
        return _last;
    }

    public void FreeMesh(int mesh) => _meshes.Remove(mesh);

    public int MakePoses(int width, int height, ReadOnlySpan<Half> numbers, int rest)
    {
        _poses.Add(++_last);
        return _last;
    }

    public void UpdatePoses(int poses, ReadOnlySpan<Half> numbers) { }

    public void FreePoses(int poses) => _poses.Remove(poses);

    public void Clear(in CameraView view, Color? color, bool depth) { }

    /// <summary>
    /// A view without casters adds nothing to the list's own counts.
    /// </summary>
    public void Draw(in CameraView view, SpaceList list) => _meter.Add(list.Count(_meshes) + (view.Casters?.Count(_meshes) ?? default));
}
