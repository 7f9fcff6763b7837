/*
 * Chooses which level's preview or reward to offer, fetches its picture package and puts a button
 * on the HUD. The server data fills m_items and m_rewardingLevels; checkIfShowPreview then picks a
 * level and starts a download, and zipDownloadSuccess shows the button and preloads the following
 * package. m_previewedLevel is the level on offer and m_displayLevel the player's level when it
 * was chosen; zero in both means no offer. Closing the panel marks the preview as shown and moves
 * the button on to the next one.
 */
#include "Game/Progress/Levels/CLevelPreviewController.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>

namespace
{
// Below zero on purpose: callers test for < 0, < 1 or <= 0, and all of these must catch it.
constexpr int none = -1;

int getPlayerLevel()
{
    return GlobalData::instance()->getPlayerData()->getLevel();
}

template <class... T> void logError(const char* format, T... values)
{
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::GameState, format, values...);
}

// Names the package and also its folder and picture file, as in "levelreward_12" for level 12.
std::string getPackageName(int level)
{
    return "levelreward_" + std::to_string(level);
}

// The player's level is part of the key, so a preview counts as shown for that level only. Level
// 12 seen at level 10 can be offered again at level 11.
std::string getShownKey(int previewedLevel, int playerLevel)
{
    return "PREVIEW_FOR_LEVEL_" + std::to_string(previewedLevel) + "_DISPLAYED_AT_LEVEL_" + std::to_string(playerLevel);
}
}

CLevelPreviewController::CLevelPreviewController() = default;
CLevelPreviewController::~CLevelPreviewController() = default;

// What the server says

void CLevelPreviewController::clearRewardingLevelVec()
{
    m_rewardingLevels.clear();
}

// Levels should arrive in ascending order: updateRewardingVectorAfterLevelup searches this list as
// a sorted one.
void CLevelPreviewController::addRewardingLevel(int level)
{
    m_rewardingLevels.push_back(level);
}

void CLevelPreviewController::clearPreviewItemsMap()
{
    m_items.clear();
}

void CLevelPreviewController::addLevelPreviewItem(int level, const CLevelPreviewItem& item)
{
    m_items[level] = item;
}

// The preview that is due

void CLevelPreviewController::checkIfShowPreview()
{
    // The old offer is dropped first, so that with nothing due no stale level is left behind. The
    // button is not touched here; it appears when the download succeeds.
    clearPreviewInfo();
    m_isPreloading = false;
    const int level = findDuePreview();
    if (level < 0)
        return;
    m_previewedLevel = level;
    startDownloadPreviewPackage(level, false);
}

int CLevelPreviewController::findDuePreview()
{
    const int rewarding = checkIsTherePendingReward();
    // A reward to claim goes before any preview.
    return rewarding < 1 ? checkIsTherePreview() : rewarding;
}

void CLevelPreviewController::clearPreviewInfo()
{
    m_displayLevel = 0;
    m_previewedLevel = 0;
}

int CLevelPreviewController::checkIsTherePendingReward()
{
    for (const int level : m_rewardingLevels)
    {
        // A reward above the player's level means that the data do not fit together, so the search
        // stops instead of trying later entries. A level without an item is merely logged and
        // passed over.
        if (level > getPlayerLevel())
        {
            logError("Level preview data error, user level is %d, it's smaller than currently rewarding level %d",
                     getPlayerLevel(), level);
            return none;
        }
        if (m_items.contains(level))
            return level;
        logError("Level preview data error, currently rewarding level is %d, which has no according config for "
                 "preview.",
                 level);
    }
    return none;
}

/// A new feature of this level, or else what comes next.
int CLevelPreviewController::checkIsTherePreview()
{
    const int playerLevel = getPlayerLevel();
    // Starts at the player's own level, so earlier levels are not considered, and the first higher
    // level ends the search. At level 10, with a reward item at 10 and an item at 12 that unlocks
    // at 9, the 10 is passed over and 12 is returned; were it to unlock at 11, the result would be
    // none.
    for (auto each = m_items.lower_bound(playerLevel); each != m_items.end(); ++each)
    {
        const auto& [level, item] = *each;
        const bool isShown = checkIfPreviewDisplayedForLevel(level);
        if (level > playerLevel)
            return playerLevel >= item.getPreviewUnlockLevel() && !isShown ? level : none;
        // Reward items of the current level are left to checkIsTherePendingReward. What remains
        // are features with a store id that were not shown yet.
        if (!item.getIsReward() && item.getPreviewStoreId() > 0 && !isShown)
            return level;
    }
    return none;
}

