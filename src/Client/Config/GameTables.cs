namespace Client.Config;

/// <summary>The tables of this client.</summary>
public static class GameTables
{
    static readonly Static<GRefdataCoreMgr> s_instance = new(static () =>
    {
        Faults.Log = Debug.LogError;
        return new GRefdataCoreMgr();
    });

    extension(GRefdataCoreMgr tables)
    {
        public static GRefdataCoreMgr instance => s_instance.Value;

        /// <summary>Whether they are being read or have been.</summary>
        public bool isInited => TableLoader.instance.IsStarted;

        /// <summary>
        /// Reads them, some each frame. The call comes once, when all have been tried; <see cref="TableLoader.Failed"/>
        /// then tells which are missing.
        /// </summary>
        public void InitAllRefCoreAsync(Action? completeCall, int initCountPerFrame) =>
            TableLoader.instance.Load(tables, completeCall, initCountPerFrame);

        /// <summary>Reads them all in the next frame.</summary>
        public void InitAllRefCore(Action? completeCall) => TableLoader.instance.Load(tables, completeCall, 0);
    }
}
