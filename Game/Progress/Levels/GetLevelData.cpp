/*
 * Requests the level table from the server and rebuilds two things from the answer: the experience
 * milestones and the level previews. Both are cleared and filled in one pass, so they stay in
 * step, and afterwards the player's level is raised to match the new milestones.
 */
#include "Game/Progress/Levels/GetLevelData.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Progress/Levels/CLevelPreviewController.h"

namespace
{
/// The player may have more experience than the level says.
void catchUp(const std::vector<int>& milestones)
{
    // Entry level - 1 holds the experience at which that level is left. With milestones 10, 30, 60
    // and 35 experience, level 1 passes 10 and 30 and stops at 3, since the level may not exceed
    // the number of milestones. The level is never lowered, and setLevel runs once however many
    // levels are gained.
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    const int before = player->getLevel();
    int level = before;
    while (level > 0 && level < static_cast<int>(milestones.size()) &&
           player->getExperience() >= milestones[static_cast<size_t>(level - 1)])
        ++level;
    if (level > before)
        player->setLevel(level);
}
}

GetLevelData::GetLevelData()
{
    initWithMobileGateway("MobileDataHandler.getConfig", "get_config", "get");
    setRequestType("getLevelConfig");
    addDataParam("config_name", "level");
}

void GetLevelData::process(Zentik::IDataObject* root)
{
    Zentik::IDataObject* const levels = Zentik::getMember(Zentik::getMember(root, "data"), "data_config");
    // An answer without a usable table leaves the old milestones and previews untouched.
    if (!levels || !levels->isDictionary())
        return;
    std::vector<int>& milestones = GlobalData::instance()->expMilestones;
    milestones.clear();
    controllers()->getLevelPreviewController()->clearPreviewItemsMap();
    for (const auto [key, level] : Zentik::DataMembers(levels))
    {
        // Their order counts, not their names.
        milestones.push_back(level->tryGetInt32("max_exp", 0));
        // The size after the push is the level number counted from 1: the first entry describes
        // level 1.
        parseLevelPreviewItem(level, static_cast<int>(milestones.size()));
    }
    catchUp(milestones);
}

void GetLevelData::parseLevelPreviewItem(Zentik::IDataObject* item, int level)
{
    if (!item->hasKey("unlockLevel"))
        return;
    CLevelPreviewItem preview;
    preview.setPreviewUnlockLevel(item->tryGetInt32("unlockLevel", 0));
    const int reward = item->tryGetInt32("reward_id", 0);
    const int count = item->tryGetInt32("reward_quantity", 0);
    // A reward needs both an id and a quantity above 0; otherwise the preview is still added, but
    // without one.
    if (reward > 0 && count > 0)
    {
        preview.setIsReward(true);
        preview.setPreviewRewardId(reward);
        preview.setPreviewRewardCount(count);
    }
    if (const int guide = item->tryGetInt32("store_guide", 0); guide > 0)
        preview.setPreviewStoreId(guide);
    preview.setDisplayText(item->getString("text", ""));
    controllers()->getLevelPreviewController()->addLevelPreviewItem(level, preview);
}
