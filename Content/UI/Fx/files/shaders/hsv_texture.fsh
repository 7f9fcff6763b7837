// A picture that becomes brighter with "time", from 0 to 1.
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float; // phones give mediump three digits, too few for a large sheet
#else
precision mediump float;
#endif
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;
uniform sampler2D QMS_TexturePkmzAlpha;

uniform float time;

void main()
{
    vec4 color = v_color * vec4(texture2D(CC_Texture0, v_texCoord).rgb, texture2D(QMS_TexturePkmzAlpha, v_texCoord).a);
    gl_FragColor = vec4(mix(color.rgb, vec3(color.a), 0.4 * clamp(time, 0.0, 1.0)), color.a);
}
