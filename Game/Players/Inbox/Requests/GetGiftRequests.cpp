/*
 * Fetches gifts, wishes and system messages and rebuilds three inbox lists in GlobalData from the
 * answer. process empties the lists, then parseGifts fills those for gifts and wishes directly.
 * System messages come from three places in the answer, so they are first collected through stage
 * and reach their list only in sortSystemMessages, in order. The free functions turn single
 * entries into messages, and for system messages they also ask the controller what was done on
 * this device. The counts are updated last, before the request ends.
 */
#include "Game/Players/Inbox/Requests/GetGiftRequests.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Serialize/CSerializer.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Players/Inbox/Requests/MessageEntries.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/SendGifts/GiftData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cstdlib>

using Zentik::DataElements;
using Zentik::IDataObject;
using Zentik::localized;

namespace
{
/// The text at a place of one of an entry's parallel lists. Null when the list is too short.
const char* textAt(IDataObject* entry, const char* list, int index)
{
    // A missing list gives null as well. The index must not be negative, as only the upper end is
    // checked.
    IDataObject* const texts = entry->getObject(list);
    IDataObject* const text = texts && index < texts->arraySize() ? texts->getArrayObject(index) : nullptr;
    return text ? text->getString() : nullptr;
}

// A missing text and one that isn't a number both give 0.
int numberAt(IDataObject* entry, const char* list, int index)
{
    const char* const text = textAt(entry, list, index);
    return text ? std::atoi(text) : 0;
}

/// One row for all who sent the same gift. Whoever lacks a request couldn't be answered and is left out.
MessageData* readCombinedGift(IDataObject* entry)
{
    MessageData* const message = engine::autoreleased(new MessageData(kMessageGift));
    message->setGiftData(readGift(entry));
    // Place i in each list belongs to the same sender, and the length of "uid" sets the number of
    // rounds. The other lists may be shorter, since textAt checks each of them.
    for (int i = 0; i < entry->getArraySize("uid"); ++i)
    {
        const char* const uid = textAt(entry, "uid", i);
        const char* const request = textAt(entry, "request_id", i);
        if (!uid || !request)
            continue;
        const auto sender = engine::Ref<PlayerData>::adopt(new PlayerData);
        sender->setUid(uid);
        if (const char* const name = textAt(entry, "username", i))
            sender->setName(name);
        if (const char* const picture = textAt(entry, "pic", i))
            sender->setPic(picture);
        // Both avatar lists must be there, or neither value is set. If they are there but too
        // short for this sender, the values become 0.
        if (entry->hasKey("avatar_selected") && entry->hasKey("avatar_frame_selected"))
        {
            sender->setCurrentAvatar(numberAt(entry, "avatar_selected", i));
            sender->setCurrentAvatarFrame(numberAt(entry, "avatar_frame_selected", i));
        }
        // Set in the same round and after the check above, so no sender is added without a request
        // id.
        message->setRequestId(request);
        message->setFriendData(sender.get());
    }
    return message;
}

/// Null without a request that could be answered.
MessageData* readSystemGift(IDataObject* entry, TypeMessage type)
{
    // The id may be a single text or an array, of which only the first text is used.
    IDataObject* const request = entry->getObject("request_id");
    const char* const id = request && request->isArray() ? textAt(entry, "request_id", 0)
                           : request                     ? request->getString()
                                                         : nullptr;
    if (!id)
        return nullptr;
    MessageData* const message =
        engine::autoreleased(new MessageData(type, nullptr, nullptr, nullptr, readGift(entry)));
    message->setRequestId(id);
    message->setReturnCollisionObj(true);
    return message;
}

MessageData* readGardenMessage(IDataObject* entry)
{
    const std::string pot = std::to_string(entry->tryGetInt32("potid", 0));
    MessageData* const message = engine::autoreleased(
        new MessageData(kMessageGardenMessage, entry->getString("snsid", ""), nullptr, pot.c_str(), readGift(entry)));
    message->setRequestId(entry->getString("id", ""));
    message->setIsCrossReward(std::string_view(entry->getString("kind", "")) == "cross");
    // The name goes to the sender that the message already holds, which may be null; then the name
    // is dropped.
    if (PlayerData* const sender = entry->hasKey("username") ? message->getFriendData(0) : nullptr)
        sender->setName(entry->getString("username", ""));
    return message;
}

MessageData* readMineMessage(IDataObject* entry)
{
    MessageData* const message = engine::autoreleased(
        new MessageData(kMessageMineRequest, entry->getString("snsid", ""), nullptr, nullptr, readGift(entry)));
    // No request id is set: a mine message is answered by uid and invite time, as
    // AcceptMineRequest does.
    message->setInviteTime(entry->tryGetInt32("time", 0));
    return message;
}

/// A parameter is a text, or names an item of the catalogue.
std::string readParameter(IDataObject* parameter)
{
    // An empty result also serves as "no parameter" for the title in parseSystemMessages.
    if (!parameter)
        return {};
    if (!parameter->isDictionary())
        return parameter->getString();
    const std::string_view type = parameter->getString("type", "");
    if (type == "str")
        return parameter->getString("data", "");
    // Only the type "sid" looks into the catalogue: data 12 gives the name of item 12. Another
    // type, an id of 0 or less and an unknown item all give an empty text.
    const int itemId = type == "sid" ? parameter->tryGetInt32("data", 0) : 0;
    const StoreData* const item = itemId > 0 ? GlobalData::instance()->getStoreData(itemId) : nullptr;
    return item ? item->getName() : "";
}

// The number of parameters decides the lookup: none takes the text as it is, one is passed
// directly, and two or more go in an array in their given order.
std::string fill(const char* key, const std::vector<std::string>& parameters)
{
    const Zentik::CLocalizationManager& texts = *getApp()->getLocalizationManager();
    if (parameters.empty())
        return texts.getString(key);
    if (parameters.size() == 1)
        return texts.getStringWithString(key, parameters.front().c_str());
    engine::Array* const values = engine::Array::create();
    for (const std::string& parameter : parameters)
        values->addObject(engine::String::create(parameter));
    return texts.getStringWithList(key, values);
}

// A localisation key wins over the plain text. For the name "title" the key is looked up under
// "title_local_key"; if that is empty, "title" itself is returned and the parameters go unused.
std::string readText(IDataObject* entry, const char* name, const std::vector<std::string>& parameters)
{
    const std::string key = entry->getString((std::string(name) + "_local_key").c_str(), "");
    return key.empty() ? entry->getString(name, "") : fill(key.c_str(), parameters);
}

// The flag comes as a text: "1" is true, while "0", an empty text or a missing "enhance" is false.
bool isEnhanced(IDataObject* entry)
{
    IDataObject* const enhance = entry->getObject("enhance");
    return enhance && std::atoi(enhance->getString("if_true", ""));
}

// A count of -3 is stored as 0, so the item still appears in the message.
void readItems(IDataObject* items, SysMsgData& message)
{
    // A message gives, and never takes.
    for (const auto [id, count] : Zentik::DataMembers(items))
        message.items.emplace(id, std::max(0, count->tryGetInt32()));
}

CMessageController* controller()
{
    return controllers()->getMessageController();
}

/// What the server knows, and what was done since on this device.
void readState(IDataObject* entry, SysMsgData& message)
{
    // Either source is enough to set a flag. The id must be set before this, because the
    // controller is asked by id.
    message.isGet = entry->tryGetBool("add_gift") || controller()->isSystemMessageGet(message.id);
    message.isRead = entry->tryGetBool("is_read") || controller()->isSystemMessageReaded(message.id);
}

// Fixed texts replace those read from the entry. A like brings nothing to take, so it counts as
// taken from the start.
void readLike(IDataObject* entry, SysMsgData& message)
{
    message.title = localized("sys_neighbor_like_title");
    message.content = localized("sys_neighbor_like_content");
    message.isLike = true;
    message.specialFlag = 1;
    message.isGet = true;
    // The first parameter holds the uid of the one who liked; without parameters fromUid stays as
    // it was.
    if (entry->getArraySize("con_parms"))
        message.fromUid = readParameter(entry->getArrayObject("con_parms", 0));
}

// Content and title are themselves localisation keys here, so they are looked up again and replace
// the texts read before.
void readSurvey(IDataObject* entry, SysMsgData& message)
{
    message.content = localized(entry->getString("content", ""));
    message.title = localized(entry->getString("title", ""));
    message.titleLocalKey = entry->getString("title_local_key", "");
    if (IDataObject* const quiz = entry->getObject("survey_quiz"))
        message.surveyQuiz = Zentik::toJson(quiz);
}

// The parameters are read by name here, not by place. Only a sender found among the neighbours can
// be named; otherwise the text that parseSystemMessages read is kept.
void readFriendsGift(IDataObject* entry, SysMsgData& message)
{
    IDataObject* const parameters = entry->getObject("con_parms");
    const PlayerData* const sender =
        parameters ? CNeighborList::sharedNeighborList()->getNeighborByIntId(parameters->tryGetInt64("uid_from"))
                   : nullptr;
    if (!sender)
        return;
    message.content = fill(entry->getString("content_local_key", ""), {sender->getName()});
    message.fromUid = sender->getUid();
}

// Must run after readState and the common texts, as it overrides some of them. Kinds that bring
// nothing to take are marked as taken, so they fall to the last rank once they are read.
void readByType(IDataObject* entry, SysMsgData& message)
{
    if (message.type == "sys_neighbor_like")
        return readLike(entry, message);
    if (message.type != "gift" && message.type != "survey" && message.type != "buddy_gift")
    {
        message.isGet = true;
        return;
    }
    readItems(entry->getObject("items"), message);
    if (message.type == "survey")
        readSurvey(entry, message);
    else if (message.type == "buddy_gift")
        readFriendsGift(entry, message);
}

/// What a gift from a player says.
void readGiftTexts(const std::string& text, SysMsgData& message)
{
    // Likes and tree gifts show fixed texts and ignore what the sender wrote. Birthday and other
    // gifts show the sender's text and use a fixed one only when it is empty. The type and
    // userName must be set beforehand, since both are used here.
    const auto set = [&](const char* title, const std::string& content)
    {
        message.title = localized(title);
        message.content = content;
    };
    message.isLike = message.type == "sys_neighbor_like";
    if (message.isLike)
        set("sys_neighbor_like_title", localized("sys_neighbor_like_content"));
    else if (message.type == "birthday_gift")
        set("birthday_gift_title", text.empty() ? localized("birthday_gift_content") : text);
    else if (message.type == "cf_tree")
        set("message_title_friend_tree", fill("message_content_friend_tree", {message.userName}));
    else
        set("gift_panel_message_title", text.empty() ? localized("gift_panel_message") : text);
}

// The catalogue is asked with a number, so an id that isn't one is looked up as 0; an unknown item
// is no gift coin.
bool isGiftCoin(const std::string& itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(std::atoi(itemId.c_str()));
    return item && item->getType() == "giftcoin";
}
}

