#pragma once

#include "Library/Tracking/CEventProvider.h"
#include "Library/Tracking/ITrackingConsumer.h"

namespace Zentik
{
/// Passes every event that the game fires to all consumers.
class CTrackingService : public CEventProvider<IEvent, ITrackingConsumer>
{
public:
    void fire(const char* name, unsigned value) override;
    void fire(IEvent* event, unsigned value) override;

    virtual void start();
    virtual void pause();
    virtual void resume();
    virtual void stop();
    virtual void setUserId(const char* id);
};
}
