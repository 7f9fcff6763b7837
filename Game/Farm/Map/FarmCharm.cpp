/*
 * Sums the charm of visible ground objects per item, so that an item's limit covers all its copies
 * together, then adds the combination extras, stores the total and announces it.
 */
#include "Game/Farm/Map/FarmCharm.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <map>

void countCharm(const std::vector<AreaBase*>& objects)
{
    struct Charm_Max
    {
        int counted = 0; ///< how many of the item count, 0 for all
        int count = 0;
        int points = 0;
    };
    std::map<int, Charm_Max> items;
    for (AreaBase* const object : objects)
    {
        const AreaData* const record = object->m_areaData;
        if (!object->isVisible() || record->getPlaceType() != placeOnGround || record->getCharmPoint() <= 0)
            continue;
        Charm_Max& item = items[record->getId()];
        // The right side is built before the assignment, so item.count is still the old count
        // there, 0 for a new entry.
        item = {record->getCPValidInstCnt(), item.count + 1, record->getCharmPoint()};
    }
    int charm = controllers()->getCombineController()->getMapWholeExtraPoints();
    // At 10 points each, 5 copies with a limit of 3 give 30, and with a limit of 0 they give 50.
    for (const auto& [itemId, item] : items)
        charm += item.points * (item.counted > 0 ? std::min(item.counted, item.count) : item.count);
    GlobalData::instance()->getPlayerData()->setCharmPoint(charm);
    // Sent after the total is stored, so that listeners read the new value.
    getApp()->getEventCenter()->sigCharmChanged();
}
