/*
 * Holds the address of the test service and answers group questions: the group is an empty string
 * and no test is open.
 */
#include "Game/Application/ABTestController.h"

#include "Engine/Platform/NotBuiltYet.h"

// A mutable static, initialised in no fixed order relative to statics in other source files, so
// their initialisers must not read it.
std::string ABTestController::m_strUrl = AB_TEST_URL;
void ABTestController::sendABTestRequest(const char*)
{
    NOT_BUILT_YET;
}

void ABTestController::parseABTestContent(const std::string&, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

std::string ABTestController::getAbTestGroup(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

bool ABTestController::isABTestOpen(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}
