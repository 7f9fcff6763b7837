/*
 * Runs the HUD's button for handling many objects at once, and the switch that makes tall objects
 * transparent. Turning the batch button on unfolds a panel beside it with a check button, dressed
 * for selling or for moving by the map's state; turning it off removes the panel. The panel isn't
 * kept in a member but found by tag, so its absence means that batch mode is off or was never
 * started. The map does the selecting and selling, and this code mirrors its answers in
 * batchActionSelected, batchAllChecked and the look of the buttons.
 */
#include "Game/HUD/HUDLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Tip/TipUiUtils.h"

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Size;

namespace
{
constexpr int panelTag = 99; ///< also of the menu in it, and of the caption on its button

// Follows the tags from the button to the panel, its menu and the check button. The result is null
// while no panel is unfolded, and callers take that as nothing to do.
MenuItemSprite* findCheckButton(const Node* batchButton)
{
    const Node* const panel = batchButton ? batchButton->childByTag(panelTag) : nullptr;
    const Node* const menu = panel ? panel->childByTag(panelTag) : nullptr;
    return menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(HUDTag::batchCheck)) : nullptr;
}

void sayThatNothingIsSelected()
{
    if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized("plot_edit_noselect"), 0, 4))
        GameScene::sharedInstance()->addChild(tip, BIG_ZORDER);
}

/// How the panel beside the button looks: to sell it has more room for its own button. Widths are shares of the panel,
/// heights of the button.
struct PanelLook
{
    const char* caption;
    const char* normal;
    const char* selected;
    float hidden; ///< the part of the panel behind the button
    float x;      ///< in heights of the button
    float back;   ///< and so many widths of the panel back
    float checkX; ///< heights of the panel from its right end
    float captionX;
};

constexpr PanelLook sellLook = {
    "plot_edit_sell_selected", "button_green3.png", "button_green3.png", 0.15f, 2, 0.35f, 0.8f, 0.5f};
constexpr PanelLook moveLook = {
    "plot_edit_move_selected", "panel_selectwh.png", "storeMarkBG2-select.png", 0.27f, 1.5f, 0.23f, 0.4f, 0.64f};
}

// Many objects at once

void HUDLayer::batchActionBtnClicked()
{
    if (!batchActionBtn)
        return;
    // The flag is read again after this call, because without a map on screen the call changes
    // nothing. The producing layer then follows the real state and not the wished one.
    setBatchBtnSelected(!batchActionSelected);
    if (batchActionSelected)
        CBatchProducingLayer::hide();
    else
        CBatchProducingLayer::restore();
}

void HUDLayer::setBatchBtnSelected(bool on)
{
    GameMap* const map = mapOnScreen();
    if (!batchActionBtn || !map)
        return;
    batchActionSelected = on;
    hud::show(batchActionBtn->childByTag(HUDTag::batchActionOff), !on);
    hud::show(batchActionBtn->childByTag(HUDTag::batchActionOn), on);
    map->setBatchActionEnabled(on);
    // Removed when turning on as well, so that a second call with true replaces the panel instead
    // of stacking another one under the same tag.
    batchActionBtn->removeChildByTag(panelTag);
    batchAllChecked = false;                  // as the map's, and the new check button's
    if (map->getState() == GameMapState_move) // the panel needs its place
        showMapEditButton(!on && !roadsEditing && GlobalData::instance()->getConfigData()->getIsMapEditorEnable());
    if (!on)
        return;

    constexpr float unfoldSeconds = 0.1f;
    const bool isSelling = map->getState() == GameMapState_sell;
    const PanelLook& look = isSelling ? sellLook : moveLook;
    const float height = batchActionBtn->getContentSize().height;
    engine::Sprite* const panel = hud::textures()->spriteWithFrameNameSafe("panelui_bu5.png");
    const Size size = panel->getContentSize();
    panel->setFlipX(true);
    // The share behind the button is cut off, and the anchor is set to the same share. The panel
    // therefore unfolds from its visible edge; with the anchor elsewhere it would slide while it
    // grows.
    panel->setDisplayRect({look.hidden, 0, 1 - look.hidden, 1});
    panel->setAnchorPoint({look.hidden, 0.5f});
    // For a button 60 high and a panel 200 wide, selling gives 2 * 60 - 0.35 * 200 = 50, and
    // moving gives 1.5 * 60 - 0.23 * 200 = 44.
    panel->setPosition(look.x * height - look.back * size.width, 0.5f * height);
    panel->setScaleX(0.1f);
    panel->runAction(engine::ScaleTo::create(unfoldSeconds, 1, 1));
    batchActionBtn->addChild(panel, -1, panelTag);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    MenuItemSprite* const check = MenuItemSprite::create(
        hud::textures()->spriteWithFrameNameSafe(look.normal), hud::textures()->spriteWithFrameNameSafe(look.selected),
        hud::textures()->spriteWithFrameNameSafe(look.normal), {this, &HUDLayer::menuCallback});
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(check, 0, HUDTag::batchCheck);
    menu->setPosition(size.width - look.checkX * size.height, 0.5f * size.height);
    panel->addChild(menu, 0, panelTag);

    const char* const text = Zentik::localized(look.caption);
    const int largest = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(12));
    // The caption may take up 0.4 of the panel's width, so a long translation gets a smaller font.
    const int fitting = getApp()->getUIContext()->autofitString(text, 0.4f * size.width, font.fontFile, largest);
    Label* const caption = Label::create(text, font.fontFile, static_cast<float>(fitting));
    caption->setPosition(look.captionX * size.width, 0.5f * size.height);
    panel->addChild(caption);
    if (isSelling)
    {
        constexpr float scale = 0.9f; // clear of the panel's end
        check->setScale(scale);
        if (Label* const ok =
                menuItemAddFontAndSelected(Zentik::localized("OK"), font.fontFile, font.size, check, true, false))
            ok->setTag(panelTag);
        // Must come after the button and its caption are in place and tagged, since both are
        // looked up by tag. Selling starts out disabled, as nothing is selected yet.
        setSellButtonEnabled(false);
    }
}

