using Engine;

namespace Tests;

/// <summary>What a test starts as a process of its own.</summary>
static class Program
{
    static void Main(string[] args)
    {
        if (args is not ["save", var folder])
            return;
        Folders.Use(folder);
        for (var i = 0; ; i++)
        {
            new App.SavedText(App.SavedText.Sample(i)).saveSetting();
            if (i == 0)
                Console.WriteLine("saved");
        }
    }
}
