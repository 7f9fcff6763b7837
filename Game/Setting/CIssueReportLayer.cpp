/*
 * Defines the members of the issue report layer, each of which runs NOT_BUILT_YET. create gives
 * null, and init and respondToBackBtn give false.
 */
#include "Game/Setting/CIssueReportLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Callers must test the result before use, as it is null.
CIssueReportLayer* CIssueReportLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CIssueReportLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

bool CIssueReportLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CIssueReportLayer::addMenuItem(const std::string&, const engine::Point&, int)
{
    NOT_BUILT_YET;
}

void CIssueReportLayer::buildEmailBody(std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

void CIssueReportLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
