/*
 * Checks that a layout file becomes a tree of nodes whose members and handlers are bound to an
 * owner, and that an AnimationManager plays its sequences. LayoutFile supplies the file, read()
 * returns the root and leaves the manager in the fixture, and Panel acts as owner and delegate and
 * records what it is told. Time passes only through stage.run(), whose arguments are the number of
 * frames and the seconds per frame. Copier stands in for a cache, which is shared by all readers
 * and therefore reset after each test.
 */
#include "Engine/Layout/LayoutReader.h"

#include "Engine/Base/Array.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Tests/Support/LayoutFile.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

#include <map>

using namespace engine;

namespace
{

class Panel : public Node, public MemberAssigner, public SelectorResolver, public AnimationDelegate
{
public:
    bool onAssignCCBMemberVariable(Object* target, const char* name, Node* node) override
    {
        EXPECT_EQ(target, this);
        // In the layouts here the node with tag 2 is the last child of the root. Finding it
        // already shows that members are assigned only once the tree is complete.
        wasComplete = node->getParent() && node->getParent()->childByTag(2);
        // A bare pointer that keeps nothing alive; it is good only as long as the tree exists.
        members[name] = node;
        return true;
    }
    MenuHandler onResolveCCBCCMenuItemSelector(Object*, const char* name) override
    {
        // Compared as std::string, since comparing two char pointers would compare addresses. Any
        // other name gets an empty handler.
        return name == std::string("onClose") ? MenuHandler(this, &Panel::onClose) : MenuHandler();
    }
    ControlHandler onResolveCCBCCControlSelector(Object*, const char*) override { return {}; }
    void completedAnimationSequenceNamed(const char* name) override
    {
        ended.push_back(name);
        // Comes after the name is recorded and as the last step, because the callback may destroy
        // this panel.
        if (onEnded)
            onEnded();
    }
    void onClose(Object*) { ++closed; }

    std::map<std::string, Node*> members;
    std::vector<std::string> ended;
    std::function<void()> onEnded;
    bool wasComplete = false;
    int closed = 0;
};

/// Copies plain nodes, with what a cache must do beside that.
class Copier : public LayoutCache
{
public:
    Node* copy(const std::string& name, AnimationManager* into, MemberAssigner*, SelectorResolver*) override
    {
        const auto found = m_stored.find(name);
        // Null reports a miss. Only hits are counted below.
        if (found == m_stored.end())
            return nullptr;
        ++copies;
        Node* const root = copy(found->second->getRootNode(), *into);
        // Starts only after the whole tree is copied and its animated nodes are registered with
        // the manager.
        into->runAutoPlaySequence();
        return root;
    }
    void store(const std::string& name, AnimationManager* manager) override
    {
        // What goes into the cache must belong to no owner and play nothing, since it serves as
        // the pattern for copies with other owners.
        EXPECT_EQ(manager->getOwner(), nullptr);
        EXPECT_EQ(manager->getRunningSequence(), "");
        m_stored[name] = manager;
        // Keeps a reference to the tree as well, because copy() walks it long after the first
        // read.
        m_roots.push_back(manager->getRootNode());
    }
    void clear() override
    {
        m_stored.clear();
        m_roots.clear();
    }

    int copies = 0;

private:
    Node* copy(Node* source, AnimationManager& into)
    {
        Node* const node = Node::create();
        node->setPosition(source->getPosition());
        // The manager finds a node's keys by this id, so the copy needs the same one as its
        // source.
        node->setNodeId(source->getNodeId());
        // Parents are visited before their children, so the first node to come here is the root.
        // The manager must arrive without one.
        if (!into.getRootNode())
            into.setRootNode(node);
        if (!into.sequenceEmpty(into.layoutName, node->getNodeId()))
            into.addAniNodeIndex(node);
        std::string member;
        auto* const owner = dynamic_cast<MemberAssigner*>(into.getOwner());
        // getNodeTarget fills in the member's name; only a target of 2 is handed to the owner. The
        // cast gives null for a missing owner, which skips the assignment.
        if (into.getNodeTarget(into.layoutName, node->getNodeId(), member) == 2 && owner)
            owner->onAssignCCBMemberVariable(into.getOwner(), member.c_str(), node);
        for (Object* child : *source->getChildren())
            node->addChild(copy(static_cast<Node*>(child), into));
        return node;
    }

