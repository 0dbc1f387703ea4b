namespace Client.UI;

/// <summary>Keeps its object turned towards a camera, as names over heads are.</summary>
[TemplateComponent]
public sealed class KVTextMono : Behaviour, ILateUpdate
{
    [Field] public Camera? focusCamera { get; set; }

    public void LateUpdate()
    {
        if (focusCamera.Exists())
            Transform.LookAt(focusCamera.Transform.Position);
    }
}
