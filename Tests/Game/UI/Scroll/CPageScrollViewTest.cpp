/*
 * Tests a view that scrolls sideways and comes to rest on whole pages. The fixture builds five
 * pages, and the tests turn them with slow drags, a fling, buttons or calls. Afterwards they
 * compare the current page, the content offset and the calls to the page delegate. A turn is
 * animated, so frames have to run before the offset can be trusted to lie on a page.
 */
#include "Game/UI/Scroll/CPageScrollView.h"

#include "Engine/Files/Files.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/UI/Scroll/CPageIndicator.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

namespace
{
// A page is as wide as the view, so page n rests at an offset of -400 * n.
constexpr float width = 400;
constexpr int pageCount = 5;
// Frames enough for a page to finish turning.
constexpr int restingFrames = 70;

class PageListener : public CPageViewDelegate
{
public:
    void pageViewFlipOver(CPageScrollView*) override { ++calls; }
    int calls = 0;
};

class PageScrollView : public testing::Test
{
protected:
    PageScrollView()
    {
        services->getGraphicsContext()->init();
        engine::Files::addSearchPath("images");
        services->getTextureManager()->loadTextureSheet("general.plist");
        view = CPageScrollView::create({width, 200}, nullptr);
        view->setDirection(engine::ScrollDirection::Horizontal);
        // The view covers x from 369 to 769 and y from 220 to 420, so touches at (569, 320) hit
        // its middle.
        view->setPosition(369, 220);
        view->setPageWidth(width);
        view->setContentSize({width * pageCount, 200});
        view->setPageNum(pageCount);
        view->setPageDelegate(&listener);
        for (int page = 0; page < pageCount; ++page)
        {
            // The red tells the pages apart and reaches 200 on the last one. With more than six
            // pages it would no longer fit the byte.
            engine::ColorLayer* const sheet =
                engine::ColorLayer::create({static_cast<uint8_t>(50 * page), 160, 90, 255}, width - 20, 180);
            sheet->setPosition(width * static_cast<float>(page) + 10, 10);
            view->addChild(sheet);
        }
        stage.add(view);
        stage.run();
    }

    /// Slower than a fling at its end.
    void dragSlowly(float way)
    {
        const engine::Point from(569, 320);
        stage.touchBegin(from);
        // Nearly all of the way is done in the first move. The last hundredth, 1.64 points for a
        // way of -164, is too slow for a fling, so only the distance decides.
        stage.touchMove({from.x + way * 0.99f, 320});
        stage.run();
        stage.touchMove({from.x + way, 320});
        stage.touchEnd({from.x + way, 320});
        stage.run(restingFrames);
    }

    const GameServices services;
    Stage stage{{1138, 640}};
    engine::Ref<CPageScrollView> view;
    PageListener listener;
};
}

TEST_F(PageScrollView, TurnsWithASlowDragThatGoesFarEnoughAndWithAnyFling)
{
    // The ways are in page widths: -0.39 is 156 points and springs back, -0.41 is 164 and turns
    // the page. Before the first page and after the last there is nowhere to go, so even 0.45
    // changes nothing and the delegate isn't called.
    const struct
    {
        int from;
        float way;
        int to;
        int calls;
    } drags[] = {{1, -0.39f, 1, 0}, {1, -0.41f, 2, 1}, {1, 0.41f, 0, 1}, {0, 0.45f, 0, 0}, {4, -0.45f, 4, 0}};
    for (const auto& drag : drags)
    {
        view->setCurrPage(drag.from, false);
        // Reset after setCurrPage(), so that only calls caused by the drag are counted.
        listener.calls = 0;
        dragSlowly(drag.way * width);
        EXPECT_EQ(view->getCurrPage(), drag.to) << drag.from << " " << drag.way;
        EXPECT_EQ(view->getContentOffset(), engine::Point(-width * static_cast<float>(drag.to), 0));
        EXPECT_EQ(listener.calls, drag.calls);
        EXPECT_TRUE(view->isTouchMove());
    }
    view->setCurrPage(1, false);
    // The fling covers 100 points, just a quarter of a page, yet it turns the page by its speed.
    stage.drag({600, 320}, {500, 320}, 2);
    stage.run(restingFrames);
    EXPECT_EQ(view->getCurrPage(), 2);
    EXPECT_FLOAT_EQ(view->getContentOffset().x, -2 * width);

    // A finger that lifts while the view is hidden is let go, too.
    stage.touchBegin({569, 320});
    view->setVisible(false);
    stage.touchEnd({569, 320});
    view->setVisible(true);
    stage.run();
    // This drag can turn the page only if the view no longer waits for the earlier finger.
    dragSlowly(-0.41f * width);
    EXPECT_EQ(view->getCurrPage(), 3);
}

