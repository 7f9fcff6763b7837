#include "Game/Common/CObjectScheduler.h"

#include "Engine/Platform/NotBuiltYet.h"

CObjectScheduler::CObjectScheduler()
{
    NOT_BUILT_YET;
}

CObjectScheduler::~CObjectScheduler() = default;

void CObjectScheduler::unscheduleAllSelectors()
{
    NOT_BUILT_YET;
}

void CObjectScheduler::pauseSchedulers()
{
    NOT_BUILT_YET;
}

void CObjectScheduler::resumeSchedulers()
{
    NOT_BUILT_YET;
}

void CObjectScheduler::start(const engine::Callback<float>&, float, unsigned int, float)
{
    NOT_BUILT_YET;
}

void CObjectScheduler::stop(const engine::Callback<float>&)
{
    NOT_BUILT_YET;
}
