/*
 * Puts figures, a tray's highlight and a menu button on the green stage and runs frames to see how
 * they look or move. The figures are mainly judged by eye from a saved picture, the others by
 * their scale or by a pixel. Each test builds its own nodes, and the fixture has already loaded
 * the effects' resources.
 */
#include "Game/Objects/Machines/MachineOutputEffect.h"
#include "Game/UI/Animation/CAnimatedMenuItem.h"
#include "Tests/Game/UI/Fx/EffectsTest.h"

using CharactersTest = EffectsTest;

TEST_F(CharactersTest, StandInTheirPlaces)
{
    engine::Node* const people[] = {FX::createBoyJump(),
                                    FX::createBoyAnimationV2(true),
                                    FX::createBoyAnimation(),
                                    FX::createGirlAnimation(),
                                    FX::createDad1(),
                                    FX::createGrandPa0(),
                                    FX::createMom0(),
                                    FX::createGrandmaAnimation(),
                                    FX::createBoyAnimationV0(true),
                                    FX::createGirl(),
                                    FX::createBeeAnimation(0),
                                    FX::createBeeAnimation(3)};
    for (int i = 0; engine::Node* const person : people)
    {
        ASSERT_TRUE(person) << i;
        // Four figures go to a row: i = 5 is column 1 of row 1 and stands at (430, 320). The row
        // needs the integer division, so the cast has to come after it.
        person->setPosition(static_cast<float>(i % 4) * 270 + 160, static_cast<float>(i / 4) * 210 + 110);
        stage.add(person);
        ++i;
    }
    stage.run(15);
    stage.save("fx-characters");
}

TEST_F(CharactersTest, TheHighlightOfATrayShinesWhileItIsShown)
{
    engine::Node* const mirrored = engine::Node::create();
    mirrored->setScaleX(-1);
    mirrored->setPosition(300, 300);
    stage.add(mirrored);
    MachineOutputEffect* const shine = MachineOutputEffect::create();
    ASSERT_TRUE(shine);
    EXPECT_FALSE(shine->isVisible());
    mirrored->addChild(shine);
    shine->addjustScale({});
    // The parent's scale of -1 times the child's own -1 gives 1, so the shine isn't flipped.
    EXPECT_EQ(shine->getScaleX(), -1) << "upright on a mirrored machine";
    shine->setVisible(true);
    // Taken before the frames run, as the colour to compare with.
    const engine::Color4B grass = stage.pixel(300, 300);
    stage.run(400);
    EXPECT_FALSE(stage.pixel(300, 300) == grass) << "it goes on after the first round";
}

TEST_F(CharactersTest, AButtonPulsesUntilItIsPressed)
{
    CAnimatedMenuItem* const button =
        CAnimatedMenuItem::create(engine::Sprite::createWithFrameName("icon_coins.png"), nullptr, {});
    stage.add(button);
    button->setOriginalScale(0.5f);
    stage.run(24);
    // The pulse goes a tenth above the base: 0.5 gives 0.55 at its top, which the 24 frames are
    // counted to meet. While pressed, the button rests a tenth below, at 0.45.
    EXPECT_NEAR(button->getScale(), 0.55f, 0.001f);
    button->selected();
    stage.run(60);
    EXPECT_NEAR(button->getScale(), 0.45f, 0.001f);
    button->unselected();
    stage.run(24);
    EXPECT_NEAR(button->getScale(), 0.55f, 0.001f);
    button->setEnabled(false);
    stage.run(30);
    // Exact, since a disabled button has to be back at its base scale and not just near it.
    EXPECT_EQ(button->getScale(), 0.5f);
}
