/*
 * Gathers, object by object, the states in which stage sets start their figures, and the figures
 * that may have to play them. Add judges at once what an object shows by itself, while Finish
 * holds each figure against each gathered state. Finish therefore comes after the last Add, or a
 * set added later would go unasked.
 */
using Client.Scenes;
using Engine;

namespace Pack.Checks;

/// <summary>An animator that lacks a state just stands there, so what stage sets and taps ask of the figures is checked here.</summary>
sealed class ShowcaseCheck(ICollection<Fault> faults)
{
    readonly HashSet<string> _starts = [];
    readonly List<(AnimatorMachine Machine, Rig? Rig, string File, int Line)> _actors = [];

    public void Add(SceneObject made, string file, int line)
    {
        if (made.Get<ShowcaseTemplateMono>() is { } set)
            CheckSet(set, text => faults.Add(new Fault(file, line, text)));
        if (made.Get<ShowcaseActorMono>()?.actorAnimator is not { } animator)
            return;
        var rig = animator.Object.Get<Figure>()?.Rig;
        // The animator's own machine goes before the rig's; with neither, one is made from the
        // animator's clips.
        var machine = animator.Machine ?? rig?.Machine ?? AnimatorMachine.Of(animator.Clips);
        _actors.Add((machine, rig, file, line));
        foreach (var state in machine.States)
            if (rig?.Find(state.ClipName) == null && animator.LengthOf(state.ClipName) == 0)
                faults.Add(new Fault(file, line, $"the figure has no move '{state.ClipName}'"));
    }

    /// <summary>Any figure may stand in any set.</summary>
    public void Finish()
    {
        // A state that the machine lacks still passes if the machine takes others and the rig has
        // a move of that name.
        foreach (var (machine, rig, file, line) in _actors)
            foreach (var start in _starts)
                if (machine.Find(start) == null && !(machine.TakesOthers && rig?.Find(start) != null))
                    faults.Add(new Fault(file, line, $"the figure has no state '{start}', in which a stage set starts it"));
    }

    void CheckSet(ShowcaseTemplateMono set, Action<string> report)
    {
        // An empty name asks nothing of the figures, and a name that several sets share is kept
        // once, so that a figure gets one fault for it.
        if (set.actorLoadStartAnimatorName != "")
            _starts.Add(set.actorLoadStartAnimatorName);
        if (set.cameraPlaceholders.Count == 0)
            report("a stage set needs a camera place");
        if (set.Object.GetInChildren<Light>(includeInactive: true).Count == 0)
            report("a stage set needs a light, or it takes its neighbour's");
        if (set.templateAnimation is { } player
            && set.templateSwitchStateAnimationName is { Length: > 0 } clip
            && player.LengthOf(clip) != 1)
            report($"'{clip}' must last one second: it is played backwards from there");
    }
}
