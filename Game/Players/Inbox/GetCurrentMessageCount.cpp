/*
 * Asks the server for the player's message counts and spreads the reply over the game. The
 * constructor sends the highest received count so far and the configuration versions, and process
 * reads the answer. Counts go to GlobalData first, then a signal tells listeners to read them.
 * After that the optional parts of the reply are handed on: configuration, farm status, market,
 * contest, cruises and family messages. A player change sets the stored counts back to zero.
 */
#include "Game/Players/Inbox/GetCurrentMessageCount.h"

#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Serialize/CSerializer.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/OuterMap/CruisersUtil.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Players/Inbox/MessageLayer.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/WebService/Configuration/CConfigDiff.h"
#include "Game/Session/WebService/Configuration/GetVersionData.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/CErrorHandler.h"
#include "Library/Debugging/LogTypes.h"

#include <algorithm>
#include <string>

using Zentik::DataElements;
using Zentik::IDataObject;

namespace
{
int readCount(IDataObject* reply, const char* key)
{
    // Negative numbers become 0 and 5,000,000 becomes 1,000,000. The nine counts added up in
    // countMessages thus stay within 9,000,000, far below an int's limit.
    constexpr int most = 1'000'000; ///< so that all counts can be added up
    return std::clamp(reply->tryGetInt32(key, 0), 0, most);
}

/// The greetings are shown elsewhere, except on the third farm.
int countSystemMessages(IDataObject* reply)
{
    const int messages = readCount(reply, "system_message");
    if (currentScene() == SceneTypeThirdFarm)
        return messages;
    IDataObject* const byType = reply->getObject("system_message_count_by_type");
    // With 5 messages, 2 of them greetings, 3 are counted. The lower bound covers a reply that
    // names more greetings than messages.
    return std::max(0, messages - (byType ? readCount(byType, "greet") : 0));
}

void countMessages(IDataObject* reply)
{
    GlobalData& global = *GlobalData::instance();
    // An absent key counts as 0 in the total but leaves the stored number alone, so a partial
    // reply doesn't wipe it.
    const auto count = [&](const char* key, void (GlobalData::*set)(int) = nullptr)
    {
        const int number = readCount(reply, key);
        if (set && reply->hasKey(key))
            (global.*set)(number);
        return number;
    };
    // Scripts know each of the first two by the other's name.
    const int invites = count("neighborInvitesNum", &GlobalData::setSpecialNum) +
                        count("specialInvitesNum", &GlobalData::setNeighbourInviteNum) +
                        count("familyInvitesNum", &GlobalData::setFamilyInviteNum);
    const int requests = count("mine_count") + count("garden_message_num") + count("specialGiftNum");
    const int gifts = count("giftsNum");
    const int wishes = count("wishesNum", &GlobalData::setWishesNum);
    const int systemMessages = countSystemMessages(reply);

    // An open inbox has listed some of them elsewhere, and counts for itself.
    if (!MessageLayer::getSavedMessageLayer())
        global.setGiftReqNum(requests + gifts);
    global.setUnreadMesgCount(systemMessages);
    const int total = invites + requests + gifts + wishes + systemMessages;
    global.setMessageCount(total);
    // A total of zero is stored like any other, but the script isn't called for it.
    if (total > 0)
        CLuaHelper::executeGlobalFunction("vavuzu/controller.lua", "vavuzU_OnRecieveNewMsg", {total});
}

/// Each message counts as unread once.
void noteEnhancedMessages(IDataObject* messages)
{
    GlobalData* const global = GlobalData::instance();
    // An empty or absent list clears the flag. A list of messages that are all known already
    // leaves it as it was.
    if (!messages || messages->arraySize() == 0)
        global->setHasUnReadSystemEnhanceMsg(false);
    for (IDataObject* const message : DataElements(messages))
    {
        // Message "42" is remembered as "msg_42" in the stored data, and that entry keeps later
        // replies from raising the flag for it.
        const std::string key = std::string("msg_") + message->getString();
        if (ServerStoredData::instance()->getBoolForKey(key.c_str(), false))
            continue;
        global->setHasUnReadSystemEnhanceMsg(true);
        ServerStoredData::instance()->setBoolForKey(key.c_str(), true);
    }
}

/// Offers a reload, but not with every reply.
void reportNewConfiguration()
{
    GlobalData& global = *GlobalData::instance();
    const double now = QMGameStateController::getServerTime();
    // Taken before a time is stored below, because the test after it needs to know how things
    // stood on entry.
    const bool isFirst = global.getNextConfigAlertTs() == 0;
    if (isFirst)
        global.setLastConfigAlertTs(static_cast<int>(now));
    // The first time passes without waiting. Later, with the next alert at 1000, a reply at 900 is
    // ignored and one at 1000 is reported.
    if (!global.getReloadWhileConfigUpdate() || (!isFirst && now < global.getNextConfigAlertTs()))
        return;
    // The news travels as an error of the user category, so the error handler is what presents it.
    Zentik::CError error;
    error.set(LogCategory::User, ErrorCode::ConfigurationUpdated, nullptr);
    getApp()->getErrorHandler()->onError(&error);
}

void checkConfiguration(IDataObject* update)
{
    if (!update || !GlobalData::instance()->getConfigData()->getEnablePollingUpdate())
        return;
    // A difference in the configuration versions ends the check here; the version data is
    // processed only when there is none.
    if (CConfigDiff::checkConfigUpdate(update->getObject("config_version")))
        return reportNewConfiguration();
    GetVersionData(false).process(update);
}

void handToScript(IDataObject* document, const char* script, const char* function)
{
    // The script gets the document as JSON text, unlike the calls that pass the data object
    // itself.
    if (document)
        CLuaHelper::executeGlobalFunction(script, function, {Zentik::toJson(document)});
}

void showFarmContest(IDataObject* status)
{
    if (!status)
        return;
    Zentik::CFeature* const contest = getApp()->getFeatureManager()->getFeature("farm_contest");
    // Being open takes an enabled feature and a player at its unlock level or above. The script is
    // told in either case.
    const bool isOpen = contest && contest->getEnabled() &&
                        GlobalData::instance()->getPlayerData()->getLevel() >= contest->getUnlcoklevel();
    // Has to come first: the function below is called by its global name alone, without naming its
    // script.
    getApp()->getLuaService()->requireScript("farm_contest/launcher.lua");
    CLuaHelper::executeGlobalFunction("parseFCHudStatusData", {{status, "IDataObject"}, isOpen});
}

// Needed because countMessages skips absent keys: without the zeros, the previous player's numbers
// could stay for the next one. The message states are forgotten along with them.
const OnPlayerChange forgetMessages(
    []
    {
        GlobalData& global = *GlobalData::instance();
        for (const auto set : {&GlobalData::setMessageCount, &GlobalData::setGiftReqNum, &GlobalData::setWishesNum,
                               &GlobalData::setSpecialNum, &GlobalData::setNeighbourInviteNum,
                               &GlobalData::setFamilyInviteNum, &GlobalData::setUnreadMesgCount})
            (global.*set)(0);
        global.setHasUnReadSystemEnhanceMsg(false);
        controllers()->getMessageController()->forgetSystemMessages();
    });
}

