/*
 * Shows a panel in which the player writes a text for a photo, and passes that text on to the
 * photo layer. init() builds a mask, the panel, a text field and two buttons, and the buttons
 * report to menuCallback(), which tells them apart by tag. The photo layer has to be handed over
 * with setScreenShotLayer() before OK has an effect. If the field is empty, the placeholder is
 * shared in its place.
 */
#include "Game/Photos/CScreenShotAddDescLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Photos/PhotoLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/MLCursorTextField.h"

using engine::Size;

namespace
{
// Tags of the buttons. They have to differ from each other and from -1, which menuCallback() uses
// for a sender that isn't a node.
enum Button : int
{
    ButtonOk = 11,
    ButtonClose = 12
};

// Counted in bytes, not in characters, since it goes to setMaxBytes(). Of characters that take
// three bytes each, 66 fit.
constexpr unsigned longestText = 200;
constexpr engine::Color3B textColor{155, 75, 15};
}

CScreenShotAddDescLayer* CScreenShotAddDescLayer::create()
{
    return engine::make<CScreenShotAddDescLayer>();
}

void CScreenShotAddDescLayer::setScreenShotLayer(PhotoLayer* layer)
{
    m_screenShotLayer = layer;
}

bool CScreenShotAddDescLayer::init()
{
    if (!Layer::init())
        return false;
    // Loaded before the frame is looked up below, so that the sheet's frames can be found in the
    // cache.
    getApp()->getTextureManager()->loadTextureSheet("task.plist");
    // The negative order puts the mask behind the panel, which is added at 0. The field and the
    // menu get 1 and so lie in front of it.
    addChild(MaskLayer::create(), -1);
    engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame("quest_whirtback_1.png");
    if (!frame)
        return false;
    engine::Sprite* const back = engine::Sprite::create(frame);
    const Size window = engine::Director::instance()->getWindowSize();
    back->setScaleX(0.8f);
    back->setScaleY(0.7f);
    back->setPosition(0.5f * window.width, 0.75f * window.height);
    addChild(back);

    // The content size doesn't include the scale, so the visible size is worked out here. A
    // picture of 500 by 300 shows as 400 by 210. The field and the buttons are placed by fractions
    // of this size and follow the panel if its scale changes.
    const Size size(back->getContentSize().width * back->getScaleX(),
                    back->getContentSize().height * back->getScaleY());
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    const std::string& farm = GlobalData::instance()->getPlayerData()->getDisplayId();
    // The localised default text with the player's display id filled in. It becomes the field's
    // placeholder, which menuCallback() shares when nothing was typed.
    const char* const usual =
        getApp()->getLocalizationManager()->getStringWithString("photograph_default", farm.c_str());
    MLCursorTextField* const field = MLCursorTextField::textFieldWithPlaceHolder(
        usual, font.fontFile, static_cast<float>(font.size), {0.8f * size.width, 0.6f * size.height}, 0);
    field->setMaxBytes(longestText);
    field->setColor(textColor);
    field->setPosition(back->getPositionX(), back->getPositionY() + 0.05f * size.height);
    addChild(field, 1);
    m_field = field;

    engine::Menu* const menu = engine::Menu::create();
    // The menu sits at the panel's position, so button positions are offsets from there. For a
    // visible size of 400 by 210, the close button is at 192, 96.6, near the upper right corner,
    // and OK is at 0, -94.5, near the lower edge.
    menu->setPosition(back->getPosition());
    addChild(menu, 1);
    const engine::MenuHandler handler(this, &CScreenShotAddDescLayer::menuCallback);
    addPhotoButton(*menu, handler, ButtonClose, "button_close2.png", "button_close2_bl.png")
        ->setPosition(0.48f * size.width, 0.46f * size.height);
    engine::MenuItemSprite* const ok =
        addPhotoButton(*menu, handler, ButtonOk, "button_green3.png", "button_green3.png");
    ok->setPosition(0, -0.45f * size.height);
    menuItemAddFontAndSelected("OK", font.fontFile, font.size, ok, true, true);
    return true;
}

// A sender that isn't a node gets the tag -1, matches neither button and is ignored.
void CScreenShotAddDescLayer::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<engine::Node*>(sender);
    const int tag = button ? button->getTag() : -1;
    // Leaves at once, because the removal may release the last reference to this layer, and no
    // member may be used after that.
    if (tag == ButtonClose)
        return removeFromParent();
    // OK does nothing until both the field and the photo layer are set.
    if (tag != ButtonOk || !m_field || !m_screenShotLayer)
        return;
    // The local copy keeps the characters behind c_str() valid for the whole call below. This
    // layer isn't removed here after sharing.
    const std::string text = m_field->getText();
    m_screenShotLayer->actualShareImage(text.empty() ? m_field->getPlaceHolder().c_str() : text.c_str());
}
