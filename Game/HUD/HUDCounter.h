#pragma once

/// What of the HUD a reward reaches, by the numbers that scripts know.
enum HUDCounter : int
{
    HUDCounterNone = 0,
    HUDCounterExperience = 1,
    HUDCounterCharm = 2,
    HUDCounterCoins = 3,
    HUDCounterRC = 4,
    HUDCounterOP = 5,
    HUDCounterGoods = 6 ///< has a sound alone
};
