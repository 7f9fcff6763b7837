/*
 * Builds the wheel's web requests and passes their replies on. Each constructor fills in its
 * action and parameters through prepare, so a request is complete once constructed. Replies about
 * shares go to functions in the Lua script, while a refreshed wheel goes to the lucky_wheel
 * feature.
 */
#include "Game/Daily/FortuneWheel/FortuneWheelRequests.h"

#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Session/Application/GameApplication.h"

#include <initializer_list>
#include <utility>

namespace
{
constexpr const char* script = "lucky_wheel/controller.lua";

// The names and values go into the request as given, numbers included as text, so the callers'
// spelling is what is sent.
void prepare(CWebService& request, const char* action,
             std::initializer_list<std::pair<const char*, std::string>> parameters = {})
{
    request.initWithMobile();
    request.setRequestType(action);
    request.addActionParams(action, true);
    for (const auto& [name, value] : parameters)
        request.addEntry(name, value.c_str());
}

// Without data the script isn't called and the result is false. The type name beside the pointer
// tells the script helper what it receives.
bool handToScript(const char* function, Zentik::IDataObject* data)
{
    return data && CLuaHelper::executeGlobalFunction(script, function, {{data, "IDataObject"}});
}

/// Scripts show what is shared already, and only learn what has failed.
void tellFailure(Zentik::IDataObject* reply)
{
    // A missing error entry reads as an empty string and counts as success, so the script hears
    // nothing.
    if (reply && reply->isDictionary() && *reply->getString("error", ""))
        parseShareWheelData(reply);
}
}

bool parseShareWheelData(Zentik::IDataObject* data)
{
    return handToScript("parse_share_data", data);
}

// A new wheel

RequestRefreshWheel::RequestRefreshWheel()
{
    prepare(*this, "refreshLuckyWheel");
}

// A reply that isn't a dictionary is dropped, as is one that comes without the feature, and the
// wheel stays as it was.
void RequestRefreshWheel::process(Zentik::IDataObject* root)
{
    Zentik::CFeature* const feature = getApp()->getFeatureManager()->getFeature("lucky_wheel");
    if (!root || !root->isDictionary() || !feature)
        return;
    // The feature parses what it was last given, so the data must be set first.
    feature->setParsingData(root);
    feature->parsing();
}

// Rewards that close friends share

RequestLuckyWheelShare::RequestLuckyWheelShare(const std::string& uid, const std::string& cost,
                                               const std::string& rewardKey, const std::string& shareIndex)
{
    prepare(*this, "luckyWheelShare",
            {{"snsid", uid}, {"cost", cost}, {"reward_key", rewardKey}, {"share_index", shareIndex}});
}

void RequestLuckyWheelShare::process(Zentik::IDataObject* root)
{
    tellFailure(root);
}

RequestLuckyWheelRemoveShare::RequestLuckyWheelRemoveShare(const std::string& uid, const std::string& shareIndex)
{
    prepare(*this, "luckyWheelRemoveShare", {{"snsid", uid}, {"share_index", shareIndex}});
}

void RequestLuckyWheelRemoveShare::process(Zentik::IDataObject* root)
{
    tellFailure(root);
}

RequestLuckyWheelBuyShare::RequestLuckyWheelBuyShare(const std::string& uid, const std::string& neighborUid,
                                                     const std::string& shareIndex)
{
    prepare(*this, "luckyWheelBuyShare",
            {{"snsid", uid}, {"neighbor_snsid", neighborUid}, {"share_index", shareIndex}});
}

// Unlike the other share actions, success matters here too, so each dictionary goes to the script,
// with or without an error. The function is found by its name, whose spelling must match the
// script.
void RequestLuckyWheelBuyShare::process(Zentik::IDataObject* root)
{
    if (root && root->isDictionary())
        handToScript("buyLuckyWheelShareReponsed", root);
}

RequestLuckyWheelGetShareReward::RequestLuckyWheelGetShareReward(const std::string& uid, const std::string& shareIndex)
{
    prepare(*this, "luckyWheelGetShareReward", {{"snsid", uid}, {"share_index", shareIndex}});
}

void RequestLuckyWheelGetShareReward::process(Zentik::IDataObject* root)
{
    tellFailure(root);
}

RequestLuckyWheelShareData::RequestLuckyWheelShareData(const std::string& uid)
{
    // The id goes out as neighbour_snsid here, not as snsid like in the other share requests.
    prepare(*this, "luckyWheelOpenShare", {{"neighbour_snsid", uid}});
}

// The reply is the list of shares itself, so it is parsed without looking for an error first.
void RequestLuckyWheelShareData::process(Zentik::IDataObject* root)
{
    if (root && root->isDictionary())
        parseShareWheelData(root);
}
