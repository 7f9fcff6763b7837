#include "Engine/Base/Array.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/Clock.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/Util/TimeLeft.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Offers/GemTree/GetInitData_RcTree.h"
#include "Game/Offers/Promotion/CAllLuckyPackageContexts.h"
#include "Game/Offers/Promotion/CFirstTimesPurchasePromotionContext.h"
#include "Game/Offers/Promotion/CLuckyPackageContext.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Promotion/CSalePackage.h"
#include "Game/Offers/Promotion/CSalePackageContext.h"
#include "Game/Offers/Promotion/DiscountData.h"
#include "Game/Offers/Promotion/GetInitData_Discount.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Offers/Promotion/PiggyBankController.h"
#include "Game/Offers/Promotion/PromotionParts.h"
#include "Game/Offers/Promotion/RCCoinsPromotionData.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Tests/Game/Goods/Shop/Catalogue.h"
#include "Tests/Support/Scripts.h"

#include <functional>

namespace
{
/// A player of level 10 with 100 coins and 100 of premium currency, and some goods and packs.
class Promotions : public Catalogue
{
protected:
    Promotions()
    {
        add(10, "gear").setIntValue("rp_price", 50);
        add(11, "gear").setIntValue("price", 40);
        add(20, "currency", "rc").setIntValue("quantity", 100);
        add(21, "currency", "coins").setIntValue("quantity", 5000);
        add(22, "currency", "bundle").setStringValue("lucky_package_id", "11");
        fill();
        player.setLevel(10);
        player.setGold(100);
        player.setMoney(100);
        offers.setPurchasedTimes(0);
        gifts.clearGift();
    }
    ~Promotions() override
    {
        read("{}");
        gifts.clearGift();
    }

    /// "@60" in the section is a minute from now.
    void read(std::string section)
    {
        for (size_t at; (at = section.find('@')) != std::string::npos;)
        {
            size_t length = 0;
            const int seconds = std::stoi(section.substr(at + 1), &length);
            section.replace(at, length + 1, std::to_string(getServerSeconds() + seconds));
        }
        Zentik::CJSONReader reader;
        ASSERT_TRUE(reader.parse(section.data(), section.size())) << section;
        GetInitData_Discount::parse(reader.getRootDataObject());
    }
    int count(int gift) { return gifts.getGiftItemCountById(std::to_string(gift), false); }

    const Scripts scripts{*getApp()->getLuaService()};
    CPromotionController& offers = *controllers()->getPromotionController();
    CSingleItemPromotionContext& single = *offers.getSingleItemPromotionContext();
    PlayerData& player = *GlobalData::instance()->getPlayerData();
    CGiftService& gifts = *CGiftService::instance();
};
}

TEST_F(Promotions, ASingleItemSellsOnceAtItsPrice)
{
    const std::string offer = R"("store_id": 10, "start_time": @-10, "end_time": @60, "rate": 33)";
    read(R"({"singleItem": {"id": 1, )" + offer + "}}");
    EXPECT_EQ(single.getNewPrice(), "33");
    EXPECT_EQ(single.getOldPrice(), "50");
    int paid = 0;
    EXPECT_TRUE(single.buyPromotionItem(&paid));
    EXPECT_FALSE(single.buyPromotionItem(&paid));
    EXPECT_EQ(paid, 33);
    EXPECT_EQ(player.getMoney(), 67);
    EXPECT_EQ(count(10), 1);

    read(R"({"singleItem": {"id": 1, )" + offer + "}}");
    EXPECT_FALSE(single.isValidPromotion()) << "the same offer, loaded again";
    read(R"({"singleItem": {"id": 2, "coins_num": 101, )" + offer + "}}");
    EXPECT_TRUE(single.isValidPromotion());
    EXPECT_EQ(single.getNewPrice(), "101") << "coins in place of premium currency";
    EXPECT_FALSE(single.buyPromotionItem(&paid)) << "too dear";
    EXPECT_TRUE(single.isValidPromotion());

    read(R"({"singleItem": {"id": 3, "store_id": 11, "start_time": 0, "end_time": @0, "rate": 50}})");
    EXPECT_FALSE(single.buyPromotionItem(&paid)) << "over";
    EXPECT_EQ(count(11), 0);
}

