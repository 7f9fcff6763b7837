#pragma once

#include <string>

class Cookbook;

/// Count, pick and match cookbooks, all or favourites only.
class KitchenUtil
{
public:
    static int getCookbookCount(bool favouritesOnly);
    /// Null outside.
    static Cookbook* getcookbookByIndex(int index, bool favouritesOnly);
    /// The dish's name contains the word, which has been through GameUtil::preprocessKeyWord.
    static bool isMatchedCookBook(const Cookbook* cookbook, const std::string& key);
};
