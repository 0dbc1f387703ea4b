namespace Client.Features.Courtyard;

public sealed class GGUIMonoSubConsortSingleIcon : _AKVBasicUIWndMono
{
    public Image imgIcon;
    public SceneObject? goDescParent;
    public Label? txtDesc;
}

/// <summary>A consort's face, perhaps with a line below it.</summary>
[Window]
public sealed partial class GGUIWndSubConsortSingleIcon : _A_GGUI_SubWnd<GGUIMonoSubConsortSingleIcon>
{
    /// <summary>Those that are left over are hidden.</summary>
    public static void Fill(List<GGUIWndSubConsortSingleIcon> icons, IEnumerable<(long ConsortId, string? Desc)> consorts)
    {
        var shown = consorts.ToList();
        foreach (var (index, icon) in icons.Index())
            icon.Show(shown.ElementAtOrDefault(index).ConsortId, shown.ElementAtOrDefault(index).Desc);
    }

    /// <summary>Shows a consort's face; for one who has no row it is hidden.</summary>
    public void Show(long consortId, string? desc = null)
    {
        var row = GRefdataCoreMgr.instance.consortRefCore.getRef(consortId);
        this.ShowIf(row != null);
        setInfo(row?.icon);
        setDesc(desc);
    }

    public void setInfo(GSpriteIndex? icon) => wnd.imgIcon.Show(icon);

    public void setDesc(string? desc)
    {
        wnd.goDescParent?.Active = !string.IsNullOrEmpty(desc);
        wnd.txtDesc?.Text = desc ?? "";
    }
}
