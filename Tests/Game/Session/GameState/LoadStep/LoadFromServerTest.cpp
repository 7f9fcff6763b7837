/*
 * Loads the game from a server whose files the tests write, up to the point where the farm's map
 * is to be built. Site holds the documents and packages, Detour leads the game's first request
 * there, and Start plays one start of the game on a device folder that outlives it. The site must
 * be filled, and spoiled where a test wants that, before a Start is made, because its constructor
 * begins the load. A test then calls run(), and after a stop repairs the site and either retries
 * or starts anew.
 */
#include "Engine/Base/Array.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/LuaEngine.h"
#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Configuration/CSettingManager.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/ImageAdContext.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/Loader/CGameLoadStep.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Host/GameServer.h"
#include "Library/Global/CIocContainer.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Threading/QMThreadPool.h"
#include "Library/Util/Md5.h"
#include "Tests/Support/AlertButton.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/CatalogueFile.h"
#include "Tests/Support/Frames.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/Stage.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <cstring>

namespace
{
// Lies under the writable path and holds server/ for what is served and device/ for what a start
// stores. They are cleared separately, so a device can keep its files while the site changes.
constexpr const char* folder = "load-downloads/";

// A version without size and digest, unlike those that store() returns.
constexpr const char* notOffered = "_0";
constexpr const char* skills = "lua_scripts/lua_conf/skill.zip";
constexpr const char* rules = "conf_data/i18n/common/storeorig.zip";
constexpr const char* corn = "assets/seeds/7.zip";

/// The game's servers, with as little as a farm can load from.
class Site
{
public:
    // m_root is declared ahead of server, so it is already set when prepare() empties the folder.
    // fill() has to wait for the body, as it asks the server for its address.
    Site() : m_root(engine::Files::getWritablePath() + folder + "server/"), server({prepare(m_root)}) { fill(); }

    /// Everything is as it should be, and newer than before.
    void fill()
    {
        // A case may have pointed this at a dead port, so a repair must set it again.
        address = server.getUrl();
        // A new tag gives each package a new file name and version, "_1" on the first fill and
        // "_2" on the next, so what a device stored from an earlier fill is out of date.
        m_tag = "_" + std::to_string(++m_fills);
        // These names and the next group are listed without a file being written, so a load that
        // asked for one would find nothing.
        for (const char* const setting :
             {"mysterystore", "collect_surprise", "time_machine", "ad", "discount_deco", "dp_story_setting"})
            m_versions["lua_scripts/lua_conf/" + std::string(setting) + ".zip"] = notOffered;
        for (const char* const shared :
             {"animals/animal_share.zip", "buildings/buildings_fx.zip", "friend_tree/friend_tree_common.zip",
              "images/task_special/limit_icon.png", "images/task_special/limit_icon_hd.png",
              "localizable/zh-Hans.lproj.zip", "festival/festival_android.zip"})
            m_versions["assets/" + std::string(shared)] = notOffered;
        // Item 7 ties the site together: this package, entry 7 of the rules, its name "Corn" in
        // the language files and the one object on the farm. Change them together.
        setPackage(corn, makeArchive({{"7/icon", "picture"}}));
        setPackage(skills, makeArchive({{"skill/skill.json", R"({"data": {"cost": 3}})"}}));
        // storeorig and storyorig go out enciphered, while the skills and the language files are
        // plain JSON.
        setPackage(rules, makeArchive({{"storeorig.json", encipher(R"({"data": {"7": {"type": "seeds"}}})")}}));
        setPackage("conf_data/i18n/common/storyorig.zip",
                   makeArchive({{"storyorig.json", encipher(R"({"data": {}})")}}));
        for (const std::string name : {"storelang", "storylang"})
            setPackage("conf_data/i18n/zh/" + name + ".zip",
                       makeArchive({{name + ".json", R"({"data": {"7": {"name": "Corn"}}})"}}));

        write("conf/default.json", R"({"product": "qms.cn.android", "versions": {"new": {"version": "1.0"}},
                                       "servers": [{"version_min": "1.0", "url": "{{server}}"}]})");
        write("mobilegateway.php/get_config.json",
              R"({"achievements": {}, "feedreward": {}, "level": {"data": {"data_config": {"1": {"max_exp": 9}}}}})");
        write("v1/trial", R"({"error_code": 0, "code": 0, "data": {"access_token": "token"}})");
        setFarm(R"([{"itemid": 7, "oid": 1, "x": 3, "y": 4}])");
        // Comes last, because the table can name only what m_versions holds by then.
        publish();
    }

