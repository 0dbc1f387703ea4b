namespace Client.UI;

/// <summary>
/// Holds the clip beside it while figures are on their way: on a slow machine its light would draw back from an empty place.
/// </summary>
[TemplateComponent]
public sealed class AwaitsFigures : Behaviour, IUpdate
{
    public void Update()
    {
        if (Object.Get<ClipPlayer>() is { } player)
            player.State(player.Default)?.Speed = ShowcaseMgr.IsFilling ? 0 : 1;
    }
}
