/*
 * Plays touches on a stage and checks when menu items, toggles, buttons and sliders call back, and
 * how items show their images. The fixture hangs one menu into a panel, and the panel is the
 * target of the callbacks: it counts presses, keeps the last sender and lists the control events.
 * A test adds its widget, lets a frame run so that the widget can be touched, sends touches and
 * then reads the panel.
 */
#include "Engine/Menu/Menu.h"
#include "Engine/Base/Array.h"
#include "Engine/Menu/ControlButton.h"
#include "Engine/Menu/ControlSlider.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Menu/MenuItemToggle.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scroll/ScrollView.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

#include <functional>

using namespace engine;

namespace
{
class Panel : public Node
{
public:
    int presses = 0;
    Object* sender = nullptr;
    std::vector<unsigned> events;
    // Runs inside the callback, so that a test can look at or tear down the scene at that very
    // moment.
    std::function<void()> react;

    void press(Object* item)
    {
        ++presses;
        sender = item;
        // Nothing of the panel is used after this call, since the reaction may let go of the
        // panel.
        if (react)
            react();
    }
    void hear(Object*, unsigned event) { events.push_back(event); }
    // The argument must point to a std::string, as the cast is unchecked. The letters gather in
    // the order of the calls.
    void look(void* argument) { *static_cast<std::string*>(argument) += "s"; }
    void lookAway(void* argument) { *static_cast<std::string*>(argument) += "u"; }
};

class MenuTest : public testing::Test
{
protected:
    MenuTest()
    {
        panel->addChild(menu);
        // With the menu at the origin, the position of an item is also the point on the stage
        // where a test touches it.
        menu->setPosition({0, 0});
        stage.add(panel);
    }

    // Adds to whatever menu the member holds now, so a test that replaces it fills the new one.
    // The item is centred on its position: at {100, 100} the default size covers 80 to 120 across
    // and 90 to 110 up.
    MenuItem* addItem(const Point& position, const Size& size = {40, 20})
    {
        MenuItem* const item = MenuItem::create({panel.get(), &Panel::press});
        item->setContentSize(size);
        item->setPosition(position);
        menu->addChild(item);
        stage.run();
        return item;
    }

    // Declared first and so destroyed last, after the references to the panel and the menu are
    // gone.
    Stage stage;
    Ref<Panel> panel = Ref<Panel>::adopt(new Panel);
    Ref<Menu> menu = Menu::create();
};
}

TEST_F(MenuTest, OnlyAPressThatEndsOnItsItemActs)
{
    MenuItem* const item = addItem({100, 100});
    addItem({200, 100});

    stage.touchBegin({100, 100});
    EXPECT_TRUE(item->isSelected());
    stage.touchMove({200, 100});
    EXPECT_FALSE(item->isSelected());
    // The item under the finger at the end was not the one pressed, so neither of the two acts.
    stage.touchEnd({200, 100});
    EXPECT_EQ(panel->presses, 0) << "ended on another item";

    stage.touchBegin({100, 100});
    // 150 lies outside of the item, which ends at 120, and 110 is inside again. Coming back
    // selects the item anew, and the press counts.
    stage.touchMove({150, 100});
    stage.touchMove({110, 100});
    EXPECT_TRUE(item->isSelected());
    stage.touchEnd({110, 100});
    EXPECT_FALSE(item->isSelected());
    EXPECT_EQ(panel->presses, 1);
    EXPECT_EQ(panel->sender, item);

    // Each of these breaks off a press between its begin and its end. Removing the item comes last
    // because nothing puts it back for another round.
    const std::function<void()> obstacles[] = {[&] {
                                                   stage.touchCancel({100, 100});
                                               },
                                               [&] { item->setEnabled(false); }, [&] { menu->setEnabled(false); },
                                               [&] { item->removeFromParent(); }};
    // The item is still asked for its state after it has left the menu, so the test holds a
    // reference of its own.
    const Ref<MenuItem> keep(item);
    for (const auto& obstacle : obstacles)
    {
        stage.touchBegin({100, 100});
        obstacle();
        stage.touchEnd({100, 100});
        EXPECT_FALSE(item->isSelected());
        // Undoes the two obstacles that disable something, or the next round would not start with
        // a press.
        item->setEnabled(true);
        menu->setEnabled(true);
    }
    EXPECT_EQ(panel->presses, 1);
}

