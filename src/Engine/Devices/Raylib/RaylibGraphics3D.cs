/*
 * Draws batches of mesh instances and transparent quads as a camera view sees them. Draw renders
 * the shadow map first if the view has casters, then the solid batches, then the transparent ones
 * over them, and at the end restores the state that flat drawing expects. Shaders are made per
 * combination of SpaceShading flags at first use. Both the shadow pass and the main pass put their
 * instances into the same buffer, so each must fill it before it draws.
 */
using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Meshes, poses and shadows on OpenGL.</summary>
sealed unsafe class RaylibGraphics3D(RaylibGraphics flat) : IGraphics3D, IDisposable
{
    const int ByteType = 0x1400, UnsignedByteType = 0x1401, FloatType = 0x1406, HalfType = 0x140B;
    const int CullFront = 0, CullBack = 1;
    /// <summary>
    /// Slot 0 is left for a batch's own picture, so that all three can be bound at once.
    /// </summary>
    const int ShadowSlot = 1, PoseSlot = 2;

    readonly record struct Shape(uint Array, uint Vertices, uint Indices, int IndexCount);

    /// <summary>
    /// Keyed by the id of the vertex array, which is also the handle that MakeMesh returns.
    /// </summary>
    readonly Dictionary<int, Shape> _meshes = [];
    /// <summary>
    /// Keyed by the id of the texture. The two numbers are passed to the shader by BindPoses.
    /// </summary>
    readonly Dictionary<int, (int Width, int RestTexel)> _poses = [];
    readonly Dictionary<SpaceShading, SpaceShader> _shaders = [];
    readonly SpaceMeter _meter = new();
    readonly StreamBuffer _instances = new(), _corners = new();
    readonly uint _quads = Rlgl.LoadVertexArray();
    /// <summary>
    /// All three are 0 until the first shadow or the first quads need them.
    /// </summary>
    uint _shadowMap, _shadowFrame, _quadIndices;

    public bool IsFast => !RaylibLog.IsSoftwareDrawn;
    public int ResourceCount => _meshes.Count + _poses.Count;
    public SpaceCounts Counts => _meter.Counts;

