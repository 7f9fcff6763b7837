#include "Engine/Platform/Java.h"
#include "Engine/Scene/Director.h"
#include "Game/Common/PlayerData.h"
#include "Game/Offers/Payment/CAmazonInAppHandler.h"
#include "Game/Offers/Payment/CGoogleInAppHandler.h"
#include "Game/Offers/Payment/CHuaweiInAppHandler.h"
#include "Game/Offers/Payment/CPaymentService.h"
#include "Game/Offers/Payment/StorePurchase.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Library/Util/Base64.h"
#include "Tests/Game/Goods/Shop/Catalogue.h"
#include "Tests/Support/JavaMachine.h"

namespace
{
/// A player with 10 gems and some packs, and one store that sells them.
class Stores : public Catalogue
{
protected:
    Stores()
    {
        for (const int id : {200, 20, 21})
        {
            StoreData& pack = add(id, "currency", id == 21 ? "coins" : "rc");
            pack.setIntValue("quantity", 100);
            pack.setStringValue("amazon_product_id", ("sku" + std::to_string(id)).c_str());
            pack.setStringValue("huawei_global_product_id", "hw20");
        }
        fill();
        player.setUid("1001");
        player.setMoney(10);
        controllers()->getPromotionController()->setPurchasedTimes(1);
    }
    ~Stores() override { CPaymentService::instance()->setPayment(nullptr); }

    template <class Store> void sellThrough()
    {
        const auto store = engine::Ref<Store>::adopt(new Store);
        store->init();
        CPaymentService::instance()->setPayment(store);
    }
    void buy(int id)
    {
        CPaymentService::instance()->doPurchase(GlobalData::instance()->getStoreData(id), nullptr);
        pass();
    }
    void pass()
    {
        for (int i = 0; i < 6; ++i)
        {
            runFrame(1);
            java.runWaiting();
        }
        std::erase_if(web.requests, [](const auto& request) { return isSave(*request); });
    }
    static bool isSave(const Zentik::CWebRequestBase& request)
    {
        return std::string_view(request.getRequestType()) == "saveState";
    }
    ShopData& getPack(int id) { return *shop.getShopData(id); }

    const JavaMachine java;
    PlayerData& player = *GlobalData::instance()->getPlayerData();
};
}

TEST_F(Stores, PayOutWhatThePlayerBoughtOnce)
{
    const auto answerAgain = [](const char* type, const std::string& payload, const char* order)
    { engine::java::run(type, "CAwardCurrencyToUser", "20", 1, true, order, "", payload); };
    const char* const google = "com/zentik/meadowrun/googleInapp/GoogleIabHelper";

    sellThrough<CGoogleInAppHandler>();
    buy(20);
    EXPECT_EQ(player.getMoney(), 110);
    const auto pay = [](const char* player)
    {
        const std::string text = std::string(R"({"client_productInStoreId":"20","snsid":")") + player + "\"}";
        return base64_encode(reinterpret_cast<const unsigned char*>(text.data()), static_cast<unsigned>(text.size()));
    };
    for (const char* const order : {"G1", "G2", "G1"})
        answerAgain(google, pay("1001"), order);
    answerAgain(google, pay("1002"), "G3");
    answerAgain(google, "damaged", "G4");
    answerAgain("com/zentik/meadowrun/huaweiInapp/HuaweiPayment", pay("1001"), "G5");
    pass();
    EXPECT_EQ(player.getMoney(), 310) << "two new orders; the others are repeated, another player's or another store's";

    java.answer("GoogleIabHelper.purchaseWithId", static_cast<int>(IAPStatusCancelled));
    buy(20);
    EXPECT_EQ(player.getMoney(), 310);

    sellThrough<CHuaweiInAppHandler>();
    buy(20);
    EXPECT_EQ(player.getMoney(), 410);
}

TEST_F(Stores, LetTheServerCheckAmazonsReceipts)
{
    sellThrough<CAmazonInAppHandler>();
    buy(20);
    ASSERT_EQ(web.requests.size(), 1u);
    const std::string body = WebRecorder::getBody(*web.requests.front());
    for (const char* const part : {"product_id=sku20", "vcurrency_key=rc", "amazoniap_version=2", "&through_cargo="})
        EXPECT_NE(body.find(part), std::string::npos) << body;
    EXPECT_EQ(player.getMoney(), 10);
    buy(20);
    EXPECT_EQ(web.requests.size(), 1u) << "one at a time";
    answer(R"({"status": false})");
    EXPECT_EQ(player.getMoney(), 10);

    buy(20);
    ASSERT_EQ(web.requests.size(), 1u) << "a failed one doesn't stand in the way";
    java.takeNotes();
    answer(R"({"status": true})");
    EXPECT_EQ(player.getMoney(), 110);
    EXPECT_NE(java.takeNotes().at(0).find("recordPurchaseHistory"), std::string::npos) << "the store may forget it";

    for (int time = 0; time < 2; ++time)
    {
        engine::java::run("com/zentik/meadowrun/amazoniap/AmzIapManager", "CAwardCurrencyToUser", "sku20", true, "user",
                          "receipt");
        pass();
        answer(R"({"status": true})");
    }
    EXPECT_EQ(player.getMoney(), 210) << "the store didn't hear that it may forget the receipt";
}

TEST_F(Stores, WriteTheirPricesIntoThePacks)
{
    const struct
    {
        const char* text;
        float amount;
        const char* symbol;
    } prices[] = {{"€1,99", 1.99f, "€"},
                  {"1,99 €", 1.99f, "€"},
                  {"US$0.99", 0.99f, "US$"},
                  {"R$ 4,99", 4.99f, "R$"},
                  {"1,299₽", 1299, "₽"},
                  {"¥6", 6, "¥"},
                  {"₺3.999,99", 3999.99f, "₺"},
                  {"Rp 159.000", 159000, "Rp"},
                  {"KWD 1.490", 1.49f, "KWD"},
                  {"1,490 TND", 1.49f, "TND"},
                  {"1\u00A0299,00\u00A0₽", 1299, "₽"}};
    for (const auto& price : prices)
    {
        updateGooglePrice(&getPack(20), price.text, false);
        EXPECT_FLOAT_EQ(getPack(20).getCurrency(), price.amount) << price.text;
        EXPECT_EQ(getPack(20).getCurrencySymbol(), price.symbol) << price.text;
    }

    EXPECT_EQ(CPaymentInterface::getProductIds(IAPStoreGoogle), "21,200,20")
        << "by turns from each list, also what is a part of another";
    EXPECT_EQ(CPaymentInterface::getProductIds(IAPStoreHuawei), "hw20");
    sellThrough<CAmazonInAppHandler>();
    engine::java::run("com/zentik/meadowrun/amazoniap/AmzIapManager", "updateItemPrices",
                      "sku20--0.99--USD--$##damaged##sku21--2--EUR--€");
    pass();
    EXPECT_EQ(getPack(20).getCurrencyPrice(), "USD 0.99");
    EXPECT_EQ(getPack(21).getCurrencySymbol(), "€");
}
