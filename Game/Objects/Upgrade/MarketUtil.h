#pragma once

/// What the market's scripts know of its two sides, the normal one and the one for rare goods.
class MarketUtil
{
public:
    static int getCurrentCapacity(bool normal);
    static void setCurrentCapacity(int capacity, bool normal);
    static int getSellCoins(bool normal);
    static int getSellQty(bool normal);
    /// Packages received.
    static int getTradePkg(bool normal);
    static void onMarketLevelUp(int level, bool normal);
};
