/*
 * Fills the farm scene with the things that stand in it. createView prepares the pan and zoom
 * layer, then addStuffIntoMap builds the map, scenery, HUD, buildings and weather into it, or
 * hands over to addStuffIntoSecondMap for the second farm. The land hangs in m_panZoomLayer, so
 * that layer has to exist before the other steps run, while HUD, weather and automation are
 * children of the scene itself. Several buildings and effects are shared instances, and their tag
 * in the layer tells whether they still have to be added or just refreshed. extend later grows the
 * finished map in place.
 */
#include "Game/Farm/Scene/GameScene.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Daily/Activities/ActivityBuilding.h"
#include "Game/Daily/Activities/ActivityUtil.h"
#include "Game/Daily/FortuneWheel/CFortuneWheelController.h"
#include "Game/Farm/Map/EventReactController.h"
#include "Game/Farm/Map/Expansion/BuildingAreaExpandBlock.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Ground/GameMapMiscLayer.h"
#include "Game/Farm/Map/Ground/QMTMXTiledMap.h"
#include "Game/Farm/Map/Ground/WaterMapEffect.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/LabBarn/LabBarnBuilding.h"
#include "Game/Goods/LabBarn/RareSeedBuilding.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/Tutorial/SeniorLevelTutorial.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/Building/FishingWharf.h"
#include "Game/Objects/Building/ShipToSF.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/OuterMap/AchievementHouse.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Objects/OuterMap/CHeliport.h"
#include "Game/Objects/OuterMap/PetTeamBuilding.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Game/Progress/Levels/LevelRewardBuilding.h"
#include "Game/Progress/Skills/LabBuilding.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/Ambient/ButterflyFx.h"
#include "Game/UI/Fx/Ambient/FxSnowLayer.h"
#include "Game/UI/Fx/Ambient/WhiteCloudFx.h"
#include "Game/UI/Fx/ConstLayer.h"
#include "Game/UI/Fx/Weather/WeatherLayer.h"
#include "Library/Profiling/CPerfTrace.h"

using engine::Node;
using engine::Point;
using Zentik::CFeatureManager;

namespace
{
const Point middle(0.5f, 0.5f);

void trace(const char* label)
{
    Zentik::CPerfTrace::getInstance()->trace(label);
}

/// The scripts decide which farms are valid, and hear who has the buttons.
void tellWhoHasHUD(SceneType scene, bool hasIt)
{
    CLuaHelper::executeGlobalFunction("fast_switch/controller.lua", "gOnGameSceneHandleHud", {scene, hasIt});
}

/// A rain that was cut off never ends by itself.
void clearWeather()
{
    auto* const weather = Zentik::CSingleton<WeatherLayer>::instance();
    weather->changeWeather(nullptr, nullptr, true);
    weather->clearWeatherNode();
    // The flag is kept outside the weather layer, so emptying the layer is not enough and it is
    // reset here as well.
    GlobalData::instance()->setIsRaining(false);
}

// The step from a node's origin to its middle, from the content size without any scale. Subtracted
// from a wanted middle it gives the origin: a node of 200 by 100 with its middle at (4310, 3292)
// goes to (4210, 3242).
Point halfSizeOf(const Node* node)
{
    const engine::Size& size = node->getContentSize();
    return {size.width / 2, size.height / 2};
}

void mirror(Node* node)
{
    // Negates the present scale and so keeps the size: 0.8 becomes -0.8. A second call would turn
    // the node back, so it is meant for a node that was just made.
    node->setScaleX(-node->getScaleX());
}

/// A building that stands at the same place on every home farm.
struct FixedBuilding
{
    int tag;
    int z;
    Point place;
    bool isCentred; ///< the place is that of its middle, not of its origin
    bool isMirrored;
    Node* (*create)(); ///< null where there is none
};

// The create functions return different pointer types, and such function pointers do not convert
// to one another. This wrapper gives them one signature that fits the table.
template <class Building> Node* createBuilding()
{
    return Building::create();
}

// Built from top to bottom. Tags have to be unique within the layer, because addMissing takes an
// occupied tag as proof that the building is there. The ship is a shared instance and gets its own
// small function instead of createBuilding.
const FixedBuilding buildingsByTheSea[] = {
    {kFishingWharfTag, 9, {3770, 3355}, true, false, createBuilding<FishingWharf>},
    {kShipTag, 3, {4579, 3834}, true, false, []() -> Node* { return ShipToSF::sharedInstance(); }},
    {kPetTeamBuilding, 3, {3354, 3575}, false, true, createBuilding<PetTeamBuilding>},
    {kRareSeedBuildingTag, 1, {4049, 3201}, false, false, createBuilding<RareSeedBuilding>},
    {kLabTag, 1, {4310, 3292}, true, false, createBuilding<LabBuilding>},
    {kLabBarnTag, 1, {4304, 3098}, false, false, createBuilding<LabBarnBuilding>},
};
const FixedBuilding buildingsOfEvents[] = {
    {kLevelRewardBuilding, 10, {3814, 3204}, false, false, createBuilding<LevelRewardBuilding>},
    {kActivityBuildingTag, 3, {3505, 3470}, false, true, createBuilding<ActivityBuilding>},
};

void addMissing(LayerPanZoom* land, const FixedBuilding& building)
{
    if (land->childByTag(building.tag))
        return;
    // A building that gives null leaves its tag free, so the next build of the farm asks for it
    // again.
    Node* const node = building.create();
    if (!node)
        return;
    node->setPosition(building.isCentred ? building.place - halfSizeOf(node) : building.place);
    if (building.isMirrored)
        mirror(node);
    land->addChild(node, building.z, building.tag);
}
}

