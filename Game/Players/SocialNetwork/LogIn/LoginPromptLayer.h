#pragma once

#include "Game/UI/Panel/PromptLayer.h"

#include <string>

class CFacebookLoginReminderController;

/// The base of the panels that lead to a log-in: a title, some texts and a button to connect.
class LoginPromptLayer : public PromptLayer
{
public:
    using PromptLayer::PromptLayer;
    bool init() override;

    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;

protected:
    static CFacebookLoginReminderController* controller();

    virtual std::string getTitle() const = 0;
    virtual void initTexts() = 0;
    void onMenuItemConnect(engine::Object* sender);

private:
    void initTitle();
    void initMenu();
};
