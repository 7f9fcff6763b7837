/*
 * Checks how the times of load steps are reported: added up by name, shortest first, with the
 * total at the end, and nothing while no player is logged in. Times go in as text, and the bodies
 * of the recorded requests are read back.
 */
#include "Game/Session/GameState/Loader/QMPerfSpeedBI.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/WebService/CWebService.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/WebRecorder.h"

#include <gtest/gtest.h>
#include <rapidjson/document.h>

TEST(QMPerfSpeedBI, ReportsTheShortestStepFirstAndTheirSumLast)
{
    const GameServices services;
    WebRecorder& web = *WebRecorder::install(*getApp());
    GlobalData::instance()->getConfigData()->setClientInfoTrackEnabled(true);

    QMPerfSpeedBI recorder("loading_login");
    for (const auto& [name, time] : {std::pair{"map", "30"}, {"login", "5"}, {"data", "20"}, {"login", "5.5"}})
    {
        engine::Dictionary* const record = engine::Dictionary::create();
        record->setObject(engine::String::create(time), "dt");
        recorder.addRecord(name, record);
    }
    CWebService::setQMSToken("undefined");
    recorder.logPerf2BI();
    EXPECT_EQ(web.requests.size(), 0u) << "nobody is logged in";

    CWebService::setQMSToken("token");
    // The refused report above kept its records, so this one still sends them all.
    recorder.logPerf2BI();
    // The token is static and would otherwise stay for later tests.
    CWebService::setQMSToken("");
    std::string sent;
    for (const auto& request : web.requests)
    {
        rapidjson::Document body;
        body.Parse(WebRecorder::getBody(*request).c_str());
        sent += body["info"]["action"].GetString() + std::string(" ") + body["info"]["dt"].GetString() + ", ";
    }
    // The two logins give 5 + 5.5 = 10.5 and, being a sum, show six decimals; single records keep
    // their text. The total is 10.5 + 20 + 30 = 60.5.
    EXPECT_EQ(sent, "login 10.500000, data 20, map 30, load total time 60.500000, ");
}
