/*
 * Feeds JSON replies to the inbox requests and checks what then stands in the message lists, in
 * the gift counts and in the requests that go out. The controller, the gift service and GlobalData
 * are shared by all tests, so the fixture clears what a test leaves there. An accepted gift first
 * waits in the controller, is then named in a request, and is credited when an answer names its
 * id. Gifts from the mine and from the system go the other way round: they are credited first and
 * taken back on a refusal.
 */
#include "Engine/Base/Array.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/PlayerData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Players/Inbox/MessageCell.h"
#include "Game/Players/Inbox/MessageData.h"
#include "Game/Players/Inbox/Requests/AcceptAllMessage.h"
#include "Game/Players/Inbox/Requests/AcceptMineRequest.h"
#include "Game/Players/Inbox/Requests/GetGiftRequests.h"
#include "Game/Players/Inbox/Requests/GetMoreGiftRequests.h"
#include "Game/Players/SendGifts/GiftData.h"
#include "Tests/Game/Session/WebService/InitData/Farm.h"
#include "Tests/Support/Scripts.h"

#include <gmock/gmock.h>

namespace
{
class InboxTest : public Farm
{
protected:
    InboxTest()
    {
        config.setPostMergeEnabled(false);
        controller.reset();
        gifts.clearGift();
    }
    ~InboxTest() override
    {
        fetch("{}");
        controller.reset();
        gifts.clearGift();
    }

    static void fetch(const std::string& reply)
    {
        GetGiftRequests request;
        read(request, reply);
    }
    /// Items, or for messages the ids.
    static std::string describe(const engine::Array& messages)
    {
        std::string text;
        for (engine::Object* const object : messages)
        {
            const auto& message = *static_cast<MessageData*>(object);
            text += (text.empty() ? "" : " ") +
                    (message.getSystemData() ? message.getSystemData()->id : message.getGiftData()->getGiftId());
        }
        return text;
    }
    /// The ids of the gifts that the oldest request accepts.
    std::string getAccepted() const
    {
        if (web.requests.empty())
            return "";
        std::string body = WebRecorder::getBody(*web.requests.front());
        std::string ids;
        const std::string name = "gift_requestids[]=";
        // A value runs up to the next '&'. For the last field find gives npos, and the huge count
        // makes substr stop at the end of the body: "gift_requestids[]=a&gift_requestids[]=b"
        // becomes "a b ".
        for (size_t at = body.find(name); at != body.npos; at = body.find(name, at + 1))
            ids += body.substr(at + name.size(), body.find('&', at) - at - name.size()) + " ";
        return ids;
    }

    CMessageController& controller = *controllers()->getMessageController();
    CGiftService& gifts = *CGiftService::instance();
    GlobalData& data = *GlobalData::instance();
};
}

TEST_F(InboxTest, ListsWhatWasSentInTheOrderOfItsKinds)
{
    config.setIsCombineMessage(false);
    fetch(
        R"({"gifts": [{"itemid": 1, "uid": "a", "request_id": "x"}, {"itemid": 2, "type": "sys_msg", "request_id": ["y"]},
            {"itemid": 2, "type": "sys_msg", "request_id": []}, {"itemid": "3", "uid": "b", "request_id": "z"}],
        "mine_data": [{"itemid": 4, "snsid": "a"}, {"itemid": 5, "snsid": "a"}],
        "garden_messages": [{"itemid": 6, "snsid": "a", "id": "g"}],
        "system_message": [{"id": "both", "is_read": true, "add_gift": true, "add_time": 5}, {"id": "late", "add_time": 9},
            {"id": "read", "is_read": 1, "add_time": 1, "type": "gift"}, {"id": "early", "add_time": 3}]})");
    // Garden message 6 comes first, then the mine data backwards (5, 4), then system gift 2 and
    // the players' gifts 1 and 3. Just one 2 is listed, since the other has an empty request_id
    // list.
    EXPECT_EQ(describe(*data.messageReqList), "6 5 4 2 1 3");
    // Unread ones come first, by add_time (3, 9), then the read ones (1, 5). Both true and 1 count
    // as read.
    EXPECT_EQ(describe(*data.messageSystemList), "early late read both");

    // Lists of different lengths belong together as far as all of them go.
    config.setIsCombineMessage(true);
    // Three uids and two request ids make two pairs, and the missing second username doesn't
    // shorten them. getGiftReqNum counts the pairs, while the list holds one message, as the
    // script below sees.
    fetch(R"({"gifts": [{"itemid": 7, "uid": ["a", "b", "c"], "request_id": ["x", "y"], "username": ["A"]}]})");
    const auto& combined = *static_cast<MessageData*>(data.messageReqList->first());
    EXPECT_THAT(combined.getRequestId(), testing::ElementsAre("x", "y"));
    EXPECT_EQ(combined.getFriendData()->count(), 2);
    EXPECT_EQ(combined.getFriendData(1)->getUid(), "b");
    EXPECT_EQ(data.getGiftReqNum(), 2);

    const Scripts scripts(*getApp()->getLuaService());
    engine::openScriptModule(scripts.stack.getState(), "Engine");
    engine::openScriptModule(scripts.stack.getState(), "Game");
    scripts.run("note(GlobalData:instance().messageReqList:count())");
    EXPECT_EQ(scripts.takeNotes(), "1;");
}