bool CLevelPreviewController::checkIfPreviewDisplayedForLevel(int level)
{
    return engine::UserDefaults::instance()->getBool(getShownKey(level, getPlayerLevel()).c_str(), false);
}

// Points into m_items, so the pointer must not be kept across clearPreviewItemsMap. It is null
// when no level is on offer or the level has no item.
CLevelPreviewItem* CLevelPreviewController::getPreviewItem()
{
    const auto found = m_items.find(m_previewedLevel);
    return found != m_items.end() ? &found->second : nullptr;
}

int CLevelPreviewController::getCurrentlyPreviewedLevel() const
{
    return m_previewedLevel;
}

bool CLevelPreviewController::isCurrentPreviewOfRewardType()
{
    const CLevelPreviewItem* const item = getPreviewItem();
    return m_displayLevel > 0 && m_previewedLevel > 0 && item && item->getIsReward();
}

bool CLevelPreviewController::isCurrentPreviewRewarding()
{
    // Tells a reward that has been reached from one that is merely announced: level 12 chosen at
    // 10 gives false, at 12 true. It does not look at the list of waiting rewards, so it stays
    // true after the claim.
    return isCurrentPreviewOfRewardType() && m_displayLevel >= m_previewedLevel;
}

// Its picture

std::string CLevelPreviewController::getCurrentPreviewContentImg()
{
    if (m_previewedLevel <= 0)
        return "";
    const std::string name = getPackageName(m_previewedLevel);
    const std::string file = '/' + name + '/' + name + "_content.png";
    const std::string packaged = QMUtils::getAppropriateResourcePath() + file;
    // The picture shipped with the app serves until the package is local. If neither is there, the
    // download path is returned although no file may exist yet.
    if (!isResourceReadyForLevel(m_previewedLevel) && QMUtils::fileExistsAtPath(packaged))
        return packaged;
    return QMUtils::getResourcePath() + file;
}

bool CLevelPreviewController::isResourceReadyForLevel(int level)
{
    return getApp()->getResourceManager()->isInLocal(getPackageName(level).c_str());
}

void CLevelPreviewController::startDownloadPreviewPackage(int level, bool preload)
{
    m_isPreloading = preload;
    // A preload must not touch m_displayLevel, which belongs to the preview on offer.
    if (!preload)
        m_displayLevel = getPlayerLevel();
    // The local reference keeps the manager alive until startProcess returns, even if a callback
    // starts another download and replaces m_download meanwhile.
    const auto download = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    m_download = download;
    download->startProcess(this, getApp()->getResourceManager()->getResourceForLevelPreview(level));
}

void CLevelPreviewController::zipDownloadSuccess(CResourceDownloadManager*)
{
    // A preloaded package just has to be on disk; the button belongs to the current offer.
    if (m_isPreloading)
        return;
    // The player levelled up during the download, so the choice may be outdated and is made
    // afresh.
    if (m_displayLevel != getPlayerLevel())
        return checkIfShowPreview();
    if (!GlobalData::instance()->isMyFarm() || hud::isFishing())
        return;
    constexpr float delay = 0.1f;
    displayBtnOnHudLayer();
    engine::Director::instance()->getScheduler()->schedule({this, &CLevelPreviewController::preLoadingForNextPreview},
                                                           0, 0, delay);
}

void CLevelPreviewController::zipDownloadFailure(CResourceDownloadManager*)
{
    logError("Level preview data error, package downloading failed, the package is for level %d.", m_previewedLevel);
}

void CLevelPreviewController::preLoadingForNextPreview(float)
{
    // The offer may have been cleared during the delay before this call.
    if (m_previewedLevel <= 0 || m_displayLevel <= 0)
        return;
    // Waiting rewards come first: with 5, 8 and 12 waiting and 5 on offer, package 8 is fetched.
    // After the last of them, or for a plain preview, it is the next item by level.
    const auto rewarding = std::find(m_rewardingLevels.begin(), m_rewardingLevels.end(), m_previewedLevel);
    if (rewarding != m_rewardingLevels.end() && rewarding + 1 != m_rewardingLevels.end())
        return startDownloadPreviewPackage(rewarding[1], true);
    const auto item = m_items.find(m_previewedLevel);
    if (item != m_items.end() && std::next(item) != m_items.end())
        startDownloadPreviewPackage(std::next(item)->first, true);
}

// Claiming

bool CLevelPreviewController::isRewardWaiting(int level) const
{
    return std::find(m_rewardingLevels.begin(), m_rewardingLevels.end(), level) != m_rewardingLevels.end();
}

