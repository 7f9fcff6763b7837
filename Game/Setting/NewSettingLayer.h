#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

/// The settings panel.
class NewSettingLayer : public CBaseLayer
{
public:
    /// The accounts that the farm can be bound to.
    void showPlatformPanel();
};
