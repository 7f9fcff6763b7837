/*
 * Checks the three ways in which events travel between the game and Lua: broadcasts by channel,
 * reactions to map edits, and the proxy through which scripts raise an event. Lua listeners are
 * kept functions known by a number, and they leave notes when called. Native listeners collect
 * what they hear in their own fields. The broadcast center and the map reactions are shared
 * objects, so the tests remove what they registered.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/EventCenterProxy.h"
#include "Game/Common/Event/QMBroadcast.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"

#include <gtest/gtest.h>

using engine::String;

namespace
{
class ScriptEventsTest : public testing::Test
{
protected:
    // Answers the number of a new Lua function that notes its name and then its arguments, so one
    // string shows who was called, with what, and in which order.
    int listener(const std::string& name) const
    {
        return scripts.keep("function(...) note('" + name + "', ...) return 1 end");
    }

    // Collects the strings and arrays the tests create. Declared first, it is destroyed last,
    // after the services and scripts that may have used them.
    engine::AutoreleasePool pool;
    GameServices services;
    const Scripts scripts{*services->getLuaService()};
};

// A native listener. It takes the payload for a String without checking, so it must not be sent
// null or another type.
struct Radio
{
    void hear(const std::string& channel, engine::Object* payload)
    {
        heard += channel + static_cast<String*>(payload)->text() + " ";
    }
    std::string heard;
};
}

TEST_F(ScriptEventsTest, BroadcastsReachNativeListenersAndScripts)
{
    QMBroadcast* const center = QMBroadcast::Instance();
    using Callback = Callback2Method<Radio, void, const std::string&, engine::Object*>;
    Radio one, other;
    auto* const first = center->regCallback("task", new Callback(&one, &Radio::hear));
    auto* const second = center->regCallback("tutorial", new Callback(&other, &Radio::hear));
    const int handler = center->regScriptCallback("task", listener("task"));
    // The same handler is registered twice and is called twice for one message, as the two equal
    // notes show. The number 0 stands for no function and adds nothing.
    center->regScriptCallback("task", handler);
    center->regScriptCallback("task", 0);
    const int lesson = center->regScriptCallback("tutorial", listener("lesson"));

    // While no tutorial runs, send reaches the task channel and alwaysSendMsg the tutorial one. So
    // messages 1 and 4 arrive, and 2 and 3 are lost.
    center->send("task", String::create("1"));
    center->alwaysSendMsg("task", String::create("2"));
    center->send("tutorial", String::create("3"));
    center->alwaysSendMsg("tutorial", String::create("4"));
    EXPECT_EQ(one.heard, "task1 ");
    EXPECT_EQ(other.heard, "tutorial4 ") << "no tutorial is running";
    EXPECT_EQ(scripts.takeNotes(), "task task 1;task task 1;lesson tutorial 4;");

    // The first call finds the callback without being told its channel, the second needs both.
    center->unregAllCallback(first);
    center->unregCallback("tutorial", second);
    center->unregScriptCallback("task", handler);
    center->unregScriptCallback("tutorial", lesson);
    center->send("task", String::create("5"));
    // A null payload is possible here because both tutorial listeners have just been removed.
    center->alwaysSendMsg("tutorial", nullptr);
    EXPECT_EQ(one.heard + other.heard, "task1 tutorial4 ");
    // The function is released, although it had been registered twice.
    EXPECT_FALSE(scripts.isKept(handler));
}

TEST_F(ScriptEventsTest, MapEditsCountOnTheHomeFarm)
{
    CSceneManager* const scenes = controllers()->getSceneManager();
    EventReactController* const reactions = EventReactController::sharedInstance();
    reactions->clear();
    const int ended = reactions->registerHandler(EventTypeMapEditEnded, listener("ended"));
    // Registering the same handler again has no effect here: "ended" is noted once, unlike with
    // broadcasts.
    reactions->registerHandler(EventTypeMapEditEnded, ended);
    reactions->registerHandler(EventTypeMapObjEdited, listener("edited"));
    reactions->registerHandler(EventTypeAfterMapExtend, listener("extended"));

    reactions->mapEditbegan();
    EXPECT_TRUE(reactions->isMapEditMode());
    // On the second farm the end of editing is ignored and the mode stays on, while the extension
    // of the map is still reported. The end counts once the home farm is back.
    scenes->setCurrentScene(SceneTypeSecondFarm);
    reactions->mapEditEnded();
    EXPECT_TRUE(reactions->isMapEditMode());
    reactions->afterMapExtend();
    scenes->setCurrentScene(SceneTypeDefault);
    reactions->mapEditEnded();
    EXPECT_FALSE(reactions->isMapEditMode());
    EXPECT_EQ(scripts.takeNotes(), "extended ;ended ;");

    reactions->mapObjEdited(650011, "move");
    reactions->mapObjEdited(650012, "move");
    reactions->mapObjEdited(650012, "plugWarehouseMoveIn");
    // Three edits leave two notes, so one of these pairs of object and action goes unreported.
    EXPECT_EQ(scripts.takeNotes(), "edited ;edited ;");
    reactions->unregisterHandler(EventTypeMapEditEnded, ended);
    EXPECT_FALSE(scripts.isKept(ended));
    reactions->clear();
    // After clear, the listener for extensions is gone too.
    reactions->afterMapExtend();
    EXPECT_EQ(scripts.takeNotes(), "");
}

TEST_F(ScriptEventsTest, ScriptsAskForAStateOfTheMap)
{
    struct Map : engine::has_slots
    {
        void change(int state) { states.push_back(state); }
        std::vector<int> states;
    } map;
    services->getEventCenter()->sigMapStateChanged.connect(&map, &Map::change);
    engine::Array* const arguments = engine::Array::create();
    // The event needs exactly one argument. Null, an empty array and the pair of 3 and 4 are
    // ignored, as is an unknown event name, so 3 arrives once.
    EventCenterProxy("onMapStateChanged", nullptr);
    EventCenterProxy("onMapStateChanged", arguments);
    arguments->addObject(String::create("3"));
    EventCenterProxy("onMapStateChanged", arguments);
    EventCenterProxy("else", arguments);
    arguments->addObject(String::create("4"));
    EventCenterProxy("onMapStateChanged", arguments);
    EXPECT_EQ(map.states, std::vector<int>{3});
}
