namespace Engine;

/// <summary>A mistake in an authored file, told with its place.</summary>
public sealed class ContentFault(object place, string text) : FormatException($"{place}: {text}")
{
    /// <summary>Whoever wrote it needs no stack.</summary>
    public override string ToString() => Message;

    /// <summary>Reads or makes something that is written there. Whatever fails is told with that place, unless it names its own.</summary>
    public static T At<T>(object place, Func<T> make)
    {
        try
        {
            return make();
        }
        catch (Exception fault) when (fault is not ContentFault)
        {
            throw new ContentFault(place, fault.Message);
        }
    }
}
