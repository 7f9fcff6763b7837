/*
 * Empties, fills, hides and shows a single farm scene, so that with the fast switch on several
 * farms can stay built while one is seen. reloadContent reports the farm, calls clear, fills the
 * map anew and notes whose farm it is; clearContent empties a farm without filling it again. Both
 * ways of emptying share dropAllLayers, removeMapContent and removeOtherChildren, but clear also
 * resets more of the services that all farms have in common. A farm that stays built leaves
 * through stayBehind, and its enter pair undoes the pause. The Lua controller hears which farms
 * are valid, and the scripts are told before and after each step of a switch.
 */
#include "Game/Farm/Scene/GameScene.h"

#include "Engine/Base/Array.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Render/TextureCache.h"
#include "Framework/Graphics/AutoRemoveLabel.h"
#include "Framework/Graphics/AutoRemoveSprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/SpriteTextureManager.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/BackKey/CActionToSysBar.h"
#include "Game/Common/BackKey/Inspector.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Ground/GameMapMiscLayer.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/Roads/LandscapeDispManager.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/Tutorial/TutorialService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/CropHarvester/CDuzovazereController.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/Popups/AreaBaseLimitedDurationUI.h"
#include "Game/Objects/SoundEffectManager.h"
#include "Game/Objects/TaskQueue.h"
#include "Game/Offers/Ads/AdFloatingLayer.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/CQMErrorHandler.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

#include <algorithm>
#include <cmath>

using Zentik::CFeatureManager;

namespace
{
const char* const scripts = "fast_switch/controller.lua";

void tellScripts(CFeatureManager::ELuaGlobalCall moment, SceneType scene)
{
    // The list is a local whose address is handed over, so it lasts only until this function
    // returns.
    const engine::LuaValue::List values{scene};
    getApp()->getFeatureManager()->luaGlobal(moment, &values);
}

void leaveTrail(const std::string& text)
{
    // Without a crash handler the message is dropped. The text goes in as an argument of "%s", so
    // a percent sign in it, say from a neighbour's uid, isn't read as a format.
    if (auto* const crashes = getApp()->getCrashHandler())
        crashes->reportCrashDebugMessage(0, "%s", text.c_str());
}

// The order of the questions decides: a neighbour's farm comes first, then the beauty farm, and
// only then own or stranger's.
std::string describeFarm()
{
    const GlobalData* const session = GlobalData::instance();
    if (session->isNeighbor())
    {
        // The session can already say neighbour while the controller has none to give; the trail
        // then ends in "...".
        const PlayerData* const neighbour = controllers()->getNeighborController()->getVisitingNeighbor();
        return "on neighbour farm " + (neighbour ? neighbour->getUid() : "...");
    }
    if (session->isFCVisit)
        return "on farm beauty farm";
    return session->isMyFarm() ? "on my farm" : "on stranger's farm";
}

}

// Which farms are valid

void GameScene::setGameSceneValid(int type, bool valid)
{
    // The script hears of both answers, valid or not. The roads live in one shared controller and
    // are cleared only when the home farm becomes invalid; the other farms leave them alone.
    CLuaHelper::executeGlobalFunction(scripts, "gSetGameSceneValid", {type, valid});
    if (type == SceneTypeDefault && !valid)
        RoadController::sharedInstance()->clearRoadsMap();
}

void GameScene::clearScene(int type)
{
    CLuaHelper::executeGlobalFunction(scripts, "gClearScene", {type});
}

// Marks the hidden farms invalid and, if asked, has them emptied as well. With clear false they
// keep their content and are only marked.
void GameScene::clearHideScene(bool clear)
{
    // Without the fast switch nothing is marked or emptied here.
    if (!GlobalData::instance()->getFastSwitch())
        return;
    for (const SceneType type : {SceneTypeDefault, SceneTypeSecondFarm, SceneTypeThirdFarm})
    {
        // The farm in view keeps its mark and its content.
        if (!getSceneByType(type)->getHide())
            continue;
        setGameSceneValid(type, false);
        if (clear)
            clearScene(type);
    }
}

// Takes in the farm in view too, unlike clearHideScene, and so clears the roads as well. Nothing
// is emptied yet.
void GameScene::setAllSceneInvalid()
{
    for (const SceneType type : {SceneTypeDefault, SceneTypeSecondFarm, SceneTypeThirdFarm})
        setGameSceneValid(type, false);
}

