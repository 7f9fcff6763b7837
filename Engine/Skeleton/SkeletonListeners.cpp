/*
 * Tells the outside world what happens to a track entry, first through a C++ callback and then
 * through a script handler. Both are stored by kind of moment, and the setters and getters here
 * only fill and read those stores; tell() is where they are used. Events have a callback of their
 * own because it also receives the event itself, which is not passed on to the script.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptEngine.h"
#include "Engine/Skeleton/SkeletonAnimation.h"

namespace engine
{

/// The listener may replace itself, so a copy of it is called.
void SkeletonAnimation::tell(Moment moment, TrackEntry* entry, const SkeletonEvent& event)
{
    if (moment == Moment::Event)
    {
        if (const auto called = m_eventListener)
            called(entry, event);
    }
    else if (const Listener called = listener(moment))
        called(entry);
    // The id is read only now, after the callback has returned and may have changed it.
    executeLuaHandler(scriptId(moment), entry);
}

void SkeletonAnimation::executeLuaHandler(int handler, TrackEntry* entry)
{
    ScriptEngine* const scripts = ScriptEngine::getCurrent();
    // Ids of 0 and below mean that there is no handler. The entry is tested before its animation
    // is read, and an animation without a name is never told to scripts.
    if (handler <= 0 || !scripts || !entry || entry->animation->name.empty())
        return;
    Array* const arguments = Array::create();
    arguments->addObject(String::create(entry->animation->name));
    // The flag goes over as text, so a script has to compare it with "1": in Lua the string "0"
    // counts as true.
    arguments->addObject(String::create(entry->loop ? "1" : "0"));
    scripts->executeEventWithArgs(handler, arguments);
}

// An empty function turns the callback off, since tell() tests it before the call.
void SkeletonAnimation::setStartListener(Listener called)
{
    listener(Moment::Start) = std::move(called);
}

void SkeletonAnimation::setInterruptListener(Listener called)
{
    listener(Moment::Interrupt) = std::move(called);
}

void SkeletonAnimation::setEndListener(Listener called)
{
    listener(Moment::End) = std::move(called);
}

void SkeletonAnimation::setCompleteListener(Listener called)
{
    listener(Moment::Complete) = std::move(called);
}

void SkeletonAnimation::setDisposeListener(Listener called)
{
    listener(Moment::Dispose) = std::move(called);
}

void SkeletonAnimation::setEventListener(std::function<void(TrackEntry*, const SkeletonEvent&)> called)
{
    m_eventListener = std::move(called);
}

void SkeletonAnimation::setStartListenerScriptHandler(int handler)
{
    script(Moment::Start).reset(handler);
}

void SkeletonAnimation::setInterruptListenerScriptHandler(int handler)
{
    script(Moment::Interrupt).reset(handler);
}

void SkeletonAnimation::setEndListenerScriptHandler(int handler)
{
    script(Moment::End).reset(handler);
}

void SkeletonAnimation::setCompleteListenerScriptHandler(int handler)
{
    script(Moment::Complete).reset(handler);
}

void SkeletonAnimation::setDisposeListenerScriptHandler(int handler)
{
    script(Moment::Dispose).reset(handler);
}

void SkeletonAnimation::setEventListenerScriptHandler(int handler)
{
    script(Moment::Event).reset(handler);
}

int SkeletonAnimation::getStartListenerScriptHandler() const
{
    return scriptId(Moment::Start);
}

int SkeletonAnimation::getInterruptListenerScriptHandler() const
{
    return scriptId(Moment::Interrupt);
}

int SkeletonAnimation::getEndListenerScriptHandler() const
{
    return scriptId(Moment::End);
}

int SkeletonAnimation::getCompleteListenerScriptHandler() const
{
    return scriptId(Moment::Complete);
}

int SkeletonAnimation::getDisposeListenerScriptHandler() const
{
    return scriptId(Moment::Dispose);
}

int SkeletonAnimation::getEventListenerScriptHandler() const
{
    return scriptId(Moment::Event);
}

}
