/*
 * Turns the figures of a story into one line of text and back, and keeps such lines by story id in
 * the account's settings. A record reads "id;count;figure;figure;", and '|' joins the records.
 * Saving stores the finished text and calls saveSetting; loading parses that text anew, so each
 * call gives new StageDialogueActor objects.
 */
namespace Client.Features.Dialogues;

/// <summary>The figures of one story.</summary>
public sealed record StageDialogueActorSaveInfo(long stageDialogueId, List<StageDialogueActor> stageDialogueActors)
{
    public string makePackage()
    {
        var actors = string.Concat(stageDialogueActors.Select(static actor => actor.makePackage() + ";"));
        return $"{stageDialogueId};{stageDialogueActors.Count};{actors}";
    }

    public static StageDialogueActorSaveInfo? readPackage(string text)
    {
        // The ';' after the count leaves a last piece even without figures: "7;0;" splits into
        // "7", "0" and "". An empty text is a single piece and gives null.
        if (text.Split(';') is not [var id, var number, .. { Length: > 0 } actors])
            return null;
        var count = int.TryParse(number, out var written) ? written : 0;
        // A count larger than the pieces present rejects the record; one that is no number counts
        // as 0 and gives an empty list.
        return count > actors.Length
            ? null
            : new(
                long.TryParse(id, out var story) ? story : 0,
                [.. actors.Take(count).Select(StageDialogueActor.readPackage).OfType<StageDialogueActor>()]);
    }
}

/// <summary>Where the figures stood in the stories that the account has left unfinished.</summary>
public sealed class StageDialogueActorLocalSave(long uid) : _AKVBasicSettingInfo($"{uid}_cache_acctount_stagedialogue_2020_03_05")
{
    /// <summary>As they are written, so that later moves change nothing in them.</summary>
    readonly OrderedDictionary<long, string> _records = [];

    public StageDialogueActorSaveInfo? getStageDialogueActorInfo(long id) =>
        StageDialogueActorSaveInfo.readPackage(_records.GetValueOrDefault(id, ""));

    public void localStageDialogueActorSaveInfo(long id, List<StageDialogueActor> actors)
    {
        _records[id] = new StageDialogueActorSaveInfo(id, actors).makePackage();
        saveSetting();
    }

    public void removeStageDialogueActorSaveInfo(long id)
    {
        if (_records.Remove(id))
            saveSetting();
    }

    protected override string _makeSettingStr() => string.Join('|', _records.Values);

    protected override void _initSettingStr(string text)
    {
        // Unreadable records are skipped, and of two with one id the first stays.
        foreach (var record in text.Split('|'))
            if (StageDialogueActorSaveInfo.readPackage(record) is { } read)
                _records.TryAdd(read.stageDialogueId, record);
    }
}
