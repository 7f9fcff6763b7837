/*
 * Plays the gift box as a player would: it opens the box, picks a tab, uses or trades gifts, and
 * checks the outcome. Most steps are taps and waits through Player, while ask runs a lambda inside
 * the game to read or change its state. Results are compared in up to three places: the running
 * game, the request that was saved, and the farm that getFarm returns. The waits between taps
 * matter, since windows and lists need time to settle before the next tap can find its button.
 */
#include "Engine/Render/Sprite.h"
#include "Engine/Script/LuaEngine.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Game/Goods/GiftBox/UseGift.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// Numbers by which Player::tap finds the buttons of the gift box. They have to agree with the ones
// the gift box gives to its buttons.
enum Button
{
    TabNew = 12,
    TabBarn = 13,
    TabToUse = 14,
    TabFarm = 15,
    TabOthers = 16,
    Help = 17
};
}

TEST(GiftBoxPlay, GiftsGoWhereTheyAreGoodFor)
{
    Player player;
    // Read before anything is traded, because the checks compare with what the player had at the
    // start.
    const int coins = player.ask(getCoins);
    player.pass(2s);
    player.tap(HUDTag::giftBox);
    player.waitFor("Gifts/");
    player.pass(1s);
    player.look("giftbox");

    player.tap(TabToUse);
    player.pass(1s);
    player.look("giftbox-usable");
    player.tap(TabFarm);
    player.pass(1s);
    player.look("giftbox-farm");
    player.tap(TabOthers);
    player.pass(1s);
    player.look("giftbox-others");
    // The tap goes to the picture in the cell and not to a button, which opens the description of
    // the gift.
    tapNode(player, [] { return findVisible<engine::Sprite>(findCell<CGiftBoxCell>("Seashell")); });
    player.waitFor("The merchant likes it.");
    player.look("giftbox-description");
    player.tap("Trade");
    player.pass(1s);
    player.look("giftbox-trade");
    player.tap("Trade for 50");
    player.pass(1s);
    // The 50 coins are paid for 2 pieces, which the request has to name as text.
    EXPECT_EQ(player.ask(getCoins), coins + 50);
    EXPECT_EQ(player.saved("trade_item")["num"], "2");

    player.tap(TabBarn);
    player.pass(1s);
    player.tap("Use all");
    player.pass(1s); // until the last banner has left the question
    player.tap("OK");
    player.pass(3s);
    player.look("giftbox-used-all");
    player.saved("giftBoxUseAll");
    // Using all empties the gift entry and leaves 3 pieces in the storage. number() is compared
    // here, so that an entry which is gone may count as 0.
    EXPECT_EQ(player.getFarm()["gifts"]["2217"].number(), 0);
    EXPECT_EQ(player.getFarm()["storage"]["2217"], 3);

    player.tap(Help);
    player.pass(1s);
    player.look("giftbox-help");
}

TEST(GiftBoxPlay, AQuickSecondTapUsesNoOtherGift)
{
    // The JSON is laid over the farm that a player starts with. There is 1 piece of each of these,
    // so a gift that is used leaves the list and another may take its place under the finger.
    Player player(R"({"gifts": {"2217": 1, "2111": 1, "2110": 1, "2218": 1}})");
    const auto countGifts = [] { return CGiftService::instance()->getGiftCount(GIFT_TYPE_BARN_STORED); };
    player.pass(2s);
    player.tap(HUDTag::giftBox);
    player.waitFor("Gifts/");
    player.tap(TabBarn);
    player.pass(1s);
    const int before = player.ask(countGifts);
    // No time passes between these two taps, so the second comes before the list has settled. It
    // must not count, while the tap after a second's pause uses the next gift: before - 1, then
    // before - 2.
    tapFirst<MenuItemLabelImage, CGiftBoxCell>(player);
    tapFirst<MenuItemLabelImage, CGiftBoxCell>(player);
    EXPECT_EQ(player.ask(countGifts), before - 1);
    player.pass(1s);
    tapFirst<MenuItemLabelImage, CGiftBoxCell>(player);
    EXPECT_EQ(player.ask(countGifts), before - 2);
}