void HUDLayer::setSellButtonEnabled(bool enabled)
{
    MenuItemSprite* const check = findCheckButton(batchActionBtn);
    if (!check)
        return;
    check->setEnabled(enabled);
    // The disabled image is a sprite of its own, so greying it leaves the normal one as it is.
    if (Node* const image = check->getDisabledImage())
        image->setGrayMode(!enabled);
    if (auto* const caption = dynamic_cast<Label*>(check->childByTag(panelTag)))
        caption->setGrayMode(!enabled);
}

/// The plots behind the panel aren't meant, not even where its button is grey.
bool HUDLayer::isOnBatchPanel(engine::Touch* touch) const
{
    Node* const panel = batchActionBtn ? batchActionBtn->childByTag(panelTag) : nullptr;
    return panel && panel->isOnShow() && containsTouchLocation(touch, panel);
}

void HUDLayer::batchActionCheckClicked(MenuItemSprite* check)
{
    GameMap* const map = mapOnScreen();
    if (!map || !check)
        return;
    if (map->getState() == GameMapState_sell)
    {
        if (!map->batchSellSelectSeeds())
            sayThatNothingIsSelected();
    }
    else if (map->getState() == GameMapState_move)
    {
        // Asks the map for the opposite of the current state. If that works, false becomes true
        // and true becomes false; if it fails, the flag ends up false either way, and the button
        // is drawn unselected to match.
        const bool isDone = map->setBatchActionChecked(!batchAllChecked);
        batchAllChecked = isDone && !batchAllChecked;
        if (batchAllChecked)
            check->selected();
        else
            check->unselected();
        if (!isDone)
            sayThatNothingIsSelected();
    }
}

void HUDLayer::abandonBatchAction()
{
    if (MenuItemSprite* const check = findCheckButton(batchActionBtn))
    {
        // In the move state, pretending that everything is checked makes the click below ask the
        // map to uncheck it, whatever was selected before.
        batchAllChecked = true;
        batchActionCheckClicked(check);
    }
}

// Seeing through tall objects

void HUDLayer::transparentBtnClicked(MenuItemSprite* button, bool fromHalf)
{
    constexpr float seconds = 0.7f;
    Node* const progress = button ? button->childByTag(HUDTag::transparentProgress) : nullptr;
    if (!progress)
        return;
    if (roadsEditing)
        hud::show(button->childByTag(HUDTag::buttonIcon), false);
    // Set only once the progress node is known to exist, because the callback at the end of its
    // sweep is what clears the flag.
    transparentBtnAnimating = true;
    engine::IntervalAction* const sweep =
        fromHalf ? engine::ProgressFromTo::create(seconds, 50, 0) : engine::ProgressFromTo::create(seconds, 0, 100);
    progress->runAction(
        engine::Sequence::create({engine::Ease::create(sweep, engine::Curve::BackOut),
                                  engine::CallFunction::create({this, &HUDLayer::transparentBtnCallBack})}));
}

void HUDLayer::transparentBtnCallBack()
{
    transparentBtnAnimating = false;
}

void HUDLayer::settransparent(bool showTip)
{
    tranValue = !tranValue;
    // The value flips even without a map on screen; then there is just nothing to apply it to.
    if (GameMap* const map = mapOnScreen())
        map->setTallObjectTranparent(tranValue);
    if (!showTip)
        return;
    const char* const text = Zentik::localized(tranValue ? "hide_tall_object" : "show_tall_object");
    // An earlier tip with the same text is taken away first, so quick presses don't show it twice.
    TipUiUtils::removeTip(text);
    CGameMapHelper::showTopTipMessage(text);
}