    // Changes the bytes but not m_versions: the published size and digest stay as they were. Cases
    // use this to serve a package that no longer fits its entry.
    void write(const std::string& path, const std::string& bytes) const { writeFile(m_root + path, bytes); }
    /// Where a package lies.
    std::string getPath(const std::string& path) const { return m_root + getFile(path); }
    // With the tag "_1", "assets/seeds/7.zip" becomes "static/assets/seeds/7_1.zip". The path
    // needs a dot, since insert() throws when rfind() finds none.
    std::string getFile(std::string path) const { return "static/" + path.insert(path.rfind('.'), m_tag); }
    // objects is pasted in unchecked and has to be a JSON array.
    void setFarm(const std::string& objects) const
    {
        write("mobilegateway.php/retrieve_data.json",
              R"({"data": {"snsid": "player", "level": 9, "map": {"cur_max_oid": 1, "map": )" + objects + "}}}");
    }
    /// Offers a package, and knows its digest.
    void setPackage(const std::string& path, const std::string& bytes) { m_versions[path] = store(path, bytes); }
    /// Tells the game of all packages.
    void publish()
    {
        std::string table = "{";
        for (const auto& [path, version] : m_versions)
            table += "\"" + path + "\": \"" + version + "\",";
        // Turns the comma after the last entry into the closing brace. With no entries it would
        // overwrite the opening one, but fill() has always added some.
        table.back() = '}';
        publish(table);
    }
    // Takes the table as text, so that a case can publish one that isn't JSON, such as "[", under
    // a size and digest that fit it.
    void publish(const std::string& table)
    {
        std::string parts;
        for (const auto& [name, entries] :
             std::map<std::string, std::string>{{"git", table}, {"version", "{}"}, {"conf", "{}"}})
        {
            const std::string file = "rv/" + name;
            std::string version = store(file + ".zip", makeArchive({{"resource.json", entries}}));
            // The table's entry needs the file name in front of size and digest. From
            // "_1#size#digest" the substr() cuts the tag, which gives "rv/git_1.zip#size#digest".
            parts += "\"resource_" + name + "\": \"" + file + m_tag + ".zip" + version.substr(m_tag.size()) + "\",";
        }
        // Drops the comma that the loop leaves after the last part.
        parts.pop_back();
        std::string url = server.getUrl();
        url.pop_back();
        write("mobilegateway.php/get_version.json",
              R"({"config_version": {"download_from_cdn": true, "config_in_one_version": "1", "resource": {)" + parts +
                  R"(}}, "resource_server_cfg": {"res_url": [{"url": ")" + url + R"(", "weight": 1}]}})");
    }

private:
    // Static, as it runs while the Site is still being built. Without the removal, files of an
    // earlier run would still be there to serve.
    static std::string prepare(const std::string& root)
    {
        std::filesystem::remove_all(root);
        std::filesystem::create_directories(root);
        return root;
    }
    /// The version that the game hears of, as "_1#size#digest".
    std::string store(const std::string& path, const std::string& bytes) const
    {
        write(getFile(path), bytes);
        return m_tag + "#" + std::to_string(bytes.size()) + "#" + Zentik::md5Hex(bytes);
    }

    const std::string m_root;
    int m_fills = 0;
    std::string m_tag;
    // Keyed by the path without tag, so a new fill() replaces the entries of the one before.
    std::map<std::string, std::string> m_versions;

public:
    GameServer server;
    std::string address; ///< where the game looks first
};

