using System.Text.Json;

namespace Client.Remote;

/// <summary>The reports that wait to be sent, the oldest first. What is left at the end of a run is sent in the next.</summary>
public sealed class EvenTrackingDataMgr : PTBSingleton<EvenTrackingDataMgr>
{
    /// <summary>The most reports that wait: they are kept among the settings, which are small.</summary>
    const int MostWaiting = 500;

    readonly List<EvenTrackingTypeData> _waiting = [];
    bool _hasRead, _hasDropped;

    public IReadOnlyList<EvenTrackingTypeData> Waiting => _waiting;

    public void addData(EvenTrackingTypeData record)
    {
        _waiting.Add(record);
        if (_waiting.Count > MostWaiting)
        {
            if (!_hasDropped)
                Log.Warning($"More than {MostWaiting} reports wait to be sent; from now on the oldest are dropped");
            _hasDropped = true;
            _waiting.RemoveAt(0);
        }
        EvenTrackingListener.instance.Start();
    }

    /// <summary>Forgets a report that has arrived, or never will.</summary>
    public void removeData(EvenTrackingTypeData record) => _waiting.Remove(record);

    public void clear() => _waiting.Clear();

    /// <summary>Keeps what waits, for the case that the game ends now.</summary>
    public void saveDataToLocal()
    {
        // What an earlier run has left must not be replaced.
        if (!_hasRead)
            readFormLocal();
        if (World.Current.IsEnding)
            EvenTrackingListener.instance.End();
        if (CDNConfigMgr.instance.getIsOpenPHPAD())
            GameSetting.instance.evenTrackingData = _waiting.Count == 0 ? "" : Write();
    }

    /// <summary>Takes up what an earlier run has left. In this run everything still waits, so what was kept is dropped.</summary>
    public void readFormLocal()
    {
        var stored = GameSetting.instance.evenTrackingData;
        if (!_hasRead)
            _waiting.InsertRange(0, Read(stored));
        _hasRead = true;
        GameSetting.instance.evenTrackingData = "";
        EvenTrackingListener.instance.Start();
    }

    string Write() =>
        JsonSerializer.Serialize(_waiting.Select(static record => new Stored(record.type, record.parameters)), RecordJson.Options);

    static List<EvenTrackingTypeData> Read(string stored)
    {
        var records = new List<EvenTrackingTypeData>();
        if (stored == "")
            return records;
        try
        {
            using var list = JsonDocument.Parse(stored);
            foreach (var entry in list.RootElement.EnumerateArray())
                Log.Guard("埋点有错误数据？", () => records.Add(entry.Deserialize<Stored>()!.Make()));
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            Log.Error("kept reports", fault);
        }
        return records;
    }

    sealed record Stored(EEvenTrackDataType type, OrderedDictionary<string, string?>? parameters)
    {
        public EvenTrackingTypeData Make() => new(type, parameters ?? throw new FormatException("it is empty"));
    }
}
