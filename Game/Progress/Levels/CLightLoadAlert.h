#pragma once

#include "Engine/Base/Object.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// Alert that reloads the game to download missing resources. It lives until its button is pressed.
class CLightLoadAlert : public engine::Object, public QMAlertWindowDelegate
{
public:
    static CLightLoadAlert* create();

    void show();
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
};
