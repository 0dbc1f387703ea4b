namespace Client.Actors;

/// <summary>What a battle tells developers who have asked for it.</summary>
public static class BattleLog
{
    public static void Trace(TraceText text) => Trace("Battle", text);

    public static void Trace(string tag, TraceText text)
    {
        if (Debug.IsTracing)
            Debug.Log($"[{tag}]【{Time.Frame}】,{text.Take()}");
    }
}
