// How the words that any folder may say to the player are shown.
namespace Client.Core;

partial class CenterTip
{
    static partial void Draw(string text) => GUIAddSceneCenterTip.instance.showTextInfo(text);
}

partial class Alert
{
    static partial void Draw(string text, string button, Action? then) => MesMgr.instance.showOneBtnMes(text, button, then);
    static partial void Draw(string text, string no, string yes, Action agreed) =>
        MesMgr.instance.showTwoBtnMes(text, no, null, yes, agreed);
}
