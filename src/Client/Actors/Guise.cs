namespace Client.Actors;

/// <summary>
/// Gives a figure the looks of somebody whom windows show too. Its moves, and all around it, stay its own. Nobody sees it before it
/// looks like them.
/// </summary>
public sealed class Guise : Behaviour
{
    readonly KVResObjSingleContainer _model = new();
    readonly List<Renderer> _hidden = [];
    GActorIndex? _who;
    Figurine? _own;

    /// <param name="actor">Has a person somewhere in it.</param>
    /// <param name="who">As windows show them; null for the figure itself, which may have come from a pool as somebody else.</param>
    /// <param name="worn">Comes at once if they have been seen before.</param>
    public static void Wear(SceneObject? actor, GActorIndex? who, Action? worn = null)
    {
        if (PersonIn(actor) is not { } figure)
            worn?.Invoke();
        else if (who?.enable() == true)
            (figure.Object.Get<Guise>() ?? figure.Object.Add<Guise>()).Wear(actor!, figure, who, worn);
        else
        {
            figure.Object.Get<Guise>()?.TakeOff(figure);
            worn?.Invoke();
        }
    }

    protected override void OnDestroy() => _model.discard();

    static Figure? PersonIn(SceneObject? actor) =>
        actor?.GetInChildren<Figure>(includeInactive: true).Find(static figure => figure.Person != null);

    void Wear(SceneObject actor, Figure figure, GActorIndex who, Action? worn)
    {
        _own ??= figure.Person;
        _who = who;
        Hide(actor);
        GActorPrefabResObjCore.instance.loadObj(who, handle =>
        {
            if (this.Exists() && who.Equals(_who))
            {
                if (PersonIn(handle.createObj(_model)) is { } model)
                    figure.Person = model.Person;
                Reveal();
            }
            worn?.Invoke();
        });
    }

    void TakeOff(Figure figure)
    {
        _who = null;
        figure.Person = _own;
        Reveal();
    }

    void Hide(SceneObject actor)
    {
        foreach (var part in actor.GetInChildren<Renderer>().Where(static part => part.Enabled))
        {
            part.Enabled = false;
            _hidden.Add(part);
        }
    }

    void Reveal()
    {
        foreach (var part in _hidden.Where(static part => part.Exists()))
            part.Enabled = true;
        _hidden.Clear();
    }
}