TEST_F(MenuTest, OfTwoButtonsUnderTwoFingersTheFirstThatIsLetGoActs)
{
    MenuItem* const first = addItem({100, 100});
    // The first menu lives on as a child of the panel, though the fixture now refers to the
    // second.
    menu = Menu::create(); // lists have one in each cell
    panel->addChild(menu);
    menu->setPosition({0, 0});
    MenuItem* const second = addItem({200, 100});

    stage.touchBegin({100, 100}, 0);
    stage.touchBegin({200, 100}, 1);
    EXPECT_TRUE(first->isSelected() && second->isSelected());
    stage.touchEnd({200, 100}, 1);
    // The finished press on the second button has also called off the one on the first, so lifting
    // the other finger adds no press.
    EXPECT_FALSE(first->isSelected());
    stage.touchEnd({100, 100}, 0);
    EXPECT_EQ(panel->presses, 1);
    EXPECT_EQ(panel->sender, second);
    stage.tap({100, 100});
    EXPECT_EQ(panel->presses, 2);
}

TEST_F(MenuTest, APressSurvivesANewPriority)
{
    addItem({100, 100});
    stage.touchBegin({100, 100});
    // The change comes in the middle of a touch, which must still reach the menu at its end.
    menu->setTouchPriority(-200);
    stage.touchEnd({100, 100});
    EXPECT_EQ(panel->presses, 1);

    stage.touchBegin({100, 100});
    menu->setTouchEnabled(false);
    menu->setTouchEnabled(true);
    stage.touchEnd({100, 100});
    EXPECT_EQ(panel->presses, 1);
    stage.tap({100, 100});
    EXPECT_EQ(panel->presses, 2) << "switching touch off drops the press, and the next one acts";
}

TEST_F(MenuTest, ItemsAreHitWhereTheyAreDrawn)
{
    // Each case has a point that is right only if the transform is counted in. Scaled by 2 the
    // item covers 60 to 140, so 135 hits and 145 misses. Mirrored about its left edge it reaches
    // from 100 down to 60. Turned by 90 degrees it is 20 wide and 40 high, so 118 is inside
    // upwards but not sideways.
    const struct
    {
        const char* name;
        std::function<void(Node&)> turn;
        Point hit;
        Point missed;
    } cases[] = {
        {"scaled", [](Node& item) { item.setScale(2); }, {135, 100}, {145, 100}},
        {"mirrored",
         [](Node& item)
         {
             item.setScaleX(-1);
             item.setAnchorPoint({0, 0.5f});
         },
         {70, 100},
         {130, 100}},
        {"turned", [](Node& item) { item.setRotation(90); }, {100, 118}, {118, 100}},
    };
    for (const auto& test : cases)
    {
        MenuItem* const item = addItem({100, 100});
        test.turn(*item);
        panel->presses = 0;
        // The miss goes first, while the count must still be 0.
        stage.tap(test.missed);
        EXPECT_EQ(panel->presses, 0) << test.name;
        stage.tap(test.hit);
        EXPECT_EQ(panel->presses, 1) << test.name;
        // The next item takes the same place, and this one would lie under it.
        item->removeFromParent();
    }
}

TEST_F(MenuTest, AnItemMayShrinkWhileItIsPressed)
{
    MenuItem* const item = addItem({100, 100});
    stage.touchBegin({118, 100});
    // The item now covers 90 to 110, so the resting finger at 118 is outside of it. The press must
    // count all the same, because the finger has not moved.
    item->setScale(0.5f);
    stage.touchEnd({118, 100});
    EXPECT_EQ(panel->presses, 1);

    item->setScale(1);
    stage.touchBegin({100, 100});
    stage.touchEnd({200, 100});
    EXPECT_EQ(panel->presses, 1) << "lifted elsewhere, without a word of the way";
}

