// Light on water.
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
    vec4 color = v_color * texture2D(CC_Texture0, v_texCoord);
    gl_FragColor = color * (0.8 + 0.2 * sin(time * 2.0 + v_texCoord.x * 12.0));
}
