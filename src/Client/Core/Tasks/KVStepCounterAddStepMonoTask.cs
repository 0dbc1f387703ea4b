namespace Client.Core;

/// <summary>Counts a step on the main thread, whichever thread asks for it.</summary>
public static class KVStepCounterAddStepMonoTask
{
    public static void addStep(KVStepCounter? counter)
    {
        if (counter != null)
            KVCommonActionMonoTask.addMonoTask(counter.addDoneStepCount);
    }
}