/// Sends what is for the game's first address to the site, and keeps reports to the log and the statistics.
class Detour : public Zentik::CWebServiceProxy
{
public:
    explicit Detour(const Site& site) : m_site(site) {}
    void send(Zentik::CWebRequestBase* request) override
    {
        // send() takes the request over, so one that goes nowhere has to be deleted here.
        if (request->isLoggingRequest())
            return delete request;
        const std::string url = request->getServiceURL();
        const size_t conf = url.find("conf/qms");
        // Everything ahead of "conf/qms" is exchanged for the site's address and the rest is kept.
        // Other requests pass unchanged, as their addresses come from the documents that the site
        // served.
        if (conf != url.npos)
            request->setServiceURL((m_site.address + url.substr(conf)).c_str());
        CWebServiceProxy::send(request);
    }

private:
    // A reference, so that a change of the site's address between two attempts counts for the next
    // request.
    const Site& m_site;
};

/// One start of the game on the same device.
class Start
{
public:
    explicit Start(Site& site)
    {
        const std::string device = engine::Files::getWritablePath() + folder + "device/";
        services->getIocContainer()->registerInstance<Zentik::CWebServiceProxy>(new Detour(site));
        for (const char* const path : {"images", "layouts"})
            engine::Files::addSearchPath(path);
        services->getGraphicsContext()->init();
        services->getResourceManager()->setCacheRootPath((device + "Resources").c_str());
        // Lets a failed download show at once instead of being tried again unseen.
        services->getResourceManager()->setRetryCount(0);
        services->getSettingManager()->setCacheRootPath((device + "Resources/settings_conf").c_str());
        services->getConfigurationManager()->setCacheRootPath((device + "Config").c_str());
        services->getConfigurationManager()->get("config_in_one")->init("configInOne.plist");
        // Reads what an earlier start left on the device, so the cache paths must be set by now.
        services->getResourceManager()->loadLocalVersionInfo();
        services->getLocalizationManager()->init();
        services.connect();

        CAccountManager* const accounts = controllers()->getAccountManager();
        accounts->setAccountServerAddr(site.server.getUrl());
        accounts->setShowLoginLayer(false);
        // An earlier test may have logged in with another service.
        accounts->setUsing3rdPartyAccount(false);
        accounts->setAccountAPI("v1/trial");
        // "Try again".
        m_java.answer("NQMUtils.showMessageBox", 1);
        // Throws away the requests of earlier starts, so that a test counts only those of this
        // load.
        site.server.takeRequests();
        services->startNormalLoad();
    }
    ~Start()
    {
        // run() stops ahead of the map, so a loader is usually left. It has to end while the
        // services still exist, since members are destroyed only after this body.
        if (services->getGameLoader())
            services->forceEndLoad();
        engine::AutoreleasePool::drain();
        Zentik::QMThreadPool::Stop();
    }

    /// Runs until the farm's map is to be built. False when the player must do something first.
    bool run()
    {
        // Both reaching the map and a question to the player end the wait; this tells them apart.
        bool mustAnswer = false;
        EXPECT_TRUE(runUntil(
            [&]
            {
                // Holds a reference of its own, so the loader stays valid even if the update ends
                // the load.
                const engine::Ref<QMGameLoader> loader = services->getGameLoader();
                // Checked ahead of the update, so that the map step gets none from here.
                if (loader->getCurrentStep() && loader->getCurrentStep()->getType() == LOADSTEP_LoadMap)
                    return true;
                loader->onUpdateLoader(0.01f);
                mustAnswer = countAlerts() || isBoxUp();
                return mustAnswer;
            }));
        return !mustAnswer;
    }
    /// The player presses the button that goes on.
    void retry()
    {
        // A failure shows either as an alert on the stage, which is pressed, or as a box of the
        // device, whose answer 1 was laid ready in the constructor and is delivered below.
        if (countAlerts())
            pressAlert(stage);
        m_java.runWaiting();
    }
    /// One of the device's.
    bool isBoxUp() const
    {
        // Taking the notes uses them up, so a box that was answered doesn't stop the next run()
        // again.
        const std::vector<std::string> notes = m_java.takeNotes();
        return std::any_of(notes.begin(), notes.end(),
                           [](const std::string& note) { return note.find("showMessageBox(") != note.npos; });
    }
    int countAlerts() const
    {
        int count = 0;
        // Looks only at the scene's direct children; the cast gives null for anything that is no
        // alert, which adds 0.
        for (const engine::Object* const child : *stage.scene()->getChildren())
            count += dynamic_cast<const QMAlertWindow*>(child) != nullptr;
        return count;
    }

