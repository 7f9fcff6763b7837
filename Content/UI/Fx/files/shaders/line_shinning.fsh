// A picture with a line of light that crosses it.
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float; // phones give mediump three digits, too few for a large sheet
#else
precision mediump float;
#endif
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;
uniform sampler2D QMS_TexturePkmzAlpha;

uniform float offset;  // of the line: it has crossed the picture after a tenth of its width
uniform float width;   // of the line, in 20 points
uniform float factor;  // how much the line brightens
uniform vec4 color;
uniform vec2 picture;  // its left end in the texture, and how many points the texture is wide

void main()
{
    vec4 shown = v_color * vec4(texture2D(CC_Texture0, v_texCoord).rgb, texture2D(QMS_TexturePkmzAlpha, v_texCoord).a);
    float distance = abs((v_texCoord.x - picture.x) * picture.y - offset * 10.0);
    float light = (1.0 - smoothstep(0.0, width * 20.0, distance)) * color.a * factor;
    gl_FragColor = vec4(shown.rgb + color.rgb * shown.a * light, shown.a);
}
