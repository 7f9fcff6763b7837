// A plain colour that becomes brighter with "time", from 0 to 1.
precision mediump float;
varying lowp vec4 v_color;
uniform float time;

void main()
{
    gl_FragColor = vec4(mix(v_color.rgb, vec3(v_color.a), 0.4 * clamp(time, 0.0, 1.0)), v_color.a);
}
