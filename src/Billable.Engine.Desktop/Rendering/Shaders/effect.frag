#version 330 core

uniform sampler2D picture;
out vec4 colour;

// The camera's effect is appended to this file.
vec4 effect(sampler2D picture, ivec2 pixel);

void main()
{
    colour = effect(picture, ivec2(gl_FragCoord.xy));
}
