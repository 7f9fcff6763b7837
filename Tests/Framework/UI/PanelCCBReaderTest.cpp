/*
 * Checks the reader that turns a panel's layout into a node graph. Layouts come in as text written
 * to a file by read, or as dictionaries put together by hand, and the tests look at the kind,
 * order and properties of the nodes that come out. The reader is a single shared instance that
 * keeps its delegate between calls, so the fixture disposes of it after each test.
 */
#include "Framework/UI/PanelCCBReader.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Particle/ParticleSystem.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Tests/Support/LayoutFile.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Services.h"
#include "Tests/Support/Stage.h"

using namespace engine;

namespace
{
struct Delegate : IPanelCCBReaderDelegate
{
    // Notes each question as class and frame name, with a dash for no class. Null is the answer
    // for a node without a custom class, so that the reader builds it itself. The frame name is
    // appended unchecked and must not be null.
    Node* createCustomClassWithName(const char* customClass, const char* frameName) override
    {
        asked += std::string(customClass ? customClass : "-") + ":" + frameName + " ";
        return customClass ? Label::create("custom", "", 20) : nullptr;
    }
    bool panelResizeNecessary(const char* file) override
    {
        // The parameter hides the member of the same name, hence the explicit this.
        this->file = file;
        return resizes;
    }

    std::string asked;
    std::string file;
    bool resizes = false;
};

class PanelCCBReaderTest : public testing::Test
{
protected:
    ~PanelCCBReaderTest() override
    {
        // The reader may still point to a delegate that was local to the test body and is gone by
        // now, so the next test must start with a new one.
        PanelCCBReader::dispose();
        // Does nothing in the tests that never painted the picture.
        std::filesystem::remove(picture);
    }

    Node* read(const std::string& source, const MenuHandler& handler = {})
    {
        const LayoutFile file(source, LayoutFile::PropertyList);
        return PanelCCBReader::getInstance()->nodeGraphFromFile(file.path().c_str(), handler);
    }

    template <class T> static T* childAt(Node* parent, int index)
    {
        // Null if the child is of another kind, which the delegate test uses to tell a Label from
        // other nodes.
        return dynamic_cast<T*>(parent->getChildren()->objectAtIndex(index));
    }

    Stage stage{{1280, 720}, {320, 180}};
    const Services services;
    const std::string picture = std::filesystem::temp_directory_path() / "panel.png";
};

class Receiver : public Node
{
public:
    void press(Object* item) { pressed = static_cast<Node*>(item)->getTag(); }
    // No node in the layout has the tag -1, so it stands for no press yet.
    int pressed = -1;
};
}

TEST_F(PanelCCBReaderTest, BuildsEveryKindOfNode)
{
    Delegate delegate;
    PanelCCBReader::getInstance()->setDelegate(&delegate);
    // Painted before the layout is read, as the reader loads the picture while it builds the
    // nodes. It is two by two pixels.
    paintFile(picture, {"RG", "BW"});
    const auto receiver = Ref<Receiver>::adopt(new Receiver);
    // One key with its value, spliced into the layout wherever a node shows the picture. The path
    // goes in as it is, so it must hold no quote or backslash.
    const std::string shown = R"("picture": ")" + picture + '"';
    Node* const root = read(R"({ "root": { "size": [200, 100], "children": [
        { "kind": "colorLayer", "color": [1, 2, 3], "opacity": 100, "size": [50, 40], "position": [7, 8] },
        { "kind": "colorLayer", "color": [1, 2, 3], "endColor": [4, 5, 6], "vector": [1, 0] },
        { "kind": "label", "text": "Hi", "fontSize": 24, "color": [9, 8, 7], "rotation": 30, "tag": 12 },
        { "kind": "sprite", "flip": [true, false], "opacity": 50, "scale": [2, 3], )" +
                                shown + R"( },
        { "kind": "menu", "children": [ { "kind": "menuItem", "size": [30, 20], "tag": 5, )" +
                                shown + R"( } ] },
        { "kind": "particles", "totalParticles": 40, "startSize": 7.9, "life": 1.5, "angle": 90,
          "startColor": [1, 0.5, 0, 1], "emissionRate": 20, "duration": -1, "spriteFile": ")" +
                                picture + R"(" },
        { "kind": "sprite", "picture": "missing.png", "visible": false } ] } })",
                            {receiver.get(), &Receiver::press});
    ASSERT_TRUE(root);
    EXPECT_EQ(root->getContentSize(), Size(200, 100));

    const auto* const ground = childAt<ColorLayer>(root, 0);
    EXPECT_EQ(ground->getColor(), (Color3B{1, 2, 3}));
    EXPECT_EQ(ground->getOpacity(), 100);
    // The position (7, 8) is the lower left corner of a colour layer, not its centre.
    EXPECT_EQ(ground->getBoundingBox(), Rect(7, 8, 50, 40));
    // The end colour makes this a gradient; the kind is the same as that of the plain layer before
    // it.
    const auto* const gradient = childAt<GradientLayer>(root, 1);
    EXPECT_EQ(gradient->getEndColor(), (Color3B{4, 5, 6}));
    EXPECT_EQ(gradient->getVector(), Point(1, 0));
    const auto* const label = childAt<Label>(root, 2);
    EXPECT_EQ(label->getString(), "Hi");
    EXPECT_EQ(label->getFontSize(), 24);
    EXPECT_EQ(label->getColor(), (Color3B{9, 8, 7}));
    EXPECT_EQ(label->getRotation(), 30);
    EXPECT_GT(label->getContentSize().width, 0); // its own size, though the file has another
    const auto* const sprite = childAt<Sprite>(root, 3);
    // The size is that of the two by two picture, as the layout gives none.
    EXPECT_EQ(sprite->getContentSize(), Size(2, 2));
    EXPECT_TRUE(sprite->isFlipX());
    EXPECT_EQ(sprite->getOpacity(), 50);
    EXPECT_EQ(sprite->getScaleY(), 3);

    Node* const menu = childAt<Node>(root, 4);
    // The layout gives the menu no position, and it must then sit at the origin for its items to
    // be where they are described.
    EXPECT_EQ(menu->getPosition(), Point());
    auto* const item = childAt<MenuItemSprite>(menu, 0);
    EXPECT_EQ(item->getContentSize(), Size(30, 20));
    // Goes through the handler given to read, which records the item's tag.
    item->activate();
    EXPECT_EQ(receiver->pressed, 5);

    const auto* const particles = childAt<ParticleSystem>(root, 5);
    EXPECT_EQ(particles->getTotalParticles(), 40u);
    // The size 7.9 is cut to a whole number, not rounded, while the life below keeps its fraction.
    EXPECT_EQ(particles->getStartSize(), 7);
    EXPECT_EQ(particles->getLife(), 1.5f);
    EXPECT_EQ(particles->getAngle(), 90);
    EXPECT_EQ(particles->getStartColor(), Color4F(1, 0.5f, 0, 1));
    EXPECT_TRUE(particles->getTexture());
    // A picture that cannot be found still leaves a sprite in its place, so the indexes of the
    // children hold.
    EXPECT_FALSE(childAt<Sprite>(root, 6)->isVisible());

    stage.add(root);
    // Draws the whole graph for some frames with the particles moving; it only has to get through.
    stage.run(10);
}

