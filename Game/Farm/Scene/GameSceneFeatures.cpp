/*
 * Opens features of the farm, most of them run by scripts, and the way to the other farms. launch
 * goes through the feature list and reports whether the feature was started; run and callOf
 * address a script directly and report nothing. The methods differ mainly in what they check
 * beforehand: guide mode, a visit to a neighbor, the level or the state of a feature. Requests to
 * jump to a building are left in the user defaults, and openBuildingIfNeed uses them up once the
 * default scene is shown.
 */
#include "Game/Farm/Scene/GameScene.h"

#include "Engine/Files/UserDefaults.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/Audio/CQMAudioService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Daily/Activities/CActivityContext.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Farm/ThirdFarm/CThirdFarmController.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Houses/BeautyShop/BeautyShopController.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/SeafoodHouse/CSeafoodHouseController.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/NewSettingLayer.h"

namespace
{
// How strict launch is. With Existence, a feature that is listed but disabled is still launched.
enum class Needs
{
    Existence, ///< the server lists the feature
    Enabled
};

/// Opens a feature, which shows its own panels. False when there is none.
bool launch(const char* name, Needs needs, const char* sound = nullptr, const char* script = nullptr)
{
    Zentik::CFeature* const feature = getApp()->getFeatureManager()->getFeature(name);
    // The script service has to be on for either kind of need, as features are run by scripts.
    if (!feature || !getApp()->getLuaService()->getEnabled() || (needs == Needs::Enabled && !feature->getEnabled()))
        return false;
    // Played after the checks, so a feature that can't open makes no sound.
    if (sound)
        getApp()->getAudioService()->playEffect(sound);
    feature->launch(script);
    return true;
}

void run(const char* script)
{
    getApp()->getLuaService()->executeScript(script);
}

/// A script's function, once the script is there.
void callOf(const char* script, const char* function, const CLuaHelper::Values& parameters = {})
{
    // The function is a global of the script, so it is called only if the script could be loaded.
    // Otherwise nothing happens, and the caller isn't told.
    if (getApp()->getLuaService()->requireScript(script))
        CLuaHelper::executeGlobalFunction(function, parameters);
}

int take(const char* key)
{
    engine::UserDefaults* const settings = engine::UserDefaults::instance();
    const int value = settings->getInt(key);
    // Reset at once, so a request is served a single time. 0 therefore means that there is none.
    // Writing this to disk is left to the caller's flush.
    settings->setInt(key, 0);
    return value;
}

/// Loads another farm, or opens the feature that unlocks it. False below its level.
template <class Context> bool tryOpen(Context* farm, const char* unlocking, void (GameApplication::*load)())
{
    const GlobalData* const session = GlobalData::instance();
    // On somebody else's farm nothing is loaded. The result is still true, because false is kept
    // for a level that is too low.
    if (!session->isMyFarm())
        return true;
    // With an unlock level of 20, a player at 19 gets false; at 20 the farm loads or, while it is
    // locked, its unlocking feature is launched.
    if (session->getPlayerData()->getLevel() < farm->getUnlockLevel())
        return false;
    if (farm->isUnlocked())
        (getApp()->*load)();
    else
        launch(unlocking, Needs::Existence);
    return true;
}
}

bool GameScene::showPanelSendGiftLayer()
{
    // Closes the open layer before the feature is checked, so it is gone even when false is
    // returned.
    closeCurrentLayer();
    return launch("special_gift", Needs::Enabled, "openSpecialPanel.mp3");
}

bool GameScene::showFortuneWheelLayer()
{
    return launch("lucky_wheel", Needs::Existence);
}

void GameScene::closeFortuneWheelLayer()
{
    closePanel("FortuneWheelLayer");
}

bool GameScene::showBeautyShopLayer()
{
    return launch("beauty_shop", Needs::Existence);
}

void GameScene::closeBeautyShopLayer()
{
    closePanel("BeautyShopLayer");
}

bool GameScene::showAvatarLayer()
{
    // Guide mode is asked about first, so during a guide there is neither a panel nor its sound.
    // The script named here belongs to the farmstatus feature and is passed on to its launch.
    return !CGuideService::sharedInstance()->isInGuideMode() &&
           launch("farmstatus", Needs::Existence, "panel_open.mp3", "farmstatus/avatarLauncher.lua");
}

void GameScene::showLabBarnLayer()
{
    run("labBarn/launcher.lua");
}

void GameScene::showMapSearchLayer()
{
    run("mapSearch/launcher.lua");
}

void GameScene::showCruisersOrderLayer(bool own)
{
    run(own ? "cruises/launcherself.lua" : "cruises/launcherother.lua");
}

void GameScene::showCruisersDisplayLayer()
{
    run("cruises/launcherCruiserDisplay.lua");
}

void GameScene::showBuffIntroductionLayer()
{
    CLuaHelper::executeGlobalFunction("newbie_buff/launcher.lua", "showBuffIntroductionLayer");
}

void GameScene::showBuffLayer()
{
    CLuaHelper::executeGlobalFunction("newbie_buff/launcher.lua", "showBuffLayer");
}

void GameScene::showSeafoodHouseLayer(int fishId)
{
    CLuaHelper::executeGlobalFunction("seafood/launcher.lua", "openSeafoodHouseLayerForFish", {fishId});
}

void GameScene::showSeafoodHouseByProduct(int productId)
{
    CLuaHelper::executeGlobalFunction("seafood/launcher.lua", "openSeafoodHouseLayerForProduct", {productId});
}

void GameScene::closeSeafoodHouseLayer()
{
    closePanel("CSeafoodHouseLayer");
}

void GameScene::showLightHouseKeyEvent(int event)
{
    CLuaHelper::executeGlobalFunction("lighthouse/controller.lua", "LightHouseController_showKeyEvent", {event});
}

