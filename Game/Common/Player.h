#pragma once

#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"

// The player of this device, on visits, too.

inline PlayerData& player()
{
    return *GlobalData::instance()->getPlayerData();
}

inline int playerLevel()
{
    return player().getLevel();
}