    public int MakeMesh(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<ushort> indices)
    {
        var array = Rlgl.LoadVertexArray();
        // While it is enabled, the vertex array records the attributes and the index buffer, so
        // that drawing later only has to enable the array.
        Rlgl.EnableVertexArray(array);
        uint vertexBuffer, indexBuffer;
        fixed (MeshVertex* data = vertices)
            vertexBuffer = Rlgl.LoadVertexBuffer(data, vertices.Length * MeshVertex.Size, false);
        // The last argument is the offset in MeshVertex: three floats fill bytes 0 to 11, then
        // come three groups of four bytes at 12, 16 and 24, with two halves at 20. Indices from 5
        // on belong to the instances, which DrawInstances sets.
        Attribute(0, 3, FloatType, false, MeshVertex.Size, 0);
        Attribute(1, 4, ByteType, true, MeshVertex.Size, 12);
        Attribute(2, 4, UnsignedByteType, true, MeshVertex.Size, 16);
        Attribute(3, 2, HalfType, false, MeshVertex.Size, 20);
        Attribute(4, 4, UnsignedByteType, false, MeshVertex.Size, 24);
        fixed (ushort* data = indices)
            indexBuffer = Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);
        // Comes before anything else binds a buffer, which this mesh would otherwise record as its
        // own.
        Rlgl.DisableVertexArray();
        _meshes[(int)array] = new Shape(array, vertexBuffer, indexBuffer, indices.Length);
        return (int)array;
    }

    public void FreeMesh(int mesh)
    {
        if (!_meshes.Remove(mesh, out var shape))
            return;
        Rlgl.UnloadVertexArray(shape.Array);
        Rlgl.UnloadVertexBuffer(shape.Vertices);
        Rlgl.UnloadVertexBuffer(shape.Indices);
    }

    public int MakePoses(int width, int height, ReadOnlySpan<Half> numbers, int rest)
    {
        // Each texel holds four numbers.
        if (numbers.Length != width * height * 4)
            throw new ArgumentException($"{width} x {height} poses need {width * height * 4} numbers, not {numbers.Length}");
        uint texture;
        fixed (Half* data = numbers)
            texture = Rlgl.LoadTexture(data, width, height, PixelFormat.UncompressedR16G16B16A16, 1);
        // Neighbouring texels hold separate numbers, which smoothing would mix.
        RaylibGraphics.SetFilter(texture, RaylibGraphics.Nearest, RaylibGraphics.Nearest);
        _poses[(int)texture] = (width, rest);
        return (int)texture;
    }

    public void UpdatePoses(int poses, ReadOnlySpan<Half> numbers)
    {
        var width = _poses[poses].Item1;
        // The height follows from the amount: at a width of 64, 4096 numbers are 4096 / 4 / 64 =
        // 16 rows. Rows beyond those keep what they held.
        fixed (Half* data = numbers)
            Rlgl.UpdateTexture((uint)poses, 0, 0, width, numbers.Length / 4 / width, PixelFormat.UncompressedR16G16B16A16, data);
    }

    public void FreePoses(int poses)
    {
        if (_poses.Remove(poses))
            Rlgl.UnloadTexture((uint)poses);
    }

    public void Clear(in CameraView view, Color? color, bool depth)
    {
        if (color == null && !depth)
            return;
        flat.Begin(view.Target);
        var area = OnTarget(view, view.Area);
        // Clearing ignores the viewport, so only the scissor keeps it within the view's area.
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
        var channels = color ?? default;
        Rlgl.ClearColor(
            Channel(channels.R * channels.A),
            Channel(channels.G * channels.A),
            Channel(channels.B * channels.A),
            Channel(channels.A));
        // The call below clears colour and depth together. Masking the channels leaves the picture
        // as it is and clears only the depth.
        if (color == null)
            Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        // The mask also applies to drawing, so it has to be lifted again.
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableScissorTest();

        static byte Channel(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
    }

    public void Draw(in CameraView view, SpaceList list)
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
        // Has to come first: it binds a framebuffer and a viewport of its own and overwrites the
        // instances, all of which are set again below.
        if (view.Casters is { Solid.Length: > 0 } casters)
            DrawShadows(view, casters);
        flat.Begin(view.Target);
        var area = OnTarget(view, view.Area);
        // Begin has set the viewport to the whole target, so it is narrowed to the view's area
        // only after that.
        Rlgl.Viewport((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
        // A little more than is seen, since neighbours are mixed where a picture is drawn at another size.
        var seen = OnTarget(view, view.Seen.Grow(2).Intersect(view.Area));
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)seen.X, (int)seen.Y, (int)MathF.Ceiling(seen.Width), (int)MathF.Ceiling(seen.Height));
        // The first row of a target is its top one, so pictures are turned over, and with them the triangles.
        var toClip = view.Target == 0 ? view.ToClip : view.ToClip * Matrix4x4.CreateScale(1, -1, 1);
        Rlgl.SetCullFace(view.Target == 0 ? CullFront : CullBack);
        _instances.Fill(list.Instances, MeshInstance.Size);
        // Solid batches come before the transparent ones, so that their depth is there to hide
        // what lies behind them.
        foreach (var batch in list.Solid)
            DrawMeshes(view, toClip, batch);
        if (list.Transparent.Length > 0)
            DrawTransparent(view, toClip, list);
        Rlgl.DisableScissorTest();
        // From here on the state goes back to what other drawing counts on: back faces culled,
        // blending on, no depth test.
        Rlgl.SetCullFace(CullBack);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthTest();
    }

    /// <summary>
    /// Makes the listed shaders ahead of time, most of them with and without poses. Other
    /// combinations, such as those with an outline, are still made when first drawn.
    /// </summary>
    public void WarmUp()
    {
        foreach (var shading in (SpaceShading[])
            [
                SpaceShading.Plain,
                SpaceShading.Pictured,
                SpaceShading.Painted,
                SpaceShading.Painted | SpaceShading.Pictured,
                SpaceShading.Shadow,
            ])
        {
            Shader(shading);
            Shader(shading | SpaceShading.Posed);
        }
        Shader(SpaceShading.Painted | SpaceShading.Matte);
        Shader(SpaceShading.Painted | SpaceShading.Matte | SpaceShading.Pictured);
        Shader(SpaceShading.Quads);
        Rlgl.DisableShader();
    }

    public void Dispose()
    {
        foreach (var mesh in _meshes.Keys.ToArray())
            FreeMesh(mesh);
        foreach (var poses in _poses.Keys.ToArray())
            FreePoses(poses);
        foreach (var shader in _shaders.Values)
            shader.Dispose();
        _instances.Dispose();
        _corners.Dispose();
        Rlgl.UnloadVertexArray(_quads);
        if (_quadIndices != 0)
            Rlgl.UnloadVertexBuffer(_quadIndices);
        // Without a shadow drawn so far there is no map to release. Whatever else is to be
        // released has to stand above this return.
        if (_shadowFrame == 0)
            return;
        Rlgl.UnloadFramebuffer(_shadowFrame);
        Rlgl.UnloadTexture(_shadowMap);
    }

    /// <summary>
    /// Turns an area with y up into rows counted from the top, as targets have them. In a target
    /// 600 high, an area whose Top is 450 starts at row 150.
    /// </summary>
    static Rect OnTarget(in CameraView view, Rect area) => view.Target == 0 ? area : area with { Y = view.TargetHeight - area.Top };

    void DrawShadows(in CameraView view, SpaceList casters)
    {
        if (_shadowFrame == 0)
        {
            // Made as a texture and not as a renderbuffer, because the main pass reads it.
            _shadowMap = Rlgl.LoadTextureDepth(ShadowView.Size, ShadowView.Size, false);
            RaylibGraphics.SetFilter(_shadowMap, RaylibGraphics.Nearest, RaylibGraphics.Nearest);
            _shadowFrame = Rlgl.LoadFramebuffer();
            Rlgl.FramebufferAttach(_shadowFrame, _shadowMap, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        }
        Rlgl.EnableFramebuffer(_shadowFrame);
        Rlgl.Viewport(0, 0, ShadowView.Size, ShadowView.Size);
        Rlgl.ClearScreenBuffers();
        Rlgl.SetCullFace(CullFront);
        _instances.Fill(casters.Instances, MeshInstance.Size);
        foreach (var batch in casters.Solid)
        {
            var shader = Shader(SpaceShading.Shadow | (batch.Poses != 0 ? SpaceShading.Posed : 0));
            shader.Set("toClip", view.ToShadow);
            BindPoses(shader, batch);
            // Draws only the indices of the surface, so outlines cast no shadow.
            DrawInstances(batch, 0, batch.Surface);
        }
    }

    /// <summary>
    /// Splits a mesh by the order of its indices: first those with pictures, then the rest of the
    /// surface, then the outline. A painted batch with 150 for Pictures, 600 for Surface and 900
    /// indices makes three calls: 0 to 150 pictured, 150 to 600 without pictures, 600 to 900 as
    /// outline. One that isn't painted has a single call, pictured if it has a texture.
    /// </summary>
    void DrawMeshes(in CameraView view, in Matrix4x4 toClip, in SpaceBatch batch, bool hasOutline = true)
    {
        var shading = (batch.Poses != 0 ? SpaceShading.Posed : 0) | (batch.IsPainted ? SpaceShading.Painted : 0);
        // Trees and ground fill much of the picture, so they are spared what makes others shine.
        if (batch is { IsPainted: true, IsMatte: true, Poses: 0 })
            shading |= SpaceShading.Matte;
        // Leaving out the outline is simply a matter of stopping where the surface ends.
        var count = hasOutline && view.Outline > 0 ? _meshes[batch.Mesh].IndexCount : batch.Surface;
        var pictures = batch.Texture != 0 ? count : 0;
        // Reading pictures is dear, and most of a painted mesh has none.
        if (batch.IsPainted)
            pictures = batch.Pictures;
        if (pictures > 0)
            DrawMeshes(view, toClip, batch, shading | SpaceShading.Pictured, 0, pictures);
        // So has an outline no light.
        var lit = batch.IsPainted ? batch.Surface : count;
        if (pictures < lit)
            DrawMeshes(view, toClip, batch, shading, pictures, lit - pictures);
        if (lit < count)
            DrawMeshes(view, toClip, batch, shading | SpaceShading.Outline, lit, count - lit);
    }

    void DrawMeshes(in CameraView view, in Matrix4x4 toClip, in SpaceBatch batch, SpaceShading shading, int first, int count)
    {
        // Each program keeps its own uniforms, so the whole view is set again for whichever shader
        // comes up.
        var shader = Shader(shading);
        shader.Set("toClip", toClip);
        shader.Set("eye", view.Eye);
        shader.Set("sunDirection", view.SunDirection);
        shader.Set("sun", view.Sun);
        shader.Set("sky", view.Sky);
        shader.Set("ground", view.Ground);
        // Each lamp takes two entries of the array.
        shader.Set("lampCount", view.Lamps.Length / 2);
        if (!view.Lamps.IsEmpty)
            shader.Set("lamps", view.Lamps.Span);
        shader.Set("haze", view.Haze);
        shader.Set("hazeRange", new Vector2(view.HazeStart, view.HazeEnd));
        // Clip space is 2 wide, whatever the size of the area, so an outline of 1.5 pixels on an
        // area 1000 wide becomes 0.003.
        shader.Set("outline", new Vector2(2 * view.Outline) / view.Area.Size);
        shader.Set("toShadow", view.ToShadow);
        // A size of 0 stands for a view without casters, whose map may be missing or left from
        // another view.
        shader.Set("shadowSize", view.Casters == null ? 0f : ShadowView.Size);
        Bind(shader, "shadows", ShadowSlot, _shadowMap);
        if (shading.HasFlag(SpaceShading.Pictured))
        {
            flat.SetQuality(batch.Texture);
            Bind(shader, "picture", 0, (uint)batch.Texture);
        }
        BindPoses(shader, batch);
        DrawInstances(batch, first, count);
    }

    void DrawTransparent(in CameraView view, in Matrix4x4 toClip, SpaceList list)
    {
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        _corners.Fill(list.Corners, sizeof(SpaceVertex));
        // Keeps the order of the list, since what is blended later lies on top. A mesh of 0 marks
        // a batch of quads.
        foreach (var batch in list.Transparent)
            if (batch.Mesh != 0)
                DrawMeshes(view, toClip, batch, hasOutline: false);
            else
                DrawQuads(toClip, batch);
    }

    void DrawQuads(in Matrix4x4 toClip, in SpaceBatch batch)
    {
        var shader = Shader(SpaceShading.Quads);
        shader.Set("toClip", toClip);
        shader.Set("cover", batch.IsAdditive ? 0f : 1f);
        Bind(shader, "picture", 0, batch.Texture == 0 ? Rlgl.GetTextureIdDefault() : (uint)batch.Texture);
        Rlgl.DisableBackfaceCulling();
        // Quads are still hidden by what is solid, but leave no depth, so they don't cut holes
        // into transparent things drawn after them.
        Rlgl.DisableDepthMask();
        if (batch.IsOnTop)
            Rlgl.DisableDepthTest();
        Rlgl.EnableVertexArray(_quads);
        // Made while _quads is enabled, which thereby remembers the index buffer for later calls.
        if (_quadIndices == 0)
            _quadIndices = QuadBuffer.MakeIndices();
        // Each round moves the attributes to its own first quad and starts again at index 0, as an
        // index reaches only so far. A batch of 20000 quads takes rounds of 16384 and 3616.
        for (var done = 0; done < batch.Count; done += QuadBuffer.Reach)
        {
            var start = (batch.First + done) * 4 * sizeof(SpaceVertex);
            // Attributes take the buffer that is bound when they are set, so this has to come
            // before them.
            _corners.Bind();
            Attribute(0, 3, FloatType, false, sizeof(SpaceVertex), start);
            Attribute(1, 2, FloatType, false, sizeof(SpaceVertex), start + 12);
            Attribute(2, 4, UnsignedByteType, true, sizeof(SpaceVertex), start + 20);
            var count = Math.Min(QuadBuffer.Reach, batch.Count - done);
            Rlgl.DrawVertexArrayElements(0, count * 6, null);
            _meter.Add(new SpaceCounts(1, 0, count * 2));
        }
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    void DrawInstances(in SpaceBatch batch, int first, int count)
    {
        Rlgl.EnableVertexArray(_meshes[batch.Mesh].Array);
        _instances.Bind();
        // The draw call can't be told which instance to begin with, so the attributes start at the
        // batch's first one instead.
        var start = batch.First * MeshInstance.Size;
        // Attributes 5 to 7 are four floats each at bytes 0, 16 and 32, 8 to 11 are four bytes
        // each from 48 to 60, and 12 is four floats at 64. This has to match the layout of
        // MeshInstance.
        for (uint i = 0; i < 8; i++)
        {
            if (i < 3)
                Attribute(5 + i, 4, FloatType, false, MeshInstance.Size, start + (int)i * 16);
            else if (i < 7)
                Attribute(5 + i, 4, UnsignedByteType, true, MeshInstance.Size, start + 48 + ((int)i - 3) * 4);
            else
                Attribute(5 + i, 4, FloatType, false, MeshInstance.Size, start + 64);
            // Moves on once for each instance instead of once for each vertex.
            Rlgl.SetVertexAttributeDivisor(5 + i, 1);
        }
        Rlgl.DrawVertexArrayElementsInstanced(first, count, null, batch.Count);
        // A mesh split into several ranges counts its instances only with the one that starts at
        // 0. Triangles are counted as long, since instances times indices may exceed an int: 100
        // instances of 900 indices make 30000.
        _meter.Add(new SpaceCounts(1, first == 0 ? batch.Count : 0, (long)batch.Count * count / 3));
    }

    void BindPoses(SpaceShader shader, in SpaceBatch batch)
    {
        // Batches without poses use a shader without the Posed flag, so there is nothing to bind.
        if (batch.Poses == 0)
            return;
        Bind(shader, "poses", PoseSlot, (uint)batch.Poses);
        var (width, rest) = _poses[batch.Poses];
        shader.Set("posesWidth", width);
        shader.Set("rest", rest);
    }

    /// <summary>
    /// Leaves the shader in use, which callers rely on when they set its uniforms.
    /// </summary>
    SpaceShader Shader(SpaceShading shading)
    {
        if (!_shaders.TryGetValue(shading, out var shader))
            _shaders[shading] = shader = new SpaceShader(shading);
        shader.Use();
        return shader;
    }

    static void Bind(SpaceShader shader, string name, int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        // A sampler is given the number of the slot, not the id of the texture.
        shader.Set(name, slot);
        // Other code binds its textures without choosing a slot, so slot 0 has to be the active
        // one again.
        Rlgl.ActiveTextureSlot(0);
    }

    static void Attribute(uint index, int size, int type, bool isNormalized, int stride, int offset)
    {
        Rlgl.SetVertexAttribute(index, size, type, isNormalized, stride, offset);
        Rlgl.EnableVertexAttribute(index);
    }
}
