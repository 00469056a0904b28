namespace Vornhale.Engine.Desktop;

/// <summary>
/// The shader programs as text. Light, rim and fog are worked out per vertex. Surfaces are flat-shaded, so little is lost by this, and a computer without a
/// graphics card can keep up. Colours are returned multiplied by their alpha.
/// </summary>
static class Shaders
{
    public const string Vertex = """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec3 normal;
        layout(location = 2) in vec2 texCoord;
        layout(location = 3) in vec4 colour;
        layout(location = 4) in vec4 worldX;
        layout(location = 5) in vec4 worldY;
        layout(location = 6) in vec4 worldZ;
        layout(location = 7) in vec4 tint;
        uniform mat4 viewProjection;
        uniform vec3 eye;
        uniform vec4 texTransform;
        out vec4 vColour;
        out vec2 vTex;

        #ifdef FOG
        uniform vec3 fogColour;
        uniform vec3 fogAbove;
        uniform vec2 fogRange;
        out vec4 vFog;
        #endif

        #ifdef DEPTH
        uniform vec3 forward;
        uniform float depthScale;
        out float vDepth;
        #endif

        #ifdef ICE
        uniform vec3 blockMin;
        uniform vec3 blockSize;
        uniform vec2 crackPoint;
        out vec4 vIce;
        out vec2 vCrack;
        #endif

        #ifdef LIT
        uniform vec3 sunDirection;
        uniform vec3 sunColour;
        uniform vec3 shadeBelow;
        uniform vec3 shadeAbove;
        uniform float emission;
        uniform float twoSided;

        vec3 light(vec3 base, vec3 world)
        {
            vec3 v = normalize(eye - world);
            // A corner without a normal counts as facing the eye.
            vec3 n = normalize(vec3(dot(worldX.xyz, normal), dot(worldY.xyz, normal), dot(worldZ.xyz, normal)) + v * 0.00001);
            if (twoSided > 0.5 && dot(n, v) < 0.0) n = -n;
            vec3 shade = mix(shadeBelow, shadeAbove, n.y * 0.5 + 0.5);
            float sun = max(dot(n, sunDirection), 0.0);
            vec3 c = base * (shade + sunColour * sun * (0.65 + 0.35 * sun));
            c /= 1.0 + max(max(c.r, max(c.g, c.b)) - 0.92, 0.0) * 0.8;
            float rim = 1.0 - max(dot(n, v), 0.0);
            c += vec3(0.18, 0.126, 0.09) * rim * rim * rim * max(0.5 - 0.5 * dot(sunDirection, v), 0.0);
            c = mix(c, base, emission);
            return c * (1.07 - 0.07 * c);
        }
        #endif

        #ifdef DISTANCE
        out vec4 vOutline;
        out vec2 vEdge;
        #endif

        void main()
        {
            vec4 p = vec4(position, 1.0);
            vec3 world = vec3(dot(worldX, p), dot(worldY, p), dot(worldZ, p));
            gl_Position = viewProjection * vec4(world, 1.0);
            vTex = texCoord * texTransform.zw + texTransform.xy;
            vec4 c = colour * tint;
        #ifdef LIT
            c.rgb = light(c.rgb, world);
        #endif
        #ifdef FOG
            float t = clamp((distance(world, eye) - fogRange.x) * fogRange.y, 0.0, 1.0);
            vFog = vec4(mix(fogColour, fogAbove, clamp((world.y - eye.y) * 0.006 + 0.25, 0.0, 1.0)), t * (2.0 - t));
        #if !defined(TEXTURED) && !defined(ICE) && !defined(DEPTH)
            c.rgb = mix(c.rgb, vFog.rgb, vFog.a);
        #endif
        #endif
        #ifdef DEPTH
            vDepth = dot(world - eye, forward) * depthScale;
        #endif
        #ifdef ICE
            vec3 v = normalize(eye - world);
            float facing = dot(normalize(vec3(dot(worldX.xyz, normal), dot(worldY.xyz, normal), dot(worldZ.xyz, normal)) + v * 0.00001), v);

            // Across the near side, and on round the edges.
            vec3 at = (position - blockMin) / blockSize;
            vCrack = 0.5 + (at.xy + at.z * vec2(0.3, 0.15) - crackPoint) * 0.5;
            vIce = vec4(texCoord.x, 1.0 - abs(facing), facing, at.x - at.y * 0.4 + v.x * 0.5);
        #endif
        #ifdef DISTANCE
            float rgb24 = normal.z;
            vec3 rgb = vec3(mod(rgb24, 256.0), mod(floor(rgb24 / 256.0), 256.0), floor(rgb24 / 65536.0)) / 255.0;
            vOutline = vec4(normal.x > 0.0 ? rgb * tint.rgb : c.rgb, 1.0);
            vEdge = normal.xy;
        #endif
            vColour = c;
        }
        """;

