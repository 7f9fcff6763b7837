/*
 * Builds the farm behind a loading screen and then puts it on stage. The constructor connects two
 * signals of the event center: one starts the map, the other carries the loader's progress to the
 * virtual hooks of derived screens. While the screen is up, update() drives the loader and a
 * second timer fills the map until loadMapObject() reports 1 and sigGameMapLoaded goes out. The
 * flags m_hasStartedMap and m_isMapLoaded keep a repeated start from disturbing a map that is
 * still being filled. Once loading is done, startDisplayGame() has to be called, from C++ or from
 * scripts, to show the farm.
 */
#include "Game/Farm/Scene/GameSceneLoader.h"

#include "Engine/Render/TextureCache.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/UI/Panel/SlideWindow.h"

namespace
{
/// Help and rewards go to the owner of the farm that is shown, and stories count the visit.
void noteVisit()
{
    if (!GlobalData::instance()->isNeighbor())
        return;
    const std::string& uid = QMGameStateManager::sharedManager()->getCurrentUid();
    CTaskService::instance()->signalTaskEvent("loadfarm", uid.c_str(), 1, nullptr);
    controllers()->getNeighborController()->setLastVisitedNeighborUid(uid);
}

/// Puts the farm on a stage of its own. It fades in, and its menus wait until that is done.
void showAlone(GameScene* farm, float fadeSeconds)
{
    engine::Scene* const stage = engine::Scene::create();
    stage->addChild(farm);
    farm->setVisible(true);
    if (HUDLayer* const hud = farm->getHUDLayer2())
        hud->setMenuEnabled(false);
    engine::Director::instance()->replaceScene(stage, fadeSeconds);
}
}

GameSceneLoader::GameSceneLoader()
{
    getApp()->getEventCenter()->sigStartLoadGameMap.connect(this, &GameSceneLoader::startLoadGameMap);
    getApp()->getEventCenter()->sigLoaderProgress.connect(this, &GameSceneLoader::onGameLoaderStepProgress);
}

GameSceneLoader::~GameSceneLoader() = default;

void GameSceneLoader::onEnter()
{
    if (LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer())
    {
        // The earlier state is read before locking, since onExit() unlocks only if touch was free
        // when this screen came. The camera is held weakly, because its farm may go while the
        // screen is up.
        m_wasTouchLocked = camera->isTouchLocked();
        m_lockedCamera = camera;
        camera->lockTouch();
    }
    Layer::onEnter();
    scheduleUpdate();
}

void GameSceneLoader::onExit()
{
    // The farm behind the screen may be another one than before, which stays built.
    if (!m_wasTouchLocked && !CGuideService::sharedInstance()->isInGuideMode())
        for (LayerPanZoom* const camera : {m_lockedCamera.get(), GameScene::sharedInstance()->getPanZoomLayer()})
            if (camera)
                camera->unLockTouch();
    Layer::onExit();
    if (m_scriptLoaderKind < 1)
        return;
    const engine::LuaValue::List kind{m_scriptLoaderKind};
    getApp()->getFeatureManager()->luaGlobal(Zentik::CFeatureManager::SceneLoaderExit, &kind);
}

void GameSceneLoader::update(float dt)
{
    // The Ref holds the loader during its step, even if the step makes the application let go of
    // it.
    if (const engine::Ref<QMGameLoader> loader = getApp()->getGameLoader())
        loader->onUpdateLoader(dt);
}

// The map

void GameSceneLoader::startLoadGameMap()
{
    constexpr float delay = 0.1f;
    scheduleOnce({this, &GameSceneLoader::actuallyStartLoadGameMap}, delay);
}

