#include "Game/Store/ShopConfigImp.h"

#include <algorithm>
#include <iterator>

namespace
{
constexpr const char* typeNames[] = {"store_limit", "special_deal", "Currency",      "Farm aides", "Consumables",
                                     "Farming",     "Trees",        "Animals",       "Gears",      "Collectable",
                                     "Buildings",   "Decorations",  "discount_deco", "farm_theme", "stove_store_recipe",
                                     "Special"};
}

std::string ShopConfigImp::getShopTypeName(int index)
{
    return index >= 0 && index < static_cast<int>(std::size(typeNames)) ? typeNames[index] : "";
}

int ShopConfigImp::getShopTypeIndex(const std::string& name)
{
    const auto found = std::find(std::begin(typeNames), std::end(typeNames), name);
    return found == std::end(typeNames) ? -1 : static_cast<int>(found - std::begin(typeNames));
}