    const GameServices services;
    Stage stage{{1138, 640}};

private:
    const JavaMachine m_java;
};

class LoadFromServer : public testing::Test
{
protected:
    // Cleared before and after, so that neither an interrupted earlier run nor this test leaks
    // into the next one.
    LoadFromServer() { clearDevice(); }
    ~LoadFromServer() override { clearDevice(); }
    static void clearDevice()
    {
        std::filesystem::remove_all(engine::Files::getWritablePath() + folder + "device");
        // The stored versions have to go with the folder, or they would speak for packages whose
        // files are gone.
        for (const char* const key : {"qms_res_git_version", "qms_res_version", "qms_res_conf_version"})
            engine::UserDefaults::instance()->setString(key, "");
        // Without a token the next start has to log in. A start on a kept device does without, as
        // the first test shows.
        GlobalData::instance()->setAccessToken("");
        // An earlier test may have loaded the scripts, which ask for files of their own.
        engine::LuaEngine::instance()->executeString("function lua_addResources() end");
    }

    Site site;
};
}

TEST_F(LoadFromServer, TheSecondStartAsksForNothingThatItHas)
{
    {
        Start first(site);
        ASSERT_TRUE(first.run());
        // Fourteen is the whole fill(): six packages, three version tables, and the five documents
        // for the address, the versions, the configuration, the login and the farm.
        EXPECT_EQ(site.server.takeRequests().size(), 14u);
        EXPECT_EQ(GlobalData::instance()->getMapDataArray(0)->count(), 1);
        EXPECT_EQ(GlobalData::instance()->getStoreData(7)->getName(), "Corn");
    }
    // The block has ended the first start, but the device folder, the stored versions and the
    // token remain. They save eleven of the fourteen requests.
    Start second(site);
    ASSERT_TRUE(second.run());
    std::vector<std::string> urls;
    for (const GameServer::Request& request : site.server.takeRequests())
        urls.push_back(request.url);
    EXPECT_THAT(urls, testing::ElementsAre(testing::StartsWith("/conf/"), "/mobilegateway.php", "/mobilegateway.php"))
        << "where the game server is, what is new, and the farm";
}

TEST_F(LoadFromServer, AFarmOpensWhereNoAdvertiserCanBeReached)
{
    ImageAdContext& ad = *AdCenter::instance()->getImageAdContext();
    ad.setImageUrl("http://127.0.0.1:1/ad.png");
    ad.setImageFile("ad.png");
    // The Start is a temporary and gone at the end of this line, so the reset below meets no
    // running load.
    EXPECT_TRUE(Start(site).run());
    // AdCenter outlives the test, and later ones must not ask for this picture.
    ad.reset();
}

TEST_F(LoadFromServer, WhoChangesTheAccountNeverGetsTheOldFarm)
{
    GlobalData::instance()->setAccessToken("the last account's");
    site.write("v1/trial", "<html>Welcome to our hotel</html>");
    Start start(site);
    // Set between the constructor and run(), so it is in place before run() gives the loader its
    // first update.
    controllers()->getAccountManager()->setForceReload(true);
    // Falling back on the old token would carry the load on to the map and make this true.
    EXPECT_FALSE(start.run());
    site.fill();
    start.retry();
    EXPECT_TRUE(start.run());
    EXPECT_EQ(GlobalData::instance()->getAccessToken(), "token");
}

