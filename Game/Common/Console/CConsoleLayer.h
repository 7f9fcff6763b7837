#pragma once

#include "Game/UI/Panel/CBaseLayer.h"

/// The menu of the console for testers and support staff.
class CConsoleLayer : public CBaseLayer
{
public:
    static CConsoleLayer* create();
    /// Over the running scene. False when the server doesn't allow it.
    static bool show();

    bool init() override;
    void onMenuPressed(engine::Object* sender);
};
