/*
 * Places a prompt object in the world and fills its billboard with an icon that loads later. init
 * shows the parent and asks the loader, and _onTextureLoaded puts the sprite in if its ids match
 * _awaited. reset only moves and hides the parent; the icon and a pending load are given up by
 * discardTexture, which OnDestroy reaches through discard.
 */
using System.Numerics;

namespace Client.Rules;

/// <summary>Shows the icon of a team's skill over the place where it acts.</summary>
[TemplateComponent]
public sealed class PTBTeamSkillPromptMono : Behaviour, IBattleMark
{
    [Field] public SceneObject? promptParentGo;
    [Field] public Billboard? iconImage;

    readonly KVResObjSingleContainer _shown = new();
    (int Main, int Sub) _awaited;

    public void init(Vector3 pos, GSpriteIndex? skillIcon)
    {
        // Without an icon nothing changes: an earlier prompt stays where it is, shown or hidden.
        if (skillIcon == null)
            return;
        // Set before the load, so that the callback matches even if it runs within the call. An
        // init with (3, 8) after one with (3, 7) makes a late (3, 7) be dropped.
        _awaited = (skillIcon.mainId, skillIcon.subId);
        promptParentGo?.Transform.Position = pos;
        chgPromptShow(true);
        GSpriteResObjCore.instance.loadObj(skillIcon.mainId, skillIcon.subId, _onTextureLoaded);
    }

    public void chgPromptShow(bool show) => promptParentGo?.Active = show;

    public void reset()
    {
        promptParentGo?.Transform.Position = Vector3.Zero;
        chgPromptShow(false);
    }

    public void discard() => discardTexture();

    /// <summary>Also gives up the icon that is still on its way.</summary>
    public void discardTexture()
    {
        discardShowTexture();
        _awaited = default;
    }

    public void discardShowTexture()
    {
        // The billboard lets go of the sprite before the container is discarded, so that it
        // doesn't show a discarded one.
        iconImage?.Sprite = null;
        _shown.discard();
    }

    protected override void OnDestroy() => discard();

    void _onTextureLoaded(_ATKVObjResObj<Sprite> icon)
    {
        // One that nobody takes costs nothing.
        if ((icon.loadedInfo.mainId, icon.loadedInfo.subId) != _awaited)
            return;
        _awaited = default;
        var sprite = icon.createObj(_shown);
        iconImage?.Sprite = sprite;
    }
}