void GameSceneLoader::actuallyStartLoadGameMap(float)
{
    GlobalData* const session = GlobalData::instance();
    if (session->getFastSwitch())
    {
        GameScene::clearInvalidScene();
        CSceneManager* const scenes = controllers()->getSceneManager();
        scenes->setWorkingScene(scenes->getCurrentScene(), false);
    }
    // A load that began again after the farm was filled brings new data for it.
    if (m_hasStartedMap && !m_isMapLoaded)
        return;
    // On the first start both flags are false and the load goes on. A second start during filling
    // finds true and false and returns above. One after filling finds true and true, passes, and
    // clears m_isMapLoaded so that loadGameMap() works again.
    m_hasStartedMap = true;
    m_isMapLoaded = false;

    GameScene* const farm = GameScene::sharedInstance();
    if (m_detachesScene)
        farm->removeFromParent(false);
    if (!farm->getParent())
        farm->onExit(); // a load that never showed it has let it enter already
    if (m_isBackToOwnFarm)
        GlobalData::instance()->endVisits();
    if (farm->getPanZoomLayer())
        farm->reloadContent();
    else
        farm->createView(true);
    noteVisit();

    // The map is filled by timers, which would wait on nodes that are on no stage yet.
    setRunning(true);
    farm->onEnter();
    schedule({this, &GameSceneLoader::loadGameMap});
}

void GameSceneLoader::loadGameMap(float)
{
    GameMap* const map = mapOnScreen();
    // Without a map on screen the timer stays and tries again on its next call.
    if (!map || m_isMapLoaded)
        return;
    CQMEventCenter* const events = getApp()->getEventCenter();
    m_mapProgress = map->loadMapObject();
    if (m_mapProgress < 1)
        return events->sigLoadingMapProgress(m_mapProgress);
    // The flag is set and the timer stopped before the signals go out, so a listener can start
    // another load. The Ref keeps this screen alive if a listener of the first signal removes it.
    m_isMapLoaded = true;
    unschedule({this, &GameSceneLoader::loadGameMap});
    const engine::Ref<GameSceneLoader> self(this);
    events->sigLoadingMapProgress(1);
    events->sigGameMapLoaded();
}

void GameSceneLoader::onGameLoaderStepProgress(int done, int total)
{
    // The display is updated first, so 8 of 8 is passed on before completion is handled. A total
    // of 0 counts as completed at once.
    updateLoadingProgress(done, total);
    if (done >= total)
        onGameMapLoaderCompleted();
}

// The farm goes on stage

void GameSceneLoader::startDisplayGame()
{
    constexpr float fadeSeconds = 0.25f;
    const GlobalData* const session = GlobalData::instance();
    if (session->getFastSwitch() && session->isMyFarm())
        return startDisplayForFastSwitchScene();
    GameScene* const farm = GameScene::sharedInstance();
    farm->removeFromParent(false);
    showAlone(farm, fadeSeconds);
    engine::TextureCache::instance()->releaseUnusedTexMemory();
}

void GameSceneLoader::startDisplayForFastSwitchScene()
{
    constexpr float fadeSeconds = 1;
    GameScene* const other = GameScene::getTheOtherScene();
    // The stage is taken from the other farm: if that one is on a stage, this farm joins it there
    // without a fade. If not, showAlone() makes a new stage and fades in over one second.
    auto* const stage = dynamic_cast<engine::Scene*>(other->getParent());
    if (stage && other->isVisible())
        other->stayBehind();

    GameScene* const farm = GameScene::sharedInstance();
    if (LayerPanZoom* const camera = farm->getPanZoomLayer())
        camera->unLockTouch();
    farm->removeFromParent(false);
    if (!stage)
        return showAlone(farm, fadeSeconds);
    closeSlideWindows();
    stage->addChild(farm, besideOtherFarmZOrder);
    farm->setVisible(true);
}

// Registered during static initialization; scripts find the method by this string, so it has to
// stay the same when the C++ method is renamed.
static const auto binding = engine::ScriptClass<GameSceneLoader, engine::Layer>("Game", "GameSceneLoader")
                                .method("startDisplayGame", &GameSceneLoader::startDisplayGame);
