/*
 * Checks which touches a tutorial's light mask lets through to what lies under it, and that both
 * intro cards answer their close button. The fixture starts a tutorial whose one command writes
 * the action of each message it gets into a shared string, and it registers itself as a touch
 * delegate that writes "below" there. One string thus tells what was announced and whether the
 * touch went on, in the order in which it happened.
 */
#include "Game/Guides/Tutorial/UI/LightMaskLayer.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"
#include "Game/Guides/Tutorial/TutorialCommand.h"
#include "Game/Guides/Tutorial/TutorialMessage.h"
#include "Game/Guides/Tutorial/TutorialService.h"
#include "Game/Guides/Tutorial/TutorialStep.h"
#include "Game/Guides/Tutorial/UI/TutorialIntroPanel.h"
#include "Tests/Support/PanelTest.h"

#include <gtest/gtest.h>

#include <string>

namespace
{
std::string heard;

struct Listener : TutorialCommand
{
    void doBroadcastCallback(const std::string& channel, engine::Object* message) override
    {
        heard += TutorialMessage::getAction(channel, message) + " ";
    }
};

class LightMaskTest : public PanelTest, public engine::TouchDelegate
{
protected:
    LightMaskTest()
    {
        // The step gets its listener and joins the service before the start, for a command hears
        // messages only while its tutorial runs.
        auto* const step = new TutorialStep;
        step->add(new Listener);
        TutorialService::sharedInstance()->add(step);
        TutorialService::start();
        engine::Director::instance()->getTouchDispatcher()->addTargetedDelegate(this, 0, false);
    }
    ~LightMaskTest() override
    {
        engine::Director::instance()->getTouchDispatcher()->removeDelegate(this);
        TutorialService::sharedInstance()->onAbort();
    }
    bool ccTouchBegan(engine::Touch*, engine::Event*) override
    {
        heard += "below ";
        // Refusing the touch means that no later move or end of it comes here; the note above is
        // all that is needed.
        return false;
    }
    std::string tap(const engine::Point& point)
    {
        // Emptied first, so that the answer holds the words of this one tap.
        heard.clear();
        stage.tap(point);
        return heard;
    }
};
}

TEST_F(LightMaskTest, LetsOnlyTouchesInItsRealHoleThrough)
{
    const engine::Ref<LightMaskLayer> mask = LightMaskLayer::create();
    mask->setup(400, 300, 100, true, 255, false);
    stage.add(mask);
    stage.run(2);
    stage.save("light-mask");
    EXPECT_EQ(tap({450, 300}), "real_hole_on_click below ");
    // The hole reaches from 300 to 500 at this height: 450 lies inside, 510 just outside.
    EXPECT_EQ(tap({510, 300}), "maskex_on_click ");

    mask->addRect({450, 300, 50, 50}, false);
    EXPECT_EQ(tap({450, 300}), "real_hole_on_click below ") << "the real one wins";
    mask->setup(400, 300, 100, false, 255, false);
    mask->addRect({450, 300, 50, 50}, false);
    // A fake hole and a fake rectangle are both announced, yet the touch counts as one on the mask
    // and "below" is missing.
    EXPECT_EQ(tap({450, 300}), "fake_hole_on_click fake_rect_on_click maskex_on_click ");

    constexpr float sameRadius = -1;
    mask->setup(400, 300, 100, true, 255, false);
    mask->moveHole(800, 300, sameRadius, 0.1f);
    stage.run(30);
    stage.save("light-mask-moved");
    EXPECT_EQ(tap({850, 300}), "real_hole_on_click below ");
    EXPECT_EQ(tap({400, 300}), "maskex_on_click ");
}

TEST_F(LightMaskTest, ACardSumsUpFourSteps)
{
    const auto show = [this](TutorialIntroPanel* panel, const char* picture)
    {
        ASSERT_TRUE(panel);
        stage.add(panel);
        stage.run(30);
        stage.save(picture);
        // The cross is measured from the middle of a stage of 1138 by 640, which gives (933, 546).
        const engine::Point closeButton(1138 / 2.f + 364, 640 / 2.f + 226);
        EXPECT_EQ(tap(closeButton), "intro ");
    };
    show(TutorialIntroPanel::createPlantIntroPanel(), "tutorial-card-crops");
    show(TutorialIntroPanel::createAnimalIntroPanel(), "tutorial-card-animals");
}
