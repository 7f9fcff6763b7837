// A picture cut out of paper: its shape with a lighter edge.
precision mediump float;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;

void main()
{
    vec4 color = texture2D(CC_Texture0, v_texCoord);
    gl_FragColor = v_color * vec4(mix(vec3(1.0), vec3(0.85), color.a) * color.a, color.a);
}
