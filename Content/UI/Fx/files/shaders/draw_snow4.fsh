// Snow on a picture, as thick as the value from 0 to 1.
precision mediump float;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;

uniform float f_snowValue;

void main()
{
    vec4 color = v_color * texture2D(CC_Texture0, v_texCoord);
    float light = dot(color.rgb, vec3(0.299, 0.587, 0.114));
    gl_FragColor = vec4(mix(color.rgb, vec3(color.a), f_snowValue * (0.6 + 0.4 * light)), color.a);
}
