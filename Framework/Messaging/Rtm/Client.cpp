/*
 * Connects in two steps on the event loop's thread: it asks the dispatch server for a gate, drops
 * that connection, and opens one to the gate named, which carries calls, answers and pushes. The
 * public methods post tasks to that thread, so the connections and the pending calls need no lock.
 * A call waits in pending under its sequence number until an answer, its deadline or the end of
 * the connection finishes it. The owner's functions run through tell(), whose mutex lets stop()
 * wait for them.
 */
#include "Framework/Messaging/Rtm/Client.h"

#include "Framework/Messaging/Rtm/Connection.h"
#include "Framework/Messaging/Rtm/EventLoop.h"
#include "Framework/Messaging/Rtm/Frame.h"
#include "Framework/Messaging/Rtm/IPushCallback.h"
#include "Framework/Messaging/Rtm/StructureProtocol.h"
#include "Framework/Messaging/Rtm/Structures.h"

#include <event2/event.h>

#include <atomic>
#include <cerrno>
#include <chrono>
#include <cstdarg>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <mutex>

namespace rtm
{
void defaultLogFunc(int, const char* format, ...)
{
    char line[4096];
    va_list arguments;
    va_start(arguments, format);
    // A text of 4096 characters or more is cut to 4095, which leaves room for the final zero.
    std::vsnprintf(line, sizeof(line), format, arguments);
    va_end(arguments);
    std::puts(line);
    std::fflush(stdout);
}

/// All of it belongs to the loop's thread, except where a function says otherwise.
struct Client::State
{
    struct Call
    {
        // Empty for a ping.
        Completion completion;
        std::chrono::steady_clock::time_point deadline;
    };

    State(Client* client, const std::string& host, int port, IPushCallback* pushCallback,
          ConnectionCallback connectionCallback, int timeout, LogFunction log);
    ~State();

    /// Calls the owner's function, unless the client has been stopped.
    template <class F> void tell(F function);
    void report(ConnState state, const ConnError& error);

    void connectAgain();
    void connectDispatch(const std::string& address);
    void open(std::unique_ptr<Connection>& connection, const std::string& address, Connection::FrameHandler onFrame,
              Connection::ChangeHandler onChange);
    void onDispatchChange(ConnState state, const ConnError& error);
    void onGateNamed(const ChainBuffer& answer);
    void onGateChange(ConnState state, const ConnError& error);

    void call(const Completion& completion, const ChainBuffer& message);
    void finish(const Completion& completion, ClientReceiveState&& answer);
    void ping();
    void onFrame(uint16_t flags, uint32_t sequence, ChainBuffer&& payload);
    void onAnswer(uint32_t sequence, ChainBuffer&& payload);
    void onPush(uint32_t sequence, const ChainBuffer& message);
    template <class Push, class F> void takePush(BinaryProtocolReader& reader, uint32_t sequence, F deliver);

    Client* const client;
    const std::string host; ///< of the dispatch server
    const int port;
    IPushCallback* const pushCallback;
    const ConnectionCallback connectionCallback;
    const int timeout; ///< seconds
    const LogFunction log;

    std::mutex telling; ///< held while the owner's functions run
    // Written under telling, but atomic because takePush() also reads it without the lock.
    std::atomic<bool> isStopped{false};

