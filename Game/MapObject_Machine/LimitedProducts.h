#pragma once

#include <string>

/// Products that are on offer only for a time. A script decides; without its answer there are none.
namespace LimitedProducts
{
/// The offer runs.
bool isReady();
bool isLimitedItem(int itemId);
/// Its own event runs.
bool isActiveLimitedItem(int itemId);
/// The machine takes part.
bool isInLimitedList(int machineId);
/// The rest of the offer, ready to show. False without an answer.
bool getLeftTimeStr(std::string& text);
}