    /// <summary>World surfaces, glows and pictures.</summary>
    public const string Surface = """
        in vec4 vColour;
        in vec2 vTex;
        out vec4 result;
        #ifdef TEXTURED
        uniform sampler2D mainTexture;
        #ifdef FOG
        in vec4 vFog;
        #endif
        #ifdef BLEND
        uniform sampler2D otherTexture;
        uniform float ratio;
        #endif
        #endif
        void main()
        {
        #ifdef TEXTURED
            vec4 t = texture(mainTexture, vTex);
        #ifdef BLEND
            t = mix(t, texture(otherTexture, vTex), ratio);
        #endif
            vec4 c = vec4(t.rgb * vColour.rgb * vColour.a, t.a * vColour.a);
        #ifdef FOG
            c.rgb = mix(c.rgb, vFog.rgb * c.a, vFog.a);
        #endif
        #else
            vec4 c = vec4(vColour.rgb * vColour.a, vColour.a);
        #endif
        #ifdef GLOW
            c.a = 0.0;
        #endif
            result = c;
        }
        """;

    public const string Ice = """
        in vec4 vColour;
        in vec4 vFog;
        in vec4 vIce; // how near an edge; how far turned away; towards the eye; along the gloss
        in vec2 vCrack;
        out vec4 result;
        uniform sampler2D crackTexture;
        uniform vec3 cracks; // how far they have spread; the same of the overlay, and how strong that is

        float crack(vec4 star, float spread, float soft)
        {
            // Widest where it was hit, and growing behind its tip.
            float width = clamp((spread * 1.15 - star.g) * 4.0, 0.0, 1.0) * (0.34 - 0.3 * star.g);
            return width <= 0.0 ? 0.0 : smoothstep(1.0 - width - soft, 1.0 - width + soft, star.r) + 0.9 * width * star.r * star.r;
        }

        void main()
        {
            float near = step(0.0, vIce.z);
            vec3 pale = mix(vColour.rgb, vec3(0.96, 1.0, 1.0), 0.9);

            float edge = clamp(vIce.x, 0.0, 1.0);
            float rim = max(smoothstep(0.945, 0.965, edge) * (0.6 + 0.4 * near), 0.5 * edge * edge * edge * edge);
            float gloss = smoothstep(0.06, 0.055, abs(vIce.w - 0.1)) + smoothstep(0.018, 0.013, abs(vIce.w - 0.2));
            float bright = max(rim, 0.4 * gloss * near * smoothstep(0.9, 0.7, edge));

            vec4 star = texture(crackTexture, vCrack);
            float soft = fwidth(star.r) + 0.01;
            bright = max(bright, near * clamp(max(crack(star, cracks.x, soft), cracks.z * crack(star, cracks.y, soft)), 0.0, 1.0));

            float a = mix(mix(0.07, 0.62, smoothstep(0.1, 0.8, vIce.y)), 0.96, bright) * vColour.a;
            vec3 c = mix(mix(vColour.rgb, pale, bright), vFog.rgb, vFog.a);
            result = vec4(c * a, a);
        }
        """;

