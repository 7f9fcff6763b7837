/*
 * Builds the updateLsp request from value, sign and time stamp, and on an error makes
 * RoadController forget the landscape it reported.
 */
#include "Game/Farm/Map/Roads/RequestUpdateLsp.h"

#include "Game/Farm/Map/Roads/RoadController.h"

RequestUpdateLsp::RequestUpdateLsp(const char* value, const char* sign, const char* timeStamp)
{
    initWithMobile();
    addActionParams("updateLsp", true);
    addEntry("v", value);
    addEntry("sign", sign);
    addEntry("ts", timeStamp);
}

void RequestUpdateLsp::processError()
{
    RoadController::sharedInstance()->forgetReportedLandscape();
}