GetGiftRequests::GetGiftRequests()
{
    initWithMobile();
    setRequestType("getGifts");
    // The setting decides which form of list is requested. parseGifts reads the same setting to
    // choose its reader, so both places must follow it.
    addGiftActionParams(GlobalData::instance()->getConfigData()->getIsCombineMessage() ? "combined_lists" : "lists");
}

GetGiftRequests::~GetGiftRequests() = default;

void GetGiftRequests::process(IDataObject* root)
{
    GlobalData& data = *GlobalData::instance();
    // Emptied before any parsing, because the parsers only add to the lists.
    for (engine::Array* const list :
         {data.messageReqList.get(), data.messageWishList.get(), data.messageSystemList.get()})
        list->removeAll();
    // The order of these calls shapes the list. Gifts are appended, while mine and garden messages
    // go to the front: ordinary gifts g1 and g2, then mine message m, then garden message d end up
    // as d, m, g1, g2.
    parseGifts(root->getObject("gifts"), kMessageGift, data.messageReqList.get());
    parseGifts(root->getObject("mine_data"), kMessageMineRequest, data.messageReqList.get());
    parseGifts(root->getObject("garden_messages"), kMessageGardenMessage, data.messageReqList.get());
    parseGifts(root->getObject("wishes"), kMessageWish, data.messageWishList.get());

    // Three sources are collected before sorting, so that their messages are ranked together and
    // not source by source.
    m_systemMessages.clear();
    parseSystemMessages(root->getObject("system_message"));
    parseSpecialGifts(root->getObject("special_gift_data"));
    parseSurvey(root->getObject("survey"));
    sortSystemMessages(*data.messageSystemList);

    data.setGiftReqNum(data.getMessageReqCount());
    constexpr int mostWishes = 1'000'000; ///< so that all counts can be added up
    // Without this key the earlier number stays. Otherwise -5 becomes 0 and 2,000,000 becomes
    // 1,000,000.
    if (root->hasKey("noreceivedWishesNum"))
        data.setWishesNum(std::clamp(root->tryGetInt32("noreceivedWishesNum", 0), 0, mostWishes));
    // Uses the two numbers just stored and adds to the existing total: 4 gifts and 2 wishes on top
    // of 3 give 9.
    data.setMessageCount(data.getGiftReqNum() + data.getWishesNum() + data.getMessageCount());
    end(true);
}

