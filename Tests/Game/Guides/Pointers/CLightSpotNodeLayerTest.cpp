/*
 * Tests the pointers that lead a player to a button: the light around it, the hand that flies in
 * and the hand that merely points. The fixture puts a single button on the stage and counts its
 * presses as well as the signals of a light layer that closes. The tests lay a pointer over it,
 * run some frames and send touches, to see whether the button, the pointer or both react.
 */
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Guides/Pointers/CArrowGuideLayer.h"
#include "Game/Guides/Pointers/CHandPointToLayer.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Tests/Support/PanelTest.h"

#include <gtest/gtest.h>

namespace
{
class GuideTest : public PanelTest, public engine::has_slots
{
protected:
    GuideTest()
    {
        services->getEventCenter()->sigLightLayerClosed.connect(this, &GuideTest::onClosed);
        engine::Menu* const menu = engine::Menu::create();
        // With the menu at the origin, the button's position is also the place on the stage that
        // the tests touch.
        menu->setPosition(0, 0);
        stage.add(menu);
        const auto picture = [this]
        { return services->getTextureManager()->spriteWithFrameNameSafe("button_green2.png"); };
        // picture() is called twice, which gives the normal and the pressed state a sprite each.
        item = engine::MenuItemSprite::create(picture(), picture(), nullptr, {this, &GuideTest::onPressed});
        item->setPosition(button);
        menu->addChild(item);
    }
    void onPressed(engine::Object*) { ++presses; }
    void onClosed(engine::Node*) { ++closed; }

    const engine::Point button{500, 300};
    const engine::Point beside{900, 500};
    engine::MenuItemSprite* item = nullptr;
    int presses = 0;
    int closed = 0;
};
}

// A drag that starts on the button but ends beside it closes the light without a press, and so
// does a tap on a disabled button. A tap beside it closes the light only with clickToRemove. A
// blocked light stays and lets nothing through.
TEST_F(GuideTest, OnlyATapOnTheLitButtonReachesIt)
{
    const struct
    {
        engine::Point from;
        engine::Point to;
        bool enabled;
        bool clickToRemove;
        bool blocked;
        int presses;
        bool goes;
    } cases[] = {{button, button, true, false, false, 1, true},   {button, beside, true, false, false, 0, true},
                 {beside, beside, true, true, false, 0, true},    {beside, beside, true, false, false, 0, false},
                 {button, button, false, false, false, 0, true}, {button, button, true, true, true, 0, false}};
    for (const auto& each : cases)
    {
        presses = closed = 0;
        item->setEnabled(each.enabled);
        // The reference keeps the layer alive after it has closed itself, so the removal at the
        // end of the loop still has an object to work on.
        const engine::Ref<CLightSpotNodeLayer> guide = CLightSpotNodeLayer::create(item, true, each.blocked);
        guide->setClickToRemove(each.clickToRemove);
        stage.add(guide);
        stage.run(4, 0.1f);
        stage.save("guide-light");
        stage.drag(each.from, each.to);
        EXPECT_EQ(presses, each.presses) << &each - cases;
        // The count is compared with a bool, so a signal sent twice would fail as well.
        EXPECT_EQ(closed, each.goes) << &each - cases;
        // Also after a drag that ended elsewhere, the button must not stay pressed down.
        EXPECT_FALSE(item->isSelected());
        guide->removeFromParent();
    }
}

TEST_F(GuideTest, TheHandFliesInAndNodsAtTheTargetsCorner)
{
    const engine::Ref<CArrowGuideLayer> guide = CArrowGuideLayer::create(item, false, 1);
    stage.add(guide);
    stage.run(50);
    // The hand is hidden for the first 50 frames. After 11 more it is still on its way, right of
    // the button.
    EXPECT_FALSE(guide->getArrowNode()->isVisible());
    stage.run(11);
    EXPECT_LT(guide->getArrowNode()->getPosition().distance({569, 320}), 20);
    stage.run(36);
    stage.save("guide-arrow");
    const engine::Size size = item->getContentSize();
    // Half the diagonal reaches from the centre to a corner, and the hand rests a little beyond
    // it. A button of 60 by 80 has a diagonal of 100, so the distance would be 50 + 20 = 70 where
    // the scale is 1. The tolerance of 4 leaves room for the nodding.
    EXPECT_NEAR(guide->getArrowNode()->getPosition().distance(button),
                std::hypot(size.width, size.height) / 2 + services->getGraphicsContext()->adjustedScale(20), 4);

    EXPECT_TRUE(guide->respondToBackBtn());
    // The same tip can't be had twice at once. That it is refused here shows that the back key has
    // already brought it up.
    EXPECT_FALSE(TipUiUtils::getTip("The back key rests for a moment.")) << "it shows already";
    EXPECT_TRUE(guide->getParent());
}

TEST_F(GuideTest, TheHandStaysOnTheScreen)
{
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // Near the far corner there is no room beyond the button, so the hand has to come from the
    // side of the smaller coordinates.
    item->setPosition(window.width - 20, window.height - 20);
    const engine::Ref<CLightSpotNodeLayer> guide = CLightSpotNodeLayer::create(item);
    stage.add(guide);
    stage.run(1);
    const engine::Point hand = guide->getArrowNode()->getPosition();
    EXPECT_LT(hand.x, item->getPositionX());
    EXPECT_LT(hand.y, item->getPositionY());
}

TEST_F(GuideTest, APointingHandLeavesTouchesToOthersAndGoes)
{
    const engine::Ref<CHandPointToLayer> guide = CHandPointToLayer::create(button);
    stage.add(guide);
    stage.tap(button);
    EXPECT_TRUE(guide->getParent()) << "the hand isn't there yet";
    stage.run(10);
    stage.save("guide-hand");
    stage.tap(button);
    EXPECT_FALSE(guide->getParent());
    // Both taps reached the button, the one before the hand came and the one that sent it away.
    EXPECT_EQ(presses, 2);
}
