#pragma once

#include "Framework/Messaging/ChatMessages.h"

/// Sends a chat message with a request of this kind. The listener, if any, hears how it went.
template <class Request> void postMessage(Zentik::MessageEntry* message)
{
    auto* const request = new Request;
    request->setMessage(message);
    request->send();
}

template <class Request, class T, class U>
void postMessage(Zentik::MessageEntry* message, T* listener, void (U::*onDone)(Request*))
{
    auto* const request = new Request;
    request->setMessage(message);
    request->onReceivedCallback.connect(listener, onDone);
    request->send();
}
