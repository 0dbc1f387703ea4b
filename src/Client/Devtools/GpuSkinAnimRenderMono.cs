namespace Client.Devtools;

/// <summary>
/// Tries out the moves of the figures on and below its object. Q and E choose one; A plays it, S from its middle, D fades
/// to it; F and G do so when the present round is over.
/// </summary>
[TemplateComponent]
public sealed class GpuSkinAnimRenderMono : Behaviour, IUpdate
{
    const float Fade = 0.5f;

    static readonly Key[] s_keys = [Key.Q, Key.E, Key.A, Key.S, Key.D, Key.F, Key.G];

    readonly HashSet<Key> _held = [];
    int _index;

    public GpuSkinAnimRender? render { get; private set; }

    public void Update()
    {
        if (render == null)
            return;
        render.update((float)Time.Delta);
        var input = World.Current.Input;
        foreach (var key in s_keys)
            if (input.IsHeld(key))
                _held.Add(key);
            else if (_held.Remove(key))
                Obey(key, render.animator);
    }

    protected override void OnStart()
    {
        var figures = Object.GetInChildren<Figure>();
        if (figures.FirstOrDefault()?.Rig is not { } rig)
        {
            Debug.LogError("GpuSkinAnimRenderMono 的render没有挂");
            return;
        }
        render = new GpuSkinAnimRender(figures, rig.Clips);
        render.animator.play("Idle");
    }

    void Obey(Key key, GpuSkinAnimator animator)
    {
        var count = animator.clips.Count;
        if (key is Key.Q or Key.E)
            _index = (_index + (key == Key.Q ? 1 : count - 1)) % count;
        else
            animator.crossFadeQueued(
                animator.clips[_index].Clip.Name, key is Key.D or Key.G ? Fade : 0,
                key is Key.F or Key.G ? QueueMode.CompleteOthers : QueueMode.PlayNow, key == Key.S ? 0.5f : 0, isNormalized: true);
    }
}
