/*
 * Builds a modal message panel that takes 60 percent of the window in each direction, with a frame
 * around it and one OK button at its lower edge. init() sets up mask, background and frame before
 * the menu, because initMenu() and addMsg() both measure m_background and hang their nodes on it.
 * The text comes later through addMsg(). Entering the scene starts the show, and OK starts the
 * closing.
 */
#include "Game/Objects/Popups/ActMsgLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Size;

ActMsgLayer* ActMsgLayer::create()
{
    return engine::make<ActMsgLayer>();
}

bool ActMsgLayer::init()
{
    if (!CPanel::init())
        return false;
    addMask();
    getMask()->coverPanels();
    loadTextureSheet("general.plist");
    engine::NineSliceSprite* const background =
        engine::NineSliceSprite::createWithFrameName("panel_Whitebackplane7.png");
    if (!background)
        return false;
    const Size window = engine::Director::instance()->getWindowSize();
    background->setContentSize(window * 0.6f);
    background->setPosition(window.width / 2, window.height / 2);
    addChild(background);
    engine::NineSliceSprite* const frame = makeNineSlice("window_board.png");
    // The frame is 24 adjusted units larger than the background in both directions, so a rim of 12
    // shows on each side.
    frame->setContentSize({0.6f * window.width + adjusted(24), 0.6f * window.height + adjusted(24)});
    frame->setPosition(middleOf(*background));
    background->addChild(frame, -1);
    setPanel(background);
    // Has to be set before initMenu(), which reads the background's size and adds the menu to it.
    m_background = background;
    return initMenu();
}

bool ActMsgLayer::initMenu()
{
    const auto picture = [] { return getApp()->getTextureManager()->spriteWithFrameNameSafe("button_blue3.png"); };
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(12);
    MenuItemLabelImage* const button =
        MenuItemLabelImage::create(Zentik::localized("OK"), font.fontFile, static_cast<float>(font.size), picture(),
                                   picture(), {this, &ActMsgLayer::onOKClicked});
    if (!button)
        return false;
    button->setTextColor(font.color);
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(button);
    // Height 0 is the background's lower edge, so the button straddles it and leaves the inner
    // area to the text.
    menu->setPosition(m_background->getContentSize().width * 0.5f, 0);
    m_background->addChild(menu);
    return true;
}

bool ActMsgLayer::addMsg(const std::string& text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
    const Size size = m_background->getContentSize();
    const Size box(size.width * 0.8f, size.height * 0.9f);
    // A long text gets a smaller font instead of a larger box. The label must be given the same
    // box, or the fitted size would not hold.
    const int fitted = getApp()->getUIContext()->autofitString(text.c_str(), box, font.fontFile, font.size);
    engine::Label* const label =
        engine::Label::create(text, font.fontFile, static_cast<float>(fitted), box, engine::HorizontalAlignment::Left,
                              engine::VerticalAlignment::Top);
    label->setColor({153, 51, 0});
    label->setPosition(size.width / 2, size.height / 2);
    m_background->addChild(label);
    return true;
}

void ActMsgLayer::onEnter()
{
    CPanel::onEnter();
    willShow();
}

void ActMsgLayer::onOKClicked(engine::Object*)
{
    willClose(0);
}
