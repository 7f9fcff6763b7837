#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

/// Lists the game servers to switch to.
class CLaunchOptionLayer : public CBaseLayer
{
public:
    static CLaunchOptionLayer* create();

    bool init() override;
    void onMenuPressed(engine::Object* sender);
};
