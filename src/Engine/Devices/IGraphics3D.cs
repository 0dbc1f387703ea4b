namespace Engine;

/// <summary>What cameras need of a graphics library. Handles are plain numbers, 0 is none.</summary>
public interface IGraphics3D
{
    int MakeMesh(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<ushort> indices);
    void FreeMesh(int mesh);

    /// <summary>A table of numbers for the poses of figures: four a texel, row after row; see <see cref="Rig"/>.</summary>
    /// <param name="rest">The texel where the joints at rest begin.</param>
    int MakePoses(int width, int height, ReadOnlySpan<Half> numbers, int rest);
    void UpdatePoses(int poses, ReadOnlySpan<Half> numbers);
    void FreePoses(int poses);

    /// <summary>Forgets what is in the view's area.</summary>
    /// <param name="color">Null keeps the colours.</param>
    /// <param name="depth">Whether what is drawn next may lie behind what is there.</param>
    void Clear(in CameraView view, Color? color, bool depth);

    void Draw(in CameraView view, SpaceList list);

    /// <inheritdoc cref="IGraphics.WarmUp"/>
    void WarmUp() { }

    /// <summary>Whether a graphics card draws.</summary>
    bool IsFast { get; }

    /// <summary>Meshes and pose tables that exist, for the debug overlay and for tests.</summary>
    int ResourceCount { get; }

    /// <summary>What the latest frame cost that had anything to draw.</summary>
    SpaceCounts Counts { get; }
}

/// <summary>What the 3D pictures of a frame cost.</summary>
/// <param name="Instances">Meshes drawn, however many a call.</param>
public readonly record struct SpaceCounts(int DrawCalls, int Instances, long Triangles)
{
    public static SpaceCounts operator +(SpaceCounts a, SpaceCounts b) =>
        new(a.DrawCalls + b.DrawCalls, a.Instances + b.Instances, a.Triangles + b.Triangles);
}

/// <summary>Adds up what a frame costs.</summary>
sealed class SpaceMeter
{
    long _frame = -1;

    public SpaceCounts Counts { get; private set; }

    public void Add(SpaceCounts counts)
    {
        if (_frame != Time.Frame)
        {
            _frame = Time.Frame;
            Counts = default;
        }
        Counts += counts;
    }
}
