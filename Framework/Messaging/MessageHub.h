#pragma once

#include "Framework/Messaging/MessageProtocol.h"
#include "Framework/Messaging/MsgIdGenerator.h"
#include "Library/Util/CSingleton.h"

#include <deque>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

namespace rtm
{
class Client;
}

namespace Zentik
{
class Authorize;
class RTMCallback;

enum ConnectionState : int
{
    ConnectionState_Unknown = -1,
    ConnectionState_Connected, ///< but not signed in yet
    ConnectionState_Authorize_Failed,
    ConnectionState_Authorized,
    ConnectionState_Broken,
    ConnectionState_Kickout,
    ConnectionState_Closed
};

/// The player's line to the messaging service. Connects and signs in, comes back after a loss, sends queued messages
/// one at a time, and delivers answers and news once a frame. Main thread, except where a function says otherwise.
class MessageHub : public engine::Object, public CSingleton<MessageHub>
{
public:
    MessageHub();
    ~MessageHub() override;

    /// Begins to connect through the dispatch server at this address. False when that can't even begin.
    /// Whoever listens for ConnectionStateChanged then signs in.
    bool connect(const std::string& host, int port, int64_t userId, const std::string& authToken, int appId);
    /// Messages without an answer come back as failed. Notifications that weren't delivered yet are dropped.
    void disconnect();
    /// No frame delivers messages now, and the system may end the game. The service keeps those for a player who is
    /// away. The first frame after the pause connects again.
    void pause();

    /// Signs in, or connects again when the connection was lost.
    bool authorize(int64_t userId, const std::string& authToken, int appId);
    bool authorize();
    /// Pauses grow from one failure to the next. False when it is not wanted: without a network, after being thrown
    /// out, refused or saying goodbye.
    bool tryReconnect();
    void onNetworkStateChanged(bool connected);

    /// Takes the caller's reference over. A queued message waits until the hub is ready and the one before is answered.
    void trySend(SendableMessageProtocol* message, bool queued);
    /// Delivers a finished message, and sends the next one.
    void onSent(SendableMessageProtocol* message);
    /// Delivers it in the next frame. Takes the caller's reference over.
    void dispatch(MessageProtocol* message);

    // What the client's thread reports

    /// Any thread: runs on the main thread, in order, before the next delivery.
    void post(std::function<void()> event);
    void onConnected();
    void onConnectionLost(ConnectionState state);
    void onKickout();
    /// Takes the answer to a message that was sent; an empty one when none will come.
    void onAnswer(SendableMessageProtocol* message, const rtm::ClientReceiveState& answer);

    // State

    /// Signed in.
    bool isReady() const;
    rtm::Client* getClient() const { return m_client.get(); }
    MsgIdGenerator* getMsgIdGenerator() { return &m_idGenerator; }
    int getConnectionState() const { return m_state; }
    const char* getConnectionStateStr() const;
    void setNeedReconnect(bool needed) { m_needReconnect = needed; }
    int getAppId() const { return m_appId; }
    int64_t getUserId() const { return m_userId; }
    const std::string& getAuthToken() const { return m_authToken; }
    bool getEnableSendQueue() const { return m_enableSendQueue; }
    /// Without the queue every message is sent at once.
    void setEnableSendQueue(bool enabled) { m_enableSendQueue = enabled; }

private:
    using Sent = engine::Ref<SendableMessageProtocol>;

    void dispatchCallback(float);
    void runEvents();
    void onAuthorized(bool success);
    void notifyConnectionStateChanged(ConnectionState state);
    void start(const Sent& message);
    void sendNext();

    std::mutex m_eventLock;
    std::vector<std::function<void()>> m_events;           ///< from the client's thread
    std::deque<engine::Ref<MessageProtocol>> m_incoming;   ///< for the next frame
    std::deque<engine::Ref<MessageProtocol>> m_delivering; ///< the rest of this frame's
    std::deque<Sent> m_waiting;
    std::vector<Sent> m_underWay;        ///< sent, without an answer
    Sent m_inFlight;                     ///< the queued one among them
    engine::Weak<Authorize> m_authorize; ///< sent last on this connection

    MsgIdGenerator m_idGenerator;
    std::unique_ptr<RTMCallback> m_callback;
    std::unique_ptr<rtm::Client> m_client;
    std::vector<std::unique_ptr<rtm::Client>> m_leaving; ///< told to stop, still busy
    int m_state = ConnectionState_Unknown;
    int m_reconnectPause = 0; ///< seconds before the next attempt
    bool m_needReconnect = true;
    bool m_networkConnected = true;
    bool m_enableSendQueue = true;

    int m_appId = -1;
    int64_t m_userId = -1;
    std::string m_authToken;
};
}
