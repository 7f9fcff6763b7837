/*
 * Checks how a CWebService builds its parameters, judges a reply, tells scripts about it and turns
 * to other servers. The first tests send nothing: they read the parameters as text or hand a reply
 * to the request directly. The tests of GameRequests send to three local servers and count what
 * each of them was asked. All of them share GlobalData and the services of the fixture, whose
 * error handler only records, so a test can compare the codes that were reported.
 */
#include "Game/Session/WebService/CWebService.h"

#include "Engine/Files/UserDefaults.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Host/GameServer.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/CErrorHandler.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Util/CEncoding.h"
#include "Library/Util/Md5.h"
#include "Tests/Support/Frames.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"
#include "Tests/Support/WebRecorder.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <rapidjson/document.h>

#include <functional>

using namespace testing;

namespace
{
// Stands in for the game's error handler. The codes add up until a test clears them, while detail
// keeps only the last error's text and is empty if the error has none.
struct Errors : Zentik::CErrorHandler
{
    void onError(Zentik::CError* error) override
    {
        codes.push_back(error->getErrorCode());
        const char* const text = error->getValue("request_detail");
        detail = text ? text : "";
    }
    std::vector<int> codes;
    std::string detail;
};

// The text begins with the question mark, which the tests cut off before they read the rest.
std::string getQuery(CWebService& request)
{
    std::stringstream query;
    request.writeParameters(query);
    return query.str();
}

// Splits at the ampersands before it decodes, so an encoded one stays within its value:
// "get%20tree%26" becomes "get tree&". If a name occurs twice, the last value counts.
std::map<std::string, std::string> readForm(const std::string& text)
{
    std::map<std::string, std::string> values;
    std::stringstream entries(text);
    for (std::string entry; std::getline(entries, entry, '&');)
        values[entry.substr(0, entry.find('='))] = Zentik::urlDecode(entry.substr(entry.find('=') + 1));
    return values;
}

class CWebServiceTest : public Test
{
protected:
    // The recorder is registered before the error handler is first asked for, so the services hand
    // out this one. The capital letter in the player's id matters, because the signature uses the
    // id in small letters.
    CWebServiceTest()
    {
        services->getIocContainer()->registerInstance<Zentik::CErrorHandler>(errors);
        services->getErrorHandler();
        GlobalData::instance()->getPlayerData()->setUid("Player7");
        GlobalData::instance()->getConfigData()->setPostMergeEnabled(true);
    }
    // GlobalData outlives the test, so what would change the parameters of the next one is put
    // back.
    ~CWebServiceTest() override
    {
        GlobalData::instance()->getPlayerData()->setUid("");
        GlobalData::instance()->getConfigData()->setCSEnabled(false);
    }

    /// What the servers expect.
    std::string sign(const std::string& requestId, const std::string& timestamp) const
    {
        // Builds the signature independently of the game's code: the parts are joined by
        // underscores in a fixed order and hashed with MD5. The id is in small letters here,
        // though the form carries it as "Player7".
        const std::string text = services->getAppContext()->getAppCategory() + "_" + requestId + "_player7_" +
                                 timestamp + "_" + services->getAppContext()->getAppVersion() + "_" +
                                 std::string(32, '0');
        return Zentik::md5Hex(text);
    }

    // Declared first and so destroyed last, after the services that may still use autoreleased
    // objects.
    engine::AutoreleasePool pool;
    const GameServices services;
    Errors* const errors = new Errors;
};
}

TEST_F(CWebServiceTest, AFormCarriesSignedCommonParameters)
{
    CWebService first;
    first.initWithMobile();
    first.addActionParams("get tree&", true);
    first.makeDocPostReq();
    const auto form = readForm(WebRecorder::getBody(first));
    EXPECT_EQ(form.at("action"), "get tree&");
    EXPECT_EQ(form.at("snsid"), "Player7");
    EXPECT_EQ(form.at("post_merge"), "true");
    EXPECT_EQ(form.at("qms_sign"), sign(form.at("requestid"), form.at("timestamp")));

    // With this setting the passport takes the place of snsid in the parameters, but the signature
    // is still made with the player's id.
    GlobalData::instance()->getConfigData()->setCSEnabled(true);
    GlobalData::instance()->setPassportId("P1");
    CWebService second;
    second.addGiftActionParams("send");
    const auto next = readForm(getQuery(second).substr(1));
    // Compares two values at once: "P1" followed by the "1" of is_cs.
    EXPECT_EQ(next.at("gmt_passportid") + next.at("is_cs"), "P11");
    EXPECT_FALSE(next.contains("snsid"));
    // The number goes up by one from request to request, even between separate objects.
    EXPECT_EQ(std::stoi(next.at("requestid")), std::stoi(form.at("requestid")) + 1);
    EXPECT_EQ(next.at("qms_sign"), sign(next.at("requestid"), next.at("timestamp"))) << "always with the player's id";
}

