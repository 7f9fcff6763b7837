/*
 * Asks the player after a failed farm load whether to try again, and passes the answer on.
 * offerRetry() shows the alert with this object as its delegate, and clickedButtonAtIndex() then
 * restarts the load or returns home.
 */
#include "Game/Farm/Scene/FarmLoadController.h"

#include "Engine/Base/Array.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"

using Zentik::localized;

namespace
{
constexpr int failureAlertTag = 1112;

/// The loading screen may have the same tag.
bool isAsking()
{
    const engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    if (!scene || !scene->getChildren())
        return false;
    // Both type and tag must match, as a tag alone could belong to another child.
    for (engine::Object* const child : *scene->getChildren())
        if (const auto* const alert = dynamic_cast<QMAlertWindow*>(child); alert && alert->getTag() == failureAlertTag)
            return true;
    return false;
}
}

void FarmLoadController::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    // Any index other than OK leads home, not just that of the cancel button.
    if (index == AlertButtonOk)
        retry();
    else
        getApp()->returnHome();
}

void FarmLoadController::retry()
{
    // The default way; a derived controller can replace it, and the alert's answer will use that.
    getApp()->restartLoad();
}

void FarmLoadController::offerRetry(const char* messageKey)
{
    // A second failure while the alert is open is dropped, so its message isn't shown.
    if (!isAsking())
        QMAlertWindow::Show(failureAlertTag, localized(messageKey), this, localized("RETRY"), localized("cancel"));
}

void FarmLoadController::reportLand()
{
    controllers()->getAchievementController()->getAchievementContext()->updateGoogleAchievement(
        GoogleAchievementTypeLand, controllers()->getMapTileController()->getUnlockTileCountTotally(), false);
}
