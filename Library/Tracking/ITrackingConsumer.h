#pragma once

#include "Library/Tracking/IEvent.h"
#include "Library/Tracking/IEventHandler.h"

namespace Zentik
{
/// An analytics service that wants to hear of events.
class ITrackingConsumer : public IEventHandler<IEvent>
{
public:
    virtual void open() = 0;
    virtual void pause() = 0;
    virtual void resume() = 0;
    virtual void close() = 0;
    virtual void setUserId(const char* id) = 0;
};
}
