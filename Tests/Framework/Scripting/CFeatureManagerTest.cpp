/*
 * Checks how the feature manager turns the server's lists into features and drives their Lua
 * scripts. Test scripts are written to disk and call note(), whose arguments are collected as
 * text, joined by spaces and closed by a semicolon. A comparison of takeNotes() therefore shows
 * which functions ran, in what order and with which values. Taking the notes empties them, so each
 * check covers only the calls since the last.
 */
#include "Framework/Scripting/CFeatureManager.h"

#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/CMPReader.h"
#include "Tests/Support/Scripts.h"

#include <gtest/gtest.h>

using namespace Zentik;

namespace
{
class CFeatureManagerTest : public testing::Test
{
protected:
    CFeatureManagerTest()
    {
        lua->setEnabled(true);
        // The manager reports to scripts through this global function. A call without a list is
        // noted with an empty second value, hence "0 ;" in the expected texts.
        scripts.run("function LUA_GLOBAL_CALL(code, list) note(code, list and tostring(list[1]) or '') end");
    }

    // All calls share one reader, so use the returned object before the next call.
    IDataObject* read(const std::string& json)
    {
        EXPECT_TRUE(reader.parse(json.data(), json.size())) << json;
        return reader.getRootDataObject();
    }
    void parseFeatures(const std::string& json) { features->parseFeatures(read(json)); }
    CFeature* get(const char* name) { return features->getFeature(name); }
    bool isEnabled(const char* name) { return get(name) && get(name)->getEnabled(); }

    engine::AutoreleasePool pool;
    ScriptServices services;
    CLuaService* const lua = services.getLuaService();
    const Scripts scripts{*lua};
    CJSONReader reader;
    CFeatureManager* const features = services.getFeatureManager();
};
}

TEST_F(CFeatureManagerTest, FollowsTheServersList)
{
    // Numbers and flags may come as text or as 1. A feature that is disabled from the start isn't
    // created at all.
    parseFeatures(R"({"gallery": {"enabled": 1, "Unlock_level": "7", "download_resource": "true"},
                      "off": {"enabled": false}, "wheel": {"enabled": true}})");
    ASSERT_TRUE(get("gallery") && get("wheel"));
    EXPECT_EQ(get("gallery")->getUnlcoklevel(), 7);
    EXPECT_TRUE(get("gallery")->getWillDownloadUIResources());
    EXPECT_EQ(get("wheel")->getUnlcoklevel(), 0);
    EXPECT_FALSE(get("off"));
    EXPECT_FALSE(get(nullptr));

    CFeature* const wheel = get("wheel");
    // A second feature of the same name must not replace the first.
    features->add(new CFeature("wheel", false));
    EXPECT_EQ(get("wheel"), wheel);

    // A second farm's features come beside those of the first.
    features->setFastSwitch(true);
    // With fast switching on, a list is merged: gallery stays though it isn't named, and wheel is
    // disabled but keeps its object. With it off, the next list replaces everything, and gallery
    // is gone.
    parseFeatures(R"({"wheel": {"enabled": false}, "off": {"enabled": false}, "boat": {"enabled": true}})");
    EXPECT_TRUE(isEnabled("gallery") && isEnabled("boat") && get("wheel") == wheel);
    EXPECT_FALSE(isEnabled("wheel") || get("off"));
    features->setFastSwitch(false);
    parseFeatures(R"({"boat": {"enabled": true}})");
    EXPECT_TRUE(get("boat") && !get("gallery"));
}

TEST_F(CFeatureManagerTest, HandsEachFeatureItsData)
{
    // Each "no" marks a function that must not run: parseData_a because parseDataLua_a takes
    // precedence, the one of broken because its text isn't valid JSON, and the one of off because
    // its data disables it. The script of late doesn't exist yet.
    scripts.write("a/controller.lua",
                  "function parseDataLua_a(text) note('a', text) end function parseData_a() note('no') end");
    scripts.write("b/controller.lua", "function parseData_b(data) note('b', data:getInt32('coins', 0)) end");
    scripts.write("broken/controller.lua", "function parseData_broken() note('no') end");
    scripts.write("off/controller.lua", "function parseDataLua_off() note('no') end");
    parseFeatures(R"({"a": {"enabled": true}, "b": {"enabled": true}, "broken": {"enabled": true},
                      "late": {"enabled": true}, "off": {"enabled": true}})");

    // The player's level is taken from userinfo, not from the 0 beside it.
    features->setParsingDataForAll(read(R"({"level": 0, "userinfo": {"level": "12"}, "a": {"x": 1},
        "b": {"coins": 5, "enabled": "1", "Unlock_level": "3"}, "late": {"y": 2}, "off": {"enabled": false}})"));
    get("broken")->setParsingDataStr("{");
    EXPECT_EQ(features->getLevel(), 12);
    EXPECT_EQ(get("b")->getUnlcoklevel(), 3);
    features->performParsingForAll();
    EXPECT_EQ(scripts.takeNotes(), R"(0 ;a {"x":1};b 5;6 true;)");

    // Data waits until its script is there, and is read once.
    scripts.write("late/controller.lua", "function parseDataLua_late(text) note('late', text) end");
    // Only late is noted now, as the data of a and b has been used up. The call after it finds
    // nothing left either.
    features->performParsingForAll();
    features->performParsingForFeature("late");
    EXPECT_EQ(scripts.takeNotes(), R"(0 ;late {"y":2};6 true;)");

    // Scripts read JSON, also when the server sends MessagePack.
    CMPReader packed;
    // MessagePack for the {"z":3} expected below. The length leaves out the literal's closing
    // zero.
    constexpr char bytes[] = "\x81\xa1z\x03";
    ASSERT_TRUE(packed.parse(bytes, sizeof bytes - 1));
    get("late")->setParsingData(packed.getRootDataObject());
    features->performParsingForFeature("late");
    EXPECT_EQ(scripts.takeNotes(), R"(late {"z":3};)");
}

