// Pictures as they are, from up to four textures. Each corner's z is the number of its texture.
attribute vec4 a_position;
attribute vec4 a_color;
attribute vec2 a_texCoord;
uniform mat4 CC_MVPMatrix;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
varying mediump float v_texture;

void main()
{
    gl_Position = CC_MVPMatrix * vec4(a_position.xy, 0.0, 1.0);
    v_color = a_color;
    v_texCoord = a_texCoord;
    v_texture = a_position.z;
}
