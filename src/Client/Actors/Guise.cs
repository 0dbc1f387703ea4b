namespace Client.Actors;

/// <summary>Gives a figure the looks of somebody whom windows show too. Its moves, and all around it, stay its own.</summary>
public sealed class Guise : Behaviour
{
    readonly KVResObjSingleContainer _model = new();
    GActorIndex? _who;

    /// <param name="actor">Has a person somewhere in it.</param>
    /// <param name="who">As windows show them.</param>
    /// <param name="worn">Comes at once if they have been seen before.</param>
    public static void Wear(SceneObject? actor, GActorIndex? who, Action? worn = null)
    {
        if (PersonIn(actor) is not { } figure || who?.enable() != true)
            worn?.Invoke();
        else
            (figure.Object.Get<Guise>() ?? figure.Object.Add<Guise>()).Wear(figure, who, worn);
    }

    protected override void OnDestroy() => _model.discard();

    static Figure? PersonIn(SceneObject? actor) =>
        actor?.GetInChildren<Figure>(includeInactive: true).Find(static figure => figure.Person != null);

    void Wear(Figure figure, GActorIndex who, Action? worn)
    {
        _who = who;
        GActorPrefabResObjCore.instance.loadObj(who, handle =>
        {
            if (this.Exists() && who.Equals(_who) && PersonIn(handle.createObj(_model)) is { } model)
                figure.Person = model.Person;
            worn?.Invoke();
        });
    }
}
