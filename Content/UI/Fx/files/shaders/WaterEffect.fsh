// The sea of the fishing scene.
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

uniform vec4 v_texParams;

void main()
{
    vec2 ripple = texture2D(CC_Texture1, v_texCoord + v_noise.xy).rg - 0.5;
    float swell = texture2D(u_sinTable, vec2(fract(v_texCoord.y * 4.0 + v_noise.x), 0.5)).r - 0.5;
    vec4 color = texture2D(CC_Texture0, v_texCoord + ripple * 0.03 + vec2(swell * 0.005, 0.0));
    gl_FragColor = v_color * vec4(color.rgb + max(ripple.x, 0.0) * 0.15 * color.a, color.a);
}
