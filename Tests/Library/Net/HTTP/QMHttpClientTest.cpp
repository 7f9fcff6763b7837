/*
 * Drives QMHttpClient against GameServer, a local server whose answers each test sets, and checks
 * both what the server received and what the delegates were told. A request goes from send to the
 * workers of QMThreadPool; its answer comes back on the test's own thread while finish runs
 * frames, and Listener notes it. Requests are made with new and handed over to the client. The
 * counter alive falls to zero once all are deleted, which tells finish that the work is done and
 * shows the fixture that none leaked.
 */
#include "Library/Net/HTTP/QMHttpClient.h"

#include "Engine/Files/Files.h"
#include "Engine/Scene/Director.h"
#include "Host/GameServer.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/LogWriter.h"
#include "Library/Debugging/Logging.h"
#include "Library/Global/CLibraryGlobal.h"
#include "Library/Net/HTTP/CURLOptions.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"
#include "Library/Net/HTTP/QMHttpTask.h"
#include "Library/Net/HTTP/RequestSigning.h"
#include "Library/Net/HTTP/UrlHost.h"
#include "Library/Threading/QMThreadPool.h"
#include "Library/Util/Md5.h"
#include "Tests/Support/Frames.h"
#include "Tests/Support/JavaMachine.h"

#include <event2/dns.h>
#include <event2/dns_struct.h>
#include <event2/event.h>
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <arpa/inet.h>

#include <chrono>
#include <filesystem>
#include <fstream>
#include <functional>
#include <thread>

using namespace Zentik;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

namespace
{
// Raised and lowered by Request's constructor and destructor. It is atomic so that a request may
// end on whichever thread holds it last.
std::atomic<int> alive{0};

class Request : public CWebRequestBase
{
public:
    // With the default of 0 retries, the first failure is already the answer.
    Request(const std::string& url, WebMethod method = WebMethodGet, int retries = 0)
    {
        ++alive;
        setServiceURL(url.c_str());
        setWebMethod(method);
        setRetryCount(static_cast<uint8_t>(retries));
    }
    ~Request() override { --alive; }
    // This text is put behind the URL as it is, so it has to bring its own question mark, as "?x=1
    // 2" does further down.
    void writeParameters(std::stringstream& out) override { out << parameters; }

    std::string parameters;
};

/// Notes each answer as "200 body" or "404".
class Listener : public IWebRequestDelegate
{
public:
    void onWebRequestSuccessed(CWebRequestBase* request) override
    {
        // Delegates may touch game state without locks only if they are called on the thread that
        // runs the frames; here that is the thread that made the listener.
        EXPECT_EQ(std::this_thread::get_id(), thread);
        // The data carries a zero at its end, so it can be read as a C string.
        EXPECT_EQ(request->getResponseData().back(), '\0');
        answers.push_back(std::string("+") + request->getResponseDataString());
        // Runs after the answer is noted, so a test can still turn this success into an error or
        // ask for another try.
        onSuccess(request);
    }
    void onWebRequestFailed(CWebRequestBase* request) override
    {
        EXPECT_EQ(std::this_thread::get_id(), thread);
        EXPECT_EQ(request->getError()->getCategory(), 4);
        EXPECT_STRNE(request->getError()->getMessage(), "");
        // A failure is noted as a minus and the error code, so 1021404 becomes "-1021404".
        answers.push_back("-" + std::to_string(request->getError()->getErrorCode()));
    }

    const std::thread::id thread = std::this_thread::get_id();
    std::vector<std::string> answers;
    // Does nothing by default, because calling an empty std::function would throw.
    std::function<void(CWebRequestBase*)> onSuccess = [](CWebRequestBase*) {};
};

std::string contentFolder()
{
    const std::string folder = engine::Files::getWritablePath() + "server";
    std::filesystem::create_directories(folder);
    return folder;
}

/// As in a network without a way out, which swallows all questions.
class SilentNameServer
{
public:
    SilentNameServer()
    {
        // The port stays 0, so the system picks a free one; getsockname reads it back for the
        // address.
        sockaddr_in place{};
        place.sin_family = AF_INET;
        place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof(place);
        EXPECT_EQ(bind(m_socket, reinterpret_cast<sockaddr*>(&place), size), 0);
        getsockname(m_socket, reinterpret_cast<sockaddr*>(&place), &size);
        address = "127.0.0.1:" + std::to_string(ntohs(place.sin_port));
    }
    ~SilentNameServer() { close(m_socket); }

