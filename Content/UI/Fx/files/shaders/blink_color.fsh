// A plain colour that comes and goes with the seconds in "time".
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float; // the time grows, and phones give mediump three digits
#else
precision mediump float;
#endif
varying lowp vec4 v_color;
uniform float time;

void main()
{
    gl_FragColor = v_color * (0.65 + 0.35 * sin(time * 4.0));
}
