#pragma once

#include "Engine/Base/Signal.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace engine
{
class Label;
class MenuItem;
class MenuItemSprite;
}

/// A window with a log-in button for each kind of account.
class CSettingPlatformLayer : public CBaseLayer, public engine::has_slots, public QMAlertWindowDelegate
{
public:
    /// Null when the layout is missing.
    static CSettingPlatformLayer* create();
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

protected:
    void onMenuPressed(engine::Object* sender);
    void loginSNS();
    void onUserAuth(bool succeeded);
    void enableButtons(bool enabled);
    void adjustFont(engine::Label* label, engine::MenuItem* button);

private:
    void setUpButton(engine::MenuItemSprite* button, int kind);
    void loadAccount(int kind);

    engine::Weak<engine::MenuItemSprite> m_buttons[2]; ///< for the first two kinds of accounts
    int m_chosenKind = -1;                             ///< -1 until a button was pressed
};
