/*
 * Drives the service between the game and its Lua scripts: it tells handlers about events, resets
 * the scripts, calculates with 64-bit numbers for them and sends their requests. Handlers are
 * registered by kind and write notes, which the tests compare with the events raised. Requests go
 * out one at a time into a recorder, and the end of one, with or without a reply, lets the next
 * one out.
 */
#include "Game/Common/Scripting/CQMLuaService.h"

#include "Engine/Scene/Node.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/LuaSyncService.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"
#include "Tests/Support/WebRecorder.h"

#include <gtest/gtest.h>

#include <utility>

namespace
{
class CQMLuaServiceTest : public testing::Test
{
protected:
    // Runs before the members are destroyed, so the handlers are dropped while the services and
    // scripts still exist.
    ~CQMLuaServiceTest() override { lua.clear(); }

    void listen(CQMLuaService::HandlerKind kind, const std::string& name)
    {
        lua.registerScriptHandler(scripts.keep("function(...) note('" + name + "', ...) end"), kind);
    }

    engine::AutoreleasePool pool;
    GameServices services;
    CQMLuaService& lua = *services->getLuaService();
    const Scripts scripts{lua};
};
}

TEST_F(CQMLuaServiceTest, TellsEachKindItsOwnEvents)
{
    // Handlers of one kind run in the order they were registered. The notes follow the calls
    // below, and the activity's progress, which nobody listens to, leaves none.
    listen(CQMLuaService::BarnProductChanged, "barn");
    listen(CQMLuaService::BarnProductChanged, "again");
    listen(CQMLuaService::LabBarnProductChanged, "lab");
    listen(CQMLuaService::UseRainOnMap, "rain");
    listen(CQMLuaService::SubTaskProgressed, "task");
    lua.executeLabBarnProductChangedCallback(7);
    lua.executeBarnProductChangedCallback(8, 2);
    lua.executeOnUseRainOnMap(0.5f);
    lua.executeOnSubTaskProgressed(1, 2, 3, 4, "main");
    lua.executeOnActivityProgress();
    EXPECT_EQ(scripts.takeNotes(), "lab 7;barn 8 2;again 8 2;rain 0.5;task 1 2 3 4 main;");

    listen(CQMLuaService::ImageReady, "picture");
    lua.setEnabled(true);
    services->getResourceManager()->onImageResourceDownloaded("icons/4.png", "4", "item");
    EXPECT_EQ(scripts.takeNotes(), "picture 4 item icons/4.png;");

    // The record and the node are objects; scripts may keep the record.
    lua.registerScriptHandler(scripts.keep("function(event) kept = event end"), CQMLuaService::TaskProgress);
    // The event is a temporary and gone after this line, yet the next one reads kept. The script
    // must therefore hold a record of its own.
    lua.executeOnTaskProgress(QMEvent("harvest", "8", 3));
    scripts.run("note(kept.action, kept.item, kept.count)");
    lua.registerScriptHandler(scripts.keep("function(_, _, _, node) if node then node:removeFromParent() end end"),
                              CQMLuaService::RandomDrop);
    lua.registerScriptHandler(
        scripts.keep("function(...) local _, _, _, node = ... note(select('#', ...), node and node:getTag()) end"),
        CQMLuaService::RandomDrop);
    engine::Node* const node = new engine::Node;
    node->setTag(6);
    engine::Node::create()->addChild(node);
    // From here on the parent alone holds the node. The first handler removes it, so the service
    // has to keep it alive until the second has read its tag.
    node->release();
    lua.executeRandomDrop(1, 2, 3, node);
    // Without a node the scripts get three arguments, not a fourth that is nil.
    lua.executeRandomDrop(1, 2, 3, nullptr);
    EXPECT_EQ(scripts.takeNotes(), "harvest 8 3;4 6;3;");
}

TEST_F(CQMLuaServiceTest, ResetsTheScripts)
{
    Zentik::CFeatureManager* const features = services->getFeatureManager();
    features->add(new Zentik::CFeature("gone", false));
    // Notes go to a file, opened for appending, so what is written before a reset can be read
    // after it.
    const std::string notes = scripts.folder + "notes";
    const std::string keepNotes =
        "function keep(text) local f = io.open('" + notes + "', 'a') f:write(text) f:close() end ";
    scripts.write("ZAZiv.lua", keepNotes + "keep('library ') function LUA_GLOBAL_CALL(code) keep(code .. ' ') end");
    scripts.write("gone/controller.lua", "function shutdown_gone() keep('down ') end");
    lua.reset();
    lua.onLuaError("x");
    EXPECT_EQ(g_nLuaErrorCount, 1);
    lua.resetLuaData();
    lua.reset();
    EXPECT_EQ(g_nLuaErrorCount, 0);
    // down stands before the second library: the feature is shut down while the old scripts, with
    // their keep, are still there.
    EXPECT_EQ(readFile(notes), "library 7 6 down library ");
    features->deleteAll();
}

