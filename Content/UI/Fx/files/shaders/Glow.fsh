// One step of a blur along the offsets, in one colour.
precision mediump float;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;

uniform vec4 v_Weight;
uniform vec4 v_OffsetSelf;
uniform vec4 v_Color;

float alphaAt(vec2 offset)
{
    return texture2D(CC_Texture0, v_texCoord + offset).a + texture2D(CC_Texture0, v_texCoord - offset).a;
}

void main()
{
    float alpha = v_Weight.x * texture2D(CC_Texture0, v_texCoord).a + v_Weight.y * alphaAt(v_OffsetSelf.xy) +
                  v_Weight.z * alphaAt(v_OffsetSelf.zw);
    gl_FragColor = v_Color * alpha;
}