TEST_F(PageScrollView, ADragPressesNoButtonOnThePages)
{
    struct Button : engine::MenuItem
    {
        int presses = 0;
        void activate() override { ++presses; }
    };
    const auto button = engine::Ref<Button>::adopt(new Button);
    // The button is 2000 points wide and covers all five pages, so the finger comes down on it
    // wherever it touches the view.
    button->setContentSize({width * pageCount, 200});
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(width * pageCount / 2, 100);
    menu->addChild(button);
    view->addChild(menu);
    stage.run();

    // 80 points are too few to turn the page but enough to count as a drag, so the button must not
    // be pressed when the finger lifts.
    dragSlowly(-0.2f * width);
    EXPECT_EQ(button->presses, 0);
    stage.tap({569, 320});
    EXPECT_EQ(button->presses, 1);
}

TEST_F(PageScrollView, ShowsThePageInDotsALabelAndButtons)
{
    const auto makeButton = [&](const char* look)
    {
        const auto sprite = [&] { return services->getTextureManager()->spriteWithFrameNameSafe(look); };
        return engine::MenuItemSprite::create(sprite(), sprite());
    };
    engine::MenuItemSprite* const previous = makeButton("button_green1.png");
    engine::MenuItemSprite* const next = makeButton("button_blue1.png");
    previous->setPosition(280, 320);
    next->setPosition(860, 320);
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(previous);
    menu->addChild(next);
    menu->setPosition(0, 0);
    stage.add(menu);
    engine::Label* const label = engine::Label::create("", "", 30);
    label->setPosition(569, 450);
    stage.add(label);

    view->setPageLabel(label);
    view->setFlipPageBtn(previous, next);
    view->showIndicator(true);
    view->displayIndicators(stage.scene(), {369, 200});
    stage.run();
    // Nothing comes before page 0, so the button that leads back is hidden.
    EXPECT_FALSE(previous->isVisible());

    stage.tap({860, 320});
    // The label changes with the tap itself; the offset is checked only after the page has had
    // time to move.
    EXPECT_EQ(label->getString(), "2/5");
    stage.run(restingFrames);
    stage.save("pages");
    EXPECT_FLOAT_EQ(view->getContentOffset().x, -width);
    EXPECT_TRUE(previous->isVisible());

    // A drag takes over from a page that is still turning.
    stage.tap({860, 320});
    dragSlowly(-200);
    stage.run(restingFrames);
    // Which page the drag ends on is left open. What counts is that the view rests exactly on the
    // page it reports.
    EXPECT_FLOAT_EQ(view->getContentOffset().x, -width * static_cast<float>(view->getCurrPage()));

    view->setCurrPage(4, false);
    EXPECT_FALSE(next->isVisible());
    // There is no page after the last, so nextPage() stays at 4.
    EXPECT_EQ(view->nextPage(), 4);
    view->clear();
    // Without pages there is no current one either, which -1 stands for.
    view->setPageNum(0);
    EXPECT_EQ(view->getCurrPage(), -1);
}

TEST_F(PageScrollView, SpacesManyDotsCloser)
{
    CPageIndicator* const dots = CPageIndicator::create();
    dots->setContentSize({300, 5});
    dots->adjustIndicatorNum(11);
    // Eleven dots have ten gaps of 12, so 120 in all. Centred in the width of 300, they put dot 5
    // at 150.
    EXPECT_FLOAT_EQ(dots->calculIndicatorX(1, 11) - dots->calculIndicatorX(0, 11), 12);
    EXPECT_FLOAT_EQ(dots->calculIndicatorX(5, 11), 150);
    // A later count keeps the spacing that was worked out first: 21 dots need 20 * 12 = 240, which
    // still fits into 300.
    dots->adjustIndicatorNum(21);
    EXPECT_FLOAT_EQ(dots->calculIndicatorX(10, 21) - dots->calculIndicatorX(9, 21), 12) << "the first layout's";
}
