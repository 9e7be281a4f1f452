#version 330 core

uniform sampler2D picture;

noperspective in vec2 place;

out vec4 pixel;

void main()
{
    pixel = texelFetch(picture, ivec2(place), 0).bgra;
}
