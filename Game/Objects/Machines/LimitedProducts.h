#pragma once

#include <functional>
#include <string>
#include <vector>

namespace engine
{
class Node;
}

/// Products that are on offer only for a time. A script decides; without its answer there are none.
namespace LimitedProducts
{
/// The offer runs.
bool isReady();
bool isLimitedItem(int itemId);
/// It will begin soon.
bool isInBarnTipPeriod();
/// Its own event runs.
bool isActiveLimitedItem(int itemId);
/// As machines offer them: first what is on offer now, last what is locked, and nothing that is on offer another time.
std::vector<int> sortForOffer(const std::vector<int>& products, const std::function<bool(int)>& isLocked);
/// The machine takes part.
bool isInLimitedList(int machineId);
std::vector<std::string> getLimitedItemList();
/// The rest of the offer, ready to show. False without an answer.
bool getLeftTimeStr(std::string& text);

// The script writes into the nodes of the barn's window.

void initLabel(engine::Node* label);
void updateCountDown(engine::Node* label);
void addBarnTip(engine::Node* list);
void initLimitedCell(int itemId, engine::Node* cell);
}
