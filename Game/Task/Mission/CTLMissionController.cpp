/*
 * Provides day counts, start and stop calls and float-argument update methods for limited and
 * collect stories. The day counts are 0 in all four overloads, and the bodies run NOT_BUILT_YET
 * without reading their arguments. RemainTime.h is included because transformRemainTime() returns
 * that type by value, which needs its full definition.
 */
#include "Game/Task/Mission/CTLMissionController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Task/RemainTime.h"

CTLMissionController::CTLMissionController()
{
    NOT_BUILT_YET;
}

CTLMissionController::~CTLMissionController() = default;

void CTLMissionController::initRemianDays()
{
    NOT_BUILT_YET;
}

// A string literal selects this overload and a literal 0 the int one. A bare nullptr does not
// compile, because it fits this overload and the engine::String one equally well.
int CTLMissionController::getremainDays(const char*) const
{
    NOT_BUILT_YET;
    return 0;
}

int CTLMissionController::getremainDays(engine::String*) const
{
    NOT_BUILT_YET;
    return 0;
}

int CTLMissionController::getremainDays(const std::string&) const
{
    NOT_BUILT_YET;
    return 0;
}

int CTLMissionController::getremainDays(int) const
{
    NOT_BUILT_YET;
    return 0;
}

// The result is value-initialised, whatever number is passed in.
RemainTime CTLMissionController::transformRemainTime(int)
{
    NOT_BUILT_YET;
    return {};
}

void CTLMissionController::startCounting()
{
    NOT_BUILT_YET;
}

void CTLMissionController::stopCounting()
{
    NOT_BUILT_YET;
}

void CTLMissionController::startCountCollectStory()
{
    NOT_BUILT_YET;
}

void CTLMissionController::stopCountCollectStory()
{
    NOT_BUILT_YET;
}

// The result is false, and the string pointer is not read, so null is accepted.
bool CTLMissionController::removeLimitedStory(engine::String*)
{
    NOT_BUILT_YET;
    return false;
}

void CTLMissionController::finishCollectStory(int)
{
    NOT_BUILT_YET;
}

void CTLMissionController::requestGetRewards(int)
{
    NOT_BUILT_YET;
}

void CTLMissionController::updateLimiteStory(float)
{
    NOT_BUILT_YET;
}

void CTLMissionController::updateCollectStories(float)
{
    NOT_BUILT_YET;
}
