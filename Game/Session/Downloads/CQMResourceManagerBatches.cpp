/*
 * Fills a download collection with what the player's farm, a neighbour's farm, the panels,
 * fishing, Halloween, configurations and scripts need. The methods append to the collection handed
 * in and leave starting it to the caller. What is needed is worked out from the placed objects,
 * the catalogue, the controllers and the player's level, and the getResource methods turn an id or
 * name into a remote resource. The flag given with a resource tells whether its failure may be
 * ignored: false makes it a required one.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Files/Files.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Daily/FortuneWheel/CFortuneWheelController.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/Items/CFishingRod.h"
#include "Game/Objects/AreaData.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/ImageAdContext.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/Downloads/CQMResourceSettings.h"
#include "Game/Session/WebService/Configuration/IncrementUpdatable.h"
#include "Library/Files/IFileManager.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

namespace
{
/// The sprinklers of both farms, which come with a water well.
constexpr int sprinklers[] = {142, 1422};
/// Every farm has them.
constexpr int commonItems[] = {5201, 5202};
/// What is unlocked in so many levels is fetched already.
constexpr int levelsAhead = 5;
constexpr int halloweenGrounds = 7;

// A place outside these four counts as standing on the farm. A new kind of store has to be named
// here, or its content will be fetched as if it were on show.
bool isInStorage(const AreaData& object)
{
    const int place = object.getPlaceType();
    return place == storeInWareHouse || place == storeInDecorationWareHouse || place == storeInPlugInWarehosue ||
           place == storeInBuildWarehosue;
}

/// Calls use(object) for everything that the farm shows.
template <class Use> void forEachPlacedObject(Use use)
{
    const engine::Array* const objects = GlobalData::instance()->getMapDataArray(0);
    if (!objects)
        return;
    for (engine::Object* const object : *objects)
        if (auto* const record = dynamic_cast<AreaData*>(object); record && !isInStorage(*record))
            use(*record);
}
}

// The farm

void CQMResourceManager::addResourcesForMapObject(Zentik::CResourceDownloadCollection* downloads)
{
    RoadController* const roads = RoadController::sharedInstance();
    forEachPlacedObject(
        [&](AreaData& object)
        {
            // Native roads are left out here and in addResourcesForRoads. Other roads already on
            // the farm are taken whatever the player's level; the level test applies in
            // addResourcesForRoads alone.
            if (isResourceForMapObject(object.getType().c_str()) && !roads->isNativeRoadItemId(object.getId()))
                downloads->addResource(getResourceForMapObject(object.getId()), false);
            // This return ends the work for one object, not the loop. A well goes on and brings
            // both sprinklers besides its own package, even if neither has been placed.
            if (!CGameMapHelper::isWaterWell(&object))
                return;
            for (const int item : sprinklers)
                downloads->addResource(getResourceForMapObject(item), false);
        });
    addResourcesForRoads(downloads);
    downloads->addResource(getResourceCommon("animal_share", "animals"), false);
    downloads->addResource(getResourceCommon("buildings_fx", "buildings"), false);
    downloads->addResource(getResourceCommon("friend_tree_common", "friend_tree"), false);
    for (const int item : commonItems)
        downloads->addResource(getResourceForMapObject(item), false);
}

// Covers roads that the player can lay soon, whether or not one is on the farm. A road unlocked at
// level 12 is added from level 7 on, because 12 - 5 = 7. Items without a catalogue entry are
// skipped, as getResourceForMapObject returns null for them.
void CQMResourceManager::addResourcesForRoads(Zentik::CResourceDownloadCollection* downloads)
{
    RoadController* const roads = RoadController::sharedInstance();
    std::vector<int> items;
    roads->getRoadsObjectItemIds(items);
    for (const int item : items)
        if (!roads->isNativeRoadItemId(item) && GlobalData::instance()->getStoreData(item) &&
            playerLevel() >= roads->getRoadsUnlockLevel(item) - levelsAhead)
            downloads->addResource(getResourceForMapObject(item), false);
}

void CQMResourceManager::addResourcesForNeighborMapObject(Zentik::CResourceDownloadCollection* downloads)
{
    forEachPlacedObject(
        [&](const AreaData& object)
        {
            const std::string type = object.getType();
            // The order of the two tests matters: "animals" and "gear" are in both type lists, so
            // the one for still pictures has to come first, or the full package would be taken
            // instead.
            if (isResourceForNeighborStatic(type.c_str()))
                downloads->addResource(getResourceForNeighborMapObject(object.getId()), true);
            else if (isResourceForMapObject(type.c_str()))
                downloads->addResource(getResourceForMapObject(object.getId()), true);
        });
}

void CQMResourceManager::addResourcesForMe(Zentik::CResourceDownloadCollection* downloads)
{
    addResourcesForMapObject(downloads);
    addResourcesForGeneral(downloads);
}

// What the game shows beside it

void CQMResourceManager::addResourcesForGeneral(Zentik::CResourceDownloadCollection* downloads)
{
    downloads->addResource(getResourceForLocalizable(), true);
    if (DiscountData::sharedInstance()->isNowDiscounting())
        downloads->addResource(getResourceForRCPromotion(), false);
    for (const char* const icon : {"images/task_special/limit_icon.png", "images/task_special/limit_icon_hd.png"})
        downloads->addResource(getResourceForTaskIcon(icon), false);
    downloads->addResource(getResourceForFestivalActivity(), true);
    // The walk over the stories for falling items is made on low-end devices only.
    if (getApp()->getDeviceContext()->isLowEndDevice())
        addResourcesForFallingItem(downloads);
    const ImageAdContext* const ad = AdCenter::instance()->getImageAdContext();
    // It lies with the advertiser, whom many networks keep out.
    downloads->addResource(getResourceForAdImage(ad->getImageUrl().c_str(), ad->getImageFile().c_str()), true);
    // The first false asks for the item's own icon rather than its seed's, the second makes the
    // icon a required resource.
    for (const int item : controllers()->getFortuneWheelController()->getAllItems())
        downloads->addResource(getResourceForItemIcon(item, false), false);

    if (GlobalData::instance()->getIsActPanelEnabled())
        downloads->addResource(getRemoteResource("ui/construction_panel_frameId.zip", "construction_panel_frameId.zip",
                                                 Zentik::ResourceTypeKeptZip, false),
                               false);
    Zentik::CFeatureManager* const features = getApp()->getFeatureManager();
    features->addDownloadResources(downloads, Zentik::FeatureResTypeUI);
    const Zentik::CFeature* const lighthouse = features->getFeature("lighthouse");
    // This return leaves the whole method, so a batch added below it would be lost whenever the
    // lighthouse is off or too far away. With an unlock level of 20 the package is left out at
    // level 15, since 20 >= 15 + 5, and added from level 16 on.
    if (!lighthouse || !lighthouse->getEnabled() || !lighthouse->getWillDownloadUIResources() ||
        lighthouse->getUnlcoklevel() >= features->getLevel() + levelsAhead)
        return;
    // The device folder is a suffix in the remote name but a directory in the local one, where the
    // file is called lighthouse_1.zip on every device.
    const std::string& folder = getResourceFolderForDevice();
    downloads->addResource(getRemoteResource(("ui/lighthouse_1_" + folder + ".zip").c_str(),
                                             (folder + "/lighthouse_1.zip").c_str(), Zentik::ResourceTypeKeptZip, true),
                           true);
}

// Adds the icons of items that story tasks name as surprises to collect. The whole story
// dictionary is walked with no look at progress or level, and an item named by several tasks is
// added once for each.
void CQMResourceManager::addResourcesForFallingItem(Zentik::CResourceDownloadCollection* downloads)
{
    for (const auto& [id, object] : *CTaskService::instance()->getStoryDict())
    {
        const auto* const story = dynamic_cast<const TaskData*>(object.get());
        if (!story)
            continue;
        for (const engine::Ref<SubTaskData>& task : story->subTaskList)
        {
            // atoi yields 0 for a filter that does not begin with a number, and the test for item
            // > 0 then drops the task.
            const int item = std::atoi(task->getFilter());
            if (std::string_view(task->getAction()) == "collect_surprise" && item > 0)
                downloads->addResource(getResourceForItemIcon(item, false), false);
        }
    }
}

void CQMResourceManager::addResourcesForFishing(Zentik::CResourceDownloadCollection* downloads)
{
    const std::string& folder = getResourceFolderForDevice();
    const std::string panels = "fishing_" + folder;
    // Comes before the level check, so the search path is in place even if this call adds no
    // package. It ends in the local name of the panels package added below, and the two have to
    // stay equal.
    engine::Files::addSearchPath(getCacheRootPath() + "/" + panels);
    const CFishingContext* const fishing = controllers()->getFishingController()->getContext();
    // An unlock level of 12 lets the batch begin at level 7. With 3 the difference would be -2,
    // and max raises the bar to 1.
    if (!fishing->getIsFeatureEnabled() || playerLevel() < std::max(fishing->getUnlockLevel() - levelsAhead, 1))
        return;

    const engine::Array* const rods = fishing->getFishingRodList();
    // Testing rods first ends the loop at once when there is no list; the panels and sounds below
    // are still added.
    for (int i = 0; rods && i < rods->count(); ++i)
        if (const auto* const rod = dynamic_cast<const CFishingRod*>(rods->objectAtIndex(i)))
            downloads->addResource(getResourceForFishing(std::to_string(rod->getId()).c_str()), false);
    downloads->addResource(getResourceForFishingUI(panels.c_str()), false);
    downloads->addResource(getResourceForFishing("fish_sound"), false);
    const std::string& language = getApp()->getLocalizationManager()->getCurrentLanguage();
    Zentik::CRemoteResource* const texts = getResourceForFishingUI(("fishing_" + language + "_" + folder).c_str());
    if (texts->getRemoteVersion())
        downloads->addResource(texts, true);
    for (const int item : {fishing->getCurrFishingRodId(), fishing->getCurrFishhookId()})
        downloads->addResource(getResourceForItemIcon(item, false), false);
}

void CQMResourceManager::addResourcesForHalloween(Zentik::CResourceDownloadCollection* downloads)
{
    const std::string map = "6000001/";
    // The folder is created only when the theme is on. It has to exist because the local names of
    // all these files begin with it, so a failure here ends the batch.
    if (!GlobalData::instance()->getHalloweenThemeEnabled() ||
        !getApp()->getFileManager()->createDirectoryAtPath((getCacheRootPath() + "/" + map).c_str()))
        return;
    const auto add = [&](const std::string& name, const std::string& local)
    { downloads->addResource(getResourceForPath(("assets/halloween_map/" + name).c_str(), local.c_str()), false); };
    // The map loses its _a on the device, so it has to be loaded as mapH.tmx; the grounds keep
    // their names.
    add("mapH_a.tmx", map + "mapH.tmx");
    for (int i = 1; i <= halloweenGrounds; ++i)
    {
        const std::string ground = "newground_h" + std::to_string(i) + ".etc.ccz";
        add(ground, map + ground);
    }
}

// The script gets the raw pointer together with its class name, so that it can append to this same
// collection. loadMode is passed on untouched.
void CQMResourceManager::addResourcesFromLua(Zentik::CResourceDownloadCollection* downloads, int loadMode)
{
    CLuaHelper::executeGlobalFunction("common/util.lua", "lua_addResources",
                                      {{static_cast<void*>(downloads), "CResourceDownloadCollection"}, loadMode});
}

// Configurations and scripts

void CQMResourceManager::addResourcesForGameConfigs(Zentik::CResourceDownloadCollection* downloads, bool forced)
{
    // With downloads from the CDN switched off nothing is added, not even when forced is true.
    if (!getApp()->getConfigurationManager()->getDownloadFromCDN())
        return;
    for (const char* const name : {"store_ori", "store_lang", "story_ori", "story_lang"})
        IncrementUpdatable::addDownloadRes(downloads, name, false, forced);
}

void CQMResourceManager::addResourcesForJsonSettings(Zentik::CResourceDownloadCollection* downloads)
{
    CQMResourceSettings::addJsonSettings(downloads);
}

void CQMResourceManager::addResourcesForLuaScripts(Zentik::CResourceDownloadCollection* downloads)
{
    CQMResourceSettings::addLuaSettings(downloads);
    getApp()->getFeatureManager()->addDownloadResources(downloads, Zentik::FeatureResTypeScript);
}
