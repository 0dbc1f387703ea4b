/*
 * Shows one seat, filled or empty, and passes taps on to the delegates that the owning window
 * sets. It changes no seat itself; the owner answers with setInfo.
 */
namespace Client.Features.Courtyard;

public sealed class GGUIMonoSubConsortSlot : _AKVBasicUIWndMono
{
    public SceneObject btnAdd, btnRemove, goIconParent;
    public GGUIMonoSubConsortSingleIcon monoIcon;
}

/// <summary>A seat at an activity.</summary>
[Window]
public sealed partial class GGUIWndSubConsortSlot : _A_GGUI_SubWnd<GGUIMonoSubConsortSlot>
{
    [Part] GGUIWndSubConsortSingleIcon monoIcon;

    /// <summary>0 while it is empty.</summary>
    public long consortId { get; private set; }
    public Action? clickAddDelegate { get; set; }
    public Action<long>? clickRemoveDelegate { get; set; }

    public void setInfo(long id, string? desc)
    {
        consortId = id;
        monoIcon.Show(id, desc);
        // Exactly one of the add and remove buttons is seen, depending on whether the id is 0.
        wnd.goIconParent.Active = wnd.btnRemove.Active = id != 0;
        wnd.btnAdd.Active = id == 0;
    }

    /// <summary>
    /// The portrait of a filled seat leads to the picker too, so a consort can be exchanged without
    /// removing them first.
    /// </summary>
    [Click, Click("goIconParent")] void btnAdd() => clickAddDelegate?.Invoke();
    [Click] void btnRemove() => clickRemoveDelegate?.Invoke(consortId);
}
