/*
 * Fetches the feed configs from the server and puts them in place of those the controller holds.
 * process() finds the dictionary of feeds in the reply, and readConfig() checks an item before
 * filling in a config from it. An item that fails is left out, and the others still count.
 */
#include "Game/Players/SharedNews/GetFeedRewardData.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"

using Zentik::DataElements;

namespace
{
std::vector<std::string> readTexts(Zentik::IDataObject* list)
{
    std::vector<std::string> texts;
    // Empty texts are dropped because one entry is enough to make an include list count: [""]
    // would otherwise shut out every real id instead of admitting all.
    for (Zentik::IDataObject* const element : DataElements(list))
        if (const std::string text = element->getString(); !text.empty())
            texts.push_back(text);
    return texts;
}

/// One that pays nothing doesn't count.
bool readReward(Zentik::IDataObject* reward, FeedRewardReward& out)
{
    if (!reward || !reward->isDictionary())
        return false;
    out = {reward->getString("store_id", ""), reward->tryGetInt32("quantity", 0)};
    // A missing quantity reads as 0 and fails here as well.
    return out.quantity > 0;
}

/// False when anything is missing.
bool readConfig(Zentik::IDataObject* item, CFeedRewardConfig& config)
{
    Zentik::IDataObject* const pictures = item->getObject("img_urls");
    Zentik::IDataObject* const triggers = item->getObject("triggers");
    FeedRewardReward sender;
    FeedRewardReward receiver;
    const int collected = item->tryGetInt32("collect_amount", 0);
    // Everything required is checked before config is touched. Both sides must be paid and
    // collect_amount must be above 0. An empty list of triggers passes, but such a feed never
    // matches an event.
    if (!item->hasKey("id") || !pictures || !pictures->isArray() || !triggers || !triggers->isArray() ||
        !readReward(item->getObject("sender_reward"), sender) ||
        !readReward(item->getObject("receiver_reward"), receiver) || collected <= 0)
        return false;

    config.setId(item->tryGetInt32("id", 0));
    config.setShareDesc(item->getString("description", ""));
    for (Zentik::IDataObject* const picture : DataElements(pictures))
        if (picture->isString())
            config.addFeedImgUrl(picture->getString());
    config.setSenderReward(sender.storeId, sender.quantity);
    config.setReceiverReward(receiver.storeId, receiver.quantity);
    config.setCollectAmount(collected);
    config.setTrackingEvent(item->getString("tracking_event", ""));
    // A trigger without a type is skipped and doesn't fail the feed. Missing id lists are no
    // reason to skip it.
    for (Zentik::IDataObject* const trigger : DataElements(triggers))
        if (trigger->isDictionary() && trigger->hasKey("type"))
            config.addTrigger(trigger->getString("type", ""), readTexts(trigger->getObject("exclude_ids")),
                              readTexts(trigger->getObject("include_ids")));
    return true;
}
}

GetFeedRewardData::GetFeedRewardData()
{
    initWithMobileGateway("MobileDataHandler.getConfig", "get_config", "get");
    setRequestType("getFeedRewardData");
    addDataParam("config_name", "feedreward");
}

void GetFeedRewardData::process(Zentik::IDataObject* root)
{
    Zentik::IDataObject* const items = Zentik::getMember(Zentik::getMember(root, "data"), "data_config");
    // Returns before the clearing below, so a reply of the wrong shape leaves the old configs in
    // use.
    if (!items || !items->isDictionary())
        return;
    controllers()->getFeedRewardController()->clearFeedRewardConfigs();
    // The member's name isn't used; the number of a feed comes from the "id" inside the item.
    for (const auto [id, item] : Zentik::DataMembers(items))
        parseFeedRewardConfig(item);
}

void GetFeedRewardData::parseFeedRewardConfig(Zentik::IDataObject* item)
{
    CFeedRewardConfig config;
    if (item->isDictionary() && readConfig(item, config))
        controllers()->getFeedRewardController()->addFeedRewardConfig(config);
}
