#include "Framework/Configuration/CConfiguration.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/PropertyList.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Configuration/CSettingManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Serialize/IDataObject.h"
#include "Tests/Support/Services.h"

#include <gtest/gtest.h>

#include <filesystem>

using namespace Zentik;

namespace
{
std::string fromHex(const std::string& digits)
{
    std::string bytes;
    for (size_t i = 0; i < digits.size(); i += 2)
        bytes += static_cast<char>(std::stoi(digits.substr(i, 2), nullptr, 16));
    return bytes;
}

class ConfigurationTest : public testing::Test
{
protected:
    ConfigurationTest()
    {
        std::filesystem::remove_all(root);
        services.getConfigurationManager()->setCacheRootPath((root + "Config").c_str());
        services.getSettingManager()->setCacheRootPath((root + "settings").c_str());
        std::filesystem::create_directories(root + "shipped/config");
        services.getResourceManager()->setBuiltInRootPath((root + "shipped").c_str());
        store().clearLocalVersion();
        store().init("store.plist");
    }

    CConfiguration& store() { return *services.getConfigurationManager()->get("store"); }

    void write(const std::string& name, const std::string& bytes) const
    {
        std::filesystem::create_directories(std::filesystem::path(root + name).parent_path());
        ASSERT_TRUE(engine::Files::replace(root + name, bytes));
    }
    std::string read(const std::string& name) const
    {
        std::string bytes;
        engine::Files::read(root + name, bytes);
        return bytes;
    }
    /// With the zero byte behind it.
    std::string load()
    {
        std::vector<char> bytes;
        return store().load(bytes) ? std::string(bytes.begin(), bytes.end()) : "(none)";
    }

    const std::string root = engine::Files::getWritablePath() + "configurations/";
    Services services;
};

/// "wheat" under the default key.
const std::string enciphered = fromHex("5a4b434b0500000000000000fcbe8c3814d3d7dd");
const std::string end(1, '\0');
}

TEST_F(ConfigurationTest, SavesInAnEncipheredEnvelope)
{
    EXPECT_TRUE(store().isNeedUpdate());
    store().setRemoteVersion("v2");
    ASSERT_TRUE(store().save("wheat", 5));
    EXPECT_EQ(read("Config/store.plist"), enciphered);
    EXPECT_EQ(load(), "wheat" + end);
    EXPECT_EQ(store().getLocalVersion(), "v2");
    EXPECT_FALSE(store().isNeedUpdate());

    EXPECT_FALSE(store().save("", 0, "v3"));
    EXPECT_FALSE(store().save(nullptr, 5, "v3"));
    EXPECT_EQ(store().getLocalVersion(), "v2");
    store().setRemoteVersion("v3");
    EXPECT_TRUE(store().isNeedUpdate());

    // A failed write leaves both the file and its version.
    std::filesystem::create_directory(root + "Config/store.plist.unfinished");
    EXPECT_FALSE(store().save("corn", 4, "v3"));
    EXPECT_EQ(load(), "wheat" + end);

    // The version outlives the program.
    services.getConfigurationManager()->deleteAll();
    store().init("store.plist");
    EXPECT_EQ(store().getLocalVersion(), "v2");
}

TEST_F(ConfigurationTest, HandsOutWhatItCannotDecipher)
{
    const struct
    {
        std::string bytes;
        bool needsUpdate;
    } cases[] = {
        {fromHex("57040000") + "plain", false},                       // marked as plain
        {"<plist>", true},                                            // without a mark
        {"ZK", true},                                                 // too short for one
        {"", true},                                                   // empty
        {enciphered.substr(0, 4), false},                             // cut behind the mark
        {enciphered.substr(0, 15), false},                            // cut in the block
        {fromHex("5a4b434b0900000000000000fcbe8c3814d3d7dd"), false}, // longer than its block
    };
    for (const auto& each : cases)
    {
        write("Config/store.plist", each.bytes);
        EXPECT_EQ(load(), each.bytes + end);
        EXPECT_EQ(store().isNeedUpdate(), each.needsUpdate) << each.bytes;
    }
}

TEST_F(ConfigurationTest, FallsBackToTheShippedCopy)
{
    EXPECT_EQ(load(), "(none)");
    write("shipped/config/store.plist", "shipped");
    EXPECT_EQ(load(), "shipped" + end);
    store().init("store.plist");
    EXPECT_EQ(store().getLocalVersion(), "");

    engine::Dictionary* const versions = engine::Dictionary::create();
    const std::string& language = services.getLocalizationManager()->getCurrentLanguage();
    versions->setObject(engine::String::create("v1"), "store.plist_version_" + language);
    engine::writePropertyList(versions, root + "shipped/config/app_config.plist");
    store().init("store.plist");
    EXPECT_EQ(store().getLocalVersion(), "v1");

    // Without a root the shipped files are packaged ones.
    services.getResourceManager()->setBuiltInRootPath("");
    EXPECT_EQ(load(), "(none)");
    engine::Files::addSearchPath(root + "packaged");
    write("packaged/config/store.plist", "packaged");
    EXPECT_EQ(load(), "packaged" + end);
}

TEST_F(ConfigurationTest, SavesObjectsAsJson)
{
    engine::Dictionary* const crop = engine::Dictionary::create();
    crop->setObject(engine::Integer::create(120), "wheat");
    EXPECT_FALSE(store().save(static_cast<engine::Object*>(nullptr)));
    ASSERT_TRUE(store().save(crop, "other.plist"));
    std::vector<char> bytes;
    ASSERT_TRUE(store().load(bytes, "other.plist"));
    EXPECT_STREQ(bytes.data(), R"({"wheat":120})");
    EXPECT_FALSE(store().hasCache());
}

TEST_F(ConfigurationTest, ManagerKeepsOneOfEachName)
{
    CConfigurationManager* const manager = services.getConfigurationManager();
    EXPECT_EQ(manager->get("store"), &store());
    EXPECT_NE(manager->get("story"), &store());
    EXPECT_EQ(manager->get(""), nullptr);
    EXPECT_EQ(manager->get(nullptr), nullptr);
}

TEST_F(ConfigurationTest, SettingsStayParsedUntilTheyAreCleared)
{
    CSettingManager* const settings = services.getSettingManager();
    EXPECT_EQ(settings->get("ad"), nullptr);
    write("settings/ad/ad.json", R"({"data":{"seconds":30}})");
    ASSERT_NE(settings->get("ad"), nullptr);
    write("settings/ad/ad.json", R"({"other":1})");
    EXPECT_EQ(settings->get("ad")->getInt32("seconds", 0), 30);

    settings->clearSetting("ad");
    EXPECT_EQ(settings->get("ad"), nullptr);
    ASSERT_NE(settings->getRoot("ad"), nullptr);
    EXPECT_EQ(settings->getRoot("ad")->getInt32("other", 0), 1);

    settings->clearAll();
    write("settings/ad/ad.json", R"({"data":)");
    EXPECT_EQ(settings->getRoot("ad"), nullptr);
}
