/*
 * Reads the home farm's own sections: who the player is, their stories, settings, rating, gifts,
 * tokens and neighbours. parseUserInfo belongs before the parsers of stories and machine mastery,
 * because a changed player id makes it wipe what they store. It is also the one that sets an error
 * here, when the reply tells of no player. The other parsers take one section each, or the whole
 * data, and write straight into shared controllers, so the order of calls decides what survives.
 */
#include "Game/Session/WebService/InitData/GetInitDataBase.h"

#include "Engine/Base/Array.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Daily/FortuneWheel/CFortuneWheelController.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/Machines/GearTokenDataManager.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Vip/VipData.h"
#include "Game/Progress/Levels/CLevelPreviewController.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Game/Settings/AppUpdate/CUpdateGiftController.h"
#include "Game/Settings/Rating/CRatingController.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"

#include <algorithm>
#include <cstdlib>
#include <string>
#include <vector>

using Zentik::DataElements;
using Zentik::DataMembers;
using Zentik::getMember;
using Zentik::IDataObject;

namespace
{
// Runs when readIdentity meets an id other than the stored one. Likes and charm are zeroed because
// parseUserInfo writes them only if the reply has their keys; otherwise the former player's values
// would remain.
void forgetLastPlayer()
{
    PlayerData& player = *GlobalData::instance()->getPlayerData();
    player.clearMachineMastery();
    player.setLikeCount(0);
    player.setCharmPoint(0);
    player.setMaxCharmPoint(0);
    player.setOriLevel(0);
    GlobalData::instance()->setFirstLoginTime(0);
    // A newly built PlayerData supplies the starting maximum, so the number need not be repeated
    // here.
    player.setDevPointMax(PlayerData().getDevPointMax()); // landmarks raise it
    player.setVipData(new VipData);
    CTaskService::instance()->getCurrExpandStory().toNext("");
    CTaskService::instance()->onGotSFUnlockStoryData({});
    OnPlayerChange::forgetLastPlayer();
    // What they left unsaved would be saved in this player's name, and what they owned with it.
    QMGameStateManager::sharedManager()->refuseCacheQueue();
    QMGameStateManager::sharedManager()->reset();
}

void readIdentity(PlayerData& player, IDataObject* data)
{
    Zentik::CCrashHandler* const crashHandler = getApp()->getCrashHandler();
    // Without this key the uid and the stored id stay as they are, and nothing is forgotten.
    if (data->hasKey("snsid"))
    {
        player.setUid(data->getString("snsid", ""));
        const char* const uid = player.getUid().c_str();
        crashHandler->reportCrashDebugMessage(LogCategory::CrashDebug, "======= snsid: ======== %s", uid);
        crashHandler->reportKeyValue("snsid", uid);
        // Must come before the stored id is overwritten, or the two would always match. With "100"
        // stored and "200" in the reply the old data is dropped and "200" stored; the next reply
        // for "200" leaves the data alone.
        if (GlobalData::instance()->getLocalSnsId() != uid)
            forgetLastPlayer();
        GlobalData::instance()->setLocalSnsId(uid);
    }
    player.setIntUserId(data->tryGetInt64("uid"));
    player.setUUID(data->tryGetInt32("uid", 0));
    player.setDisplayId(data->getString("displayid", ""));
    player.setPlatformId(data->getString("platform_id", ""));
    player.setPic(data->getString("user_pic", ""));
    player.setBoardMessageStraightforward(data->getString("neighbor_message", ""));
    player.setName(data->getString("username", getApp()->getLocalizationManager()->getString("guide_default_name")));
}

// The history gives only ids, without progress, so steps 0 to 2 are all marked as skipped to go
// with the finished flag.
UnlockStoryData makeFinishedStory(const std::string& id)
{
    UnlockStoryData story;
    story.id = id;
    story.skipped = {{0, true}, {1, true}, {2, true}};
    story.finished = true;
    return story;
}
}

