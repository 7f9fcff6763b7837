#pragma once

namespace Zentik
{
/// Receives events by name or as objects.
template <class Event> class IEventHandler
{
public:
    virtual ~IEventHandler() = default;

    virtual void onEvent(const char* name, unsigned value) = 0;
    virtual void onEvent(Event* event, unsigned value) = 0;
};
}
