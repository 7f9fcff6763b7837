/*
 * Sends touches and frames to a scroll view of 100 x 200 points over content 1000 high, then
 * checks where the content stands and which calls the delegate got. The fixture starts at an
 * offset of -500; the bounds are 0 and 200 - 1000 = -800. A moving finger shifts the content at
 * once, while glides, bounces and animated scrolls need frames, so tests call settle() before they
 * look at the resting place. The delegate's react hook lets a test step in during a call, to move
 * the view or destroy it.
 */
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/GL.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Scene.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

#include <functional>

using namespace engine;

namespace
{
/// Writes down the calls, several scrolls in a row as one.
class Owner : public Object, public ScrollViewDelegate
{
public:
    std::string log;
    std::function<void(const std::string& call)> react;

    // A row of scroll calls counts once, so the expected logs don't depend on how many frames a
    // scroll takes. React, too, hears just the first of a row.
    void scrollViewDidScroll(ScrollView*) override
    {
        if (!log.ends_with("scroll "))
            hear("scroll");
    }
    void scrollViewTouchBegan(const Point&) override { hear("began"); }
    void scrollViewTouchEnd(const Point&) override { hear("end"); }
    void scrollViewDidEndMoving(ScrollView*) override { hear("moved"); }
    void scrollViewAnimatedScrollEnd(ScrollView*) override { hear("animated"); }

    std::string takeLog() { return std::exchange(log, {}); }

private:
    void hear(const std::string& call)
    {
        // Logged before react runs, since react may set off further calls, which have to stand
        // after this one.
        log += call + " ";
        if (react)
            react(call);
    }
};

class ScrollViewTest : public testing::Test
{
protected:
    ScrollViewTest()
    {
        view->setContentSize({100, 1000});
        view->setContentOffset({0, -500});
        stage.add(view);
        // The delegate is set after these frames, so what the setup sets off stays out of the log.
        stage.run(2);
        view->setDelegate(owner);
    }

    /// Until every scroll has ended.
    void settle() { stage.run(20, 0.1f); }

    Stage stage;
    Ref<ScrollView> view = ScrollView::create({100, 200});
    Ref<Owner> owner = Ref<Owner>::adopt(new Owner);
};
}

TEST_F(ScrollViewTest, ContentFollowsTheFingerByItsWholeWay)
{
    stage.touchBegin({50, 50});
    // 9 points are still a tap. At 65 the finger has gone 15, and all 15 count: -500 + 15 = -485.
    // The 40 points sideways set the X flag, but the content stays at x 0.
    stage.touchMove({50, 59});
    EXPECT_EQ(view->getContentOffset(), Point(0, -500)) << "a tap";
    EXPECT_FALSE(view->isScrollYMoved());
    stage.touchMove({90, 65});
    EXPECT_EQ(view->getContentOffset(), Point(0, -485)) << "along its direction only";
    EXPECT_TRUE(view->isScrollYMoved());
    EXPECT_TRUE(view->isScrollXMoved());
    stage.touchEnd({90, 65});
    EXPECT_TRUE(view->isScrollYMoved()) << "presses ask after the end";

    settle();
    // A new touch clears both flags; the end of the last one did not.
    stage.touchBegin({50, 50});
    EXPECT_FALSE(view->isScrollYMoved() || view->isScrollXMoved());
    stage.touchEnd({50, 50});

    // A locked view still tells of the touch, but neither scrolls nor reports an end of moving.
    view->setIsLocked(true);
    const Point offset = view->getContentOffset();
    owner->log.clear();
    stage.drag({50, 50}, {50, 150});
    EXPECT_EQ(view->getContentOffset(), offset);
    EXPECT_EQ(owner->takeLog(), "began end ");
}

TEST_F(ScrollViewTest, ContentBouncesAndComesToRestInItsBounds)
{
    view->setContentOffset({7, -10});
    // The finger would take the offset to -10 + 180 = 170, but the pull stops at 200 / 5 = 40.
    stage.touchBegin({50, 10});
    stage.touchMove({50, 190});
    EXPECT_EQ(view->getContentOffset(), Point(7, 40)) << "a fifth of the view beyond the bound";
    stage.touchEnd({50, 190});
    settle();
    EXPECT_EQ(view->getContentOffset(), Point(7, 0));

    view->setBounceable(false);
    stage.touchBegin({50, 10});
    stage.touchMove({50, 190});
    EXPECT_EQ(view->getContentOffset(), Point(7, 0));
    stage.touchEnd({50, 190});

    // What fits rests at the top.
    view->setBounceable(true);
    // Content of 50 in a view of 200 reaches the view's top at an offset of 200 - 50 = 150.
    view->setContentSize({100, 50});
    stage.drag({50, 150}, {50, 50});
    settle();
    EXPECT_EQ(view->getContentOffset(), Point(7, 150));
}