    std::map<std::string, Ref<AnimationManager>> m_stored;
    std::vector<Ref<Node>> m_roots;
};

// At rest the mover stands at (5, 5), turned by 45. Each of the first three sequences has keys for
// one property only, which shows what becomes of the others. "open" and "turn" last 1 second by
// their latest key, "nothing" has no length.
constexpr const char* moving = R"({ "root": { "children": [
    { "tag": 1, "member": "mover", "position": [5, 5], "rotation": 45,
      "keys": { "open": { "position": [[0, [0, 0]], [1, [100, 50]]] },
                "turn": { "rotation": [[0, 0], [1, 90]] },
                "hide": { "visible": [[0, true], [0.5, false]] } } },
    { "tag": 2 } ] },
    "sequences": [ { "name": "open", "auto": true }, { "name": "turn" }, { "name": "hide", "duration": 1 },
                   { "name": "idle", "duration": 0.5, "loop": true }, { "name": "nothing" } ] })";

}

class LayoutReaderTest : public testing::Test
{
protected:
    // The cache is unset first: a Copier is local to its test and already gone here, so
    // cleanCache() must not reach it.
    ~LayoutReaderTest() override
    {
        LayoutReader::setCache(nullptr);
        LayoutReader::cleanCache();
    }

    Node* read(const LayoutFile& file, Object* owner)
    {
        LayoutReader* const reader = LayoutReader::create();
        reader->setUseCache(true);
        // Every read replaces the manager, so a test that needs an earlier one has to keep it.
        return reader->read(file.path(), owner, &manager);
    }

    /// What starts before a frame moves in the one after it.
    void start(const char* sequence, float tween = 0)
    {
        manager->runAnimationsForSequenceNamed(sequence, tween);
        // This frame of no length uses up the first one, so a following run(1, 0.75f) lands at
        // 0.75 seconds.
        stage.run(1, 0);
    }

    Stage stage;
    AnimationManager* manager = nullptr;
};

TEST_F(LayoutReaderTest, BindsMembersAndHandlersToTheOwner)
{
    const LayoutFile file(R"({ "root": { "children": [
        { "member": "title" }, { "member": "root.stranger" },
        { "kind": "menu", "children": [ { "kind": "menuItem", "tag": 7, "selector": "onClose", "picture": "gone.png" },
                                        { "kind": "menuItem", "tag": 8, "selector": "unknown" } ] },
        { "tag": 2 } ] } })");
    const auto panel = Ref<Panel>::adopt(new Panel);
    Node* const root = read(file, panel);
    ASSERT_TRUE(root && manager);
    // Only "title" arrives; the name with "root." in front isn't given to the owner.
    EXPECT_EQ(panel->members.size(), 1u);
    EXPECT_EQ(panel->members["title"]->getParent(), root);
    EXPECT_TRUE(panel->wasComplete);
    Node* const menu = static_cast<Node*>(root->getChildren()->objectAtIndex(2));
    EXPECT_EQ(menu->getPosition(), Point());
    // The missing picture doesn't keep item 7 from working. The selector of item 8 resolves to an
    // empty handler, so activating it does nothing and the count stays at 1.
    dynamic_cast<MenuItem*>(menu->childByTag(7))->activate();
    dynamic_cast<MenuItem*>(menu->childByTag(8))->activate();
    EXPECT_EQ(panel->closed, 1);

    EXPECT_TRUE(read(file, nullptr));
    EXPECT_EQ(LayoutReader::create()->read("missing", panel, &manager), nullptr);
    // A failed read also clears the manager left by the one before.
    EXPECT_EQ(manager, nullptr);
}

