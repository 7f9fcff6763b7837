#include "Game/Farm/Scene/HalloweenOffer.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

void offerHalloweenTheme(const char* textKey, int zOrder, int urgency)
{
    const auto alert = engine::Ref<QMAlertWindow>::adopt(
        new QMAlertWindow(Zentik::localized(textKey), GameScene::sharedInstance(), Zentik::localized("yes_button"),
                          nullptr, Zentik::localized("no_button"), false, true));
    alert->setTag(halloweenOfferAlertTag);
    controllers()->getNodeQueueManager()->pushNodeToQueue(alert, zOrder, urgency, false, false);
}
