namespace Client.Login;

public sealed class PGUIMonoNoticeParts : _TKVCNVMonoContainerWnd<PGUIMonoNoticePart>;

public sealed class PGUIMonoNoticePart : _TKVCNVMonoGridItem
{
    public Label txtText;
    public Image imgPicture;
}

/// <summary>The texts and pictures of a notice, one below the other.</summary>
[Window]
public sealed partial class PGUIWndNoticeParts : _A_GGUI_Container_SWnd<PGUIMonoNoticePart, PGUIMonoNoticeParts, PGUIWndNoticePart>;

[Window]
public sealed partial class PGUIWndNoticePart : _A_GGUI_ContainerItem_SWnd<PGUIMonoNoticePart>
{
    public async void Show(NoticeSubContent part)
    {
        var isPicture = part.contentType == EPTBNoticeContentType.IMAGE;
        wnd.txtText.Object.Active = !isPicture;
        wnd.txtText.Text = part.content;
        wnd.Object.Active = !isPicture;
        // One that can't be had leaves no hole.
        if (await wnd.imgPicture.Holder<WebPicture>()!.Show(isPicture ? part.content : null))
            wnd.Object.Active = true;
    }
}