TEST_F(ScrollViewTest, AFlickBetweenTwoFramesSendsTheContentOn)
{
    // No frame passes between these touches, so the glide can't get its speed from frames. The
    // finger accounts for -500 + 100 = -400; getting past -300 takes a glide of over 100 more.
    stage.touchBegin({50, 50});
    stage.touchMove({50, 150});
    stage.touchEnd({50, 150});
    EXPECT_EQ(view->getContentOffset(), Point(0, -400));
    stage.run(5, 0.1f);
    EXPECT_GT(view->getContentOffset().y, -300);
}

TEST_F(ScrollViewTest, ContentPulledBeyondItsBoundsGoesBackWhateverEndsTheTouch)
{
    view->setContentOffset({0, 0});
    settle();
    stage.touchBegin({50, 50});
    // This pulls 30 points past the bound at 0. Touch is then switched off without an end from the
    // finger, and the content must still go back.
    stage.touchMove({50, 80});
    EXPECT_GT(view->getContentOffset().y, 20);
    view->setTouchEnabled(false);
    settle();
    EXPECT_EQ(view->getContentOffset(), Point());
}

TEST_F(ScrollViewTest, ASlideEndsInTheContentAlsoWhenThatShrinksMeanwhile)
{
    view->setContentOffset({0, -100});
    // The slide is one frame old when the lower bound moves from -800 to 200 - 500 = -300, so its
    // goal has to move too.
    view->setContentOffset({0, -800}, true);
    stage.run();
    view->setContentSize({100, 500});
    settle();
    EXPECT_EQ(view->getContentOffset(), Point(0, -300));

    // This goal lies 50 beyond the bound of -300. With content of 400 the bound is -200, and the
    // same 50 beyond it gives -250.
    view->setContentOffset({0, -350}, true);
    stage.run();
    view->setContentSize({100, 400});
    settle();
    EXPECT_EQ(view->getContentOffset(), Point(0, -250)) << "code may send it beyond, but no further than it meant";
}

TEST_F(ScrollViewTest, EachScrollGetsOneEndCall)
{
    // The cases share one view and run in order: "reached already" needs the -400 that "animated"
    // leaves, and the locking case comes last because nothing unlocks the view again. Scrolls by
    // finger end with moved, those by code with animated.
    const struct
    {
        const char* name;
        std::function<void()> act;
        const char* calls;
    } cases[] = {
        {"tap",
         [this] {
             stage.tap({50, 50});
         },
         "began end "},
        {"drag",
         [this] {
             stage.drag({50, 50}, {50, 150});
         },
         "began scroll end scroll moved "},
        {"offset",
         [this] {
             view->setContentOffset({0, -300});
         },
         "scroll animated "},
        {"the same offset", [this] { view->setContentOffset(view->getContentOffset()); }, "animated "},
        {"animated",
         [this] {
             view->setContentOffset({0, -400}, true);
         },
         "scroll animated "},
        {"reached already",
         [this] {
             view->setContentOffset({0, -400}, true);
         },
         "animated "},
        {"a glide caught",
         [this]
         {
             stage.drag({50, 50}, {50, 150});
             // Leaves out the drag's own calls. The scroll that follows is the glide, and the tap
             // that stops it brings its one moved.
             owner->log.clear();
             stage.run(2);
             stage.tap({50, 50});
         },
         "scroll began end moved "},
        {"a list that was closed on its way",
         [this]
         {
             stage.drag({50, 50}, {50, 150});
             owner->log.clear();
             // The removal cuts the glide off, yet the drag still gets its moved, and just once.
             view->removeFromParent();
             stage.add(view);
         },
         "scroll moved "},
        {"a locked view can't be caught",
         [this]
         {
             view->setIsLocked(true);
             view->setContentOffset({0, -300}, true);
             stage.run(2);
             stage.tap({50, 50});
         },
         "scroll began end scroll animated "},
    };
    for (const auto& test : cases)
    {
        test.act();
        settle();
        EXPECT_EQ(owner->takeLog(), test.calls) << test.name;
    }
}

