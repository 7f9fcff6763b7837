/*
 * Fills the map from the stored records, a batch at a time, and then starts the features that
 * depend on a loaded farm. loadMap() has to run first; loadMapObject() is then called again and
 * again and returns the progress, until it has called endLoadMap() and returns 1.
 * m_addedObjectCount is the index of the next record and ties the calls together. On the player's
 * own farm the end of loading also looks for overlapping objects, pushes one of each such pair out
 * and opens the layout editor for them.
 */
#include "Game/Farm/Map/GameMap.h"

#include "Engine/Base/Array.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/TextureCache.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Daily/FortuneWheel/CFortuneWheelController.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/GameMapExpandTile.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/Ground/SnowAccLayer.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/HalloweenOffer.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/OuterMap/CruisersUtil.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Balloon/RCBalloonController.h"
#include "Game/Offers/Payment/CWebCachePayment.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Visit/FarmLoaderSceneLeader.h"
#include "Game/Progress/Collections/SurpriseTree.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/UI/Fx/Ambient/BirdFlyFx.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Tip/HudTip.h"
#include "Library/Profiling/CPerfTrace.h"
#include "engine-additions/TextureSet.h"

#include <algorithm>

namespace
{
constexpr int birdsOrder = 1000000001;

ConfigData* config()
{
    return GlobalData::instance()->getConfigData();
}

engine::Array* recordsToLoad()
{
    return GlobalData::instance()->getMapDataArray(SceneTypeNull);
}

void trace(const char* label)
{
    Zentik::CPerfTrace::getInstance()->trace(label);
}

void showTaskGuide(TaskGuide guide)
{
    CTaskGuideLayer::show(guide, 0, 0, 0, 0, 0, 0, "", 0);
}
}

// A batch of records in each frame

void GameMap::loadMap()
{
    engine::logLine(engine::LogLevel::Info, "Map", "Enter loadMap");
    controllers()->getNodeQueueManager()->disableCheckNode();
    beginLoadMap();
}

void GameMap::beginLoadMap()
{
    trace("before add map data GameMap::loadMap()");
    GlobalData* const data = GlobalData::instance();
    if (!data->getFastSwitch() || m_ownerScene == SceneTypeDefault)
        data->getPlayerData()->setsprinklersCount(0, m_ownerScene);
    // The well sets the limit when it comes. This farm may have none, though the one before had.
    if (currentScene() == m_ownerScene)
        data->getPlayerData()->settotalSprinklersCount(0);
    m_addedObjectCount = 0;
    m_isLoading = true;
    // A neighbour's farm leaves the queue alone, whatever the configuration says.
    if (config()->getWillClearQueueWhenLoadMap() && !data->isNeighbor())
        QMGameStateManager::sharedManager()->clearCacheQueue();
    controllers()->getCombineController()->adjustBaseMapDataPosition();
}

float GameMap::loadMapObject(float)
{
    constexpr float almostDone = 0.99f; // the last step is endLoadMap()
    const engine::Array* const records = recordsToLoad();
    // Read anew in each call, so a list that grows during loading is still worked through. With no
    // records the first call goes straight to the end.
    const int count = records ? records->count() : 0;
    if (m_addedObjectCount < count)
    {
        internalLoadMapObject();
        // 25 of 100 records give 0.2475. The call that adds the last record returns 0.99, and only
        // the call after it finishes and returns 1.
        return static_cast<float>(m_addedObjectCount) / static_cast<float>(count) * almostDone;
    }
    TextureSet::sharedInstance()->switchMode();
    endLoadMap();
    controllers()->getNodeQueueManager()->enableCheckNode();
    CWebCachePayment::sharedWebCachePayment()->loadCachedContract();
    return 1;
}

