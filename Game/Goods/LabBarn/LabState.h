#pragma once

#include <vector>

/// How far the skill lab is on the farm that shows, whoever owns it.
struct LabState
{
    bool isUnlocked = false;
    std::vector<int> skillClasses; ///< ascending; on the player's own farm they are the skill manager's
    int barnLevel = 0;             ///< of visited farms only

    /// Brings it up to date. What the scripts don't tell stays as it was.
    void read(bool withBarn);
};