TEST_F(LayoutReaderTest, ALayoutThatEmbedsItselfManyTimesStaysSmall)
{
    // The file has to exist first so that its path is known; its content is then replaced by a
    // layout that embeds this path eight times.
    const LayoutFile self(R"({ "root": {} })");
    std::string children;
    for (int i = 0; i < 8; ++i)
        children += std::string(i ? ", " : "") + R"({ "kind": "layout", "file": ")" + self.path() + "\" }";
    const LayoutFile embedding(R"({ "root": { "children": [)" + children + "] } }");
    std::filesystem::copy_file(embedding.path(), self.path(), std::filesystem::copy_options::overwrite_existing);

    int nodes = 0;
    const std::function<void(Node*)> count = [&](Node* node)
    {
        ++nodes;
        for (Object* const child : *node->getChildren())
            count(static_cast<Node*>(child));
    };
    count(read(self, nullptr));
    // With one node per layout, five levels of embedding make 37449 nodes and six make 299593, so
    // the nesting has to stop before a full sixth level.
    EXPECT_LT(nodes, 100000);
}

TEST_F(LayoutReaderTest, ReportsTheEndOnceInALaterFrame)
{
    const LayoutFile file(moving);
    const auto panel = Ref<Panel>::adopt(new Panel);
    panel->addChild(read(file, panel));
    stage.run(3, 1);
    EXPECT_TRUE(panel->ended.empty()); // off stage no time goes by

    stage.add(panel);
    // The automatic sequence has been running since the read, but its end can still be reported
    // because no time passed off stage.
    manager->setDelegate(panel);
    EXPECT_EQ(panel->members["mover"]->getPosition(), Point(0, 0));
    stage.run(1, 0.5f);
    EXPECT_EQ(panel->members["mover"]->getPosition(), Point(50, 25));
    stage.run(3, 0.5f);
    EXPECT_EQ(panel->ended, std::vector<std::string>{"open"});
    EXPECT_EQ(manager->getRunningSequence(), "");

    // A sequence without length, and one that the delegate starts.
    panel->onEnded = [&]
    {
        panel->onEnded = nullptr;
        manager->runAnimationsForSequenceNamed("idle");
    };
    // An unknown name is ignored and doesn't replace "nothing". Even without length, that sequence
    // reports its end in a later frame and not inside the call, so the count is still 1.
    manager->runAnimationsForSequenceNamed("nothing");
    manager->runAnimationsForSequenceNamed("unknown");
    EXPECT_EQ(panel->ended.size(), 1u);
    // In these 1.2 seconds "nothing" ends, the delegate starts "idle", and its first round of 0.5
    // is reported. As a loop it goes on running but isn't reported again, also not when "turn"
    // replaces it: four names in all.
    stage.run(4, 0.3f);
    EXPECT_EQ(panel->ended, (std::vector<std::string>{"open", "nothing", "idle"}));
    EXPECT_EQ(manager->getRunningSequence(), "idle");
    manager->runAnimationsForSequenceNamed("turn");
    stage.run(2, 1);
    EXPECT_EQ(panel->ended.back(), "turn");
    EXPECT_EQ(panel->ended.size(), 4u);
}

TEST_F(LayoutReaderTest, TheDelegateMayDestroyThePanelAtTheEnd)
{
    const LayoutFile file(moving);
    auto* const panel = new Panel;
    panel->addChild(read(file, panel));
    manager->setDelegate(panel);
    stage.add(panel);
    // Must not hold a reference, or the panel would survive its removal.
    const Weak<Panel> watched(panel);
    panel->onEnded = [&] { watched->removeFromParent(); };
    // Leaves the scene with the last reference, so the callback destroys the panel while its end
    // is being reported.
    panel->release();
    stage.run(2, 1);
    EXPECT_EQ(watched.get(), nullptr);
}

