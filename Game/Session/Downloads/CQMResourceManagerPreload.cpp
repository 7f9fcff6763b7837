/*
 * Picks the packages to fetch ahead of the levels that unlock their items. addResourcesForPreLoad
 * works out a range of levels from the player's level and the last level kept in the user
 * defaults, and willPreLoad filters the catalogue by it. targetLevel gives back the upper end;
 * once saveLoadedLevel has stored it, the next run can go on from there.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Session/Downloads/CBackgroundDownloadScheduler.h"
#include "Game/Session/Downloads/CQMResourceManager.h"

#include <algorithm>

namespace
{
constexpr const char* lastLevelKey = "KEY_LAST_PRE_LOAD_LEVEL";
constexpr int levelsAhead = 10;
constexpr int lastLevel = 150;
/// Every farm gets these two with its map.
constexpr int mapItems[] = {40004, 40006};
}

void CQMResourceManager::scheduleBackgroundLoad()
{
    CBackgroundDownloadScheduler* const scheduler = CBackgroundDownloadScheduler::sharedInstance();
    scheduler->setResourceManager(this);
    scheduler->scheduleBackgroundDownload();
}

void CQMResourceManager::addResourcesForPreLoad(Zentik::CResourceDownloadCollection* downloads, int& targetLevel)
{
    const int level = GlobalData::instance()->getPlayerData()->getLevel();
    // targetLevel stays untouched on this path, so the caller has to set it beforehand.
    if (level <= m_preLoadFromLevel)
        return;
    const int loaded = engine::UserDefaults::instance()->getInt(lastLevelKey);
    // At level 20 with 25 loaded, the range is 26 to 35. With nothing loaded, or 30 and more, it
    // starts again with 1 to 30. Near the top the cap of 150 can leave the range empty, and
    // nothing is added.
    const bool goesOn = loaded && loaded < level + levelsAhead;
    const int from = goesOn ? loaded + 1 : 1;
    const int to = std::min(std::max(goesOn ? loaded : level, level) + levelsAhead, lastLevel);

    for (const auto& [id, object] : *GlobalData::instance()->getStoreDict())
    {
        auto* const item = dynamic_cast<StoreData*>(object.get());
        if (!willPreLoad(item, from, to))
            continue;
        Zentik::CRemoteResource* const own = getResourceForMapObject(item->getId());
        if (underVersionControl(own))
            downloads->addResource(own, true);
        if (!isResourceForNeighborStatic(item->getType().c_str()))
            continue;
        Zentik::CRemoteResource* const picture = getResourceForNeighborMapObject(item->getId());
        if (underVersionControl(picture))
            downloads->addResource(picture, true);
    }
    targetLevel = to;
}

bool CQMResourceManager::willPreLoad(StoreData* item, int fromLevel, int toLevel)
{
    if (!item || item->getId() <= 0 ||
        std::find(std::begin(mapItems), std::end(mapItems), item->getId()) != std::end(mapItems))
        return false;
    // An unlock level of 0 counts as 1, or no range would include the item.
    const int level = std::max(item->getUnlockLevel(), 1);
    return level >= fromLevel && level <= toLevel && item->getAction() != "rain" &&
           isResourceForMapObject(item->getType().c_str());
}

void CQMResourceManager::saveLoadedLevel(int level)
{
    engine::UserDefaults::instance()->setInt(lastLevelKey, level);
}