TEST_F(MenuTest, AButtonScrolledOutOfItsViewIsDead)
{
    ScrollView* const view = ScrollView::create({100, 100});
    view->setContentSize({100, 300});
    stage.add(view);
    // The reference in the fixture keeps the menu alive between its two parents.
    menu->removeFromParent();
    view->addChild(menu);
    addItem({50, 50});
    ControlButton* const control = ControlButton::create();
    control->setContentSize({20, 20});
    control->setPosition({10, 50});
    control->addTarget({panel.get(), &Panel::hear}, TouchUpInside);
    view->addChild(control);
    stage.run();

    stage.tap({50, 50});
    stage.tap({10, 50});
    EXPECT_EQ(panel->presses, 1);
    EXPECT_EQ(panel->events.size(), 1u);
    // Moves the content up by 100, so both buttons now lie at a height of 150, above the view that
    // ends at 100. The taps go exactly there.
    view->setContentOffset({0, 100});
    stage.run();
    stage.tap({50, 150});
    stage.tap({10, 150});
    EXPECT_EQ(panel->presses, 1);
    EXPECT_EQ(panel->events.size(), 1u);
}

TEST_F(MenuTest, AButtonMayDestroyItsPanel)
{
    addItem({100, 100});
    panel->react = [this]
    {
        // The panel must leave the stage while the pointer to it is still set. Dropping the two
        // references then frees the menu and the panel from within the callback.
        panel->removeFromParent();
        menu = nullptr;
        panel = nullptr;
    };
    stage.tap({100, 100});
    EXPECT_EQ(panel.get(), nullptr);
    // Nothing of the old menu may still be listening.
    stage.tap({100, 100});
}

TEST_F(MenuTest, SpriteItemsShowTheImageOfTheirState)
{
    const auto image = [](float width)
    {
        Node* const node = Node::create();
        node->setContentSize({width, 10});
        return node;
    };
    Node* const normal = image(30);
    Node* const selected = image(50);
    MenuItemSprite* const item = MenuItemSprite::create(normal, selected, nullptr, {panel.get(), &Panel::press});
    EXPECT_EQ(item->getContentSize(), Size(30, 10));

    std::string heard;
    item->setUserArg(&heard);
    item->setMethodOwner(panel);
    item->setSelectedMethod(&Panel::look);
    item->setUnselectedMethod(&Panel::lookAway);
    item->selected();
    EXPECT_TRUE(selected->isVisible() && !normal->isVisible());
    // The item is still selected here, yet being disabled decides which image is shown.
    item->setEnabled(false);
    EXPECT_TRUE(normal->isVisible() && !selected->isVisible()) << "the normal image stands in for the disabled one";
    item->setEnabled(true);
    item->setSelectedImage(nullptr);
    EXPECT_TRUE(normal->isVisible());
    item->unselected();
    // One letter for each of the two calls; disabling and enabling in between added none.
    EXPECT_EQ(heard, "su");

    item->setNormalImage(image(60));
    EXPECT_EQ(item->getContentSize(), Size(60, 10));
    // From here on the size no longer follows the normal image, which it did one step before.
    item->setContentSize({5, 5});
    item->setNormalImage(image(70));
    EXPECT_EQ(item->getContentSize(), Size(5, 5)) << "set by hand";
}

TEST_F(MenuTest, AnImageKeepsItsChildrenAndFollowsTheOpacityOfItsItem)
{
    const Ref<Texture> texture = Ref<Texture>::adopt(new Texture);
    texture->initPlaceholder(PixelFormat::RGBA8888, 8, 8);
    MenuItemImage* const item = MenuItemImage::create(SpriteFrame::create(texture, Rect(0, 0, 4, 4)));
    item->getNormalImage()->addChild(Node::create(), 0, 7);
    // A new frame changes the existing image instead of replacing it, or the child with tag 7
    // would be lost.
    item->setNormalFrame(SpriteFrame::create(texture, Rect(0, 0, 8, 6)));
    auto* const image = dynamic_cast<Sprite*>(item->getNormalImage());
    ASSERT_TRUE(image && image->childByTag(7));
    EXPECT_EQ(item->getContentSize(), Size(8, 6));

    ColorNode* const fading = ColorNode::create();
    fading->addChild(item);
    fading->setCascadeOpacity(true);
    item->setOpacity(200);
    fading->setOpacity(128);
    EXPECT_EQ(image->getOpacity(), 200);
    EXPECT_EQ(image->getDisplayedOpacity(), item->getDisplayedOpacity());
    // 200 * 128 / 255 is about 100. If the item's 200 were applied to the image twice, it would be
    // about 79.
    EXPECT_NEAR(image->getDisplayedOpacity(), 100, 1);
}

