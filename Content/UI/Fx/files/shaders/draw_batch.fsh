// Pictures as they are, from up to four textures.
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float; // phones give mediump three digits, too few for a large sheet
#else
precision mediump float;
#endif
varying lowp vec4 v_color;
varying vec2 v_texCoord;
varying mediump float v_texture;
uniform sampler2D CC_Texture0;
uniform sampler2D CC_Texture1;
uniform sampler2D CC_Texture2;
uniform sampler2D CC_Texture3;

// All corners of a picture have the same number, so neighbouring pixels take the same way.
lowp vec4 look(mediump float number)
{
    if (number < 1.5)
    {
        if (number < 0.5)
            return texture2D(CC_Texture0, v_texCoord);
        return texture2D(CC_Texture1, v_texCoord);
    }
    if (number < 2.5)
        return texture2D(CC_Texture2, v_texCoord);
    return texture2D(CC_Texture3, v_texCoord);
}

// From 4 on, the next texture has the alpha.
lowp vec4 picture()
{
    bool isAlphaApart = v_texture > 3.5;
    mediump float number = isAlphaApart ? v_texture - 4.0 : v_texture;
    lowp vec4 color = look(number);
    if (isAlphaApart)
    {
        lowp float alpha = look(number + 1.0).a;
        color = vec4(color.rgb * alpha, alpha);
    }
    return color;
}

void main()
{
    gl_FragColor = v_color * picture();
}
