using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One mesh of many drawn at once: where it stands and how it differs from the others.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct MeshInstance
{
    public const int Size = 80;

    /// <summary>The columns of its matrix.</summary>
    public Vector4 X, Y, Z;
    public uint Dye, SecondDye, Tint;

    /// <summary>A colour that is laid over it; alpha tells how much.</summary>
    public uint Flash;

    /// <summary>The pose, the pose it comes from, the share of that one, and the wind's moment.</summary>
    public Vector4 Pose;

    public static MeshInstance At(in Matrix4x4 place) => new()
    {
        X = new(place.M11, place.M21, place.M31, place.M41),
        Y = new(place.M12, place.M22, place.M32, place.M42),
        Z = new(place.M13, place.M23, place.M33, place.M43),
        Tint = uint.MaxValue,
    };
}

/// <summary>A corner of a quad in the world. The colour is not premultiplied.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct SpaceVertex(Vector3 Position, Vector2 Uv, uint Color);

/// <summary>Instances of one mesh, or quads of one texture, that are drawn in one call.</summary>
/// <param name="Mesh">0 for quads.</param>
/// <param name="Poses">Of figures.</param>
/// <param name="First">Of the instances, or of the quads.</param>
/// <param name="IsOnTop">Quads that nothing hides.</param>
/// <param name="Pictures">How many indices of the mesh show a leaf of its paintwork.</param>
/// <param name="IsPainted">The texture is the mesh's paintwork.</param>
/// <param name="IsMatte">Nothing on the mesh glints.</param>
/// <param name="Reach">How far from the camera the first of the solid ones ends.</param>
public readonly record struct SpaceBatch(
    int Mesh,
    int Poses,
    int Texture,
    int First,
    int Count,
    int Surface = 0,
    int Pictures = 0,
    bool IsAdditive = false,
    bool IsOnTop = false,
    bool IsPainted = false,
    bool IsMatte = false,
    float Reach = 0);

/// <summary>
/// What a camera sees. The lists are kept, so that a steady frame allocates nothing. Solid things are drawn
/// from the nearest to the farthest, clear ones the other way.
/// </summary>
public sealed class SpaceList
{
    readonly record struct Clear(float Order, float Distance, Renderer Renderer) : IComparable<Clear>
    {
        public int CompareTo(Clear other) => Order != other.Order ? Order.CompareTo(other.Order) : other.Distance.CompareTo(Distance);
    }

    /// <summary>Beyond it, meshes that were out of sight in the last picture are forgotten.</summary>
    const int MostGroups = 200;

    readonly Dictionary<(int Mesh, int Poses, int Texture), List<MeshInstance>> _groups = [];
    readonly Dictionary<int, Mesh> _shapes = [];
    readonly List<Clear> _clear = [];
    readonly List<SpaceBatch> _solidBatches = [], _clearBatches = [];
    MeshInstance[] _instances = new MeshInstance[256];
    SpaceVertex[] _corners = new SpaceVertex[1024];
    int _instanceCount, _quadCount;
    bool _isSorting;

    public ReadOnlySpan<SpaceBatch> Solid => CollectionsMarshal.AsSpan(_solidBatches);

    /// <summary>Drawn after the solid ones, in this order.</summary>
    public ReadOnlySpan<SpaceBatch> Transparent => CollectionsMarshal.AsSpan(_clearBatches);
    public ReadOnlySpan<MeshInstance> Instances => _instances.AsSpan(0, _instanceCount);

    /// <summary>Four a quad.</summary>
    public ReadOnlySpan<SpaceVertex> Corners => _corners.AsSpan(0, _quadCount * 4);

    /// <summary>What is being drawn for, while renderers add themselves.</summary>
    public CameraView View { get; private set; }

    /// <summary>Gathers what the camera sees.</summary>
    public void Fill(in CameraView view, ReadOnlySpan<Renderer> renderers)
    {
        Reset();
        View = view;
        foreach (var renderer in renderers)
            if (renderer.IsSeen(view))
                Add(renderer);
        foreach (var (key, group) in _groups)
            if (group.Count > 0)
            {
                var mesh = _shapes[key.Mesh];
                _solidBatches.Add(new SpaceBatch(
                    key.Mesh,
                    key.Poses,
                    key.Texture,
                    _instanceCount,
                    group.Count,
                    mesh.SurfaceIndexCount,
                    mesh.PictureIndexCount,
                    IsPainted: mesh.Paintwork != null,
                    IsMatte: mesh.IsMatte,
                    Reach: ReachOf(group[0], mesh.Bounds)));
                group.CopyTo(Room(group.Count));
            }
        // Ground and walls reach farthest: where something hides them, they needn't be painted.
        _solidBatches.Sort(static (one, other) => one.Reach.CompareTo(other.Reach));
        _isSorting = true;
        _clear.Sort();
        foreach (var (_, _, renderer) in _clear)
            Draw(renderer);
    }

