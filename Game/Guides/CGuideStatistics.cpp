/*
 * Sends the steps of the guide to the server, one request each, with the time since the first.
 * Both overloads of trackEvent end in send and differ in the category and in whether a tag goes
 * along. While the configuration turns this tracking off, nothing is sent and the clock does not
 * start.
 */
#include "Game/Guides/CGuideStatistics.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/Delegate/ClientInfoRequest.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"

#include <string>

void CGuideStatistics::trackEvent(const char* action, bool hasSkip, bool skip)
{
    send("op_anim_log", action, nullptr, hasSkip, skip);
}

void CGuideStatistics::trackEvent(const char* action, const char* tag, bool hasSkip, bool skip)
{
    // An empty tag still sends the field, whereas null, as in the other overload, leaves it out.
    send("op_abtest", action, tag ? tag : "", hasSkip, skip);
}

void CGuideStatistics::send(const char* category, const char* action, const char* tag, bool hasSkip, bool skip)
{
    constexpr uint8_t priority = 1;
    if (!GlobalData::instance()->getConfigData()->getNewPlayerGuideTrackEnabled())
        return;
    const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
    // 0 means no event yet. The first one reports a time of 0, and one 12 seconds later
    // "12.000000", as to_string writes a double with six decimals.
    if (m_trackStartTime == 0)
        m_trackStartTime = now;

    engine::Dictionary* const info = engine::Dictionary::create();
    const auto add = [info](const char* key, const std::string& value)
    { info->setObject(engine::String::create(value), key); };
    add("action", action);
    add("time", std::to_string(static_cast<double>(now - m_trackStartTime)));
    if (tag)
        add("tag", tag);
    if (hasSkip)
        add("skip", skip ? "1" : "0");
    auto* const request = new ClientInfoRequest("clientInfoTrack", category, info);
    request->setPriority(priority);
    getApp()->getWebServiceProxy()->send(request);
}
