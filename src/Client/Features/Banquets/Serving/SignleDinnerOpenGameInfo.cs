/*
 * Keeps the client's copy of the serving game: its waves, how many have set out, and the server's
 * tallies. The update with the full info also replaces waveList, whose new waves all start
 * unserved, while the change update touches the tallies alone. The scene moves the game on by
 * raising doneWave, from which curWave and isAllDone follow.
 */
namespace Client.Features.Banquets;

public sealed record DinnerOpenGameWave(int wave, EDinnerOpenGameServeContentType leftDish, EDinnerOpenGameServeContentType rightDish)
{
    /// <summary>It has been sent on its way.</summary>
    public bool IsServed { get; set; }
}

/// <summary>The host's serving game. The server judges; only the waves that have set out are counted here.</summary>
public sealed class SignleDinnerOpenGameInfo
{
    int _doneWave;

    public EDinnerOpenGameStatus status { get; set; }
    public List<DinnerOpenGameWave> waveList { get; private set; } = [];
    public int correctWave { get; private set; }
    public int sucMeatCount { get; private set; }
    public int sucWineCount { get; private set; }
    public int maxWave => waveList.Max(static one => (int?)one.wave) ?? 0;
    /// <summary>
    /// Held at the last wave: of 5 waves, doneWave 2 gives 3, and doneWave 5 gives 5 again. Without
    /// waves it is 0, and isAllDone is true from the start.
    /// </summary>
    public int curWave => Math.Min(doneWave + 1, maxWave);
    public bool isAllDone => doneWave >= maxWave;

    public int doneWave
    {
        get => _doneWave;
        set
        {
            _doneWave = value;
            WinMsg.SendMsg(WinMsgType.ON_DINNER_OPEN_GAME_DONE_WAVE_CHG);
        }
    }

    public DinnerOpenGameWave? getWaveInfo(int wave) => waveList.Find(one => one.wave == wave);
    public DinnerOpenGameWave? getCurWaveInfo() => getWaveInfo(curWave);

    public void update(GS2GC_022_059_OnDinnerOpenGameInfo told)
    {
        status = told.openGameStatus;
        // Sets the field, not the property, so no message about a changed wave goes out from here.
        _doneWave = told.finishWave;
        correctWave = told.correctCount;
        sucMeatCount = told.sucMeatCount;
        sucWineCount = told.sucWineCount;
        waveList = told.waveList.ConvertAll(static one => new DinnerOpenGameWave(one.wave, one.leftContent, one.rightContent));
    }

    public void update(GS2GC_022_061_OnDinnerOpenGameChg told)
    {
        correctWave = told.correctCount;
        sucMeatCount = told.sucMeatCount;
        sucWineCount = told.sucWineCount;
    }

    public void reset()
    {
        status = EDinnerOpenGameStatus.DOING;
        _doneWave = 0;
        waveList.ForEach(static one => one.IsServed = false);
    }
}
