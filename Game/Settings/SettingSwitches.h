#pragma once

#include <span>

/// A line in the list of switches. A heading has no functions.
struct SettingSwitch
{
    const char* text; ///< by its key
    bool (*isOn)() = nullptr;
    void (*turn)(bool on) = nullptr;
};

/// In the order in which the player sees them.
std::span<const SettingSwitch> getSettingSwitches();
