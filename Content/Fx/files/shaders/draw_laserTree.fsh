// A picture in a light: its colour, and how strong it is.
precision mediump float;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;

uniform vec4 v_texLightParams;

void main()
{
    vec4 color = v_color * texture2D(CC_Texture0, v_texCoord);
    gl_FragColor = vec4(mix(color.rgb, v_texLightParams.rgb * color.a, v_texLightParams.a), color.a);
}
