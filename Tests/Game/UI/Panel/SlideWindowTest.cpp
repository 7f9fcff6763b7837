/*
 * Leafs through guide slides in a window and checks when its button answers. The window calls back
 * into Answers, which counts. Once the button was accepted, the window has to leave its parent.
 */
#include "Game/UI/Panel/SlideWindow.h"

#include "Engine/Base/Array.h"
#include "Engine/Scene/Scene.h"
#include "Tests/Support/PanelTest.h"

#include <gtest/gtest.h>

namespace
{
class SlideWindowTest : public PanelTest
{
protected:
    struct Answers : engine::Object
    {
        void confirm() { ++confirmed; }
        void tick(engine::Object*) { ++ticked; }
        int confirmed = 0;
        int ticked = 0;
    };

    const engine::Ref<Answers> answers = engine::Ref<Answers>::adopt(new Answers);
};
}

TEST_F(SlideWindowTest, CanBeConfirmedOnceAllSlidesWereSeen)
{
    const engine::Point confirm(569, 128);
    // Held here so that the window can still be asked for its parent after it has closed.
    const engine::Ref<SlideWindow> window =
        SlideWindow::create(SlideWindow::loadSlides("Guide_Surface.ccbi", {"Roads"}), false);
    ASSERT_TRUE(window);
    window->showConfirmBtn("OK", {answers.get(), &Answers::confirm}, false);
    window->showCheckbox("Don't show again", {answers.get(), &Answers::tick}, true, true);
    showSlideWindow(window, false);
    stage.run(5, 0.1f);
    stage.save("slides");
    // Only the first page was seen so far, so the button must not answer yet.
    stage.tap(confirm);
    EXPECT_EQ(answers->confirmed, 0);

    // Three drags to the left lead from page 1 to page 4, the last.
    for (int page = 1; page < 4; ++page)
    {
        stage.drag({800, 320}, {350, 320});
        stage.run(10, 0.1f);
    }
    stage.save("slides-end");
    EXPECT_TRUE(window->getPageByNum(4));
    EXPECT_FALSE(window->getPageByNum(5));
    stage.tap(confirm);
    // The second tap comes after the button was accepted and must not count again.
    stage.tap(confirm);
    stage.run(5, 0.1f);
    EXPECT_EQ(answers->confirmed, 1);
    EXPECT_FALSE(window->getParent());
}

TEST_F(SlideWindowTest, OneSlideNeedsNoPages)
{
    // The -1 picks no single slide, so four come back; the window is then given just the first.
    engine::Array* const slides = loadSingleSlideFromCCBI("Guide_Surface.ccbi", -1, "Roads");
    ASSERT_EQ(slides->count(), 4) << "none of them has a tag";
    const engine::Ref<SlideWindow> window = SlideWindow::create({static_cast<SlideData*>(slides->objectAtIndex(0))});
    window->showOkButton({answers.get(), &Answers::confirm});
    showSlideWindow(window, false);
    // There is no second page to drag to, and the button must still work afterwards.
    stage.drag({800, 320}, {350, 320});
    stage.run(10, 0.1f);
    stage.save("slides-one");
    stage.tap({569, 126});
    stage.run(5, 0.1f);
    EXPECT_EQ(answers->confirmed, 1);
    EXPECT_FALSE(window->getParent());
    EXPECT_FALSE(SlideWindow::create(SlideWindow::loadSlides("missing.ccbi", {}), false));
}
