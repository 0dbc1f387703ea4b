/*
 * Keeps a list of dialogue ids in an account's local settings, as text such as "12|34". Each
 * change goes through Keep, which replaces the list and saves it at once.
 */
using System.Globalization;
using Client.Features.Dialogues;

namespace Client.Features.Consorts;

/// <summary>The wedding dialogues that an account has still to see on this device.</summary>
public sealed class BazaarConsortMarry(long accountId) : _AKVBasicSettingInfo($"{accountId}_cache_acctount_bazaarConsortMarry_20191219")
{
    List<long> _due = [];

    public bool isDialogueNeedPlayConsortMarry(long dialogueId) => _due.Contains(dialogueId);

    /// <summary>
    /// Union keeps an id that is added twice only once.
    /// </summary>
    public void localSaveNeedPlayConsortMarryId(long dialogueId) => Keep(_due.Union([dialogueId]));
    public void localRemoveNeedPlayConsortMarryId(long dialogueId) => Keep(_due.Except([dialogueId]));

    public void cleatNeedPlayConsortMarryDialogue()
    {
        // Asks for every dialogue due, then empties the list without waiting for answers.
        _due.ForEach(PlayerStageDialogueComponent.instance.reqDialogueGain);
        Keep([]);
    }

    protected override string _makeSettingStr() => string.Join('|', _due);

    /// <summary>
    /// Pieces that aren't whole numbers are dropped: "12|x|34" loads 12 and 34.
    /// </summary>
    protected override void _initSettingStr(string text) =>
        _due = [
            .. text.Split('|')
                .Select(static piece => long.TryParse(piece, CultureInfo.InvariantCulture, out var id) ? id : (long?)null)
                .OfType<long>(),
        ];

    void Keep(IEnumerable<long> due)
    {
        _due = [.. due];
        saveSetting();
    }
}
