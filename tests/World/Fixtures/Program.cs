/*
 * Saves bundles on the main thread and settings on a second one, without end, if the arguments are
 * "save" and a folder; otherwise it returns at once. The printed line comes after one complete
 * save of both, so whoever reads it knows that there is something to find.
 */
using Client.Resources;
using Engine;

namespace Tests;

/// <summary>What a test starts as a process of its own: it saves without a pause, until it is killed.</summary>
static class Program
{
    static void Main(string[] args)
    {
        if (args is not ["save", var folder])
            return;
        Folders.Use(folder);
        var loop = new FrameLoop();
        var store = new KVLocalPatchInfo("game");
        Wait(store.init());
        Wait(App.SavedBundles.Save(store, 0));
        new App.SavedText(App.SavedText.Sample(0)).saveSetting();
        Console.WriteLine("saved");
        new Thread(SaveSettings) { IsBackground = true }.Start();
        for (var i = 1; ; i++)
            Wait(App.SavedBundles.Save(store, i));

        void Wait(Task task)
        {
            while (!task.IsCompleted)
                loop.RunFrame();
            // Doesn't block, as the task has ended; it rethrows the fault of a failed save.
            task.GetAwaiter().GetResult();
        }
    }

    static void SaveSettings()
    {
        for (var i = 0; ; i++)
            new App.SavedText(App.SavedText.Sample(i)).saveSetting();
    }
}
