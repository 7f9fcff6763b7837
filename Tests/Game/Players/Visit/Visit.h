#pragma once

#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Tests/Play/Player.h"

/// Goes to a neighbour's farm, or first to his island.
inline void visit(Player& player, const std::string& neighbour, bool islandFirst = false)
{
    player.ask([](const std::string& uid, bool island) { GameUtil::visitNeighbor(uid.c_str(), island); }, neighbour,
               islandFirst);
    player.waitFor(HUDTag::backHomeItem);
    player.pass(std::chrono::seconds(2));
}

/// The number of the first object of an item on the farm on the screen, whoever it belongs to.
inline int findThere(Player& player, int itemId)
{
    return player.ask(
        [](int item)
        {
            for (const AreaBase* const object : mapOnScreen()->getObjects())
                if (object->m_areaData->getId() == item)
                    return object->getObjectId();
            return 0;
        },
        itemId);
}