TEST(GiftBoxPlay, ASecondFingerTradesNoOtherGift)
{
    Player player(R"({"gifts": {"3203": 3}})");
    // Counts the gift whose button the second finger hits, which has to keep its 3 pieces.
    const auto countBricks = [] { return CGiftService::instance()->getGiftItemCountById("3203", false); };
    player.pass(2s);
    player.tap(HUDTag::giftBox);
    player.waitFor("Gifts/");
    player.tap(TabOthers);
    player.pass(1s);
    // Both taps are made in one call, so they reach the game together. The two buttons have to be
    // on the screen, as what find returns is dereferenced at once. The comma gives the lambda the
    // value 0 to return.
    player.ask(
        []
        {
            Hands& hands = Hands::get();
            return hands.tapTwo(*hands.find(Hands::ButtonOf{"Seashell", "Trade"}),
                                *hands.find(Hands::ButtonOf{"Brick", "Use"})),
                   0;
        });
    // The trade of the first finger goes on as usual, though the second finger touched another
    // gift's button.
    player.tap("Trade for 50");
    player.pass(1s);
    EXPECT_EQ(player.ask(countBricks), 3);
    EXPECT_EQ(player.saved("trade_item")["num"], "2");
}

TEST(GiftBoxPlay, RareSeedsAndPortraitsStayThePlayers)
{
    constexpr const char* seed = "5203";
    // The player already has 1 of the rare seeds, and 2 more lie among the gifts, so the farm has
    // to end with 1 + 2 = 3.
    Player player(R"({"gifts": {"5203": 2, "59102": 1, "59008": 1}, "rare_seeds": {"seeds": {"5203": 1}}})");
    player.ask(
        []
        {
            // Each gift is used with its whole count in one go: 2 seeds, then 1 of each portrait.
            for (const char* const gift : {"5203", "59102", "59008"})
                CGiftService::instance()->useGift(gift, CGiftService::instance()->getGiftItemCountById(gift, false),
                                                  nullptr);
        });
    player.saved("use_gift");
    // After a restart the game knows what was saved and no longer what it had in memory, so the
    // portraits are proved to last.
    player.restart();
    EXPECT_EQ(player.getFarm()["rare_seeds"]["seeds"][seed], 3);
    EXPECT_TRUE(player.ask([] { return AvatarUtil::isOwnedAvatar(59102) && AvatarUtil::isOwnedAvatar(59008); }));
}

TEST(GiftBoxPlay, AMaterialGoesIntoWhatIsBeingBuilt)
{
    constexpr int jamKitchen = 2130;
    Player player;
    player.pass(2s);
    player.tap(HUDTag::giftBox);
    player.waitFor("Gifts/");
    player.pass(1s);
    player.tap(TabOthers);
    player.pass(1s);
    // The list has more than one gift with a "Use" button, so the button is chosen by the name
    // beside it.
    player.tapBeside("Nail", "Use"); // which features take, too
    player.waitFor("What is it for?");
    player.pass(1s);
    // The list of targets is wider than the screen: each drag pulls it 320 to the left until the
    // pet house comes into sight.
    for (int i = 0; i < 2; ++i)
        player.drag({{860, 422}, {540, 422}});
    player.waitFor("Pet house");
    player.pass(1s);
    player.back();
    player.pass(1s);
    player.tap("Use"); // the bricks, last in the list
    player.pass(1s);
    player.look("gift-target");
    player.tap(jamKitchen);
    player.pass(1s);
    player.look("gift-built-in");
    // The object is chosen by its item id, but the request names it by its oid, the one that tells
    // it from others of its kind.
    const Json use = player.saved("use_gift");
    EXPECT_EQ(use["target_oid"].number(), player.findObject(jamKitchen)["oid"].number());
    EXPECT_EQ(use["num"], "1");
    EXPECT_EQ(player.getFarm()["gifts"]["3203"], 2);

    // Coins and tokens are simply the player's.
    player.tap(TabToUse);
    player.tap("Use");
    player.waitFor("You got 5 green tokens.");
}