    /// Whether a question has come since the last time.
    bool isAsked() const
    {
        // The socket doesn't block, so recv fails as soon as the queue is empty. Reading until
        // then means the next call reports just newer questions.
        char question[512];
        bool isAsked = false;
        while (recv(m_socket, question, sizeof(question), 0) > 0)
            isAsked = true;
        return isAsked;
    }

    std::string address;

private:
    const int m_socket = socket(AF_INET, SOCK_DGRAM | SOCK_NONBLOCK, 0);
};

class QMHttpClientTest : public testing::Test
{
protected:
    QMHttpClientTest()
    {
        QMThreadPool::Start();
        client->init();
    }
    // Stopping the pool here, before the members are destroyed, keeps workers from using a dead
    // server or listener. A request still counted after that has leaked.
    ~QMHttpClientTest() override
    {
        QMThreadPool::Stop();
        EXPECT_EQ(alive, 0);
    }

    /// Runs frames until every request has its answer.
    void finish()
    {
        runUntil([] { return !alive; });
        engine::Director::instance()->updateScene(0.01f);
    }
    // The client deletes the request once it is done, so a caller mustn't use the pointer after
    // its answer may have come.
    void send(Request* request)
    {
        request->setDelegate(&listener);
        client->send(request, false);
    }
    // Answers of earlier calls are dropped first. One request can leave several entries if the
    // delegate asks for another try.
    std::vector<std::string> answersOf(Request* request)
    {
        listener.answers.clear();
        send(request);
        finish();
        return listener.answers;
    }

    // One instance serves all tests, so a test that changes a setting such as cookies, certificate
    // or name servers has to put it back.
    QMHttpClient* const client = QMHttpClient::instance();
    GameServer server{{contentFolder()}};
    Listener listener;
};
}

TEST_F(QMHttpClientTest, GivesEveryRequestOneAnswer)
{
    server.answer("/ok", {200, "hello", {{"Content-Type", "text/plain"}}});
    // A 202 is a success for a POST but a failure for a GET, as the two cases below show.
    server.answer("/accepted", {202, "later"});
    server.answer("/cut", {200, std::string(1000, 'x'), {}, 0, GameServer::Ending::Cut});
    // The answer redirects to itself, so the client has to give up at some number of redirects.
    server.answer("/round", {302, "", {{"Location", "/round"}}});
    const std::string url = server.getUrl();
    const std::string nobody = "http://127.0.0.1:1/";
    // A failed HTTP status is added to 1021000, so 404 gives 1021404. A libcurl error is added to
    // 1021600: a transfer cut short is 18 and gives 1021618, a refused connection is 7 and gives
    // 1021607.
    const struct
    {
        std::string url;
        WebMethod method;
        const char* answer;
    } cases[] = {{url + "ok", WebMethodGet, "+hello"},
                 {url + "ok", WebMethodPost, "+hello"},
                 {url + "accepted", WebMethodPost, "+later"},
                 {url + "accepted", WebMethodGet, "-1021202"},
                 {url + "missing", WebMethodGet, "-1021404"},
                 {url + "cut", WebMethodGet, "-1021618"},
                 {url + "round", WebMethodGet, "-1021647"},
                 {nobody, WebMethodPut, "-1021607"},
                 {"", WebMethodGet, "-1021603"},
                 {"gopher" + url.substr(4) + "_GET%20/ok", WebMethodGet, "-1021601"},
                 {url + "ok", static_cast<WebMethod>(3), "-1021599"}};
    // The gopher address swaps the first four letters of the URL, "http". If libcurl were allowed
    // to speak gopher, it would send the server a plain "GET /ok", so the expected error shows
    // that the scheme is turned down.
    for (const auto& test : cases)
        EXPECT_THAT(answersOf(new Request(test.url, test.method)), ElementsAre(test.answer)) << test.url;

    // Nobody is told, and nothing is left.
    client->send(new Request(url + "ok"), false);
    client->send(new Request(url + "missing"), false);
    finish();
}

