#pragma once

#include <string>

/// What the tip on a condition of an upgrade says.
struct UpgradeTips
{
    std::string text;
    std::string title; ///< the item's name; empty for other conditions
};