TEST(GiftBoxPlay, RainFallsAndABookLooksForItsStove)
{
    // One gift can be used and the other cannot: the book lacks its stove, the rain needs nothing
    // but a yes.
    Player player(R"({"gifts": {"30023": 1, "2611": 1}})");
    player.pass(2s);
    openGiftBox(player, 2611);
    player.look("giftbox-chosen");
    useFirstGift(player);
    player.waitFor("Do you want to buy one?");
    player.look("giftbox-no-stove");
    // Two steps back, each with time to finish, before openGiftBox starts again for the second
    // gift.
    player.back();
    player.pass(1s);
    player.back();
    player.pass(1s);

    openGiftBox(player, 30023);
    useFirstGift(player);
    player.waitFor("Use Summer Rain now?");
    player.tap("OK");
    player.pass(2s);
    player.look("giftbox-rain");
    // The rain is used up, while the book is still there, because its use ended at the question.
    EXPECT_EQ(player.ask([] { return CGiftService::instance()->getGiftItemCountById(30023, false); }), 0);
    EXPECT_EQ(player.ask([] { return CGiftService::instance()->getGiftItemCountById(2611, false); }), 1);
}

TEST(GiftBoxPlay, TheFirstTokensLeadToTheTokenStore)
{
    constexpr int greenTokens = 2811;
    Player player;
    player.pass(2s);
    openGiftBox(player, greenTokens);
    useFirstGift(player);
    player.waitFor("Tokens buy special things");
    player.pass(6s);
    player.look("giftbox-first-tokens");
    player.tap("OK");
    // waitFor also takes a condition, here one that holds as soon as the scene has the layer of
    // the store.
    player.waitFor([] { return GameScene::sharedInstance()->hasLayer("MysteryShopLayer"); });
}

TEST(GiftBoxPlay, LuckyPackagesOpenTogether)
{
    // A count of 0 takes a gift out of the starting farm. Without these three, the first "Use" on
    // the tab belongs to the packages.
    Player player(R"({"gifts": {"2801": 0, "2811": 0, "3301": 0}})");
    const int coins = player.ask(getCoins);
    player.pass(2s);
    player.tap(HUDTag::giftBox);
    player.waitFor("Gifts/");
    player.pass(1s);
    player.tap(TabToUse);
    player.tap("Use");
    player.waitFor("Use how many?");
    player.pass(1s);
    player.tap("Use");
    player.waitFor("Take");
    player.pass(1s);
    player.look("giftbox-packages");
    player.tap("Take");
    player.pass(4s);
    // Three packages at 100 coins each; the next test sees 100 for a single one.
    EXPECT_EQ(player.ask(getCoins), coins + 300);
    EXPECT_EQ(player.ask([] { return CGiftService::instance()->getGiftItemCountById(2217, false); }), 6);
    EXPECT_EQ(player.ask([] { return CGiftService::instance()->getGiftItemCountById(2813, false); }), 0);
    EXPECT_EQ(player.getFarm()["gifts"]["2813"].number(), 0);
    // Tokens are checked in the running game and then in the farm, so that both have to agree on
    // 15.
    EXPECT_EQ(player.ask([] { return GlobalData::instance()->getTokenData(1005); }), 15);
    EXPECT_EQ(player.getFarm()["mystery_store"]["data"]["ticket"]["1005"], 15);
    EXPECT_EQ(player.getFarm()["skill_system"]["essence"], 60 + 60);
    player.look("giftbox-packages-taken");

    player.back();
    player.pass(1s);
    // Empties the gifts in the running game to show the box with nothing in it. The comma makes
    // the lambda return true.
    player.ask([] { return CGiftService::instance()->clearGift(), true; });
    player.tap(HUDTag::giftBox);
    player.pass(1s);
    player.look("giftbox-empty");
}

