namespace Client.UI;

/// <summary>
/// Switches between the game's screens. Each is a page, and for some a place of the 3D world: both are made ready first,
/// then they change in the same frame.
/// </summary>
public sealed partial class GStageMain : PTBSingleton<GStageMain>
{
    public Switcher<_A_AdditionMainUIScene> Pages { get; } = new();
    public Switcher<_A_AdditionMainTDScene> Views { get; } = new();

    public async Task Show(_A_AdditionMainUIScene page)
    {
        if (Declared.Registry.Find<TDView>((long)page.View)?.Get() is not { } view)
        {
            await Pages.Switch(page);
            return;
        }
        var load = Task.WhenAll(page.Load(), view.Load());
        await Task.WhenAll(Views.Switch(view, load), Pages.Switch(page, load));
    }

    /// <summary>Nothing where no such page is declared.</summary>
    public Task Show(EMainUIView page) => Declared.Registry.Find<MainPage>((long)page) is { } found ? Show(found.Get()) : Task.CompletedTask;
}
