/*
 * Checks that layout trees copied from the cache look and behave like those read from their file.
 * The fixture hands LayoutReader a cache, and read() goes through it unless told otherwise. One
 * test compares photographs of the stage, one checks that members, button handlers and animations
 * of each copy reach its own owner, and the last covers trees that the cache must not take because
 * a copy would lose something.
 */
#include "engine-additions/NodeClone.h"

#include "Engine/Base/Array.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/GL.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Tests/Support/LayoutFile.h"
#include "Tests/Support/Paint.h"
#include "Tests/Support/Stage.h"

#include <map>

using namespace engine;

namespace
{
// Stands in for the object that a layout is read for: it notes the members it is given, offers one
// button handler and counts the presses.
class Owner : public Node, public MemberAssigner, public SelectorResolver
{
public:
    bool onAssignCCBMemberVariable(Object*, const char* name, Node* node) override
    {
        members[name] = node;
        // Node 99 comes after the member among its siblings, so finding it shows that the tree was
        // complete before members were handed out. Each call overwrites the answer, so it tells
        // about the last member.
        hasWholeTree = node->getParent() && node->getParent()->childByTag(99);
        // Empties the cache in the middle of a read, while the tree may still be in the making
        // from it.
        if (purges)
            LayoutReader::cleanCache();
        return true;
    }
    MenuHandler onResolveCCBCCMenuItemSelector(Object*, const char* name) override
    {
        // The std::string makes this compare characters and not pointers. Other names get an empty
        // handler.
        return name == std::string("onPress") ? MenuHandler(this, &Owner::onPress) : MenuHandler();
    }
    ControlHandler onResolveCCBCCControlSelector(Object*, const char*) override { return {}; }
    void onPress(Object*) { ++presses; }

    std::map<std::string, Node*> members;
    bool hasWholeTree = false;
    bool purges = false;
    int presses = 0;
};

class NodeCloneTest : public testing::Test
{
protected:
    NodeCloneTest() { LayoutReader::setCache(&cache); }
    // The reader keeps a pointer to the cache member, which would dangle after the test. The cache
    // is emptied first, while the reader still knows it.
    ~NodeCloneTest() override
    {
        LayoutReader::cleanCache();
        LayoutReader::setCache(nullptr);
    }

    // Each call points manager at the animations of the tree just read, so a test has to look at
    // them before it reads the next one.
    Node* read(const std::string& path, Owner* owner, bool useCache = true)
    {
        LayoutReader* const reader = LayoutReader::create();
        reader->setUseCache(useCache);
        return reader->read(path, owner, &manager);
    }

    /// The whole stage with this node alone on it.
    std::vector<uint8_t> photograph(Node* node, const std::string& name)
    {
        // Takes the node photographed before off the stage, which may be the end of it.
        stage.scene()->removeAllChildren();
        stage.add(node);
        stage.run(2);
        stage.save(name);
        return gl::readPixels(0, 0, 480, 320);
    }

    Stage stage;
    NodeCloneCache cache;
    AnimationManager* manager = nullptr;
};

/// Paints the pictures that the source names, and puts their paths in.
std::string withPictures(std::string source)
{
    const std::string picture = std::filesystem::temp_directory_path() / "clone.png";
    const std::string other = std::filesystem::temp_directory_path() / "clone2.png";
    // The painting differs from its mirror image and has holes, so a lost flip or opacity changes
    // the photograph.
    paintFile(picture, {"RRRRG", "R...G", "R.B.G", "YYYYG"});
    paintFile(other, {"MM", "CC"});
    // Each search starts from the beginning again, so it ends only because the inserted path does
    // not contain the mark itself.
    for (const auto& [mark, path] : {std::pair<std::string, std::string>{"PICTURE", picture}, {"OTHER", other}})
        for (size_t at = source.find(mark); at != std::string::npos; at = source.find(mark))
            source.replace(at, mark.size(), path);
    return source;
}
}

TEST_F(NodeCloneTest, ACopyLooksAsTheLayoutDoes)
{
    // Gives nearly every node something other than its default, such as a turn, a flip, an opacity
    // or a box, so that a property left out of the copy shows. Hidden nodes would appear if their
    // visibility were lost.
    const LayoutFile file(withPictures(R"({ "root": { "size": [400, 300], "position": [10, 5], "children": [
        { "kind": "colorLayer", "size": [100, 60], "anchor": [0.5, 0.5], "position": [80, 250], "rotation": 20,
          "color": [200, 100, 50], "opacity": 200, "children": [ { "kind": "sprite", "picture": "PICTURE", "scale": 4 } ] },
        { "kind": "sprite", "picture": "PICTURE", "position": [200, 250], "scale": [10, 6], "flip": [true, false],
          "opacity": 128, "color": [255, 255, 0] },
        { "kind": "nineSlice", "picture": "PICTURE", "size": [90, 50], "position": [300, 250], "insets": [1, 1, 3, 1],
          "color": [255, 128, 128] },
        { "kind": "label", "text": "Carrots and turnips and more", "fontSize": 18, "box": [120, 0], "align": "right",
          "position": [80, 150], "color": [255, 240, 80], "rotation": -10 },
        { "kind": "label", "text": "hidden", "fontSize": 40, "position": [200, 150], "visible": false },
        { "kind": "colorLayer", "size": [50, 50], "position": [200, 100], "visible": false },
        { "kind": "menu", "position": [20, 20], "children": [
            { "kind": "menuItem", "picture": "PICTURE", "disabledPicture": "OTHER", "enabled": false, "scale": 10,
              "position": [30, 30] },
            { "kind": "menuItem", "picture": "PICTURE", "scale": 8, "position": [100, 30], "color": [0, 255, 255] },
            { "kind": "menuItem", "picture": "PICTURE", "scale": 8, "position": [160, 30], "visible": false } ] },
        { "kind": "layer", "size": [40, 40], "anchor": [1, 1], "position": [380, 100], "scale": 2, "children": [
            { "kind": "sprite", "picture": "OTHER", "scale": 10 } ] } ] } })"));
    // Read without the cache, this is the measure for all photographs that follow.
    const auto asRead = photograph(read(file.path(), nullptr, false), "clone-read");
    const auto asCopied = photograph(read(file.path(), nullptr), "clone-copied");
    EXPECT_TRUE(asRead == asCopied);
    Node* const root = read(file.path(), nullptr);
    // A tree from the cache carries its key, the path without ".ccbi".
    EXPECT_EQ(root->getCacheInfo() + ".ccbi", file.path());
    EXPECT_TRUE(photograph(root, "clone-copied") == asRead);
    // The clone is made before photograph() runs and clears the stage, so the root is still there
    // to be copied.
    EXPECT_TRUE(photograph(NodeClone::cloneNodes(root), "clone-cloned") == asRead);
}

