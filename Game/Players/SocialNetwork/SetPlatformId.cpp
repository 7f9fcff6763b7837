/*
 * Builds a request with the social id and the device's platform name, and credits what the server
 * pays in return. A plain text reply just counts as success or not; a reward comes in an object
 * reply.
 */
#include "Game/Players/SocialNetwork/SetPlatformId.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/GameApplication.h"

#include <string_view>

SetPlatformId::SetPlatformId(const std::string& platformId)
{
    initWithMobile();
    setRequestType("setPlatformId");
    addActionParams("setPlatformId", true);
    addEntry("platformid", platformId.c_str());
    addEntry("platform", getApp()->getDeviceContext()->getPlatformName().c_str());
}

bool SetPlatformId::process(const char* text)
{
    return text && std::string_view(text) == "success";
}

// The reward is read from index 1 of an array reply. With coins 50 and no reward_points,
// addGold(50) runs, addMoney() is skipped and the signal carries 50 and 0. A reward object with
// neither still sends the signal, with two zeros.
void SetPlatformId::process(Zentik::IDataObject* reply)
{
    Zentik::IDataObject* const reward = reply->isArray() ? reply->getArrayObject(1) : nullptr;
    if (!reward)
        return;
    const int coins = reward->tryGetInt32("coins", 0);
    const int premium = reward->tryGetInt32("reward_points", 0);
    if (coins)
        GlobalData::instance()->addGold(coins);
    if (premium)
        GlobalData::instance()->addMoney(premium);
    getApp()->getEventCenter()->sigLoginReward(coins, premium);
}
