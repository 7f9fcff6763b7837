/*
 * Switches the player to the second farm by putting up a loading screen, and records how the load
 * ended. startLoading() either lays the screen over a home farm that stays built or replaces the
 * running scene with it. The loading layer calls closeLoading() once its steps are done, and
 * onLoadingFinished() clears the loading flag and then marks the farm as entered or offers a
 * retry. Scripts reach the farm's state through the controller's context.
 */
#include "Game/Farm/Island/CSecondFarmController.h"

#include "Engine/Base/Array.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Island/CSecondFarmLoadingLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Library/Profiling/CPerfEnterExit.h"

namespace
{
/// They go as with a scene that is replaced: an alert may ask for a panel that the load closes, and nobody else would
/// take away a screen that waits for it.
void clearOverFarms(engine::Node* stage)
{
    for (engine::Object* const child : *stage->getChildren())
        if (!dynamic_cast<GameScene*>(child))
            stage->removeChild(static_cast<engine::Node*>(child));
}
}

// The screen is built before anything else is touched, so a false result leaves the loading flag,
// the home farm and the running scene as they were.
bool CSecondFarmController::startLoading()
{
    constexpr int overTheFarm = 100;
    engine::Scene* const screen = CSecondFarmLoadingLayer::scene();
    if (!screen)
        return false;
    m_isInLoading = true;
    screen->setTag(CSecondFarmLoadingLayer::sceneTag);

    // The home farm stays built behind the screen.
    GameScene* const home = GlobalData::instance()->getFastSwitch() ? GameScene::sharedFirstInstance() : nullptr;
    // Null without fast switching, without a home farm, or with one that has no parent. All three
    // cases fall back to replacing the whole scene.
    engine::Node* const stage = home ? home->getParent() : nullptr;
    if (!stage)
    {
        engine::Director::instance()->replaceScene(screen);
        return true;
    }
    home->stayBehind();
    // This must come before the screen is added: it takes away the children that aren't a
    // GameScene, and the loading screen is one of those.
    clearOverFarms(stage);
    stage->addChild(screen, overTheFarm);
    return true;
}

void CSecondFarmController::closeLoading()
{
    const Zentik::CPerfEnterExit scope("CSecondFarmController::closeLoading()");
    reportLand();
}

// The flag falls on failure too, or the controller would go on counting as loading while the retry
// is offered.
void CSecondFarmController::onLoadingFinished(bool success)
{
    m_isInLoading = false;
    if (success)
        m_context.setEnteredSecondFarm(true);
    else
        offerRetry("sf_loading_failed_title");
}

// These bindings are set up by static initialisation. A name given here is what scripts call, so
// renaming a C++ method is harmless to them as long as the string stays.
static const auto contextBinding = engine::ScriptClass<CSecondFarmContext>("Game", "CSecondFarmContext")
                                       .method("isUnlocked", &CSecondFarmContext::isUnlocked)
                                       .method("needShowUnlockGuild", &CSecondFarmContext::needShowUnlockGuild)
                                       .method("getUnlockGuideCompleted", &CSecondFarmContext::getUnlockGuideCompleted)
                                       .method("setUnlockGuideCompleted", &CSecondFarmContext::setUnlockGuideCompleted)
                                       .method("getNeedEnterSFGuide", &CSecondFarmContext::getNeedEnterSFGuide)
                                       .method("setNeedEnterSFGuide", &CSecondFarmContext::setNeedEnterSFGuide)
                                       .method("getCanSellInBarn", &CSecondFarmContext::getCanSellInBarn)
                                       .method("getFirstLoad", &CSecondFarmContext::getFirstLoad)
                                       .method("getEnteredSecondFarm", &CSecondFarmContext::getEnteredSecondFarm)
                                       .method("getIsShowingGuide", &CSecondFarmContext::getIsShowingGuide)
                                       .method("setIsShowingGuide", &CSecondFarmContext::setIsShowingGuide);

static const auto controllerBinding = engine::ScriptClass<CSecondFarmController>("Game", "CSecondFarmController")
                                          .method("getContext", &CSecondFarmController::getContext);