// Sixteen faults, each put alone into a fresh site. The load has to stop with a question, and once
// the site is repaired one press has to lead to the map. The four faults marked as stored run a
// second time with a new start in place of the press, which makes twenty runs.
TEST_F(LoadFromServer, WhatAServerDoesWrongCostsThePlayerOneButton)
{
    // A sound archive, so that where it replaces the version table only size and digest can give
    // it away.
    const std::string archive = makeArchive({{"other", "content"}});
    const struct
    {
        const char* fault;
        std::function<void()> commit;
        bool isStored = false; ///< on the device, where it must not spoil the next start
    } cases[] = {
        {"no server", [&] { site.address = "http://127.0.0.1:1/"; }},
        {"no version document", [&] { site.write("conf/default.json", "{"); }},
        {"no versions", [&] { site.write("mobilegateway.php/get_version.json", "{"); }},
        {"a version table with another digest", [&] { site.write(site.getFile("rv/git.zip"), archive); }},
        {"a version table that is none", [&] { site.publish("["); }, true},
        {"no levels", [&] { site.write("mobilegateway.php/get_config.json", "{}"); }},
        {"an empty list of levels",
         [&]
         {
             // Has every part of a full answer, unlike the "{}" above, which is how it can get as
             // far as the device.
             site.write("mobilegateway.php/get_config.json",
                        R"({"achievements": {}, "feedreward": {}, "level": {"data": {"data_config": {}}}})");
         },
         true},
        {"a cut package", [&] { site.write(site.getFile(skills), archive.substr(0, 20)); }},
        {"a package that is no archive",
         [&]
         {
             // Published with the size and digest of these very bytes, so the download is in order
             // and only the unpacking can fail.
             site.setPackage(skills, "no archive");
             site.publish();
         },
         true},
        {"rules with another key",
         [&]
         {
             // Archive, size and digest are all in order here; only the deciphering can show the
             // fault.
             site.setPackage(rules, makeArchive({{"storeorig.json", encipher(R"({"data": {}})", "no!")}}));
             site.publish();
         },
         true},
        {"an account server without an answer", [&] { site.write("v1/trial", ""); }},
        {"an account without a token", [&] { site.write("v1/trial", R"({"error_code": 0, "code": 0, "data": {}})"); }},
        {"no farm", [&] { site.write("mobilegateway.php/retrieve_data.json", R"({"data": "cut)"); }},
        {"an empty farm", [&] { site.write("mobilegateway.php/retrieve_data.json", R"({"data": {}})"); }},
        {"an unknown thing on the farm", [&] { site.setFarm(R"([{"itemid": 8, "oid": 1}])"); }},
        {"a missing package of the farm", [&] { std::filesystem::remove(site.getPath(corn)); }}};

    for (const auto& [fault, commit, isStored] : cases)
        for (const bool startsAnew : {false, true})
        {
            // A new start says something only about faults that reach the device.
            if (startsAnew && !isStored)
                continue;
            SCOPED_TRACE(fault + std::string(startsAnew ? ", then a new start" : ", then a retry"));
            clearDevice();
            // The fault comes after the fill, which would overwrite it, and ahead of the Start,
            // which begins to load in its constructor.
            site.fill();
            commit();
            auto start = std::make_unique<Start>(site);
            EXPECT_FALSE(start->run());
            // Repairs under the next tag. The site's constructor used "_1", so the first case is
            // spoiled under "_2" and repaired under "_3". The device isn't cleared, so what the
            // fault left there is still present.
            site.fill();
            if (startsAnew)
            {
                // The old start must be gone before the new one is built. Assigning alone would
                // construct the second first and let the destructor of the old one end the new
                // load.
                start.reset();
                start = std::make_unique<Start>(site);
            }
            else
                start->retry();
            EXPECT_TRUE(start->run());
        }
}