// Without content the scene gets its pan and zoom layer and the automation, but no map, HUD or
// buildings.
void GameScene::createView(bool withContent)
{
    trace("start of GameScene::createView");
    initTextureSet();
    // Settled before any content is built, so that code which runs during the build finds the
    // answer for this view.
    GlobalData::instance()->setIsNeedShowGuide(CGuideService::sharedInstance()->checkIfNeedShowGuide());
    // A layer from an earlier view is used again, which is why its limits are set anew below.
    // m_panZoomLayer is a weak reference and does not keep the layer alive by itself.
    if (!childByTag(PanZoomLayerTag))
        setPanZoomLayer(LayerPanZoom::create());
    const Zentik::CGraphicsContext* const screen = getApp()->getGraphicsContext();
    m_panZoomLayer->setMinScale(screen->adjustedScale(PANZOOM_MIN_SCALE));
    m_panZoomLayer->setMaxScale(screen->adjustedScale(PANZOOM_MAX_SCALE));
    addAutomation();
    m_isViewFresh = true;

    if (withContent)
    {
        // The higher level holds for the build alone. Afterwards it goes to a fixed 1, not to the
        // value from before, and the early return for the second farm inside addStuffIntoMap still
        // comes back here.
        engine::TextureCache::instance()->setHoldLevel(2);
        addStuffIntoMap();
        engine::TextureCache::instance()->setHoldLevel(1);
    }
    // Comes after the content, because the builders may change the scale and the zoom limits.
    m_panZoomLayer->updateInset();
    trace("end of GameScene::createView");
    m_isViewBuilt = true;
    m_isOwnFarm = GlobalData::instance()->isMyFarm();
    m_isContentValid = m_isOwnFarm;
}

