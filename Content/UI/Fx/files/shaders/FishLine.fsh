// A line that fades towards its end in the water.
precision mediump float;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;

void main()
{
    gl_FragColor = v_color * texture2D(CC_Texture0, v_texCoord) * (1.0 - 0.5 * v_texCoord.y);
}