TEST_F(LayoutReaderTest, SequencesMayFollowEachOtherInAnyOrder)
{
    const LayoutFile file(moving);
    const auto panel = Ref<Panel>::adopt(new Panel);
    panel->addChild(read(file, panel));
    stage.add(panel);
    Node* const mover = panel->members["mover"];
    stage.run(2, 1);
    EXPECT_EQ(mover->getPosition(), Point(100, 50));
    EXPECT_EQ(mover->getRotation(), 45);

    start("hide");
    // "hide" has no keys for the position, so it goes back to the layout's own value and not to
    // where "open" left it.
    EXPECT_EQ(mover->getPosition(), Point(5, 5));
    stage.run(1, 0.75f);
    EXPECT_FALSE(mover->isVisible());

    // The tween leads from the current 45 to the first key, 0, within a second, hence 22.5
    // halfway. The next second finishes it and plays half of "turn", from 0 to 90, hence 45.
    // Visibility returns only after the tween.
    start("turn", 1);
    EXPECT_EQ(mover->getRotation(), 45);
    stage.run(1, 0.5f);
    EXPECT_FLOAT_EQ(mover->getRotation(), 22.5f); // on the way to the first key
    EXPECT_FALSE(mover->isVisible());
    stage.run(1, 1);
    EXPECT_FLOAT_EQ(mover->getRotation(), 45);
    EXPECT_TRUE(mover->isVisible());

    // In fake mode the time runs on and the sequence ends, but the nodes are left alone. Switching
    // it off puts them where the sequence ended, at 90.
    manager->setFakeMode(true);
    mover->setRotation(7);
    stage.run(2, 1);
    EXPECT_EQ(mover->getRotation(), 7);
    EXPECT_EQ(manager->getRunningSequence(), "");
    manager->setFakeMode(false);
    EXPECT_EQ(mover->getRotation(), 90);
}

TEST_F(LayoutReaderTest, CopiesFromTheCacheLiveOnTheirOwn)
{
    const LayoutFile file(moving);
    Copier copier;
    LayoutReader::setCache(&copier);
    const Ref<Panel> panels[] = {Ref<Panel>::adopt(new Panel), Ref<Panel>::adopt(new Panel)};
    AnimationManager* managers[2] = {};
    for (int i = 0; i < 2; ++i)
    {
        panels[i]->addChild(read(file, panels[i]));
        managers[i] = manager;
        stage.add(panels[i]);
        EXPECT_EQ(panels[i]->members.size(), 1u);
    }
    // The first read is answered with a copy too, made after storing, so two reads give two
    // copies.
    EXPECT_EQ(copier.copies, 2);
    EXPECT_NE(panels[0]->members["mover"], panels[1]->members["mover"]);

    // Replaces "open" in the first panel only: its mover returns to (5, 5) while the other reaches
    // (100, 50).
    managers[0]->runAnimationsForSequenceNamed("turn");
    stage.run(2, 1);
    EXPECT_EQ(panels[0]->members["mover"]->getPosition(), Point(5, 5));
    EXPECT_EQ(panels[1]->members["mover"]->getPosition(), Point(100, 50));
    EXPECT_FALSE(managers[0]->isStale());
    LayoutReader::cleanCache();
    // Clearing the cache marks managers that are already in use as stale.
    EXPECT_TRUE(managers[0]->isStale());
    LayoutReader::setCache(nullptr);
}

TEST_F(LayoutReaderTest, ScriptsGetMembersInTheirTable)
{
    const LayoutFile file(R"({ "root": { "children": [
        { "kind": "menu", "children": [ { "kind": "menuItem", "member": "button", "selector": "onPress" } ] } ] } })");
    LuaEngine* const lua = LuaEngine::instance();
    ScriptEngine::setCurrent(lua);
    // Resetting before and after keeps globals such as "pressed" from passing between tests. The
    // binding is opened after the reset, in the state that the script then uses.
    lua->getStack()->reset();
    openLayoutBinding(lua->getStack()->getState());
    // onPress is found through the metatable, not in the panel's own table, while the button is
    // put into the panel itself. A failed assert makes executeString return something other than
    // 0.
    const std::string script = "local class = { onPress = function(item) pressed = item end }\n"
                               "local panel = setmetatable({}, { __index = class })\n"
                               "local root, manager = loadLayout('" +
                               file.path() +
                               "', panel)\n"
                               "panel.button:activate()\n"
                               "assert(pressed == panel.button and root and not manager:hasSequence('open'))\n"
                               "assert(not loadLayout('missing', panel))";
    EXPECT_EQ(lua->executeString(script.c_str()), 0);
    lua->getStack()->reset();
    ScriptEngine::setCurrent(nullptr);
}
