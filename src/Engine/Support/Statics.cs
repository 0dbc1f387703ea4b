namespace Engine;

/// <summary>All process-wide instances, so that a test begins from nothing.</summary>
public static class Statics
{
    static readonly List<Action> s_resets = [];

    public static void Register(Action reset)
    {
        lock (s_resets)
            s_resets.Add(reset);
    }

    /// <summary>Drops every instance, the newest first.</summary>
    public static void Reset()
    {
        while (true)
        {
            Action reset;
            lock (s_resets)
            {
                if (s_resets.Count == 0)
                    return;
                reset = s_resets[^1];
                s_resets.RemoveAt(s_resets.Count - 1);
            }
            Log.Guard("end of an instance", reset);
        }
    }
}