TEST_F(MenuTest, AnImageMayTakeItsItemWithIt)
{
    struct Image : Node
    {
        Ref<Object> item;
        // Lets go of the item when the image leaves the scene, which happens in the middle of the
        // item's own setNormalImage.
        void onExit() override
        {
            Node::onExit();
            item = nullptr;
        }
    };
    auto* const item = new MenuItemSprite;
    Image* const image = autoreleased(new Image);
    item->initWithImages(image, nullptr, nullptr, {});
    // No stage is involved, so the item is entered by hand.
    item->onEnter();
    image->item = item;
    // Now the image holds the last reference to the item that holds the image.
    item->release();
    item->setNormalImage(nullptr);
    // The image itself is autoreleased and outlives the item, so it can still be asked.
    EXPECT_EQ(image->getParent(), nullptr);
}

TEST_F(MenuTest, AToggleHasChangedWhenItCalls)
{
    Array* const items = Array::create();
    items->addObject(MenuItem::create());
    items->addObject(MenuItem::create());
    MenuItemToggle* const toggle = MenuItemToggle::create(items, {panel.get(), &Panel::press});
    int seen = -1;
    panel->react = [&] { seen = toggle->getSelectedIndex(); };
    toggle->setSelectedIndex(1);
    EXPECT_EQ(panel->presses, 0);
    // Goes on from index 1 and wraps around to 0. The panel must see the new index, not the old
    // one.
    toggle->activate();
    EXPECT_EQ(seen, 0);
}

TEST_F(MenuTest, ControlsTellTheirTargetsWhatHappened)
{
    ControlButton* const button = ControlButton::create();
    button->setContentSize({40, 40});
    button->setPosition({100, 100});
    button->addTarget({panel.get(), &Panel::hear}, TouchDown | DragExit | TouchUpInside | TouchUpOutside);
    panel->addChild(button);
    stage.run();

    stage.tap({110, 110});
    stage.drag({110, 110}, {200, 110});
    EXPECT_EQ(panel->events, std::vector<unsigned>({TouchDown, TouchUpInside, TouchDown, DragExit, TouchUpOutside}));

    panel->events.clear();
    // Takes away one event of the four; the same target goes on hearing the others.
    button->removeTarget({panel.get(), &Panel::hear}, TouchDown);
    stage.tap({110, 110});
    EXPECT_EQ(panel->events, std::vector<unsigned>({TouchUpInside}));
}

TEST_F(MenuTest, ASliderFollowsItsThumb)
{
    Sprite* const thumb = Sprite::create();
    Sprite* const track = Sprite::create();
    thumb->setContentSize({20, 20});
    track->setContentSize({100, 10});
    ControlSlider* const slider = ControlSlider::create(thumb, track);
    // The track covers 50 to 150, so one unit of the value is 10 points wide and the thumb starts
    // at 50.
    slider->setMaximum(10);
    slider->setPosition({100, 100});
    slider->addTarget({panel.get(), &Panel::hear}, ValueChanged);
    panel->addChild(slider);
    stage.run();

    stage.tap({120, 100});
    EXPECT_EQ(panel->events.size(), 0u) << "beside the thumb";
    stage.drag({50, 100}, {80, 100});
    // (80 - 50) / 100 * 10.
    EXPECT_FLOAT_EQ(slider->getValue(), 3);
    stage.drag({80, 100}, {400, 100});
    // The finger goes far beyond the track, and the value stops at the maximum.
    EXPECT_FLOAT_EQ(slider->getValue(), 10);

    panel->events.clear();
    slider->setValue(10);
    EXPECT_EQ(panel->events.size(), 1u) << "also for the same value";
}
