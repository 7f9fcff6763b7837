/*
 * Takes the player to the third farm through a loading screen made by scripts. startLoading raises
 * m_isInLoading and onLoadingFinished lowers it; both are open to scripts through the binding at
 * the end. After a failure, retry uses the same flag to see whether a new load has begun.
 */
#include "Game/Farm/ThirdFarm/CThirdFarmController.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/ThirdFarm/CThirdFarmLoadingLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Profiling/CPerfEnterExit.h"

bool CThirdFarmController::startLoading()
{
    constexpr int sceneTag = 1113;
    engine::Scene* const screen = CThirdFarmLoadingLayer::scene();
    // Leaves before the flag or a farm is touched, so the player stays where he is.
    if (!screen)
        return false;
    m_isInLoading = true;
    screen->setTag(sceneTag);

    // A farm that was shown tells that it has been left when it goes off stage.
    for (GameScene* const farm : {GameScene::sharedFirstInstance(), GameScene::sharedSecondInstance()})
    {
        // Must be asked before the farm is hidden below.
        if (farm->isVisible())
            farm->willFastSwitchExit();
        farm->setVisible(false);
    }
    engine::Director::instance()->replaceScene(screen);
    return true;
}

void CThirdFarmController::closeLoading()
{
    const Zentik::CPerfEnterExit scope("CThirdFarmController::closeLoading()");
    reportLand();
}

void CThirdFarmController::onLoadingFinished(bool success)
{
    // Falls on failure too, or retry would take the old load for a new one.
    m_isInLoading = false;
    if (success)
        m_context.setEnteredThirdFarm(true);
    else
        offerRetry("tf_loading_failed_title");
}

void CThirdFarmController::retry()
{
    getApp()->startThirdFarmLoad();
    if (!m_isInLoading) // the scripts refuse, and nothing else leads away from their loading screen
        getApp()->returnHome();
}

// Registers the class when the program starts; scripts call the methods by these names.
static const auto binding = engine::ScriptClass<CThirdFarmController>("Game", "CThirdFarmController")
                                .method("startLoading", &CThirdFarmController::startLoading)
                                .method("closeLoading", &CThirdFarmController::closeLoading)
                                .method("onLoadingFinished", &CThirdFarmController::onLoadingFinished)
                                .method("isInLoading", &CThirdFarmController::isInLoading);
