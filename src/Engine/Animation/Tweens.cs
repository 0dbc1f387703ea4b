namespace Engine;

/// <summary>All tweens under way, stepped once a frame after the updates.</summary>
public sealed class Tweens
{
    readonly List<Tween> _running = [];

    public int Count => _running.Count;

    /// <summary>Holds those that are under way; later ones run.</summary>
    public void PauseAll() => _running.ForEach(static tween => tween.IsPaused = true);
    public void PlayAll() => _running.ForEach(static tween => tween.IsPaused = false);

    internal void Add(Tween tween) => _running.Add(tween);

    internal void Step()
    {
        var count = _running.Count;
        for (var i = 0; i < count; i++)
            try
            {
                _running[i].Step();
            }
            catch (Exception fault)
            {
                Log.Error("tween", fault);
                _running[i].Kill();
            }
        _running.RemoveAll(static tween => !tween.IsAlive);
    }
}
