using Pack;

return args switch
{
    [] => Packer.Run(WorkTree.Find()),
    _ => throw new ArgumentException($"Unknown: {string.Join(' ', args)}"),
};