// The event goes out whether or not the request succeeded.
void GetGiftRequests::onEnd(bool)
{
    getApp()->getEventCenter()->sigGiftRequestsDone();
}

void GetGiftRequests::parseGifts(IDataObject* gifts, TypeMessage type, engine::Array* messages)
{
    // Only entries of the gift list can be combined; wishes are read singly whatever the setting
    // says.
    const bool isCombined = type == kMessageGift && GlobalData::instance()->getConfigData()->getIsCombineMessage();
    for (IDataObject* const entry : DataElements(gifts))
    {
        // Checked before the type, so a system gift is recognised in whichever list it comes.
        // Inserting at the front reverses the order of arrival: a, then b, ends up as b, a.
        if (std::string_view(entry->getString("type", "")) == "sys_msg")
        {
            if (MessageData* const gift = readSystemGift(entry, type))
                messages->insertObject(gift, 0);
        }
        else if (type == kMessageGardenMessage)
            messages->insertObject(readGardenMessage(entry), 0);
        else if (type == kMessageMineRequest)
            messages->insertObject(readMineMessage(entry), 0);
        else
            messages->addObject(isCombined ? readCombinedGift(entry) : readSingleGift(entry, type));
    }
}

// Ownership of the data passes to the new MessageData, which is held in m_systemMessages until
// sorting.
void GetGiftRequests::stage(std::unique_ptr<SysMsgData> message)
{
    m_systemMessages.push_back(engine::Ref<MessageData>::adopt(new MessageData(message.release())));
}

