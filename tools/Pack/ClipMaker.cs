using System.Text;
using Engine;

namespace Pack;

/// <summary>
/// Packs the clips: "clips/common/pulse.json" becomes the object "pulse" of "clips/common.qpk", and "eagle.states.json" the
/// machine "eagle.states" of an animator.
/// </summary>
static class ClipMaker
{
    public static IEnumerable<Job> Jobs(WorkTree tree) =>
        from file in tree.Files("clips", "*.json")
        group file by file.Split('/')[1] into files
        select new Job($"game/clips/{files.Key}.qpk", files.Concat(files.Select(tree.Read)), bundle =>
        {
            foreach (var file in files)
            {
                var name = Path.GetFileNameWithoutExtension(file);
                var isMachine = name.EndsWith(".states");
                _ = isMachine ? AnimatorFile.Read(name, tree.Read(file)) : (Asset)ClipFile.Read(name, tree.Read(file));
                bundle.Add(name, isMachine ? "animator" : "clip", Encoding.UTF8.GetBytes(tree.Read(file)));
            }
        });
}
