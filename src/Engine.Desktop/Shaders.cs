namespace Vornhale.Engine.Desktop;

/// <summary>
/// The shader programs as text. Light, rim and fog are reckoned per corner: surfaces are flat-shaded, so nothing is lost, and a
/// computer that draws without a graphics card can keep up. Colours leave every program multiplied by their alpha.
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
        #ifdef TEXTURED
        out vec4 vFog;
        #endif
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
            vec4 fog = vec4(mix(fogColour, fogAbove, clamp((world.y - eye.y) * 0.006 + 0.25, 0.0, 1.0)), t * (2.0 - t));
        #ifdef TEXTURED
            vFog = fog;
        #else
            c.rgb = mix(c.rgb, fog.rgb, fog.a);
        #endif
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
        #endif
        void main()
        {
        #ifdef TEXTURED
            vec4 t = texture(mainTexture, vTex);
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

    public const string DistanceField = """
        in vec4 vColour;
        in vec2 vTex;
        in vec4 vOutline;
        in vec2 vEdge;
        out vec4 result;
        uniform sampler2D mainTexture;
        void main()
        {
            float d = texture(mainTexture, vTex).a;

            // How much of the texture one pixel of the screen covers. Every field spans 36 pixels of the texture.
            vec2 at = vTex * vec2(textureSize(mainTexture, 0)) - 0.5;
            float step = max(length(dFdx(at)), length(dFdy(at)));
            if (step < 0.9)
            {
                // Some renderers blend neighbours in steps as coarse as the stored ones, which frays the edges of large letters.
                ivec2 i = ivec2(floor(at));
                vec2 f = at - vec2(i);
                float low = mix(texelFetch(mainTexture, i, 0).a, texelFetch(mainTexture, i + ivec2(1, 0), 0).a, f.x);
                float high = mix(texelFetch(mainTexture, i + ivec2(0, 1), 0).a, texelFetch(mainTexture, i + ivec2(1, 1), 0).a, f.x);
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

    /// <summary>The sky is reckoned at the corners of a grid. The sun's disc is a round of its own in the same mesh, marked by z = 1.</summary>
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
