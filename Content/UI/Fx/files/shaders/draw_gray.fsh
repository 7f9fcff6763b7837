// Without colour: for what can't be used.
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
    vec4 color = v_color * picture(v_texCoord);
    gl_FragColor = vec4(vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), color.a);
}
