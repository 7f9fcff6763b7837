/*
 * Follows a name and card from doVerify() to the web request and back to a Lua callback, which
 * notes whether it succeeded and the text of the answer.
 */
#include "Game/Session/WebService/Delegate/IdentityVerification.h"

#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Scripts.h"

TEST_F(ActionQueue, ScriptsHearWhetherANameFitsItsCard)
{
    const Scripts scripts{*getApp()->getLuaService()};
    const auto verify = [&](const char* card, const char* name)
    {
        IdentityVerification::doVerify(card, name,
                                       scripts.keep("function(success, answer) note(tostring(success), answer) end"));
    };
    // The empty name sends nothing and its callback leaves no note, so three calls make two
    // requests.
    verify("11", "");
    verify("11", "A&B");
    verify("12", "C");
    ASSERT_EQ(web.requests.size(), 2u);
    const std::string body = WebRecorder::getBody(*web.requests[0]);
    EXPECT_NE(body.find("&idcard=11&realname=A%26B"), std::string::npos) << body;
    answer(R"({"code":0})");
    // A failed request still calls back, with false and empty text.
    web.end(false);
    EXPECT_EQ(scripts.takeNotes(), R"(true {"code":0};false ;)");
}
