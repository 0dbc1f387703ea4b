namespace Client.Features.Chapters;

/// <summary>What a template shows in one state.</summary>
public sealed class StateShow<T> where T : struct, Enum
{
    public T state;
    public List<SceneObject> listShow = [];
}

/// <summary>What several windows of the campaign show alike.</summary>
public static class ChapterCaptions
{
    /// <summary>Of several entries for the state the last counts; the first state of an enumeration shows nothing.</summary>
    public static void Show<T>(this List<StateShow<T>> states, T state) where T : struct, Enum
    {
        states.ForEach(static one => one.listShow.ShowIf(false));
        if (!state.Equals(default(T)))
            states.FindLast(one => one.state.Equals(state))?.listShow.ShowIf(true);
    }

    /// <summary>Its words in its colour; empty for none.</summary>
    public static string Coloured(this ChapterMoraleRefObj? morale) =>
        morale == null ? "" : ZRGCommon.addColorForRichText(Text(morale.morale_des), morale.morale_color.ToColor());

    /// <summary>Shows the morale in words and as a picture. Without a row both stay as they are.</summary>
    public static void ShowIn(this ChapterMoraleRefObj? morale, Label label, Image icon)
    {
        if (morale == null)
            return;
        label.Say("#1_chapter_morale_tip", Text(morale.morale_des));
        KVCNVCommon.setUIObjColor(label, morale.morale_color.ToColor());
        icon.Object.Active = morale.morale_icon is { mainId: not 0, subId: not 0 };
        icon.Show(morale.morale_icon);
    }

    /// <summary>Counts the seconds down in the label, and then closes.</summary>
    public static void CountDown(this Label label, Scope scope, float seconds, Action close) =>
        AutoCloseTask.Start(scope, seconds, left => label.Say("#1_chapter_result_auto_close", Math.Max(0, (int)MathF.Round(left))), close);
}
