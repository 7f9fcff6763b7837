/*
 * Puts the slide tool on a stage with its real layouts and textures, and checks which tool a world
 * point hits and what moves when the finger drags it. Each test gets its tool from show(), which
 * also runs the stage and saves a picture, so positions are read after the tool has settled.
 */
#include "Game/Objects/Popups/SlideTool.h"

#include "Engine/Files/Files.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Farm/Map/NodeByTag.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using engine::Point;

namespace
{
struct SlideToolTest : testing::Test
{
    SlideToolTest()
    {
        // The sheet below is given by bare file name, so the search paths have to be there before
        // it is loaded.
        engine::Files::addSearchPath("images");
        engine::Files::addSearchPath("layouts");
        services->getGraphicsContext()->init();
        services->getTextureManager()->loadTextureSheet("general.plist");
    }
    engine::Ref<SlideTool> show(SlideState state, int seed = 0)
    {
        auto tool = engine::Ref<SlideTool>::adopt(new SlideTool(state, seed));
        tool->setPosition(569, 280);
        stage.add(tool);
        stage.run(20);
        stage.save("slide_tool_" + std::to_string(state));
        return tool;
    }

    GameServices services;
    Stage stage{{1138, 640}};
};
}

TEST_F(SlideToolTest, TheOtherFertilizerIsOneTapAway)
{
    const engine::Ref<SlideTool> tool = show(Slide_FertilizeNormal);
    tool->setFertDispLabel(Slide_FertilizeSuper, 1234, false);
    // A count of 1234 is shown as 999, the most the label displays.
    EXPECT_EQ(dynamic_cast<engine::Label*>(getNodeByTag(tool->getCCBNode(), 2311))->getString(), "999");
    const auto place = [](engine::Node* icon)
    {
        const engine::Size size = icon->getContentSize();
        // The point is measured from the icon's lower left corner, so half the size gives its
        // centre whatever the anchor.
        return icon->convertToWorldSpace({size.width / 2, size.height / 2});
    };
    const Point super = place(tool->getSuperFert());
    EXPECT_EQ(tool->getTouchedArea(super), Slide_FertilizeSuper);
    EXPECT_EQ(tool->getTouchedArea({10, 10}), Slide_None);

    // The icon in use follows the finger, and all else goes.
    tool->setTouchDownPosition({});
    tool->hideBack();
    tool->setIconPosition({30, 0});
    EXPECT_NEAR(place(tool->getSuperFert()).x - super.x, 30, 0.01);
    EXPECT_FALSE(tool->getNormalFert()->isVisible());
    EXPECT_TRUE(tool->getSuperFert()->isOnShow());
}

TEST_F(SlideToolTest, SickleAndSeedBagAreCarried)
{
    const engine::Ref<SlideTool> sickle = show(Slide_Harvest);
    EXPECT_EQ(sickle->getTouchedArea(sickle->getIconNode()->convertToWorldSpaceAR({})), Slide_Harvest);
    sickle->setIconPosition({100, 50});
    // The sickle has no second icon to leave behind: the tool itself takes the position.
    EXPECT_EQ(sickle->getPosition(), Point(100, 50));
    sickle->removeFromParent();
    const engine::Ref<SlideTool> bag = show(Slide_Plant, 4);
    EXPECT_EQ(bag->getTouchedArea(bag->getIconNode()->convertToWorldSpaceAR({})), Slide_Plant);
}