TEST_F(Promotions, AnAcceptedOfferLastsForItsOwnTime)
{
    const struct
    {
        int accepted;
        int64_t end;
    } cases[] = {{2000, 5600}, {6000, 0}, {999, 0}};
    for (const auto& each : cases)
    {
        read(R"({"singleItem": {"id": 1, "store_id": 10, "start_time": 1000, "end_time": 5000, "rate": 10,
                 "duration": 3600, "accept_time": )" +
             std::to_string(each.accepted) + "}}");
        EXPECT_EQ(single.getEndTime(), each.end) << each.accepted;
        EXPECT_EQ(single.getPurchasedTimes(), 1);
    }
}

TEST_F(Promotions, PackagesKnowTheirBuyers)
{
    read(R"({"onsalepackage": {
        "1": {"package_id": 1, "deadline": @100, "price": 60, "times": 1, "store_ids": [{"11": 2}, null, {}, {"21": 3}]},
        "2": {"package_id": 2, "deadline": @50, "is_payment_player": 1, "store_ids": [{"11": 1}]},
        "3": {"package_id": 3, "deadline": @50, "store_ids": [{"11": 1}, 7]},
        "4": {"package_id": 4, "deadline": @50, "require_level": 11, "store_ids": []},
        "5": {"package_id": 5, "deadline": @50, "pay_type": "currency", "store_of_currency": 99, "store_ids": []},
        "6": {"package_id": 6, "store_ids": [], "is_payment_player": -1}}})");
    CSalePackageContext& packages = *offers.getSalePackageContext();
    EXPECT_EQ(packages.getPackageList()->count(), 4) << "damaged ones are passed over";
    EXPECT_FALSE(packages.getPackageById(2)->isValidPackage()) << "for those who paid before";
    EXPECT_FALSE(packages.getPackageById(4)->isValidPackage());
    EXPECT_FALSE(packages.getPackageById(6)->isValidPackage()) << "one without an end is over";

    CSalePackage* const package = packages.getPackageById(1);
    ASSERT_TRUE(package->isValidPackage());
    offers.purchaseSalePackage(package);
    offers.purchaseSalePackage(package);
    EXPECT_EQ(player.getMoney(), 40);
    EXPECT_EQ(count(11), 2);
    EXPECT_EQ(player.getGold(), 5100) << "a pack of currency comes once";
    EXPECT_FALSE(package->isValidPackage());
}

TEST_F(Promotions, TheOfferThatEndsFirstIsShown)
{
    read(R"({"onsalepackage": {"1": {"package_id": 1, "deadline": @100, "store_ids": [{"11": 1}]}},
        "luckypackage": [{"id": 1, "store_id": 22, "start_time": 0, "end_time": @200, "rate": 10},
                         {"id": 2, "store_id": 22, "start_time": 0, "end_time": @50, "rate": 10}]})");
    PromotionType type = kInvaildPromotion;
    int64_t deadline = 0;
    int index = -1;
    offers.getSpecialPromotionNearestDeadline(type, deadline, index);
    EXPECT_EQ(type, kLuckyPackagePromotion);
    EXPECT_EQ(deadline, getServerSeconds() + 50);
    EXPECT_EQ(index, 1);

    offers.getLuckyPackageContexts()->clear();
    offers.getSpecialPromotionNearestDeadline(type, deadline, index);
    EXPECT_EQ(type, kPackagePromotion);
    EXPECT_EQ(deadline, getServerSeconds() + 100);

    offers.startPromotionCountDown(kPackagePromotion);
    EXPECT_EQ(offers.getDiscountRemainTime(kPackagePromotion), "00:01:40");
    offers.promotionCountDown(1);
    EXPECT_EQ(offers.getDiscountRemainTime(kPackagePromotion), "00:01:39");
    offers.stopPromotionCountDown(kPackagePromotion);
    offers.promotionCountDown(1);
    EXPECT_EQ(offers.getDiscountRemainTime(kPackagePromotion), "00:01:39");
}

