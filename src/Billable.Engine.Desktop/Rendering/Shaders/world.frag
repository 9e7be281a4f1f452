#version 330 core

uniform sampler2DShadow shadowMap;
uniform float shadowSpread;
uniform float alphaScale;

in vec4 shade;
flat in vec3 sunlight;
in vec3 shadowPoint;
in float clearance;

out vec4 pixel;

float lit(float x, float y)
{
    return textureLod(shadowMap, shadowPoint + vec3(x, y, 0.0) * shadowSpread, 0.0);
}

void main()
{
#ifdef SOFT_SHADOWS
    float light = (lit(-1.0, -0.4) + lit(0.4, -1.0) + lit(1.0, 0.4) + lit(-0.4, 1.0)) * 0.25;
#else
    float light = lit(0.0, 0.0);
#endif
    float contact = mix(0.84, 1.0, clamp(clearance, 0.0, 1.0));
    pixel = vec4((shade.rgb + sunlight * light) * contact, shade.a * alphaScale);
}