TEST(CWebRequestBase, EndsAnAnswerThatHasNoEnd)
{
    CWebRequestBase request;
    // Each block has 1 MiB. The loop ends when receive refuses one, at the latest the 1001st,
    // since an answer without end would otherwise fill the memory.
    const std::string block(1 << 20, 'x');
    for (int i = 0; request.receive(block.data(), block.size()); ++i)
        ASSERT_LT(i, 1000);
}

TEST_F(QMHttpClientTest, TriesAgainWhileItMay)
{
    // The answers set below hold for two requests each; after those the server falls back to this
    // file.
    std::ofstream(contentFolder() + "/weak") << "strong";
    // With status 500 and three retries the server sees 500, 500 and then the file, three requests
    // in all. With one retry the second 500 is final. A 404 would not change by asking again, so
    // it is sent once.
    const struct
    {
        int status;
        int retries;
        const char* answer;
        size_t requests;
    } cases[] = {{500, 3, "+strong", 3}, {500, 1, "-1021500", 2}, {429, 3, "+strong", 3}, {404, 3, "-1021404", 1}};
    for (const auto& test : cases)
    {
        server.answer("/weak", {test.status, "", {}, 0, GameServer::Ending::Whole, 2});
        EXPECT_THAT(answersOf(new Request(server.getUrl() + "weak", WebMethodPost, test.retries)),
                    ElementsAre(test.answer));
        // takeRequests also empties the server's list, so the next case counts from zero.
        EXPECT_EQ(server.takeRequests().size(), test.requests) << test.status;
    }

    // A delegate may find that an answer is none.
    server.answer("/weak", {200, "strong"});
    // Each success is turned into an error with a wish to retry. One retry is allowed, so the
    // success comes twice and then the delegate's own code 7 arrives unchanged.
    listener.onSuccess = [](CWebRequestBase* request)
    {
        request->setError(4, 7, "wrong");
        request->setRetryFlag(true);
    };
    EXPECT_THAT(answersOf(new Request(server.getUrl() + "weak", WebMethodGet, 1)),
                ElementsAre("+strong", "+strong", "-7"));
}

TEST_F(QMHttpClientTest, GivesAServerTimeToRecover)
{
    server.answer("/", {500, ""});
    const auto waitForRequests = [this](size_t count)
    {
        // Adds up the batches that takeRequests hands out. No frame runs in this loop, so it ends
        // just when requests go out without frames.
        for (size_t requests = 0; requests < count; requests += server.takeRequests().size())
            std::this_thread::yield();
    };
    send(new Request(server.getUrl(), WebMethodGet, 3));
    waitForRequests(1);
    int frames = 0;
    // The check takes the second request off the server's list, so the wait in the pause counts
    // only later ones.
    EXPECT_TRUE(runUntil([&] { return ++frames > 1 && !server.takeRequests().empty(); }));
    EXPECT_GE(frames, 50) << "half a second";

    // There are no frames in a pause.
    client->pause();
    // One try and three retries make four requests, of which two are done. The last two have to go
    // out while no frame runs, or this wait would not end.
    waitForRequests(2);
    client->resume();
    finish();
    EXPECT_THAT(listener.answers, ElementsAre("-1021500"));
}

TEST_F(QMHttpClientTest, BuysNothingTwiceWhenAConnectionEnds)
{
    server.answer("/barn", {200, "red"});
    // The connection ends before a single byte of an answer, which is libcurl's error 52 and gives
    // 1021652.
    server.answer("/gone", {200, "", {}, 0, GameServer::Ending::Cut});
    const auto answerOf = [this](const char* path, WebMethod method)
    {
        auto* const request = new Request(server.getUrl() + path, method);
        request->setPriority(2); // has one worker, so the next request finds the connection of the one before
        return answersOf(request).at(0);
    };
    // When a kept connection turns out to be dead, libcurl may send a request again by itself,
    // though the retry count here is 0. That is harmless for a GET, hence two requests. A POST or
    // PUT may already have taken effect, so it has to go out just once.
    const struct
    {
        WebMethod method;
        size_t requests;
    } cases[] = {{WebMethodGet, 2}, {WebMethodPost, 1}, {WebMethodPut, 1}};
    for (const auto& test : cases)
    {
        EXPECT_EQ(answerOf("barn", WebMethodGet), "+red");
        // Drops the request for the barn, so that the count below is for the second path alone.
        server.takeRequests();
        EXPECT_EQ(answerOf("gone", test.method), "-1021652");
        EXPECT_EQ(server.takeRequests().size(), test.requests) << test.method;
    }
}

