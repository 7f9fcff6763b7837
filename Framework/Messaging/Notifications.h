#pragma once

#include "Engine/Base/Array.h"
#include "Framework/Messaging/MessageProtocol.h"

namespace Zentik
{
/// A message from another player.
class PushMessage : public Notification<PushMessage>
{
public:
    static constexpr const char* scriptName = "PushMessage";
};

/// A message in a group of the player.
class PushGroupMessage : public Notification<PushGroupMessage>
{
public:
    static constexpr const char* scriptName = "PushGroupMessage";
};

/// A message to everybody.
class PushBroadcastMessage : public Notification<PushBroadcastMessage>
{
public:
    static constexpr const char* scriptName = "PushBroadcastMessage";
};

/// Other players came or went.
class UserStatusChanged : public Notification<UserStatusChanged>
{
public:
    static constexpr const char* scriptName = "UserStatusChanged";

    /// An array of UserStatus.
    engine::Array* getNewStatus() { return m_newStatus; }

private:
    engine::Ref<engine::Array> m_newStatus = engine::Ref<engine::Array>::adopt(new engine::Array);
};

class ConnectionStateChanged : public Notification<ConnectionStateChanged>
{
public:
    static constexpr const char* scriptName = "ConnectionStateChanged";

    /// A ConnectionState.
    int getCurrentState() const { return m_state; }
    void setCurrentState(int state) { m_state = state; }

private:
    int m_state = -1;
};
}
