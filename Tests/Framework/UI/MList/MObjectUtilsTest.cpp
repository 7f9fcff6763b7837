/*
 * Checks that a copied node tree looks like its template and stays silent when pressed. The first
 * test photographs a template cell and its copy in the same place, compares the pixels, then taps
 * the same button in both. The second compares two copying functions on a tree whose root is a
 * sprite. The fixture's frame must be set before makeSprite or makeTemplate runs, and the counter
 * behind the template's buttons tells whether a press got through.
 */
#include "Framework/UI/MList/MObjectUtils.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

using namespace engine;

namespace
{
class Counter : public Node
{
public:
    void count(Object*) { ++presses; }
    int presses = 0;
};

class MObjectUtilsTest : public testing::Test
{
protected:
    // The Director outlives the test, so a factor of 2 left by the last pass would scale what
    // later tests draw.
    ~MObjectUtilsTest() override { Director::instance()->setContentScaleFactor(1); }

    Sprite* makeSprite() const
    {
        Sprite* const sprite = Sprite::create(frame);
        // The frames are only a few pixels wide. The two scales differ so that a copy that swaps
        // them shows.
        sprite->setScaleX(8);
        sprite->setScaleY(6);
        return sprite;
    }

    /// A cell as a layout has it: a picture with another one on it, a name, a ground and two buttons.
    Node* makeTemplate()
    {
        Node* const cell = Node::create();
        cell->setPosition(20, 10);
        cell->setContentSize({400, 250});
        cell->setTag(3);

        Sprite* const icon = makeSprite();
        icon->setPosition(60, 180);
        // Flip, angle and colour each change the pixels, so a copy that loses one fails the
        // comparison.
        icon->setFlipX(true);
        icon->setRotation(30);
        icon->setColor({255, 255, 100});
        icon->addChild(Sprite::create(frame));
        cell->addChild(icon);

        Label* const name =
            Label::create("Carrots and more", "", 20, {100, 80}, HorizontalAlignment::Right, VerticalAlignment::Bottom);
        name->setColor({255, 100, 0});
        name->setPosition(200, 180);
        name->enableStroke({0, 0, 255}, 2);
        cell->addChild(name);

        ColorLayer* const ground = ColorLayer::create({0, 100, 0, 200}, 80, 30);
        ground->setIgnoreAnchor(false);
        ground->setPosition(330, 190);
        cell->addChild(ground);

        NineSliceSprite* const box = NineSliceSprite::create(frame, {1, 1, 1, 1});
        box->setContentSize({90, 40});
        box->setPosition(330, 120);
        box->setOpacity(200);
        cell->addChild(box);

        Menu* const menu = Menu::create();
        menu->setPosition(0, 0);
        for (const float x : {60.f, 160.f})
        {
            MenuItemSprite* const item =
                MenuItemSprite::create(makeSprite(), makeSprite(), nullptr, {counter.get(), &Counter::count});
            // With the cell at (20, 10) and the menu at (0, 0), the first button lands at (80, 70)
            // on the stage, where the test taps.
            item->setPosition(x, 60);
            item->setScale(1.5f);
            menu->addChild(item);
        }
        cell->addChild(menu);

        for (Node* const hidden : std::initializer_list<Node*>{
                 Label::create("hidden", "", 30), ColorLayer::create({9, 9, 9, 255}, 50, 50),
                 NineSliceSprite::create(frame, {1, 1, 1, 1}), MenuItemSprite::create(makeSprite(), nullptr)})
        {
            // A copy that forgets the visibility draws these and no longer matches the photograph.
            hidden->setPosition(240, 100);
            hidden->setVisible(false);
            (dynamic_cast<MenuItemSprite*>(hidden) ? menu : cell)->addChild(hidden);
        }
        return cell;
    }

    std::vector<uint8_t> photograph(Node* node, const std::string& name)
    {
        stage.scene()->removeAllChildren();
        stage.add(node);
        stage.run(2);
        stage.save(name);
        return gl::readPixels(0, 0, 480, 320);
    }

    Stage stage;
    const Ref<Counter> counter = Ref<Counter>::adopt(new Counter);
    Ref<SpriteFrame> frame;
};
}

TEST_F(MObjectUtilsTest, ACopyLooksAsItsTemplateAndCallsNobody)
{
    Texture* const texture = paintTexture({"RRGGBBYY", "RMGGBBYY", "RRGCBBYY", "RRGGBBYW", "WWWWWWWW", "CCCCMMMM"});
    for (const float factor : {1.f, 2.f})
    {
        SCOPED_TRACE(factor);
        Director::instance()->setContentScaleFactor(factor);
        frame = SpriteFrame::create(texture, {2, 1, 4, 4}, true, {1, 0}, {6, 4});
        // Held here because photograph clears the scene for the copy, and the template is needed
        // once more afterwards.
        const Ref<Node> source = makeTemplate();
        const auto look = photograph(source, "template");
        Node* const copy = MObjectUtils::copyCCNode(source);
        // The tag does not show in a photograph, so it is compared on its own.
        EXPECT_EQ(copy->getTag(), 3);
        EXPECT_TRUE(photograph(copy, "template-copied") == look);

        // The copy is still on the stage, and its button must not reach the template's counter.
        stage.tap({80, 70});
        EXPECT_EQ(counter->presses, 0);
        // Puts the template back, so that the same tap proves there is a working button at this
        // point.
        photograph(source, "template");
        stage.tap({80, 70});
        EXPECT_EQ(counter->presses, 1);
        counter->presses = 0;
    }
    EXPECT_EQ(MObjectUtils::copyCCNode(nullptr), nullptr);
    EXPECT_EQ(MObjectUtils::copyCCNodeChild(nullptr), nullptr);
}

TEST_F(MObjectUtilsTest, OnlyTheKindDispatchKeepsThePictureOfTheRoot)
{
    frame = SpriteFrame::create(paintTexture({"RG"}));
    Sprite* const icon = makeSprite();
    icon->setGrayMode(true);
    icon->addChild(Node::create());
    // A sprite as root loses its kind here, while copyCCNodeChild below keeps the kind, the gray
    // mode and the child.
    EXPECT_EQ(dynamic_cast<Sprite*>(MObjectUtils::copyCCNode(icon)), nullptr);
    const auto* const copy = dynamic_cast<Sprite*>(MObjectUtils::copyCCNodeChild(icon));
    ASSERT_TRUE(copy);
    EXPECT_TRUE(copy->isGrayMode());
    EXPECT_EQ(copy->getChildCount(), 1);
    EXPECT_TRUE(MObjectUtils::copyCCSprite(Sprite::create())); // without a picture
}
