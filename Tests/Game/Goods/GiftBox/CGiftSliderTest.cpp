/*
 * Drives a slider with a made-up finger and checks how positions become whole values. The fixture
 * owns the bar, the knob and the finger, each test builds its slider on them, and Owner counts
 * what the slider reports. A slide goes from slideBegin over slideMove to slideEnd, and its moves
 * count if it began on the knob.
 */
#include "Game/Goods/GiftBox/CGiftSlider.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Node.h"

#include <gtest/gtest.h>

namespace
{
class Owner : public CGiftSliderDelegate
{
public:
    void onSliderValueChanged() override { ++changes; }
    void onSlideEnd() override { ++ends; }
    int changes = 0;
    int ends = 0;
};

/// A bar from 100 to 320, on which the middle of the knob goes from 110 to 310.
class GiftSlider : public testing::Test
{
protected:
    GiftSlider()
    {
        bar->setAnchorPoint({0, 0.5f});
        bar->setContentSize({110, 10});
        bar->setScaleX(2);
        bar->setPosition(100, 50);
        knob->setContentSize({20, 20});
        knob->setPosition(0, 50);
    }

    engine::Touch* touch(float x)
    {
        // One finger serves all calls, so a later call also moves the touch that an earlier one
        // returned.
        finger->moveTo({x, 50});
        return finger;
    }

    const engine::Ref<engine::Sprite> bar = engine::Sprite::create();
    const engine::Ref<engine::Sprite> knob = engine::Sprite::create();
    const engine::Ref<engine::Touch> finger = engine::Ref<engine::Touch>::adopt(new engine::Touch);
    Owner owner;
};
}

TEST_F(GiftSlider, FollowsTheFingerThatGrabbedItsKnob)
{
    const engine::Ref<CGiftSlider> slider = CGiftSlider::create(3, 11, bar, knob, nullptr, nullptr, nullptr);
    ASSERT_TRUE(slider);
    slider->setDelegate(&owner);
    // Values start at 1, so 10 steps share the knob's way of 200: 110 + (3 - 1) * 20 = 150. The
    // bar is scaled to end at the middle of the knob, 50 from its left end.
    EXPECT_FLOAT_EQ(knob->getPositionX(), 150);
    EXPECT_FLOAT_EQ(bar->getScaleX(), 50.0f / 110);

    slider->slideBegin(touch(200));
    slider->slideMove(touch(250));
    EXPECT_EQ(slider->getValue(), 3) << "not the knob";

    slider->slideBegin(touch(155));
    slider->slideMove(touch(155));
    EXPECT_EQ(slider->getValue(), 3) << "a touch alone changes nothing";
    // The finger holds the knob 5 right of its middle, and values are rounded down: 314 puts the
    // middle at 309, which is 9.95 steps and gives 10, while 316 goes past the end at 310 and
    // gives 11.
    const struct
    {
        float x;
        int value;
    } moves[] = {{195, 5}, {314, 10}, {316, 11}, {900, 11}, {0, 1}};
    for (const auto& move : moves)
    {
        slider->slideMove(touch(move.x));
        EXPECT_EQ(slider->getValue(), move.value) << move.x;
    }
    slider->slideEnd(touch(0));
    slider->slideEnd(touch(0));
    EXPECT_EQ(owner.ends, 1);
}

TEST_F(GiftSlider, KeepsToItsRange)
{
    EXPECT_FALSE(CGiftSlider::create(4, 3, bar, knob, nullptr, nullptr, nullptr));
    EXPECT_FALSE(CGiftSlider::create(0, 3, bar, knob, nullptr, nullptr, nullptr));
    const engine::Ref<CGiftSlider> slider = CGiftSlider::create(5, 10, bar, knob, nullptr, nullptr, nullptr);
    slider->setDelegate(&owner);
    for (const int refused : {-1, 11})
        EXPECT_FALSE(slider->setValue(refused));
    EXPECT_EQ(owner.changes, 0);
    // A value of 1 is now below the minimum: it is accepted but raised to 3, unlike -1 and 11,
    // which are refused.
    slider->setMin(3);
    EXPECT_TRUE(slider->setValue(1));
    EXPECT_EQ(slider->getValue(), 3);

    slider->setMax(3);
    slider->slideBegin(touch(110));
    slider->slideMove(touch(300));
    EXPECT_EQ(slider->getValue(), 3) << "nothing to choose";
    // A maximum of 0 wins over the minimum of 3, so 0 stays 0.
    slider->setMax(0);
    EXPECT_TRUE(slider->setValue(0));
    EXPECT_EQ(slider->getValue(), 0);
}
