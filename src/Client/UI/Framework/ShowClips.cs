namespace Client.UI;

/// <summary>The clips with which things come and go.</summary>
static class ShowClips
{
    /// <summary>Without such a clip all is over at once.</summary>
    /// <param name="time">When the task ends, in seconds; 0 is the end of the clip.</param>
    /// <param name="atEnd">Runs at the end of the clip.</param>
    public static async Task PlayFor(this ClipPlayer? player, string clip, float time, Action? atEnd)
    {
        if (player?.Play(clip) != true)
        {
            atEnd?.Invoke();
            return;
        }
        var length = player.LengthOf(clip);
        var clock = new Scope();
        if (atEnd != null)
            clock.Run(async () =>
            {
                await clock.Wait(length);
                atEnd();
            });
        await clock.Wait(time < 0.001f ? length : time);
    }
}