TEST_F(QMHttpClientTest, SendsWhatTheRequestSays)
{
    server.answer("/", {200, ""});
    server.answer("/a b", {200, ""});
    auto* const get = new Request(server.getUrl() + "a b", WebMethodGet);
    get->parameters = "?x=1 2";
    get->addHeader("X-Farm: 7");
    send(get);
    finish();
    const std::string body(2000, '\0'); // libcurl would ask first whether it may send that much
    auto* const post = new Request(server.getUrl(), WebMethodPost);
    // The body is all zeros, so it arrives whole only if the given length is used and not the end
    // of a C string.
    post->setPostData(body.data(), body.size());
    send(post);
    finish();
    auto* const put = new Request(server.getUrl(), WebMethodPut);
    *put->getContentPtr() << "content";
    send(put);
    finish();

    const std::vector<GameServer::Request> requests = server.takeRequests();
    ASSERT_EQ(requests.size(), 3u);
    // Spaces are encoded both in the path and in the parameters, while the question mark and the
    // equals sign keep their meaning.
    EXPECT_EQ(requests[0].url, "/a%20b?x=1%202");
    EXPECT_EQ(requests[0].headers.at("x-farm"), "7");
    EXPECT_EQ(requests[1].body, body);
    EXPECT_FALSE(requests[1].headers.contains("expect"));
    EXPECT_EQ(requests[2].method + requests[2].body, "PUTcontent");
}

TEST_F(QMHttpClientTest, SignsPostsToTheGameServers)
{
    server.answer("/mobile.php", {200, ""});
    const auto post = [&]
    {
        auto* const request = new Request(server.getUrl() + "mobile.php", WebMethodPost);
        request->setPostData("farm=1", 6);
        send(request);
        finish();
        return server.takeRequests().at(0).url;
    };
    // Naming the server isn't enough: posts stay unsigned until signing is switched on.
    add_sign_url(server.getUrl());
    EXPECT_EQ(post(), "/mobile.php");
    enable_sign(true);
    // The signature is the MD5 of the body followed by the salt, and it is added to the URL, so
    // the body itself stays as it was.
    EXPECT_EQ(post(), "/mobile.php?sign_str=" + md5Hex("farm=1" + salt()));
    // The switch is global and outlives this test.
    enable_sign(false);
}

TEST_F(QMHttpClientTest, TrustsOnlyItsAuthority)
{
    const std::string authority = engine::Files::getWritablePath() + "authority.pem";
    const std::string other = engine::Files::getWritablePath() + "other.pem";
    // The two servers use different authorities, and the client is told of the first one only.
    GameServer secure({contentFolder(), 0, 0, authority});
    const GameServer stranger({contentFolder(), 0, 0, other});
    secure.answer("/", {200, "safe"});
    client->setCertificateFile(authority);
    EXPECT_THAT(answersOf(new Request(secure.getSecureUrl())), ElementsAre("+safe"));
    EXPECT_THAT(answersOf(new Request(stranger.getSecureUrl())), ElementsAre("-1021660"));
    // Without a certificate file nothing can be verified. The transfer has to fail then, here with
    // libcurl's error 77, and not go on unverified.
    client->setCertificateFile("");
    EXPECT_THAT(answersOf(new Request(secure.getSecureUrl())), ElementsAre("-1021677"));
}

