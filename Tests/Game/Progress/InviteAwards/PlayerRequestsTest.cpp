/*
 * Feeds JSON replies to requests about other players and checks which answer the game's event
 * center passes on. The fixture connects its slots to three signals, read() lets a request process
 * one reply, and the slots leave what they were told in one string for the test to compare. The
 * last test looks the other way, at the body that a request sends.
 */
#include "Game/Progress/InviteAwards/PlayerRequests.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/PlayerData.h"
#include "Tests/Support/ActionQueue.h"

#include <gmock/gmock.h>

namespace
{
class PlayerRequests : public ActionQueue, public engine::has_slots
{
protected:
    PlayerRequests()
    {
        CQMEventCenter* const events = getApp()->getEventCenter();
        events->sigPlayerSearchResult.connect(this, &PlayerRequests::onPlayer);
        // Both signals end in the same slot, so "yes" or "no" doesn't tell which of them was
        // raised.
        events->sigAddNeighborRespond.connect(this, &PlayerRequests::onAnswer);
        events->sigInviterSearchResult.connect(this, &PlayerRequests::onAnswer);
    }
    void onPlayer(PlayerData* player)
    {
        heard = player ? std::string(player->getUid()) + " " + std::to_string(player->getLevel()) : "nobody";
    }
    void onAnswer(bool yes) { heard = yes ? "yes" : "no"; }

    template <class Request> std::string read(Request&& request, const std::string& reply)
    {
        // Clears the answer to the previous reply, so that "nothing" means that no signal came
        // during this call.
        heard = "nothing";
        Zentik::CJSONReader reader;
        EXPECT_TRUE(reader.parse(reply.data(), reply.size())) << reply;
        request.process(reader.getRootDataObject());
        return heard;
    }

    std::string heard = "nothing";
};
}

TEST_F(PlayerRequests, TellWhatTheServerAnswers)
{
    // The empty username doesn't matter: the player is still reported, with snsid as the uid.
    EXPECT_EQ(read(GetPlayerByDisplayId("F7"), R"({"username": "", "level": 12, "snsid": "42"})"), "42 12");
    // A bare text is reported as a null player, while an array raises no signal at all.
    EXPECT_EQ(read(GetPlayerByDisplayId("F7"), R"("nobody")"), "nobody");
    EXPECT_EQ(read(GetPlayerByDisplayId("F7"), "[]"), "nothing");
    // A status inside data wins over one beside it: the last reply has 1 outside and 2 inside, and
    // the answer is "no".
    const struct
    {
        const char* reply;
        const char* heard;
    } additions[] = {{R"({"data": {"status": 1}})", "yes"},
                     {R"({"status": 1})", "yes"},
                     {R"({"status": 1, "data": {"status": 2}})", "no"}};
    for (const auto& each : additions)
        EXPECT_EQ(read(AddNeighbor(nullptr, "other"), each.reply), each.heard) << each.reply;
    EXPECT_EQ(read(InviteFriend("F8"), R"({"status": true})"), "yes");
    EXPECT_EQ(read(InviteFriend("F8"), "{}"), "no");
    EXPECT_EQ(read(InviteFriend("F8"), "[]"), "nothing");
}

TEST_F(PlayerRequests, NameEachPlayerWhoHasAnId)
{
    engine::Array* const uids = engine::Array::create();
    for (const char* const uid : {"a", "", "b"})
        uids->addObject(engine::String::create(uid));
    AddNeighbor request(uids, "farm_id");
    const std::string body = WebRecorder::getBody(request);
    // The empty id leaves no entry between a and b, and the underscore of farm_id is sent as %5F.
    EXPECT_THAT(body, testing::ContainsRegex("from=farm%5Fid.*tosnsid..=a&tosnsid..=b$"));
}