void GetGiftRequests::sortSystemMessages(engine::Array& messages)
{
    // Unread messages come first, then read ones with something left to take, then the finished
    // ones.
    const auto getRank = [](const SysMsgData& message) { return !message.isRead ? 0 : !message.isGet ? 1 : 2; };
    // Within a rank the earlier addTime comes first: unread at 200, unread at 300, then read but
    // not taken at 100. The stable sort keeps equal messages in the order they were staged.
    std::stable_sort(m_systemMessages.begin(), m_systemMessages.end(),
                     [&](const auto& one, const auto& other)
                     {
                         const SysMsgData& first = *one->getSystemData();
                         const SysMsgData& second = *other->getSystemData();
                         return std::pair(getRank(first), first.addTime) < std::pair(getRank(second), second.addTime);
                     });
    for (const auto& message : m_systemMessages)
        messages.addObject(message.get());
    // Cleared only after the loop, which lends out pointers held by these references.
    m_systemMessages.clear();
}

void GetGiftRequests::parseSystemMessages(IDataObject* messages)
{
    bool hasEnhanced = false;
    for (IDataObject* const entry : DataElements(messages))
    {
        auto message = std::make_unique<SysMsgData>();
        message->id = entry->getString("id", "");
        message->isEnhance = isEnhanced(entry);
        hasEnhanced = hasEnhanced || message->isEnhance;
        if (controller()->isSystemMessageRemoved(message->id))
            continue;

        std::vector<std::string> parameters;
        for (IDataObject* const parameter : DataElements(entry->getObject("con_parms")))
            parameters.push_back(readParameter(parameter));
        // A title takes one parameter at most, so only the first is read. An empty one becomes an
        // empty list, and fill then looks the title up without parameters.
        const std::string titleParameter = readParameter(entry->getArrayObject("title_parms", 0));
        message->content = readText(entry, "content", parameters);
        message->title =
            readText(entry, "title", titleParameter.empty() ? std::vector<std::string>() : std::vector{titleParameter});
        message->addTime = entry->tryGetInt32("add_time", 0);
        // Read with 64 bits and narrowed by nearestInt instead of a plain conversion.
        message->endTime = nearestInt(entry->tryGetInt64("end_time"));
        message->isPopup = entry->tryGetBool("is_popup");
        message->uid = entry->tryGetInt32("uid", 0);
        message->type = entry->getString("type", "");
        // Relies on the id set above. readByType follows, because it needs the type and may
        // overrule isGet.
        readState(entry, *message);
        readByType(entry, *message);
        stage(std::move(message));
    }
    // Only ever raised here; an answer without such messages leaves the flag as it was.
    if (hasEnhanced)
        GlobalData::instance()->setHasUnReadSystemEnhanceMsg(true);
}

