#pragma once

#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"

// What the player has now, for Player::ask().
inline constexpr auto getCoins = [] { return GlobalData::instance()->getPlayerData()->getGold(); };
inline constexpr auto getGems = [] { return GlobalData::instance()->getPlayerData()->getMoney(); };
