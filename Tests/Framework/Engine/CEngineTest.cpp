/*
 * Tests how the engine is found through two global getters, where it gets its services and how it
 * takes them down. A service comes from the registry if one is registered under the requested
 * type, otherwise from the factory, and is then kept. Sender replaces the network and finishes a
 * request within send, so a test can count URLs right after the call that caused them. Tracker and
 * Factory count what is created, which shows whether something was made twice or left behind.
 */
#include "Framework/Engine/CEngine.h"

#include "Framework/Audio/CAudioService.h"
#include "Framework/Context/CAppContext.h"
#include "Framework/Device/CPowerManager.h"
#include "Framework/Engine/CFrameworkObjectFactory.h"
#include "Framework/SocialNetwork/CDummySNSService.h"
#include "Framework/Tracking/CTSDBEventWriter.h"
#include "Library/Debugging/LogWriter.h"
#include "Library/Debugging/Logging.h"
#include "Library/Files/IFileManager.h"
#include "Library/Global/CIocContainer.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"
#include "Library/Platform/CApplication.h"
#include "Library/Platform/CDateTime.h"
#include "Library/Profiling/CProfiler.h"
#include "Library/Tracking/CTrackingService.h"
#include "Tests/Support/Services.h"

#include <gtest/gtest.h>

using namespace Zentik;

namespace
{
/// Keeps the URLs of what is sent, and lets every request succeed.
class Sender : public CWebServiceProxy
{
public:
    // Takes over the request, which is deleted on return, after its delegate has been told. The
    // delegate is called without a check, so a request sent here must have one.
    void send(CWebRequestBase* request) override
    {
        const std::unique_ptr<CWebRequestBase> owned(request);
        urls.push_back(request->getServiceURL());
        request->getDelegate()->onWebRequestSuccessed(request);
    }
    /// How many URLs contain a text, since the last time.
    int take(const std::string& part)
    {
        int count = 0;
        // The exchange empties the list first, so URLs that do not match are forgotten too and the
        // next call counts only newer ones.
        for (const std::string& url : std::exchange(urls, {}))
            count += url.find(part) != std::string::npos;
        return count;
    }

    std::vector<std::string> urls;
};

// Trackers alive at this moment: the constructor adds one and the destructor takes it away.
int trackers = 0;

struct Tracker : ITrackingConsumer
{
    Tracker() { ++trackers; }
    ~Tracker() override { --trackers; }
    void onEvent(const char*, unsigned) override {}
    void onEvent(IEvent*, unsigned) override {}
    void open() override {}
    void pause() override {}
    void resume() override {}
    void close() override {}
    void setUserId(const char*) override {}
};

struct Factory : CFrameworkObjectFactory
{
    // Fails twice and succeeds at the third call, to show whether a null result is asked for
    // again.
    ISNSService* createSNSService() override { return ++snsCalls < 3 ? nullptr : new CDummySNSService; }
    CAppContext* createAppContext() override
    {
        ++appContexts;
        return new CAppContext;
    }
    ITrackingConsumer* createMixpanel(const char*) override { return new Tracker; }

    int snsCalls = 0;
    int appContexts = 0;
};
}

TEST(CEngine, IsTheOneObjectBehindBothGetters)
{
    CLibraryGlobal* const before = getLibraryGlobal();
    CEngine* const fallback = getEngine();
    // Asking for the engine has also made it the library global, so both getters now lead to one
    // object.
    EXPECT_EQ(getLibraryGlobal(), fallback) << "what was there before is no engine: " << before;
    {
        // While these services live they answer both getters. At the end of the block the fallback
        // gets its place back.
        const Services services;
        EXPECT_EQ(getEngine(), &services);
        EXPECT_EQ(getLibraryGlobal(), &services);
    }
    EXPECT_EQ(getEngine(), fallback);
}

TEST(CEngine, GoesOnWithTheServicesOfAnEarlierHolder)
{
    CLibraryGlobal library;
    library.install();
    library.init();
    IFileManager* const files = getLibraryGlobal()->getFileManager();
    ASSERT_TRUE(files);

    CEngine* const engine = getEngine();
    // The engine continues with the file manager that the library object already had instead of
    // making a second one.
    EXPECT_EQ(engine->getFileManager(), files);
    EXPECT_TRUE(engine->getObjectFactory());
    // Must happen while the library object still exists, since the engine works with services that
    // came from it.
    engine->cleanup();
}