    /// <summary>Adds a mesh; solid ones of the same mesh are drawn together.</summary>
    public void Add(Mesh mesh, in MeshInstance instance, int poses = 0, int texture = 0)
    {
        var isPainted = mesh.Paintwork != null;
        if (isPainted)
            texture = mesh.Paintwork!.Handle;
        if (_isSorting)
        {
            var at = _instanceCount;
            Room(1)[0] = instance;
            if (_clearBatches.Count > 0
                && _clearBatches[^1] is var last
                && last.Mesh == mesh.Handle
                && last.Poses == poses
                && last.Texture == texture)
                _clearBatches[^1] = last with { Count = last.Count + 1 };
            else
                _clearBatches.Add(new SpaceBatch(
                    mesh.Handle, poses, texture, at, 1, mesh.SurfaceIndexCount, mesh.PictureIndexCount, IsPainted: isPainted));
            return;
        }
        var key = (mesh.Handle, poses, texture);
        if (!_groups.TryGetValue(key, out var group))
            _groups[key] = group = [];
        _shapes[mesh.Handle] = mesh;
        group.Add(instance);
    }

    /// <summary>Room for the corners of a quad, in turn around it. Only for clear renderers.</summary>
    /// <param name="texture">0 for a plain area.</param>
    public Span<SpaceVertex> AddQuad(int texture, bool isAdditive = false, bool isOnTop = false)
    {
        if (_clearBatches.Count > 0 && _clearBatches[^1] is { Mesh: 0 } last && last.Texture == texture && last.IsAdditive == isAdditive
            && last.IsOnTop == isOnTop)
            _clearBatches[^1] = last with { Count = last.Count + 1 };
        else
            _clearBatches.Add(new SpaceBatch(0, 0, texture, _quadCount, 1, IsAdditive: isAdditive, IsOnTop: isOnTop));
        if (_corners.Length < _quadCount * 4 + 4)
            Array.Resize(ref _corners, _corners.Length * 2);
        return _corners.AsSpan(_quadCount++ * 4, 4);
    }

    /// <param name="triangles">Of each mesh.</param>
    internal SpaceCounts Count(IReadOnlyDictionary<int, int> triangles)
    {
        var counts = new SpaceCounts();
        foreach (var batch in _solidBatches)
            counts += new SpaceCounts(1, batch.Count, (long)batch.Count * triangles.GetValueOrDefault(batch.Mesh));
        foreach (var batch in _clearBatches)
            counts += new SpaceCounts(
                1,
                batch.Mesh == 0 ? 0 : batch.Count,
                (long)batch.Count * (batch.Mesh == 0 ? 2 : triangles.GetValueOrDefault(batch.Mesh)));
        return counts;
    }

    void Reset()
    {
        foreach (var (key, group) in _groups)
            if (group.Count > 0)
                group.Clear();
            else if (_groups.Count > MostGroups)
                _groups.Remove(key);
        // Meshes of places that were left can go.
        _shapes.Clear();
        _clear.Clear();
        _solidBatches.Clear();
        _clearBatches.Clear();
        _instanceCount = 0;
        _quadCount = 0;
        _isSorting = false;
    }

    void Add(Renderer renderer)
    {
        if (renderer.IsClear)
            _clear.Add(new Clear(renderer.SortingOrder, View.DepthOf(renderer.Transform.Position), renderer));
        else
            Draw(renderer);
    }

    void Draw(Renderer renderer)
    {
        try
        {
            if (!View.IsShadow)
                renderer.WillDraw?.Invoke();
            renderer.Draw(this);
        }
        catch (Exception fault)
        {
            Log.Error($"drawing {renderer.Object.Path}", fault);
        }
    }

    float ReachOf(in MeshInstance instance, in Bounds bounds)
    {
        var center = new Vector4(bounds.Center, 1);
        var scale = new Vector3(instance.X.X, instance.Y.X, instance.Z.X).Length();
        return View.DepthOf(new(Vector4.Dot(instance.X, center), Vector4.Dot(instance.Y, center), Vector4.Dot(instance.Z, center)))
            + bounds.Size.Length() * scale / 2
            // Ground in pieces, of which some are nearer than what stands on others.
            + (bounds.Size.Y * 6 < bounds.Size.X ? 1000 : 0);
    }

    Span<MeshInstance> Room(int count)
    {
        while (_instances.Length < _instanceCount + count)
            Array.Resize(ref _instances, _instances.Length * 2);
        _instanceCount += count;
        return _instances.AsSpan(_instanceCount - count, count);
    }
}
