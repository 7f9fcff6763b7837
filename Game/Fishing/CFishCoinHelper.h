#pragma once

/// Reads the player's fish coins from the scripts.
class CFishCoinHelper
{
public:
    static int getFishCoin();
    static void signalFishCoinChanged();
};
