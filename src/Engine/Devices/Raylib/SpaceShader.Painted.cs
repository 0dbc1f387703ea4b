namespace Engine;

sealed partial class SpaceShader
{
    /// <summary>For meshes with <see cref="Paintwork"/>. The packer lights portraits alike; change both together.</summary>
    const string PaintedPixels = """
        in vec3 facing, toEye, veil;
        in vec4 coat;
        // Its paint, its leaf, and the columns of eyes and mouth.
        flat in ivec4 kind;
        uniform vec3 sunDirection, sun, sky, ground;

        const vec2 leaves = vec2(6.0, 2.0);

        // Only people have faces, skin and hair. What can't occur costs nothing.
        #ifdef POSED
        const bool isPerson = true;
        #else
        const bool isPerson = false;
        #endif

        vec3 painted()
        {
            #ifndef PICTURED
            return coat.rgb;
            #else
            bool isFace = isPerson && kind.y == 15;
            int leaf = isFace ? (uv.y < 0.69 ? kind.z : kind.w) : kind.y - 1;
            // Away from its edge by more the smaller it is seen, or its neighbours would show there.
            vec2 margin = vec2(min(0.004 + 1.5 * max(fwidth(uv.x), fwidth(uv.y)), 0.06));
            vec2 within = clamp(isFace ? uv : fract(uv), margin, 1.0 - margin);
            // A little sharper than is safe, or patterns on floors would blur.
            vec2 across = dFdx(uv) * 0.6 / leaves, down = dFdy(uv) * 0.6 / leaves;
            vec4 over = textureGrad(picture, (vec2(leaf - (leaf < 6 ? 0 : 6), leaf < 6 ? 0 : 1) + within) / leaves, across, down);
            return coat.rgb * (1.0 - over.a) + over.rgb;
            #endif
        }

        #ifdef OUTLINE
        void main() { pixel = vec4(base * opacity, opacity); }
        #elif defined(MATTE)
        void main()
        {
            vec3 light = base;
            if (dot(lit, lit) > 0.0)
                light += lit * sunlight();
            #ifdef PICTURED
            light = painted() * light + veil;
            #endif
            pixel = vec4(light * opacity, opacity);
        }
        #else
        void main()
        {
            vec3 own = painted(), n = normalize(facing), view = normalize(toEye);
            int paint = kind.x;
            bool isSkin = isPerson && paint == 5;
            float toSun = -dot(n, sunDirection), edge = 1.0 - max(dot(n, view), 0.0);
            float day = smoothstep(0.0, 0.25, toSun);
            if (day > 0.0 && !isSkin && paint != 3)
                day *= sunlight();
            vec3 around = mix(ground, sky, n.y * 0.35 + 0.6);
            #ifdef POSED
            // People are what is looked at: no room leaves them much darker than their portrait.
            around = mix(around, vec3(0.68, 0.65, 0.68), isSkin ? 0.7 : 0.45);
            #endif
            around *= coat.a;
            // Shade is a deeper and warmer tone of the colour, not a greyer one.
            vec3 deep = own * mix(own, vec3(1.0), 0.72) * vec3(1.16, 1.04, 1.08);
            if (isSkin)
            {
                around = mix(around, vec3(dot(around, vec3(0.36))), 0.6);
                deep = own * vec3(1.38, 1.14, 1.08);
            }
            vec3 bright = own * min(around + sun * (0.38 + 0.2 * toSun) * coat.a, isSkin ? 1.01 : 1.08);
            vec3 color = mix(deep * around, bright, day) + own * base * (isSkin ? 0.4 : 1.0);
            vec3 light = sun * (0.35 + 0.65 * day) + base;
            float glint = max(dot(n, normalize(view - sunDirection)), 0.0);
            if (isPerson && paint == 6)
                color += (own * 0.9 + 0.1) * light * (1.0 - smoothstep(0.03, 0.13, abs(n.y - 0.42 - view.y * 0.5))) * (1.0 - edge) * 0.9;
            if (paint == 7)
                color = color * mix(own * 0.45 + 0.36, vec3(0.97), smoothstep(-0.35, 0.1, reflect(-view, n).y))
                    + light * smoothstep(0.94, 0.98, glint) * 0.42;
            if (paint == 8)
            {
                // To the power of 40, which costs more in one go.
                float glint8 = glint * glint;
                glint8 *= glint8;
                glint8 *= glint8;
                float glint32 = glint8 * glint8;
                glint32 *= glint32;
                color += light * (glint32 * glint8 * 0.35 + edge * edge * edge * 0.12);
            }
            #ifdef POSED
            color += (own * 0.6 + 0.25) * (sky + base)
                * smoothstep(0.58, 0.8, edge) * smoothstep(0.45, -0.2, toSun) * smoothstep(-0.5, 0.2, n.y) * 0.6;
            #endif
            if (paint == 3)
                color = own * (1.15 - 0.3 * edge);
            pixel = vec4((color * lit + veil) * opacity, opacity);
        }
        #endif
        """;
}
