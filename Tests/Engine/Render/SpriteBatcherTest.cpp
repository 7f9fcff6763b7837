/*
 * Checks that sprites gathered into one draw call look just as they would when drawn singly. The
 * count of draw calls tells whether they were gathered, and the pixels tell whether order,
 * positions and shader uniforms survived it. Two helper nodes bring about the awkward cases: one
 * flushes after itself on demand, the other changes a uniform while earlier sprites may still be
 * waiting.
 */
#include "Engine/Render/SpriteBatcher.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Tests/Engine/Render/Pictures.h"
#include "Tests/Support/Stage.h"

using namespace engine;

namespace
{
/// A sprite that can be drawn apart from its neighbours.
struct Dot : Sprite
{
    static inline bool alone = false;

    void draw() override
    {
        Sprite::draw();
        if (alone)
            SpriteBatcher::instance()->flush();
    }
};

/// Tells its program a number, and below it stands a sprite that shows it as a colour.
struct Numbered : Node
{
    ShaderProgram* program;
    float number;

    Numbered(ShaderProgram* program_, float number_, Texture* texture) : program(program_), number(number_)
    {
        Sprite* const sprite = Sprite::create(texture);
        sprite->setShaderProgram(program);
        addChild(sprite);
    }
    // Runs before the child is drawn, so the child shows this number. With two such nodes, the
    // second call comes while the first sprite may still be pending.
    void draw() override { program->setUniform(program->uniformLocation("u_number"), number); }
};

constexpr char vertexSource[] = R"(
attribute vec4 a_position;
uniform mat4 CC_MVPMatrix;
void main() { gl_Position = CC_MVPMatrix * a_position; })";

// Puts the lowest byte of the number in red, the next in green and the third in blue. It needs
// highp, since mediump need not hold numbers as large as 70000.
constexpr char numberSource[] = R"(
precision highp float;
uniform float u_number;
void main()
{
    vec3 bytes = floor(vec3(u_number, u_number / 256.0, u_number / 65536.0));
    gl_FragColor = vec4(mod(bytes, 256.0) / 255.0, 1.0);
})";
}

TEST(SpriteBatcher, SpritesOfOneTextureAtAnyDepthAreOneDrawCall)
{
    Stage stage;
    Texture* const texture = pictures::texture(4, 4, {255, 255, 255, 255});
    Node* parent = stage.scene();
    for (int i = 0; i < 10000; ++i)
    {
        const Ref<Dot> dot = Ref<Dot>::adopt(new Dot);
        dot->initWithTexture(texture);
        dot->setPosition({static_cast<float>(i * 37 % 97) - 40, static_cast<float>(i * 53 % 89) - 30});
        dot->setRotation(static_cast<float>(i));
        dot->setColor({static_cast<uint8_t>(i), static_cast<uint8_t>(i * 7), static_cast<uint8_t>(i * 13)});
        dot->setOpacity(static_cast<uint8_t>(i % 200 + 55));
        // Goes from -2 to 2, so that some children are drawn below their parent.
        parent->addChild(dot, i % 5 - 2);
        // Makes chains of ten, a dot being the child of the one before, and starts again at the
        // scene after the tenth.
        parent = i % 10 == 9 ? static_cast<Node*>(stage.scene()) : dot.get();
    }
    stage.run();
    EXPECT_EQ(g_uNumberOfDraws, 1u);
    const std::vector<uint8_t> together = gl::readPixels(0, 0, 480, 320);
    // Two empty frames would also be equal, so something must show here.
    EXPECT_NE(stage.pixel(30, 30), Color4B(0, 0, 0, 255));

    // Overlapping translucent dots look different in another order, so equal pixels mean that the
    // batch kept it.
    Dot::alone = true;
    stage.run();
    Dot::alone = false;
    EXPECT_EQ(g_uNumberOfDraws, 10000u);
    EXPECT_TRUE(gl::readPixels(0, 0, 480, 320) == together);
}

TEST(SpriteBatcher, PendingSpritesKeepTheUniformsThatTheyWereDrawnUnder)
{
    Stage stage;
    Texture* const texture = pictures::texture(10, 10, {255, 255, 255, 255});
    ShaderProgram* const program = ShaderProgram::createWithByteArrays(vertexSource, numberSource);
    // 70000 is 112 + 17 * 256 + 1 * 65536, so its sprite comes out as 112, 17, 1. If the batch
    // used the last number for both, the first sprite would have that colour too.
    for (const int number : {1, 70000})
    {
        const Ref<Node> node = Ref<Node>::adopt(new Numbered(program, static_cast<float>(number), texture));
        node->setPosition({number == 1 ? 20.0f : 60.0f, 20});
        stage.add(node);
    }
    stage.run();
    EXPECT_EQ(stage.pixel(20, 20), Color4B(1, 0, 0, 255));
    EXPECT_EQ(stage.pixel(60, 20), Color4B(70000 % 256, 70000 / 256 % 256, 1, 255));
}

TEST(SpriteBatcher, ASpriteVisitedByHandShowsEachTime)
{
    struct Stamp : Node
    {
        Ref<Sprite> sprite;
        void draw() override
        {
            for (const float x : {20.0f, 40.0f, 60.0f})
            {
                // Moves the same sprite between visits, so its position must be taken at the visit
                // and not when the batch is drawn.
                sprite->setPosition({x, 10});
                sprite->visit();
            }
        }
    };
    Stage stage;
    const Ref<Stamp> stamp = Ref<Stamp>::adopt(new Stamp);
    stamp->sprite = Sprite::create(pictures::texture(4, 4, {255, 0, 0, 255}));
    stamp->setPosition({100, 0});
    stage.add(stamp);
    stage.run();
    for (const float x : {120.0f, 140.0f, 160.0f})
        EXPECT_EQ(stage.pixel(x, 10), Color4B(255, 0, 0, 255)) << x;
    EXPECT_EQ(stage.pixel(130, 10), Color4B(0, 0, 0, 255));
    EXPECT_EQ(g_uNumberOfDraws, 1u);
}

TEST(SpriteBatcher, AFaultyProgramDrawsAsTheStandardOne)
{
    Stage stage;
    Sprite* const sprite = Sprite::create(pictures::texture(4, 4, {0, 255, 0, 255}));
    // The fragment source does not compile, yet the sprite must show in its own green.
    sprite->setShaderProgram(ShaderProgram::createWithByteArrays(vertexSource, "no program"));
    sprite->setPosition({10, 10});
    stage.add(sprite);
    stage.run();
    EXPECT_EQ(stage.pixel(10, 10), Color4B(0, 255, 0, 255));
}