void GameScene::addStuffIntoMap()
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    textures->loadTextureSheet("allpanel.plist");
    textures->loadTextureSheet("allbutton.plist");
    getApp()->getLocalizationManager()->reload();
    // The branch asks for the current scene, while the map is made with m_ownerScene, so this
    // scene should be the current one when it is built. Scene types other than the second farm
    // take the path below.
    if (currentScene() == SceneTypeSecondFarm)
    {
        // The second farm applies no visited theme. Without this, one left waiting would turn up
        // in the next build that takes the other path.
        GlobalData::instance()->setNeighborThemeID(-1);
        return addStuffIntoSecondMap();
    }

    const engine::Size window = engine::Director::instance()->getWindowSize();
    m_panZoomLayer->setVisible(true);
    m_panZoomLayer->lockTouch();
    GlobalData* const session = GlobalData::instance();
    const engine::Size& tiles = session->getCurrentMapSize();
    const auto width = static_cast<int>(tiles.width);
    const auto depth = static_cast<int>(tiles.height);
    // adopt takes over the reference that new created. Retaining it once more would keep the map
    // alive after the scene lets go of it.
    gameMap = engine::Ref<GameMap>::adopt(new GameMap(width, depth, m_ownerScene));
    const auto block = engine::Ref<BuildingAreaExpandBlock>::adopt(new BuildingAreaExpandBlock);
    gameMap->setBuildingAreaExpand(block.get());
    block->setTilesCount(3, 2);
    constexpr int mapOrder = 11;
    addMap({3089, 3404}, mapOrder);
    // Has to follow addMap, since the place of the scenery is worked out from the position of the
    // map.
    addScenery(gameMap.get());
    gameMap->loadMap();
    // Works on the plants that loadMap has just put on the map, so the two can't change places.
    gameMap->updateAllPlantsGrowth();
    addHUDLayer();
    addInfoDisplayLayer();
    // One of the two starts, with the tutorial first. Map and HUD are in the scene by now.
    if (SeniorLevelTutorial::checkTutorialIsReady())
        SeniorLevelTutorial::startTutorial();
    else
        CGuideService::sharedInstance()->showStoryIfNeed();

    // The theme of a farm that is visited holds for one build.
    const int visitedTheme = session->getNeighborThemeID();
    // Theme 0 counts as a theme and a negative number means none. If 2 is waiting, this build uses
    // 2 and leaves -1 behind, so the next one falls back on m_currentTheme.
    if (visitedTheme >= 0)
        session->setNeighborThemeID(-1);
    changeTheme(visitedTheme >= 0 ? visitedTheme : m_currentTheme, "");

    addFixedBuildings();
    // Scripts that hear this can find the fixed buildings by tag, but butterflies and weather are
    // added later.
    getApp()->getFeatureManager()->luaGlobal(CFeatureManager::HomeFarmLoaded);
    m_panZoomLayer->setAnchorPoint(middle);
    m_panZoomLayer->setPanBoundsRect({{}, window});
    // Comes after the anchor and the bounds, because a node is scaled around its anchor.
    initPanZoomLayerScale();
    addButterfliesAndClouds();
    addWeather();
    // The director holds this layer beyond a single build. The first build sets it up and hands it
    // over, later ones just reset it.
    if (engine::Director::instance()->getConstantLayer())
        ConstLayer::sharedInstance()->reset();
    else
    {
        ConstLayer::sharedInstance()->init();
        engine::Director::instance()->setConstantLayer(ConstLayer::sharedInstance());
    }
    trace("Add stuff into map part 8 hud and constlayer end");
    CGarden::sharedInstance()->setInNeighborMode(false);
}