GetCurrentMessageCount::GetCurrentMessageCount()
{
    initWithMobile();
    setRequestType("getMessageCount");
    addActionParams("getRequestNum", true);
    addEntry("open", "1");
    addEntry("type", "neighbor");
    addEntry("version", getApp()->getAppContext()->getAppVersion().c_str());
    addEntry("receivedcount", std::to_string(s_nReceivedCount).c_str());
    // These versions belong with the "config_version" that checkConfiguration looks for in the
    // reply.
    CConfigDiff::addConifgVersionParams(this, false);
    setRetryCount(0);
}

void GetCurrentMessageCount::process(IDataObject* reply)
{
    // The larger value wins, so a reply that arrives late with a smaller count can't set it back.
    s_nReceivedCount = std::max(s_nReceivedCount, reply->tryGetInt32("receivedcount", 0));
    countMessages(reply);
    if (IDataObject* const gardens = reply->getObject("garden_data"))
        CLuaHelper::executeGlobalFunction("parseGardenPositions", {{gardens, "IDataObject"}});
    noteEnhancedMessages(reply->getObject("enhance_message"));
    // Sent after the counts and the unread flag are stored, so that listeners find the new values.
    getApp()->getEventCenter()->sigMessageCountUpdated();

    checkConfiguration(reply->getObject("update_conf"));
    setFarmStatusData(reply->getObject("farmstatus"));
    handToScript(reply->getObject("market_status"), "market/controller.lua", "Market_parseStatus");
    showFarmContest(reply->getObject("farm_beauty"));
    if (IDataObject* const cruises = reply->getObject("cruises_sync"))
        CruisersUtil::syncSelfCruisers(Zentik::toJson(cruises).c_str());
    handToScript(reply->getObject("studio_message"), "family/controller.lua", "family_syncMessages");
}

void GetCurrentMessageCount::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    // A request without an error object gets category 0. Only user and network errors are passed
    // to the base class; others end here quietly.
    const int category = request->hasError() ? request->getError()->getCategory() : 0;
    if (category == LogCategory::User || category == LogCategory::Network)
        CWebService::onWebRequestFailed(request);
}

void GetCurrentMessageCount::setFarmStatusData(IDataObject* status)
{
    Zentik::CFeature* const feature = getApp()->getFeatureManager()->getFeature("farmstatus");
    if (!status || !feature)
        return;
    // The data must be set before parsing is started, as parsing takes no argument.
    feature->setParsingData(status);
    feature->parsing();
}
