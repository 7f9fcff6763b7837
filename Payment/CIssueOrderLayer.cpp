/*
 * Defines the layer around the NOT_BUILT_YET marker; create() gives null and init() false, so a
 * caller has to test the result before using it.
 */
#include "Payment/CIssueOrderLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CIssueOrderLayer* CIssueOrderLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CIssueOrderLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CIssueOrderLayer::onExit()
{
    NOT_BUILT_YET;
}

void CIssueOrderLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CIssueOrderLayer::showAlert(const char*)
{
    NOT_BUILT_YET;
}

void CIssueOrderLayer::close()
{
    NOT_BUILT_YET;
}
