/*
 * Builds the two gift requests and looks at the body that WebRecorder gets from each; no reply is
 * read. The checks search for fragments, so they fix how receivers, gift and flags are written and
 * leave the rest open.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Game/Players/Inbox/Requests/SendGift.h"
#include "Game/Players/SendGifts/SendAllGift.h"
#include "Tests/Game/Session/WebService/InitData/Farm.h"
#include "Tests/Support/WebRecorder.h"

#include <gmock/gmock.h>

using testing::AllOf;
using testing::HasSubstr;
using testing::Not;

namespace
{
using GiftRequests = Farm;
}

TEST_F(GiftRequests, NameReceiversAndGift)
{
    engine::Array* const friends = engine::Array::create();
    for (const char* const uid : {"7", "8"})
        friends->addObject(engine::String::create(uid));
    // With an empty third argument gift_type is left out, not sent empty.
    SendAllGift toAll(friends, "2004", "", true);
    EXPECT_THAT(WebRecorder::getBody(toAll), AllOf(HasSubstr("ids[]=7&ids[]=8"), HasSubstr("&giftid=2004"),
                                                   HasSubstr("&needNotification=1"), Not(HasSubstr("gift_type"))));

    // The null becomes an empty message parameter: the & right behind it shows that no text
    // follows.
    SendGift withMessage("7", "2004", "31", "wish", nullptr, false);
    EXPECT_THAT(WebRecorder::getBody(withMessage),
                AllOf(HasSubstr("&ids[]=7"), HasSubstr("&wishids[]=31"), HasSubstr("&gift_type=wish"),
                      HasSubstr("&message=&"), HasSubstr("&needNotification=0")));
}
