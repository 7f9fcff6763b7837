/*
 * Keeps the connection to the message service and moves messages between it and the game. A sent
 * message goes through trySend, for queued ones by way of m_waiting, into m_underWay; once it has
 * ended it moves to m_incoming, and dispatchCallback delivers it from there. After connect the
 * player has to be authorized before the queue starts to move. Work from other threads comes in
 * through post; only m_events is guarded by a lock, so everything else belongs to the thread of
 * the scheduler.
 */
#include "Framework/Messaging/MessageHub.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Framework/Messaging/Notifications.h"
#include "Framework/Messaging/RTMCallback.h"
#include "Framework/Messaging/SessionMessages.h"
#include "Library/Debugging/Logging.h"
#include "Library/Global/CLibraryGlobal.h"

#include <algorithm>

using namespace engine;

namespace Zentik
{
namespace
{
// The limit below builds on this: 5 + 20 = 25 seconds, enough for several pings.
constexpr int secondsBetweenPings = 5;
/// A connection on which not even pings are answered is given up after this.
constexpr int secondsOfSilence = secondsBetweenPings + 20;
constexpr int longestPause = 60;

/// The hub tells the game by itself what matters.
void rtmLogOutput(int, const char*, ...) {}
}

MessageHub::MessageHub() : m_callback(std::make_unique<RTMCallback>(*this))
{
    Director::instance()->getScheduler()->schedule({this, &MessageHub::dispatchCallback}, 0);
}

MessageHub::~MessageHub()
{
    // The clients hold a bare pointer to m_callback, so they are destroyed here, while it still
    // exists.
    Director::instance()->getScheduler()->unscheduleAll(this);
    m_client = nullptr;
    m_leaving.clear();
}

// Connecting

bool MessageHub::connect(const std::string& host, int port, int64_t userId, const std::string& authToken, int appId)
{
    // Only the player is compared; another host, port or token doesn't replace a connection that
    // is signed in.
    if (userId == m_userId && isReady())
        return true;
    if (m_client)
        disconnect();
    m_needReconnect = true;
    m_appId = appId;
    m_userId = userId;
    m_authToken = authToken;
    const auto onChange = [this](rtm::Client*, rtm::ConnState state, const rtm::ConnError&)
    { m_callback->connectionCallback(state); };
    try
    {
        m_client =
            std::make_unique<rtm::Client>(host, port, m_callback.get(), onChange, secondsOfSilence, &rtmLogOutput);
        if (m_client->connect() == 0)
            return true;
    }
    catch (const std::exception&)
    {
        // The system has no thread or no file left.
    }
    if (Logger* const logger = getLibraryGlobal()->getDefaultLogger())
        logger->writeLog(LogError, LogCategory::Network, "RTM start connect failed.");
    // Also right when the constructor threw: there is no client then, and only the state is reset.
    disconnect();
    return false;
}

void MessageHub::disconnect()
{
    if (m_client)
    {
        m_client->stop();
        // Answers that have already arrived still count. They must run while m_client is set,
        // because onAuthorized uses it.
        runEvents();
        // Its thread may be busy for a while, so it goes later.
        m_leaving.push_back(std::move(m_client));
    }
    m_state = ConnectionState_Unknown;
    m_needReconnect = true;
    m_reconnectPause = 0;
    m_authorize = nullptr;

    // Undelivered notices of the old connection are dropped, but sent messages stay, since their
    // senders wait for the outcome. m_delivering is included because a receiver may disconnect in
    // the middle of a delivery.
    for (auto* const messages : {&m_incoming, &m_delivering})
        std::erase_if(*messages,
                      [](const auto& message) { return !dynamic_cast<SendableMessageProtocol*>(message.get()); });
    // The waiting messages join those under way, so that the loop below ends them all with an
    // empty answer. Each onAnswer takes one entry out, which is what ends the loop.
    for (const Sent& message : std::exchange(m_waiting, {}))
        m_underWay.push_back(message);
    while (!m_underWay.empty())
        onAnswer(m_underWay.front(), {});
}

void MessageHub::pause()
{
    if (m_client)
        m_client->hangUp();
}

bool MessageHub::authorize(int64_t userId, const std::string& authToken, int appId)
{
    m_userId = userId;
    m_authToken = authToken;
    m_appId = appId;
    return authorize();
}

bool MessageHub::authorize()
{
    // Only reconnects; signing in has to follow once the connection is there. After a kickout
    // m_needReconnect is off, and the result is false.
    if (m_state == ConnectionState_Broken || m_state == ConnectionState_Kickout || m_state == ConnectionState_Closed)
        return tryReconnect();
    if (!m_client)
        return false;
    if (m_state == ConnectionState_Authorized)
        return true;
    // onAnswer knows the sign-in by this pointer, so it is set before sending. True means that the
    // attempt has begun, not that it worked.
    m_authorize = new Authorize;
    m_authorize->send();
    return true;
}

void MessageHub::onAuthorized(bool success)
{
    // After a refusal the hub doesn't reconnect by itself with the same token.
    m_needReconnect = success;
    if (!success)
        return notifyConnectionStateChanged(ConnectionState_Authorize_Failed);
    m_reconnectPause = 0;
    notifyConnectionStateChanged(ConnectionState_Authorized);
    m_client->schedulePingTimer(secondsBetweenPings);
    // Comes after the state has changed, as the queue holds everything back until isReady.
    sendNext();
}

void MessageHub::onConnected()
{
    notifyConnectionStateChanged(ConnectionState_Connected);
}

void MessageHub::onConnectionLost(ConnectionState state)
{
    notifyConnectionStateChanged(state);
    tryReconnect();
    // Raised after the attempt, for the next one. Starting from 0, the pauses are 0, 1, 2, 4, 8,
    // 16, 32 and then 60 each time, until a sign-in or a returning network sets them back.
    m_reconnectPause = std::clamp(2 * m_reconnectPause, 1, longestPause);
}

void MessageHub::onKickout()
{
    // Keeps tryReconnect from acting, also when the network comes back later.
    m_needReconnect = false;
    notifyConnectionStateChanged(ConnectionState_Kickout);
}

bool MessageHub::tryReconnect()
{
    if (!m_networkConnected || !m_client || !m_needReconnect)
        return false;
    m_client->reconnect(m_reconnectPause);
    return true;
}

void MessageHub::onNetworkStateChanged(bool connected)
{
    m_networkConnected = connected;
    if (!connected)
        return;
    m_reconnectPause = 0;
    tryReconnect();
}

void MessageHub::notifyConnectionStateChanged(ConnectionState state)
{
    // The state changes at once, but listeners hear of it with the next delivery. The notice
    // therefore carries its own state, as m_state may have moved on.
    m_state = state;
    auto* const change = new ConnectionStateChanged;
    change->setCurrentState(state);
    dispatch(change);
}

const char* MessageHub::getConnectionStateStr() const
{
    static constexpr const char* names[] = {
        "ConnectionState_Unknown",    "ConnectionState_Connected", "ConnectionState_Authorize_Failed",
        "ConnectionState_Authorized", "ConnectionState_Broken",    "ConnectionState_Kickout",
        "ConnectionState_Closed"};
    // The names must keep the order of the enum, without gaps, as the state's distance from the
    // first one is the index.
    return names[m_state - ConnectionState_Unknown];
}

bool MessageHub::isReady() const
{
    return m_client && m_state == ConnectionState_Authorized;
}

// Sending

void MessageHub::trySend(SendableMessageProtocol* message, bool queued)
{
    // Takes over the caller's reference.
    const Sent sent = Sent::adopt(message);
    if (!queued || !m_enableSendQueue)
        return start(sent);
    m_waiting.push_back(sent);
    sendNext();
}

void MessageHub::sendNext()
{
    // One queued message at a time: the next starts when this one has ended, which keeps their
    // order.
    if (m_inFlight || m_waiting.empty() || !isReady())
        return;
    m_inFlight = m_waiting.front();
    m_waiting.pop_front();
    start(m_inFlight);
}

void MessageHub::start(const Sent& message)
{
    // Entered before execute, because an answer may come within that call and onAnswer ignores
    // messages that aren't listed.
    m_underWay.push_back(message);
    if (m_client)
        message->execute(*m_client);
    else
        onAnswer(message, {});
}

void MessageHub::onAnswer(SendableMessageProtocol* message, const rtm::ClientReceiveState& answer)
{
    // A script may have ended it already.
    if (std::find(m_underWay.begin(), m_underWay.end(), message) == m_underWay.end())
        return;
    message->finish(answer);
    onSent(message);
    // Without an answer the connection was lost, and whoever listens signs in again on the next one.
    if (message == m_authorize && message->isAnswered())
        onAuthorized(message->isSuccess());
}

void MessageHub::onSent(SendableMessageProtocol* message)
{
    // This reference keeps the message alive when the one in m_underWay goes.
    m_incoming.emplace_back(message);
    // The same message may be under way more than once.
    const auto sent = std::find(m_underWay.begin(), m_underWay.end(), message);
    if (sent != m_underWay.end())
        m_underWay.erase(sent);
    if (m_inFlight == message)
        m_inFlight = nullptr;
    sendNext();
}

// Delivering

void MessageHub::dispatch(MessageProtocol* message)
{
    if (message)
        m_incoming.push_back(Ref<MessageProtocol>::adopt(message));
}

void MessageHub::post(std::function<void()> event)
{
    const std::lock_guard lock(m_eventLock);
    m_events.push_back(std::move(event));
}

void MessageHub::runEvents()
{
    std::vector<std::function<void()>> events;
    {
        const std::lock_guard lock(m_eventLock);
        // The events run without the lock, so they may post again; what they add waits for the
        // next run.
        events.swap(m_events);
    }
    for (const auto& event : events)
        event();
}

void MessageHub::dispatchCallback(float)
{
    // Run first, so that messages they bring in are delivered in this same call.
    runEvents();
    std::erase_if(m_leaving, [](const auto& client) { return client->isOver(); });
    // What receivers dispatch meanwhile lands in m_incoming and waits for the next call, so the
    // loop can't be fed forever.
    m_delivering.swap(m_incoming);
    while (!m_delivering.empty())
    {
        // Held and taken out before the call, because a receiver may disconnect, which removes
        // entries from m_delivering.
        const Ref<MessageProtocol> message = m_delivering.front();
        m_delivering.pop_front();
        message->onReceived();
    }
}
}
