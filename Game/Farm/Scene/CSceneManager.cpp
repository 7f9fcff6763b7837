/*
 * Decides how the player gets from one farm to another and carries out the switch that needs no
 * load. goTo() is the way in: it either saves and starts a load, or exchanges two built farms in
 * fastSwitchSceneTo(). There the farm being left is finished first, then the current and the
 * working scene change, and only then does the transition begin, because GameScene's lookups
 * depend on these two values. The rest keeps track of whether the player looks at the land or the
 * water of the second farm.
 */
#include "Game/Farm/Scene/CSceneManager.h"

#include "Engine/Render/Texture.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Farm/Scene/ScreenPicture.h"
#include "Game/Farm/ThirdFarm/CThirdFarmController.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/TaskQueue.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/SlideWindow.h"

#include <utility>

using Zentik::CFeatureManager;

namespace
{

void tellScripts(CFeatureManager::ELuaGlobalCall moment, const engine::LuaValue::List* values = nullptr)
{
    getApp()->getFeatureManager()->luaGlobal(moment, values);
}

bool isSecondFarmUnlocked()
{
    return controllers()->getSecondFarmController()->getContext()->isUnlocked();
}

/// Rain and slides end while the farm is still the one on screen: how much a plant gains depends on its own farm's
/// sprinklers and greenhouses. What machines take and give ends, too: loading the other farm empties the queue, while
/// this one stays built and would wait for ever.
void finishOnFarm()
{
    TaskQueue::instance()->finishAll();
    // Without a map on screen only the queue is finished.
    if (GameMap* const map = mapOnScreen())
        map->willSwitchScene();
}

/// Nothing that the player did may be missing on the farm that loads next.
void saveBeforeLoad()
{
    // Finishing comes first, so that what it changes is part of what is saved and posted below.
    finishOnFarm();
    controllers()->getBarnController()->onExit();
    controllers()->save();
    QMGameStateController::instance()->postActions(true);
}

/// False when the player's level is too low for it.
bool loadFarm(SceneType scene)
{
    // Other scene types have no load here; true only means that nothing was refused.
    if (scene != SceneTypeDefault && scene != SceneTypeSecondFarm && scene != SceneTypeThirdFarm)
        return true;
    // This runs before the farm is asked to open, so an attempt that is then refused has ended
    // tasks and slides and saved all the same.
    saveBeforeLoad();
    if (scene == SceneTypeSecondFarm)
        return GameScene::sharedInstance()->tryOpenSecondFarm();
    if (scene == SceneTypeThirdFarm)
        return GameScene::sharedInstance()->tryOpenThirdFarm();
    getApp()->startLightLoad(false);
    return true;
}

/// Two farms that stand side by side need no load. The third one never does.
bool canSwitchAtOnce(SceneType from, SceneType to)
{
    const GlobalData* const session = GlobalData::instance();
    // The last condition may build the second farm on first use, so it stands behind the cheaper
    // ones and is reached only with fast switching on.
    return from != SceneTypeThirdFarm && to != SceneTypeThirdFarm && session->getFastSwitch() && session->isMyFarm() &&
           GameScene::getTheOtherScene()->getContentValid();
}

/// The farm's engine scene, or null.
engine::Scene* getStage(const engine::Node* farm)
{
    // The cast gives null both for a farm without a parent and for one whose parent is no scene.
    return dynamic_cast<engine::Scene*>(farm->getParent());
}

void enterFarm(GameScene* farm, engine::Scene* stage)
{
    closeSlideWindows();
    farm->willFastSwitchEnter();
    farm->setVisible(true);
    // A null stage means that the farm already has a parent and must not be added again.
    if (stage)
        stage->addChild(farm, besideOtherFarmZOrder);
}

void updateStoreButton()
{
    if (HUDLayer* const hud = hudOnScreen())
        hud->updateStoreButton();
}
}

int getIndexOfFisrtOne(int value)
{
    int index = 0;
    // 4 becomes 2 and then 1, which makes index 2. The unsigned type lets a negative value shift
    // down to 1 as well: -1 gives 31.
    for (auto bits = static_cast<unsigned>(value); bits > 1; bits >>= 1)
        ++index;
    return index;
}

bool CSceneManager::isAvailableForScene(int mask, SceneType scene) const
{
    // Scene types act as bits, so one mask can name several farms.
    return mask <= 0 || (mask & scene);
}

