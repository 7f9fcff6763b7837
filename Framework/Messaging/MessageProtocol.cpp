/*
 * Hands a call to the hub and turns the raw answer into a result. The callback from completion()
 * only posts to the hub, so the answer is handled on the main thread.
 */
#include "Framework/Messaging/MessageProtocol.h"

#include "Framework/Messaging/MessageEntry.h"
#include "Framework/Messaging/MessageHub.h"
#include "Framework/Messaging/Rtm/Client.h"

#include <exception>

namespace Zentik
{
MessageProtocol::MessageProtocol() = default;
MessageProtocol::~MessageProtocol() = default;

void MessageProtocol::setMessage(MessageEntry* message)
{
    m_message = message;
}

void SendableMessageProtocol::send()
{
    MessageHub::instance()->trySend(this, isQueued());
}

void SendableMessageProtocol::finish(const rtm::ClientReceiveState& answer)
{
    // Set before the payload is read, so an answer that makes readAnswer throw still counts as
    // answered, with the result -1.
    m_isAnswered = answer.payload.has_value();
    try
    {
        setResult(0);
        readAnswer(answer);
    }
    catch (const std::exception&)
    {
        setResult(-1);
    }
}

/// The hub keeps the message until its answer has come, unless a script ended it before.
std::function<void(rtm::ClientReceiveState&&)> SendableMessageProtocol::completion()
{
    return [message = engine::Weak(this)](rtm::ClientReceiveState&& answer)
    {
        MessageHub* const hub = MessageHub::instance();
        hub->post([hub, message, answer = std::move(answer)] { hub->onAnswer(message, answer); });
    };
}
}
