/*
 * Answers what is typed into the game's console. Obey splits the line into words, checks that the
 * account may give commands, and asks Gifts first and Orders second; a null from either means that
 * the words weren't for it. The two commands below act on the player directly.
 */
using Realm.Features.Arena;
using Realm.Features.Heroes;

namespace Realm.Features.Commands;

/// <summary>What testers can ask for in the console of the game.</summary>
static class CommandRules
{
    [Handles]
    internal static GS2GC_004_002_RetGmCommand Obey(GC2GS_004_002_ReqGmCommand request, Player player)
    {
        // A null array splits at white space, and a missing command becomes no words at all.
        var words = (request.command ?? "").Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        try
        {
            // Inside the try, so that this refusal too reaches the console as text.
            if (!player.Realm.ObeysAll && !player.Realm.IsTester(player.Account))
                throw new Refusal(Refusal.Senseless, "refused: this account is no tester");
            var said = words is ["helpall"] ? $"{Gifts.Help}\n{Orders.Help(player.Realm.Rules)}"
                : Gifts.Give(player, words) ?? Orders.Obey(player.Realm, [player], words) ?? "no such command; helpall lists them";
            return new(said == "" ? "done" : said);
        }
        catch (Refusal refusal)
        {
            // The answer has no place for a code.
            throw new Refusal(refusal.Code) { Answer = new GS2GC_004_002_RetGmCommand(refusal.Message) };
        }
    }

    [Command("lets their best heroes fight one of the realm's people, with nothing at stake")]
    internal static void Duel(Player player)
    {
        var level = player.Param(EPlayerParam.LEVEL);
        // The five people of the player's server nearest in level are the candidates, and one of
        // them is drawn.
        var rival = player.Dice.Pick(player.Realm.People.Of(player.Server).OrderBy(one => Math.Abs(one.Level - level)).Take(5))!;
        player.Show(player.ToPerson().Fight(rival, player.Dice));
    }

    [Command("gives them four heroes of that level in place of their own, from their next login on")]
    internal static void Squad(Player player, int level)
    {
        // Changed in place and without a message to the client.
        var heroes = player.Heroes();
        heroes.Clear();
        heroes.AddRange(
            player.Tables.heroRefCore.makeNewAllRefList().Take(Match.Rank).Select(row => HeroMaker.Make(player.Tables, row, level)));
    }
}
