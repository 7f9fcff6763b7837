#pragma once

#include <string>

class IconNode;
struct UpgradeCond;

/// What a level can ask for beside goods and coins, such as the player's own level.
struct UpgradeEventKind
{
    const char* name; ///< as the server and the scripts have it
    /// How far the player is, on the usual side of a feature or the other one. Null where only the server counts.
    int (*count)(const UpgradeCond& condition, bool isOtherSide);
    std::string (*label)(const UpgradeCond& condition);
    void (*icon)(const UpgradeCond& condition, IconNode* icon);
    std::string (*tip)(const UpgradeCond& condition);
};

/// Null for an unknown name. A new kind is an entry of the table in the source, and one of liveCounts in the sample
/// server's "rules.lua".
const UpgradeEventKind* findUpgradeEvent(const std::string& name);

/// How far the player is with a condition, of which so much was noted. What was once reached or paid for stays so.
int getEventProgress(const UpgradeCond& condition, int noted, bool isOtherSide = false);
