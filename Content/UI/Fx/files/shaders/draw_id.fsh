// The shape of a picture in the colour that stands for its object.
precision mediump float;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D QMS_TexturePkmzAlpha;

uniform vec4 v_mapIDColor;

void main()
{
    if (texture2D(QMS_TexturePkmzAlpha, v_texCoord).a < 0.1)
        discard;
    gl_FragColor = v_mapIDColor;
}