TEST_F(Promotions, TheFirstPurchasesAreOfferedInRounds)
{
    read(R"({"first_few_time_pay": {"show_interval": 3600, "show_how_long": 600,
             "data": [{"store_id": 22, "rate": 80}, {"store_id": 99, "rate": 80}]}})");
    ASSERT_EQ(offers.getFirstTimesPurchasePromotionContext()->getPromotionCount(), 1);
    const struct
    {
        int past;
        int left;
    } cases[] = {{0, 600}, {599, 1}, {600, -1}, {4199, -1}, {4200, 600}};
    for (const auto& each : cases)
    {
        offers.setFourNovicePromotionBeginDate(static_cast<double>(engine::Clock::seconds() - each.past));
        EXPECT_EQ(offers.isNovicePromotionAvailable(), each.left > 0) << each.past;
        EXPECT_NEAR(static_cast<double>(offers.getFourNovicePromotionCountTimes()), each.left, 1) << each.past;
    }
}

TEST_F(Promotions, ThePaymentTellsWhatAPackageHolds)
{
    const struct
    {
        const char* payload;
        int things;
        int premium;
    } cases[] = {{"diydiscount-21:11_3-20_5", 3, 5}, {"diydiscount-21:11_3-11_9", 3, 0}, {"diydiscount-20:11_3", 0, 0},
                 {"diydiscount-21:11", 0, 0},        {"diydiscount-21", 0, 0},           {"21:11_3", 0, 0}};
    for (const auto& each : cases)
    {
        gifts.clearGift();
        player.setMoney(0);
        offers.setPurchasedTimes(0);
        offers.onPurchasedDiySuccessfully(21, each.payload);
        EXPECT_EQ(count(11), each.things) << each.payload;
        EXPECT_EQ(player.getMoney(), each.premium) << each.payload;
        EXPECT_EQ(offers.getPurchasedTimes(), each.things ? 1 : 0) << each.payload;
    }
}

TEST_F(Promotions, PacksGiveMoreWhileTheyAreDiscounted)
{
    DiscountData& discount = *DiscountData::sharedInstance();
    read(R"({"first": {"hasfirstdiscount": true, "firstdiscount": 33}})");
    EXPECT_EQ(offers.getProductQuantity("", 20), 133);
    offers.onPurchasedSuccessfully("20", 133, "rc", 20);
    EXPECT_EQ(offers.getProductQuantity("", 20), 100) << "the first purchase ends it";

    read(R"({"normal": {"endtime": @3725, "discount_data": {
        "a": {"id": 20, "kind": "rc", "quantity": 100, "new_quantity": 120, "discount": 20, "currency_price": "\" .. x"},
        "b": {"id": 21, "kind": "coins", "quantity": 10, "new_quantity": 15, "discount": 50}, "c": {"id": 1}}}})");
    EXPECT_EQ(offers.getProductQuantity("", 20), 120);
    EXPECT_EQ(discount.infoNum(), 2);
    EXPECT_EQ(discount.getDiscountRate(1), 50);
    EXPECT_EQ(discount.getDiscountRate(2), 20);
    std::string left;
    EXPECT_TRUE(discount.getDiscountRemainTime(left));
    EXPECT_EQ(left, "01:02:05");
    Scripts::run("local packs = (function() " + RCCoinsPromotionData::getRCCoinsDiscountInfoListLuaString(true) +
                 " end)() note(#packs, packs[1].money, packs[1].new_quantity)");
    EXPECT_EQ(scripts.takeNotes(), "1 \" .. x 120;");

    read("[]");
    EXPECT_FALSE(discount.isNowDiscounting());
}

