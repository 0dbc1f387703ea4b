namespace Client.Features.Dialogues;

/// <summary>The places of a story's stage, in the order of its set.</summary>
public enum EStageDialogueStanceEnum { OUTLEFT, LEFT, CENTER, RIGHT, OUTRIGHT }

/// <summary>A figure of a story: where it stands, where it is about to go, and on which side it leaves.</summary>
public sealed class StageDialogueActor(GActorIndex actor, EStageDialogueStanceEnum now, EStageDialogueStanceEnum off, bool isBreak = false)
{
    EStageDialogueStanceEnum _goal;

    public GActorIndex actor { get; } = actor;
    public bool isEnter { get; private set; }
    public bool isQuit { get; private set; }

    public EStageDialogueStanceEnum getActorStanceNow() => now;
    public EStageDialogueStanceEnum getActorStanceGo() => _goal;
    public EStageDialogueStanceEnum getActorStanceOut() => off;
    public bool isActorPresent() =>
        now is EStageDialogueStanceEnum.LEFT or EStageDialogueStanceEnum.CENTER or EStageDialogueStanceEnum.RIGHT;

    /// <summary>True once for one who comes from a save, and is put there without a walk.</summary>
    public bool isActorBreak()
    {
        var was = isBreak;
        isBreak = false;
        return was;
    }

    /// <summary>The later of two wishes holds.</summary>
    public void setEnter(EStageDialogueStanceEnum place)
    {
        isEnter = true;
        isQuit = false;
        _goal = place;
    }
    public void setBack()
    {
        isEnter = false;
        isQuit = true;
        _goal = off;
    }

    public EStageDialogueStanceEnum actorEnter()
    {
        isEnter = false;
        now = _goal;
        refreshOutStance();
        return now;
    }

    public EStageDialogueStanceEnum actorGoBack()
    {
        isQuit = false;
        return now = off;
    }

    public void refreshOutStance() =>
        off = now switch
        {
            EStageDialogueStanceEnum.RIGHT => EStageDialogueStanceEnum.OUTRIGHT,
            EStageDialogueStanceEnum.LEFT => EStageDialogueStanceEnum.OUTLEFT,
            _ => off,
        };

    /// <summary>Where it will stand once it has walked.</summary>
    public string makePackage() => $"{actor.mainId}:{actor.subId},{(isEnter || isQuit ? _goal : now)},{off}";

    public static StageDialogueActor? readPackage(string text)
    {
        if (text.Split(',') is not [var figure, var place, var side, ..])
            return null;
        var index = new GActorIndex();
        index.ParseFromString(figure);
        return new(index, Stance(place), Stance(side), isBreak: true);

        static EStageDialogueStanceEnum Stance(string name) =>
            Enum.TryParse<EStageDialogueStanceEnum>(name, out var stance) && Enum.IsDefined(stance) ? stance : default;
    }
}
