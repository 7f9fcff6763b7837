#pragma once

#include "Engine/Base/Callback.h"
#include "Engine/Base/Object.h"

#include <memory>

namespace engine
{
/// Calls member functions after a time or every frame, for nodes and for any other object. A call-back may do anything,
/// also to its own timer. What is scheduled in a frame runs in the next one at the earliest.
class Scheduler : public Object
{
public:
    static constexpr unsigned forever = 4294967294u;

    Scheduler();
    ~Scheduler() override;

    /// The first call comes after the delay, or after one interval when there is no delay; then `repeat` more follow.
    /// An interval of 0 or below means every frame. The argument is the time since the last call.
    /// A function has one timer for each target: scheduling it again starts it afresh with the new times. Only a plain
    /// repeating one that is set to the same interval again goes on, so that frequent callers don't starve it.
    void schedule(const Callback<float>& function, float interval, unsigned repeat = forever, float delay = 0,
                  bool paused = false);
    void unschedule(const Callback<float>& function);

    /// These count the per-frame update of the target in.
    void unscheduleAll(const Target& target);
    void pauseTarget(const Target& target);
    void resumeTarget(const Target& target);

    /// Calls target->update(dt) every frame, before the timers, lower priorities first.
    void scheduleUpdate(Object* target, int priority = 0, bool paused = false);
    void unscheduleUpdate(Object* target);

    /// Calls a script function, which it then owns. Answers an id for unscheduling.
    int scheduleScript(int handler, float interval, bool paused);
    void unscheduleScript(int id);
    void unscheduleAllScripts();

    /// One frame. The director calls it.
    void update(float dt) override;

private:
    struct State;
    std::unique_ptr<State> m;
};
}