void GameMap::internalLoadMapObject()
{
    // Holds the list for the whole batch, even if loading a record replaces the one in GlobalData.
    const engine::Ref<engine::Array> records(recordsToLoad());
    if (!records)
        return;
    const bool isSlow = getApp()->getDeviceContext()->isLowEndDevice();
    // At least one record per call, since a configured 0 would leave the count standing still and
    // loading would never end.
    const int batch = isSlow ? 1 : std::max(1, config()->getLoadCountPerFrame());
    // With 10 records, 8 of them done and a batch of 5, this stops at 10.
    const int end = std::min(records->count(), m_addedObjectCount + batch);
    // The count goes up before the record is loaded, so a record that shows nothing is passed over
    // and not tried again.
    while (m_addedObjectCount < end)
        loadRecord(static_cast<AreaData*>(records->objectAtIndex(m_addedObjectCount++)));
}

void GameMap::loadRecord(AreaData* record)
{
    if (!record || (record->getPlaceType() != placeOnGround && record->getPlaceType() != storeInTemporyArea))
        return;
    AreaBase* const object = AreaBaseManager::sharedInstance(m_ownerScene)->getAreaBase(record);
    if (!object)
        return engine::logLine(engine::LogLevel::Error, "Map", "Nothing shows object %d of item %d",
                               record->getObjectId(), record->getId());

    CombineController* const combining = controllers()->getCombineController();
    // An object that the controller combines takes its place on the ground, and its own tile is
    // set to 0. It also goes in through addObjToMap() instead of addObject().
    if (combining->checkWhenLoadingAndCombineObjects(object))
    {
        if (record->getPlaceType() == storeInTemporyArea)
        {
            record->setPlaceType(placeOnGround);
            record->setPosX(0);
            record->setPosY(0);
            if (record->getIsInServerHub())
                combining->requestMoveOutofHub(object);
        }
        addObjToMap(object);
    }
    else
        addObject(object);
    // Tested last, because combining may just have changed the place type. What still waits in the
    // temporary area is on the map, but unseen.
    if (record->getPlaceType() != placeOnGround)
        object->setVisible(false);
}

// What other features hang on the loaded map

void GameMap::endLoadMap()
{
    engine::logLine(engine::LogLevel::Info, "Map", "Enter endLoadMap");
    trace("start of GameMap::endLoadMap");
    GlobalData* const data = GlobalData::instance();
    const SceneType scene = currentScene();
    const bool isSecondFarm = scene == SceneTypeSecondFarm;

    FarmLoaderSceneLeader::sharedInstance()->clearTexture();
    if (isSecondFarm && !data->isNeighbor())
        GameUtil::playBackGroundSoundIfEnable(SceneTypeSecondFarm);
    // Plots of the load before have gone meanwhile, and took their sprinklers off the count.
    data->getPlayerData()->setsprinklersCount(CGameMapHelper::getTotalSprinklerCount(), m_ownerScene);
    // Waits for the last record, because a plant may be loaded before the greenhouse that encloses
    // it.
    updateAllPlantsGrowth();
    controllers()->getCombineController()->updateAllCombineObjsAfterLoading();
    m_isLoading = false;
    // An object that floated through the loading is checked once more against the objects that are
    // there now.
    if (m_floatingObj)
        m_floatingObj->objectMoved(false);

    showInterface();
    if (data->isMyFarm())
        startOffers();
    CLuaHelper::executeGlobalFunction("chat/launcher.lua", "launchChat");
    controllers()->getBatchProducingController()->setupBatchProducing();
    controllers()->getFortuneWheelController()->BlinkIfNeed();
    GameScene::sharedInstance()->openBuildingIfNeed();
    CGuideService::instance()->showGuideLayerIfNeed();
    GameMapExpandBlock* const block = controllers()->getMapTileController()->getGameMapExpandBlock();
    if (block)
        block->initTilePlantAnimations();
    if (isSecondFarm)
    {
        initBirdFly();
        CruisersUtil::showCruisesUnlockGuideIfNeed();
    }
    if (data->isPopConfirmHalloween())
        offerHalloweenTheme("Halloween_note_old", 10);
    controllers()->getNeighborController()->updateDriftBottleTimes(0);
    SkillManager::sharedInstance()->openPlaySkillUI();
    SkillManager::sharedInstance()->checkIfNeedLabGuide();
    startTaskGuides();
    trace("end of GameMap::endLoadMap");

    // Comes before the charm is counted below, so that the count follows the decision which
    // objects are pushed out.
    if (data->isMyFarm())
        enterMapEditorLayoutIfHasTemporyData();
    if (LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer())
        camera->clearTouchs();
    CGameMapHelper::updateAllRoadCharmPoint(0);
    const engine::LuaValue::List sceneNumber{static_cast<int>(scene)};
    getApp()->getFeatureManager()->luaGlobal(Zentik::CFeatureManager::MapLoaded, &sceneNumber);
    if (scene == SceneTypeDefault)
    {
        // The counter was made before the paths stood. It hears of them also when the server knows their charm.
        getApp()->getEventCenter()->sigLandscapeChanged();
        RoadController::sharedInstance()->publishLandscapeChanged(true);
    }
    AdCenter::instance()->checkUnclaimedAd();
    engine::TextureCache::instance()->setMemoryCheck(true);

    // The same value serves as the default for a missing key, so a key that was never stored
    // counts as equal and nothing is written. Only a stored value that differs is replaced.
    const bool usesSmallTextures = GameUtil::getForceConvert8888To4444();
    // What only the screen asks for isn't the player's choice: another phone of his may have a larger one.
    if (ServerStoredData::instance()->getBoolForKey("16bit", usesSmallTextures) != usesSmallTextures)
        ServerStoredData::instance()->setBoolForKey("16bit", usesSmallTextures);
    SnowAccLayer::sharedInstance()->needRefresh();
    tellSurpriseTree("surprise_tree_show");
    CLuaHelper::executeGlobalFunction("doll/controller.lua", "Doll_startTutorial");
}

