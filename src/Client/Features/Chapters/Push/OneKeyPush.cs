namespace Client.Features.Chapters;

/// <summary>Lets the server fight on up to the boss. The battle stands still meanwhile, and begins anew after it.</summary>
public static class OneKeyPush
{
    static PlayerChapterComponent Campaign => PlayerChapterComponent.instance;

    /// <summary>Why it can't be ordered now, if so.</summary>
    public static string? Obstacle
    {
        get
        {
            if (Campaign.currentChapterPoint?.refObj is not { } point)
                return null;
            if (point.IsBoss)
                return "#1_one_key_push_next_boss";
            var soldiers = ZRPlayer.instance.rescourceComp.getValue(ECurrency.SOLDIER);
            return soldiers < point.SoldierNeed(out _) ? "#1_one_key_push_soldier_not_enough" : null;
        }
    }

    /// <summary>If not, the player is told why.</summary>
    public static bool IsPossible()
    {
        var obstacle = Obstacle;
        if (obstacle != null)
            CenterTip.Show(obstacle);
        return obstacle == null;
    }

    public static void Order()
    {
        BattleMgr.Current?.pauseBattle();
        Forget();
        Campaign.onRetOneKeyPushResult += _onRetOneKeyPushResult;
        Campaign.OneKeyPushRefused += OnRefused;
        Campaign.reqOneKeyPush();
    }

    static void Forget()
    {
        Campaign.onRetOneKeyPushResult -= _onRetOneKeyPushResult;
        Campaign.OneKeyPushRefused -= OnRefused;
    }

    static void _onRetOneKeyPushResult(ChapterOneKeyPushResultInfo result)
    {
        Forget();
        new GQueueAddNodeOneKeyPushResult(result).Open();
    }

    static void OnRefused()
    {
        Forget();
        if (BattleMgr.Current != null)
            GQueueMainNodeBattle.Restart();
    }
}