// The gateway gets one JSON document, whose data holds the action, the parameters and the last
// argument in this order. The tests read it back from the address and then from the body.
TEST_F(CWebServiceTest, ADocumentGoesToTheGateway)
{
    CWebService request;
    request.initWithMobileGateway("Farm.handle", "load", "retrieve");
    // These characters have a meaning in an address or lie outside ASCII, so they survive only if
    // the document is encoded as a whole.
    request.addDataParam("version", "2&%# \xc3\xa4");
    request.addDataParam("level", 7);
    for (const char* const text : {"a", "b"})
    {
        request.addDataArrayParam("list", text);
        // The second round writes to the same key, so "b" replaces "a", whereas the list above
        // keeps both.
        request.addDataDictionaryParam("table", "key", text);
    }
    // The name already belongs to a number, so this call changes nothing and level stays 7.
    request.addDataArrayParam("level", "not a list");
    EXPECT_EQ(getQuery(request).substr(0, 6), "?req={");

    rapidjson::Document sent;
    // The five characters that are cut off are "?req=".
    sent.Parse(Zentik::urlDecode(getQuery(request).substr(5)).c_str());
    ASSERT_TRUE(sent.IsObject());
    EXPECT_STREQ(sent["Target"].GetString(), "Farm.handle");
    EXPECT_STREQ(sent["data"][0].GetString(), "load");
    EXPECT_STREQ(sent["data"][2].GetString(), "retrieve");
    const auto& parameters = sent["data"][1];
    EXPECT_STREQ(parameters["version"].GetString(), "2&%# \xc3\xa4");
    EXPECT_EQ(parameters["list"].Size(), 2u);
    EXPECT_STREQ(parameters["table"]["key"].GetString(), "b");
    EXPECT_EQ(parameters["level"].GetInt(), 7);
    EXPECT_EQ(parameters["qms_sign"].GetString(), sign(std::to_string(parameters["requestid"].GetUint64()),
                                                       std::to_string(parameters["timestamp"].GetInt64())));

    // Plain entries stand before the document in the address, sorted by name and not by the order
    // of these calls. In the body they become parameters of the document, unless it has one of
    // that name.
    request.addEntry("more", "x");
    request.addEntry("level", "9");
    EXPECT_EQ(getQuery(request).substr(0, 21), "?level=9&more=x&req={");
    sent.Parse(WebRecorder::getBody(request).c_str());
    EXPECT_STREQ(sent["data"][1]["more"].GetString(), "x");
    EXPECT_EQ(sent["data"][1]["level"].GetInt(), 7) << "the document wins";
}

// A numeric address gets a Host header with the name from the default service address. A second
// numeric address must not add another header, and an address with a name removes it.
TEST_F(CWebServiceTest, NamesTheHostWhereTheAddressIsANumber)
{
    services->getWebContext()->setDefaultServiceURL("https://farm.localhost/");
    CWebService request;
    request.initWithUrl("http://10.0.0.1/a");
    request.setServiceURL("http://10.0.0.2/a");
    ASSERT_EQ(request.getHeaderCnt(), 1);
    EXPECT_EQ(request.getHeader(0), "Host:farm.localhost");
    request.setServiceURL("http://other.localhost/a");
    EXPECT_EQ(request.getHeaderCnt(), 0);
}

