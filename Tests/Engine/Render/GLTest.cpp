/*
 * Checks drawing at the level of GL by running frames and reading pixels back. Covered are nested
 * clippings on targets of different pixel sizes, a reading taken between two sprites, the match of
 * surface and frame, the matrix stack and a blending that GL does not know. The matrix test needs
 * no stage; the others put nodes on one and look at the result after a run, or within it.
 */
#include "Engine/Render/GL.h"

#include "Engine/Render/Primitives.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/Renderer.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Tests/Engine/Render/Pictures.h"
#include "Tests/Support/Stage.h"

#include <GLES2/gl2.h>

using namespace engine;

namespace
{
/// Covers everything that two nested clippings leave open.
struct Clipped : Node
{
    void draw() override
    {
        Primitives::setColor(255, 255, 255, 255);
        gl::pushScissor({10, 10, 50, 50});
        // Meets the first clipping in x 30 to 60 and y 10 to 40, which is all that the big square
        // may fill.
        gl::pushScissor({30, 0, 100, 40});
        Primitives::solidRect({0, 0}, {100, 100});
        gl::popScissor();
        gl::popScissor();
        // Drawn after both pops, so this corner shows only if no clipping is left over.
        Primitives::solidRect({90, 90}, {100, 100});
    }
};
}

TEST(GL, NestedScissorsClipAtTheSamePointsOnEveryTarget)
{
    // Two pixels per point. The block below ends the stage before the factor goes back to 1, so
    // that it does not carry over to later tests.
    Director::instance()->setContentScaleFactor(2);
    {
        Stage stage({100, 100}, {300, 150});
        const Ref<Clipped> node = Ref<Clipped>::adopt(new Clipped);
        stage.add(node);
        stage.run();

        RenderTexture* const texture = RenderTexture::create(100, 100);
        texture->begin();
        node->visit();
        texture->end();
        const Ref<Image> image = Ref<Image>::adopt(texture->newImage(false));
        ASSERT_EQ(image->getWidth(), 200);

        const struct
        {
            int x, y;
            bool covered;
        } cases[] = {{45, 25, true},  {31, 11, true}, {59, 39, true},  {28, 25, false},
                     {62, 25, false}, {45, 8, false}, {45, 42, false}, {95, 95, true}};
        for (const auto& [x, y, covered] : cases)
        {
            const Color4B onScreen = stage.pixel(static_cast<float>(x), static_cast<float>(y));
            EXPECT_EQ(onScreen.r, covered ? 255 : 0) << x << ", " << y;
            // Rows start at the bottom here, 200 pixels of four bytes each: the point 45, 25 is
            // row 50, column 90, byte 40360.
            EXPECT_EQ(image->getPixels()[(y * 2 * 200 + x * 2) * 4], covered ? 255 : 0) << x << ", " << y;
        }
    }
    Director::instance()->setContentScaleFactor(1);
}

TEST(GL, ReadingInTheMiddleOfAFrameGivesWhatWasDrawnSoFar)
{
    struct Reader : Node
    {
        std::vector<uint8_t> seen;
        // Runs after the red sprite and before the green one, so a red sprite still waiting in a
        // batch has to be drawn before the pixels are read.
        void draw() override { seen = gl::readPixels(5, 5, 1, 1); }
    };
    Stage stage;
    const auto reader = Ref<Reader>::adopt(new Reader);
    stage.add(Sprite::create(pictures::texture(20, 20, {255, 0, 0, 255})));
    stage.add(reader);
    stage.add(Sprite::create(pictures::texture(20, 20, {0, 255, 0, 255})));
    stage.run();
    EXPECT_EQ(reader->seen, (std::vector<uint8_t>{255, 0, 0, 255}));
    EXPECT_EQ(stage.pixel(5, 5), Color4B(0, 255, 0, 255));
}

TEST(GL, TheSurfaceShowsTheFrameUprightAndOpaque)
{
    Stage stage({100, 100}, {480, 320});
    Sprite* const sprite = Sprite::create(pictures::texture(20, 20, {0, 0, 255, 100}));
    sprite->setAnchorPoint({0, 0});
    stage.add(sprite);
    stage.run();
    const std::vector<uint8_t> frame = gl::readPixels(0, 0, 480, 320);

    // While this target is on the stack, readPixels reads the surface and not the frame.
    Renderer::pushTarget({0, Rect(0, 0, 480, 320), {480, 320}});
    const std::vector<uint8_t> surface = gl::readPixels(0, 0, 480, 320);
    Renderer::popTarget();
    EXPECT_TRUE(surface == frame);
    // Blue at alpha 100 over black gives 100. Upside down, the blue would be at 95 instead.
    EXPECT_EQ(stage.pixel(5, 5), Color4B(0, 0, 100, 255));
    EXPECT_EQ(stage.pixel(5, 95), Color4B(0, 0, 0, 255));
}

TEST(GL, TheMatrixStackTurnsScalesAndMovesInOrder)
{
    gl::pushMatrix();
    gl::translate(10, 20, 0);
    gl::rotate(90, 0, 0, 1);
    gl::scale(2, 3, 1);
    // The last call acts first: 1, 1 is scaled to 2, 3, turned to -3, 2 and moved to 7, 22.
    const Vec3 corner = gl::modelView().apply({1, 1, 0});
    gl::popMatrix();
    EXPECT_NEAR(corner.x, 7, 1e-4);
    EXPECT_NEAR(corner.y, 22, 1e-4);
    EXPECT_EQ(gl::modelView(), Mat4());
}

TEST(GL, BlendingsThatNoCardKnowsDrawAsUsual)
{
    Stage stage;
    Sprite* const sprite = Sprite::create(pictures::texture(20, 20, {255, 0, 0, 255}));
    // A factor unknown to GL would raise an error if it were passed on.
    sprite->setBlendFunc({770, 12345});
    stage.add(sprite);
    stage.run();
    EXPECT_EQ(glGetError(), unsigned(GL_NO_ERROR));
    EXPECT_EQ(stage.pixel(5, 5), Color4B(255, 0, 0, 255));
}
