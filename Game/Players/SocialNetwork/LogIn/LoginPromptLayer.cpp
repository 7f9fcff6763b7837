/*
 * Builds what the log-in panels share: the title, the connect button and its link to the
 * controller. Derived panels supply getTitle() and initTexts(), and init() calls them between the
 * base set-up and the button.
 */
#include "Game/Players/SocialNetwork/LogIn/LoginPromptLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Text/Label.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Players/SocialNetwork/LogIn/CFacebookLoginReminderController.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>

using engine::MenuItemSprite;
using engine::Node;

CFacebookLoginReminderController* LoginPromptLayer::controller()
{
    return controllers()->getFBLoginReminderController();
}

// The texts come from pure virtual methods, so this work belongs in init(): a call from the
// constructor wouldn't reach the derived panel.
bool LoginPromptLayer::init()
{
    if (!PromptLayer::init())
        return false;
    initTitle();
    initTexts();
    initMenu();
    return true;
}

engine::MenuHandler LoginPromptLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    if (target == this && std::string_view(name) == "onMenuConnect")
        return {this, &LoginPromptLayer::onMenuItemConnect};
    return PromptLayer::onResolveCCBCCMenuItemSelector(target, name);
}

void LoginPromptLayer::initTitle()
{
    // Share of the title area's height at which the caption sits: an area of 300 by 100 puts it at
    // 150, 70, with a width of 300.
    constexpr float height = 0.7f;
    Node* const area = getMember("Title");
    const std::string title = getTitle();
    if (!area || title.empty())
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getDialogTitleFont();
    const engine::Size size = area->getContentSize();
    addCaption(area, title, font, {0.5f * size.width, height * size.height}, size.width);
}

void LoginPromptLayer::initMenu()
{
    auto* const connect = getMember<MenuItemSprite>("ConnectButton");
    if (!connect)
        return;
    const std::string text = controller()->getConnectButtonText();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    // A button without a text is hidden, and the panel then offers no way to connect.
    if (text.empty())
        connect->setVisible(false);
    else
        menuItemAddFontAndSelected(text.c_str(), font.fontFile, font.size, connect, true, false);
}

void LoginPromptLayer::onMenuItemConnect(engine::Object*)
{
    // If the player is already logged in, connect() does nothing and the panel still closes.
    controller()->connect();
    close();
}
