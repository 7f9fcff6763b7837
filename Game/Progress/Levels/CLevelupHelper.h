#pragma once

/// Runs the steps that follow once the level-up panels have closed.
class CLevelupHelper
{
public:
    CLevelupHelper() = delete;

    /// The senior tutorial or the experience bank, missing resources, and the lighthouse guide.
    static void proceedPostLevelup();
};
