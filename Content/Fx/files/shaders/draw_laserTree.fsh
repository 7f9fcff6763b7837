// A picture in a light: the light's colour, and how much it covers the picture instead of adding to it.
precision mediump float;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;

uniform vec4 v_texLightParams;

void main()
{
    vec4 color = v_color * texture2D(CC_Texture0, v_texCoord);
    gl_FragColor = vec4(color.rgb * (1.0 - v_texLightParams.a) + v_texLightParams.rgb * color.a, color.a);
}
