namespace Client.Features.Courtyard;

/// <summary>Base of the bindings that present the activity of a place.</summary>
public abstract class GGUIMonoConsortYardCard : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnReturn;
    public Label txtPlaceName, txtActivityName, txtActivityDesc, txtQualityName, txtActivityTime;
    public Image imgSpec, imgBottomQuality;
    public RawImage imgActivity;

    /// <summary>What has no row stays empty.</summary>
    /// <param name="qualityKey">Of a text that takes the quality's name as its {0}.</param>
    public void ShowCard(ConsortYardPlaceInfo place, string? qualityKey = null)
    {
        var activity = place.activityRef;
        var quality = place.qualityRef;
        txtPlaceName.Say(place.placeRef?.name ?? "");
        txtActivityName.Say(activity?.name ?? "");
        txtActivityDesc.Say(activity?.desc ?? "");
        imgActivity.Show(activity?.tex_bg);
        imgSpec.Show(GRefdataCoreMgr.instance.consortSpecRefCore.getRef(activity?.spec_id ?? 0)?.spec_spt);
        txtQualityName.Say(quality?.name ?? "");
        txtActivityTime.Text = quality == null ? "" : TimeUtil.SecondsToTime_hms(quality.hold_secs);
        if (quality == null)
            return;
        if (qualityKey != null)
            txtQualityName.Say(qualityKey, txtQualityName.Text);
        KVCNVCommon.setUIObjColor(imgBottomQuality, quality.bottom_color.ToColor());
    }
}
