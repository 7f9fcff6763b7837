/*
 * Shows how many cleanings are done out of the limit, with a hint button beside the panel that
 * opens the answer layer. The counts come from the decoration controller in initVal or from a
 * caller through setCounts, and updateNum writes them as text.
 */
#include "Game/HUD/InfoBar/CCleanDecoBar.h"

#include "Engine/Input/Touch.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"

#include <algorithm>

CCleanDecoBar::~CCleanDecoBar()
{
    getApp()->getTextureManager()->unloadTextureSheet("cleandec");
}

void CCleanDecoBar::onEnter()
{
    CInfoBar::onEnter();
    getApp()->getEventCenter()->sigCleanTimeChanged.connect(this, &CInfoBar::infoChanged);
    updateNum();
}

void CCleanDecoBar::onExit()
{
    getApp()->getEventCenter()->sigCleanTimeChanged.disconnect(this);
    CInfoBar::onExit();
}

// A touch on the hint button doesn't count as one on the panel, so the two don't both answer it.
// The button's box is in its parent's coordinates, hence the conversion.
bool CCleanDecoBar::isPanelClicked(engine::Touch* touch)
{
    if (!CInfoBar::isPanelClicked(touch))
        return false;
    return !hintBtn ||
           !hintBtn->getBoundingBox().contains(hintBtn->getParent()->convertToNodeSpace(touch->getLocation()));
}

void CCleanDecoBar::menuCallback(engine::Object*)
{
    controllers()->getCollectableDecorationManager()->showAnswerLayer();
}

void CCleanDecoBar::addMenuItem(engine::MenuHandler handler, const char* frame)
{
    engine::Sprite* const picture =
        getApp()->getTextureManager()->spriteWithFrameNameSafe(frame ? frame : "message_tips.png");
    if (!picture || !panel)
        return;
    constexpr int menuTag = 7;
    hintBtn = engine::MenuItemSprite::create(picture, nullptr, nullptr, std::move(handler));
    hintBtn->setScale(0.8f);
    menuItemSelected(hintBtn);
    engine::Menu* const menu = engine::Menu::create();
    // Sets the menu off by the panel's drawn width: 200 at a scale of 0.5 moves it 100 to the
    // right.
    menu->setPosition(panel->getPosition() + engine::Point(panel->getContentSize().width * panel->getScaleX(), 0));
    menu->addChild(hintBtn, 0, 1);
    addChild(menu, 2, menuTag);
}

void CCleanDecoBar::addIcon()
{
    getApp()->getTextureManager()->loadTextureSheet("cleandec.plist");
    showIcon("cleandec_store_brush.png", 0.7f);
    addMenuItem({this, &CCleanDecoBar::menuCallback}, nullptr);
}

void CCleanDecoBar::addLabel()
{
    CInfoBar::addLabel();
    // Narrows the text's limit by the same scale as the panel.
    if (panel)
        maxLabelWidth *= panel->getScaleX();
}

void CCleanDecoBar::initVal()
{
    const CollectableDecorationController& cleaning = *controllers()->getCollectableDecorationManager();
    showVal = targetVal = cleaning.getCleanedTimes();
    maxVal = cleaning.getLimitTimes();
}

void CCleanDecoBar::updateNum()
{
    showText(std::to_string(showVal) + "/" + std::to_string(maxVal));
}

void CCleanDecoBar::setCounts(int done, int limit)
{
    // Shown and target value are set together, so no difference is left to count through.
    showVal = targetVal = done;
    maxVal = limit;
    updateNum();
}

// Changes the text alone, with negatives shown as 0, so -1 of 10 reads 0/10. The stored counts
// stay, and the next updateNum brings them back.
void CCleanDecoBar::showCounts(int done, int limit)
{
    showText(std::to_string(std::max(0, done)) + "/" + std::to_string(std::max(0, limit)));
}
