/*
 * Sends the key of an opened feed with a time and a hash, and passes the status that comes back to
 * the controller, together with the key.
 */
#include "Game/Players/SharedNews/GetFeedRewardByKey.h"

#include "Engine/Platform/Clock.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"
#include "Library/Util/Md5.h"

GetFeedRewardByKey::GetFeedRewardByKey(const std::string& key) : m_key(key)
{
    // Taken once, because "ts" and the hash must carry the same time.
    const std::string time = std::to_string(engine::Clock::seconds());
    initWithMobile();
    setRequestType("getFeedRewardByKey");
    addActionParams("getFeedRewardByKey", true);
    addEntry("feedreward_uniq_id", key.c_str());
    addEntry("ts", time.c_str());
    addEntry("s", Zentik::md5Hex(GlobalData::instance()->getPlayerData()->getUid() + FEED_SALT + key + time).c_str());
}

void GetFeedRewardByKey::process(Zentik::IDataObject* reply)
{
    // A reply without a status counts as 0, kFeedRewardReceiverRanOut, so nothing is paid.
    const auto status = static_cast<kFeedRewardRecieverRewardStatus>(reply->tryGetInt32("status", 0));
    controllers()->getFeedRewardController()->gotReceiverFeedReward(m_key, status);
}
