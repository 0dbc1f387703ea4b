namespace Engine;

/// <summary>
/// A component that settles what its file left open, while the object still has the template's name and nobody has touched
/// it.
/// </summary>
public interface IMade
{
    /// <summary>All objects of the template are there and all fields are set; none is active yet.</summary>
    void OnMade();
}