TEST_F(Promotions, APackGivesWhatItsOfferNames)
{
    const std::string offer =
        R"("singleItem": {"id": 20, "store_id": 20, "start_time": 0, "end_time": @60, "rate": 40})";
    read("{" + offer + "}");
    EXPECT_EQ(single.getNewCurrencyQuantity(), 140);
    EXPECT_EQ(offers.getProductQuantity("", 20), 140);
    EXPECT_EQ(offers.getProductQuantity("", 21), 5000) << "another pack";
    read(R"({"first": {"hasfirstdiscount": true, "firstdiscount": 100}, )" + offer + "}");
    EXPECT_EQ(offers.getProductQuantity("", 20), 200) << "the first purchase brings more";
    GlobalData::instance()->getStoreData(20)->setIntValue("quantity", 20'000'000);
    EXPECT_EQ(single.getNewCurrencyQuantity(), 28'000'000);
}

TEST_F(Promotions, LimitedGiftsEndByTimeAndByNumber)
{
    LimitPromotionController& limited = *LimitPromotionController::getInstance();
    const auto now = static_cast<int>(getServerSeconds());
    limited.onItemActived(10, now, now + 60, "coins", 5, 0, 2);
    limited.onItemActived(10, now, now + 60, "coins", 9, 0, 2);
    limited.onItemActived(11, now, now, "rc", 5, 0, 0);
    limited.onItemActived(99, now, now + 60, "rc", 5, 0, 0);
    int price = 0;
    USER_PROPERTY_TYPE currency = kPropertyInvaild;
    EXPECT_FALSE(limited.getItemPriceAndType(11, price, currency)) << "over, though still listed";
    EXPECT_TRUE(limited.getItemPriceAndType(10, price, currency));
    EXPECT_EQ(price, 5);
    EXPECT_EQ(currency, kPropertyCoins);
    EXPECT_TRUE(limited.hasPromotion());
    EXPECT_FALSE(limited.hasItem(11));
    limited.bought(10);
    EXPECT_TRUE(limited.hasPromotion());
    limited.bought(10);
    EXPECT_FALSE(limited.hasPromotion());
    EXPECT_FALSE(limited.hasItem(10));
}

TEST_F(Promotions, TwoOffersForOneItemMakeOnePrice)
{
    const auto now = static_cast<int>(getServerSeconds());
    read(R"({"singleItem": {"id": 4, "store_id": 10, "start_time": @-10, "end_time": @60, "rate": 25}})");
    LimitPromotionController::getInstance()->onItemActived(10, now, now + 60, "coins", 20, 0, 1);
    const PayMethod price = shop.getItemPrice(10);
    EXPECT_EQ(price, PayMethod(kPropertyCoins, 15));
    EXPECT_EQ(single.getNewPrice(), "15") << "the panel of the day says the same";
    EXPECT_FALSE(shop.payForItem(10, {kPropertyCoins, 101})) << "too dear, and nothing is used up";
    EXPECT_TRUE(shop.payForItem(10, price));
    EXPECT_EQ(player.getGold(), 85);
    EXPECT_EQ(shop.getItemPrice(10), PayMethod(kPropertyRc, 50)) << "both are used up";
    LimitPromotionController::getInstance()->clear();
}

