/*
 * Asks the server for the balloon's reward and stores the answer in the balloon context that the
 * controller shares. The constructor fills in the request; process checks the reply step by step
 * and, when type and number are usable, has the controller add the reward. A bad reply is logged
 * and ends the processing there.
 */
#include "Game/Offers/Balloon/RequestRCBalloonReward.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Offers/Balloon/RCBalloonController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/Logging.h"

namespace
{
RCBalloonContext& balloon()
{
    return *controllers()->getRCBalloonController()->getRCBalloonContext();
}

void log(const char* line)
{
    getApp()->getDefaultLogger()->writeLog(Zentik::LogError, LogCategory::RcBalloon, line);
}
}

RequestRCBalloonReward::RequestRCBalloonReward()
{
    initWithMobile();
    setRequestType("rc_balloon_reward");
    addActionParams("rc_balloon_reward", true);
    // The id may be null, so it is tested before its text is taken.
    const engine::String* const activity = balloon().getActivityId();
    addEntry("activity_id", activity ? activity->c_str() : "");
}

void RequestRCBalloonReward::process(Zentik::IDataObject* root)
{
    if (!root || !root->isDictionary())
        return log("parseRCBalloonReward: RCBalloon reward response wrong");
    Zentik::IDataObject* const type = root->getObject("item_type");
    if (!type)
        return log("parseRCBalloonReward: reward type null");
    // The type may come as text or as a number; 5 and "5" both end up as the text "5".
    const std::string name = type->isString() ? type->getString() : std::to_string(type->tryGetInt32());
    balloon().setRewardTypeStr(engine::String::create(name));
    // The default 0 makes a missing number fail the same test as a number below 1.
    const int count = root->tryGetInt32("num", 0);
    if (count < 1)
        return log("parseRCBalloonReward: reward num wrong");
    balloon().setRewardNum(count);
    // Takes no arguments, so type and number have to be in the context before this call.
    balloon().parseRewardType();
    // The server has marked it as taken, whatever becomes of the panel.
    controllers()->getRCBalloonController()->RCBalloonAddReward();
}
