/*
 * Lists the languages that can be chosen, marks the one in use and switches after a confirmation.
 * The window fills the container from the reference table, each cell draws one language, and a
 * click on a cell comes back to the window's _onClickItem. Both sides read the current language
 * from GameSetting and the display name from NameOf.
 */
using static Client.Features.Profile.Self;

namespace Client.Features.Profile;

[Binding("gui/game_gui.qpk", "prefab_player_switch_language")]
public sealed class GGUIMonoPlayerSettingChangeLanguage : _A_GGUI_BasicUIWndMono
{
    public SceneObject btnClose;
    public _TKVCNVMonoContainerWnd<GGUIMonoPlayerSettingChangeLanguageContainerItem> monoChangeLanguageContainer;
}

/// <summary>Offers the languages. Another one takes a new login, so that every window is made anew.</summary>
[Window(EKVUIWndLayer.ADDITION), Node("GQueueAddNodePlayerSettingChangeLanguage")]
public sealed partial class GGUIWndPlayerSettingChangeLanguage : _A_GGUI_Wnd<GGUIMonoPlayerSettingChangeLanguage>
{
    [Part] Container<EZRLanguage, GGUIWndPlayerSettingChangeLanguageContainerItem> monoChangeLanguageContainer;

    /// <summary>
    /// The key is built from the enum member's name: a member XX needs a text "#1_XX_name", so
    /// renaming a member changes the key that is looked up.
    /// </summary>
    internal static string NameOf(EZRLanguage language) => Text($"#1_{language}_name");

    protected override void _onShowWndQX()
    {
        var offered = Refdata.general?.show_lang_list ?? [];
        var current = GameSetting.instance.getCurrentLanguage();
        // The current language is put in front when the table lacks it, so the player still sees
        // it marked; with no table it is the sole entry. NONE is dropped in either case.
        monoChangeLanguageContainer.Show(
            (offered.Contains(current) ? offered : offered.Prepend(current)).Where(static one => one != EZRLanguage.NONE));
    }

    [Click(nameof(monoChangeLanguageContainer))]
    void _onClickItem(EZRLanguage language)
    {
        if (language != GameSetting.instance.getCurrentLanguage())
            Alert.Ask(Text("#1_is_switch_language_to", NameOf(language)), () =>
            {
                ZRGUIQueueMgr.instance.forceCloseLastNodeByType(typeof(GQueueAddNodePlayerSettingChangeLanguage));
                // The new language must be stored before onLanguageChanged runs, because whatever
                // asks GameSetting from then on has to get the new one.
                GameSetting.instance.setCurrentLanguage(language);
                QXGame.instance.onLanguageChanged();
            }, "#1_ok");
    }
}

public sealed class GGUIMonoPlayerSettingChangeLanguageContainerItem : _TKVCNVMonoGridItem
{
    public Label texLanguage;
    public SceneObject btnClick, goSelect, goUnSelect;
}

[Window]
public sealed partial class GGUIWndPlayerSettingChangeLanguageContainerItem
    : ListCell<EZRLanguage, GGUIMonoPlayerSettingChangeLanguageContainerItem>
{
    protected override void Show(EZRLanguage language)
    {
        var isCurrent = language == GameSetting.instance.getCurrentLanguage();
        var name = GGUIWndPlayerSettingChangeLanguage.NameOf(language);
        wnd.texLanguage.Text = isCurrent ? ZRGCommon.addColorForRichText(name, "FFFFFF") : name;
        wnd.goSelect.Active = isCurrent;
        wnd.goUnSelect.Active = !isCurrent;
    }
}
