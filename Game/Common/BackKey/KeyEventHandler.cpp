/*
 * Decides what the back key does. While a guide runs and something is on the stack, the key is
 * refused with a tip; otherwise it goes on to Java's onKeyBackDown.
 */
#include "Game/Common/BackKey/KeyEventHandler.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/BackKey/Inspector.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Library/Platform/JNIEnvPtr.h"
#include "Library/Util/Lasting.h"

namespace
{
bool isGuideRunning()
{
    // The fishing guide is asked only while a fishing scene exists.
    return CGuideService::sharedInstance()->isInGuideMode() ||
           (CFishingScene::getInstance() && CFishingGuideLayer::isInFishGuide()) || CTaskGuideLayer::instance();
}
}

KeyEventHandler* KeyEventHandler::instance()
{
    static constinit Zentik::Lasting<KeyEventHandler> handler;
    return handler.get();
}

void KeyEventHandler::keyBackClicked()
{
    if (!onBackClicked())
        engine::java::run(Zentik::nativeUtils, "onKeyBackDown");
}

bool KeyEventHandler::onBackClicked()
{
    // Both conditions count: with an empty stack the key goes to Java even during a guide.
    if (Inspector::instance()->getInstVec().empty() || !isGuideRunning())
        return false;
    showRefusal();
    // The key counts as dealt with even if no tip could be shown, so a running guide isn't
    // disturbed by the Java side.
    return true;
}

void KeyEventHandler::showRefusal()
{
    TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized("back_button_disabled"));
    engine::Scene* const scene = engine::Director::instance()->getRunningScene();
    // Either can be null: no tip was given, or no scene is running.
    if (tip && scene)
        scene->addChild(tip, BIGGER_ZORDER);
}
