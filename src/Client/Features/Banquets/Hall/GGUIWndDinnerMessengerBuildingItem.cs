/*
 * Names the host of one pavilion, shows a mark for the kind of banquet, and lets a click ask to
 * enter it. setInfo stores the host whose dinnerId the click sends, so it has to run before a
 * click can be answered.
 */
using static Client.Features.Banquets.GGUIWndDinnerUtil;

namespace Client.Features.Banquets;

public sealed class DinnerOpenTypeMark
{
    public EDinnerOpenType type;
    public Color color;
    public CommonAssetPathInfo openMarkAsset = new();
}

public sealed class GGUIMonoDinnerMessengerBuildingItem : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnSelct;
    public Label txtHostName;
    public UIRect openTypeMarkParent;
    public Color defaultColor, allianceColor;
    public List<DinnerOpenTypeMark> openTypeMarkList = [];
}

/// <summary>The hosts of a pavilion, and the kind of their banquet.</summary>
[Window]
public sealed partial class GGUIWndDinnerMessengerBuildingItem : _A_GGUI_SubWnd<GGUIMonoDinnerMessengerBuildingItem>
{
    MarkSlot? _mark;

    public DinnerMessenger? dinnerMessenger { get; private set; }

    public void setInfo(DinnerMessenger messenger)
    {
        var kind = wnd.openTypeMarkList.Find(one => one.type == messenger.dinnerOpenType);
        dinnerMessenger = messenger;
        wnd.txtHostName.ShowName(messenger.hostName);
        // Being in the alliance wins over the colour of the kind. A kind that is not in the list
        // leaves `kind` null, which gives the default colour and no mark.
        wnd.txtHostName.Color = messenger.isAlliance ? wnd.allianceColor : kind?.color ?? wnd.defaultColor;
        (_mark ??= new(wnd.openTypeMarkParent)).Show(kind?.openMarkAsset);
    }

    protected override void _onDiscard() => _mark?.Show(null);

    [Click] void btnSelct() => Dinners.reqEnterDinnerById(dinnerMessenger!.dinnerId);
}
