using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Runtime.Loader;

namespace Realm.Cdn;

/// <summary>Looks at code that is to be published, without running it.</summary>
static class PublishedCode
{
    const string Damaged = "is no whole assembly";

    const BindingFlags Own =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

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
                    ? FindMissing(content)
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

    /// <returns>The first method that the patch would replace and this version of the client doesn't have.</returns>
    static string? FindMissing(byte[] patch)
    {
        var context = new AssemblyLoadContext(PackageWords.PatchMark, isCollectible: true);
        try
        {
            return (from type in context.LoadFromStream(new MemoryStream(patch)).GetTypes()
                    from method in type.GetMethods(Own)
                    from mark in method.GetCustomAttributesData()
                    where mark.AttributeType.Name == PackageWords.PatchMark
                    let target = (Type)mark.ConstructorArguments[0].Value!
                    let name = (string)mark.ConstructorArguments[1].Value!
                    where !target.GetMethods(Own).Any(one => one.Name == name)
                    select $"patches {target.Name}.{name}, which isn't there").FirstOrDefault();
        }
        catch (Exception fault) when (fault is TypeLoadException or ReflectionTypeLoadException or FileNotFoundException)
        {
            return $"can't be loaded: {fault.Message}";
        }
        finally
        {
            context.Unload();
        }
    }
}