TEST_F(QMHttpClientTest, AnswersWhatCannotBeSent)
{
    auto* const request = new Request(server.getUrl(), WebMethodGet, 3);
    // This priority can't be served. The request still has to get an answer, and its three retries
    // don't change the outcome.
    request->setPriority(9);
    EXPECT_THAT(answersOf(request), ElementsAre("-1021600"));

    // A transfer that hangs for minutes doesn't hold up the end of the pool.
    server.answer("/", {200, "", {}, 0, GameServer::Ending::None});
    listener.answers.clear();
    send(new Request(server.getUrl(), WebMethodGet, 3));
    // Waits until the request has reached the server, so the transfer is really under way when the
    // pool stops.
    while (server.takeRequests().empty())
        std::this_thread::yield();
    const auto start = std::chrono::steady_clock::now();
    QMThreadPool::Stop();
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::minutes(1));
    // With the pool stopped, a new request fails at once. The interrupted first one gets no answer
    // yet; it goes out again after Start and brings "+late".
    send(new Request(server.getUrl(), WebMethodGet, 3));
    // finish would not return here, because the first request is still alive.
    runUntil([&] { return !listener.answers.empty(); });
    EXPECT_THAT(listener.answers, ElementsAre("-1021600")) << "the second one";
    server.answer("/", {200, "late"});
    QMThreadPool::Start();
    finish();
    EXPECT_THAT(listener.answers, ElementsAre("-1021600", "+late"));
}

TEST_F(QMHttpClientTest, LetsAPostArriveWhenTheGameEnds)
{
    // The answer is held back, so Stop comes while the POST is under way. Unlike the hanging GET
    // above, the POST is allowed to end, and finish delivers its answer although the pool no
    // longer runs.
    server.answer("/", {200, "saved", {}, 300});
    send(new Request(server.getUrl(), WebMethodPost));
    while (server.takeRequests().empty())
        std::this_thread::yield();
    QMThreadPool::Stop();
    finish();
    EXPECT_THAT(listener.answers, ElementsAre("+saved"));
}

TEST_F(QMHttpClientTest, AnswersAtOnceWhenAskedTo)
{
    server.answer("/", {200, "now"});
    auto* const request = new Request(server.getUrl());
    request->setDelegate(&listener);
    // No frame runs in this test, so the delegate has to be called before sendSync returns.
    client->sendSync(request, false);
    EXPECT_THAT(listener.answers, ElementsAre("+now"));
}

TEST_F(QMHttpClientTest, ForgetsDelegatesThatAreGone)
{
    server.answer("/", {200, "", {}, 100});
    auto* const request = new Request(server.getUrl());
    {
        // The listener dies at the end of this block, before the delayed answer comes. The request
        // has to notice that, or it would call into a destroyed object.
        Listener gone;
        request->setDelegate(&gone);
        client->send(request, false);
    }
    finish();
}

TEST_F(QMHttpClientTest, TellsAboutTheDocumentAndItsSize)
{
    server.answer("/", {200, "12345", {{"Last-Modified", "Thu, 01 Jan 1970 00:01:00 GMT"}, {"Content-Type", "a/b"}}});
    client->startDownloadSize();
    auto* const request = new Request(server.getUrl());
    request->setAskForFileTime(true);
    listener.onSuccess = [](CWebRequestBase* request)
    {
        // One minute after the start of 1970 is 60 seconds.
        EXPECT_EQ(request->getFileTime(), 60);
        EXPECT_EQ(request->getContentType(), "a/b");
    };
    EXPECT_THAT(answersOf(request), ElementsAre("+12345"));
    client->stopDownloadSize();
    // The next request doesn't ask for the file time, so the checks above must not run for it.
    listener.onSuccess = [](CWebRequestBase*) {};
    answersOf(new Request(server.getUrl()));
    // The second answer came after counting had stopped, so the five bytes of "12345" remain;
    // starting again sets the sum back to 0.
    EXPECT_EQ(client->getDownloadSize(), 5u);
    client->startDownloadSize();
    EXPECT_EQ(client->getDownloadSize(), 0u);
}

