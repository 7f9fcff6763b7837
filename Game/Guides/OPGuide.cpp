/*
 * Opens a window of three slides that share one title. checkOPGuide() closes the current layer
 * first and the delegate pops the popup queue first, so the slides don't open on top of what led
 * to them. Neither the parent nor the level changes what is shown.
 */
#include "Game/Guides/OPGuide.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/SlideWindow.h"

void showOPGuideNavigationLayer(engine::Layer*)
{
    const char* const title = Zentik::localized("op_auto_produce_title");
    showSlides("Guide_Op.ccbi", {title, title, title});
}

void checkOPGuide(int)
{
    GameScene* const farm = GameScene::sharedInstance();
    farm->closeCurrentLayer();
    showOPGuideNavigationLayer(farm->getHUDLayer2());
}

void COPGuideAlertDelegate::guideButtonPressed()
{
    controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    showOPGuideNavigationLayer(hudOnScreen());
}
