/*
 * Turns a text into a banner and hangs it on the HUD or the farm scene; if no banner results,
 * nothing is added.
 */
#include "Game/UI/Tip/HudTip.h"

#include "Game/Farm/Scene/GameScene.h"
#include "Game/UI/Tip/TipUiUtils.h"

void showHudTip(const std::string& text)
{
    engine::Node* const hud = GameScene::sharedInstance()->getHUDLayer();
    if (TipUiUtils* const tip = hud ? TipUiUtils::getTip(text.c_str()) : nullptr)
        hud->addChild(tip);
}

void showFarmTip(const std::string& text)
{
    if (TipUiUtils* const tip = TipUiUtils::getTip(text.c_str()))
        GameScene::sharedInstance()->addChild(tip, BIGGER_ZORDER + 1);
}
