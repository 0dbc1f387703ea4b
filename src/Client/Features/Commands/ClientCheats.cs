/*
 * Carries out the commands that steer the tutorial on this device. Obey splits a line into family,
 * operation and arguments, turns the first two into enum values and calls the matching method of
 * PlayerTutorialComponent. CheatMgr hands it the line without its mark and logs true as ok and
 * false as a failure; for null it logs nothing.
 */
using Client.Features.Tutorial;

namespace Client.Features.Commands;

/// <summary>The forced tutorials, and those that are only offered.</summary>
public enum EClientCheat { NONE, GUIDE, GUIDE_FUN }

public enum EClientCheatOp { NONE, DONENOW, DONEALL, RESETALL, ROAD, START }

/// <summary>Commands such as "guide doneall" and "guide_fun|road|road_1".</summary>
static class ClientCheats
{
    /// <returns>Whether it was done; null for a line that means nothing.</returns>
    public static bool? Obey(string line)
    {
        // "guide_fun|road|road_1" becomes family guide_fun, operation road and rest [road_1]. A
        // single word doesn't match, and two spaces in a row yield an empty operation between
        // them.
        if (line.Split(' ', '|') is not [var family, var operation, .. var rest])
        {
            Debug.LogError($"字符串格式错误, _command: {line}");
            return null;
        }
        var tutorial = PlayerTutorialComponent.instance;
        switch (KVCommon.EnumParse<EClientCheat>(family), KVCommon.EnumParse<EClientCheatOp>(operation))
        {
            case (EClientCheat.GUIDE, EClientCheatOp.DONENOW):
                // The tutorial can't, and says so in the log.
                tutorial.forceCurTutorialDone();
                // False makes the console show a failure.
                return false;
            case (EClientCheat.GUIDE, EClientCheatOp.DONEALL): tutorial.forceSetAllForceDone(); break;
            case (EClientCheat.GUIDE, EClientCheatOp.RESETALL): tutorial.resetAllForce(); break;
            case (EClientCheat.GUIDE_FUN, EClientCheatOp.DONEALL): tutorial.forceSetAllUnforcedDone(); break;
            case (EClientCheat.GUIDE_FUN, EClientCheatOp.RESETALL): tutorial.resetAllUnlforcedForce(); break;
            case (EClientCheat.GUIDE_FUN, EClientCheatOp.ROAD):
                tutorial.forceSetRoad(KVCommon.EnumParse<EGuideRoad>(rest.FirstOrDefault()));
                break;
            // Without an id the guard fails and the line falls to the default, which returns null.
            case (EClientCheat.GUIDE or EClientCheat.GUIDE_FUN, EClientCheatOp.START) when rest.Length > 0:
                // The id must be a number and belong to a row that isn't marked invalid, or
                // nothing is started.
                if (!long.TryParse(rest[0], out var id)
                    || !GRefdataCoreMgr.instance.tutorialRefCore.refList.Exists(row => row.id == id && !row.is_invalid))
                    return false;
                tutorial.forceForceTutorialStartWith(id);
                break;
            default:
                return null;
        }
        return true;
    }
}
