namespace Client.UI;

public enum KVGUILengthType { PARENT_PERCENT, NUM, CUT_NUM }

/// <summary>A length in pixels, in percent of the parent's, or by how much it is less than that.</summary>
public sealed record KVGUILengthStyle
{
    public KVGUILengthType lengthType = KVGUILengthType.NUM;
    public float num;

    public float getLength(float parentLen) => lengthType switch
    {
        KVGUILengthType.NUM => num,
        KVGUILengthType.CUT_NUM => parentLen - num,
        _ => num * parentLen / 100,
    };

    public void setNum(int num)
    {
        lengthType = KVGUILengthType.NUM;
        this.num = num;
    }
    public void setPercent(int percent)
    {
        lengthType = KVGUILengthType.PARENT_PERCENT;
        num = percent;
    }
}
