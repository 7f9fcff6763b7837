/*
 * Lets a metric and an error travel to a local game server while frames run, and compares the
 * paths at which they arrive.
 */
#include "Engine/Files/Files.h"
#include "Host/GameServer.h"
#include "Library/Debugging/Logging.h"
#include "Library/Tracking/CTrackingService.h"
#include "Tests/Support/Frames.h"
#include "Tests/Support/Services.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <set>

using namespace Zentik;
using testing::StartsWith;
using testing::UnorderedElementsAre;

TEST(Reporting, ReachesTheServersWhileFramesRun)
{
    // Declared before the services, so it is destroyed after them and is still there while they
    // close.
    GameServer server({engine::Files::getResourcePath() + "server"});
    Services services;
    services.start();
    services.initTSDBEventWriter(server.getUrl().c_str(), true);
    services.initRLSLog((server.getUrl() + "log/").c_str(), "key", "farm", "qms.test", "error");
    services.getTrackingService()->fire("planted", 1);
    services.getDefaultLogger()->writeLog(LogError, LogCategory::Feature, "The plough is broken.");

    std::set<std::string> urls; // a report may be sent again
    runUntil(
        [&]
        {
            // Requests taken once are not given again, so they are gathered over the frames. Three
            // different URLs are awaited: the metric, the error under its channel and its second
            // post under qms.client.Error.
            for (const GameServer::Request& request : server.takeRequests())
                urls.insert(request.url);
            return urls.size() >= 3;
        });
    services.stop();
    EXPECT_THAT(urls, UnorderedElementsAre(StartsWith("/mobile.php?controller=eventtrack&action=index&metricName="),
                                           "/log/farm/qms.test", "/log/farm/qms.client.Error"));
}
