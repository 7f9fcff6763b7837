/*
 * Builds a question with a yes and a no button that reports to the farm scene, and queues it, so
 * it waits its turn among the other popups.
 */
#include "Game/Farm/Scene/HalloweenOffer.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

void offerHalloweenTheme(const char* textKey, int urgency)
{
    QMAlertWindow* const alert =
        QMAlertWindow::create(Zentik::localized(textKey), GameScene::sharedInstance(), Zentik::localized("yes_button"),
                              nullptr, Zentik::localized("no_button"), false, true);
    // The tag is how the scene can tell this alert from others.
    alert->setTag(halloweenOfferAlertTag);
    controllers()->getNodeQueueManager()->pushNodeToQueue(alert, PANEL_ZORDER, urgency, false, false);
}
