#pragma once

#include <cstdint>
#include <optional>
#include <string>

class Cookbook;
class StoreData;

/// Count, pick and match cookbooks, all or favourites only.
class KitchenUtil
{
public:
    static int getCookbookCount(bool favouritesOnly);
    /// Null outside.
    static Cookbook* getcookbookByIndex(int index, bool favouritesOnly);
    /// The dish's name contains the word, which has been through GameUtil::preprocessKeyWord.
    static bool isMatchedCookBook(const Cookbook* cookbook, const std::string& key);
    /// Until a dish that is offered for some time only is gone. Nothing for all others.
    static std::optional<int64_t> getSecondsLeft(StoreData* dish);
};
