#pragma once

#include <string>

struct UpgradeCond;

/// What the tip on a condition of an upgrade says.
struct UpgradeTips
{
    std::string text;
    std::string title; ///< the item's name; empty for other conditions
};

/// Names the event that a condition counts. Empty for an unknown one.
std::string upgradeEventLabel(const UpgradeCond& condition);
