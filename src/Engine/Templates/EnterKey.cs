using System.Xml.Linq;

namespace Engine;

/// <summary>
/// Lets Enter in a field press the button that it is there for: the one beside it, or else the golden one of its window.
/// Where several fields are to be filled in, the window itself knows what comes next.
/// </summary>
static class EnterKey
{
    const string Buttons = "button-", Golden = "button-gold", Small = "button-round";

    public static void Tie(List<(XElement Element, SceneObject Node)> made)
    {
        var fields = made.FindAll(static one => one.Node.Get<InputField>() != null);
        if (fields.Count == 0)
            return;
        var buttons = made.FindAll(static one =>
            one.Element.Get("look") is { } look && look.StartsWith(Buttons, StringComparison.Ordinal) && look != Small);
        foreach (var (element, node) in fields)
            if (node.Get<InputField>() is { ConfirmedBy: null } field)
                field.ConfirmedBy = Nearest(element)?.Get<Button>();

        SceneObject? Nearest(XElement field)
        {
            foreach (var around in field.Ancestors())
            {
                if (fields.Count(other => other.Element.Ancestors().Contains(around)) > 1)
                    return null;
                var near = buttons.FindAll(button => button.Element.Ancestors().Contains(around));
                if (near.Count > 1)
                    near.RemoveAll(static button => button.Element.Get("look") != Golden);
                if (near.Count > 0)
                    return near.Count == 1 ? near[0].Node : null;
            }
            return null;
        }
    }
}