bool CSceneManager::isAvailableForCurrentScene(int mask) const
{
    return isAvailableForScene(mask, m_currentScene);
}

int CSceneManager::getSceneCount() const
{
    // Derived from the bit of the second farm, so changing that enum value changes the count.
    return getIndexOfFisrtOne(SceneTypeSecondFarm) + 1;
}

int CSceneManager::getSceneIndex(SceneType scene) const
{
    return getIndexOfFisrtOne(scene);
}

void CSceneManager::setWorkingScene(SceneType scene, bool silent)
{
    // The exchange stands first so that the scene is stored even when the scripts aren't told.
    // When they are, they already find the new value.
    if (std::exchange(m_workingScene, scene) != scene && !silent && GlobalData::instance()->getFastSwitch())
        tellScripts(CFeatureManager::WorkingSceneSet);
}

void CSceneManager::setSwitchTask(int type, const char* text)
{
    // There is room for one task: a later call replaces a task still waiting. Null text becomes an
    // empty string.
    m_switchTask = {type, text ? text : ""};
}

// Switching farms

bool CSceneManager::isOnTheWay() const
{
    return getApp()->isOnLoading() || controllers()->getThirdFarmController()->isInLoading() ||
           controllers()->getNeighborController()->getClickingVistNextNeighbor();
}

SceneType CSceneManager::getOtherFarm() const
{
    if (m_currentScene == SceneTypeDefault)
        return SceneTypeSecondFarm;
    // The third farm has no counterpart and gets itself, which goTo() treats as already there.
    return m_currentScene == SceneTypeSecondFarm ? SceneTypeDefault : m_currentScene;
}

bool CSceneManager::switchScene()
{
    return goTo(getOtherFarm());
}

void CSceneManager::switchSceneTo(SceneType scene)
{
    goTo(scene);
}

bool CSceneManager::goTo(SceneType scene)
{
    // True here means "not refused", not "switched": the call is dropped when a load is running.
    if (scene == m_currentScene || isOnTheWay())
        return true;
    // The farm stays built: nothing may hover there when the player comes back.
    if (scene != SceneTypeSecondFarm || isSecondFarmUnlocked())
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    // This must be asked while m_currentScene still names the farm being left.
    if (!canSwitchAtOnce(m_currentScene, scene))
        return loadFarm(scene);
    fastSwitchSceneTo(scene);
    // Only the switch without a load hands over the waiting task here; loadFarm() has returned
    // before this.
    onSceneSwitched();
    return true;
}

bool CSceneManager::fastSwitchScene()
{
    // Unlike goTo(), this neither asks canSwitchAtOnce() nor hands over the waiting task, so both
    // are up to the caller.
    fastSwitchSceneTo(getOtherFarm());
    return true;
}

void CSceneManager::fastSwitchSceneTo(SceneType scene)
{
    getApp()->getCrashHandler()->reportCrashDebugMessage(
        LogCategory::CrashDebug, "======= fastSwitchScene current scene=%d: ========", m_currentScene);
    CTaskGuideLayer::dismissAtOnce();
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    // For the third farm or the current one only the guide, the map state and the music are dealt
    // with.
    if (scene != m_currentScene && (scene == SceneTypeDefault || scene == SceneTypeSecondFarm))
    {
        // sharedInstance() follows the working scene, so the layers of the farm being left must be
        // closed before that changes below.
        GameScene::sharedInstance()->closeAllLayers();
        finishOnFarm();
        QMGameStateController::instance()->postActions(false);
        // Both scenes are set before the transition, which finds the new farm by the working scene
        // and the old one by the current scene.
        m_currentScene = scene;
        setWorkingScene(scene, false);
        startSceneTransition();
    }
    GameUtil::playBackGroundSoundIfEnable(m_currentScene);
}

void CSceneManager::onSceneSwitched()
{
    // The task is taken out before the scripts run: it can't be delivered twice, and one that they
    // set during the call stays for the next switch.
    const SceneSwitchTask task = std::exchange(m_switchTask, {});
    if (task.type == kSSTTInvalid)
        return;
    const engine::LuaValue::List values{task.type, task.text};
    tellScripts(CFeatureManager::SceneSwitched, &values);
}

