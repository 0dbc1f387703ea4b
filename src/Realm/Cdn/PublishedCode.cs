using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;

namespace Realm.Cdn;

/// <summary>Looks at code that is to be published, without running it.</summary>
static class PublishedCode
{
    const string Damaged = "is no whole assembly";

    /// <returns>What is wrong with it; null for what clients can use.</returns>
    public static string? Fault(PackageKind kind, byte[] content)
    {
        try
        {
            using var file = new PEReader(new MemoryStream(content));
            // What is cut short may still have its beginning, which tells what it was.
            var end = file.PEHeaders.SectionHeaders.Max(static section => section.PointerToRawData + section.SizeOfRawData);
            if (!file.HasMetadata || end > content.Length)
                return Damaged;
            var code = file.GetMetadataReader();
            if (kind == PackageKind.Patch)
                return code.TypeReferences.Any(type => code.GetString(code.GetTypeReference(type).Name) == PackageWords.PatchMark)
                    ? null
                    : "is no patch: none of its methods is marked [Patches]";
            return code.TypeDefinitions.Select(code.GetTypeDefinition)
                .Any(type => $"{code.GetString(type.Namespace)}.{code.GetString(type.Name)}" == PackageWords.ModuleEntry)
                    ? null
                    : $"is no module: it has no class {PackageWords.ModuleEntry}";
        }
        catch (BadImageFormatException)
        {
            return Damaged;
        }
    }
}
