namespace Client.Features.Dialogues;

/// <summary>The dialogues that the account has seen on this device and needn't see again.</summary>
public sealed class DialogueIdSaver(long uid) : _AKVBasicSettingInfo($"{uid}_watched_dialogue_id")
{
    const char Separator = '|';

    readonly List<long> _watched = [];

    public static DialogueIdSaver instance => AccountSettingMgr.instance.dialogueIdSaver;

    public bool isDialogueWatched(long id) => _watched.Contains(id);

    public void addWatchDialogue(long id)
    {
        // The end of a chapter is told at every win.
        if (isDialogueWatched(id))
            return;
        _watched.Add(id);
        saveSetting();
    }

    protected override string _makeSettingStr() => string.Join(Separator, Enumerable.Reverse(_watched));

    protected override void _initSettingStr(string text)
    {
        try
        {
            foreach (var id in text.Split(Separator, StringSplitOptions.RemoveEmptyEntries))
                _watched.Add(long.Parse(id));
        }
        catch (Exception fault) when (fault is FormatException or OverflowException)
        {
            Debug.LogError($"DialogueIdSaver init has Exception.   _infoStr:   [{text}]\t\tException:   {fault}");
        }
    }
}