bool CSceneManager::startSceneTransition()
{
    // The second call runs only if the farm being left stands in no scene; otherwise
    // startHideTransition() has already shown the new farm.
    return startHideTransition() || startShowTransition();
}

bool CSceneManager::startHideTransition()
{
    // The current scene has changed by now, so "the other" is the farm being left.
    GameScene* const left = GameScene::getTheOtherScene();
    engine::Scene* const stage = getStage(left);
    if (!stage)
        return false;
    left->stayBehind();

    // The picture on screen covers the farms' exchange while it fades.
    if (const engine::Ref<engine::Texture> picture = captureScreen())
    {
        constexpr float fadeSeconds = 0.5f;
        engine::Sprite* const cover = createScreenCover(picture.get());
        stage->addChild(cover, BIGGER_ZORDER);
        // RemoveSelf takes the cover out after the fade; otherwise an invisible sprite would stay
        // behind with each switch.
        cover->runAction(
            engine::Sequence::create({engine::FadeOut::create(fadeSeconds), engine::RemoveSelf::create()}));
    }
    return startShowTransition();
}

bool CSceneManager::startShowTransition()
{
    constexpr float fadeSeconds = 1;
    GameScene* const farm = GameScene::sharedInstance();
    // A farm that already has a parent only has to be shown. This is the one branch that reports
    // the finished entry itself.
    if (farm->getParent())
    {
        enterFarm(farm, nullptr);
        farm->hasFastSwitchEnter();
        farm->showFirstBackFromIslandGuideLayerIfNeed();
        return true;
    }
    // On its first visit the farm joins the other one's scene, so both stand side by side from
    // then on.
    if (engine::Scene* const stage = getStage(GameScene::getTheOtherScene()))
    {
        enterFarm(farm, stage);
        return true;
    }
    // Neither farm stands in a scene, so a new one replaces what is running.
    engine::Scene* const stage = engine::Scene::create();
    enterFarm(farm, stage);
    engine::Director::instance()->replaceScene(stage, fadeSeconds);
    return true;
}

// Land and water of the second farm

MapType CSceneManager::getCurrentMap() const
{
    // On the home farm the remembered map is hidden but not lost.
    return m_currentScene == SceneTypeDefault ? MainMap : m_currentMap;
}

void CSceneManager::setCurrentMap(MapType map)
{
    if (std::exchange(m_currentMap, map) != map)
        updateStoreButton();
}

void CSceneManager::switchToMap(MapType map)
{
    if (map == getCurrentMap() || m_currentScene != SceneTypeSecondFarm)
        return;
    constexpr float seconds = 0.5f;
    GameScene* const farm = GameScene::sharedInstance();
    engine::Node* const target = map == WaterMap ? farm->getWaterFarmEffectLayer() : farm->getGameMapLayer();
    // Without a target the camera stays, yet the map still changes below.
    if (target)
        sceneMoveToNode(target, 0.5f, 0.5f, seconds, 0);
    setCurrentMap(map);
}

void CSceneManager::checkToSwitchMap()
{
    if (m_currentScene != SceneTypeSecondFarm || !m_isResortUnlocked)
        return;
    engine::Node* const effects = GameScene::sharedInstance()->getWaterFarmEffectLayer();
    const engine::Node* const water = effects ? effects->childByTag(0) : nullptr;
    if (!water)
        return;

    constexpr float visiblePart = 0.7f;
    const float width = engine::Director::instance()->getWindowSize().width;
    // The water counts as seen once its origin lies left of 70% of the window: with a width of
    // 1000, 650 means water, while exactly 700 still means land.
    const MapType seen = water->convertToWorldSpace({}).x < visiblePart * width ? WaterMap : MainMap;
    // An unchanged result ends here, so the button and the plane react once per change, however
    // often this is called.
    if (std::exchange(m_currentMap, seen) == seen)
        return;
    updateStoreButton();
    CLuaHelper::executeGlobalFunction("resort/controller.lua", "Resort_flyPlaneByChangeMap",
                                      {seen == WaterMap ? 2 : 1});
}

void CSceneManager::setResortUnlockStatus(bool unlocked)
{
    // Stored first, since checkToSwitchMap() reads it: once locked, that call returns at once and
    // the land set below stays.
    m_isResortUnlocked = unlocked;
    if (!unlocked)
        setCurrentMap(MainMap); // another player may have looked at the water
    checkToSwitchMap();
}