TEST_F(QMHttpClientTest, ReturnsCookiesToTheirHostOnly)
{
    client->setUseCookie(true);
    server.answer("/set", {200, "", {{"Set-Cookie", "farm=7"}}});
    server.answer("/get", {200, ""});
    std::string localhost = server.getUrl();
    localhost.replace(localhost.find("127.0.0.1"), 9, "localhost");
    answersOf(new Request(server.getUrl() + "set"));
    answersOf(new Request(localhost + "get"));
    answersOf(new Request(server.getUrl() + "get"));
    client->setUseCookie(false);

    const std::vector<GameServer::Request> requests = server.takeRequests();
    ASSERT_EQ(requests.size(), 3u);
    EXPECT_FALSE(requests[1].headers.contains("cookie"));
    EXPECT_EQ(requests[2].headers.at("cookie"), "farm=7");
    // Switching cookies off has to leave none behind for later tests.
    EXPECT_EQ(QMHttpTask::getTaskCookiesCount(), 0u);
}

TEST_F(QMHttpClientTest, KeepsSecretsOutOfTheLog)
{
    struct Writer : LogWriter
    {
        // Keeps a reference, so the string has to live longer than the writer; log is therefore
        // declared first.
        explicit Writer(std::string& written) : text(written) {}
        void internalWriteLog(const char* line) override { text += line; }
        std::string& text;
    };
    std::string log;
    Logger* const logger = getLibraryGlobal()->getDefaultLogger();
    auto* const writer = new Writer(log);
    logger->addConsumer(writer);

    server.answer("/", {200, R"({"qms_sso":"s3cret","blue_token":5,"name":"Ann"})"});
    auto* const post = new Request(server.getUrl(), WebMethodPost);
    post->setRequestType("getInitData");
    const std::string body = "access_token=s3cret%2B1&login_session=&level=9";
    post->setPostData(body.data(), body.size());
    answersOf(post);
    auto* const silent = new Request(server.getUrl());
    silent->setRequestType("logging_request");
    answersOf(silent);
    logger->deleteConsumer(writer);

    // Both the posted data and the response are masked. The empty login_session and the number
    // under blue_token stay readable.
    EXPECT_THAT(log, HasSubstr("{HTTP POST Successfully,type=getInitData,url=" + server.getUrl() +
                               ", postData={data=access_token=***&login_session=&level=9}} Response data = "
                               R"({{"qms_sso":"***","blue_token":5,"name":"Ann"}})"));
    EXPECT_THAT(log, Not(HasSubstr("logging_request")));
}

TEST_F(QMHttpClientTest, GoesThroughNoProxyButItsOwn)
{
    // libcurl reads this variable by itself. Nothing listens on port 1, so the request would fail
    // if it went that way.
    setenv("http_proxy", "http://127.0.0.1:1", 1);
    server.answer("/", {200, "direct"});
    EXPECT_THAT(answersOf(new Request(server.getUrl())), ElementsAre("+direct"));
    unsetenv("http_proxy");

    // For libcurl an asterisk here means no proxy for any host. The proxy set on the client has to
    // win over it.
    setenv("no_proxy", "*", 1);
    GameServer proxy{{contentFolder()}};
    proxy.answer("/barn", {200, "passed on"});
    client->updateProxySetting(proxy.getUrl());
    // Names ending in .example are reserved and lead nowhere, so the answer can come only through
    // the proxy.
    EXPECT_THAT(answersOf(new Request("http://farm.example/barn")), ElementsAre("+passed on"));
    client->updateProxySetting("");
    unsetenv("no_proxy");
}

