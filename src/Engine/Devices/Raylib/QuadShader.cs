/*
 * Compiles one OpenGL program for a shading, out of a shared vertex stage, a shared head and a
 * pixel body chosen by Body. Use must be called before quads are drawn with it: it makes the
 * program current and sets its uniforms. RaylibGraphics keeps one for each shading and disposes of
 * them.
 */
using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>The program that draws quads of one shading. Colours are premultiplied from the texture on.</summary>
sealed unsafe class QuadShader : IDisposable
{
    /// <summary>
    /// A place is multiplied by toTarget's xy and moved by its zw. On a screen 960 high, y is
    /// scaled by 2/960 and lowered by 1, so 0 lands on -1 and 960 on 1.
    /// </summary>
    const string VertexCode = """
        #version 330
        layout(location = 0) in vec2 corner;
        layout(location = 1) in vec2 cornerUv;
        layout(location = 2) in vec4 cornerColor;
        uniform vec4 toTarget;
        out vec2 uv;
        out vec4 tint;
        void main()
        {
            uv = cornerUv;
            tint = vec4(cornerColor.rgb * cornerColor.a, cornerColor.a);
            gl_Position = vec4(corner * toTarget.xy + toTarget.zw, 0.0, 1.0);
        }
        """;

    /// <summary>
    /// The empty last line ends the head with a line break, so the body starts on a line of its
    /// own.
    /// </summary>
    const string PixelHead = """
        #version 330
        in vec2 uv;
        in vec4 tint;
        uniform sampler2D picture;
        uniform float spread;
        out vec4 pixel;

        """;

    readonly uint _program;
    readonly int _toTarget, _spread;

    public QuadShader(Shading shading)
    {
        // OpenGL reads a text up to its zero byte, which GetBytes wouldn't add.
        fixed (byte* vertex = Encoding.UTF8.GetBytes(VertexCode + "\0"))
        fixed (byte* pixel = Encoding.UTF8.GetBytes(PixelHead + Body(shading) + "\0"))
            _program = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)pixel);
        _toTarget = Locate("toTarget"u8);
        // Only the blur reads spread. Where a uniform isn't used the location is -1, which Use
        // checks for.
        _spread = Locate("spread"u8);
    }

    /// <summary>
    /// The blur's weights add up to 1, and so do their 25 products, so a picture keeps its
    /// brightness. At a spread of 1 the readings lie 1.5 texels apart and reach 3 texels to each
    /// side. A shading without a case is drawn plain.
    /// </summary>
    static string Body(Shading shading) => shading switch
    {
        Shading.Grey => """
            void main()
            {
                vec4 color = texture(picture, uv) * tint;
                pixel = vec4(vec3(dot(color.rgb, vec3(0.30, 0.59, 0.11))), color.a);
            }
            """,
        // Light is added where the pixel covers nothing.
        Shading.Additive => "void main() { pixel = vec4((texture(picture, uv) * tint).rgb, 0.0); }",
        Shading.Blur => """
            const float weights[5] = float[](0.0625, 0.25, 0.375, 0.25, 0.0625);
            void main()
            {
                // Between two texels the card mixes them, so that each reading counts for several.
                vec2 stride = 1.5 * spread / vec2(textureSize(picture, 0));
                vec4 sum = vec4(0.0);
                for (int y = 0; y < 5; y++)
                    for (int x = 0; x < 5; x++)
                        sum += weights[x] * weights[y] * texture(picture, uv + vec2(x - 2, y - 2) * stride);
                pixel = sum * tint;
            }
            """,
        _ => "void main() { pixel = texture(picture, uv) * tint; }",
    };

    public void Use(Vector4 toTarget, Material? material)
    {
        Rlgl.EnableShader(_program);
        // Uniforms go to the program in use, so this has to follow EnableShader.
        Rlgl.SetUniform(_toTarget, &toTarget, (int)ShaderUniformDataType.Vec4, 1);
        if (_spread < 0)
            return;
        // Both a missing material and a material without this value give 1.
        var spread = material?.Values.GetValueOrDefault("spread", 1) ?? 1;
        Rlgl.SetUniform(_spread, &spread, (int)ShaderUniformDataType.Float, 1);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(_program);

    /// <summary>
    /// A u8 literal has a zero byte just after its end, which the library needs to find the end of
    /// the name. A span from elsewhere wouldn't promise that.
    /// </summary>
    int Locate(ReadOnlySpan<byte> name)
    {
        fixed (byte* text = name)
            return Rlgl.GetLocationUniform(_program, (sbyte*)text);
    }
}
