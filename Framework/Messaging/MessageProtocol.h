#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Framework/Scripting/LuaEvent.h"

#include <cstdint>
#include <functional>

namespace rtm
{
class Client;
struct ClientReceiveState;
}

namespace Zentik
{
class MessageEntry;

/// What the message hub delivers on the main thread: answers to what was sent, and news.
class MessageProtocol : public engine::Object
{
public:
    MessageProtocol();
    ~MessageProtocol() override;

    /// Tells the listeners.
    virtual void onReceived() = 0;

    bool isSuccess() const { return m_result == 0; }
    int8_t getResult() const { return m_result; } ///< 0, or -1 for a failure
    void setResult(int8_t result) { m_result = result; }

    /// The chat message that it is about, or null.
    MessageEntry* getMessage() const { return m_message; }
    void setMessage(MessageEntry* message);

private:
    engine::Ref<MessageEntry> m_message;
    int8_t m_result = 0;
};

/// A call to the messaging service. It comes back once, with the answer or as a failure.
class SendableMessageProtocol : public MessageProtocol
{
public:
    /// Hands the message to the hub, and the caller's reference with it.
    void send();

    /// Issues the call. The hub decides when.
    virtual void execute(rtm::Client& client) = 0;

    /// Takes the result from the answer, which is empty when none came.
    void finish(const rtm::ClientReceiveState& answer);
    /// False when the connection was lost instead.
    bool isAnswered() const { return m_isAnswered; }

    LuaEvent onReceivedCallbackLua;

protected:
    /// Whether it waits its turn behind other messages.
    virtual bool isQueued() const { return true; }
    /// Stores what the service answered. Throws when it refused.
    virtual void readAnswer(const rtm::ClientReceiveState& answer) = 0;
    /// Brings the answer from the client to the hub.
    std::function<void(rtm::ClientReceiveState&&)> completion();

private:
    bool m_isAnswered = false;
};

/// The base of each call T: who sent it listens to that one object. Scripts know T as T::scriptName.
template <class T> class SendableMessage : public SendableMessageProtocol
{
public:
    void onReceived() override
    {
        onReceivedCallback(static_cast<T*>(this));
        onReceivedCallbackLua.fire(this, T::scriptName);
    }

    sigslot::signal1<T*> onReceivedCallback;
};

/// The base of each kind of news T: listeners hear all of its kind.
template <class T> class Notification : public MessageProtocol
{
public:
    void onReceived() override
    {
        onReceivedCallback(static_cast<T*>(this));
        onReceivedCallbackLua.fire(this, T::scriptName);
    }

    static inline sigslot::signal1<T*> onReceivedCallback;
    static inline LuaEvent onReceivedCallbackLua;
};
}
