/*
 * Looks a tool up in a small table and, if the guide service still has its feature locked, returns
 * the localized hint with the unlock level filled in.
 */
#include "Game/HUD/ToolLocks.h"

#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/Application/GameApplication.h"

std::string getToolLock(int toolTag)
{
    constexpr struct
    {
        int tag;
        const char* feature;
        const char* hint;
        // A pointer to member, so the level is read from the current configuration only for a tool
        // found locked.
        int (ConfigData::*level)() const;
    } locks[] = {
        {HUDTag::move, "move_rotate", "guide_move_unlocked_hint", &ConfigData::getMoveRotateUnlockLevel},
        {HUDTag::storage, "warehouse_save_item", "guide_storage_unlock_hint", &ConfigData::getWarehouseUnlockLevel},
        {HUDTag::sell, "sell_map_item", "guide_sell_unlocked_hint", &ConfigData::getSellUnlockLevels},
        {HUDTag::automation, "automation", "guide_op_unlocked_hint", &ConfigData::getAutomationUnlockLevel}};
    for (const auto& lock : locks)
        if (lock.tag == toolTag && !CGuideService::sharedInstance()->isFeatureUnlocked(lock.feature))
            return getApp()->getLocalizationManager()->getStringWithInt(
                lock.hint, (GlobalData::instance()->getConfigData()->*lock.level)());
    // Reached both for a tag missing from the table and for a feature already unlocked.
    return {};
}
