/*
 * Asks a two-button question by language key: the cancel button gets no callback, the confirm
 * button gets the caller's.
 */
namespace Client.Features.Social;

static class Confirmation
{
    public static void Ask(string key, Action confirmed)
    {
        var texts = TextTranslate.instance;
        MesMgr.instance.showTwoBtnMes(texts.getLanguage(key), texts.getLanguage("#1_cancel"), null, texts.getLanguage("#1_confirm"), confirmed);
    }
}