void CLevelPreviewController::getPreviewReward()
{
    const CLevelPreviewItem* const item = getPreviewItem();
    if (m_previewedLevel <= 0 || !item || !isRewardWaiting(m_previewedLevel))
        return;
    const int id = item->getPreviewRewardId();
    const int count = item->getPreviewRewardCount();
    // Taken off the list before the gift is added, so a second call finds no waiting reward and
    // gives nothing. m_previewedLevel has to stay as it is until the request below has used it.
    removeLevelFromRewardingVectorAfterGetReward();
    CGiftService::instance()->addGift(id, count, false, "level_preview_reward");
    requestGetPreviewReward();
}

void CLevelPreviewController::requestGetPreviewReward()
{
    saveFarmAction("getLevelReward", {{"level", std::to_string(m_previewedLevel)}});
}

void CLevelPreviewController::removeLevelFromRewardingVectorAfterGetReward()
{
    const auto found = std::find(m_rewardingLevels.begin(), m_rewardingLevels.end(), m_previewedLevel);
    if (found != m_rewardingLevels.end())
        m_rewardingLevels.erase(found);
}

void CLevelPreviewController::updateRewardingVectorAfterLevelup()
{
    // Covers every level gained, not just the last. Going from 9 to 12 with reward items at 10 and
    // 12 adds both and passes over 11.
    for (int level = GlobalData::instance()->getPlayerData()->getOriLevel() + 1; level <= getPlayerLevel(); ++level)
    {
        const auto item = m_items.find(level);
        if (item == m_items.end() || !item->second.getIsReward() || isRewardWaiting(level))
            continue;
        // Inserting at the upper bound keeps the list ascending, so lower rewards are offered
        // first.
        m_rewardingLevels.insert(std::upper_bound(m_rewardingLevels.begin(), m_rewardingLevels.end(), level), level);
    }
}

// Button and panel

void CLevelPreviewController::displayBtnOnHudLayer()
{
    // Without a HUD on screen nothing happens.
    if (HUDLayer* const hud = hudOnScreen())
        hud->addLevelPreviewBtn(kLevelPreviewBtnTag);
}

void CLevelPreviewController::removeBtnOnHudLayer()
{
    if (HUDLayer* const hud = hudOnScreen())
        hud->removeLevelPreviewBtn(kLevelPreviewBtnTag);
}

void CLevelPreviewController::showLevelPreviewLayer()
{
    GameScene::sharedInstance()->showLevelPreviewLayer();
}

void CLevelPreviewController::closeLevelPreviewLayer()
{
    // Written before updateLevelPreviewBtn runs, because its search reads this mark and would
    // otherwise offer the same preview again.
    engine::UserDefaults::instance()->setBool(getShownKey(m_previewedLevel, m_displayLevel).c_str(), true);
    engine::UserDefaults::instance()->flush();
    GameScene::sharedInstance()->closeLevelPreviewLayer();
    updateLevelPreviewBtn();
}

/// The next preview takes the place of the one that was seen.
void CLevelPreviewController::updateLevelPreviewBtn()
{
    // An unclaimed reward keeps its button, even if the panel was closed.
    if (isRewardWaiting(m_previewedLevel))
        return;
    const CLevelPreviewItem* const seen = getPreviewItem();
    // A preview of a level not yet reached has no successor for now: 12 seen at level 10 gives
    // none, and the button goes.
    const int level = seen && getPlayerLevel() >= m_previewedLevel ? findDuePreview() : none;
    const auto next = m_items.find(level);
    if (level <= 0 || level == m_previewedLevel || next == m_items.end())
    {
        // The panel opens from elsewhere, too, and a reward that was taken must not be offered again.
        if (isCurrentPreviewRewarding())
            clearPreviewInfo();
        return removeBtnOnHudLayer();
    }
    // Here seen cannot be null, since without it level would be none. A change between reward and
    // preview, or a package that is not local yet, needs a new button, so the whole selection
    // starts again.
    if (next->second.getIsReward() != seen->getIsReward() || !isResourceReadyForLevel(level))
    {
        removeBtnOnHudLayer();
        checkIfShowPreview();
        return;
    }
    // Same kind and package at hand: the button stays and merely stands for another level.
    m_previewedLevel = level;
    m_displayLevel = getPlayerLevel();
    preLoadingForNextPreview(0);
}

// Initialized at program start, which makes the button's tag known to scripts under "Game".
static const auto binding = engine::ScriptGlobals("Game").constant("kLevelPreviewBtnTag", kLevelPreviewBtnTag);
