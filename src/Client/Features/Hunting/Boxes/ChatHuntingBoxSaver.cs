/*
 * Remembers box ids as one settings string, joined by a bar and kept under a key with the
 * account's id. init has to load it before isOpenedBox can know boxes from earlier sessions.
 */
namespace Client.Features.Hunting;

/// <summary>The latest boxes that this account has opened or found empty on this device, the oldest first.</summary>
public sealed class ChatHuntingBoxSaver() : _AKVBasicSettingInfo($"{ZRAccountMgr.instance.UID}_chat_hunting_box")
{
    const int MostKept = 30;
    const char Split = '|';

    readonly List<long> _opened = [];

    public bool isOpenedBox(long id) => _opened.Contains(id);

    public void addOpenedBox(long id)
    {
        if (isOpenedBox(id))
            return;
        _opened.Add(id);
        // New ids go to the end, so the oldest fall out in front: 31 ids lose one, 30 or fewer
        // lose none.
        _opened.RemoveRange(0, Math.Max(0, _opened.Count - MostKept));
        saveSetting();
    }

    protected override string _makeSettingStr() => string.Join(Split, _opened);

    protected override void _initSettingStr(string text)
    {
        try
        {
            // Splitting an empty text would give one empty piece, which can't be parsed. In
            // "5|x|9" the 5 is kept, and reading stops at the x.
            foreach (var id in text == "" ? [] : text.Split(Split))
                _opened.Add(long.Parse(id));
        }
        catch (Exception fault) when (fault is FormatException or OverflowException)
        {
            Log.Error($"ChatHuntingBoxSaver init has Exception:\n{fault}");
        }
    }
}
