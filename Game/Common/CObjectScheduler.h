/*
 * Turns a member function of a derived class into a callback bound to the object, then starts or
 * stops it on the shared scheduler. The templates only build the callback; the two private
 * functions do the rest, so the scheduler's header isn't needed here.
 */
#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Object.h"

namespace engine
{
class Scheduler;
}

/// Lets an object that is no node run its own functions on time:
///     schedule(&CFishingController::updateFishingChanceCountDown, 1)
class CObjectScheduler : public engine::Object
{
public:
    /// Calls for ever.
    static constexpr unsigned repeatForever = 4294967294;

    CObjectScheduler();
    ~CObjectScheduler() override;

    /// Every frame, or every so many seconds.
    template <class T> void schedule(void (T::*function)(float), float interval = 0)
    {
        // The cast isn't checked: the object must really be a T, so pass a function of its own
        // class or of a base between.
        start({static_cast<T*>(this), function}, interval, repeatForever, 0);
    }
    template <class T> void schedule(void (T::*function)(float), float interval, unsigned repeat, float delay)
    {
        start({static_cast<T*>(this), function}, interval, repeat, delay);
    }
    template <class T> void scheduleOnce(void (T::*function)(float), float delay)
    {
        // The repeat count leaves out the first call, so 0 means one call after the delay.
        start({static_cast<T*>(this), function}, 0, 0, delay);
    }
    // The callback is built anew from object and function, so give the same function that was
    // scheduled.
    template <class T> void unschedule(void (T::*function)(float)) { stop({static_cast<T*>(this), function}); }
    void unscheduleAllSelectors();
    void pauseSchedulers();
    void resumeSchedulers();

private:
    void start(const engine::Callback<float>& function, float interval, unsigned repeat, float delay);
    void stop(const engine::Callback<float>& function);

    engine::Ref<engine::Scheduler> m_scheduler;
};