bool GameScene::showLightHouseComic(int comic)
{
    // The script decides whether the comic is shown, and its answer is the result.
    return CLuaHelper::askBool("lighthouse/controller.lua", "LightHouseController_showComic", {comic});
}

bool GameScene::showRareSeedsLayer(int seedId)
{
    // Not for a neighbor's farm. The feature has to be listed, but isn't asked whether it is
    // enabled.
    if (GlobalData::instance()->isNeighbor() || !getApp()->getLuaService()->getEnabled() ||
        !getApp()->getFeatureManager()->getFeature("rare_seeds"))
        return false;
    return CLuaHelper::executeGlobalFunction("rare_seeds/launcherForCertainRareSeeds.lua",
                                             "showRareSeedsBarnLayerForSeed", {seedId});
}

// Activities and quests

bool GameScene::showActivityPanel()
{
    CQMLuaService* const scripts = getApp()->getLuaService();
    // Each step needs the one before it: the script can be loaded only while scripts are on, and
    // it defines the function that is called last.
    return scripts->getEnabled() && scripts->requireScript("activity/controller.lua") &&
           CLuaHelper::executeGlobalFunction("showActivityLayer");
}

bool GameScene::showActivityPanelAtBegin()
{
    constexpr int fromLevel = 6;
    const GlobalData* const session = GlobalData::instance();
    CActivityContext* const activities = controllers()->getActivityContext();
    // From level 6 on, outside the guide, and with at least one available activity that also has a
    // valid index. An index of 0 is valid, hence the comparison with >= 0.
    if (!session->getIsNeedShowGuide() && session->getPlayerData()->getLevel() >= fromLevel &&
        activities->getAvailableActivityCount(kTagActivityGame, true) >= 1 &&
        activities->getFirstValidActivityIndex(kTagActivityGame) >= 0 && getApp()->getLuaService()->getEnabled())
        callOf("activity/controller.lua", "showActivityLayerInNodeQueue");
    // The same result whether or not the script was called, so it doesn't tell whether a panel is
    // waiting in the queue.
    return false;
}

void GameScene::closeActivityPanel()
{
    closePanel("CActivityPanel");
}

void GameScene::reShowMission2Layer()
{
    callOf("daily_quest/questNav.lua", "showMission2Layer");
}

void GameScene::reSwitchDailyQuestNav()
{
    callOf("daily_quest/controller.lua", "SwitchDailyQuestNav");
}

void GameScene::TaskGuideShowMeNew(int kind, int subtaskId, int storyId, int producer, int itemId, const char* action)
{
    // A null action becomes an empty string, so the script receives six values in each case.
    callOf("common/TaskGuideNew.lua", "task_guide_common",
           {kind, subtaskId, storyId, producer, itemId, action ? action : ""});
}

// Batch production, help

void GameScene::showBatchProducingLayer()
{
    // Closes the current layer before looking for the batch layer, so one that was just closed
    // doesn't count as open. The check then keeps a second one from being added.
    closeCurrentLayer();
    if (!hasLayer("CBatchProducingLayer"))
        CBatchProducingLayer::show();
}

void GameScene::showBatchProducingLayerDaily()
{
    closeCurrentLayer();
    // Asks by way of the map: the changed state is signalled to its listeners instead of showing
    // the layer here.
    if (!hasLayer("CBatchProducingLayer"))
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_batchProducing);
}

void GameScene::showHelpShiftLayer()
{
    // The built-in support layer is the fallback when the help service doesn't open.
    if (!NewSettingLayer::showHelpShiftLayer())
        sharedInstance()->showSettingSupportLayer(false);
}

// Other buildings and farms

void GameScene::openBuildingIfNeed()
{
    // Checked before anything is taken, so a request that comes up in another scene stays stored
    // for the default one.
    if (currentScene() != SceneTypeDefault)
        return;
    // Both values are taken even if one of them is 0, so half a request doesn't linger and pair up
    // with a later one.
    const int producer = take("workshop_jump_to_producer");
    const int material = take("workshop_jump_to_material");
    // Writes the zeros to disk before the building opens, so the jump isn't repeated after a
    // restart.
    engine::UserDefaults::instance()->flush();
    if (producer && material)
        openBuildingForProduct(producer, material);
}

void GameScene::openBuildingForProduct(int buildingId, int productId)
{
    // Buildings without a case are ignored. By then openBuildingIfNeed has already used up the
    // request, so it isn't tried again.
    switch (buildingId)
    {
    case 31000:
        controllers()->getSeafoodHouseController()->gotoSeafoodHouse(productId, true);
        break;
    case 32000:
        controllers()->getBeautyShopController()->gotoBeautyshop(productId);
        break;
    case 600000:
        controllers()->getKitchenController()->kitchenCraftPressed(productId);
        break;
    case 650007:
        // This building has no controller call here; the script opens its panel, and the product
        // goes along as a parameter.
        CLuaHelper::executeGlobalFunction("stove/controller.lua", "showStoveLayerWithAlert", {productId});
        break;
    default:
        break;
    }
}

bool GameScene::tryOpenSecondFarm()
{
    // Both farms share tryOpen, which is a template because it asks nothing of the context but
    // getUnlockLevel and isUnlocked. A further farm needs these two, a feature that unlocks it and
    // a load method of GameApplication.
    return tryOpen(controllers()->getSecondFarmController()->getContext(), "unlock_secondfarm",
                   &GameApplication::startSecondFarmLoad);
}

bool GameScene::tryOpenThirdFarm()
{
    return tryOpen(controllers()->getThirdFarmController()->getContext(), "unlock_thirdfarm",
                   &GameApplication::startThirdFarmLoad);
}
