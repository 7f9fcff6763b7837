#pragma once

#include <initializer_list>
#include <string>
#include <utility>

namespace engine
{
class Dictionary;
}

/// The parameters of a saved action, as texts by name:
///     saveAction(record, "items", "collect_product", actionParameters({{"randhit", "0"}}), 0, 1, true)
engine::Dictionary* actionParameters(std::initializer_list<std::pair<const char*, std::string>> texts);
