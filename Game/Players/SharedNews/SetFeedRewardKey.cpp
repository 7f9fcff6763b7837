/*
 * Reports a shared feed to the server and hands the server's verdict to the feed reward
 * controller. The constructor builds the whole request; process runs on the reply and needs the
 * config id kept from construction.
 */
#include "Game/Players/SharedNews/SetFeedRewardKey.h"

#include "Engine/Platform/Clock.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"
#include "Library/Util/Md5.h"

SetFeedRewardKey::SetFeedRewardKey(const std::string& triggerId, const std::string& triggerType, int configId)
    : m_configId(configId)
{
    const std::string time = std::to_string(engine::Clock::seconds());
    const std::string feed = std::to_string(configId);
    initWithMobile();
    setRequestType("setFeedRewardKey");
    addActionParams("setFeedRewardKey", true);
    addEntry("event_id", triggerId.c_str());
    addEntry("event_type", triggerType.c_str());
    addEntry("feedreward_id", feed.c_str());
    addEntry("ts", time.c_str());
    // The hash is made from the same feed and time texts that are sent above, joined in this fixed
    // order.
    addEntry("s",
             Zentik::md5Hex(GlobalData::instance()->getPlayerData()->getUid() + triggerId + FEED_SALT + feed + time)
                 .c_str());
}

void SetFeedRewardKey::process(Zentik::IDataObject* reply)
{
    // A reply without a status counts as 0, so as a failure.
    controllers()->getFeedRewardController()->onFeedAnswered(m_configId, reply->tryGetInt32("status", 0) == 1);
}
