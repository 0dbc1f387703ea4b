namespace Client.Features.Commands;

/// <summary>The latest answers that a window has heard while it was open.</summary>
sealed class CheatOutput(Action? changed = null)
{
    const int MostLines = 30;

    readonly List<string> _lines = [];

    /// <summary>The newest first, each with its line break.</summary>
    public string Text { get; private set; } = "";

    public void Listen(bool isOn)
    {
        CheatMgr.instance.OnGmCmdRet -= Add;
        if (isOn)
            CheatMgr.instance.OnGmCmdRet += Add;
    }

    public void Clear()
    {
        _lines.Clear();
        Write();
    }

    void Add(string line)
    {
        _lines.Insert(0, line + "\n");
        if (_lines.Count > MostLines)
            _lines.RemoveAt(MostLines);
        Write();
    }

    void Write()
    {
        Text = string.Concat(_lines);
        changed?.Invoke();
    }
}