TEST_F(NodeCloneTest, EachCopyBelongsToItsOwner)
{
    // In both places the node with tag 99 comes after the member, as hasWholeTree needs it.
    // "unknown" is a selector for which the owner has no handler.
    const LayoutFile file(R"({ "root": { "children": [
        { "member": "mover", "keys": { "open": { "position": [[0, [0, 0]], [1, [100, 50]]] } } },
        { "kind": "menu", "position": [0, 0], "children": [
            { "kind": "menuItem", "member": "button", "selector": "onPress", "size": [40, 40], "position": [200, 200] },
            { "kind": "menuItem", "selector": "unknown", "tag": 99 } ] },
        { "tag": 99 } ] },
        "sequences": [ { "name": "open", "auto": true } ] })");
    const Ref<Owner> owners[] = {Ref<Owner>::adopt(new Owner), Ref<Owner>::adopt(new Owner)};
    // Both owners read the same file, and the second must get nodes, handlers and an animation of
    // its own.
    for (const Ref<Owner>& owner : owners)
    {
        owner->addChild(read(file.path(), owner));
        stage.add(owner);
        EXPECT_TRUE(owner->hasWholeTree);
        EXPECT_EQ(owner->members.size(), 2u);
        EXPECT_EQ(manager->getRunningSequence(), "open");
        // Three steps of half a second pass the last key at 1 second, so the mover has arrived at
        // its end.
        stage.run(3, 0.5f);
        EXPECT_EQ(owner->members["mover"]->getPosition(), Point(100, 50));
        stage.tap({205, 205});
        EXPECT_EQ(owner->presses, 1);
        // The buttons of both owners are in the same place, so the first has to be hidden before
        // the second is tapped.
        owner->setVisible(false);
    }
    EXPECT_NE(owners[0]->members["button"], owners[1]->members["button"]);

    // A copy of a finished tree calls nobody.
    auto* const button = dynamic_cast<MenuItemSprite*>(owners[0]->members["button"]);
    NodeClone::copyCCMenuItemSprite(button)->activate();
    EXPECT_EQ(owners[0]->presses, 1);
    EXPECT_EQ(NodeClone::cloneNodes(nullptr), nullptr);
    // A key that was not stored gives null and not an empty node.
    EXPECT_EQ(NodeClone::cloneCacheNode("stranger", manager, nullptr, nullptr), nullptr);

    // This owner clears the cache during its first member call, and still has to receive the
    // second member and the whole tree.
    const auto purger = Ref<Owner>::adopt(new Owner);
    purger->purges = true;
    EXPECT_TRUE(read(file.path(), purger));
    EXPECT_EQ(purger->members.size(), 2u);
    stage.run();
}

TEST_F(NodeCloneTest, WhatCantBeCopiedIsReadAgain)
{
    // Each of these has something that a copy would not carry over: a second colour, a child below
    // a label, or a kind of node that is not copied, here one level down.
    const char* const sources[] = {
        R"({ "root": { "kind": "colorLayer", "endColor": [0, 0, 0] } })",
        R"({ "root": { "kind": "label", "children": [ {} ] } })",
        R"({ "root": { "children": [ { "kind": "scrollView" } ] } })",
    };
    for (const char* const source : sources)
    {
        const LayoutFile file(source);
        Node* const root = read(file.path(), nullptr);
        ASSERT_TRUE(root);
        // The empty key shows that the tree came from the file and not from the cache.
        EXPECT_EQ(root->getCacheInfo(), "");
        // Taking off the 5 characters of ".ccbi" gives the key under which the tree would have
        // been stored.
        EXPECT_EQ(NodeClone::cloneCacheNode(file.path().substr(0, file.path().size() - 5), manager, nullptr, nullptr),
                  nullptr);
    }
    // Cloned directly, a gradient becomes a plain colour layer with the first of its colours. This
    // loss is why the first layout above has to be read again.
    GradientLayer* const gradient = GradientLayer::create({1, 2, 3, 255}, {9, 9, 9, 255});
    Node* const copy = NodeClone::cloneNodes(gradient);
    EXPECT_EQ(dynamic_cast<GradientLayer*>(copy), nullptr);
    EXPECT_EQ(dynamic_cast<ColorLayer*>(copy)->getColor(), (Color3B{1, 2, 3}));
}
