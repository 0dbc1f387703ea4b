using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What cameras, lights and rays work with: everything of the 3D world that is running.</summary>
public sealed class Space : IDisposable
{
    static readonly Static<Space> s_current = new(() => new Space());

    readonly List<Camera> _drawn = [];

    Space() => World.Current.Drawing += Draw;

    public static Space Current => s_current.Value;

    public List<Camera> Cameras { get; } = [];
    public List<Light> Lights { get; } = [];
    public List<Renderer> Renderers { get; } = [];
    public List<Collider> Colliders { get; } = [];

    internal ReadOnlySpan<Renderer> RendererSpan => CollectionsMarshal.AsSpan(Renderers);

    public void Dispose() => World.Current.Drawing -= Draw;

    /// <summary>What goes wrong in one picture spoils no other.</summary>
    static void Render(Camera camera)
    {
        try
        {
            camera.Render(camera.Target == null ? World.Current.Seen : camera.Target.Seen);
        }
        catch (Exception fault)
        {
            Log.Error($"picture of {camera.Object.Path}", fault);
        }
    }

    /// <summary>Cameras with a target first, since others may show what they draw; then by depth.</summary>
    void Draw()
    {
        _drawn.Clear();
        _drawn.AddRange(Cameras);
        _drawn.Sort(static (a, b) =>
        {
            if (a.Target == null != (b.Target == null))
                return a.Target == null ? 1 : -1;
            return a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.InstanceId.CompareTo(b.InstanceId);
        });
        foreach (var camera in _drawn)
            if (camera.IsRunning)
                Render(camera);
    }
}
