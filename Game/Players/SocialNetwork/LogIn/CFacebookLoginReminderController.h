#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"

#include <string>

/// Reminds the player to log in to the social network, where that is needed. Texts are localized.
class CFacebookLoginReminderController : public engine::Object, public engine::has_slots
{
public:
    CFacebookLoginReminderController();
    ~CFacebookLoginReminderController() override;

    void showReminder();
    void closeReminder();
    void showTips();
    void closeTips();
    void connect();

    std::string getReminderTitleText() const;
    std::string getReminderDescriptionText() const;
    std::string getConnectButtonText() const;
    std::string getTipsTitleText() const;
    std::string getTips1Text() const;
    std::string getTips2Text() const;
    std::string getTips3Text() const;
    std::string getTips4Text() const;
    std::string getTips5Text() const;
};
