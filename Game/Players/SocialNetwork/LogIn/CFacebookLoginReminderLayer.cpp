/*
 * Fills the reminder panel with its title and description, and links its tips button. Texts come
 * from the controller, and closing goes back through it, because the farm knows the panel by the
 * controller's name for it. The connect button is left to LoginPromptLayer.
 */
#include "Game/Players/SocialNetwork/LogIn/CFacebookLoginReminderLayer.h"

#include "Game/Players/SocialNetwork/LogIn/CFacebookLoginReminderController.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>

CFacebookLoginReminderLayer* CFacebookLoginReminderLayer::create()
{
    return engine::make<CFacebookLoginReminderLayer>();
}

// The base class looks up Title and ConnectButton, initTexts() looks up Description; the spelling
// must agree in both places.
CFacebookLoginReminderLayer::CFacebookLoginReminderLayer()
    : LoginPromptLayer("FacebookLoginReminder.ccbi", {"Title", "Description", "ConnectButton"})
{
}

std::string CFacebookLoginReminderLayer::getTitle() const
{
    return controller()->getReminderTitleText();
}

void CFacebookLoginReminderLayer::initTexts()
{
    addCaption(getMember("Description"), controller()->getReminderDescriptionText(),
               CFontManager::shareFontManager()->getBodyTextFont(true));
}

engine::MenuHandler CFacebookLoginReminderLayer::onResolveCCBCCMenuItemSelector(engine::Object* target,
                                                                                const char* name)
{
    // Names not matched here go on to LoginPromptLayer, which knows onMenuConnect.
    if (target == this && std::string_view(name) == "onMenuTips")
        return {this, &CFacebookLoginReminderLayer::onMenuItemTips};
    return LoginPromptLayer::onResolveCCBCCMenuItemSelector(target, name);
}

void CFacebookLoginReminderLayer::onMenuItemTips(engine::Object*)
{
    // The reminder goes first, then the tips open. controller() is static, so nothing after
    // close() reads this layer.
    close();
    controller()->showTips();
}

void CFacebookLoginReminderLayer::leave()
{
    controller()->closeReminder();
}

bool CFacebookLoginReminderLayer::respondToBackBtn()
{
    close();
    return true;
}
