/*
 * Passes an object's timing requests on to the director's scheduler, by callback for a single
 * function and by the object itself for all of them at once.
 */
#include "Game/Common/CObjectScheduler.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"

// The scheduler is fetched once, and every later call goes to that one.
CObjectScheduler::CObjectScheduler() : m_scheduler(engine::Director::instance()->getScheduler()) {}

CObjectScheduler::~CObjectScheduler() = default;

void CObjectScheduler::unscheduleAllSelectors()
{
    m_scheduler->unscheduleAll(this);
}

void CObjectScheduler::pauseSchedulers()
{
    m_scheduler->pauseTarget(this);
}

void CObjectScheduler::resumeSchedulers()
{
    m_scheduler->resumeTarget(this);
}

void CObjectScheduler::start(const engine::Callback<float>& function, float interval, unsigned repeat, float delay)
{
    m_scheduler->schedule(function, interval, repeat, delay);
}

void CObjectScheduler::stop(const engine::Callback<float>& function)
{
    m_scheduler->unschedule(function);
}
