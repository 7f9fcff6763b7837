#pragma once

#include "Library/Util/CProviderBase.h"

namespace Zentik
{
/// An owning set of those who want to hear of events.
template <class Event, class Consumer> class CEventProvider : public CProviderBase<Consumer>
{
public:
    virtual void fire(const char* name, unsigned value) = 0;
    virtual void fire(Event* event, unsigned value) = 0;
};
}