void GameScene::addStuffIntoSecondMap()
{
    const engine::Size window = engine::Director::instance()->getWindowSize();
    const Zentik::CGraphicsContext* const screen = getApp()->getGraphicsContext();
    const float smallest = screen->adjustedScale(PANZOOM_MIN_SCALE);
    m_panZoomLayer->setAnchorPoint(middle);
    m_panZoomLayer->setPanBoundsRect({{}, window});
    m_panZoomLayer->setPosition(Point(screen->adjustedX(350), screen->adjustedY(400)));
    // Replaces the limit from createView. With an adjusted minimum of 0.5 the limit becomes 0.35
    // while the farm starts at 0.5, so the player can still zoom out from the first view.
    m_panZoomLayer->setMinScale(smallest * 0.7f);
    m_panZoomLayer->setMaxScale(screen->adjustedScale(PANZOOM_MAX_SCALE));
    m_panZoomLayer->setScale(smallest);
    m_panZoomLayer->updateInset();
    m_panZoomLayer->setVisible(true);
    m_panZoomLayer->lockTouch();

    // The size of this map is fixed, unlike the home map, which takes its size from the session.
    gameMap = engine::Ref<GameMap>::adopt(new GameMap(128, 72, m_ownerScene));
    const auto block = engine::Ref<GameMapExpandBlock>::adopt(new GameMapExpandBlock);
    block->setTilesCount(4, 3);
    gameMap->setIslandMapExpand(block.get());
    constexpr int mapOrder = 4;
    addMap({}, mapOrder);
    gameMap->loadMap();
    trace("Memory Profiling: 3- After Load Map");
    gameMap->updateAllPlantsGrowth();
    trace("Memory Profiling: 3- Before Load Map");

    addHUDLayer();
    addTileMap();
    // addMap put the map at the origin. Code that reads its position before this line, during
    // loadMap for example, sees (0, 0).
    gameMap->setPosition(Point(1895, 1457));
    addInfoDisplayLayer();
    addHeliport();
    getApp()->getFeatureManager()->luaGlobal(CFeatureManager::SecondFarmLoaded);
    if (Node* const garden = getGardenLayer())
        garden->setAutoBatchEnabled(true);
    addWeather();
    addWaterFarmEffectLayer();
    initPanZoomLayerScale();
    CGarden::sharedInstance()->setInNeighborMode(false);
}

// Expects gameMap to be new. It does not look for an older map under the same tag, so that one has
// to be out of the layer before.
void GameScene::addMap(const Point& place, int z)
{
    gameMap->setPosition(place);
    m_panZoomLayer->addChild(gameMap.get(), z, kGameMapTag);
    gameMap->setAutoBatchEnabled(true);
}

// Serves the first build as well as extend: the scenery is created once, then moved and updated to
// suit the map on each call.
void GameScene::addScenery(GameMap* map)
{
    constexpr int sceneryOrder = 2;
    const int halfHeight = map->getScreenHeight() / 2;
    // The scenery starts half the map's screen height below the map's position. With the map at
    // (3089, 3404) and a height of 2000 it goes to (3089, 2404). The half is a whole number, so
    // 2001 gives 1000 too.
    const Point place = map->getPosition() - Point(0, static_cast<float>(halfHeight));
    if (!gameMapMisc)
    {
        gameMapMisc = GameMapMiscLayer::createInstance(map);
        if (!gameMapMisc)
            return;
        m_panZoomLayer->addChild(gameMapMisc.get(), sceneryOrder);
    }
    gameMapMisc->setPosition(place);
    gameMapMisc->update(map);
}

// Buildings around the land

void GameScene::addFixedBuildings()
{
    addAchievementHouse();
    addCollectionHouse();
    if (GlobalData::instance()->getConfigData()->getIsSnowEnable() && !getSnowLayer())
        if (FxSnowLayer* const snow = FxSnowLayer::create(0))
            m_panZoomLayer->addChild(snow, BIGGER_ZORDER, kFxSnowTag);
    for (const FixedBuilding& building : buildingsByTheSea)
        addMissing(m_panZoomLayer.get(), building);
    addLighthouse();
    for (const FixedBuilding& building : buildingsOfEvents)
        addMissing(m_panZoomLayer.get(), building);
}

void GameScene::addAchievementHouse()
{
    AchievementHouse* const house = AchievementHouse::sharedInstance();
    if (!house)
        return;
    if (!m_panZoomLayer->childByTag(AchievementHouseTag))
    {
        constexpr int order = 3;
        // Refreshed before init, so that the house is set up from current achievements.
        controllers()->getAchievementController()->getAchievementContext()->refreshAchievementData();
        house->init();
        // Reckoned after init, as it needs the size of the house. In a layer 6144 wide the middle
        // of the house is at x = 3072 + 350 = 3422.
        house->setPosition(Point(m_panZoomLayer->getContentSize().width / 2 + 350, 3804) - halfSizeOf(house));
        m_panZoomLayer->addChild(house, order, AchievementHouseTag);
        house->setVisible(true);
    }
    // Runs for a house that was already standing too, so a rebuild also brings its statue up to
    // date.
    house->adjustStatue();
}

