namespace Client.Features.Rankings;

public static class Places
{
    /// <summary>A medal for the first places, the number for the others.</summary>
    public static void Show(int place, List<SceneObject> medals, Label number)
    {
        for (var i = 0; i < medals.Count; i++)
            medals[i].Active = place == i + 1;
        number.Text = place > medals.Count ? $"{place}" : "";
    }
}