void GetInitDataBase::parseUserInfo(IDataObject* data)
{
    // Checked before anything is written: an empty reply leaves the player as they were, sets the
    // error that ends the reading and raises the retry flag.
    if (!tellsOfPlayer(data))
    {
        setError(LogCategory::User, ErrorCode::ReplyEmpty,
                 getApp()->getLocalizationManager()->getString("No user data."));
        setRetryFlag(true);
        return;
    }
    GlobalData& global = *GlobalData::instance();
    PlayerData& player = *global.getPlayerData();
    // Has to precede the numbers below, since it may reset likes, charm and other values that they
    // then fill from the reply.
    readIdentity(player, data);
    global.setIsLoggedIn(true);
    getApp()->getUserContext()->setLoginSession(data->getString("login_session", ""));

    parsePlayerNumbers(data);
    // This and the next two values are optional. For the same player a missing key keeps the
    // current value; a new player starts from the 0 set in forgetLastPlayer.
    if (data->hasKey("like_count"))
        player.setLikeCount(data->tryGetInt32("like_count", 0));
    if (data->hasKey("charm_point"))
        player.setCharmPoint(data->tryGetInt32("charm_point", 0));
    if (data->hasKey("max_charmpoint_history"))
        player.setMaxCharmPoint(data->tryGetInt32("max_charmpoint_history", 0));
    player.setChangeNameTimes(data->tryGetInt32("change_name_times", 0));
    getApp()->getCrashHandler()->reportKeyValue("level", std::to_string(player.getLevel()).c_str());

    // parseFarmAides skips missing kinds, so all six counts start at 0 here. A reply with only
    // "saw" then leaves no kettles or fertilizers from before.
    for (const auto set : {&PlayerData::setNormalFertilizerCount, &PlayerData::setSuperFertilizerCount,
                           &PlayerData::setNormalKettleCount, &PlayerData::setSuperKettleCount,
                           &PlayerData::setNormalSawCount, &PlayerData::setSuperSawCount})
        (player.*set)(0);
    parseFarmAides(data->getObject("farm_aides"));
    // Set only after the numbers and tool counts are in place; the early return for an empty reply
    // never gets here.
    QMGameStateManager::sharedManager()->setFarmKnown(true);

    controllers()->getPromotionController()->setPurchasedTimes(data->tryGetInt32("pay_count", 0));
    global.getConfigData()->setIsMatchingEnabled(data->tryGetBool("matchmaking"));
    global.getConfigData()->setGiftBoxLogEnabled(data->tryGetBool("giftBoxLog"));
}

// Joins three parts: "story_ids" names the stories, "data" adds progress and "history" lists the
// finished ones. With ids "3" and "5", progress for "5" and 3 in the history, "5" gets its
// progress and "3" is replaced by a finished story. Without "setting" the service keeps what it
// had.
void GetInitDataBase::parseSFUnlockStroiesData(IDataObject* section)
{
    IDataObject* const setting = getMember(section, "setting");
    if (!setting)
        return;
    controllers()->getSecondFarmController()->getContext()->setUnlockLevel(setting->tryGetInt32("level", 0));

    std::vector<UnlockStoryData> stories;
    for (IDataObject* const id : DataElements(setting->getObject("story_ids")))
        stories.emplace_back().id = id->getString();
    for (const auto [id, progress] : DataMembers(section->getObject("data")))
    {
        if (!progress->isDictionary())
            continue;
        // Progress for an id that "story_ids" does not name finds no match and is dropped.
        for (UnlockStoryData& story : stories)
            if (story.id == id)
                ParseHelper::fillUnlockStoryData(story, progress);
    }
    for (IDataObject* const number : DataElements(section->getObject("history")))
    {
        // The history holds numbers while stories are keyed by text, so 3 becomes "3" before
        // comparing. Erasing before adding keeps one entry per id, even if the history repeats it.
        const std::string id = std::to_string(number->tryGetInt32());
        std::erase_if(stories, [&](const UnlockStoryData& story) { return story.id == id; });
        stories.push_back(makeFinishedStory(id));
    }
    // Stable, so stories that compare as equal keep the order in which they were gathered,
    // finished ones last.
    std::stable_sort(stories.begin(), stories.end(), greaterTaskData);
    CTaskService::instance()->onGotSFUnlockStoryData(stories);
}

void GetInitDataBase::parseExpandStoryData(IDataObject* section)
{
    if (!section || !section->isDictionary())
        return;
    // Another player may have been here before.
    ExpandStoryData& story = CTaskService::instance()->getCurrExpandStory();
    story.toNext("");
    // There is a single current story, so if the section has several members, the id of the last
    // one read stands.
    for (const auto [id, progress] : DataMembers(section))
    {
        story.id = id;
        ParseHelper::fillStoryData(story, progress);
        parseExpandStorySkipData(progress->getObject("skip_data"));
    }
}

void GetInitDataBase::parseExpandStorySkipData(IDataObject* steps)
{
    // The list holds step numbers: [0, 2] marks steps 0 and 2 and leaves the others alone.
    for (IDataObject* const step : DataElements(steps))
        CTaskService::instance()->getCurrExpandStory().skipped[step->tryGetInt32()] = true;
}

void GetInitDataBase::parseCollectHistory(IDataObject* section)
{
    // Either count is enough: {"45": 0, "46": 3} sets the flag. With both at zero or absent it
    // stays as it was.
    if (section && (section->tryGetInt32("46", 0) > 0 || section->tryGetInt32("45", 0) > 0))
        CGuideService::sharedInstance()->setHasCollectedHoney(true);
}

