#pragma once

#include "Game/Common/Phoenix.h"

/// Runs a tutorial step by step until it ends or fails.
class TutorialService : public Phoenix<TutorialService>
{
public:
    static TutorialService* sharedInstance() { return Instance(); }

    /// A step is running, and listens to the broadcast channel "tutorial".
    bool isExecuting() const;
};