void GameMap::showInterface()
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud)
        return;
    const bool isGuided = CGuideService::instance()->isInGuideMode();
    // A guide gets the refreshed progress bar too, but the HUD's visibility is left as it is.
    if (m_isNeedShowHUD || isGuided)
    {
        if (!isGuided)
            hud->setVisible(true);
        hud->progressBarAction();
        getApp()->getEventCenter()->sigGameEvent(QMEvent());
    }
    hud->onFreshInMysteryShop("", false);
}

void GameMap::startOffers()
{
    constexpr float firstReminder = 2;
    controllers()->getRCBalloonController()->ShowRCBalloonIfNeed(0);
    AdCenter* const ads = AdCenter::instance();
    ads->initVideoAd();
    ads->startAdRemindSchedule(firstReminder);
    ads->getImageAdConfigIfNeed();
}

void GameMap::startTaskGuides()
{
    if (currentScene() == SceneTypeSecondFarm)
    {
        constexpr int arrivalComic = 29;
        GameScene::sharedInstance()->showLightHouseComic(arrivalComic);
        GameMapExpandBlock* const block = controllers()->getMapTileController()->getGameMapExpandBlock();
        const GameMapExpandTile* const next = block ? block->getCurrentDependTile() : nullptr;
        // The stored flag makes this guide appear once, and only while the next tile to open is
        // the one with ID 0.
        if (next && next->getID() == 0 && GlobalData::instance()->isMyFarm() &&
            !ServerStoredData::instance()->getBoolForKey("sec_guide", false))
        {
            showTaskGuide(TaskGuideSecondFarmArrival);
            ServerStoredData::instance()->setBoolForKey("sec_guide", true);
        }
    }
    if (!GlobalData::instance()->isNeighbor())
        return;
    // At most one of the two guides shows, and fertilizing goes before the way home.
    if (CTaskGuideLayer::getNeedShowFertilizeNeighbourGuide())
        showTaskGuide(TaskGuideNeighborFertilize);
    else if (CTaskGuideLayer::getNeedShowGoBackHomeGuide())
        showTaskGuide(TaskGuideGoBackHome);
}

