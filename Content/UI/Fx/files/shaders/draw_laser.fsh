// A beam: its picture runs along by the added place.
precision mediump float;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;

uniform vec4 v_texCoordAdd;

void main()
{
    gl_FragColor = v_color * texture2D(CC_Texture0, v_texCoord + v_texCoordAdd.xy);
}