TEST(CEngine, TakesWhatIsRegisteredBeforeItAsksTheFactory)
{
    Services services;
    const auto factory = engine::Ref<Factory>::adopt(new Factory);
    services.setObjectFactory(factory);
    EXPECT_EQ(factory->getRetainCount(), 2);
    // The test holds one reference and the services another. Setting the same factory again must
    // not change that.
    services.setObjectFactory(factory);
    EXPECT_EQ(factory->getRetainCount(), 2);

    CIocContainer* const registry = services.getIocContainer();
    auto* const mine = new CAppContext;
    CAppContext replaced;
    registry->registerInstance(&replaced);
    registry->registerInstance(mine);
    // A later registration replaces an earlier one, but null replaces nothing, so mine is found.
    // The services take over only the instance they hand out, which lets the others live on the
    // stack.
    registry->registerInstance<CAppContext>(nullptr);
    EXPECT_EQ(services.getAppContext(), mine);
    EXPECT_EQ(factory->appContexts, 0);

    // What comes later is not seen any more, and a subclass is another type.
    CAppContext late;
    registry->registerInstance(&late);
    EXPECT_EQ(services.getAppContext(), mine);
    CDummySNSService dummy;
    registry->registerInstance(&dummy);
    EXPECT_EQ(services.getSNSService(), nullptr);
    EXPECT_EQ(services.getSNSService(), nullptr);
    // The factory gave null twice and that was not kept, so this third request asks it again and
    // gets a service.
    EXPECT_TRUE(services.getSNSService());
    EXPECT_EQ(factory->snsCalls, 3);

    services.cleanup();
    EXPECT_EQ(services.getObjectFactory(), nullptr);
    EXPECT_EQ(services.getIocContainer(), nullptr);
    // The cleanup gave back the reference of the services, and the one of the test remains.
    EXPECT_EQ(factory->getRetainCount(), 1);
}

TEST(CEngine, GivesNoServiceThatIsGoneWhileItEnds)
{
    struct Last : CAudioService
    {
        // Runs in the middle of the cleanup, when the power manager may already be gone. The
        // getter must still give something that can be called.
        ~Last() override { getEngine()->getPowerManager()->onAction(); }
    };
    struct LastApplication : CApplication
    {
        // The empty text shows that no working clock answers any more at this point, yet the call
        // itself goes through.
        ~LastApplication() override { EXPECT_STREQ(getEngine()->getDateTime()->getUTCNow(), ""); }
    };
    Services services;
    // Registered under the base types, because the getters look for exactly those.
    services.getIocContainer()->registerInstance<CAudioService>(new Last);
    services.getIocContainer()->registerInstance<IApplication>(new LastApplication);
    // A registered instance is taken up only when it is asked for. Without these calls the cleanup
    // would have nothing to take down and the destructors would not be tested.
    services.getAudioService();
    services.getPowerManager();
    services.getApplication();
    services.getDateTime();
    services.cleanup();
}

TEST(CEngine, SendsLogLinesFromTheirLevelOn)
{
    // The lines add up by severity: a level of warnings lets the error and the warning through,
    // which makes 2. An unknown name and a missing one count as that level too.
    const struct
    {
        const char* level;
        int lines; ///< of an error, a warning and an information
    } cases[] = {{"errors", 1}, {"information", 3}, {"info", 3}, {"warn", 2}, {"nonsense", 2}, {nullptr, 2}};
    for (const auto& [level, lines] : cases)
    {
        SCOPED_TRACE(level ? level : "none");
        Services services;
        auto* const sender = new Sender;
        services.getIocContainer()->registerInstance<CWebServiceProxy>(sender);

        // Without a URL there is nowhere to send to, and the trace stays off.
        services.initRLSLog("", "key", "alias", "qms.test", level);
        EXPECT_FALSE(services.isEnableRLSTrace());
        services.initRLSLog("http://log/", "key", "alias", "qms.test", level);
        // A second set-up moves the target, so the lines are looked for at this address below.
        services.initRLSLog("http://other/", "key", "alias", "qms.test", level);
        services.setEnableRLSTrace(true);
        EXPECT_TRUE(services.isEnableRLSTrace());

        sender->urls.clear();
        services.getDefaultLogger()->writeLog(LogError, LogCategory::Map, "an error");
        services.getDefaultLogger()->writeLog(LogWarning, LogCategory::Map, "a warning");
        services.getDefaultLogger()->writeLog(LogInfo, LogCategory::Map, "an information");
        // An error is also posted under qms.client.Error, which does not contain qms.test. It
        // therefore counts once here.
        EXPECT_EQ(sender->take("http://other/alias/qms.test"), lines);
    }
}

TEST(CEngine, KeepsOneWriterOfMetricsAndOneTracker)
{
    Services services;
    const auto factory = engine::Ref<Factory>::adopt(new Factory);
    services.setObjectFactory(factory);
    auto* const sender = new Sender;
    services.getIocContainer()->registerInstance<CWebServiceProxy>(sender);

    services.initTSDBEventWriter("http://metrics/", false);
    services.getTrackingService()->fire("panel", 1);
    EXPECT_EQ(sender->take("http://metrics/"), 0);
    // The earlier call with false left no writer. Now there is exactly one, so one event makes one
    // post.
    services.initTSDBEventWriter("http://metrics/", true);
    services.getTrackingService()->fire("panel", 1);
    EXPECT_EQ(sender->take("http://metrics/"), 1);

    services.initMixpanel("one");
    // The second tracker replaces the first, so one is alive. The empty name below removes it and
    // creates none.
    services.initMixpanel("two");
    EXPECT_EQ(trackers, 1);
    services.initMixpanel("");
    EXPECT_EQ(trackers, 0);
    services.initMixpanel("three");
    services.cleanup();
    EXPECT_EQ(trackers, 0);
}
