namespace Engine;

/// <summary>Textures to draw into for a short time; those of one size are used again and again.</summary>
public static class TextureLoan
{
    /// <summary>Sizes change with the window only, so whatever nobody wants for a while has had its day.</summary>
    const int FramesKept = 120;

    static readonly Static<Pool> s_pool = new(() => new Pool());

    /// <summary>What is in it is left from its last use.</summary>
    public static Texture Take(int width, int height) => s_pool.Value.Take(width, height);

    public static void Return(Texture texture) => s_pool.Value.Free.Add((texture, Time.Frame));

    sealed class Pool : IDisposable
    {
        readonly World _world = World.Current;

        public Pool() => _world.DrawingOverlays += Trim;

        public List<(Texture Texture, long Since)> Free { get; } = [];

        public Texture Take(int width, int height)
        {
            var at = Free.Count - 1;
            while (at >= 0 && (Free[at].Texture.Width != width || Free[at].Texture.Height != height))
                at--;
            if (at < 0)
            {
                var made = Texture.MakeTarget("loan", width, height);
                made.Retain();
                return made;
            }
            var found = Free[at].Texture;
            Free.RemoveAt(at);
            return found;
        }

        public void Dispose()
        {
            _world.DrawingOverlays -= Trim;
            foreach (var (texture, _) in Free)
                texture.Release();
        }

        void Trim()
        {
            for (var i = Free.Count - 1; i >= 0; i--)
                if (Time.Frame - Free[i].Since > FramesKept)
                {
                    Free[i].Texture.Release();
                    Free.RemoveAt(i);
                }
        }
    }
}