void GameScene::addCollectionHouse()
{
    CCollectionHouse* const house = CCollectionHouse::sharedInstance();
    if (!house)
        return;
    // A house that stands already keeps its place and is just refreshed, without a second init.
    if (m_panZoomLayer->childByTag(CollectionHouseTag))
        return house->refreshStatus();
    constexpr int order = 3;
    house->init();
    house->setPosition(Point(m_panZoomLayer->getContentSize().width / 2 + 120, 3724) - halfSizeOf(house));
    m_panZoomLayer->addChild(house, order, CollectionHouseTag);
    house->setVisible(true);
}

void GameScene::addLighthouse()
{
    if (m_panZoomLayer->childByTag(kLightHouse))
        return;
    const std::string picture = QMUtils::getAvailableResourcePath("lightHouse/lightHouse.png");
    // When the picture can't be loaded the farm simply has no lighthouse, and its tag stays free
    // for another try in the next build.
    engine::Sprite* const lighthouse = getApp()->getTextureManager()->spriteWithFileNameSafe(picture.c_str());
    if (!lighthouse)
        return;
    m_panZoomLayer->addChild(lighthouse, 1, kLightHouse);
    // The position below means a point near the foot, 15 percent up the picture: 30 units for a
    // height of 200.
    lighthouse->setAnchorPoint({0.5f, 0.15f});
    lighthouse->setPosition(Point(4544, 3101));
    lighthouse->setScale(engine::Director::instance()->getContentScaleFactor());
}

void GameScene::addHeliport()
{
    // The layer is tested too, because this may be called for a scene whose view has not been
    // built.
    if (!m_panZoomLayer || m_panZoomLayer->childByTag(kHeliportTag))
        return;
    CHeliport* const heliport = CHeliport::sharedInstance();
    if (!heliport)
        return;
    constexpr int order = 2;
    heliport->init();
    heliport->setPosition(Point(470, 1562));
    m_panZoomLayer->addChild(heliport, order, kHeliportTag);
    heliport->setOwnerScene(m_ownerScene);
}

void GameScene::removeHeliport()
{
    // A heliport that does not stand in this scene's layer is left alone, and its shared instance
    // is not purged.
    if (!m_panZoomLayer || !m_panZoomLayer->childByTag(kHeliportTag))
        return;
    // It leaves the layer before the instance is purged, so that the layer is not left with a
    // child that is gone.
    m_panZoomLayer->removeChildByTag(kHeliportTag);
    CHeliport::purgeInstance();
}

// Air and water

void GameScene::addButterfliesAndClouds()
{
    const Point mapMiddle(3072, 3072);
    constexpr int butterflyOrder = 100;
    constexpr int cloudOrder = 101;
    trace("Add stuff into map part 5 tilemap end");
    trace("Add stuff into map part 6 butterflyfx start");
    auto* const butterfly = Zentik::CSingleton<ButterflyFx>::instance();
    // Set up and added once for each layer, while reset below runs on every build. The clouds
    // follow the same pattern.
    if (!m_panZoomLayer->childByTag(ButterFlyTag))
    {
        butterfly->init();
        butterfly->setPosition(mapMiddle);
        m_panZoomLayer->addChild(butterfly, butterflyOrder, ButterFlyTag);
    }
    butterfly->reset();

    auto* const clouds = Zentik::CSingleton<WhiteCloudFx>::instance();
    if (!m_panZoomLayer->childByTag(WhiteCloudTag))
    {
        clouds->setMapSize(6144, 5120);
        clouds->setPosition(mapMiddle);
        m_panZoomLayer->addChild(clouds, cloudOrder, WhiteCloudTag);
    }
    clouds->reset();
    trace("Add stuff into map part 6 butterflyfx end");
}