TEST_F(Promotions, ThePiggyBankCountsWhatWasPaidInGems)
{
    scripts.write("piggy_bank/controller.lua", "function getStartAndEndLevel() return 1, 99 end "
                                               "function addPiggyBankRcRecord(_, id, _, gems) note(id, gems) end");
    Zentik::CFeatureManager& features = *getApp()->getFeatureManager();
    features.add(new Zentik::CFeature("piggy_bank", true));
    PiggyBankController& bank = *PiggyBankController::instance();
    bank.readSettings();
    const auto sell = [&](int id)
    {
        EXPECT_TRUE(shop.payForItem(id, shop.getItemPrice(id)));
        bank.addPiggyBankDataCommon(nullptr, "buyoneitem", "spend_rp",
                                    actionParameters({{"id", std::to_string(id)}, {"from", "Store"}}));
    };
    const auto place = [&](int id)
    {
        bank.addPiggyBankDataCommon(GlobalData::instance()->getStoreData(id), "objects", "add_object", nullptr);
        EXPECT_TRUE(shop.payForItem(id, shop.getItemPrice(id)));
    };
    const auto now = static_cast<int>(getServerSeconds());
    for (const auto& buy : {std::function<void(int)>(sell), std::function<void(int)>(place)})
    {
        player.setMoney(200);
        LimitPromotionController::getInstance()->clear();
        LimitPromotionController::getInstance()->onItemActived(10, now, now + 60, "coins", 5, 0, 1);
        buy(10);
        buy(10);
        buy(11);
        EXPECT_EQ(scripts.takeNotes(), "10 50;");
    }
    features.deleteAll();
    bank.readSettings();
}

TEST_F(Promotions, AGemTreeIsOfferedOnceSoldAndRenewed)
{
    const auto readTrees = [](const std::string& text)
    {
        Zentik::CJSONReader reader;
        ASSERT_TRUE(reader.parse(text.data(), text.size())) << text;
        GetInitData_RcTree::parse(reader.getRootDataObject());
    };
    const std::string whole = R"("collect_times": 5, "collect_rc": 4, "storeiap": 23, "duration": 24, "level": 10,
                                 "start_time": 0, "collect_in": 30)";
    add(23, "currency", "gift");
    add(590048, "decorations", "rc_tree");
    fill();

    readTrees(R"({"setting": {"7": {"collect_times": "5"}, "590048": {)" + whole + "}}}");
    EXPECT_FALSE(offers.getRcTreeSetting()) << "a damaged offer ends the list";
    readTrees(R"({"setting": {"590048": {)" + whole + R"(, "renew": {"24": 12}, "quantity": 10}}})");
    ASSERT_TRUE(offers.getRcTreeSetting());
    EXPECT_EQ(offers.getRcTreeSetting()->getDuration(), 86400);
    EXPECT_EQ(offers.getRcTreeSetting()->getCollectInterval(), 1800);
    EXPECT_TRUE(offers.isRcTreePromotionValid());
    offers.setRcTreeAutoTime(0);
    EXPECT_TRUE(offers.isAutoShowRcTreePromotion());
    EXPECT_FALSE(offers.isAutoShowRcTreePromotion()) << "the same day";

    offers.onPurchasedrcTreeSuccessfully("22", 1, "gift", 22);
    EXPECT_EQ(count(590048), 0) << "another pack";
    offers.onPurchasedrcTreeSuccessfully("23", 1, "gift", 23);
    EXPECT_EQ(count(590048), 1);
    EXPECT_EQ(player.getMoney(), 110);
    EXPECT_FALSE(offers.isShowRcTreePromotion()) << "it waits in the gift box";

    readTrees(R"({"setting": {"590048": {)" + whole + R"(, "renew": {"24": 12}}},
                  "data": {"590048": {"collect_times": 5, "deadline": 7}}})");
    EXPECT_FALSE(offers.IsRcTreeDataValid());
    offers.onPurchesedRcTreeRenewalSuccessfully("", 1, "", 25);
    EXPECT_FALSE(offers.IsRcTreeDataValid());
    offers.onPurchesedRcTreeRenewalSuccessfully("", 1, "", 24);
    EXPECT_TRUE(offers.IsRcTreeDataValid());
    EXPECT_EQ(offers.getRcTreeSetting()->getCollectTimes(), 12);
    offers.clearRcTreeData();
}

TEST(PromotionTexts, SayTimesAndPrices)
{
    EXPECT_EQ(getClockText(3725), "01:02:05");
    EXPECT_EQ(getClockText(360000), "100:00:00");
    EXPECT_EQ(getClockText(-1), "00:00:00");
    EXPECT_EQ(getPriceText("$", 5), "$ 5.00");
    EXPECT_EQ(getPriceText("$", 0), "$ -.--");
}
