namespace Client.UI;

/// <summary>A bar with two trails at its end. All three are as wide as the whole and scaled from their left side.</summary>
public sealed class GGUIMonoCommonBlood : _A_GGUI_BasicUIWndMono
{
    public UIRect? transBlood, transFadeDamage, transFadeCure;
    public ClipPlayer? animDamage, animCure;
    public string damageAnimName = "", cureAnimName = "";

    /// <summary>Seconds until a trail begins to shrink.</summary>
    public float fTimeBeforeFade;

    /// <summary>The share of the whole bar by which a trail shrinks in a second.</summary>
    public double fFadeSpeed = 0.4;

    public Label? txtBloodValue;
    public bool bShowMaxBlood;
    public UIRect? transShakeRoot;

    /// <summary>The first is level 1.</summary>
    public List<ShakeData> listShakeData = [];
    public int defaultShakeLevel;

    public double bloodCurShow { get; private set; }
    public double bloodMaxShow { get; private set; }
    public double bloodFadeDamageShow { get; private set; }
    public double bloodFadeCureShow { get; private set; }

    public ShakeData? safeGetShakeData(int level) => listShakeData.ElementAtOrDefault(level - 1);

    public void updateBloodBarShow(double current, double max, double damage, double cure)
    {
        bloodCurShow = Math.Max(0, current);
        bloodMaxShow = max;
        bloodFadeDamageShow = Math.Max(0, damage);
        bloodFadeCureShow = Math.Max(0, cure);
        if (max <= 0)
            return;
        Draw(transBlood, 0, current);
        Draw(transFadeDamage, current, damage);
        Draw(transFadeCure, current, cure);
    }

    void Draw(UIRect? part, double from, double amount)
    {
        if (part == null)
            return;
        (part.AnchorMin, part.AnchorMax) = (part.AnchorMin with { X = Share(from) }, part.AnchorMax with { X = Share(from) + 1 });
        part.LocalScale = part.LocalScale with { X = Share(amount) };
    }

    float Share(double amount) => (float)Math.Clamp(amount / bloodMaxShow, 0, 1);
}
