// A plain colour that comes and goes with the seconds in "time".
precision mediump float;
varying lowp vec4 v_color;
uniform float time;

void main()
{
    gl_FragColor = v_color * (0.65 + 0.35 * sin(time * 4.0));
}
