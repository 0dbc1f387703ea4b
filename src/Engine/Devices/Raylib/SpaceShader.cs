/*
 * Builds one OpenGL program out of the GLSL texts held as constants here, and passes values to it
 * by name. The constructor turns the flags into #define lines, puts them before a corner text and
 * a pixel text, and has the pair compiled. Meshes take MeshCorners with Sunlight and then
 * PaintedPixels or MeshPixels; quads take QuadCorners and QuadPixels. Use must come before Set,
 * because OpenGL writes uniforms into the program that is enabled at that moment. Set finds the
 * uniform's location through Find, which remembers it by name. After Dispose the program is gone
 * and the object is of no more use.
 */
using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Each flag but Quads switches #ifdef branches in the mesh texts, so not every mix compiles.
/// Outline and Matte need Painted, since they use veil, which is declared only there; Outline wins
/// if both are set. Shadow leaves out the pixel inputs and output that PaintedPixels relies on, so
/// it goes without Painted. With Quads the other flags change nothing, as the quad texts test none.
/// </summary>
[Flags]
enum SpaceShading { Plain = 0, Posed = 1, Pictured = 2, Shadow = 4, Quads = 8, Painted = 16, Outline = 32, Matte = 64 }

/// <summary>The program that draws meshes or quads of the world; one for each combination of what they need.</summary>
sealed unsafe partial class SpaceShader : IDisposable
{
    /// <summary>
    /// Locations by uniform name, filled on first use. They stay fixed once a program is linked, so
    /// nothing here ever has to be dropped.
    /// </summary>
    readonly Dictionary<string, int> _places = [];
    readonly uint _program;