TEST_F(QMHttpClientTest, AsksItsOwnNameServers)
{
    // Knows every name as this machine.
    event_base* const base = event_base_new();
    const int socket = ::socket(AF_INET, SOCK_DGRAM | SOCK_NONBLOCK, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof(address);
    ASSERT_EQ(bind(socket, reinterpret_cast<sockaddr*>(&address), size), 0);
    getsockname(socket, reinterpret_cast<sockaddr*>(&address), &size);
    // libevent takes a plain function pointer, so the lambda captures nothing and builds the
    // address inside.
    const auto answer = [](evdns_server_request* request, void*)
    {
        const in_addr here{htonl(INADDR_LOOPBACK)};
        for (int i = 0; i < request->nquestions; ++i)
            if (request->questions[i]->type == EVDNS_TYPE_A)
                evdns_server_request_add_a_reply(request, request->questions[i]->name, 1, &here, 60);
        // Questions of other types, such as those for IPv6, get a reply without entries, so the
        // client doesn't wait for them.
        evdns_server_request_respond(request, 0);
    };
    evdns_server_port* const port = evdns_add_server_port_with_base(base, socket, 0, answer, nullptr);
    std::atomic<bool> ends{false};
    std::thread names(
        [&]
        {
            while (!ends)
            {
                // The loop returns at once when nothing is pending, so the thread sees the end
                // flag after about a millisecond.
                event_base_loop(base, EVLOOP_NONBLOCK);
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
            }
        });

    server.answer("/", {200, "found"});
    std::string url = server.getUrl();
    url.replace(url.find("127.0.0.1"), 9, "farm.example");
    client->updateDNSServers("127.0.0.1:" + std::to_string(ntohs(address.sin_port)));
    EXPECT_THAT(answersOf(new Request(url)), ElementsAre("+found"));
    client->updateDNSServers("");

    ends = true;
    // The thread has to be done before the port and the base are freed, because its loop uses
    // both.
    names.join();
    evdns_close_server_port(port);
    event_base_free(base);
    close(socket);
}

TEST_F(QMHttpClientTest, WaitsForNoNameServerThatIsSilent)
{
    const auto timeOf = [](const auto& action)
    {
        const auto start = std::chrono::steady_clock::now();
        action();
        return std::chrono::steady_clock::now() - start;
    };
    const SilentNameServer silent[2];
    // With two silent servers, asking one after the other could double the wait. The limit of 1
    // set below has to cover the whole lookup, well within five seconds.
    client->updateDNSServers(silent[0].address + "," + silent[1].address);
    const int patience = client->getConnTimeout();
    client->setConnTimeout(1);
    EXPECT_LT(timeOf([this] { answersOf(new Request("http://farm.example/")); }), std::chrono::seconds(5));

    // Throws away the questions about farm.example, so the next one seen belongs to barn.example
    // and its lookup is known to be running.
    silent[0].isAsked();
    send(new Request("http://barn.example/"));
    EXPECT_TRUE(runUntil([&] { return silent[0].isAsked(); }));
    // Stopping the pool has to break off a lookup that is still waiting.
    EXPECT_LT(timeOf([] { QMThreadPool::Stop(); }), std::chrono::seconds(2));
    // The interrupted request is still alive and goes out again after Start, so the silent servers
    // are removed first.
    client->updateDNSServers("");
    QMThreadPool::Start();
    finish();
    client->setConnTimeout(patience);
}

TEST_F(QMHttpClientTest, LooksANameUpAgainWhenItsAddressWasWrong)
{
    server.answer("/", {200, "farm"});
    std::string url = server.getUrl();
    url.replace(url.find("127.0.0.1"), 9, "localhost");
    {
        CURLKeeper curl;
        // Plants a wrong address for localhost. The plus sign lets the entry age like one that was
        // looked up, and the share handle puts it where the client's own transfers find it.
        curl.setList(CURLOPT_RESOLVE, {"+localhost:" + UrlHost(url).port + ":127.0.0.2"});
        CURLOptions(curl)
            .set(CURLOPT_SHARE, client->getShareHandle())
            .set(CURLOPT_PROXY, "")
            .set(CURLOPT_URL, url.c_str());
        EXPECT_EQ(curl_easy_perform(curl.curl()), CURLE_COULDNT_CONNECT);
    }
    // The first try fails at 127.0.0.2. The one retry succeeds only if the failed address has been
    // dropped and the name is looked up anew.
    EXPECT_THAT(answersOf(new Request(url, WebMethodGet, 1)), ElementsAre("+farm"));
}

TEST_F(QMHttpClientTest, AsksAPhoneHowItIsConnected)
{
    const JavaMachine java;
    // The fixture called init before there was a Java machine, so it is called again. No answer is
    // set for getContext, yet init has to return 0.
    EXPECT_EQ(client->init(), 0);
    EXPECT_THAT(java.takeNotes(), ElementsAre("NQMUtils.getContext()"));
}
