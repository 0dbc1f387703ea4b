using Client.Features.Chat;

namespace Client.Features.Marriage;

/// <summary>What grown children say in one scene. All lines come before any comes again, and none twice in a row.</summary>
public sealed class AdultLines(EAdultSceneType scene)
{
    readonly List<string> _left = [];
    string _last = "";

    /// <summary>The key of what is said next; empty without a speaker or a line.</summary>
    public string Next(ChildImageInfoRefObj? speaker)
    {
        if (speaker == null)
            return "";
        if (_left.Count == 0)
        {
            _left.AddRange(GRefdataCoreMgr.instance.getRandomChatMessageList(scene, speaker.sex) ?? []);
            if (_left.Count > 1)
                _left.Remove(_last);
        }
        if (_left.GetRandomItem() is not { } line)
            return "";
        _left.Remove(line);
        return _last = line;
    }

    /// <summary>Somebody else speaks next.</summary>
    public void Clear() => _left.Clear();
}

static class AdultLabels
{
    public static PlainText Quoted(this string? name) => ChatHelpers.Quoted(name ?? "");
}
