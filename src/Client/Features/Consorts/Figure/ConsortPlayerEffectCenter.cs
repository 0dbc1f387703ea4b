namespace Client.Features.Consorts;

/// <summary>Lets a consort react with a move, a sound and a line. One sound plays at a time.</summary>
public sealed class ConsortPlayerEffectCenter : PTBSingleton<ConsortPlayerEffectCenter>
{
    long _sound = BaseAudioMgr.g_iInvalidAudioObjectID;

    /// <summary>What is still locked gets the plain reaction.</summary>
    public void PlayerEffect(long consortId, EConsortPlayerEffectType type)
    {
        if (PlayerConsortComponent.instance.getConsortInfo(consortId) is not { } consort)
            return;
        var shown = consort.getIsUnlockEffectType(type) ? type : EConsortPlayerEffectType.CLICK_EMPTY;
        if (consort.getConsortEffectInfoObj(shown) is not { } effect)
            return;
        if (effect.type is EConsortPlayerEffectType.NORNAL_INVITATION or EConsortPlayerEffectType.EFFECT_INVITATION)
            AnimationRegisterCenter.instance.doAnimatorCrossFadePlay(consort.consortRefObj.global_id, effect.aniName, 0);
        else
            AnimationRegisterCenter.instance.doAnimatorCrossFadePlay(consort.consortRefObj.global_id, effect.aniName);
        PlayerAudioMgr.instance.stopClip(_sound);
        _sound = PlayerAudioMgr.instance.playClip(effect.musicId);
        WinMsg.SendMsg(WinMsgType.ON_CONSORT_EFFECT_PLAY, consort, effect);
    }
}

/// <summary>A zone of a consort's figure that answers a touch.</summary>
[TemplateComponent]
public sealed class GTDConsortClickMono : _ATDClickMono
{
    [Field] public long consortId;
    [Field] public EConsortPlayerEffectType eConsortEffectType;

    protected override void _onClick() => ConsortPlayerEffectCenter.instance.PlayerEffect(consortId, eConsortEffectType);
}
