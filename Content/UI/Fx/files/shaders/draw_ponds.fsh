// Water of ponds, over their bottom.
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

uniform sampler2D CC_TextureBottom;
uniform float pondTime;
uniform vec4 v_effect;

void main()
{
    vec2 ripple = texture2D(CC_Texture1, v_texCoord + v_noise.x * 40.0).rg - 0.5;
    float swell = texture2D(u_sinTable, vec2(fract(v_texCoord.x + v_texCoord.y + pondTime * 0.001), 0.5)).r - 0.5;
    vec4 shore = texture2D(CC_Texture0, v_texCoord);
    vec3 bottom = texture2D(CC_TextureBottom, v_texCoord + ripple * v_noise.z).rgb;
    gl_FragColor = v_color * vec4((bottom + max(ripple.x + swell * 0.3, 0.0) * v_effect.x * 0.4) * shore.a, shore.a);
}
