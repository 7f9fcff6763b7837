// A picture cut out of paper: its shape alone, in the sprite's colour as it shines through.
precision mediump float;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;

const vec3 paper = vec3(0.93, 0.84, 0.66);

void main()
{
    float shape = texture2D(CC_Texture0, v_texCoord).a;
    gl_FragColor = vec4(mix(paper * v_color.a, v_color.rgb, 0.4), v_color.a) * shape;
}