void GameScene::clearInvalidScene()
{
    // No type is handed over: the script picks the farms from the marks it got through
    // setGameSceneValid.
    CLuaHelper::executeGlobalFunction(scripts, "gClearInvalidGameScene");
}

// Emptying and filling

void GameScene::dropAllLayers()
{
    // Else a tutorial would wait for its dialogues for ever.
    if (TutorialService* const tutorial = TutorialService::sharedInstance(); tutorial->isExecuting())
        tutorial->onAbort();
    // Known layers are closed while they are still registered, and the register is emptied after
    // that.
    closeAllLayers();
    unregisterAllLayer();
    // A heavy panel waits a frame before it opens, so a request made just before would otherwise
    // still open on the emptied farm. The loop below then takes whatever else handles the back
    // key, but spares the HUD.
    dropPendingPanels();

    // Not every window is known by name, such as a machine's choice of products.
    for (engine::Object* const object : *getChildren())
        if (auto* const child = static_cast<engine::Node*>(object);
            child->getTag() != KHUDTag && dynamic_cast<CActionToSysBar*>(child))
            removeChild(child);
}

// Empties the scene for a reload and resets the shared services. With removeHUD false the HUD
// outlives it.
void GameScene::clear(bool removeHUD)
{
    if (m_panZoomLayer)
    {
        // One key for whichever farm this is; clearContent keeps a scale for each farm under a key
        // of its own.
        engine::UserDefaults::instance()->setFloat("PANZOOM_LAST_SCALE", m_panZoomLayer->getScaleX());
        engine::UserDefaults::instance()->flush();
    }
    SpriteTextureManager::instance()->clear();
    Inspector::instance()->removeAllInspectObj();
    removeHeliport();
    controllers()->getNodeQueueManager()->clearQueue();
    controllers()->getNodeQueueManager()->disableCheckNode();
    // What the player did meanwhile is only out of date when the farm's data has come anew.
    if (GlobalData::instance()->isMyFarm() && getApp()->isOnLoading())
        QMGameStateManager::sharedManager()->reset();
    if (CQMErrorHandler* const errors = CQMErrorHandler::instance())
        errors->reset();

    // Panels go before the map, so none is left open over objects that are being removed.
    dropAllLayers();
    Zentik::CSingleton<CDuzovazereController>::instance()->setInDuzovazereMode(false);
    // With the fast switch on, the automation is kept, since other farms may still be built.
    if (!GlobalData::instance()->getFastSwitch())
        AutomationManager::instance()->invalidate();
    // With the fast switch only this farm's sounds are dropped; without it they are all booked
    // under the home farm's number, whichever farm is shown.
    SoundEffectManager::sharedInstance()->invalidate(GlobalData::instance()->getFastSwitch() ? m_ownerScene
                                                                                             : SceneTypeDefault);
    TaskQueue::instance()->flushTaskQueue();
    GlobalData::instance()->setIsNeedShowGuide(CGuideService::sharedInstance()->checkIfNeedShowGuide());

    // Asked once, before the map goes, so that the two messages around the removal come as a pair
    // even if the warehouse vanishes in between.
    const bool hasWarehouse = BuildingUI::sharedInstanceVariable(0);
    if (hasWarehouse)
        leaveTrail("before remove gameMap in GameScene::reloadContent");
    removeMapContent();
    if (hasWarehouse)
        leaveTrail("end remove gameMap in GameScene::reloadContent");
    // Removing the map should have ended this farm's warehouse. One that is still registered gets
    // its exit by hand.
    if (BuildingUI* const survivor = BuildingUI::sharedInstanceVariable(m_ownerScene))
    {
        leaveTrail("GameScene::reloadContent : impossible to get here");
        survivor->onExit();
    }
    AutoRemoveSprite::clearRecordedSprites();
    AutoRemoveLabel::clearRecordedLabels();
    // The HUD is on the list of what stays, and goes only by the separate step below.
    removeOtherChildren({KHUDTag, PanZoomLayerTag, AutoManagerTag, ButterFlyTag, WhiteCloudTag, WeatherTag});
    if (removeHUD)
        removeChildByTag(KHUDTag, true);
    // The greenhouses belong to the home farm; emptying another farm must not forget them.
    if (m_ownerScene == SceneTypeDefault)
        GlobalData::instance()->greenhouses.clear();
    AreaBaseLimitedDurationUI::resetAreaBaseLimitedUI();
    initTextureSet();

    controllers()->getNeighborController()->setClickingVistNextNeighbor(false);
    GlobalData::instance()->clearTempStoreData();
    SkillManager::sharedInstance()->stopRunningSkill();
    LandscapeDispManager::sharedInstance()->removeRoadStaticsPanel();
}

