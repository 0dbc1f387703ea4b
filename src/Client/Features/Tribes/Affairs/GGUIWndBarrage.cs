using System.Numerics;

namespace Client.Features.Tribes;

/// <summary>What the classes say of a verdict. None repeats itself before it has said all, nor what can still be read.</summary>
public sealed class Voices(AffairVerdict verdict)
{
    readonly Dictionary<EAffairClass, List<string>> _unsaid = [];
    readonly HashSet<string> _underWay = [];

    public static AffairBarrageRefObj? getBarrageRefByScore(EAffairClass classType, int score) =>
        GRefdataCoreMgr.instance.affairBarrageRefCore.refList.Find(row =>
            row.calss_type == classType
            && (
                score > 9 && row.score_range.minScore == 10
                || Math.Max(-1, score) >= row.score_range.minScore && score <= row.score_range.maxScore));

    /// <returns>False if the class has nothing to say of its standing.</returns>
    public bool Has(EAffairClass classType)
    {
        var score = verdict.Standings.ElementAtOrDefault((int)classType);
        if (_unsaid.GetValueOrDefault(classType) is not { Count: > 0 })
            _unsaid[classType] = [.. getBarrageRefByScore(classType, score)?.barrage_key_list ?? []];
        if (_unsaid[classType].Count == 0)
            Log.Error($"找不到数据 classType : {classType}, score : {score}");
        return _unsaid[classType].Count > 0;
    }

    /// <returns>The key of a line, until it is <see cref="Done"/>; null while all of them are under way.</returns>
    public string? Next(EAffairClass classType)
    {
        var key = _unsaid[classType].FindAll(line => !_underWay.Contains(line)).rndTextFromList();
        if (key != null)
            _underWay.Add(key);
        _unsaid[classType].Remove(key ?? "");
        return key;
    }

    public void Done(string key) => _underWay.Remove(key);

    /// <summary>Red for the class that has left the scale.</summary>
    public string Say(EAffairClass classType, string key) =>
        ZRGCommon.addColorForRichText(Text(key), classType == verdict.burstClass ? new Color(1, 0.48f, 0.36f, 1) : Color.White);
}

public sealed class GGUIMonoBarrage : _A_GGUI_BasicUIWndMono
{
    public GGUIMonoBarrageTips txtInfoObj;
}

public sealed class GGUIMonoBarrageTips : _A_GGUI_BasicUIWndMono
{
    public Image imgIcon;
    public Label text;

    /// <summary>The seconds that it takes to cross.</summary>
    public float minTime = 6, maxTime = 10;
}

/// <summary>A band across which lines drift. When one has crossed, it comes again with the next words of its class.</summary>
[Window]
public sealed partial class GGUIWndBarrage : _A_GGUI_SubWnd<GGUIMonoBarrage>
{
    const float LineHeight = 80, Pause = 0.5f;

    /// <summary>The one that has been free for longest comes first.</summary>
    readonly Queue<int> _slots = [];

    public void Start(int lines, Voices voices)
    {
        _slots.Clear();
        foreach (var slot in Enumerable.Range(0, (int)(rectTransform.Height / LineHeight)).Shuffle())
            _slots.Enqueue(slot);
        foreach (var index in Enumerable.Range(0, _slots.Count > 0 ? lines : 0))
            scope.Run(() => Drift(scope, Random.Shared.NextSingle() * index, (EAffairClass)Random.Shared.Next(1, 4), voices));
    }

    async Task Drift(Scope show, float delay, EAffairClass classType, Voices voices)
    {
        await show.Wait(delay);
        var line = wnd.txtInfoObj.Object.Clone(go).Get<GGUIMonoBarrageTips>()!;
        show.Token.Register(() => line.Object.Destroy());
        var heads = GRefdataCoreMgr.instance.affairClassRefCore.getRef((long)classType)?.head_icon_list ?? [];
        while (voices.Has(classType))
        {
            if (voices.Next(classType) is not { } words)
            {
                await show.Wait(Pause);
                continue;
            }
            var slot = _slots.Dequeue();
            var seconds = float.Lerp(line.minTime, line.maxTime, Random.Shared.NextSingle());
            _slots.Enqueue(slot);
            line.text.Text = voices.Say(classType, words);
            line.Object.Active = true;
            line.imgIcon.Show(heads.Shuffle().FirstOrDefault());
            line.Transform.SetAsLastSibling();

            var edge = new Vector2((rectTransform.Width + line.text.PreferredSize().X + 2 * LineHeight) / 2, -slot * LineHeight);
            line.Rect.AnchoredPosition = edge;
            Tween.MoveAnchored(line.Rect, edge with { X = -edge.X }, seconds).With(Ease.Linear).In(show);
            await show.Wait(seconds);
            voices.Done(words);
        }
    }
}
