/*
 * Checks what a player's record works out from its data: the name of a picture's file, the yearly
 * celebration, and counts that stay within bounds. The celebration depends on the engine's clock,
 * which the test sets and then resets.
 */
#include "Game/Common/PlayerData.h"

#include "Engine/Platform/Clock.h"

#include <gtest/gtest.h>

#include <limits>

namespace
{
int64_t secondsAt(int year, int month, int day)
{
    tm time{};
    time.tm_year = year - 1900;
    time.tm_mon = month - 1;
    time.tm_mday = day;
    time.tm_hour = 12;
    return timegm(&time);
}
}

TEST(PlayerData, NamesPictureFilesByPlayerAndPicture)
{
    const std::string longName(200, 'a');
    // The name is cut out between the last slash and the dot after it; where one of them or the
    // text between is missing, the player's id stands alone. A long name is cut so that the whole
    // has 120 characters: 2 for "1_" and 118 more.
    const struct
    {
        const char* uid;
        std::string picture;
        std::string file;
    } cases[] = {{"1001", "http://pictures/p/abc.jpg", "1001_abc"},
                 {"1001", "abc.jpg", "1001"},
                 {"1001", "http://pictures.net/abc", "1001"},
                 {"1001", "http://p/.jpg", "1001"},
                 {"1", "/" + longName + ".jpg", "1_" + longName.substr(0, 118)}};
    for (const auto& [uid, picture, file] : cases)
    {
        PlayerData player;
        player.setUid(uid);
        player.setPic(picture.c_str());
        EXPECT_EQ(player.getStrPicFileName(), file) << picture;
    }
    EXPECT_EQ(PlayerData::makeStoragePicName(nullptr, "a/b.png"), "");
}

TEST(PlayerData, CelebratesEachYearOnTheDayOfTheFirstGame)
{
    PlayerData player;
    player.setCurrentAvatarFrame(5);
    // A first game on 29 February is celebrated on the 28th in 2019, but not in 2020, which has a
    // 29th. The day of the first game itself doesn't count, and neither does a time of 0.
    const struct
    {
        int64_t registered;
        int64_t today;
        bool celebrates;
    } cases[] = {
        {secondsAt(2016, 2, 29), secondsAt(2019, 2, 28), true}, {secondsAt(2016, 2, 29), secondsAt(2020, 2, 28), false},
        {secondsAt(2016, 2, 29), secondsAt(2020, 2, 29), true}, {secondsAt(2018, 7, 3), secondsAt(2018, 7, 3), false},
        {secondsAt(2018, 7, 3), secondsAt(2020, 7, 3), true},   {0, secondsAt(2020, 1, 1), false}};
    for (const auto& [registered, today, celebrates] : cases)
    {
        engine::Clock::set(today * 1'000'000);
        player.setRegisterTime(static_cast<int>(registered));
        EXPECT_EQ(player.isBirthDay(), celebrates) << registered << " " << today;
        // A birthday shows another frame but keeps the chosen one: 5 is back in the next case
        // without being set again.
        EXPECT_EQ(player.getCurrentAvatarFrame() != 5, celebrates);
    }
    engine::Clock::set(0);
}

TEST(PlayerData, KeepsCountsWithinTheirBounds)
{
    PlayerData player;
    player.addCharmPoint(30);
    player.addCharmPoint(-50);
    EXPECT_EQ(player.getCharmPoint(), 0);
    EXPECT_EQ(player.getMaxCharmPoint(), 30);
    constexpr int most = std::numeric_limits<int>::max();
    player.addCharmPoint(most);
    player.addCharmPoint(most);
    EXPECT_EQ(player.getCharmPoint(), most) << "a fortune never turns into none";

    EXPECT_EQ(player.getChangeNameCost(9), 0);
    player.addChangeNameCost(1, 10);
    player.addChangeNameCost(3, 50);
    // The entry with the highest count not above times decides: 1 and 2 cost 10, 3 and 4 cost 50.
    const int costs[] = {0, 10, 10, 50, 50};
    for (int times = 0; times < 5; ++times)
        EXPECT_EQ(player.getChangeNameCost(times), costs[times]) << times;

    player.setsprinklersCount(4, 3);
    EXPECT_EQ(player.getsprinklersCount(3), 0);
}
