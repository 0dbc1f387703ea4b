/*
 * Works out what the map shows for each area and camp, and applies it to their scene objects.
 * refreshAreaState weighs the game's data against the state held so far, so a change can appear as
 * one of the Ready states while the map still wears the old look; _setAreaWithState and Pose then
 * put the state on screen. Because the previous state counts, a refresh is a step forward and not
 * a plain recomputation.
 */
namespace Client.Features.Tribes;

/// <summary>What the names call ready has come about, but the map has yet to show it.</summary>
public enum AreaState { NONE, Unlock, Lock, Battle, ReadyForConquer, ReadyForUnlock, ReadyForUnlockAndBattle }

public enum BuildingState { NONE, Unlock, Lock, Battle, ReadyForUnlock, ReadyForUnlockAndBattle }

/// <summary>An area as the map last showed it.</summary>
public sealed class MyAreaInfo(GTDMonoTribeArea mono, TribeAreaInfo info)
{
    public GTDMonoTribeArea mono { get; } = mono;
    public TribeAreaInfo info { get; } = info;
    public long id => info.id;
    public AreaState state { get; set; }
    public BorderLine? Line => mono.lineAnimInfo.meshRender;
    public bool IsAtWar => state is AreaState.Battle or AreaState.ReadyForConquer;

    /// <summary>
    /// An unlocked area in Battle that the campaign has left becomes ReadyForConquer and stays so
    /// on further refreshes, until state is set from outside. A newly built one in the same
    /// position goes from NONE straight to Unlock.
    /// </summary>
    public void refreshAreaState(long currentBattleAreaId)
    {
        var isFoughtFor = id == currentBattleAreaId;
        if (!info.isUnlock)
            state = AreaState.Lock;
        else if (info.isNeedPlayerUnlockAnim)
            state = isFoughtFor ? AreaState.ReadyForUnlockAndBattle : AreaState.ReadyForUnlock;
        else if (isFoughtFor)
            state = AreaState.Battle;
        else
            state = IsAtWar ? AreaState.ReadyForConquer : AreaState.Unlock;
    }

    public void _setAreaWithState(IReadOnlySet<long> unlockedIds, IReadOnlySet<long> inBattleIds)
    {
        if (mono.lineAnimInfo is not { meshInfo: { } corners, meshRender: { } line })
        {
            Log.Error("_area.mono 部分值为空");
            return;
        }
        corners._addMeshColorData(unlockedIds, inBattleIds, line.Colors);
        ShowState();
    }

    public void ShowState()
    {
        // An area whose unlocking is still to be shown gets the look of Other, like a locked one.
        var foreign = IsAtWar ? BorderLook.Attack : BorderLook.Other;
        Line?.Set(state == AreaState.Unlock ? BorderLook.Self : foreign);
    }

    /// <summary>Lets the wave of that area run along this one's border.</summary>
    public void Sweep(BorderLook look, BorderSweep sweep, MyAreaInfo origin)
    {
        if (Line is not { } line)
            return;
        line.Set(look, sweep);
        // Radius and centre come from the area where the wave starts, while the clip is this
        // area's own.
        line.SphereRadio = origin.mono.lineAnimInfo.sphereRadio;
        line.CenterPos = origin.mono.lineAnimInfo.sphereCenterPos;
        mono.unlockLineAnim.ForcePlay(mono.unlockLineAnimName);
    }
}

/// <summary>A camp as the map last showed it.</summary>
public sealed class MyBuildingInfo(GTDMonoTribeMapBuilding mono, TribeInfo tribe)
{
    public GTDMonoTribeMapBuilding mono { get; } = mono;
    public TribeInfo tribeBuildingInfo => tribe;
    public long id => tribe.id;
    public long areaId => tribe.areaInfo?.id ?? 0;
    public BuildingState state { get; private set; }

    /// <param name="front">The tribe that the campaign is fighting for.</param>
    public void refreshAreaState(TribeRefObj? front)
    {
        // At 0 steps only a camp that was Lock becomes ReadyForUnlockAndBattle; coming from NONE,
        // or on the next refresh, it is Battle.
        state = StepsAhead(front) switch
        {
            < 0 => tribe.needPlayUnlockAnim ? BuildingState.ReadyForUnlock : BuildingState.Unlock,
            0 => state == BuildingState.Lock ? BuildingState.ReadyForUnlockAndBattle : BuildingState.Battle,
            _ => BuildingState.Lock
        };
    }

    /// <summary>How far the campaign is from the tribe; less than 0 if it has it.</summary>
    long StepsAhead(TribeRefObj? front)
    {
        // Tribes outside the chapters give -1 or 1, never 0, so they are never in battle. For the
        // others, order 7 against a front of 5 gives 2, thus Lock; no front gives -1.
        if (!tribe.tribeRef.is_chapter_building)
            return tribe.hasGot ? -1 : 1;
        return front == null ? -1 : tribe.tribeRef.chapter_order_id - front.chapter_order_id;
    }

    public void setUnlockAnimPlayed()
    {
        state = BuildingState.Unlock;
        tribe.setUnlockAnimPlayed();
    }

    public void Pose()
    {
        // Battle samples the two clips at 1 and 0, Unlock at 1 and 1, the other states at 0 and 0.
        mono.unlockAnim?.Sample(mono.unlockAnimName, state is BuildingState.Battle or BuildingState.Unlock ? 1 : 0);
        mono.tribeUnlockAnim?.Sample(mono.tribeUnlockAnimName, state == BuildingState.Unlock ? 1 : 0);
    }
}
