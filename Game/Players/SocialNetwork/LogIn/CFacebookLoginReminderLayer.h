/*
 * Declares the reminder panel, which adds a tips button and back-button handling to what
 * LoginPromptLayer offers.
 */
#pragma once

#include "Game/Players/SocialNetwork/LogIn/LoginPromptLayer.h"

/// Asks the player to log in to the social network.
class CFacebookLoginReminderLayer : public LoginPromptLayer
{
public:
    // Null if init() fails.
    static CFacebookLoginReminderLayer* create();
    CFacebookLoginReminderLayer();

    bool respondToBackBtn() override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;

protected:
    std::string getTitle() const override;
    void initTexts() override;
    void leave() override;
    // Swaps this panel for the tips.
    void onMenuItemTips(engine::Object* sender);
};
