namespace Client.Devtools;

/// <summary>A window without a file: it shows what the layout makes of fields alone.</summary>
[Binding("gui/gallery.qpk", "sample_fields")]
public sealed class GalleryBinding : Binding
{
    public SceneObject? btnClose;
    public Label? txtHeroName, txtHeroDesc, txtLevel, txtPower, txtCost, txtRemainTime;
    public Image? imgHeroIcon;
    public Slider? sldExperience;
    public List<GalleryItem> monoGiftList = [];
    public SceneObject? isMaxLevel;
    public Button? btnUpgrade, btnCancel;
}

/// <summary>What a list of the window above holds.</summary>
public sealed class GalleryItem : Binding
{
    public Image? imgIcon;
    public Label? txtName, txtNum;
    public Button? btnBuy;
    public SceneObject? goRedTip;
}
