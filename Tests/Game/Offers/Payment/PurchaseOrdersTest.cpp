/*
 * Follows a purchase order between the publisher's SDK, the service and the game server. A
 * purchase is reported by the publisher, the service then asks the server about the order in
 * VerifyPaymentOrder, and the answered status decides whether the gems are paid out. The tests set
 * the clock and run the frames themselves, which makes the pauses between repeated questions
 * exact. The service outlives a single test, so orders are brought to an end and the uid is put
 * back before a test is left.
 */
#include "Engine/Platform/Clock.h"
#include "Game/Common/PlayerData.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Offers/Payment/VerifyPaymentOrder.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Library/Util/Base64.h"
#include "Tests/Game/Goods/Shop/Catalogue.h"
#include "Tests/Support/JavaMachine.h"

#include <algorithm>

namespace
{
/// What the publisher answers.
enum Answer
{
    Failed = 9,
    Cancelled = 10,
    Paid = 11,
    LeftPaid = 23
};

/// A player with 10 gems, who can buy 100 more.
class PurchaseOrders : public Catalogue
{
protected:
    PurchaseOrders()
    {
        StoreData& pack = add(20, "currency", "rc");
        pack.setIntValue("quantity", 100);
        pack.setFloatValue("currency", 4.99f);
        fill();
        player.setMoney(10);
        // Having bought before keeps the player from counting as one who makes a first purchase.
        controllers()->getPromotionController()->setPurchasedTimes(1);
        engine::Clock::set(now);
    }
    ~PurchaseOrders() override { engine::Clock::set(0); }

    void runFrame()
    {
        // The Java callbacks run first, so that the service can handle in the same frame what they
        // report.
        java.runWaiting();
        service.onUpdateService(0);
    }
    void pass(int seconds)
    {
        // Moves the clock, which counts in microseconds, and then runs a single frame, however
        // many seconds have passed.
        engine::Clock::set(now += seconds * int64_t(1'000'000));
        runFrame();
    }
    /// The order that the game server is asked about; "" for none.
    std::string getCheckedOrder() const
    {
        // Looks at the oldest open request only. A request of another kind gives "" as well.
        const auto* const check =
            web.requests.empty() ? nullptr : dynamic_cast<VerifyPaymentOrder*>(web.requests.front().get());
        return check ? check->getOrderId() : "";
    }
    // Two frames let the publisher's answer arrive and the question to the server go out. Returns
    // the order asked about, or "" when the purchase came to nothing before that.
    std::string buy()
    {
        service.doPurchase(20, "");
        runFrame();
        runFrame();
        return getCheckedOrder();
    }
    void answerStatus(int status) { answer(R"({"data": {"status": )" + std::to_string(status) + "}}"); }

    const JavaMachine java;
    int64_t now = 1'700'000'000'000'000;
    PlayerData& player = *GlobalData::instance()->getPlayerData();
    QMSToraviService& service = *QMSToraviService::getInstance();
};
}

TEST_F(PurchaseOrders, ArePaidOutOnceHoweverOftenThePublisherTells)
{
    const std::string order = buy();
    ASSERT_NE(order, "");
    service.addResponse(Paid, true, order);
    runFrame();
    runFrame();
    // The publisher has reported the order again, but one question about it is already under way.
    EXPECT_EQ(web.requests.size(), 1u);
    // Status -1 means not paid so far: no gems yet, and the service asks again later.
    answerStatus(-1);
    EXPECT_EQ(player.getMoney(), 10);
    pass(5);
    web.end(false);
    // The first pause was 5 seconds, the second is 10: after 9 there is still no question, and one
    // second more brings it.
    pass(9);
    EXPECT_EQ(getCheckedOrder(), "") << "the pauses grow";
    pass(1);
    answerStatus(0);
    EXPECT_EQ(player.getMoney(), 110);

    // Its repeated answer must not be taken for that of the next purchase.
    java.answer("QMSToraviSDK.doPurchase", static_cast<int>(Cancelled));
    service.doPurchase(20, "");
    service.addResponse(Paid, true, order);
    // The same order told in the other way, as one left over. It has been paid out, so neither
    // form may start a new check.
    service.addResponse(LeftPaid, true, R"({"order_id": ")" + order + R"("})");
    pass(60);
    EXPECT_EQ(getCheckedOrder(), "");
    EXPECT_EQ(player.getMoney(), 110);
}

TEST_F(PurchaseOrders, ThatArentPaidBringNothing)
{
    for (const int answer : {Failed, Cancelled})
    {
        java.answer("QMSToraviSDK.doPurchase", answer);
        EXPECT_EQ(buy(), "");
    }
    java.answer("QMSToraviSDK.doPurchase", static_cast<int>(Paid));
    int checks = 0;
    // Each round answers the open question and waits 60 seconds, longer than the pause before the
    // next. The limit of 20 ends the loop should the service not give up.
    for (std::string order = buy(); !order.empty() && checks < 20; order = getCheckedOrder())
    {
        // Takes turns between a server that says no and one that can't be reached; both count
        // towards the 10 questions after which the service stops asking.
        ++checks % 2 ? answerStatus(-1) : static_cast<void>(web.end(false));
        pass(60);
    }
    EXPECT_EQ(checks, 10);
    EXPECT_EQ(player.getMoney(), 10);

    java.fail("QMSToraviSDK.doPurchase");
    EXPECT_EQ(buy(), "");
    java.answer("QMSToraviSDK.doPurchase", static_cast<int>(Paid));
    EXPECT_NE(buy(), "") << "one that never began keeps nothing from being bought";
    // Ends this order, which would otherwise stay open in the shared service.
    answerStatus(0);
}

