namespace Client.Actors;

/// <summary>A part of a model that can be switched by its name.</summary>
public sealed class ShowComponent
{
    public string compName = "";
    public bool defaultShow;
    public SceneObject? go;
}

/// <summary>The root of what an <see cref="ActorView"/> shows, of whichever kind.</summary>
public abstract class ActorModel : Behaviour
{
    public List<ShowComponent?> showCompList = [];

    public void initShow()
    {
        foreach (var part in showCompList)
            part?.go?.Active = part.defaultShow;
    }

    public void setCompEnable(string? name, bool show)
    {
        foreach (var part in showCompList)
            if (!string.IsNullOrEmpty(name) && part?.compName == name)
                part.go?.Active = show;
    }

    public abstract void setRelation(bool isFriend);

    /// <summary>Puts it on the layers of units.</summary>
    public abstract void showModel();

    /// <summary>No camera sees it or its shadow, but it goes on moving.</summary>
    public abstract void hideModel();

    public abstract float getAnimSpeed();
    public abstract void ChangeAnimSpeed(float speed);

    /// <summary>How far the state has come that was last asked for; above 1 after its first round.</summary>
    public abstract float getNormalizedTime();

    /// <summary>Forgets whatever its last user did with it.</summary>
    public abstract void reset();
}
