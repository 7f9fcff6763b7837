// Blinking pictures: the sprite's colour shines through.
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float; // phones give mediump three digits, too few for a large sheet
#else
precision mediump float;
#endif
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;
uniform sampler2D QMS_TexturePkmzAlpha;

vec4 picture(vec2 place)
{
    return vec4(texture2D(CC_Texture0, place).rgb, texture2D(QMS_TexturePkmzAlpha, place).a);
}

void main()
{
    vec4 color = picture(v_texCoord);
    gl_FragColor = vec4(mix(color.rgb, v_color.rgb * color.a, 0.25), color.a * v_color.a);
}