    // Declared before the connections, so that they are destroyed first, while the event base
    // still exists.
    EventLoop loop;
    // At most one of dispatch and gate is set. Being set means connecting or connected.
    std::unique_ptr<Connection> dispatch;
    std::unique_ptr<Connection> gate;
    event* retryTimer;
    event* pingTimer;
    // Shared by both connections, and not reset for a new one.
    uint32_t lastSequence = 0;
    std::map<uint32_t, Call> pending; ///< calls to the gate by sequence number, the oldest first
};

Client::State::State(Client* client, const std::string& host, int port, IPushCallback* pushCallback,
                     ConnectionCallback connectionCallback, int timeout, LogFunction log)
    : client(client), host(host), port(port), pushCallback(pushCallback),
      connectionCallback(std::move(connectionCallback)), timeout(timeout), log(log ? log : &defaultLogFunc)
{
    const auto onRetry = [](int, short, void* self) { static_cast<State*>(self)->connectAgain(); };
    const auto onPing = [](int, short, void* self) { static_cast<State*>(self)->ping(); };
    // With neither a socket nor flags it fires once per event_add(). EV_PERSIST makes the ping
    // timer repeat.
    retryTimer = event_new(loop.getBase(), -1, 0, onRetry, this);
    pingTimer = event_new(loop.getBase(), -1, EV_PERSIST, onPing, this);
}

Client::State::~State()
{
    // The thread has to end before the timers are freed, since its tasks use them.
    loop.join();
    event_free(retryTimer);
    event_free(pingTimer);
}

template <class F> void Client::State::tell(F function)
{
    // stop() sets isStopped under the same lock, so it waits for a running function, and none
    // starts afterwards. The mutex isn't recursive: a function run here must not lead to stop() or
    // to another tell().
    const std::lock_guard lock(telling);
    if (!isStopped)
        function();
}

void Client::State::report(ConnState state, const ConnError& error)
{
    tell([&] { connectionCallback(client, state, error); });
}

// Connecting

void Client::State::connectAgain()
{
    // The look-up may block. Here it holds up the loop's thread, but not the caller of connect().
    const std::string address = lookUp(host, port);
    if (address.empty())
        return report(ConnState::Error, {EHOSTUNREACH, "unknown host"});
    connectDispatch(address);
}

void Client::State::connectDispatch(const std::string& address)
{
    if (dispatch || gate)
        return;
    event_del(retryTimer);
    open(
        dispatch, address,
        [this](uint16_t flags, uint32_t sequence, ChainBuffer&& payload)
        {
            // No call takes a number while gate is null, so lastSequence is still that of the
            // question sent by onDispatchChange().
            if (flags == callFlags && sequence == lastSequence)
                onGateNamed(payload);
        },
        [this](ConnState state, const ConnError& error) { onDispatchChange(state, error); });
}

void Client::State::open(std::unique_ptr<Connection>& connection, const std::string& address,
                         Connection::FrameHandler onFrame, Connection::ChangeHandler onChange)
{
    connection = std::make_unique<Connection>(loop.getBase(), timeout, std::move(onFrame), std::move(onChange));
    if (connection->connect(address))
        return;
    // Saved first, because destroying the connection or logging may change errno.
    const int code = errno;
    connection = nullptr;
    log(0, "start connect error");
    report(ConnState::Error, {code, std::strerror(code)});
}

void Client::State::onDispatchChange(ConnState state, const ConnError& error)
{
    if (state == ConnState::Connected)
    {
        const calls::which question{"rtmGated", "TCP", "1.0"};
        return dispatch->send(
            addHeader(writeMessage(question.method, MessageType::Call, question), callFlags, ++lastSequence));
    }
    // This destroys the connection whose handler is running. That works because
    // Connection::onEvent() runs a copy of the handler and keeps the error on its own stack.
    dispatch = nullptr;
    report(state, error);
}

// An unreadable answer and a failed look-up both leave the address empty, and so end in the same
// report to the owner.
void Client::State::onGateNamed(const ChainBuffer& answer)
{
    std::string address;
    try
    {
        const auto named = readAnswer<calls::which>(answer);
        // "gate1:8000" has its colon at 5, which gives the host "gate1" and the port 8000. Without
        // a colon the whole text is the host, and atoi() reads from its start.
        const size_t colon = named.find(':');
        const std::string gateHost = named.substr(0, colon);
        const int gatePort = std::atoi(named.c_str() + (colon == std::string::npos ? 0 : colon + 1));
        address = lookUp(gateHost, gatePort);
        if (address.empty())
            log(0, "failed to connect rtmGate service, host: %s, port: %d", gateHost.c_str(), gatePort);
    }
    catch (const std::exception& exception)
    {
        log(0, "which exception: %s", exception.what());
    }

    // Its work is done. Left open, it would time out and look like a lost connection.
    dispatch = nullptr;
    if (address.empty())
        return report(ConnState::Error, {EHOSTUNREACH, "no gate"});
    // From here on gate is set, so a call made before the connection is up is handed to it and not
    // refused.
    open(
        gate, address,
        [this](uint16_t flags, uint32_t sequence, ChainBuffer&& payload)
        { onFrame(flags, sequence, std::move(payload)); },
        [this](ConnState state, const ConnError& error) { onGateChange(state, error); });
}

void Client::State::onGateChange(ConnState state, const ConnError& error)
{
    if (state == ConnState::Connected)
        return report(state, error);
    // Calls that reach the loop after this find no gate and are finished at once, without payload.
    gate = nullptr;
    // Pings don't resume by themselves: schedulePingTimer() has to be called again for the next
    // connection.
    event_del(pingTimer);
    // Whoever hears of a failed call shall know already that the connection is gone.
    report(state, error);
    // The map is emptied before the first completion runs. Each completion gets a state without
    // payload, for which the decoding functions throw.
    for (auto& [sequence, call] : std::exchange(pending, {}))
        finish(call.completion, {});
}

// Calls

void Client::State::call(const Completion& completion, const ChainBuffer& message)
{
    if (!gate)
    {
        log(0, "bev is null");
        return finish(completion, {});
    }
    // Pings are entered too, so that their answers are recognised. As the timeout is the same for
    // all calls, the order of the numbers is also the order of the deadlines.
    pending[++lastSequence] = {completion, std::chrono::steady_clock::now() + std::chrono::seconds(timeout)};
    gate->send(addHeader(message, callFlags, lastSequence));
}

void Client::State::finish(const Completion& completion, ClientReceiveState&& answer)
{
    if (!completion)
        return;
    // A completion may let an exception pass, such as the one for a refusal. It is logged here,
    // and so doesn't unwind through libevent's C code.
    try
    {
        tell([&] { completion(std::move(answer)); });
    }
    catch (const std::exception& exception)
    {
        log(0, "cb got exception: %s", exception.what());
    }
}

/// Gives up calls that the gate forgot, too.
void Client::State::ping()
{
    // Deadlines are checked only here, from the oldest call on, up to the first that still has
    // time. With a timeout of 20 seconds and a ping every 5, a call made 3 seconds after the timer
    // was set has its deadline at 23 and is given up by the ping at 25.
    const auto now = std::chrono::steady_clock::now();
    while (!pending.empty() && pending.begin()->second.deadline <= now)
        finish(pending.extract(pending.begin()).mapped().completion, {});
    // The answer to a ping counts as something arriving, so an interval shorter than the timeout
    // can keep a quiet connection open.
    call({}, writeMessage(calls::p::method, MessageType::Call, calls::p{}));
}

void Client::State::onFrame(uint16_t flags, uint32_t sequence, ChainBuffer&& payload)
{
    if (flags == callFlags)
        onAnswer(sequence, std::move(payload));
    else if (flags == pushFlags)
        onPush(sequence, payload);
    else
        log(0, "unknown flags: %d", flags);
}

void Client::State::onAnswer(uint32_t sequence, ChainBuffer&& payload)
{
    // Taking the entry out means that a second answer with the same number, or one that comes
    // after the deadline, finds nothing and is just logged.
    const auto call = pending.extract(sequence);
    if (!call)
        return log(0, "no callback exception");
    // The payload is still undecoded: a refusal shows only when the completion passes it to a
    // decoding function.
    finish(call.mapped().completion, {std::move(payload)});
}

// Pushes

void Client::State::onPush(uint32_t sequence, const ChainBuffer& message)
{
    BinaryProtocolReader reader(message);
    std::string name;
    try
    {
        MessageType type;
        // The number inside the message isn't used. The reply carries the one from the frame's
        // header.
        int32_t ignored;
        reader.readMessageBegin(name, type, ignored);
    }
    catch (const std::exception& exception)
    {
        // No reply goes out here, since a reply has to name the method.
        return log(0, "received invalid message from client: %s", exception.what());
    }

    using namespace pushes;
    // The owner's object must not be null when a push arrives, and has to live until stop() has
    // returned.
    IPushCallback& owner = *pushCallback;
    if (name == kickout::method)
        takePush<kickout>(reader, sequence, [&](const auto&) { owner.kickout(); });
    else if (name == push_msg::method)
        takePush<push_msg>(reader, sequence,
                           [&](const auto& push)
                           { owner.push_msg(push.from, push.mtype, push.message, push.mid, push.mtime); });
    else if (name == push_group_msg::method)
        takePush<push_group_msg>(
            reader, sequence,
            [&](const auto& push)
            { owner.push_group_msg(push.group_id, push.from, push.mtype, push.message, push.mid, push.mtime); });
    else if (name == push_broadcast_msg::method)
        takePush<push_broadcast_msg>(
            reader, sequence,
            [&](const auto& push)
            { owner.push_broadcast_msg(push.from, push.mtype, push.message, push.mid, push.mtime); });
    else if (name == user_status::method)
        takePush<user_status>(reader, sequence, [&](const auto& push) { owner.user_status(push.status); });
    else
        log(0, "unsupported push method: %s", name.c_str());
}

/// The gate gets its reply even when the push can't be read, but not when nobody is there to take it: then it keeps it.
template <class Push, class F> void Client::State::takePush(BinaryProtocolReader& reader, uint32_t sequence, F deliver)
{
    try
    {
        Push push;
        // If this throws, the owner isn't called. An exception from the owner's function ends in
        // the same handler, and the reply follows in both cases.
        readFields(reader, push);
        tell([&] { deliver(push); });
    }
    catch (const std::exception& exception)
    {
        log(0, "exception in %s: %s", Push::method, exception.what());
    }
    // A user_status push gets no reply. The gate still exists here, because hangUp() called by the
    // owner's function only posts a task, which runs later.
    if (!std::is_same_v<Push, pushes::user_status> && !isStopped)
        gate->send(addHeader(writeMessage(Push::method, MessageType::Reply, Nothing()), pushFlags, sequence));
}

// The client itself

Client::Client(const std::string& host, int port, IPushCallback* pushCallback, ConnectionCallback connectionCallback,
               int timeoutSeconds, LogFunction log)
    : m(std::make_unique<State>(this, host, port, pushCallback, std::move(connectionCallback), timeoutSeconds, log))
{
}

Client::~Client()
{
    // This silences the owner's functions. The wait for the thread comes afterwards, in the
    // destructor of State.
    stop();
}

int Client::connect()
{
    constexpr int lastPort = 65535;
    if (m->host.empty() || m->port <= 0 || m->port > lastPort)
        return -1;
    // The first attempt takes the same way as later ones, through the retry timer with no pause.
    reconnect(0);
    return 0;
}

void Client::reconnect(int pauseSeconds)
{
    m->loop.post(
        [state = m.get(), pauseSeconds]
        {
            const bool isOnItsWay = state->dispatch || state->gate;
            // A retry that is already waiting keeps its time: reconnect(5) during a pause of 30
            // seconds changes nothing. reconnect(0) does replace it, and fires at once.
            if (isOnItsWay || (pauseSeconds > 0 && event_pending(state->retryTimer, EV_TIMEOUT, nullptr)))
                return;
            const timeval pause{pauseSeconds, 0};
            event_add(state->retryTimer, &pause);
        });
}

void Client::hangUp()
{
    m->loop.post(
        [state = m.get()]
        {
            // Takes the same path as a loss of the gate, so pending calls are finished and pings
            // end. Without a gate nothing happens, and a connection to the dispatch server goes
            // on.
            if (state->gate)
                state->onGateChange(ConnState::Closed, {});
        });
}

void Client::stop()
{
    {
        // Waits for an owner's function that is running. Called from within one, it would wait for
        // itself.
        const std::lock_guard lock(m->telling);
        m->isStopped = true;
    }
    // Only asks the thread to end. Calls still pending are dropped without their completions being
    // run.
    m->loop.stop();
}

bool Client::isOver() const
{
    return m->loop.isOver();
}

void Client::schedulePingTimer(int seconds)
{
    m->loop.post(
        [state = m.get(), seconds]
        {
            // The first ping comes after one full interval. Another call replaces the interval.
            const timeval interval{seconds, 0};
            if (state->gate)
                event_add(state->pingTimer, &interval);
        });
}

void Client::call(Completion completion, ChainBuffer message)
{
    // The raw pointer stays valid, because the destructor of State joins the thread before its
    // members go. After stop() the task may never run, and then neither does the completion.
    m->loop.post([state = m.get(), completion = std::move(completion), message = std::move(message)]
                 { state->call(completion, message); });
}
}
