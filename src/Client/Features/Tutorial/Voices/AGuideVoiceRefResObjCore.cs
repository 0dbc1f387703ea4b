namespace Client.Features.Tutorial;

public sealed class GuideVoiceIndex() : KindIndex("refdata", "gv");

/// <summary>The spoken lines of guides, which differ between regions. Each user gets a copy.</summary>
public sealed class AGuideVoiceRefResObjCore() : TemplateResObjCore<GuideVoiceIndex>(static () => AreaResCore.instance)
{
    public static AGuideVoiceRefResObjCore instance => PTBSingleton<AGuideVoiceRefResObjCore>.instance;
}
