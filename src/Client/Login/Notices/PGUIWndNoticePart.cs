namespace Client.Login;

public sealed class PGUIMonoNoticePart : _TKVCNVMonoGridItem
{
    public Label txtText;
    public Image imgPicture;
}

/// <summary>A text or a picture of a notice.</summary>
[Window]
public sealed partial class PGUIWndNoticePart : ListCell<NoticeSubContent, PGUIMonoNoticePart>
{
    protected override async void Show(NoticeSubContent part)
    {
        var isPicture = part.contentType == EPTBNoticeContentType.IMAGE;
        wnd.txtText.Object.Active = !isPicture;
        wnd.txtText.Text = part.content;
        wnd.Object.Active = !isPicture;
        // One that can't be had leaves no hole.
        if (await wnd.imgPicture.Holder<WebPicture>()!.Show(isPicture ? part.content : null) && itemIdx >= 0)
            wnd.Object.Active = true;
    }
}