// Empties this farm alone. Without a camera layer there is nothing to empty, and the scripts
// aren't told either.
void GameScene::clearContent()
{
    if (!m_panZoomLayer)
        return;
    // Scripts hear true before the emptying and false after it, so an early return between the two
    // calls would leave them with half a pair.
    CLuaHelper::executeGlobalFunction(scripts, "gOnGameSceneClearContent", {m_ownerScene, true});
    // reloadContent noted this when it filled the farm, so it fits the content that is being
    // emptied, whatever the session says by now.
    if (m_isOwnFarm)
    {
        const float scale = m_panZoomLayer->getScaleX();
        // The number of the farm ends the key: the second farm saves under PANZOOM_LAST_SCALE_2,
        // the third under PANZOOM_LAST_SCALE_4.
        const std::string key = "PANZOOM_LAST_SCALE_" + std::to_string(m_ownerScene);
        // A scale that is not a number is stored as 1, or the bad value would come back from the
        // store later.
        ServerStoredData::instance()->setFloatForKey(key.c_str(), std::isnan(scale) ? 1 : scale);
    }
    TaskQueue::instance()->flushTaskQueue();
    SoundEffectManager::sharedInstance()->invalidate(m_ownerScene);
    removeHeliport();
    dropAllLayers();

    removeMapContent();
    // Its own one: the other farm may stay built.
    BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(m_ownerScene);
    // onExit must not run twice, so a warehouse that has left already is skipped. The third farm's
    // is not touched here.
    if (warehouse && !warehouse->isAlreadyOnExit() && m_ownerScene != SceneTypeThirdFarm)
        warehouse->onExit();
    AutoRemoveSprite::clearRecordedSprites();
    AutoRemoveLabel::clearRecordedLabels();
    // Only the camera layer stays. HUD, weather and automation go too, which is why reloadContent
    // and updateSharedNode add the automation again.
    removeOtherChildren({PanZoomLayerTag});
    // These three serve the home farm, so emptying another farm leaves them as they are.
    if (m_ownerScene == SceneTypeDefault)
    {
        GlobalData::instance()->greenhouses.clear();
        SkillManager::sharedInstance()->stopRunningSkill();
        LandscapeDispManager::sharedInstance()->removeRoadStaticsPanel();
    }
    CLuaHelper::executeGlobalFunction(scripts, "gOnGameSceneClearContent", {m_ownerScene, false});
}

void GameScene::removeMapContent()
{
    // The ring is taken off while the map can still be reached.
    if (gameMap)
        gameMap->removeChildByTag(MapObjectTag::moveRing, true);
    if (m_panZoomLayer)
    {
        // The camera layer itself stays and is filled again later; only what it carries goes.
        m_panZoomLayer->removeAllChildren();
        AdFloatingLayer::dismiss();
    }
    // From here on the null checks on gameMap take the farm for empty.
    gameMapMisc = nullptr;
    gameMap = nullptr;
    MapTileController* const tiles = controllers()->getMapTileController();
    // The controller is shared and would otherwise go on pointing to parts of the map that has
    // just gone.
    tiles->setGameMapExpandLayer(nullptr);
    tiles->setGameMapExpandBlock(nullptr);
}

// Removes each direct child whose tag is not on the list, so a child without a tag of its own goes
// as well.
void GameScene::removeOtherChildren(std::initializer_list<int> tagsToKeep)
{
    for (engine::Object* const object : *getChildren())
        if (auto* const child = static_cast<engine::Node*>(object);
            !std::count(tagsToKeep.begin(), tagsToKeep.end(), child->getTag()))
            removeChild(child);
    m_uiCollisionRect = {};
}

