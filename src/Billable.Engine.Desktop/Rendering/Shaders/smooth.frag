#version 330 core

uniform sampler2D picture;

out vec4 pixel;

vec3 at(int x, int y)
{
    return texelFetch(picture, clamp(ivec2(gl_FragCoord.xy) + ivec2(x, y), ivec2(0), textureSize(picture, 0) - 1), 0).rgb;
}

// An alpha of 0 marks what was drawn without multisampling. There, a pixel that differs from its neighbours
// both across and down is a step in an edge, and is blended with them.
void main()
{
    vec4 own = texelFetch(picture, ivec2(gl_FragCoord.xy), 0);
    vec3 colour = own.rgb;
#ifndef COPY_ONLY
    if (own.a < 0.5)
    {
        vec3 across = (at(-1, 0) + at(1, 0)) * 0.5;
        vec3 down = (at(0, -1) + at(0, 1)) * 0.5;
        float corner = min(distance(across, colour), distance(down, colour));
        colour = mix(colour, (across + down) * 0.5, min(corner * 6.0, 0.48));
    }
#endif

    pixel = vec4(colour, 1.0);
}
