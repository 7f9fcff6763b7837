/*
 * Checks where the resource manager looks for the files of items, which of them it fetches ahead
 * for coming levels, and how the download manager reports to its listener. Items are put into the
 * global store dictionary, from which the manager learns type, kind and producer, and the fixture
 * empties it after each test.
 */
#include "Game/Session/Downloads/CQMResourceManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Session/Downloads/CQMResourceSettings.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/Frames.h"
#include "Tests/Support/GameServices.h"

#include <gtest/gtest.h>

namespace
{
class GameResources : public testing::Test
{
protected:
    GameResources() { resources->setCacheRootPath((engine::Files::getWritablePath() + "resources").c_str()); }
    ~GameResources() override { GlobalData::instance()->getStoreDict()->removeAll(); }

    static StoreData* addItem(int id, const char* type, int level = 1)
    {
        const auto item = engine::Ref<StoreData>::adopt(new StoreData);
        item->setId(id);
        item->setType(type);
        item->setIntValue("level", level);
        GlobalData::instance()->getStoreDict()->setObject(item, std::to_string(id));
        // The local reference ends here; the pointer stays good because the dictionary holds the
        // item.
        return item;
    }
    static std::string pathOf(const Zentik::CRemoteResource* resource)
    {
        // A missing resource becomes an empty text, so the table below can expect it like any
        // other place.
        return resource ? std::string(resource->getRemotePath()) + " " + resource->getLocalPath() : "";
    }

    const GameServices services;
    CQMResourceManager* const resources = services->getResourceManager();
};
}

TEST_F(GameResources, HaveTheirPlaces)
{
    addItem(5, "animals");
    addItem(142, "gear");
    addItem(30, "seeds");
    addItem(31, "seeds")->setKind("rare_seeds");
    // Item 40 may borrow the icon of its producer 30. Item 41 keeps its own, because its producer
    // 31 is of the kind "rare_seeds".
    addItem(40, "products")->setIntValue("producer", 30);
    addItem(41, "products")->setIntValue("producer", 31);

    const std::pair<Zentik::CRemoteResource*, const char*> places[] = {
        {resources->getResourceForMapObject(5), "assets/animals/5.zip 5"},
        {resources->getResourceForMapObject(142), "assets/buildings/142.zip 142"},
        {resources->getResourceForMapObject(6), ""},
        {resources->getResourceForNeighborMapObject(5), "assets/animals/5_neighbor.zip 5_neighbor.png"},
        {resources->getResourceForItemIcon(40, true), "icon/30.png 30.png"},
        {resources->getResourceForItemIcon(40, false), "icon/40.png 40.png"},
        {resources->getResourceForItemIcon(41, true), "icon/41.png 41.png"},
        {resources->getResourceForLevelPreview(7), "assets/levelreward/levelreward_7.zip levelreward_7"},
        {resources->getResourceForLevelPreview(-1), ""},
        {resources->getResourceForTaskIcon(""), ""}};
    for (const auto& [resource, place] : places)
        EXPECT_EQ(pathOf(resource), place);
    EXPECT_TRUE(CQMResourceSettings::isJsonSetting("lua_scripts/lua_conf/skill.zip"));
    EXPECT_FALSE(CQMResourceSettings::isJsonSetting("lua_scripts/lua_conf/pet.zip"));
}

TEST_F(GameResources, PicturesOnTheDeviceAreNotFetched)
{
    const std::string path = resources->getCacheRootPath() + "/face";
    writeFile(path + ".png", "picture");
    EXPECT_STREQ(resources->loadImage("http://localhost/a", "face", "avatar", 3), (path + ".png").c_str());
    // The address ends in an escaped ".gif", and the avatar falls back to the stock picture.
    EXPECT_STREQ(resources->loadImageForAvatar("http://localhost/a%2Egif", "other", 3), "facebook_mugshot.jpg");
    // A name that leads out of the cache folder gets no path at all.
    EXPECT_EQ(resources->loadImage("http://localhost/a", "../../face", "avatar", 3), nullptr);
}

TEST_F(GameResources, ArePreloadedForTheNextLevels)
{
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    // One item with one file per level, so the number of downloads equals the number of levels
    // covered. The levels go beyond 150 to show that preloading stops there.
    for (int level = 1; level <= 160; ++level)
    {
        addItem(level, "seeds", level);
        resources->fillTable(("assets/seeds/" + std::to_string(level) + ".zip").c_str(), "_1#9#a", nullptr);
    }
    // At level 20 with nothing saved, levels 1 to 30 are fetched. With 25 saved the next ten
    // follow, 26 to 35. With 40 saved, more than ten ahead of the player, it starts over with 1 to
    // 30. At 145 with 148 saved, 149 and 150 remain. At level 5 nothing is fetched and the target
    // stays at -1.
    const struct
    {
        int level;
        int saved;
        int count;
        int target;
    } cases[] = {{5, 0, 0, -1}, {20, 25, 10, 35}, {20, 40, 30, 30}, {145, 148, 2, 150}, {20, 0, 30, 30}};
    for (const auto& [level, saved, count, target] : cases)
    {
        player->setLevel(level);
        defaults->setInt("KEY_LAST_PRE_LOAD_LEVEL", saved);
        Zentik::CResourceDownloadCollection downloads(nullptr);
        int reached = -1;
        resources->addResourcesForPreLoad(&downloads, reached);
        EXPECT_EQ(downloads.getTotalCount(), count) << level << ' ' << saved;
        EXPECT_EQ(reached, target) << level << ' ' << saved;
    }
    // Both values live in singletons and would otherwise reach later tests.
    player->setLevel(1);
    defaults->setInt("KEY_LAST_PRE_LOAD_LEVEL", 0);
}

TEST_F(GameResources, AListenerMayAskForTheNextPackageAtOnce)
{
    struct Listener : engine::Object, CResourceZipDownloaderDelegate
    {
        void zipDownloadSuccess(CResourceDownloadManager*) override { ends += "+"; }
        void zipDownloadFailure(CResourceDownloadManager* manager) override
        {
            // The next package is asked for from inside the callback, so the manager must already
            // be free when it reports. The length of the text ends the chain after three failures.
            ends += "-";
            if (ends.size() < 3)
                manager->startProcess(this, getApp()->getResourceManager()->getResourceForPath("nothing", "nothing"));
        }
        std::string ends;
    };
    services.connect();
    resources->addResourceServer("http://127.0.0.1:1/");
    // Without retries each download fails at its first attempt, which keeps the wait below short.
    resources->setRetryCount(0);

    const auto listener = engine::Ref<Listener>::adopt(new Listener);
    const auto manager = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    // The unknown item fails before this call returns, and the callback has by then begun the next
    // package.
    manager->startProcess(listener.get(), 7);
    EXPECT_EQ(listener->ends, "-") << "there is no such item";
    // An empty list would succeed at once, so the unchanged text shows that the call was turned
    // away.
    manager->startProcess(listener.get(), engine::Array::create());
    EXPECT_EQ(listener->ends, "-") << "busy";
    EXPECT_TRUE(runUntil([&] { return listener->ends.size() == 3; }));
    EXPECT_EQ(listener->ends, "---");
    manager->startProcess(listener.get(), engine::Array::create());
    // With the manager free again, the same empty list is a success.
    EXPECT_EQ(listener->ends, "---+");
    // The manager must not keep a hold on its listener once the work is done.
    EXPECT_EQ(listener->getRetainCount(), 1);
}
