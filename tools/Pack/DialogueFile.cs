/*
 * Turns the rows of the dialogue tables into lines and answers, each with its text in all
 * languages. A row whose "who" is ANSWER becomes an answer, any other a spoken line. The words in
 * its column "more" are taken out one by one as they are used, so what is left over is an error in
 * the row.
 */
using Protocol;
using Tables;

namespace Pack;

/// <summary>A line of a dialogue or an answer, with its text.</summary>
sealed record DialogueLine(TextRow Text, DialogShowObj? Show, DialogRespondObj? Answer);

/// <summary>Dialogues as they are written; the README of the content tells how.</summary>
static class DialogueFile
{
    public const string Folder = "dialogues";

    const string Answer = "ANSWER";

    public static IReadOnlyList<string> Files(WorkTree tree) => tree.Files(Folder, "*.tsv");

    public static List<DialogueLine> All(WorkTree tree) => [.. Files(tree).SelectMany(file => Read(tree, file))];

    public static IEnumerable<DialogueLine> Read(WorkTree tree, string file)
    {
        var rows = new TableFile(tree, [file]).Rows;
        // Ids of spoken lines only, gathered ahead because a line looks at the id after its own to
        // find what follows it.
        var said = rows.Where(static row => Cell(row, "who") != Answer).Select(IdOf).ToHashSet();
        foreach (var row in rows)
        {
            var id = IdOf(row);
            var who = Cell(row, "who");
            var text = new TextRow(
                $"#2_dlg_{id}",
                [.. TextMaker.Languages.Select(language => Cell(row, language.Column))],
                row.Place.File,
                row.Place.Number);
            // "next=12 bg=own" gives two entries. Only the first '=' splits, so a value may
            // contain more of them, and a word without one has the value null.
            var more = Cell(row, "more").Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static word => word.Split('=', 2))
                .ToDictionary(static word => word[0], static word => word.ElementAtOrDefault(1));
            // Builds the line at once, which empties "more" of all known words. The test below
            // depends on that.
            var line = who == Answer ? new DialogueLine(text, null, Respond()) : new DialogueLine(text, Show(), null);
            if (more.Count > 0)
                throw row.Place.Fault($"'{more.Keys.First()}' means nothing to a line of {who}");
            yield return line;

            string? Take(string word) => more.Remove(word, out var value) ? value : null;

            DialogRespondObj Respond() => new()
            {
                Id = id, ShowKey = text.Key, CostItem = Take("cost"), CEffect = Take("effect"),
                EndAction = TakeEnd(),
            };

            // "step" goes before "then". If a row has both, "then" is never taken and the row
            // fails as having a word too many.
            string? TakeEnd()
            {
                if (Take("step") is { } step)
                    return $"{EDialogueEndActionEnum.END_OPEN_STAGE_THING_STEP}:{step}";
                return Take("then") is { } last ? $"{EDialogueEndActionEnum.END_OPEN_DLG_SHOW}:{last}" : null;
            }

            DialogShowObj Show()
            {
                var backdrop = Take("bg");
                return new()
                {
                    Id = id,
                    ShowKey = text.Key,
                    Sender = who,
                    OtherNpc = Cell(row, "stage"),
                    NextShow = Take("next") ?? (said.Contains(id + 1) ? $"{id + 1}" : null),
                    DlgBg = backdrop is null or "none" or "own" ? null : $"backdrops:{backdrop}",
                    IsIgnoreDlgBg = backdrop == "none",
                    IsContinueDlgBg = backdrop == null,
                    StartTalkEffectList = Take("start"),
                    EndTalkEffectList = Take("end"),
                    TalkSpeed = Number(row, Take("speed") ?? "0"),
                };
            }
        }
    }

    static string Cell(TableFile.Row row, string column) => row.Cells.GetValueOrDefault(column, "");

    static long IdOf(TableFile.Row row) => Number(row, Cell(row, "id"));

    /// <summary>
    /// Throws with the place of the row, so an empty or missing id stops the reading.
    /// </summary>
    static long Number(TableFile.Row row, string text) =>
        long.TryParse(text, out var number) ? number : throw row.Place.Fault($"'{text}' is no number");
}
