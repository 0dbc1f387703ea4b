namespace Realm.Features.Commands;

/// <summary>What developers can ask for in the console of the game.</summary>
static class CommandRules
{
    [Handles]
    internal static GS2GC_004_002_RetGmCommand Obey(GC2GS_004_002_ReqGmCommand request, Player player)
    {
        var words = (request.command ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        try
        {
            var said = Orders.Obey(player.Realm, [player], words) ?? Orders.Help(player.Realm.Rules);
            return new(said == "" ? "done" : said);
        }
        catch (Refusal refusal)
        {
            // The answer has no place for a code.
            throw new Refusal(refusal.Code) { Answer = new GS2GC_004_002_RetGmCommand(refusal.Message) };
        }
    }
}
