/*
 * Shows a note about a new level over a mask, with one button to the book and one to close. init
 * builds the panel, onEnter starts showing it, and each way out ends in willClose. The book button
 * opens the achievement layer, while closing and the back key put the fishing tip on the scene
 * instead.
 */
#include "Game/Fishing/Panels/CFishingRecordRemindLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

using engine::Size;
using Zentik::localized;

namespace
{
enum Tag : int
{
    // menuCallback tells the buttons apart by these tags, and only TagBook is compared there.
    TagMenu = 9527,
    TagBook = 9528,
    TagClose = 9529
};
}

CFishingRecordRemindLayer* CFishingRecordRemindLayer::create()
{
    return engine::make<CFishingRecordRemindLayer>();
}

CFishingRecordRemindLayer::~CFishingRecordRemindLayer()
{
    // Releases the picture that init loads from a file of its own.
    unloadTexture("panel_black5.png");
}

bool CFishingRecordRemindLayer::init()
{
    constexpr int textSize = 12;
    if (!CBaseLayer::init())
        return false;
    addMask();
    engine::Sprite* const panel = getApp()->getTextureManager()->spriteWithFileNameSafe("panel_black5.png");
    panel->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(panel);
    setPanel(panel);

    const Size& size = panel->getContentSize();
    engine::Menu* const menu = engine::Menu::create();
    // With the menu at the origin, button places are plain panel coordinates. A panel of 400 by
    // 200 gets the book button at (200, 0), on its lower edge, and the close button at (392, 200),
    // on its upper edge.
    menu->setPosition(0, 0);
    panel->addChild(menu, 1, TagMenu);
    addButton(menu, TagBook, "button_green2.png", "Fishing_info_goto_book", {size.width / 2, 0});
    addButton(menu, TagClose, "button_close2.png", "", {0.98f * size.width, size.height});

    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    font.size = static_cast<int>(hud::adjusted(textSize));
    engine::Label* const text =
        makeCaption(localized("Fishing_info_new_level"), font, {0.7f * size.width, 0.6f * size.height});
    text->setPosition(0.65f * size.width, 0.5f * size.height);
    panel->addChild(text, 10);
    return true;
}

void CFishingRecordRemindLayer::addButton(engine::Menu* menu, int tag, const char* frame, const char* caption,
                                          const engine::Point& place)
{
    constexpr int fontSize = 13;
    Zentik::CTextureManager& textures = *getApp()->getTextureManager();
    // One frame serves as both the normal and the selected picture, and there is none for a
    // disabled button.
    engine::MenuItemSprite* const button =
        engine::MenuItemSprite::create(textures.spriteWithFrameNameSafe(frame), textures.spriteWithFrameNameSafe(frame),
                                       nullptr, {this, &CFishingRecordRemindLayer::menuCallback});
    button->setPosition(place);
    menu->addChild(button, 0, tag);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(fontSize);
    menuItemAddFontAndSelected(caption, font.fontFile, font.size, button, true, true);
}

void CFishingRecordRemindLayer::onEnter()
{
    CBaseLayer::onEnter();
    willShow();
}

void CFishingRecordRemindLayer::menuCallback(engine::Object* sender)
{
    // Closing has begun, so a second tap must not open the book or show the tip again.
    if (willBeClosed())
        return;
    playClick();
    CFishingScene* const scene = CFishingScene::getInstance();
    // Without a scene there is nowhere to open the book, so even its button just closes the note.
    if (static_cast<Node*>(sender)->getTag() != TagBook || !scene)
        return leaveToTheSea();
    // This path skips leaveToTheSea, so the tip to get ready does not appear along with the
    // achievements.
    scene->showFishingAchievementLayer(true);
    willClose(0);
}

bool CFishingRecordRemindLayer::respondToBackBtn()
{
    if (!willBeClosed())
        leaveToTheSea();
    // The key counts as handled even while the note is closing.
    return true;
}

void CFishingRecordRemindLayer::leaveToTheSea()
{
    // Only the tip depends on the scene; the note closes in either case.
    if (CFishingScene* const scene = CFishingScene::getInstance())
        scene->showTip(localized("Fishing_tips_prepare"));
    willClose(0);
}
