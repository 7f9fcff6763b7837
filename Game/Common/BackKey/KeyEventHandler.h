#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Input/KeypadDelegate.h"

/// Takes the back key while a guide runs, or hands it back to Java.
class KeyEventHandler : public engine::Object, public engine::KeypadDelegate
{
public:
    static KeyEventHandler* instance();

    void keyBackClicked() override;

    /// Shows the player, above everything, that the back key doesn't work now.
    static void showRefusal();

private:
    /// True when the key was dealt with here.
    bool onBackClicked();
};