TEST_F(CWebServiceTest, ChecksEveryReply)
{
    // A code of 0 means that no error may be reported. Where a reply holds several signs, the
    // cases fix which one counts: maintenance goes before an update, and an update before an error
    // code. A maintencing of 0 is no maintenance, so the code 2022 decides.
    const struct
    {
        std::string reply;
        int code;
        int category = 0;
    } cases[] = {
        {R"({"maintencing": 1, "needUpdate": true})", -999, LogCategory::User},
        {R"({"maintencing": 0, "error_code": 2022})", -994, LogCategory::User},
        {R"({"needUpdate": true, "error_code": 7})", -998, LogCategory::User},
        {R"({"needReload": 1, "defaultServerUrl": "https://new.localhost/"})", -995, LogCategory::User},
        {R"({"error_code": 2005})", -997, LogCategory::User},
        {R"({"error_code": "31", "error_msg": "no"})", 31, LogCategory::Network},
        {R"({"error_code": 0})", 0},
        {"success", 0},
        {"<html>", 1001001, LogCategory::UserData},
        {"[1]", 0},
    };
    GlobalData::instance()->setIsLoggedIn(true);
    for (const auto& test : cases)
    {
        CWebService request;
        // The extra byte is the text's closing zero, which has to be part of the response data.
        request.getResponseData().assign(test.reply.c_str(), test.reply.c_str() + test.reply.size() + 1);
        request.onWebRequestSuccessed(&request);
        EXPECT_EQ(errors->codes, test.code ? std::vector<int>{test.code} : std::vector<int>{}) << test.reply;
        if (test.code && request.hasError())
            EXPECT_EQ(request.getError()->getCategory(), test.category) << test.reply;
        errors->codes.clear();
    }
    // It was set before the loop, so one of the replies has ended the log-in.
    EXPECT_FALSE(GlobalData::instance()->getIsLoggedIn());
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    EXPECT_EQ(defaults->getString("reload_default_url"), "https://new.localhost/");
    EXPECT_EQ(defaults->getInt("need_reload_times"), 1);
    // The defaults are shared with other tests, so the address and the count that needReload left
    // are cleared.
    defaults->setString("reload_default_url", "");
    defaults->setInt("need_reload_times", 0);
}

TEST_F(CWebServiceTest, ScriptsHearOfTheReplyAndOfAFailure)
{
    const Scripts scripts(*services->getLuaService());
    // Runs one request with a Lua handler to its end and returns what the handler noted: whether
    // it succeeded, and the value of "a" or "none" if there was no data.
    const auto end = [&](bool ignoresErrors, const std::string& reply)
    {
        const std::unique_ptr<CWebService> request(CWebService::createWithHandler(
            scripts.keep("function(request, data) request = tolua.cast(request, 'CWebService') "
                         "note(tostring(request:isSuccess()), data and data:getInt32('a', 0) or 'none') end")));
        request->setWillIgnoreError(ignoresErrors);
        request->getResponseData().assign(reply.c_str(), reply.c_str() + reply.size() + 1);
        request->onWebRequestSuccessed(request.get());
        return scripts.takeNotes();
    };
    EXPECT_EQ(end(false, R"({"a": 5})"), "true 5;");
    EXPECT_EQ(end(false, R"({"error_code": 5})"), "false none;");
    // A request that ignores errors neither calls its handler nor reports the code, so below only
    // the 5 is on record.
    EXPECT_EQ(end(true, R"({"error_code": 6})"), "");
    EXPECT_EQ(errors->codes, std::vector<int>{5});
}

// The handler stores the request, its data and a nested object in Lua globals, which outlast the
// C++ objects. Using them later has to raise a Lua error that pcall can catch, not touch freed
// memory.
TEST_F(CWebServiceTest, ScriptsThatKeepARequestOrItsReplyFindThemEmptyLater)
{
    const Scripts scripts(*services->getLuaService());
    std::unique_ptr<CWebService> request(CWebService::createWithHandler(scripts.keep(R"(function(request, data)
        keptRequest, keptData, keptTree = request, data, data:getObject('tree')
        note(request:kvMap():getValue('farm'), keptTree:getInt32('age', 0)) end)")));
    request->addEntry("farm", "home");
    const std::string reply = R"({"tree": {"age": 5}})";
    request->getResponseData().assign(reply.c_str(), reply.c_str() + reply.size() + 1);
    request->onWebRequestSuccessed(request.get());
    EXPECT_EQ(scripts.takeNotes(), "home 5;");
    // Destroys the request while Lua still holds on to it.
    request = nullptr;
    scripts.run("assert(not pcall(keptRequest.isSuccess, keptRequest)) "
                "for _, data in ipairs({keptData, keptTree}) do assert(not pcall(data.isDictionary, data)) end");
}

namespace
{
/// The game's server with two others that can stand in for it.
class GameRequests : public CWebServiceTest
{
protected:
    // The order of the fallback addresses is the order in which the servers are tried. The servers
    // are members and so already exist when their addresses are read here.
    GameRequests()
    {
        context.setServiceURL(usual.getUrl().c_str());
        context.addFallbackUrl(first.getUrl().c_str());
        context.addFallbackUrl(second.getUrl().c_str());
        services.connect();
    }

    // Tells by its destructor when a request is over. A request that was sent is deleted at its
    // end, which is why ask() creates it with new and doesn't delete it.
    struct Probe : CWebService
    {
        explicit Probe(bool& isOver) : m_isOver(isOver) {}
        ~Probe() override { m_isOver = true; }
        bool& m_isOver;
    };
    /// Sends a request and waits for its end. The answer says how often each server was asked.
    std::vector<size_t> ask(const std::function<void(CWebService&)>& setUp)
    {
        bool isOver = false;
        auto* const request = new Probe(isOver);
        setUp(*request);
        request->send();
        EXPECT_TRUE(runUntil([&] { return isOver; }));
        // Taking the requests also empties the lists, so each call counts only its own.
        return {usual.takeRequests().size(), first.takeRequests().size(), second.takeRequests().size()};
    }

    // Has to stand before the servers, which are given this path when they are constructed.
    const std::string replies = engine::Files::getResourcePath() + "../server";
    GameServer usual{{replies}};
    GameServer first{{replies}};
    GameServer second{{replies}};
    CWebContext& context = *services->getWebContext();
};

void askForm(CWebService& request)
{
    request.initWithMobile();
    request.addActionParams("anything", true);
}
}

TEST_F(GameRequests, GoToOtherServersWhenTheUsualOneFails)
{
    // Three failures are followed by a good fourth answer, so the request succeeds on the last try
    // that the usual server gets.
    usual.answer("/mobile.php", {.status = 500, .times = 3});
    EXPECT_THAT(ask(askForm), ElementsAre(4, 0, 0));
    EXPECT_EQ(context.getServiceURL(), usual.getUrl()) << "it has recovered";

    // Now nobody recovers: four tries at the usual server and three at each of the others end in a
    // single reported error.
    for (GameServer* const server : {&usual, &first, &second})
        server->answer("/mobile.php", {.status = 500});
    services->getUserContext()->setLoginSession("s3cret");
    EXPECT_THAT(ask(askForm), ElementsAre(4, 3, 3));
    EXPECT_THAT(errors->codes, ElementsAre(1021500));
    // The detail of the error names the session's parameter but must not show its value.
    EXPECT_NE(errors->detail.find("login_session=***"), std::string::npos) << errors->detail;

    // The first fallback fails once and then answers, which makes two tries there. It thereby
    // becomes the service address, so the next request goes to it alone.
    first.answer("/mobile.php", {.status = 500, .times = 1});
    EXPECT_THAT(ask(askForm), ElementsAre(4, 2, 0));
    EXPECT_EQ(context.getServiceURL(), first.getUrl());
    EXPECT_THAT(ask(askForm), ElementsAre(0, 1, 0));
    EXPECT_EQ(errors->codes.size(), 1u);
}

// A 403 isn't worth a second try at the same server, but the next server may still answer. A
// request with an address of its own has no next server and ends after one try.
TEST_F(GameRequests, AskNobodyAgainWhoRefuses)
{
    for (GameServer* const server : {&usual, &first, &second})
        server->answer("/mobile.php", {.status = 403});
    EXPECT_THAT(ask(askForm), ElementsAre(1, 1, 1));
    EXPECT_THAT(ask([&](CWebService& request) { request.initWithUrl(usual.getUrl() + "mobile.php"); }),
                ElementsAre(1, 0, 0));
}

// The fallback's status is 200, which ends the tries, but its body isn't a reply of the game. The
// service address therefore stays with the usual server.
TEST_F(GameRequests, DontMoveToAServerThatAnswersWithAPage)
{
    usual.answer("/mobile.php", {.status = 500});
    first.answer("/mobile.php", {.status = 200, .body = "<html>Back soon</html>"});
    EXPECT_THAT(ask(askForm), ElementsAre(4, 1, 0));
    EXPECT_EQ(context.getServiceURL(), usual.getUrl());
}

// A request with its own address doesn't use the fallbacks but gets more tries there: after five
// failures the sixth succeeds.
TEST_F(GameRequests, StayAtAnAddressOfTheirOwn)
{
    usual.answer("/mobile.php", {.status = 500, .times = 5});
    EXPECT_THAT(ask([&](CWebService& request) { request.initWithUrl(usual.getUrl() + "mobile.php"); }),
                ElementsAre(6, 0, 0));
    EXPECT_EQ(context.getServiceURL(), usual.getUrl());
}
