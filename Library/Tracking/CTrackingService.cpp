/*
 * Fans out events and changes of state to the registered consumers, one forEachConsumer() pass for
 * each call. The service stores none of it, so nothing here repeats an earlier start() or user id
 * for a consumer that is added later.
 */
#include "Library/Tracking/CTrackingService.h"

namespace Zentik
{
void CTrackingService::fire(const char* name, unsigned value)
{
    forEachConsumer([=](ITrackingConsumer* consumer) { consumer->onEvent(name, value); });
}

void CTrackingService::fire(IEvent* event, unsigned value)
{
    // Every consumer gets the same event object, which isn't deleted here.
    forEachConsumer([=](ITrackingConsumer* consumer) { consumer->onEvent(event, value); });
}

void CTrackingService::start()
{
    forEachConsumer([](ITrackingConsumer* consumer) { consumer->open(); });
}

void CTrackingService::pause()
{
    forEachConsumer([](ITrackingConsumer* consumer) { consumer->pause(); });
}

void CTrackingService::resume()
{
    forEachConsumer([](ITrackingConsumer* consumer) { consumer->resume(); });
}

void CTrackingService::stop()
{
    forEachConsumer([](ITrackingConsumer* consumer) { consumer->close(); });
}

void CTrackingService::setUserId(const char* id)
{
    forEachConsumer([id](ITrackingConsumer* consumer) { consumer->setUserId(id); });
}
}
