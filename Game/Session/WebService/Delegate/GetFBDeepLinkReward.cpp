#include "Game/Session/WebService/Delegate/GetFBDeepLinkReward.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Daily/GiftCodes/GiftPackageLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Session/Application/CDeepLinkHandler.h"

#include <string_view>

namespace
{
void showGiftCodes()
{
    constexpr int tag = 20170516;
    GiftPackageLayer* const panel = GameScene::hasInstance() ? GiftPackageLayer::create() : nullptr;
    if (!panel)
        return;
    panel->setInNodeQueue(true);
    CDeepLinkHandler::showPanel(panel, tag);
}
}

GetFBDeepLinkReward::GetFBDeepLinkReward(const char* identifier)
{
    initWithMobile();
    setRequestType("getDeepLinkReward");
    addActionParams("getDeepLinkReward", true);
    addEntry("fb_reward", identifier);
}

void GetFBDeepLinkReward::process(Zentik::IDataObject* root)
{
    Zentik::IDataObject* const data = root->getObject("data");
    if (!data || !data->isDictionary())
        return;
    constexpr int systemMessages = 3;
    constexpr int inboxTag = 20170515;
    const std::string_view answer = data->getString("pop", "");
    if (answer == "system_message")
        CDeepLinkHandler::showInbox(systemMessages, inboxTag);
    else if (answer == "gift_code")
        showGiftCodes();
    else if (answer == "gift_box")
        for (const auto [id, count] : Zentik::DataMembers(data->getObject("reward")))
            CGiftService::instance()->addGift(id, count->tryGetInt32(), false, "get_deeplink_reward");
}
