/*
 * Sends a gift code to the server and acts on the answer. The constructor assembles the request;
 * process copies the answer into the controller's context, credits the rewards if the code was
 * accepted, and then raises a signal for the keypad. The context must be complete before the
 * signal, because the listeners read their numbers and rewards from it.
 */
#include "Game/Daily/GiftCodes/RequestGiftPackage.h"

#include "Engine/Base/Values.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Daily/GiftCodes/GiftPackageController.h"
#include "Game/Daily/GiftCodes/GiftPackageLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/LocalTimeZone.h"
#include "Game/Session/WebService/RequestToken.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Debugging/Logging.h"

namespace
{
void tell(const std::string& key)
{
    // An open keypad reacts to this at once, inside the call, and may already have closed itself
    // when the next line runs.
    getApp()->getEventCenter()->sigGiftPackageRequested(key);
    GiftPackageLayer::removeLoading(); // The panel may have gone meanwhile.
}
}

RequestGiftPackage::RequestGiftPackage(const std::string& code)
{
    initWithMobile();
    setRequestType("bonusid");
    addActionParams("bonusid", true);
    addEntry("time_zone_offset", std::to_string(LocalTimeZone::read(true).offset).c_str());
    addEntry("code", code.c_str());
    // The token is made from the player's id directly followed by the code: id "42" and code
    // "123456789012345" give "42123456789012345". It must use the same code as the entry above.
    addEntry("token", requestToken(GlobalData::instance()->getPlayerData()->getUid() + code).c_str());
}

void RequestGiftPackage::process(Zentik::IDataObject* root)
{
    if (!root || !root->isDictionary())
    {
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::Gift,
                                                     "RequestGiftPackage: response wrong");
        return tell("");
    }
    GiftPackageContext& answer = *controllers()->getGiftPackageController()->getContext();
    // Clears what an earlier answer left, so its rewards cannot be credited again with this one.
    // An answer without a usable key leaves the context empty.
    answer.clear();
    Zentik::IDataObject* const key = root->getObject("key");
    if (!key || !key->isString())
        return tell("");
    answer.setResponseKey(engine::String::create(key->getString()));
    if (Zentik::IDataObject* const name = root->getObject("name"); name && name->isString())
        answer.setName(name->getString());
    answer.setMaxExchangeTime(root->tryGetInt32("num", 0));
    answer.setDeadLine(root->tryGetInt32("time", 0));
    // The names of the members are the rewards and their values the amounts: a member "1204" with
    // value 3 adds three of 1204.
    for (const auto [word, amount] : Zentik::DataMembers(root->getObject("reward")))
        answer.addReward(word, amount->tryGetInt32());
    // Kept as a string of its own, so the comparison and the signal do not depend on the context
    // staying unchanged.
    const std::string result = answer.getResponseKey()->text();
    const bool isAccepted = GiftPackageLayer::isAccepted(result);
    // The code is used up, so what it brought is the player's, whatever becomes of the panels and the game.
    if (isAccepted)
        controllers()->getGiftPackageController()->addUserReward();
    tell(result);
    GameScene* const farm = GameScene::sharedInstance();
    // An open keypad has shown the reward panel during the signal. This covers the case where it
    // was closed in the meantime, and the check keeps a second panel from opening.
    if (isAccepted && !farm->hasLayer("GiftPackageRewardLayer"))
        farm->showGiftPackageRewardLayer();
}

void RequestGiftPackage::processError()
{
    // Raises no signal, so an open keypad just loses the overlay and keeps its digits for another
    // try.
    GiftPackageLayer::removeLoading();
}
