#include "Engine/Base/Array.h"
#include "Engine/Platform/Java.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/AdContext.h"
#include "Game/Offers/Ads/AdFloatingLayer.h"
#include "Game/Offers/Ads/ImageAdContext.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Host/GameServer.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <fstream>

using namespace std::chrono_literals;

namespace
{
constexpr int balloonTag = 321234;

const auto getTokens = [] { return GlobalData::instance()->getTokenData(1001); };

/// Waits until the balloon has come from beside the farm, and taps it.
void tapBalloon(Player& player, const char* picture = nullptr)
{
    // Runs in the game through player.ask, where the nodes can be read. It gives the point 0, 0
    // while there is no balloon or its place can't be converted to the surface, which the loop
    // below takes as not there yet.
    const auto find = []
    {
        const engine::Node* const layer = AdFloatingLayer::getPanZoomLayer()->childByTag(balloonTag);
        const auto* const balloon = layer ? static_cast<engine::Node*>(layer->getChildren()->first()) : nullptr;
        const auto place =
            balloon ? Hands::toSurface(layer->convertToWorldSpace(balloon->getPosition())) : std::nullopt;
        return place ? *place : engine::Point();
    };
    engine::Point place;
    // The balloon drifts in from the left, and from x = 300 on it is far enough in the picture to
    // be tapped. After 60 seconds the loop gives up, and the test fails at what it expects next.
    for (int second = 0; second < 60 && place.x < 300; ++second)
    {
        player.pass(1s);
        place = player.ask(find);
    }
    if (picture)
        player.look(picture);
    // Asked once more, because the balloon may have moved on since the loop or while the picture
    // was taken.
    place = player.ask(find);
    player.tap(place.x, place.y);
    player.pass(0.8s);
}

/// As in the edition that shows them.
void showFilms(int aDay)
{
    constexpr int chineseEdition = 8;
    // Has to come before setupProductInfo, so that the service finds this channel when it sets
    // itself up.
    engine::java::run("com/zentik/meadowrun/host/Calls", "answer", "QMSToraviSDK.getChannelId", chineseEdition);
    QMSToraviService::getInstance()->setupProductInfo();
    AdCenter& ads = *AdCenter::instance();
    // A start at 0 is long past, so the films are on at once. The same number limits the reminders
    // and the films watched in a day.
    ads.getAdContext()->setStartTime(0);
    ads.getAdContext()->setRemindsPerDay(aDay);
    ads.getAdContext()->setMaxWatchCount(aDay);
    ads.initVideoAd();
    ads.startAdRemindSchedule(1);
}
}

TEST(AdsPlay, AFilmThatWasWatchedPaysOnce)
{
    Player player;
    const int before = player.ask(getTokens);
    // One film a day, so that after the first there must be no offer of another.
    player.ask([] { showFilms(1); });
    tapBalloon(player, "film-balloon");
    player.pass(1s);
    player.look("film-offer");
    player.tap(23);
    player.waitFor("OK");
    player.pass(1s);
    player.look("film-reward");
    EXPECT_FALSE(player.sees("One more")) << "it was the last one";
    // The player gets what the film was watched for at the next start.
    player.pass(15s);
    // The game ends before the reward was accepted with OK. The next start has to bring it back,
    // and the OK below belongs to that new start.
    player.kill();
    player.tap("OK");
    player.back();
    player.pass(0.2s);
    // Exactly 5 tokens more: fewer would mean that the kill lost the reward, and 10 that it was
    // paid before the kill and again after it.
    EXPECT_EQ(player.ask(getTokens), before + 5);
    player.saved("set_user_reward_points1");
    EXPECT_EQ(player.getFarm()["mystery_store"]["data"]["ticket"]["1001"], before + 5);
}

TEST(AdsPlay, AFilmRenewsAShelfOfTheTokenStoreOnceADay)
{
    constexpr int tokenStoreButton = 22;
    constexpr int helpButton = 41;
    constexpr int filmButton = 403517;
    constexpr int playButton = 23;
    Player player;
    player.pass(1s);
    player.ask([] { showFilms(1); });
    player.pass(2s);
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.tap(tokenStoreButton);
    player.pass(2s);
    player.tap(helpButton); // the hand leads there at the first visit
    player.pass(1s);
    player.back();
    player.pass(1s);
    player.tap("Green");
    player.pass(1s);
    // The shelf as it was saved before the film; any change of its text shows that new offers were
    // drawn.
    const std::string offers = player.getFarm()["mystery_store"]["data"]["green_data"].text();
    player.tap(filmButton);
    player.pass(1s);
    player.look("film-tokens");
    player.tap(playButton);
    player.waitFor("Here they are!");
    player.pass(1s);
    player.look("film-tokens-renewed");
    player.tap("Thank you!");
    player.pass(1s);
    EXPECT_NE(player.getFarm()["mystery_store"]["data"]["green_data"].text(), offers);
    player.tap(filmButton);
    player.pass(0.5s);
    // The day's single film has been used, so the same button must no longer open the offer.
    EXPECT_FALSE(player.sees("A short video brings other offers to this shelf."));
}

