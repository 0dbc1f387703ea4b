namespace Client.Core;

/// <summary>A step of work for the main thread. One that must run again hands itself back to the pump.</summary>
public interface _IKVBaseMonoTask
{
    void deal();
}