TEST_F(ScrollViewTest, AnOffsetSetAtTheEndOfATouchReplacesTheGlide)
{
    // This runs inside the end call. The glide is given up for the new scroll, so the log closes
    // with animated and has no moved.
    owner->react = [this](const std::string& call)
    {
        if (call == "end")
            view->setContentOffset({0, -100}, true);
    };
    stage.drag({50, 50}, {50, 150});
    settle();
    EXPECT_EQ(view->getContentOffset(), Point(0, -100));
    EXPECT_EQ(owner->takeLog(), "began scroll end scroll animated ");
}

TEST_F(ScrollViewTest, ADragDropsThePressBelowItAndTheNextTapActs)
{
    struct Button : MenuItem
    {
        int presses = 0;
        void activate() override { ++presses; }
    };
    const Ref<Button> button = Ref<Button>::adopt(new Button);
    // As large as the content, so the touches below land on the button and the view has to decide
    // whether they press it.
    button->setContentSize({100, 1000});
    Menu* const menu = Menu::create();
    menu->setPosition({50, 500});
    menu->addChild(button);
    view->addChild(menu);
    stage.run();

    stage.drag({50, 50}, {50, 90});
    EXPECT_EQ(button->presses, 0);
    EXPECT_TRUE(view->isScrollYMoved()) << "until the next touch";
    settle();
    stage.tap({50, 50});
    EXPECT_EQ(button->presses, 1);

    // The first tap comes 2 frames into the glide and is used up by stopping it; the one after it
    // presses.
    stage.drag({50, 50}, {50, 150});
    stage.run(2);
    stage.tap({50, 50});
    EXPECT_EQ(button->presses, 1) << "it only stops the glide";
    stage.tap({50, 50});
    EXPECT_EQ(button->presses, 2);
}

TEST_F(ScrollViewTest, TwoFingersZoomAroundThePointBetweenThem)
{
    view->setMaxScale(2);
    const Point centre(50, 100);
    const Point inContent = view->getContainer()->convertToNodeSpace(centre);
    // The fingers go from 20 apart to 40, a scale of 2. At 110 apart the scale would be 5.5, but
    // the maximum holds it at 2.
    stage.touchBegin({50, 90}, 0);
    stage.touchBegin({50, 110}, 1);
    stage.touchMove({50, 80}, 0);
    stage.touchMove({50, 120}, 1);
    EXPECT_FLOAT_EQ(view->getContainer()->getScale(), 2);
    // The content point noted before the zoom has to stay near its place on screen. The fingers
    // move one after the other, so their middle shifts to 95 in between; hence the 10 points of
    // leeway.
    EXPECT_NEAR(view->getContainer()->convertToWorldSpace(inContent).distance(centre), 0, 10);
    stage.touchMove({50, 10}, 0);
    EXPECT_FLOAT_EQ(view->getContainer()->getScale(), 2);
    stage.touchEnd({50, 10}, 0);
    stage.touchEnd({50, 120}, 1);
}

TEST_F(ScrollViewTest, ItsCallsMayDestroyIt)
{
    for (const std::string when : {"began", "scroll", "end", "moved"})
    {
        Ref<ScrollView> doomed = ScrollView::create({100, 200});
        doomed->setContentSize({100, 1000});
        doomed->setDelegate(owner);
        // Beside the fixture's view, which covers x 0 to 100, so that the drag reaches this one.
        doomed->setPosition({200, 0});
        stage.add(doomed);
        stage.run();
        // Drops the scene's and the test's references in the middle of the call. The check of
        // doomed keeps later calls from using it once it is null.
        owner->react = [&](const std::string& call)
        {
            if (call != when || !doomed)
                return;
            doomed->removeFromParent();
            doomed = nullptr;
        };
        stage.drag({250, 150}, {250, 50});
        settle();
        EXPECT_EQ(doomed.get(), nullptr) << when;
    }
}

TEST_F(ScrollViewTest, ShowsItsContentWithinItsBoundsOnly)
{
    // Larger than the view, which will cover x 20 to 120 and y 20 to 220: the pixel at x 150 is
    // beside it and the one at y 230 above it.
    ColorLayer* const color = ColorLayer::create({255, 0, 0, 255}, 480, 1000);
    color->setTag(5);
    view->addChild(color);
    EXPECT_EQ(view->childByTag(5), color);
    view->setPosition({20, 20});
    stage.run();
    EXPECT_EQ(stage.pixel(60, 100).r, 255);
    EXPECT_EQ(stage.pixel(150, 100).r, 0);
    EXPECT_EQ(stage.pixel(60, 230).r, 0);

    view->setupIndicators(true, {0, 255, 0, 255});
    stage.run();
    EXPECT_EQ(stage.pixel(118, 120).g, 255) << "halfway through the content";
    EXPECT_EQ(stage.pixel(118, 25).g, 0);
}
