// A ring with a second picture running through it.
precision mediump float;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_TextureBase;
uniform sampler2D CC_TextureEffect;

void main()
{
    vec4 base = texture2D(CC_TextureBase, v_texCoord);
    gl_FragColor = v_color * (base + texture2D(CC_TextureEffect, v_texCoord) * base.a);
}
