// A picture that sways.
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float; // the time grows, and phones give mediump three digits
#else
precision mediump float;
#endif
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;

uniform float time;

void main()
{
    vec2 sway = vec2(sin(time * 3.0 + v_texCoord.y * 6.0) * 0.02 * (1.0 - v_texCoord.y), 0.0);
    gl_FragColor = v_color * texture2D(CC_Texture0, v_texCoord + sway);
}
