// A picture that becomes brighter with "time", from 0 to 1.
precision mediump float;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;

uniform float time;

void main()
{
    vec4 color = v_color * texture2D(CC_Texture0, v_texCoord);
    gl_FragColor = vec4(mix(color.rgb, vec3(color.a), 0.4 * clamp(time, 0.0, 1.0)), color.a);
}
