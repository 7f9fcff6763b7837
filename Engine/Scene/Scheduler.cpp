/*
 * Calls functions, script functions and per-frame updates at their times. update() walks the
 * tickers, then the timers; these lists own their entries, while a map from target to raw pointers
 * serves lookups, pausing and unscheduling. Since a call may change the schedule, dropping merely
 * marks an entry and takes it out of the map, and tidy() frees it once the walk is over. What was
 * scheduled in the current frame is skipped by its frame number.
 */
#include "Engine/Scene/Scheduler.h"

#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptHandler.h"

#include <algorithm>
#include <cmath>
#include <unordered_map>
#include <vector>

namespace engine
{
namespace
{
constexpr double tolerance = 1e-6; ///< seconds; forgives the rounding of summed frames
constexpr size_t fewestToSweep = 256;

// One delayed or repeated call, to a script when scriptId isn't 0 and to a native function
// otherwise.
struct Timer
{
    Callback<float> function;
    ScriptHandler script;
    int scriptId = 0;
    float interval = 0;
    float delay = 0;
    unsigned repeat = 0;
    // Calls still to come after the next one; counted only for finite repeats.
    unsigned callsLeft = 0;
    double sinceCall = 0;
    double untilCall = 0;
    unsigned frame = 0; ///< in which it was scheduled
    bool isPaused = false;
    bool isGone = false;

    void start(float seconds, unsigned repeats, float firstDelay, unsigned now)
    {
        interval = std::max(seconds, 0.f);
        delay = std::max(firstDelay, 0.f);
        repeat = repeats;
        callsLeft = repeats;
        sinceCall = 0;
        // Interval 2 and delay 0.5 call after 0.5 s, then every 2 s; without a delay the first
        // call takes 2 s.
        untilCall = delay > 0 ? delay : interval;
        frame = now;
    }
    // The comparison also takes 4294967295, which is -1 as a 32-bit unsigned, for ever.
    bool isPlain() const { return repeat >= Scheduler::forever && delay <= 0; }
    bool isDead() const { return isGone || (!scriptId && !function); }
};

/// A target's call of every frame.
struct Ticker
{
    Weak<Object> target;
    Target key;
    int priority = 0;
    unsigned frame = 0;
    bool isPaused = false;
    bool isGone = false;
};

// Owns nothing: a timer or ticker must leave here before tidy() frees it, or the pointer dangles.
struct Entries
{
    std::vector<Timer*> timers;
    Ticker* ticker = nullptr;
};
}

struct Scheduler::State
{
    // Script timers stand only here, not in targets.
    std::vector<std::unique_ptr<Timer>> timers;
    std::vector<std::unique_ptr<Ticker>> tickers;    ///< by priority
    std::vector<std::unique_ptr<Ticker>> newTickers; ///< while the others are walked
    std::unordered_map<Target, Entries> targets;
    size_t sweepAt = fewestToSweep; ///< timers and tickers; then those of dead targets go
    int lastScriptId = 0;
    bool isWalking = false;
    bool hasGone = false;

