#pragma once

#include "Game/Common/Console/ConsolePanel.h"

/// Lists the game servers to switch to.
class CLaunchOptionLayer : public ConsolePanel
{
public:
    static CLaunchOptionLayer* create();

    bool init() override;
    void onMenuPressed(engine::Object* sender);
};
