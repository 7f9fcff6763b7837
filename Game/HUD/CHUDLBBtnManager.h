#pragma once

#include "Game/HUD/CHUDLayoutManager.h"

/// Places the buttons at the bottom left, starting at the barn button.
class CHUDLBBtnManager : public CHUDLayoutManager
{
public:
    explicit CHUDLBBtnManager(HUDLayer* hud);

    bool updateLayerInfo() override;
};
