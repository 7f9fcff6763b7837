#pragma once

#include "Game/Common/Console/ConsolePanel.h"

/// The menu of the console for testers and support staff.
class CConsoleLayer : public ConsolePanel
{
public:
    static CConsoleLayer* create();
    /// Over the running scene. False when the server doesn't allow it.
    static bool show();

    bool init() override;
    void onMenuPressed(engine::Object* sender);
};
