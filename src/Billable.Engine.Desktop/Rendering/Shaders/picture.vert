#version 330 core

// Left, top, right and bottom, in pixels from the picture's top left corner.
layout(location = 0) in vec4 area;

uniform sampler2D picture;

noperspective out vec2 place;

void main()
{
    place = mix(area.xy, area.zw, vec2(gl_VertexID >> 1, gl_VertexID & 1));
    gl_Position = vec4((place / vec2(textureSize(picture, 0)) - 0.5) * vec2(2.0, -2.0), 0.0, 1.0);
}