void GameMap::initBirdFly()
{
    constexpr int birds = 4;
    // A second load would otherwise add four more birds to those already flying.
    if (m_birdFlyNode)
        m_birdFlyNode->removeFromParent();
    engine::SpriteFrameCache::instance()->addFrames("QM2_bird.plist");
    m_birdFlyNode = Node::create();
    m_birdFlyNode->setAutoBatchEnabled(true);
    for (int i = 0; i < birds; ++i)
        m_birdFlyNode->addChild(BirdFlyFx::create());
    addChild(m_birdFlyNode, birdsOrder);
}

void GameMap::updateAllPlantsGrowth()
{
    const SceneType scene = currentScene();
    std::vector<GreenHouse*> houses;
    // Only houses of the scene on screen take part; the list in GlobalData may hold those of other
    // scenes.
    for (GreenHouse* const house : GlobalData::instance()->greenhouses)
        if (house->getOwnerScene() == scene)
            houses.push_back(house);
    // Sorted by object id, so the result doesn't depend on the order in which the houses were
    // loaded.
    std::ranges::sort(houses, {}, &AreaBase::getObjectId);
    for (GreenHouse* const house : houses)
        house->reOrderGreenHouseObjects();
    // On a farm that isn't the player's own the houses are put in order, but no plant is linked to
    // them.
    if (!GlobalData::instance()->isMyFarm())
        return;

    for (AreaBase* const object : m_objects)
    {
        auto* const plant = dynamic_cast<Plant*>(object);
        // A greenhouse id of 0 means that the plant stands in the open.
        if (!plant || plant->m_areaData->getGreenHouseId() == 0)
            continue;
        // A link that exists is kept. Otherwise the first house that encloses the plant is taken,
        // which after the sorting is the one with the lowest object id. If none does, the plant
        // stays without a link.
        if (!plant->m_pGreenHouse)
        {
            const auto around =
                std::find_if(houses.begin(), houses.end(),
                             [plant](GreenHouse* house) { return house->checkIfInsideGreenHouse(plant); });
            if (around == houses.end())
                continue;
            plant->m_pGreenHouse = *around;
        }
    }
}

// Old farms may have objects that overlap. One of them is pushed out, and waits in the layout editor.

void GameMap::setPushedOut(AreaBase* object, bool pushedOut)
{
    // Visibility and place type change together, since enterMapEditorLayoutIfHasTemporyData()
    // finds the pushed out objects by their place type alone.
    object->setVisible(!pushedOut);
    GlobalData::instance()->setAreaDataPlaceType(object->m_areaData, pushedOut ? storeInTemporyArea : placeOnGround);
}

void GameMap::loadingCheckCollision(AreaBase* object)
{
    // Only the main land of the player's own farm is checked, and only if the configuration asks
    // for it.
    if (!object || !object->m_areaData || !GlobalData::instance()->isMyFarm() ||
        !config()->getLoadingCheckCollision() || !object->getPosAtServerMap().isOnMainLand())
        return;
    MapAreaBase* const area = chooseMapArea(object->getPosAtLocalMap());
    if (!area)
        return;
    // Out of range is enough to push an object out, unless it is of a kind that has to stay.
    if (!area->isObjInAreaRange(object) && !cannotRemoveObjForCollision(object))
        return setPushedOut(object, true);
    // No return here: the loop below may still decide for this object against the one it meets,
    // and then shows it again.
    if (area->isCollision(object, nullptr, true))
        setPushedOut(object, true);

    std::set<AreaBase*> met;
    // The object meets its rivals one by one. If it wins, the other is pushed out and the search
    // goes on; if it loses, it goes itself and the search is over. Rivals pushed out before that
    // stay out.
    for (;;)
    {
        AreaBase* other = nullptr;
        // An object that was pushed out may still be found here. Meeting the same one twice ends
        // the loop, which otherwise might run forever.
        if (!area->isObjCollisonInHashMapConsideSeed(object, &other, true) || !other || !met.insert(other).second)
            return;
        const int abandoned = chooseAbandonAreaBase(object, other);
        if (abandoned == 0)
            return;
        AreaBase* const staying = abandoned == 1 ? other : object;
        setPushedOut(abandoned == 1 ? object : other, true);
        // Takes back an earlier push, such as the one before this loop, for the object that wins.
        setPushedOut(staying, false);
        area->addObjToHashMap(staying, true);
        if (abandoned == 1)
            return;
    }
}