TEST_F(InboxTest, OffersMoreUntilNoneComes)
{
    fetch(R"({"noreceivedWishesNum": 3, "wishes": [{"itemid": 1, "uid": "a", "request_id": "x"}]})");
    const auto getMore = [this](const char* reply)
    {
        GetMoreWishes request;
        read(request, reply);
        return data.getWishesNum() - data.messageWishList->count();
    };
    // Three wishes were announced and two are listed now, so one is left. An empty reply brings
    // the number down to those listed, or more would be offered without end.
    EXPECT_EQ(getMore(R"({"wishes": [{"itemid": 2, "uid": "b", "request_id": "y"}]})"), 1);
    EXPECT_EQ(getMore(R"({"wishes": []})"), 0);
}

TEST_F(InboxTest, CreditsEachGiftOnceWhateverBecomesOfTheRequests)
{
    // Four waiting gifts send nothing. The fifth makes the call return true, and all five go out
    // sorted by id, not in the order of acceptance.
    for (const char* const id : {"b", "a", "d", "c"})
        EXPECT_FALSE(controller.checkToSendAcceptGiftRequests({id}, 4));
    EXPECT_TRUE(controller.checkToSendAcceptGiftRequests({"e"}, 30));
    EXPECT_EQ(getAccepted(), "a b c d e ");

    // A failed request credits nothing and forgets nothing, so the same gifts can be sent again.
    web.end(false);
    EXPECT_EQ(gifts.getGiftItemCountById(4, false), 0);
    ASSERT_TRUE(controller.sendAcceptGiftRequests()) << "they go on waiting";
    // One more is accepted before the answer comes.
    EXPECT_TRUE(controller.checkToSendAcceptGiftRequests({"f"}, 4));
    // The ids a to d bring item 4 and e brings item 30. An id that the controller doesn't know is
    // passed over.
    answer(R"({"rs": "success", "ids": ["a", "b", "c", "d", "e", "unknown"]})");
    EXPECT_EQ(gifts.getGiftItemCountById(4, false), 4);
    EXPECT_EQ(gifts.getGiftItemCountById(30, false), 1);

    // This request was made before the first answer, so it names a to e once more. The answer
    // repeats a, which has been credited already, and only f raises the count from 4 to 5.
    EXPECT_EQ(getAccepted(), "a b c d e f ");
    answer(R"({"rs": "success", "ids": ["a", "f"]})");
    EXPECT_EQ(gifts.getGiftItemCountById(4, false), 5);
    EXPECT_FALSE(controller.sendAcceptGiftRequests());
}

TEST_F(InboxTest, AcceptingAllTakesThoseAlongThatStillWait)
{
    controller.checkToSendAcceptGiftRequests({"a"}, 4);
    AcceptAllMessage refused;
    read(refused, R"({"error": "no VIP", "gifts": {"4": 9}})");
    EXPECT_EQ(gifts.getGiftItemCountById(4, false), 0);

    AcceptAllMessage accepted;
    // Gifts and mine add up to 2 + 1 = 3 of item 4. The waiting gift "a" isn't added to that, and
    // it no longer waits afterwards. A count may come as text, like "1" for item 30.
    read(accepted, R"({"gifts": {"4": 2, "30": "1", "1004": 0}, "mine": {"4": 1}})");
    EXPECT_EQ(gifts.getGiftItemCountById(4, false), 3);
    EXPECT_EQ(gifts.getGiftItemCountById(30, false), 1);
    EXPECT_FALSE(controller.sendAcceptGiftRequests());
}

