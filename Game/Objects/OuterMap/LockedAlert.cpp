#include "Game/Objects/OuterMap/LockedAlert.h"

#include "Framework/Localization/Localized.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/UI/Alert/QMAlertWindow.h"

using Zentik::localized;

void showLockedAlert(const char* text)
{
    GameScene* const farm = GameScene::sharedInstance();
    const auto alert = engine::Ref<QMAlertWindow>::adopt(
        new QMAlertWindow(localized(text), farm, localized("OK"), localized("cancel"), nullptr, false, false));
    farm->addChild(alert.get(), QMALERT_ZORDER);
}
