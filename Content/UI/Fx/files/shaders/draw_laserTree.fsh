// A picture in a light: the light's colour, and how much it covers the picture instead of adding to it.
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float; // phones give mediump three digits, too few for a large sheet
#else
precision mediump float;
#endif
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;
uniform sampler2D QMS_TexturePkmzAlpha;

uniform vec4 v_texLightParams;

void main()
{
    vec4 color = v_color * vec4(texture2D(CC_Texture0, v_texCoord).rgb, texture2D(QMS_TexturePkmzAlpha, v_texCoord).a);
    gl_FragColor = vec4(color.rgb * (1.0 - v_texLightParams.a) + v_texLightParams.rgb * color.a, color.a);
}