    public const string Water = """
        in vec4 vColour;
        in vec4 vFog;
        in vec2 vTex;
        in float vDepth;
        out vec4 result;
        uniform sampler2D mainTexture;
        uniform sampler2D depthTexture;
        uniform vec4 foamColour;
        uniform float foamWidth;
        uniform vec2 pixel; // one of the screen, as a part of the whole

        void main()
        {
            vec4 c = vColour;
        #ifdef TEXTURED
            c *= texture(mainTexture, vTex);
        #endif
            // Two channels make one number, which neighbours must not be blended into.
            ivec2 size = textureSize(depthTexture, 0);
            vec4 solid = texelFetch(depthTexture, ivec2(gl_FragCoord.xy * pixel * vec2(size)), 0);
            float gap = solid.a < 0.5 ? 1.0 : (solid.g + solid.r / 255.0) - vDepth;

            // The picture may be coarser than the screen: a little before the waterline counts as well.
            float reach = max(gap, -5.0 * gap) / foamWidth;

            // A line, below which one sees a little way down: on a flat shore all of it would be a white sheet.
            float foam = max(1.0 - smoothstep(0.2, 0.32, reach), 0.4 * (1.0 - smoothstep(0.2, 1.0, reach)));
            c = mix(c, vec4(foamColour.rgb, 1.0), foamColour.a * foam);
            c.rgb = mix(c.rgb, vFog.rgb, vFog.a);
            result = vec4(c.rgb * c.a, c.a);
        }
        """;

    /// <summary>Writes the depth. Green holds it in 255 steps, red what lies between two steps. Where nothing is drawn, alpha is 0.</summary>
    public const string Depth = """
        in float vDepth;
        out vec4 result;
        void main()
        {
            float steps = clamp(vDepth, 0.0, 1.0) * 255.0;
            result = vec4(fract(steps), floor(steps) / 255.0, 0.0, 1.0);
        }
        """;

    public const string DistanceField = """
        in vec4 vColour;
        in vec2 vTex;
        in vec4 vOutline;
        in vec2 vEdge;
        out vec4 result;
        uniform sampler2D mainTexture;
        void main()
        {
            float d = texture(mainTexture, vTex).r;

            // How much of the texture one pixel of the screen covers. Every field spans 36 pixels of the texture.
            vec2 at = vTex * vec2(textureSize(mainTexture, 0)) - 0.5;
            float step = max(length(dFdx(at)), length(dFdy(at)));
            if (step < 0.9)
            {
                // Some renderers blend neighbours in steps as coarse as the stored ones, which frays the edges of large letters.
                ivec2 i = ivec2(floor(at));
                vec2 f = at - vec2(i);
                float low = mix(texelFetch(mainTexture, i, 0).r, texelFetch(mainTexture, i + ivec2(1, 0), 0).r, f.x);
                float high = mix(texelFetch(mainTexture, i + ivec2(0, 1), 0).r, texelFetch(mainTexture, i + ivec2(1, 1), 0).r, f.x);
                d = mix(low, high, f.y);
            }
            float soft = step * (0.7 / 36.0) + vEdge.y;
            float fill = smoothstep(0.5 - soft, 0.5 + soft, d);
            float rim = 0.5 - vEdge.x;
            float body = smoothstep(rim - soft, rim + soft, d) * vColour.a;
            result = vec4(mix(vOutline.rgb, vColour.rgb, fill) * body, body);
        }
        """;

