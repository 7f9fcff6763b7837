#include "Game/Players/SocialNetwork/LogIn/LoginPromptLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Text/Label.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Players/SocialNetwork/LogIn/CFacebookLoginReminderController.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>

using engine::MenuItemSprite;
using engine::Node;

CFacebookLoginReminderController* LoginPromptLayer::controller()
{
    return controllers()->getFBLoginReminderController();
}

bool LoginPromptLayer::init()
{
    if (!PromptLayer::init())
        return false;
    initTitle();
    initTexts();
    initMenu();
    scheduleOnce({this, &LoginPromptLayer::setMenuPriority}, 0.1f);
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
    constexpr float height = 0.7f;
    Node* const area = getMember("Title");
    const std::string title = getTitle();
    if (!area || title.empty())
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getDialogTitleFont();
    const engine::Size size = area->getContentSize();
    nodeAddLabel(area, title.c_str(), font.fontFile, font.size, {0.5f * size.width, height * size.height}, size.width,
                 font.color, MenuBtnStrokeNone);
}

void LoginPromptLayer::initMenu()
{
    auto* const connect = getMember<MenuItemSprite>("ConnectButton");
    if (!connect)
        return;
    const std::string text = controller()->getConnectButtonText();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    if (text.empty())
        connect->setVisible(false);
    else
        menuItemAddFontAndSelected(text.c_str(), font.fontFile, font.size, connect, true, false, false, MenuBtnStroke4);
}

void LoginPromptLayer::setMenuPriority(float)
{
    constexpr int priority = -238;
    const Node* const connect = getMember("ConnectButton");
    if (auto* const menu = connect ? dynamic_cast<engine::Menu*>(connect->getParent()) : nullptr)
        menu->setTouchPriority(priority);
}

void LoginPromptLayer::onMenuItemConnect(engine::Object*)
{
    controller()->connect();
    close();
}
