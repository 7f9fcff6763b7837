// The ground: where the mask says water, ripples move over it.
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float; // the time grows, and phones give mediump three digits
#else
precision mediump float;
#endif
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;
uniform sampler2D CC_Texture1;
uniform sampler2D u_sinTable;
uniform vec4 v_noise; // how far the ripples have gone, how small they are, how much they bend

uniform sampler2D u_textureBack;
uniform sampler2D u_textureMask;
uniform float pondTime;
uniform vec4 v_textParams;
uniform vec4 v_effect; // brightness and strength of the light on the waves

void main()
{
    vec4 ground = texture2D(u_textureBack, v_texCoord);
    float water = texture2D(u_textureMask, v_texCoord).r;
    vec2 place = v_texCoord / max(v_noise.y, 0.001);
    vec2 ripple = texture2D(CC_Texture1, place + v_noise.x * 40.0).rg - 0.5;
    float swell = texture2D(u_sinTable, vec2(fract(place.x + place.y + pondTime * 0.001), 0.5)).r - 0.5;
    vec4 moved = texture2D(u_textureBack, v_texCoord + ripple * v_noise.z * 0.2 * water);
    vec3 light = vec3(max(ripple.x + swell * 0.3, 0.0)) * v_effect.x * 0.4;
    gl_FragColor = v_color * vec4(mix(ground.rgb, moved.rgb + light, water * v_effect.y), ground.a);
}