TEST_F(CQMLuaServiceTest, HelpsScriptsWithLargeNumbers)
{
    // 9007199254740993 is 2^53 + 1, which a double can't hold, so it is passed in as text. Reading
    // stops at the first letter: 12x gives 12, and x gives 0.
    scripts.run("local s = CQMLuaService "
                "local id = s:stringToInt64('9007199254740993') "
                "note(s:int64ToCCString(id):text(), tostring(s:isInt64Equal(id, '9007199254740993')), "
                "s:compareInt64(1, 2), s:compareInt64(5, 5), s:compareInt64(9, id), s:addInt64(id, 1), "
                "s:stringToInt64('12x'), s:stringToInt64('x'))");
    EXPECT_EQ(scripts.takeNotes(), "9007199254740993 true -1 0 -1 9007199254740994 12 0;");
}

namespace
{
/// The requests go into a recorder. No farm action waits before them.
class ScriptRequests : public CQMLuaServiceTest
{
protected:
    LuaSyncService* request(const char* action)
    {
        auto* const made = LuaSyncService::create(
            action, scripts.keep("function(action, data, text) note(action, data:getInt32('a'), text) end"), false,
            false);
        lua.syncRequest(made);
        return made;
    }
    LuaSyncService* sent() { return static_cast<LuaSyncService*>(web.requests.back().get()); }
    void reply(const char* json)
    {
        Zentik::CJSONReader reader;
        reader.parse(json, strlen(json));
        // Taken out of the list first, as processing the reply can send the next request into the
        // same list.
        const auto request = std::move(web.requests.front());
        web.requests.erase(web.requests.begin());
        static_cast<LuaSyncService*>(request.get())->process(reader.getRootDataObject());
    }

    ScriptRequests() { GlobalData::instance()->getConfigData()->setPostMergeEnabled(false); }
    ~ScriptRequests() override { GlobalData::instance()->getConfigData()->setPostMergeEnabled(true); }

    WebRecorder& web = *WebRecorder::install(*getApp());
};
}

TEST_F(ScriptRequests, GoOneAfterAnother)
{
    LuaSyncService* const first = request("first");
    LuaSyncService* const second = request("second");
    // Asking again for a request that is out or waiting must not queue it twice: after second
    // comes third.
    lua.syncRequest(first);
    lua.syncRequest(second);
    request("third");
    ASSERT_EQ(web.requests.size(), 1u);
    EXPECT_EQ(sent(), first);
    reply(R"({"a":1})");
    ASSERT_EQ(web.requests.size(), 1u);
    EXPECT_EQ(sent(), second);

    // What waits isn't forgotten when the server takes to merged posts.
    GlobalData::instance()->getConfigData()->setPostMergeEnabled(true);
    // A reply without a document ends it too.
    std::exchange(web.requests, {}).clear();
    // Clearing destroyed second, which let third out. The exchange had put a fresh list in place
    // beforehand, so third wasn't cleared along with it.
    ASSERT_EQ(web.requests.size(), 1u);
    reply(R"({"a":3})");
    EXPECT_TRUE(web.requests.empty());
    EXPECT_EQ(scripts.takeNotes(), R"(first 1 {"a":1};third 3 {"a":3};)");
}

TEST_F(ScriptRequests, AreMadeByScripts)
{
    scripts.run("local request = LuaSyncService:create('buy', function(action, data) note(action, data:hasKey('a')"
                " and 'a') end, false, false) request:kvMap():addEntry('item', '8')"
                " getApp():getLuaService():syncRequest(request)");
    ASSERT_EQ(web.requests.size(), 1u);
    EXPECT_STREQ(sent()->getValue("item"), "8");
    reply(R"({"a":1})");
    EXPECT_EQ(scripts.takeNotes(), "buy a;");
}

TEST_F(ScriptRequests, EndWithTheScripts)
{
    request("first");
    request("second");
    lua.clear();
    EXPECT_EQ(web.requests.size(), 1u) << "what waited is gone";

    request("new");
    // clear gave the turn back, so new goes out although first has no answer yet, and next waits
    // behind new. The reply below belongs to first, the oldest; if it freed the turn, next would
    // go out and the count would be 2.
    ASSERT_EQ(web.requests.size(), 2u);
    request("next");
    reply(R"({"a":1})");
    EXPECT_EQ(web.requests.size(), 1u) << "a late reply frees nobody's turn";
    // The handler of first is gone since clear, so its late reply leaves no note.
    EXPECT_EQ(scripts.takeNotes(), "");
}