bool GameMap::cannotRemoveObjForCollision(AreaBase* object)
{
    // Limited items, buildings, collecting machines and whatever has a batch production state must
    // not be pushed out by a collision.
    AreaData* const record = object->m_areaData;
    const std::string type = record->getType();
    return object->isLimitedTimeItem() || type == "buildings" ||
           (type == "special" && record->getKind() == "collect_machine") ||
           controllers()->getBatchProducingController()->getContext()->getStateByArea(record);
}

int GameMap::chooseAbandonAreaBase(AreaBase* a, AreaBase* b)
{
    // The result names the one to push out: 1 is a, 2 is b, and 0 leaves both in place. The rules
    // run from strong to weak, and the first that tells the two apart decides: combinable objects,
    // then those with an RP price, then those that cannot be removed, then water, then plots.
    constexpr int both = 0;
    constexpr int first = 1;
    constexpr int second = 2;
    const AreaData* const one = a->m_areaData;
    const AreaData* const other = b->m_areaData;

    // Here a combinable object of either kind beats any that isn't, and two combinable ones both
    // stay.
    const bool isCombinable = one->getIsCombinableChild() || one->getIsCombinableBase();
    if (other->getIsCombinableChild())
        return isCombinable ? both : first;
    if (isCombinable)
        return other->getIsCombinableBase() ? both : second;
    if (other->getIsCombinableBase())
        return first;

    // If both have a price or neither has, the question passes to the next rule.
    const bool isPremium = one->getRpPrice() > 0;
    if (isPremium != (other->getRpPrice() > 0))
        return isPremium ? second : first;

    const bool mustStay = cannotRemoveObjForCollision(a);
    if (cannotRemoveObjForCollision(b))
        return mustStay ? both : first;
    if (mustStay)
        return second;

    // Water stays and the other goes. Between two pieces of water this first test decides, so a is
    // pushed out.
    if (other->getType() == "water")
        return first;
    if (one->getType() == "water")
        return second;
    const auto isPlot = [](const AreaData* record) { return record->getId() == 1 || record->getType() == "seeds"; };
    // A plot stays against anything else, so a plot as a and a tree as b give 2. In all other
    // cases, two plots among them, a goes.
    return !isPlot(other) && isPlot(one) ? second : first;
}

void GameMap::enterMapEditorLayoutIfHasTemporyData()
{
    // Goes through a copy, so that the loop stays valid even if a check changes m_objects. Objects
    // already pushed out, and those attached to another, are left alone.
    for (AreaBase* const object : std::vector<AreaBase*>(m_objects))
        if (object->m_areaData && object->m_areaData->getPlaceType() != storeInTemporyArea &&
            !object->isObjectAttached())
            loadingCheckCollision(object);

    std::set<AreaBase*> pushedOut;
    // Gathered in a second pass over the whole map, so that objects which waited in the temporary
    // area before this load are included, not only those just pushed out.
    for (AreaBase* const object : m_objects)
        if (object->m_areaData && object->m_areaData->getPlaceType() == storeInTemporyArea &&
            object->getPosAtServerMap().isOnMainLand())
            pushedOut.insert(object);
    if (pushedOut.empty())
        return;

    // The layer is made once and used again afterwards. Creation may give nothing, which is why
    // the pointer is tested again before the objects are handed over.
    if (!m_mapEditLayer)
        m_mapEditLayer = GameMapEditLayer::create(true);
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_mapEdit);
    GameScene* const scene = GameScene::sharedInstance();
    if (HUDLayer* const hud = scene->getHUDLayer2())
        hud->addMapEditorGuideButton(true);
    showFarmTip(Zentik::localized("overlap_checking_map_editor"));
    if (m_mapEditLayer)
        m_mapEditLayer->addTempAreaWhenInit(pushedOut, true, true);
}