void GameScene::addWeather()
{
    trace("Add stuff into map part 7 farmweather start");
    // Both ways end in clearWeather, so a newly built farm starts without rain.
    if (!childByTag(WeatherTag))
        restartWeather();
    else
        clearWeather();
    trace("Add stuff into map part 7 farmweather end");
}

void GameScene::restartWeather()
{
    auto* const weather = Zentik::CSingleton<WeatherLayer>::instance();
    // There is one weather node for all farms, and a node can have just one parent, so it has to
    // leave the scene it was in before this one takes it.
    weather->removeFromParent();
    weather->init();
    // A child of the scene and not of the land, so it stays put while the player pans and zooms.
    addChild(weather, FARM_OVERLAY_ZORDER, WeatherTag);
    clearWeather();
}

void GameScene::addWaterFarmEffectLayer()
{
    WaterMapEffect* const effects = WaterMapEffect::create();
    if (!effects)
        return;
    // There is no look-up by tag here, so this counts on a layer that has no water effects yet.
    effects->setPosition(Point(5116, 1759));
    effects->setAutoBatchEnabled(true);
    m_panZoomLayer->addChild(effects, 1, kWaterEffectTag);
}

void GameScene::addAutomation()
{
    AutomationManager* const automation = AutomationManager::instance();
    // Compares the parent instead of looking for the tag, because the one manager may be in
    // another scene. A repeated createView adds nothing.
    if (automation->getParent() != this)
        addChild(automation, 0, AutoManagerTag);
}

// Buttons

void GameScene::addHUDLayer()
{
    // With fast switching the other farm stays built and may still hold the buttons. It gives them
    // up first, so the scripts hear of the release before they hear of the new owner.
    if (GlobalData::instance()->getFastSwitch())
        getTheOtherScene()->releaseHUDLayer();
    if (HUDLayer* const hud = HUDLayer::create())
    {
        addChild(hud, HUD_ZORDER, KHUDTag);
    }
    tellWhoHasHUD(m_ownerScene, true);
}

void GameScene::releaseHUDLayer()
{
    removeChildByTag(KHUDTag, true);
    tellWhoHasHUD(m_ownerScene, false);
}

void GameScene::updateHUDLayer()
{
    if (HUDLayer* const hud = getHUDLayer2())
        hud->onFreshInMysteryShop("", false);
    CLuaHelper::executeGlobalFunction("chat/launcher.lua", "launchChat");
    controllers()->getBatchProducingController()->setupBatchProducing();
    // Compares the scene itself, so an update for another farm's scene leaves the wheel and the
    // statue alone.
    if (this == sharedFirstInstance())
    {
        controllers()->getFortuneWheelController()->BlinkIfNeed();
        AchievementHouse::sharedInstance()->adjustStatue();
    }
    ActivityUtil::checkActivityHUDIconStatus();
}

void GameScene::addInfoDisplayLayer()
{
    // An empty container that stays in the scene over later builds, together with what has been
    // put into it.
    if (!childByTag(kInfoDisplayTag))
        addChild(engine::Layer::create(), INFO_DISPLAY_ZORDER, kInfoDisplayTag);
}

void GameScene::extend()
{
    // Leaves before the first notice, so beforeMapExtend is not sent without the afterMapExtend
    // that belongs to it.
    if (!gameMap)
        return;
    EventReactController::sharedInstance()->beforeMapExtend();
    // The new size is read from the session, so it has to be stored there before extend is called.
    const engine::Size& tiles = GlobalData::instance()->getCurrentMapSize();
    gameMap->extend(static_cast<int>(tiles.width), static_cast<int>(tiles.height));
    // The second farm builds no scenery. At home it has to move along: if the screen height grows
    // from 2000 to 2400, its distance below the map's position grows from 1000 to 1200.
    if (gameMapMisc)
        addScenery(gameMap.get());
    // Done once the map has its new size, so that the objects are placed by the grown map and not
    // by the old one.
    gameMap->updateAllObjectPosition();
    EventReactController::sharedInstance()->afterMapExtend();
}
