// A picture with a line of light that crosses it.
precision mediump float;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;

uniform float time;

void main()
{
    vec4 color = v_color * texture2D(CC_Texture0, v_texCoord);
    float distance = abs(fract(time * 0.5) * 2.0 - v_texCoord.x - v_texCoord.y * 0.3);
    gl_FragColor = vec4(color.rgb + color.a * 0.6 * smoothstep(0.1, 0.0, distance), color.a);
}
