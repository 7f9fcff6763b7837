/*
 * Compares the pixels that clipped pictures leave on a stage with letter paintings, whose first
 * row is the top one. The pictures stand by their lower left corner, so a letter matches one
 * point. One test varies the threshold and inversion of a single stencil; the other nests two
 * clippings while a texture with a clipping of its own is drawn in between.
 */
#include "Engine/Render/ClippingNode.h"

#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/Sprite.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
Sprite* picture(const Painting& rows, const Point& at = {})
{
    Sprite* sprite = Sprite::create(paintTexture(rows));
    sprite->setAnchorPoint({0, 0});
    sprite->setPosition(at);
    return sprite;
}

const Painting green = {"GGGG", "GGGG"};
}

TEST(ClippingNode, ShowsItsChildrenWhereTheStencilIsOpaqueEnough)
{
    Stage stage;
    ClippingNode* clipping = ClippingNode::create(picture({"Ww..", "Ww.."}));
    clipping->setPosition(10, 10);
    clipping->addChild(picture(green));
    stage.add(clipping);
    // Stands outside the stencil, so it goes missing if the clipping outlasts its node.
    stage.add(picture({"R"}, {20, 10}));

    const struct
    {
        float threshold;
        bool inverted;
        std::string row;
    } cases[] = {
        {0, false, "GG.."}, {0.05f, false, "GG.."}, {0.6f, false, "G..."}, {0, true, "..GG"}, {0.6f, true, ".GGG"}};
    // A threshold of 0.05 lets both W and w through; 0.6 keeps only the first column, and
    // inverting that shows the other three.
    for (const auto& each : cases)
    {
        clipping->setAlphaThreshold(each.threshold);
        clipping->setInverted(each.inverted);
        stage.run();
        EXPECT_EQ(seen(stage, 10, 10, 4, 2), (Painting{each.row, each.row}));
        EXPECT_EQ(seen(stage, 20, 10, 1, 1), Painting{"R"});
    }
    clipping->setStencil(nullptr);
    stage.run();
    EXPECT_EQ(seen(stage, 10, 10, 4, 2), green);
}

TEST(ClippingNode, NestsAndLeavesOtherTargetsAlone)
{
    /// Draws into a texture in the middle of the frame, clipping there too.
    struct Painter : Node
    {
        Ref<RenderTexture> target = RenderTexture::create(4, 2);
        void refresh() override
        {
            const Ref<ClippingNode> brush = ClippingNode::create(picture({"WWW.", "WWW."}));
            brush->addChild(picture({"YYYY", "YYYY"}));
            target->begin();
            brush->visit();
            target->end();
        }
    };

    Stage stage;
    ClippingNode* outer = ClippingNode::create(picture({"WW..", "WW.."}));
    ClippingNode* inner = ClippingNode::create(picture({"WWWW", "...."}));
    outer->setPosition(10, 10);
    outer->addChild(inner);
    inner->addChild(picture(green));
    const auto painter = Ref<Painter>::adopt(new Painter);
    inner->addChild(painter);
    // Starts in the row above the stencil, so none of it may show.
    outer->addChild(picture({"RRRR"}, {0, 2}));
    // Of its two blue pixels only the lower left one lies within the outer stencil; the inner
    // stencil must no longer cut it.
    outer->addChild(picture({"...B", "B..."}));
    stage.add(outer);
    // This is the centre of the 4 x 2 texture, whose lower left corner is then at 20, 10.
    painter->target->setPosition(22, 11);
    stage.add(painter->target);
    stage.run();
    // Outer leaves the two left columns and inner the upper row, so green shows only where both
    // are open.
    EXPECT_EQ(seen(stage, 10, 10, 4, 3), (Painting{"....", "GG..", "B..."}));
    EXPECT_EQ(seen(stage, 20, 10, 4, 2), (Painting{"YYY.", "YYY."}));
}
