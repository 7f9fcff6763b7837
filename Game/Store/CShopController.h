#pragma once

#include "Engine/Base/Object.h"

#include <string>

/// Sorts the catalogue into the shop, and knows its prices.
class CShopController : public engine::Object
{
public:
    /// Packs that cost money show their price in this currency.
    void setIAPCurrencyAndPrice(const std::string& currency);
    void updateShopDict(bool force);
};