void GetGiftRequests::parseSpecialGifts(IDataObject* gifts)
{
    for (IDataObject* const entry : DataElements(gifts))
    {
        auto message = std::make_unique<SysMsgData>();
        message->id = entry->getString("request_id", "");
        // Messages removed on this device are skipped even if the server still sends them.
        if (controller()->isSystemMessageRemoved(message->id))
            continue;
        readState(entry, *message);
        message->addTime = entry->tryGetInt32("sendtime", 0);
        message->endTime = nearestInt(entry->tryGetInt64("endtime"));
        message->type = entry->getString("type", "");
        message->userName = entry->getString("username", "");
        message->specialFlag = 1;
        message->fromUid = entry->getString("uid", "");
        message->avatarFrame = entry->tryGetInt32("avatar_frame_selected", 0);
        message->avatar = entry->tryGetInt32("avatar_selected", 0);
        // Comes after type and userName are set, as both shape the texts.
        readGiftTexts(entry->getString("message", ""), *message);
        readItems(entry->getObject("gift"), *message);
        // Needs the items read just before. One gift coin among them is enough, but a tree gift is
        // not marked even if it holds one.
        message->hasGiftCoin =
            message->type != "cf_tree" && std::any_of(message->items.begin(), message->items.end(),
                                                      [](const auto& item) { return isGiftCoin(item.first); });
        stage(std::move(message));
    }
}

void GetGiftRequests::parseSurvey(IDataObject* survey)
{
    // The survey is a single dictionary and not a list, so a missing or differently shaped one
    // adds no message.
    if (!survey || !survey->isDictionary())
        return;
    auto message = std::make_unique<SysMsgData>();
    // There is no id to ask the controller about, so the read state comes from the server alone.
    message->isRead = survey->tryGetBool("is_read");
    message->type = survey->getString("type", "");
    stage(std::move(message));
}