    public const string Transition = """
        in vec4 vColour;
        in vec2 vTex;
        out vec4 result;
        uniform sampler2D mainTexture;
        uniform sampler2D patternTexture;
        uniform vec4 transition; // cutoff, softness, has a pattern, width by height
        void main()
        {
            float order;
            if (transition.z > 0.5) order = texture(patternTexture, vTex).r;
            else
            {
                // A slope of snow slides over the picture, its edge in long waves.
                vec2 p = vec2(vTex.x * transition.w, vTex.y);
                order = 0.17 + 0.73 * clamp((p.x + p.y * 0.45 + sin(p.y * 9.0) * 0.05 + sin(p.y * 23.0 + 1.7) * 0.018) / (transition.w + 0.45), 0.0, 1.0);
            }
            float soft = max(transition.y, 0.0015);
            float edge = transition.x * (1.0 + 2.0 * soft) - soft;
            float a = smoothstep(edge - soft, edge + soft, order) * vColour.a;
            vec3 c = vColour.rgb;
        #ifdef TEXTURED
            c *= texture(mainTexture, vTex).rgb;
        #else
            // Cut like the course: a bright lip of snow, then step by step into the blue.
            float depth = order - edge;
            float line = 0.0015;
            c = mix(mix(c, vec3(1.0), 0.28), c, smoothstep(0.13 - line, 0.13 + line, depth + sin(vTex.y * 14.0) * 0.012));
            c = mix(mix(vColour.rgb, vec3(1.0), 0.55), c, smoothstep(0.062 - line, 0.062 + line, depth + sin(vTex.y * 11.0 + 2.0) * 0.008));
            c = mix(vec3(0.98, 0.965, 1.0), c, smoothstep(0.02 - line, 0.02 + line, depth));
        #endif
            result = vec4(c, 1.0) * a;
        }
        """;

    public const string Blur = """
        in vec4 vColour;
        in vec2 vTex;
        out vec4 result;
        uniform sampler2D mainTexture;
        uniform vec2 blurStep;
        void main()
        {
            vec4 sum = texture(mainTexture, vTex) * 0.2;
            float angle = 0.0;
            for (int i = 0; i < 12; i++)
            {
                angle += 2.39996;
                float r = sqrt((float(i) + 0.7) / 12.0);
                sum += texture(mainTexture, vTex + vec2(cos(angle), sin(angle)) * r * blurStep) * (0.8 / 12.0);
            }
            result = sum * vec4(vColour.rgb, 1.0) * vColour.a;
        }
        """;

    /// <summary>The sky is worked out at the corners of a grid. The sun's disc is a circle of its own in the same mesh, marked by z = 1.</summary>
    public const string SkyVertex = """
        layout(location = 0) in vec3 position;
        uniform mat4 viewProjection;
        uniform vec3 eye;
        uniform vec3 rayMiddle;
        uniform vec3 rayRight;
        uniform vec3 rayUp;
        uniform vec3 skyTop;
        uniform vec3 skyMiddle;
        uniform vec3 skyHorizon;
        uniform vec4 discColour;
        uniform vec4 disc; // direction, radius
        out vec3 vColour;

        vec3 sky(vec3 d)
        {
            vec3 c = d.y < -0.02 ? mix(skyHorizon, skyMiddle, smoothstep(-0.24, -0.02, d.y)) : mix(skyMiddle, skyTop, clamp((d.y + 0.02) * 4.6, 0.0, 1.0));
            float away = distance(d, disc.xyz) / disc.w;
            return mix(c, discColour.rgb * vec3(1.0, 0.9, 0.82), 0.55 * discColour.a / (1.0 + away * away * 0.09));
        }

        void main()
        {
            if (position.z > 0.5)
            {
                vec3 side = normalize(cross(disc.xyz, vec3(0.0, 1.0, 0.0)));
                vec3 d = disc.xyz + (side * position.x + cross(side, disc.xyz) * position.y) * disc.w;
                gl_Position = viewProjection * vec4(eye + d * 100.0, 1.0);
                gl_Position.z = gl_Position.w;
                vColour = mix(sky(d), discColour.rgb, discColour.a);
                return;
            }
            gl_Position = vec4(position.xy, 1.0, 1.0);
            vColour = sky(normalize(rayMiddle + position.x * rayRight + position.y * rayUp));
        }
        """;

    public const string Sky = """
        in vec3 vColour;
        out vec4 result;
        void main()
        {
            // A grain finer than one step of the screen's colours keeps the long gradient free of bands.
            float grain = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) - 0.5;
            result = vec4(vColour + grain / 255.0, 1.0);
        }
        """;
}