TEST_F(CFeatureManagerTest, DownloadsWhatThePlayerSoonReaches)
{
    CResourceManager* const resources = services.getResourceManager();
    resources->setCacheRootPath((scripts.folder + "cache").c_str());
    resources->setResourceFolderForDevice("hd");
    const auto count = [&](int kinds)
    {
        CResourceDownloadCollection batch(nullptr);
        features->addDownloadResources(&batch, kinds);
        return batch.getTotalCount();
    };
    for (const char* const name : {"lua_scripts/near.zip", "lua_scripts/common.zip", "ui/near_hd.zip", "ui/far_hd.zip"})
        resources->fillTable(name, "_1#10#0123", nullptr);
    parseFeatures(R"({"near": {"enabled": true, "Unlock_level": 14, "download_resource": true},
                      "far": {"enabled": true, "Unlock_level": 15, "download_resource": true},
                      "plain": {"enabled": true}, "farm_contest": {"enabled": true}})");
    // At level 10 a feature for level 14 is near enough and one for level 15 isn't. The UI count
    // shows it: both archives are offered, but only near's is added.
    features->setLevel(10);
    EXPECT_EQ(count(FeatureResTypeScript), 2) << "the server doesn't offer the other scripts";
    EXPECT_EQ(count(FeatureResTypeUI), 1);
    EXPECT_EQ(count(FeatureResTypeScript | FeatureResTypeUI), 3);

    for (const std::string name : {"near", "far", "plain", "farm_contest"})
        scripts.write(name + "/controller.lua", "function " + name + "_addDownloadResources(batch) note('" + name +
                                                    "', tolua.type(batch)) end function " + name +
                                                    "_addDownloadResources_neighbor() note('visit') end");
    CResourceDownloadCollection batch(nullptr);
    features->addInnerDownloadResources(&batch, false);
    features->addInnerDownloadResources(&batch, true);
    // The first call notes near and plain, the second their neighbor functions. far is still out
    // of reach, and farm_contest is passed over although it is enabled and has a script.
    EXPECT_EQ(scripts.takeNotes(), "near CResourceDownloadCollection;plain CResourceDownloadCollection;visit;visit;");
}

TEST_F(CFeatureManagerTest, LaunchesAndShutsDown)
{
    scripts.write("a/launcher.lua", "note('launched')");
    scripts.write("a/other.lua", "note('other')");
    scripts.write("a/controller.lua",
                  "function shutdown_a() note('down') end function a_ScheduleNotification() note('later') end"
                  " function a_zipDownloadSuccess(tag) note('got', tag) end");
    // The false doesn't disable the feature, since the launch that follows has to run its script.
    features->add(new CFeature("a", false));
    features->launch("a", nullptr);
    EXPECT_TRUE(features->loadScript("a", "other.lua"));
    EXPECT_TRUE(get("a")->launch("a/other.lua"));
    get("a")->onZipResourceDownloadSuccess(4);
    get("a")->onZipResourceDownloadFailure(4);
    get("a")->scheduleFeatureLocalNotif();
    features->shutdown("a");
    features->shutdownAll();
    // The failed download leaves no note because the script defines no function for it. The two
    // "down" come from shutdown() and shutdownAll().
    EXPECT_EQ(scripts.takeNotes(), "launched;other;other;got 4;later;down;down;");

    const auto tryAll = [&]
    {
        features->launch("a", nullptr);
        features->shutdown("a");
        EXPECT_FALSE(features->loadScript("a", "other.lua"));
    };
    // Each switch is tested alone: first Lua is off with the feature enabled, then the reverse.
    // Neither round may leave a note.
    lua->setEnabled(false);
    tryAll();
    lua->setEnabled(true);
    get("a")->setEnabled(false);
    tryAll();
    features->shutdownAll();
    EXPECT_FALSE(get("a")->launch(nullptr));
    EXPECT_EQ(scripts.takeNotes(), "");
}
