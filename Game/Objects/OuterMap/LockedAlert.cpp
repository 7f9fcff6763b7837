/*
 * Builds an alert from a localized text and button labels and adds it to the farm scene at the
 * z-order of alerts.
 */
#include "Game/Objects/OuterMap/LockedAlert.h"

#include "Framework/Localization/Localized.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/UI/Alert/QMAlertWindow.h"

using Zentik::localized;

void showLockedAlert(const char* text)
{
    GameScene* const farm = GameScene::sharedInstance();
    QMAlertWindow* const alert = QMAlertWindow::create(localized(text), farm, localized("OK"), localized("cancel"));
    farm->addChild(alert, QMALERT_ZORDER);
}