TEST_F(PurchaseOrders, KeepAnOfferFromBeingPaidTwice)
{
    CPromotionController& offers = *controllers()->getPromotionController();
    ShopData* const pack = shop.getShopData(20);
    const auto countOrders = [&]
    {
        // Throws away earlier notes, so that only calls made by this purchase are counted.
        java.takeNotes();
        offers.purchaseSpecialRC(pack);
        runFrame();
        runFrame();
        return std::ranges::count_if(java.takeNotes(),
                                     [](const std::string& note) { return note.find("doPurchase") != note.npos; });
    };
    EXPECT_EQ(countOrders(), 1);
    EXPECT_EQ(countOrders(), 0) << "the server hasn't said yet whether it was paid";
    answerStatus(0);
    EXPECT_EQ(player.getMoney(), 110);
    // Once the order is settled the same offer can be bought again.
    EXPECT_EQ(countOrders(), 1);
    answerStatus(0);
}

TEST_F(PurchaseOrders, LeftOverFromAnEarlierStartAreAllPaidOutToTheirBuyer)
{
    player.setUid("1001");
    const auto leave = [this](const char* order, const char* buyer)
    {
        // The buyer is known from the cargo alone, as the order was begun in an earlier run. snsid
        // is compared with the player's uid.
        const std::string cargo = std::string(R"({"snsid": ")") + buyer + R"(", "iapid": 20, "store_id": 20})";
        service.addResponse(LeftPaid, true,
                            std::string(R"({"order_id": ")") + order + R"(", "through_cargo": ")" +
                                base64_encode(reinterpret_cast<const unsigned char*>(cargo.data()),
                                              static_cast<unsigned>(cargo.size())) +
                                "\"}");
    };
    leave("one", "1001");
    leave("another player's", "1002");
    leave("two", "1001");
    runFrame();
    service.checkIssueOrder(); // The farm has opened.
    runFrame();
    // Two of the three orders belong to this player; the one for 1002 must not be asked about.
    ASSERT_EQ(web.requests.size(), 2u);
    answerStatus(0);
    answerStatus(0);
    // Two packs of 100 on top of the first 10 gems.
    EXPECT_EQ(player.getMoney(), 210);

    // While the server is away nobody knows that a purchase has failed. The next time the farm opens it goes on.
    leave("three", "1001");
    runFrame();
    service.checkIssueOrder();
    for (int checks = 0; checks < 10; ++checks)
    {
        pass(60);
        ASSERT_EQ(getCheckedOrder(), "three");
        web.end(false);
    }
    pass(60);
    // After ten lost answers the service rests, but it keeps the order: checkIssueOrder takes it
    // up again with the same id.
    EXPECT_EQ(getCheckedOrder(), "");
    service.checkIssueOrder();
    runFrame();
    ASSERT_EQ(getCheckedOrder(), "three");
    answerStatus(0);
    EXPECT_EQ(player.getMoney(), 310);
    player.setUid("");
}

TEST_F(PurchaseOrders, ArePaidOutThoughTheServerTookNoteWhileItsAnswersGotLost)
{
    ASSERT_NE(buy(), "");
    for (int checks = 0; checks < 10; ++checks)
    {
        // Lost connections alternate with a page that isn't JSON, as a login page of a network
        // would be. Neither says anything about the order, so it must not be dropped as unpaid.
        checks % 2 ? static_cast<void>(answer("<html>Log in to our Wi-Fi</html>")) : web.end(false);
        pass(60);
    }
    ASSERT_EQ(getCheckedOrder(), "");
    service.checkIssueOrder(); // The farm opens again.
    runFrame();
    // Status 1 comes for an order that the server has already noted as delivered. The gems didn't
    // reach the player then, so the game pays them out now.
    answerStatus(1);
    EXPECT_EQ(player.getMoney(), 110);
}

TEST_F(PurchaseOrders, WaitForTheirBuyerWhileAnotherPlays)
{
    player.setUid("1001");
    const std::string order = buy();
    ASSERT_NE(order, "");
    // Leaves the order open, so that it is waiting for its next question when the player changes.
    answerStatus(-1);
    player.setUid("1002");
    // Long past the next pause, so it is the other uid that holds the question back and not the
    // time.
    pass(60);
    EXPECT_EQ(getCheckedOrder(), "");
    player.setUid("1001");
    pass(1);
    ASSERT_EQ(getCheckedOrder(), order);
    answerStatus(0);
    EXPECT_EQ(player.getMoney(), 110);
    player.setUid("");
}

TEST_F(PurchaseOrders, TellThePublisherWhatIsBought)
{
    java.takeNotes();
    service.doPurchase(20, "diydiscount-20:5_1");
    const std::vector<std::string> notes = java.takeNotes();
    ASSERT_EQ(notes.size(), 1u);
    // The order's id begins with the clock in seconds, 1,700,000,000,000,000 microseconds divided
    // by a million.
    EXPECT_NE(notes[0].find(R"("iapId":20,"orderId":"1700000000-)"), std::string::npos) << notes[0];
    // The price goes out in hundredths as a whole number: 4.99 becomes 499.
    EXPECT_NE(notes[0].find(R"("price":499)"), std::string::npos) << notes[0];
    // Ends the purchase that was begun, so that it doesn't stand in the way of the next test.
    service.addResponse(Cancelled, true, "");
    runFrame();
}