void GetInitDataBase::parseNotificationSettings(IDataObject* section)
{
    if (!section || !section->isDictionary())
        return;
    ConfigData& config = *GlobalData::instance()->getConfigData();
    config.setIsNeighborPushEnabled(section->tryGetBool("neighbor_setting"));
    config.setIsInformationPushEnabled(section->tryGetBool("information_setting"));
    config.setIsActivityPushEnabled(section->tryGetBool("activity_setting"));
    config.setIsSystemPushEnabled(section->tryGetBool("system_setting"));
}

void GetInitDataBase::parseLevelRewardingLevel(IDataObject* section)
{
    CLevelPreviewController* const previews = controllers()->getLevelPreviewController();
    // Cleared even when the section is missing, so levels from an earlier reply do not linger.
    previews->clearRewardingLevelVec();
    for (IDataObject* const level : DataElements(section))
        previews->addRewardingLevel(level->tryGetInt32());
}

void GetInitDataBase::parseRatingInfo(IDataObject* section)
{
    CRatingController* const rating = controllers()->getRatingController();
    // A missing section is written out as defaults, not skipped: rating off, status -1, level 0
    // and no version.
    rating->setEnabled(section && section->tryGetBool("isShowRating"));
    rating->setRatingStatus(section ? section->tryGetInt32("rateStatus", -1) : -1);
    rating->setLevelToShowRating(section ? section->tryGetInt32("nextShowLevel", 0) : 0);
    rating->setLastRatedVersion(section ? section->getString("client_version", "") : "");
}

void GetInitDataBase::parseUpdatingGift(IDataObject* section)
{
    CUpdateGiftController* const gift = controllers()->getUpdatingGiftController();
    // Off unless proved otherwise. The first matching version ends the search, and it turns the
    // gift on only with "can_be_rewarded"; without that, just the version is noted.
    gift->setEnable(false);
    for (const auto [version, state] : DataMembers(section))
    {
        if (!gift->isVersionMatch(version))
            continue;
        gift->setGiftVersion(version);
        if (state->tryGetBool("can_be_rewarded"))
        {
            gift->setGetReward(state->tryGetBool("is_rewarded"));
            gift->setEnable(true);
        }
        return;
    }
}

// An empty array leaves no tokens, whereas a missing section keeps those already held.
void GetInitDataBase::parseGearToken(IDataObject* section)
{
    GearTokenDataManager* const tokens = GearTokenDataManager::getInstance();
    // Another player may have been here before.
    if (section && section->isArray())
        tokens->clear();
    for (IDataObject* const token : DataElements(section))
        tokens->addToken(token->tryGetInt32());
}

void GetInitDataBase::parseContructionActPanel(IDataObject* section)
{
    // The mere presence of the section turns the panel on, even if it lists no events.
    GlobalData::instance()->setIsActPanelEnabled(section);
    for (const auto [id, event] : DataMembers(section))
    {
        StoreData* const item = GlobalData::instance()->getStoreData(std::atoi(id));
        // A missing time reads as 0 and fails the test below. Start 100 with end 200 passes, but
        // equal times do not, nor does an event without a frame or a known item. Refused events
        // leave the item's configuration as it was.
        const uint64_t start = event->getUInt64("start_time", 0);
        const uint64_t end = event->getUInt64("end_time", 0);
        const std::string frame = event->getString("frame_id", "");
        if (item && start != 0 && start < end && !frame.empty())
            item->setEventConfig(start, end, frame);
    }
}

void GetInitDataBase::otherInit(IDataObject* data)
{
    GlobalData::instance()->neighbourReminderPending = GlobalData::instance()->getHaveEnterNeighbour();
    // The close friends' levels limit what a neighbour can be.
    ParseHelper::parseCloseFriendConfig(data->getObject("close_friend"));
    // Without "neighbors" or, below, "lucky_wheel", the values already held are kept.
    if (IDataObject* const neighbors = data->getObject("neighbors"))
        ParseHelper::parseNeighboursData(neighbors);
    if (IDataObject* const wheel = data->getObject("lucky_wheel"))
        controllers()->getFortuneWheelController()->setUnlockShareLevel(
            wheel->tryGetInt32("share_close_friend_level", 0));
}

void GetInitDataBase::parseGiftMap(IDataObject* section)
{
    if (!section || !section->isDictionary())
        return;
    CGiftService* const gifts = CGiftService::instance();
    for (const auto [id, count] : DataMembers(section))
        gifts->addGift(id, count->tryGetInt32());
    // Comes after the loop so that it also covers the gifts just added. A missing section returns
    // earlier and skips it.
    gifts->clearNewGift(true);
}
