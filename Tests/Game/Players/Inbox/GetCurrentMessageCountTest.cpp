/*
 * Feeds GetCurrentMessageCount with server replies and checks the counters it leaves in
 * GlobalData. The replies build on one another, since the session keeps its state between them.
 */
#include "Game/Players/Inbox/GetCurrentMessageCount.h"

#include "Tests/Game/Session/WebService/InitData/Farm.h"

namespace
{
using MessageCount = Farm;
}

TEST_F(MessageCount, AddsUpWhatWaits)
{
    const GlobalData& session = *GlobalData::instance();
    GetCurrentMessageCount request;
    read(request, R"({"neighborInvitesNum":1,"specialInvitesNum":"2","mine_count":4,"giftsNum":8,"wishesNum":16,
        "system_message":40,"system_message_count_by_type":{"greet":8},"receivedcount":10})");
    // Greetings are taken off the system messages: 40 - 8 = 32, so the total is 63. The number
    // given as a string, "2", counts as well.
    EXPECT_EQ(session.getMessageCount(), 1 + 2 + 4 + 8 + 16 + 32);
    EXPECT_EQ(session.getSpecialNum(), 1);
    EXPECT_EQ(session.getNeighbourInviteNum(), 2);
    // Mine and gifts together: 4 + 8.
    EXPECT_EQ(session.getGiftReqNum(), 12);
    EXPECT_EQ(session.getUnreadMesgCount(), 32) << "greetings are shown elsewhere";

    read(request, R"({"system_message":5,"system_message_count_by_type":{"greet":7},"receivedcount":3})");
    // Absent fields count as 0, and 5 - 7 is held at 0 instead of lowering the total. The smaller
    // receivedcount of 3 leaves the earlier 10 in place.
    EXPECT_EQ(session.getMessageCount(), 0);
    EXPECT_EQ(GetCurrentMessageCount::s_nReceivedCount, 10);

    const std::string news = R"({"enhance_message":["harvest day"]})";
    read(request, news);
    EXPECT_TRUE(session.getHasUnReadSystemEnhanceMsg());
    read(request, "{}");
    EXPECT_FALSE(session.getHasUnReadSystemEnhanceMsg());
    read(request, news);
    EXPECT_FALSE(session.getHasUnReadSystemEnhanceMsg()) << "it was there before";
}
