/*
 * Gathers the responses to errors, closed message boxes and tapped buttons, with the NOT_BUILT_YET
 * marker as the body of each. The parameters are unnamed because no body reads them, so a null
 * error or window is never dereferenced here. No handler calls another or leaves state behind, so
 * they don't depend on an order of calls.
 */
#include "Game/Application/CQMErrorHandler.h"

#include "Engine/Platform/NotBuiltYet.h"

void CQMErrorHandler::onError(Zentik::CError*)
{
    NOT_BUILT_YET;
}

void CQMErrorHandler::onMessageBoxClosed(char, int, void*)
{
    NOT_BUILT_YET;
}

void CQMErrorHandler::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CQMErrorHandler::onUserError(Zentik::CError*)
{
    NOT_BUILT_YET;
}

void CQMErrorHandler::onNetError(Zentik::CError*)
{
    NOT_BUILT_YET;
}

void CQMErrorHandler::onUserDataError(Zentik::CError*)
{
    NOT_BUILT_YET;
}

void CQMErrorHandler::reset()
{
    NOT_BUILT_YET;
}

std::string CQMErrorHandler::getHelpURL() const
{
    NOT_BUILT_YET;
    // An empty std::string, not a null pointer: callers can test it with empty().
    return {};
}

void CQMErrorHandler::exitGame()
{
    NOT_BUILT_YET;
}

void CQMErrorHandler::showMessageBox(const char*, const char*, const char*, const char*, int)
{
    NOT_BUILT_YET;
}

void CQMErrorHandler::showLoadingFailedMessageBox(Zentik::CError*)
{
    NOT_BUILT_YET;
}

void CQMErrorHandler::clickedButtonAtIndexForNetError(int, int)
{
    NOT_BUILT_YET;
}

void CQMErrorHandler::onMessageBoxClosedForUserError(char, int)
{
    NOT_BUILT_YET;
}

void CQMErrorHandler::schedulePlay(float)
{
    NOT_BUILT_YET;
}
