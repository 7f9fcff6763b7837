/*
 * Holds the shared controller through which actions, web requests, task signals and statistics
 * pass. instance() returns the same object on each call. The functions that save, post and signal
 * are NOT_BUILT_YET alone; those with a result return null or an empty text.
 */
#include "Game/GameState/QMGameStateController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

QMGameStateController* QMGameStateController::instance()
{
    // A local static is set up at the first call, and C++ does that once even if two threads
    // arrive together.
    static Zentik::Lasting<QMGameStateController> one;
    return one.get();
}

// Returns null, so the result must be checked before its fields are used.
TaskSignalData* TaskSignalData::create(const std::string&, const std::string&, int, const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void QMGameStateController::saveAction(AreaData*, const char*, const char*, engine::Dictionary*, int, int, bool)
{
    NOT_BUILT_YET;
}

void QMGameStateController::saveDummyAction(AreaData*, const char*, const char*, engine::Dictionary*, int, int, bool)
{
    NOT_BUILT_YET;
}

void QMGameStateController::postActions(bool)
{
    NOT_BUILT_YET;
}

void QMGameStateController::syncWebService(CWebService*)
{
    NOT_BUILT_YET;
}

void QMGameStateController::syncWebService(const std::vector<CWebService*>&)
{
    NOT_BUILT_YET;
}

void QMGameStateController::forcePostAndWaitResponse(IForcePostCallback*, int, int)
{
    NOT_BUILT_YET;
}

void QMGameStateController::cancelCallback(IForcePostCallback*)
{
    NOT_BUILT_YET;
}

void QMGameStateController::sendNeighborGameStateCall(const char*)
{
    NOT_BUILT_YET;
}

const std::string& QMGameStateController::getUid() const
{
    NOT_BUILT_YET;
    // Static so that the returned reference stays valid after the call.
    static std::string none;
    return none;
}

void QMGameStateController::addBIEvent(const char*, engine::Dictionary*)
{
    NOT_BUILT_YET;
}

void QMGameStateController::handleTaskSignal(AreaData*, const char*, engine::Dictionary*, int, int)
{
    NOT_BUILT_YET;
}

void QMGameStateController::postTaskSignal(float)
{
    NOT_BUILT_YET;
}

void QMGameStateController::checkPostState(float)
{
    NOT_BUILT_YET;
}
