#pragma once

#include <string>

/// Decides which classes and tabs the shop shows.
class ShopConfigImp
{
public:
    /// Empty for a number without a class.
    static std::string getShopTypeName(int index);
    /// -1 for an unknown name.
    static int getShopTypeIndex(const std::string& name);
};