void GameScene::reloadContent()
{
    m_isLeft = false;
    // Comes before the emptying, so that the trail names the farm even if a later step crashes.
    reportFarmInfo();
    clear(true);
    addAutomation(); // a farm that wasn't valid any more has been emptied to the last child
    Zentik::CSingleton<CDuzovazereController>::instance()->setInSlideBatchMode(false);
    getApp()->getTextureManager()->loadTextureSheet("fx.plist");
    // The level is 2 only while the map is being filled. The call after addStuffIntoMap sets it to
    // 1 and has to stay paired with this one.
    engine::TextureCache::instance()->setHoldLevel(2);
    addStuffIntoMap();
    engine::TextureCache::instance()->setHoldLevel(1);
    if (gameMap)
        gameMap->setIsNeedShowHUD(true);

    GlobalData* const session = GlobalData::instance();
    if (session->isMyFarm())
    {
        // clear has asked this already; it is asked again now that the farm is filled, just before
        // the guide may show.
        session->setIsNeedShowGuide(CGuideService::sharedInstance()->checkIfNeedShowGuide());
        CGuideService::sharedInstance()->showGuideLayerIfNeed();
    }
    // Used without a check, so addStuffIntoMap must have left a camera layer.
    m_panZoomLayer->unLockTouch();
    showUnlockSFGuideLayerIfNeed();
    m_isOwnFarm = session->isMyFarm();
    // A visited farm never counts as valid content, however complete it is.
    m_isContentValid = m_isOwnFarm;
}

void GameScene::reportFarmInfo()
{
    leaveTrail(describeFarm());
}

// One farm hides, and the other one shows

void GameScene::setVisible(bool visible)
{
    Layer::setVisible(visible);
    // The rest needs the fast switch and a real change. Showing a farm that isn't hidden ends
    // here, so its HUD isn't built a second time.
    if (!GlobalData::instance()->getFastSwitch() || getHide() == !visible)
        return;
    if (gameMap)
        gameMap->setHide(!visible);
    if (visible && GlobalData::instance()->isMyFarm())
    {
        // The old HUD goes first, or two would stand over each other. On a visited farm the
        // present one stays.
        removeChildByTag(KHUDTag, true);
        addHUDLayer();
        updateHUDLayer();
        updateSharedNode();
    }
    // Runs last, so that children added just above get the flag too.
    GameUtil::setHideRecursive(this, !visible);
}

// Brings back the weather and the automation for the farm that is shown now.
void GameScene::updateSharedNode()
{
    if (!GlobalData::instance()->getFastSwitch())
        return;
    restartWeather();
    addAutomation();
}

// The order matters: panels close and scripts are warned while the farm is still seen, and the
// exiting flag is up while it hides.
void GameScene::stayBehind()
{
    willFastSwitchExit();
    setVisible(false);
    hasFastSwitchExit();
}

void GameScene::willFastSwitchExit()
{
    m_isFastSwitchExiting = true;
    // Stays true after the exit is over, until willFastSwitchEnter or reloadContent takes it back.
    m_isLeft = true;
    dropAllLayers(); // an unseen panel would keep the back key, and touches once the player is back
    // So would a popup, and its mask.
    CNodeQueueManager* const popups = controllers()->getNodeQueueManager();
    // The queue is shared, so a popup that hangs on another parent is left alone.
    if (const Node* const popup = popups->getShownNode(); popup && popup->getParent() == this)
        popups->popNodeFromQueue(true);
    removeChildByTag(KMaskTag, true);
    if (gameMap)
    {
        gameMap->willSwitchScene();
        // willFastSwitchEnter resumes these; a farm that is paused here and shown without it would
        // stand still.
        gameMap->pauseAllAreaBase();
    }
    tellScripts(CFeatureManager::WillSwitchOutOf, m_ownerScene);
    SkillManager::sharedInstance()->stopRunningSkill();
}

void GameScene::hasFastSwitchExit()
{
    // The flag falls before the scripts are told, so they find the switch finished.
    m_isFastSwitchExiting = false;
    tellScripts(CFeatureManager::SwitchedOutOf, m_ownerScene);
}

void GameScene::willFastSwitchEnter()
{
    // Stays up until hasFastSwitchEnter, so the two calls belong together.
    m_isFastSwitchEntering = true;
    m_isLeft = false;
    tellScripts(CFeatureManager::WillSwitchInto, m_ownerScene);
    if (gameMap)
        gameMap->resumeAllAreaBase();
    QMSToraviService::getInstance()->checkAndShowMinorOnlineRestrictionAlert();
}

void GameScene::hasFastSwitchEnter()
{
    m_isFastSwitchEntering = false;
    tellScripts(CFeatureManager::SwitchedInto, m_ownerScene);
}
