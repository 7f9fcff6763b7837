#pragma once

#include <string>

class CLevelupContext;

/// How a feature pays for its next level: the steps that all of them share.
namespace FeatureLevelupSteps
{
/// What the server knows a feature's level-ups by.
struct Action
{
    const char* method;
    const char* itemIdKey;
    const char* itemCountKey;
};

// Items that are put in: the context levels up first when they complete the level. False without a context.

bool useGift(CLevelupContext* context, const Action& action, int itemId, int count);
bool useBarnItem(CLevelupContext* context, const Action& action, int itemId, int count);
bool useLabStoreItem(CLevelupContext* context, const Action& action, int itemId, int count);
bool buyItem(CLevelupContext* context, const Action& action, int itemId, int count);
bool buyItem(CLevelupContext* context, const Action& action, int itemId, int count, bool levelupNow);

/// Pays for all that is missing. False when there is no next level.
bool spendRC(CLevelupContext* context, const Action& action, int amount);

/// Saves one step: what kind of payment, for which item, how many. For steps of a feature's own.
void save(const Action& action, const char* payment, const std::string& item, int count);

/// Shows the context's next level in the upgrade panel.
void showPanel(CLevelupContext* context);
/// That panel's name on the farm scene.
inline constexpr const char* panelName = "IncompleteLevelUpUI";
}
