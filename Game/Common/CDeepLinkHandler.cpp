/*
 * Hands out one shared handler, kept in a static inside getInstance that is set up when that
 * function first runs, so every caller gets the same object.
 */
#include "Game/Common/CDeepLinkHandler.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CDeepLinkHandler* CDeepLinkHandler::getInstance()
{
    static Zentik::Lasting<CDeepLinkHandler> one;
    return one.get();
}

CDeepLinkHandler::CDeepLinkHandler()
{
    NOT_BUILT_YET;
}

CDeepLinkHandler::~CDeepLinkHandler() = default;

void CDeepLinkHandler::setActionParams(const char*, const char*)
{
    NOT_BUILT_YET;
}

void CDeepLinkHandler::reset()
{
    NOT_BUILT_YET;
}

void CDeepLinkHandler::doAction()
{
    NOT_BUILT_YET;
}