TEST_F(PanelCCBReaderTest, AsksItsDelegateForSizesAndCustomNodes)
{
    constexpr const char* source = R"({ "root": { "size": [200, 100], "position": [10, 20], "children": [
        { "class": "Windmill" }, {} ] } })";
    // With the graphics set up and no delegate to ask, the reader enlarges the panel: position and
    // size come out doubled, (10, 20) as (20, 40).
    Zentik::getEngine()->getGraphicsContext()->init();
    Node* root = read(source);
    EXPECT_EQ(root->getPosition(), Point(20, 40));
    EXPECT_EQ(root->getContentSize(), Size(400, 200));

    Delegate delegate;
    PanelCCBReader::getInstance()->setDelegate(&delegate);
    root = read(source);
    EXPECT_TRUE(delegate.file.ends_with(".ccb"));
    // The root is asked about first, then its children in order. Only the Windmill has a class,
    // and none has a frame name.
    EXPECT_EQ(delegate.asked, "-: Windmill: -: ");
    // The delegate answered that no resizing is needed, so the numbers of the layout stay as they
    // are.
    EXPECT_EQ(root->getPosition(), Point(10, 20));
    EXPECT_TRUE(childAt<Label>(root, 0));
    EXPECT_FALSE(childAt<Label>(root, 1));
    // The order is static and would otherwise outlast this test.
    Files::setResolutionOrder({});
}

TEST_F(PanelCCBReaderTest, LeavesOutWhatItDoesNotKnow)
{
    PanelCCBReader* const reader = PanelCCBReader::getInstance();
    // Describes a node that has a class and nothing else, so every other property falls back to
    // its default.
    const auto node = [](const char* kind)
    {
        Dictionary* const description = Dictionary::create();
        description->setObject(String::create(kind), "class");
        return description;
    };
    Dictionary* const root = node("node");
    Array* const children = Array::create();
    children->addObject(node("sofa"));
    children->addObject(String::create("broken"));
    children->addObject(node("layer"));
    root->setObject(children, "children");
    Dictionary* const document = Dictionary::create();
    document->setObject(root, "nodeGraph");

    // Of the three children only the layer is built: the sofa is of no known class, and the string
    // is no description at all. Neither stops the others.
    EXPECT_EQ(reader->nodeGraphFromDictionary(document)->getChildCount(), 1);
    document->setObject(node("label"), "nodeGraph");
    EXPECT_EQ(dynamic_cast<Label*>(reader->nodeGraphFromDictionary(document))->getFontSize(), 20) << "none is given";
    document->setObject(root, "nodeGraph");
    // A document without a version was read above, but one with version 2 is refused, although its
    // graph is the same.
    document->setObject(String::create("2"), "fileVersion");
    EXPECT_EQ(reader->nodeGraphFromDictionary(document), nullptr);
    // Back to version 1, so that the null below comes from the unknown root and not from the
    // version.
    document->setObject(String::create("1"), "fileVersion");
    document->setObject(node("sofa"), "nodeGraph");
    EXPECT_EQ(reader->nodeGraphFromDictionary(document), nullptr);
    EXPECT_EQ(reader->nodeGraphFromDictionary(nullptr), nullptr);
    EXPECT_EQ(reader->nodeGraphFromFile("missing.ccb"), nullptr);
    // The scene is made in any case and is merely empty when there is nothing to put in it.
    EXPECT_EQ(reader->sceneWithNodeGraphFromFile("missing.ccb")->getChildCount(), 0);
}
