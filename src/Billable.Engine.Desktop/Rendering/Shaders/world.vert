#version 330 core

layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normalAndGlow;
layout(location = 2) in vec4 colour;
layout(location = 3) in uint slot;

// Per instance: three rows of the placement, then the tint and the seven palette colours, packed.
layout(location = 4) in vec4 row0;
layout(location = 5) in vec4 row1;
layout(location = 6) in vec4 row2;
layout(location = 7) in uvec4 coloursLow;
layout(location = 8) in uvec4 coloursHigh;

uniform mat4 viewProjection;
uniform mat4 toShadowMap;
uniform float shadowTexel;
uniform vec3 toSun;
uniform vec3 sun;
uniform vec3 sky;
uniform vec3 ground;
uniform float _CyclePosition;

const vec3 moonlight = vec3(0.42, 0.48, 0.70);

out vec4 shade;
flat out vec3 sunlight;
out vec3 shadowPoint;
out float clearance;

vec4 unpackColour(uint bits)
{
    return vec4((uvec4(bits) >> uvec4(0u, 8u, 16u, 24u)) & 255u) / 255.0;
}

void main()
{
    mat3x4 placement = mat3x4(row0, row1, row2);
    vec3 world = vec4(position, 1.0) * placement;
    vec3 normal = normalize(vec4(normalAndGlow.xyz, 0.0) * placement);
    float glow = normalAndGlow.w;

    vec4 own = colour * unpackColour(coloursLow.x);
    if (slot > 0u)
        own *= unpackColour(slot < 4u ? coloursLow[slot & 3u] : coloursHigh[slot & 3u]);

    // Dawn comes about a quarter of the way through the day, and dusk at three quarters.
    float daylight = smoothstep(-0.3, 0.3, -cos(radians(360.0) * _CyclePosition));
    vec3 ambient = mix(ground, sky, normal.y * 0.5 + 0.5) * mix(moonlight, vec3(1.0), daylight);
    shade = vec4(own.rgb * mix(ambient, vec3(1.0), glow), own.a);
    sunlight = own.rgb * sun * daylight * max(dot(normal, toSun), 0.0) * (1.0 - glow);
    shadowPoint = (toShadowMap * vec4(world + normal * shadowTexel * 1.6, 1.0)).xyz;
    // Upright faces darken towards the floor, which seats things on it.
    clearance = world.y * 1.8 + abs(normal.y) + glow;

    gl_Position = viewProjection * vec4(world, 1.0);
    gl_Position.z = gl_Position.z * 2.0 - gl_Position.w;
}