TEST_F(InboxTest, WhatThePlayerGotGoesBackOnlyWhenTheServerRefusesIt)
{
    config.setPostMergeEnabled(true);
    // Only an explicit error takes a gift back, be it for this request or for the whole batch. An
    // empty, null or absent result leaves it with the player.
    const struct
    {
        const char* answer; ///< "%" stands for the request's id
        int kept;
    } cases[] = {{R"({"result_map": {"%": {}}})", 1},
                 {R"({"result_map": {"%": null}})", 1},
                 {R"({"result_map": {}})", 1},
                 {R"({"result_map": {"%": {"error": "too late"}}})", 0},
                 {R"({"errorinfo": [{"message": "no coins"}]})", 0}};
    for (const auto& [text, kept] : cases)
    {
        const auto answerWith = [&, text = std::string(text)]
        {
            // A merged post carries its requests in a queue, and a result is matched by the
            // method_id given there, so the id must be read from the post before it is answered.
            const std::string id = readBody()["data"][1]["queue"][0]["method_id"].GetString();
            const size_t place = text.find('%');
            // The captured text is const inside the lambda, so replace needs a copy of its own.
            answer(place == text.npos ? text : std::string(text).replace(place, 1, id));
        };
        gifts.clearGift();
        // The gift is there before the server answers; setGivenGift names the item that a refusal
        // must take away again.
        gifts.addGift(4, 1);
        auto* const mine = new AcceptMineRequest("a", 5, false);
        mine->setGivenGift("4");
        QMGameStateController::instance()->syncWebService(mine);
        answerWith();
        EXPECT_EQ(gifts.getGiftItemCountById(4, false), kept) << text;

        fetch(R"({"special_gift_data": [{"request_id": "present", "type": "x", "gift": {"30": 1}}]})");
        SysMsgData& present = *static_cast<MessageData*>(data.messageSystemList->first())->getSystemData();
        ASSERT_TRUE(controller.requestGetSystemGift(&present));
        CMessageController::creditSystemGift("30", 1);
        answerWith();
        EXPECT_EQ(gifts.getGiftItemCountById(30, false), kept) << text;
        EXPECT_EQ(controller.requestGetSystemGift(&present), !kept) << "what was refused can be taken again";
        // After a refusal the check above has sent another request, and each round uses the id
        // "present" again, so requests and messages are dropped here.
        clear();
        web.requests.clear();
        controller.forgetSystemMessages();
    }
}

TEST_F(InboxTest, HearsOfRequestsThatWereRefusedWithTheActionsAroundThem)
{
    struct Listener : engine::has_slots
    {
        void hear(bool, bool success) { heard += success ? "+" : "-"; }
        std::string heard;
    } window;
    getApp()->getEventCenter()->sigAcceptGiftFinished.connect(&window, &Listener::hear);
    config.setPostMergeEnabled(true);
    controller.sendAcceptGiftRequests({"a"}, 4);
    EXPECT_EQ(sent(), "MobileDataHandler.handle: receivegifts");
    answer(R"({"errorinfo": [{"message": "no coins"}]})");
    EXPECT_EQ(window.heard, "-");
    EXPECT_TRUE(controller.sendAcceptGiftRequests()) << "the gift still waits";
}

TEST_F(InboxTest, NamesTheSendersInTheirRoom)
{
    // Names are sorted and repeated ones dropped. The long name keeps 20 characters, "Maximiliane
    // of the H", and ends in " ..".
    const struct
    {
        std::vector<const char*> names;
        const char* text;
    } cases[] = {{{"Basil"}, "Basil"},
                 {{"Basil", "Basil", "Ann"}, "Ann, Basil"},
                 {{"Maximiliane of the Hills", "Ann"}, "Ann, Maximiliane of the H .."}};
    for (const auto& [names, text] : cases)
    {
        const auto message = engine::Ref<MessageData>::adopt(new MessageData(kMessageNone));
        for (const char* const name : names)
        {
            const auto sender = engine::Ref<PlayerData>::adopt(new PlayerData);
            sender->setName(name);
            message->setFriendData(sender.get());
        }
        std::string list;
        MessageCell::create(nullptr, message)->getFriendNameList(list);
        EXPECT_EQ(list, text);
    }
}