TEST(GiftBoxPlay, PackagesPayOnceWhateverBecomesOfTheirRequest)
{
    // Exactly 2 packages: one for the request that fails and is repeated, one for the request that
    // is answered late.
    Player player(R"({"gifts": {"2801": 0, "2811": 0, "3301": 0, "2813": 2}})");
    const auto countPackages = [] { return CGiftService::instance()->getGiftItemCountById(2813, false); };
    const int coins = player.ask(getCoins);
    player.pass(2s);
    player.tap(HUDTag::giftBox);
    player.waitFor("Gifts/");
    player.pass(1s);
    player.tap(TabToUse);
    player.tap("Use");
    player.pass(1s);
    // The button that lowers the count, so that 1 of the 2 packages is opened.
    constexpr int oneLess = 2;
    player.tap(oneLess);

    // Announced before the server goes away, because the failed request leaves this line in the
    // log.
    player.expectInLog("Empty reply from server");
    player.setServer(Player::Server::Away);
    player.tap("Use");
    player.waitFor("Try again");
    // A request without an answer costs no package. The repeated one then takes 1 and pays 100
    // coins once.
    EXPECT_EQ(player.ask(countPackages), 2);
    player.setServer(Player::Server::Well);
    player.tap("Try again");
    player.tap("Take");
    player.pass(4s);
    EXPECT_EQ(player.ask(getCoins), coins + 100);
    EXPECT_EQ(player.ask(countPackages), 1);

    // The answer now arrives after the window is closed. The rewards are still offered, and taking
    // them brings the sum to 2 * 100 coins with no package left.
    player.setServer(Player::Server::Slow);
    player.tap("Use");
    player.pass(1s);
    player.back(); // closes the window
    player.waitFor("Take");
    player.pass(1s);
    player.look("giftbox-late-packages");
    player.tap("Take");
    player.pass(4s);
    EXPECT_EQ(player.ask(getCoins), coins + 200);
    EXPECT_EQ(player.ask(countPackages), 0);
}

TEST(GiftBoxPlay, WhatAScriptHidesInMysteryGiftsGoesIntoTheGiftBox)
{
    constexpr int milk = 2105;
    Player player(R"({"gifts": {"2105": 1}})");
    player.pass(2s);
    // The script fills the list of hidden gifts as pairs of id and count, with the names from the
    // store data, and then reports them as opened. The list has to be full before
    // onMysticalGiftOpened, which brings up the panel.
    player.ask(
        []
        {
            return engine::LuaEngine::instance()->executeString(R"(
                local gifts = CGiftService:instance()
                for _, hidden in ipairs { { 2105, 3 }, { 9999998, 1 }, { 2211, 5 }, { 2404, 1 }, { 2453, 2 }, { 2222, 4 } } do
                    local gift = StoreData()
                    gift:setId(hidden[1])
                    gift:setName(GlobalData:instance():getStoreData(hidden[1]):getName())
                    gift:setStringValue("qty", tostring(hidden[2]))
                    gifts:getMysticalGiftList():addObject(gift)
                end
                gifts:onMysticalGiftOpened())");
        });
    player.waitFor("Mystery gifts to open: 5"); // an empty parcel is nothing
    player.pass(1s);
    player.look("mystery-gifts");
    player.tap("OK");
    player.pass(1s);
    EXPECT_FALSE(player.sees("Mystery gifts"));
    // The 1 that was there and the 3 that were hidden make 4. The id is handed over as an
    // argument, since the lambda captures nothing.
    EXPECT_EQ(player.ask([](int id) { return CGiftService::instance()->getGiftItemCountById(id, false); }, milk), 4);
    EXPECT_EQ(player.ask([] { return CGiftService::instance()->getGiftItemCountById(9999998, false); }), 0);
}