TEST(AdsPlay, AFilmWaitsUntilThePresentHasFlownBy)
{
    constexpr auto getReminders = [] { return AdCenter::instance()->getAdContext()->getCurrentRemindTimes(); };
    // A start time long past makes the present's balloon due as soon as the farm opens.
    Player player(R"({"rc_balloon": {"start_time": 1}})");
    const int reminders = player.ask(getReminders);
    player.ask(
        []
        {
            AdCenter::instance()->getAdContext()->setAdInterval(15);
            showFilms(1);
        });
    tapBalloon(player);
    // The balloon that was tapped is the present's. Both kinds carry the same tag, so the
    // unchanged count of reminders is what tells them apart.
    EXPECT_EQ(player.ask(getReminders), reminders);
    player.waitFor("You get 2 gems");
    player.pass(2s);
    player.tap(640, 360);
    // With the present taken, the next balloon under this tag is the film's, and its coming counts
    // as one reminder.
    player.waitFor([] { return AdFloatingLayer::getPanZoomLayer()->childByTag(balloonTag) != nullptr; });
    EXPECT_EQ(player.ask(getReminders), reminders + 1);
}

TEST(AdsPlay, WhatAFailedFilmSaysStandsOverAnOpenPanel)
{
    Player player;
    player.pass(2s);
    player.tap(HUDTag::barn);
    player.waitFor("Corn");
    player.pass(1s);
    const auto fail = []
    {
        // Without this the error would pass without a message, and there would be nothing to
        // close.
        AdCenter::instance()->getAdContext()->setWillShowError(true);
        AdCenter::instance()->onError(0);
    };
    player.ask(fail);
    player.pass(1s);
    player.tap("OK");
    player.pass(1s);
    // The OK must close the message and leave the barn beneath it open, so "Corn" is still to be
    // seen.
    EXPECT_FALSE(player.sees("OK"));
    EXPECT_TRUE(player.sees("Corn"));
}

TEST(AdsPlay, ABalloonBringsAPresent)
{
    Player player(R"({"rc_balloon": {"start_time": 1}})");
    const int before = player.ask(getGems);
    tapBalloon(player, "present-balloon");
    player.waitFor("You get 2 gems");
    player.pass(2s);
    player.look("present-open");
    player.tap(640, 360);
    player.pass(2s);
    EXPECT_EQ(player.ask(getGems), before + 2);
    // The farm keeps this as the text "true", not as a JSON boolean.
    EXPECT_EQ(player.getFarm()["rc_balloon"]["has_got"], "true");
    player.restart();
    EXPECT_EQ(player.ask(getGems), before + 2) << "also when the player did nothing more";
}

TEST(AdsPlay, AnAdvertisedPictureOpensItsPage)
{
    Player player;
    std::ifstream file(CONTENT_FOLDER "/app/localItemResources/activity_page/bonus_wheel_large.png", std::ios::binary);
    // The picture comes from the game's own resources, so that a real PNG is downloaded and
    // decoded.
    player.getServer().answer("/picture.png", {.body = std::string(std::istreambuf_iterator<char>(file), {})});
    // The three sizes name the same file, so the test doesn't depend on which one the game picks
    // for the screen. One showing a day is allowed.
    player.getServer().answer("/mobile_loader.php", {.body = R"({
        "has_ad": true, "view_track_url": "http://ads.localhost/viewed", "click_track_url": "http://ads.localhost/clicked",
        "d_layout": { "link_url": "http://ads.localhost/page", "max_show_times_per_day": 1,
            "image_url": "http://ads.localhost/picture.png", "image_file_name": "picture.png",
            "image_url_hd": "http://ads.localhost/picture.png", "image_file_name_hd": "picture.png",
            "image_url_ld": "http://ads.localhost/picture.png", "image_file_name_ld": "picture.png" }})"});
    // The first time the picture is still on its way, and after the second it has had its turn.
    for (int time = 0; time < 3; ++time)
    {
        player.ask(
            []
            {
                AdCenter::instance()->getImageAdContext()->setIsServiceEnabled(true);
                AdCenter::instance()->getImageAdConfigIfNeed();
            });
        player.pass(3s);
        // Round 0 starts the download, round 1 shows the picture, and round 2 finds its one
        // showing used up. So there is something to tap in round 1 alone.
        if (time != 1)
            continue;
        player.look("advertisement");
        // Drops the calls made so far, so that the page found below was opened by the tap.
        player.takeCalls();
        player.tap(640, 360);
        EXPECT_THAT(player.takeCalls(), testing::Contains(testing::HasSubstr("ads.localhost/page")));
    }
    std::string asked;
    for (const GameServer::Request& request : player.getServer().takeRequests())
        asked += request.url + " ";
    // The addresses are joined in the order of the requests, so the pattern also demands that the
    // view was reported before the click.
    EXPECT_THAT(asked, testing::ContainsRegex("/viewed.*/clicked"));
}