    Timer* find(const Callback<float>& function) const;
    Timer* findScript(int id) const;
    Timer* add(Callback<float> function);
    void insert(std::unique_ptr<Ticker> ticker);
    void drop(Timer& timer);
    void drop(Ticker& ticker);
    void forget(Target target);
    void setPaused(const Target& target, bool paused);
    void sweep();
    void tidy();
    void tick(float dt, unsigned frame);
    void callTimers(float dt, unsigned frame);
};

Timer* Scheduler::State::find(const Callback<float>& function) const
{
    const auto found = targets.find(function.getTarget());
    if (found == targets.end())
        return nullptr;
    for (Timer* timer : found->second.timers)
        if (timer->function == function)
            return timer;
    return nullptr;
}

Timer* Scheduler::State::findScript(int id) const
{
    // A dropped timer keeps its id until tidy(), hence the check of isGone.
    for (const auto& timer : timers)
        if (timer->scriptId == id && !timer->isGone)
            return timer.get();
    return nullptr;
}

Timer* Scheduler::State::add(Callback<float> function)
{
    if (timers.size() + tickers.size() >= sweepAt)
        sweep();
    timers.push_back(std::make_unique<Timer>());
    Timer* const timer = timers.back().get();
    timer->function = std::move(function);
    return timer;
}

void Scheduler::State::insert(std::unique_ptr<Ticker> ticker)
{
    // upper_bound places it behind its equals, so targets of one priority are updated in the order
    // they were inserted.
    const auto place = std::upper_bound(tickers.begin(), tickers.end(), ticker->priority,
                                        [](int priority, const auto& other) { return priority < other->priority; });
    tickers.insert(place, std::move(ticker));
}

void Scheduler::State::drop(Timer& timer)
{
    timer.isGone = true;
    hasGone = true;
    const auto found = targets.find(timer.function.getTarget());
    if (timer.scriptId || found == targets.end())
        return;
    // It leaves the map at once, so that find() can't return a timer that is gone and scheduling
    // again makes a new one.
    std::erase(found->second.timers, &timer);
    forget(found->first);
}

void Scheduler::State::drop(Ticker& ticker)
{
    ticker.isGone = true;
    hasGone = true;
    const auto found = targets.find(ticker.key);
    if (found == targets.end() || found->second.ticker != &ticker)
        return;
    found->second.ticker = nullptr;
    forget(found->first);
}

/// Lets the target's entry go once nothing stands in it.
void Scheduler::State::forget(Target target)
{
    const auto found = targets.find(target);
    if (found != targets.end() && found->second.timers.empty() && !found->second.ticker)
        targets.erase(found);
}

// Paused timers gather no time, so they resume with the wait they had left.
void Scheduler::State::setPaused(const Target& target, bool paused)
{
    const auto found = targets.find(target);
    if (found == targets.end())
        return;
    for (Timer* timer : found->second.timers)
        timer->isPaused = paused;
    if (found->second.ticker)
        found->second.ticker->isPaused = paused;
}

/// Timers that wait for ever on a dead target are found here, now and then.
void Scheduler::State::sweep()
{
    for (const auto& timer : timers)
        if (!timer->isGone && timer->isDead())
            drop(*timer);
    for (const auto& ticker : tickers)
        if (!ticker->isGone && !ticker->target)
            drop(*ticker);
    tidy();
    // Doubling keeps sweeps rare as the lists grow: 300 left gives 600, 100 left gives the least,
    // 256.
    sweepAt = std::max(fewestToSweep, 2 * (timers.size() + tickers.size()));
}

void Scheduler::State::tidy()
{
    // The loops in tick() and callTimers() hold references to the entries, so nothing may be freed
    // or moved under them.
    if (isWalking)
        return;
    if (hasGone)
    {
        std::erase_if(timers, [](const auto& timer) { return timer->isGone; });
        std::erase_if(tickers, [](const auto& ticker) { return ticker->isGone; });
        hasGone = false;
    }
    // A ticker dropped before it was ever inserted goes with clear().
    for (auto& ticker : newTickers)
        if (!ticker->isGone)
            insert(std::move(ticker));
    newTickers.clear();
}

void Scheduler::State::tick(float dt, unsigned frame)
{
    for (size_t i = 0; i < tickers.size(); ++i)
    {
        Ticker& ticker = *tickers[i];
        if (ticker.isGone || ticker.isPaused || ticker.frame == frame)
            continue;
        // The strong reference keeps the target alive through its own update().
        if (const Ref<Object> target = ticker.target.get())
            target->update(dt);
        else
            drop(ticker);
    }
}

void Scheduler::State::callTimers(float dt, unsigned frame)
{
    // Calls may append timers and even reallocate the vector; the count leaves those out, and the
    // references hold because each Timer has its own allocation.
    const size_t count = timers.size();
    for (size_t i = 0; i < count; ++i)
    {
        Timer& timer = *timers[i];
        if (timer.isGone || timer.isPaused || timer.frame == frame)
            continue;
        timer.sinceCall += dt;
        timer.untilCall -= dt;
        if (timer.untilCall > tolerance)
            continue;

        // A rest below one interval is carried over.
        const double late = std::max(0.0, -timer.untilCall);
        // Interval 0.5 and 1.2 s late leaves 0.5 - 0.2 = 0.3 s: missed calls aren't made up, and
        // the one call gets the whole elapsed time. Interval 0 leaves 0, which is due every frame.
        timer.untilCall = timer.interval > 0 ? timer.interval - std::fmod(late, timer.interval) : 0;
        const auto elapsed = static_cast<float>(timer.sinceCall);
        timer.sinceCall = 0;

        const int scriptId = timer.scriptId;
        const Callback<float> function = timer.function;
        if (!scriptId && !function)
        {
            drop(timer);
            continue;
        }
        // Dropped before its last call, so that a function which schedules itself again gets a new
        // timer. Repeat 2 makes three calls, as callsLeft is 2, 1, then 0.
        if (timer.repeat < forever && timer.callsLeft-- == 0)
            drop(timer);
        if (scriptId)
            timer.script.call(elapsed);
        else
            function(elapsed);
    }
}

Scheduler::Scheduler() : m(std::make_unique<State>()) {}

// Defined here, where State is complete, as unique_ptr needs for deleting it.
Scheduler::~Scheduler() = default;

void Scheduler::schedule(const Callback<float>& function, float interval, unsigned repeat, float delay, bool paused)
{
    if (!function)
        return;
    const unsigned frame = Director::instance()->getFrameNumber();
    Timer* timer = m->find(function);
    if (timer)
    {
        timer->isPaused = paused;
        const bool wantsPlain = repeat >= forever && delay <= 0;
        if (wantsPlain && timer->isPlain() && timer->interval == std::max(interval, 0.f))
            return;
    }
    else
    {
        timer = m->add(function);
        timer->isPaused = paused;
        // add() may sweep and erase map entries, so the target's entry is looked up only
        // afterwards.
        m->targets[function.getTarget()].timers.push_back(timer);
    }
    timer->start(interval, repeat, delay, frame);
}

void Scheduler::unschedule(const Callback<float>& function)
{
    if (Timer* const timer = m->find(function))
        m->drop(*timer);
}

void Scheduler::unscheduleAll(const Target& target)
{
    const auto found = m->targets.find(target);
    if (found == m->targets.end())
        return;
    // drop() would erase from the very vector walked here, so the timers are only marked and the
    // whole entry goes below.
    for (Timer* timer : found->second.timers)
        timer->isGone = true;
    if (found->second.ticker)
        found->second.ticker->isGone = true;
    m->hasGone = true;
    m->targets.erase(found);
}

void Scheduler::pauseTarget(const Target& target)
{
    m->setPaused(target, true);
}

void Scheduler::resumeTarget(const Target& target)
{
    m->setPaused(target, false);
}

void Scheduler::scheduleUpdate(Object* target, int priority, bool paused)
{
    if (!target)
        return;
    const auto found = m->targets.find(target);
    Ticker* const present = found == m->targets.end() ? nullptr : found->second.ticker;
    // A new priority needs another place in the sorted list, and the weak pointer tells this
    // object from a dead one with an equal key; both cases get a new ticker.
    if (present && present->target.get() == target && present->priority == priority)
    {
        present->isPaused = paused;
        return;
    }
    if (present)
        m->drop(*present);

    auto ticker = std::make_unique<Ticker>();
    ticker->target = target;
    ticker->key = target;
    ticker->priority = priority;
    ticker->frame = Director::instance()->getFrameNumber();
    ticker->isPaused = paused;
    m->targets[target].ticker = ticker.get();
    // An insertion during the walk would shift the indexes, and a ticker could be called twice.
    if (m->isWalking)
        m->newTickers.push_back(std::move(ticker));
    else
        m->insert(std::move(ticker));
}

void Scheduler::unscheduleUpdate(Object* target)
{
    const auto found = m->targets.find(target);
    if (found != m->targets.end() && found->second.ticker)
        m->drop(*found->second.ticker);
}

int Scheduler::scheduleScript(int handler, float interval, bool paused)
{
    Timer* const timer = m->add({});
    timer->script.reset(handler);
    // Ids start at 1, as 0 marks a native timer.
    timer->scriptId = ++m->lastScriptId;
    timer->isPaused = paused;
    timer->start(interval, forever, 0, Director::instance()->getFrameNumber());
    return timer->scriptId;
}

void Scheduler::unscheduleScript(int id)
{
    // Id 0 would match a native timer.
    if (Timer* const timer = id ? m->findScript(id) : nullptr)
        m->drop(*timer);
}

void Scheduler::unscheduleAllScripts()
{
    for (const auto& timer : m->timers)
        if (timer->scriptId && !timer->isGone)
            m->drop(*timer);
}

void Scheduler::update(float dt)
{
    // A call that leads back here must not start a second walk.
    if (m->isWalking)
        return;
    m->isWalking = true;
    const unsigned frame = Director::instance()->getFrameNumber();
    m->tick(dt, frame);
    m->callTimers(dt, frame);
    // Cleared before tidy(), which does nothing during a walk.
    m->isWalking = false;
    m->tidy();
}
}
