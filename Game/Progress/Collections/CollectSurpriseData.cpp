/*
 * Decides whether a product yields an extra item that a running story asks for. randomDrop has
 * match find the entry for producer and product, lets roll draw against its chance, and on a hit
 * tells the server and the story's task listener. Chances live in m_infos and are stored under a
 * key for player and item, so that they outlast the session. The batch version repeats the single
 * draw and announces the hits together.
 */
#include "Game/Progress/Collections/CollectSurpriseData.h"

#include "Engine/Platform/Clock.h"
#include "Engine/Platform/Random.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/Stories/CTaskListener.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionContext.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/RequestToken.h"

#include <algorithm>
#include <cstdlib>

namespace
{
constexpr int nothing = -1;
constexpr int percent = 100;

const std::string& getUid()
{
    return GlobalData::instance()->getPlayerData()->getUid();
}

// Player "u1" and item 7 give "u1_7". Story and task aren't part of the key, so entries for the
// same item share one stored chance.
std::string keyOf(const CollectSurpriseData::CollectSurpriseInfo& info)
{
    return getUid() + "_" + std::to_string(info.collectId);
}
}

CollectSurpriseData* CollectSurpriseData::sharedInstance()
{
    static CollectSurpriseData data;
    return &data;
}

bool CollectSurpriseData::queryCollectSurpriseInfo(int index, CollectSurpriseInfo& info) const
{
    if (index < 0 || index >= infoNum())
        return false;
    info = m_infos[static_cast<size_t>(index)];
    return true;
}

void CollectSurpriseData::updateCollectSurpriseInfo(int index, const CollectSurpriseInfo& info)
{
    if (index >= 0 && index < infoNum())
        m_infos[static_cast<size_t>(index)] = info;
}

// What the running stories ask for

int CollectSurpriseData::match(int producerId, int productId)
{
    CTaskService* const stories = CTaskService::instance();
    const CTLMissionContext* const missions = controllers()->getTLMissionController()->getContext();
    // Compared with the whole properties string of a subtask, so order and spelling must be the
    // same: producer 12 and product 34 give "producer:12,product:34".
    const std::string wanted = "producer:" + std::to_string(producerId) + ",product:" + std::to_string(productId);
    for (const StoryData& running : stories->getCurrStories())
    {
        const TaskData* const story = stories->getStoryData(running.id);
        if (!story || !missions->canDoTaskProgress(running.id))
            continue;
        for (unsigned i = 0; i < story->getSubTaskDataCount(); ++i)
        {
            const SubTaskData* const subTask = story->getSubTaskData(i);
            // Skips subtasks that have reached their total. The collected counts are numbered from
            // 1, the subtasks from 0.
            if (!subTask || subTask->getTotal() == running.getCollected(static_cast<int>(i) + 1) ||
                wanted != subTask->getProperties())
                continue;
            // The subtask's filter holds the id of the item to drop.
            const int collectId = std::atoi(subTask->getFilter());
            const auto found = std::find_if(m_infos.begin(), m_infos.end(),
                                            [&](const CollectSurpriseInfo& info)
                                            {
                                                return info.storyType == story->getStoryType() &&
                                                       info.storyId == story->getId() &&
                                                       info.taskId == subTask->getId() && info.actionId == producerId &&
                                                       info.productId == productId && info.collectId == collectId;
                                            });
            // The first open subtask with fitting properties decides, even when it has no entry;
            // later subtasks and stories aren't tried.
            return found == m_infos.end() ? nothing : static_cast<int>(found - m_infos.begin());
        }
    }
    return nothing;
}

// The index must be valid, as it isn't checked here; randomDrop passes on only what match has
// found.
bool CollectSurpriseData::roll(int index)
{
    CollectSurpriseInfo& info = m_infos[static_cast<size_t>(index)];
    const bool isHit = engine::Random::next() % percent < info.currentRate;
    // With rate 10 and increaseRate 5, the chance goes 10, 15, 20 over two misses and returns to
    // 10 after a hit. From 100 on a hit is certain.
    info.currentRate = isHit ? info.rate : info.currentRate + info.increaseRate;
    // Saved after hits and misses alike, so the grown chance isn't lost.
    saveCurrRateToServer(info);
    return isHit;
}

int CollectSurpriseData::randomDrop(int producerId, int productId, bool emits)
{
    const int index = match(producerId, productId);
    if (index < 0 || !roll(index))
        return nothing;
    // Whoever hears of the drop may load other surprises.
    const CollectSurpriseInfo info = m_infos[static_cast<size_t>(index)];
    // The batch version passes false and sends a single signal of its own at the end.
    if (emits)
        controllers()->getCollectController()->dropped(info.collectId, 0, 0);
    randomItemDrop(info.collectId);
    CTaskService::instance()->getListener()->onTaskProgress(info.storyId, info.taskId, 1);
    return info.collectId;
}

int CollectSurpriseData::randomDrop(int producerId, int productId, int count)
{
    int hits = 0;
    int last = 0;
    // The false inside selects the single draw, as an int there would call this function again.
    // Each round runs match anew, so a subtask that has reached its total gets no more draws.
    for (int i = 0; i < count; ++i)
        if (const int item = randomDrop(producerId, productId, false); item > 0)
        {
            last = item;
            ++hits;
        }
    // One signal carries the number of hits and the item of the last one. A count of 0 or less
    // draws nothing and sends none.
    if (hits)
        controllers()->getCollectController()->batchDropped(last, 0, hits, 0);
    return hits;
}

// What the server keeps

void CollectSurpriseData::randomItemDrop(int itemId)
{
    const std::string id = std::to_string(itemId);
    // Read once, so that the time sent and the time within the token are the same.
    const std::string time = std::to_string(engine::Clock::seconds());
    QMGameStateController::instance()->saveAction(
        nullptr, "items", "collect_surprise",
        actionParameters({{"id", id}, {"time", time}, {"token", requestToken(getUid() + time + id)}}), 0, 1, true);
}

void CollectSurpriseData::loadCurrRateFromServer(CollectSurpriseInfo& info)
{
    // Without a stored value the chance starts at the entry's base rate. Only the given info
    // changes, not the list.
    info.currentRate = ServerStoredData::instance()->getIntegerForKey(keyOf(info).c_str(), info.rate);
}

void CollectSurpriseData::saveCurrRateToServer(const CollectSurpriseInfo& info)
{
    ServerStoredData::instance()->setIntegerForKey(keyOf(info).c_str(), info.currentRate);
}

// Makes the class known to scripts when the program's static objects are set up. The two
// randomDrop overloads differ only in their last parameter, so each is picked by its full
// signature.
static const auto binding =
    engine::ScriptClass<CollectSurpriseData>("Game", "CollectSurpriseData")
        .function("sharedInstance", &CollectSurpriseData::sharedInstance)
        .method("infoNum", &CollectSurpriseData::infoNum)
        .method("clearCollectSurpriseInfo", &CollectSurpriseData::clearCollectSurpriseInfo)
        .method("match", &CollectSurpriseData::match)
        .method("randomDrop", engine::overload<int, int, bool>(&CollectSurpriseData::randomDrop))
        .method("randomDrop", engine::overload<int, int, int>(&CollectSurpriseData::randomDrop))
        .method("randomItemDrop", &CollectSurpriseData::randomItemDrop);