    /// <summary>
    /// Compiles at once, so it needs a live OpenGL context, as do the other methods.
    /// </summary>
    public SpaceShader(SpaceShading shading)
    {
        var isQuads = shading.HasFlag(SpaceShading.Quads);
        // GLSL wants #version ahead of everything but comments and blanks, and #extension ahead of
        // real code, so the defines and the text follow. With "enable", a driver without the
        // extension only warns; its macro is then undefined and Sunlight takes its four-fetch
        // branch.
        var head = new StringBuilder("#version 330\n#extension GL_ARB_texture_gather : enable\n");
        // The enum's member names become the macros: Posed | Shadow, which is 5, gives POSED and
        // SHADOW. Renaming a member without its #ifdef switches that branch off with no error.
        // Plain is skipped because HasFlag is true for zero on any value.
        foreach (var part in Enum.GetValues<SpaceShading>())
            if (part != 0 && shading.HasFlag(part))
                head.Append("#define ").AppendLine(part.ToString().ToUpperInvariant());
        // The library reads C strings, hence the closing zero byte, and both arrays stay pinned
        // until it has compiled them. Both texts get the same head, so that what the corner stage
        // hands out matches what the pixel stage takes in.
        fixed (byte* vertex = Encoding.UTF8.GetBytes(head + (isQuads ? QuadCorners : MeshCorners) + "\0"))
        fixed (
            byte* pixel = Encoding.UTF8.GetBytes(
                head + (isQuads ? QuadPixels : Sunlight + (shading.HasFlag(SpaceShading.Painted) ? PaintedPixels : MeshPixels)) + "\0"))
            _program = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)pixel);
    }

    public void Use() => Rlgl.EnableShader(_program);

    /// <summary>
    /// A parameter lives on the stack, so its address can be taken without pinning. The library
    /// reads it during the call.
    /// </summary>
    public void Set(string name, float value) => Rlgl.SetUniform(Find(name), &value, (int)ShaderUniformDataType.Float, 1);
    public void Set(string name, Vector2 value) => Rlgl.SetUniform(Find(name), &value, (int)ShaderUniformDataType.Vec2, 1);
    public void Set(string name, Vector3 value) => Rlgl.SetUniform(Find(name), &value, (int)ShaderUniformDataType.Vec3, 1);
    /// <summary>
    /// Samplers take this one too, with the number of their texture unit. The argument's type picks
    /// the overload: a whole number given for a float uniform such as shadowSize would land here,
    /// and OpenGL would refuse it and keep the old value.
    /// </summary>
    public void Set(string name, int value) => Rlgl.SetUniform(Find(name), &value, (int)ShaderUniformDataType.Int, 1);

    /// <summary>As its rows, so that no one has to remember who transposes what.</summary>
    public void Set(string name, Matrix4x4 value) => Rlgl.SetUniform(Find(name), &value, (int)ShaderUniformDataType.Vec4, 4);

    /// <summary>
    /// Fills an array uniform from its first element; the length counts vectors, not floats. Three
    /// lamps are six vectors for "lamps", which has room for 16, so eight lamps at most, and
    /// lampCount must be set to match.
    /// </summary>
    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Rlgl.SetUniform(Find(name), first, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(_program);

    int Find(string name)
    {
        if (_places.TryGetValue(name, out var place))
            return place;
        // A name that the program lacks, or that the compiler dropped as unused, yields -1, which
        // is remembered like any other. OpenGL silently ignores writes to it, so one caller can
        // set the same names on every variant, but a misspelt name goes unnoticed too.
        fixed (byte* text = Encoding.UTF8.GetBytes(name + "\0"))
            return _places[name] = Rlgl.GetLocationUniform(_program, (sbyte*)text);
    }

    /// <summary>
    /// Several inputs are packed. The low four bits of bones.w are the paint and the rest the leaf:
    /// 83 is paint 3, leaf 5. When posed, bones.x and bones.y are bones and bones.z the second's
    /// share: 51 of 255 gives 0.2, leaving 0.8 to the first. Each bone takes two texels, turn then
    /// shift, so bone 3 of a pose starting at 40 reads 46 and 47. Unposed, bones.x is how far the
    /// corner sways, pose.xy and pose.z move and stretch the picture, and pose.w drives the motion.
    /// </summary>
    const string MeshCorners = """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec4 direction;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec2 corner;
        layout(location = 4) in vec4 bones;
        layout(location = 5) in vec4 columnX;
        layout(location = 6) in vec4 columnY;
        layout(location = 7) in vec4 columnZ;
        layout(location = 8) in vec4 dye;
        layout(location = 9) in vec4 secondDye;
        layout(location = 10) in vec4 tint;
        layout(location = 11) in vec4 flash;
        layout(location = 12) in vec4 pose;

        uniform vec4 toClip[4];

        vec4 clip(vec3 p) { return p.x * toClip[0] + p.y * toClip[1] + p.z * toClip[2] + toClip[3]; }

        #ifdef POSED
        uniform sampler2D poses;
        uniform int posesWidth, rest;

        vec4 number(int at) { return texelFetch(poses, ivec2(at % posesWidth, at / posesWidth), 0); }

        vec3 turned(vec3 v, vec4 turn) { return v + 2.0 * cross(turn.xyz, cross(turn.xyz, v) + turn.w * v); }

        // Where the bone takes the corner; the joint of two poses lies between theirs, and the bone is turned between them.
        void follow(float bone, float share, vec3 normal, inout vec3 place, inout vec3 way)
        {
            int offset = int(bone) * 2;
            int at = int(pose.x) + offset;
            vec4 turn = number(at);
            vec3 shift = number(at + 1).xyz;
            if (pose.z > 0.0)
            {
                int second = int(pose.y) + offset;
                vec4 other = number(second);
                vec3 joint = number(rest + offset).xyz;
                vec3 moved = mix(turned(joint, turn) + shift, turned(joint, other) + number(second + 1).xyz, pose.z);
                turn = normalize(mix(turn, dot(turn, other) < 0.0 ? -other : other, pose.z));
                shift = moved - turned(joint, turn);
            }
            place += share * (turned(position, turn) + shift);
            way += share * turned(normal, turn);
        }
        #endif

        #ifndef SHADOW
        uniform vec3 eye, sunDirection, sun, sky, ground, haze;
        uniform vec2 hazeRange, outline;
        uniform vec4 toShadow[4];
        out vec3 base, lit;
        out vec3 shadowPlace;
        out float opacity;
        out vec2 uv;
        #ifdef PICTURED
        flat out int slides;
        #endif

        // Two a lamp: its place and reach, its colour.
        uniform vec4 lamps[16];
        uniform int lampCount;

        vec3 lamplight(vec3 place, vec3 normal)
        {
            vec3 sum = vec3(0.0);
            for (int i = 0; i < lampCount; i++)
            {
                vec3 way = lamps[2 * i].xyz - place;
                float far = length(way) + 1e-4, near = max(1.0 - far / lamps[2 * i].w, 0.0);
                sum += lamps[2 * i + 1].rgb * near * near * max(0.35 + 0.65 * dot(normal, way) / far, 0.0);
            }
            return sum;
        }

        // The streaks that lamps leave on what is polished.
        vec3 sheen(vec3 place, vec3 normal)
        {
            vec3 sum = vec3(0.0), view = normalize(eye - place);
            for (int i = 0; i < lampCount; i++)
                sum += lamps[2 * i + 1].rgb * pow(max(dot(normal, normalize(normalize(lamps[2 * i].xyz - place) + view)), 0.0), 36.0);
            return sum * (0.05 + 0.2 * max(normal.y, 0.0));
        }
        #endif

        #ifdef PAINTED
        out vec3 facing, toEye, veil;
        out vec4 coat;
        flat out ivec4 kind;
        #endif

        void main()
        {
            vec4 local = vec4(position, 1.0);
            vec3 normal = direction.xyz;
            #ifdef POSED
            vec3 posed = vec3(0.0), way = vec3(0.0);
            float second = bones.z / 255.0;
            follow(bones.x, 1.0 - second, normal, posed, way);
            if (second > 0.0)
                follow(bones.y, second, normal, posed, way);
            local.xyz = posed;
            normal = way;
            #endif
            vec3 origin = vec3(columnX.w, columnY.w, columnZ.w);
            vec3 offset = vec3(dot(columnX.xyz, local.xyz), dot(columnY.xyz, local.xyz), dot(columnZ.xyz, local.xyz));
            vec3 place = origin + offset;
            int paint = int(bones.w + 0.5) & 15;
            #ifndef POSED
            if (bones.x > 0.0)
                offset.xz += bones.x / 255.0 * vec2(
                    sin(pose.w * 1.3 + place.y * 0.4) + 0.4 * sin(pose.w * 3.1 + place.x),
                    0.6 * cos(pose.w * 1.1 + place.z));
            #endif
            // Apart, or the millimetres of a face would be lost on a stage far from the world's middle.
            gl_Position = clip(origin) + (offset.x * toClip[0] + offset.y * toClip[1] + offset.z * toClip[2]);

            #ifdef SHADOW
            // Water lies on the ground and would darken its own shore.
            if (paint == 4)
                gl_Position = vec4(2.0, 2.0, 2.0, 1.0);
            #else
            normal = normalize(vec3(dot(columnX.xyz, normal), dot(columnY.xyz, normal), dot(columnZ.xyz, normal)));
            vec3 own = color.rgb;
            float light = 1.25 * max(own.r, max(own.g, own.b));
            if (paint == 1) own = mix(own, dye.rgb * light, dye.a);
            if (paint == 2) own = mix(own, secondDye.rgb * light, secondDye.a);
            float sparkle = 0.0;
            if (paint == 4)
            {
                vec2 wave = vec2(
                    cos(place.x * 1.7 + pose.w * 1.1) + cos(place.z * 2.3 - pose.w * 0.7),
                    sin(place.z * 1.9 + pose.w * 0.9) + cos(place.x * 2.9 + pose.w));
                normal = normalize(normal + vec3(wave.x, 0.0, wave.y) * 0.09);
                sparkle = pow(max(dot(normal, normalize(normalize(eye - place) - sunDirection)), 0.0), 60.0);
            }
            float open = color.a;
            vec3 around = mix(ground, sky, normal.y * 0.5 + 0.5);
            float toSun = max(dot(normal, -sunDirection), 0.0);
            vec3 glow = lamplight(place, normal);
            base = own * (around + glow) * (0.35 + 0.65 * open);
            lit = own * sun * toSun * (0.6 + 0.4 * open) + sun * sparkle * 0.5;
            if (paint == 3) { base = own * 1.15; lit = vec3(0.0); }
            if (direction.w > 0.5)
            {
                base = own * 0.75; lit = vec3(0.0);
                vec2 aside = (normal.x * toClip[0] + normal.y * toClip[1] + normal.z * toClip[2]).xy / outline;
                gl_Position.xy += normalize(aside + 1e-6) * outline * gl_Position.w;
            }
            base = mix(base, flash.rgb, flash.a) * tint.rgb;
            lit *= tint.rgb * (1.0 - flash.a);
            float far = hazeRange.y > hazeRange.x
                ? clamp((distance(place, eye) - hazeRange.x) / (hazeRange.y - hazeRange.x), 0.0, 1.0)
                : 0.0;
            far *= far * (3.0 - 2.0 * far);
            base = mix(base, haze, far);
            lit *= 1.0 - far;
            #ifdef PAINTED
            // The pixels work out the light; what tint, flash and haze leave of it is in lit, what they add in veil.
            base = glow;
            lit = tint.rgb * (1.0 - flash.a) * (1.0 - far);
            veil = mix(flash.rgb * flash.a * tint.rgb, haze, far);
            #ifndef OUTLINE
            if (paint == 8)
                veil += sheen(place, normal) * lit;
            #endif
            coat = vec4(own, open);
            facing = normal;
            toEye = eye - origin - offset;
            kind = ivec4(paint, int(bones.w + 0.5) >> 4, int(pose.w) & 7, int(pose.w) >> 3);
            #endif
            #ifdef OUTLINE
            base = own * lit + veil;
            #elif defined(MATTE)
            // The same light as that of other painted things, which changes slowly over ground, walls and leaves. The base is
            // what gets into the shade, and lit what the sun adds.
            float height = -dot(normal, sunDirection);
            vec3 about = mix(ground, sky, normal.y * 0.35 + 0.6) * open;
            vec3 sunny = (min(about + sun * (0.38 + 0.2 * height) * open, 1.08) + glow) * lit + sun * sparkle * 0.5;
            base = (mix(own, vec3(1.0), 0.72) * vec3(1.16, 1.04, 1.08) * about + glow) * lit;
            if (paint == 3)
                base = sunny = 1.1 * lit;
            lit = (sunny - base) * smoothstep(0.0, 0.25, height);
            #ifndef PICTURED
            base = base * own + veil;
            lit *= own;
            #endif
            #endif
            opacity = tint.a;
            uv = corner;
            #ifdef PICTURED
            slides = 0;
            #ifndef POSED
            slides = int(pose.xyz != vec3(0.0));
            uv = corner * vec2(1.0, 1.0 + pose.z) + pose.xy;
            // Ripples drift, and rock a little on their way.
            if (paint == 4)
                uv += vec2(-0.05 * pose.w, 0.0) + 0.03 * sin(pose.w * vec2(0.8, 1.1) + place.zx * vec2(1.3, 0.9));
            #endif
            #endif
            // A little off the surface, or it would shade itself.
            vec3 raised = place + normal * 0.03;
            shadowPlace = (raised.x * toShadow[0] + raised.y * toShadow[1] + raised.z * toShadow[2] + toShadow[3]).xyz * 0.5 + 0.5;
            #endif
        }
        """;

    /// <summary>
    /// Gives 1 in full sun and 0 in full shade; places outside the shadow map, or a shadowSize of
    /// 0, count as sunlit. At size 1024, an x of 0.25 becomes 255.5, so columns 255 and 256 weigh
    /// half each. The gather samples the corner where the four texels meet, and .wzxy puts its
    /// result in the order of the fetches below, which the final mix depends on. The small amount
    /// taken off the depth keeps a surface from shading itself through rounding.
    /// </summary>
    const string Sunlight = """
        #ifndef SHADOW
        in vec3 base, lit;
        in vec3 shadowPlace;
        in float opacity;
        in vec2 uv;
        #ifdef PICTURED
        flat in int slides;
        #endif
        uniform sampler2D shadows;
        uniform float shadowSize;
        uniform sampler2D picture;
        out vec4 pixel;

        float sunlight()
        {
            if (shadowSize == 0.0 || any(greaterThan(abs(shadowPlace - 0.5), vec3(0.499))))
                return 1.0;
            // The four nearest texels, weighed by how near they are, give soft edges.
            vec2 texel = shadowPlace.xy * shadowSize - 0.5;
            ivec2 at = ivec2(texel);
            vec2 part = fract(texel);
            float depth = shadowPlace.z - 0.0008;
            #ifdef GL_ARB_texture_gather
            vec4 free = textureGather(shadows, (vec2(at) + 1.0) / shadowSize).wzxy;
            #else
            vec4 free = vec4(
                texelFetch(shadows, at, 0).r, texelFetch(shadows, at + ivec2(1, 0), 0).r,
                texelFetch(shadows, at + ivec2(0, 1), 0).r, texelFetch(shadows, at + ivec2(1, 1), 0).r);
            #endif
            free = step(vec4(depth), free);
            return mix(mix(free.x, free.y, part.x), mix(free.z, free.w, part.x), part.y);
        }
        #endif

        """;

    /// <summary>
    /// For shadows only depth matters, so main is empty. Otherwise colour leaves already multiplied
    /// by opacity, and the picture's own colours are used as if multiplied by their alpha. The
    /// slopes come from uv before fract, because fract jumps from 1 to 0 at each repeat and would
    /// pick a far too coarse mip level there, drawn as a seam.
    /// </summary>
    const string MeshPixels = """
        #ifdef SHADOW
        void main() {}
        #else
        void main()
        {
            vec3 color = base;
            if (dot(lit, lit) > 0.0)
                color += lit * sunlight();
            #ifdef PICTURED
            vec4 seen = textureGrad(picture, slides == 1 ? fract(uv) : uv, dFdx(uv), dFdy(uv));
            pixel = vec4(color * seen.rgb, seen.a) * opacity;
            #else
            pixel = vec4(color * opacity, opacity);
            #endif
        }
        #endif
        """;

    /// <summary>
    /// The locations differ from those of meshes: corner is 1 here and 3 there. toClip holds the
    /// matrix's rows, so the sum is a row vector times the matrix, with the translation in
    /// toClip[3]. The tint is multiplied by its alpha: (1, 0.5, 0) at 0.5 becomes (0.5, 0.25, 0).
    /// </summary>
    const string QuadCorners = """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 corner;
        layout(location = 2) in vec4 color;
        uniform vec4 toClip[4];
        out vec2 uv;
        out vec4 tint;
        void main()
        {
            uv = corner;
            tint = vec4(color.rgb * color.a, color.a);
            gl_Position = position.x * toClip[0] + position.y * toClip[1] + position.z * toClip[2] + toClip[3];
        }
        """;

    /// <summary>
    /// Cover scales alpha alone. Where blending expects colour already multiplied by alpha, 1
    /// covers what lies behind as usual, and 0 only adds the quad's light to it.
    /// </summary>
    const string QuadPixels = """
        in vec2 uv;
        in vec4 tint;
        uniform sampler2D picture;
        uniform float cover;
        out vec4 pixel;
        void main()
        {
            pixel = texture(picture, uv) * tint;
            pixel.a *= cover;
        }
        """;
}
