#pragma once

#include <initializer_list>
#include <string>
#include <utility>

namespace engine
{
class Dictionary;
}

/// Texts by name: the parameters of a saved action, or what an event for the server's statistics tells:
///     saveAction(record, "items", "collect_product", actionParameters({{"randhit", "0"}}), 0, 1, true)
engine::Dictionary* actionParameters(std::initializer_list<std::pair<const char*, std::string>> texts);

/// Saves what the player did, by the name of the server's rule. Stories count the item, if there is one.
///     saveFarmAction("trade_item", {{"id", std::to_string(id)}, {"num", std::to_string(count)}})
void saveFarmAction(const char* method, engine::Dictionary* parameters = nullptr, int countedItem = 0);
void saveFarmAction(const char* method, std::initializer_list<std::pair<const char*, std::string>> texts,
                    int countedItem = 0);
