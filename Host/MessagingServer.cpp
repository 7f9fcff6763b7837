/*
 * Plays a messaging service on this machine, for as many connections as come, and keeps chats,
 * groups and friends in memory. A client asks the dispatch listener for the address of the gate,
 * connects there and signs in; its frames go through onFrame to the handler that serve() stored
 * under the method's name. Answers return on the same connection, while push() sends what nobody
 * asked for to the connections of a player. Network events are handled on the loop's thread, and
 * the public methods that touch changing state go there through run(), so nothing is locked here.
 */
#include "Host/MessagingServer.h"

#include "Framework/Messaging/Rtm/Connection.h"
#include "Framework/Messaging/Rtm/EventLoop.h"
#include "Framework/Messaging/Rtm/Frame.h"
#include "Framework/Messaging/Rtm/StructureProtocol.h"
#include "Framework/Messaging/Rtm/Structures.h"

#include <event2/listener.h>
#include <netinet/in.h>

#include <chrono>
#include <ctime>
#include <deque>
#include <future>
#include <list>
#include <set>
#include <sstream>
#include <stdexcept>

using namespace rtm;

namespace
{
constexpr int secondsOfSilence = 300;
// note() drops the oldest call beyond this number, so a long run without takeCalls() doesn't grow.
constexpr size_t rememberedCalls = 1000;
constexpr int8_t playerChat = 1;
constexpr int8_t groupChat = 2;

// Writes a value as text for the list of calls, going into vectors, maps and structures by calling
// itself. A vector of 1 and 2 becomes "[1, 2]", a structure with the fields 7 and "hi" becomes
// "(7, hi)", and a map gives "key=value" pairs without brackets, so an empty one leaves no text.
template <class T> void describe(std::ostream& out, const T& value)
{
    const char* separator = "";
    const auto add = [&](const auto& part)
    {
        // The exchange gives the empty separator the first time and the comma from then on. Each
        // nested value has a separator of its own and starts afresh.
        out << std::exchange(separator, ", ");
        describe(out, part);
    };
    // The plus turns an int8_t into an int; without it the stream would write a character.
    if constexpr (std::is_arithmetic_v<T>)
        out << +value;
    else if constexpr (std::is_same_v<T, std::string>)
        out << value;
    else if constexpr (isVector<T>)
    {
        out << '[';
        for (const auto& element : value)
            add(element);
        out << ']';
    }
    else if constexpr (isMap<T>)
    {
        for (const auto& [key, element] : value)
        {
            // Only the key goes through add(): the element belongs to the same entry and must not
            // get a comma before it.
            add(key);
            out << '=';
            describe(out, element);
        }
    }
    else
    {
        out << '(';
        std::apply([&](const auto&... field) { (add(field), ...); }, T::fields(value));
        out << ')';
    }
}

int32_t now()
{
    return static_cast<int32_t>(std::time(nullptr));
}

struct Refusal
{
    int code;
    std::string reason;
};

/// A result without a refusal.
template <class T> struct Success
{
    static constexpr int16_t firstField = 0;
    T answer;

    static auto fields(auto& self) { return std::tie(self.answer); }
};
}

/// All of it belongs to the loop's thread.
struct MessagingServer::State
{
    struct Peer
    {
        std::unique_ptr<Connection> connection;
        int64_t user = -1; ///< once signed in
    };
    /// Between two players, or in a group. Messages of one chat share a key.
    using Chat = std::tuple<int8_t, int64_t, int64_t>;
    /// Numbers of messages, by chat type and peer.
    using Unread = std::map<std::pair<int8_t, int64_t>, int32_t>;
    using Listener = std::unique_ptr<evconnlistener, decltype(&evconnlistener_free)>;
    using Handler = std::function<ChainBuffer(Peer&, BinaryProtocolReader&)>;

    explicit State(int port);
    // This body runs before any member is destroyed, so the loop is joined while the handlers,
    // peers and listeners that its callbacks use still exist.
    ~State() { loop.join(); }

    /// Runs on the loop's thread, and waits for the end.
    template <class F> void run(F function);

    Listener listen(int port);
    static int portOf(const Listener& listener);
    static void onConnection(evconnlistener* listener, int socket, sockaddr*, int, void* self);
    void accept(int socket);
    void onFrame(Peer& peer, uint16_t flags, uint32_t sequence, const ChainBuffer& message);
    void leave(Peer& peer);

    template <class Call, class F> void serve(F function);
    void serveSession();
    void serveChats();
    void serveContacts();
    void note(std::string call);

    template <class Push> void push(int64_t user, const Push& push);
    void tellFriends(int64_t user, bool isOnline);
    bool isOnline(int64_t user) const;
    int32_t say(int64_t from, int64_t to, int8_t type, const std::string& text, int64_t id);
    int32_t sayInGroup(int64_t from, int64_t group, int8_t type, const std::string& text, int64_t id);
    static Chat chatOf(int8_t type, int64_t user, int64_t xid);

    // Declared first and so destroyed last: the listeners and connections below are built on its
    // event base and must go before it.
    EventLoop loop;
    Listener gate{nullptr, &evconnlistener_free};
    Listener dispatch{nullptr, &evconnlistener_free};
    std::list<Peer> peers;
    // Counts the sequence numbers of pushes. The public send methods also draw message ids from
    // it, so neither series is without gaps.
    uint32_t lastPush = 0;
    std::map<std::string, Handler> handlers;

    // By method. The entry under the empty name, here and in ignored, holds for every method that
    // is served.
    std::map<std::string, Refusal> refused;
    std::set<std::string> ignored;
    std::chrono::milliseconds pause{0};
    bool isClosed = false;
    std::deque<std::string> calls;

    std::map<Chat, std::vector<MsgContent>> chats;
    std::map<int64_t, Unread> missed; ///< by player
    std::map<int64_t, std::set<int64_t>> groups;
    std::map<int64_t, std::set<int64_t>> friends;
};

MessagingServer::State::State(int port)
{
    // The handlers must be complete before anything listens. The gate comes before the dispatch
    // listener, because the answer to calls::which reads the gate's port.
    serveSession();
    serveChats();
    serveContacts();
    // The first player may come at once.
    gate = listen(0);
    dispatch = listen(port);
}

template <class F> void MessagingServer::State::run(F function)
{
    std::promise<void> done;
    loop.post(
        [&]
        {
            function();
            done.set_value();
        });
    // The posted function refers to this stack frame and to the caller's variables, so returning
    // earlier would leave it with dangling references. For the same reason the loop's own thread
    // must not wait here: it would be waiting for work that it has to do itself.
    done.get_future().wait();
}

MessagingServer::State::Listener MessagingServer::State::listen(int port)
{
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(static_cast<uint16_t>(port));
    // Only programs on this machine can connect.
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    Listener listener(evconnlistener_new_bind(loop.getBase(), &State::onConnection, this,
                                              LEV_OPT_CLOSE_ON_FREE | LEV_OPT_REUSEABLE | LEV_OPT_THREADSAFE, -1,
                                              reinterpret_cast<const sockaddr*>(&address), sizeof(address)),
                      &evconnlistener_free);
    // Null when the address can't be bound, for instance because another program has the port.
    if (!listener)
        throw std::runtime_error("the messaging service can't listen");
    return listener;
}

int MessagingServer::State::portOf(const Listener& listener)
{
    sockaddr_in address{};
    socklen_t length = sizeof(address);
    getsockname(evconnlistener_get_fd(listener.get()), reinterpret_cast<sockaddr*>(&address), &length);
    return ntohs(address.sin_port);
}

void MessagingServer::State::onConnection(evconnlistener* listener, int socket, sockaddr*, int, void* self)
{
    auto& state = *static_cast<State*>(self);
    // A closed server turns away only newcomers at the gate. The dispatch listener still answers,
    // and connections made earlier stay.
    if (listener == state.gate.get() && state.isClosed)
        evutil_closesocket(socket);
    else
        state.accept(socket);
}

void MessagingServer::State::accept(int socket)
{
    // The callbacks keep this iterator. In a list it stays valid while other peers come and go,
    // which a vector would not grant. The peer has to exist before its Connection, as the
    // callbacks need it.
    const auto peer = peers.emplace(peers.end());
    peer->connection = std::make_unique<Connection>(
        loop.getBase(), secondsOfSilence,
        [this, peer](uint16_t flags, uint32_t sequence, ChainBuffer&& message)
        { onFrame(*peer, flags, sequence, message); },
        [this, peer](ConnState, const ConnError&) { leave(*peer); });
    peer->connection->accept(socket);
}

// Destroys the peer together with its Connection, so callers must not touch the peer afterwards.
void MessagingServer::State::leave(Peer& peer)
{
    // Copied first, since the peer is gone after the next statement.
    const int64_t user = peer.user;
    peers.remove_if([&](const Peer& other) { return &other == &peer; });
    // Asked after the removal, so that only other connections count. If player 7 signed in at a
    // second place and the first one now leaves, 7 is still online and the friends hear nothing.
    if (user >= 0 && !isOnline(user))
        tellFriends(user, false);
}

void MessagingServer::State::onFrame(Peer& peer, uint16_t flags, uint32_t sequence, const ChainBuffer& message)
{
    BinaryProtocolReader reader(message);
    std::string method;
    MessageType type;
    int32_t unused;
    try
    {
        reader.readMessageBegin(method, type, unused);
        // A frame with these flags is no call and gets no answer; only its method is noted. When a
        // client sends the kickout back, its connection ends here, since push() by itself closes
        // nothing.
        if (flags == pushFlags)
        {
            note(method);
            if (method == pushes::kickout::method)
                leave(peer);
            return;
        }
        // Sleeps on the loop's thread, so a delay holds up all connections, and the public methods
        // that wait in run() too.
        std::this_thread::sleep_for(pause);
        const auto handler = handlers.find(method);
        const ChainBuffer answer = handler != handlers.end()
                                       ? handler->second(peer, reader)
                                       : writeMessage(method.c_str(), MessageType::Exception,
                                                      TApplicationException(TApplicationExceptionType::UnknownMethod));
        // An ignored call has an empty answer, and nothing is sent. Otherwise the answer carries
        // the sequence of the call's frame, by which the caller can match them.
        if (answer.length())
            peer.connection->send(addHeader(answer, callFlags, sequence));
    }
    catch (const std::exception&)
    {
        // A message that can't be read, or a handler that throws, costs the client its connection
        // but leaves the server running.
        leave(peer);
    }
}

void MessagingServer::State::note(std::string call)
{
    calls.push_back(std::move(call));
    if (calls.size() > rememberedCalls)
        calls.pop_front();
}

/// The function takes the peer and the call, and gives the answer.
template <class Call, class F> void MessagingServer::State::serve(F function)
{
    // The handler keeps its own copy of the function, because it outlives this call. It reads the
    // fields, notes the call, looks for an order to ignore or refuse it, and only then runs the
    // function.
    handlers[Call::method] = [this, function](Peer& peer, BinaryProtocolReader& reader)
    {
        Call call;
        readFields(reader, call);
        // Noted before the checks below, so that ignored and refused calls also appear in
        // takeCalls().
        if constexpr (!std::is_same_v<Call, calls::p>)
        {
            std::ostringstream text;
            text << Call::method;
            describe(text, call);
            note(text.str());
        }

        // The method's own entries come before those for all methods, and within one name ignoring
        // wins over refusing. A refusal of one method therefore still gets its answer while
        // everything else is ignored.
        for (const std::string& method : {std::string(Call::method), std::string()})
        {
            if (ignored.count(method))
                return ChainBuffer();
            const auto refusal = refused.find(method);
            if (refusal == refused.end())
                continue;
            // A refusal travels as an ordinary reply with its code and reason. The exception type
            // is left to methods without a handler.
            Result<void> result;
            result.refusal.code = refusal->second.code;
            result.refusal.reason = refusal->second.reason;
            return writeMessage(Call::method, MessageType::Reply, result);
        }
        if constexpr (std::is_void_v<typename Call::Answer>)
        {
            function(peer, call);
            return writeMessage(Call::method, MessageType::Reply, Nothing());
        }
        else
            return writeMessage(Call::method, MessageType::Reply, Success<typename Call::Answer>{function(peer, call)});
    };
}

void MessagingServer::State::serveSession()
{
    serve<calls::which>([this](Peer&, const auto&) { return "127.0.0.1:" + std::to_string(portOf(gate)); });
    serve<calls::auth>(
        [this](Peer& peer, const calls::auth& call)
        {
            // Who signs in twice is thrown out of the first place.
            push(call.uid, pushes::kickout());
            // Set only after the kickout is pushed: push() finds connections by player, and a
            // newcomer already marked with this uid would be thrown out as well.
            peer.user = call.uid;
            tellFriends(call.uid, true);
            return true;
        });
    serve<calls::add_variable>([](Peer&, const auto&) {});
    serve<calls::p>([](Peer&, const auto&) {});
    // The answer is all that happens; the peer stays in the list until its connection ends.
    serve<calls::bye>([](Peer&, const auto&) {});
}

void MessagingServer::State::serveChats()
{
    serve<calls::send_msg>([this](Peer& peer, const calls::send_msg& call)
                           { return say(peer.user, call.to, call.mtype, call.message, call.mid); });
    serve<calls::send_group_msg>([this](Peer& peer, const calls::send_group_msg& call)
                                 { return sayInGroup(peer.user, call.group_id, call.mtype, call.message, call.mid); });
    serve<calls::check_offline_msg>(
        [this](Peer& peer, const auto&)
        {
            std::vector<MsgNum> counts;
            // Takes the counts away while reading them, so a second call gets an empty list until
            // new messages are missed.
            for (const auto& [chat, count] : std::exchange(missed[peer.user], {}))
                counts.push_back({chat.first, chat.second, count});
            return counts;
        });
    serve<calls::get_history_msg>(
        [this](Peer& peer, const calls::get_history_msg& call)
        {
            const MsgParam& wanted = call.param_list;
            // The latest come first.
            const auto& all = chats[chatOf(wanted.msg_type, peer.user, wanted.from_xid)];
            // Both numbers are clamped to what exists, so no request runs past the messages. With
            // 5 messages, offset 3 and num 10, begin skips the latest 3 and num shrinks to 2: the
            // answer holds the two oldest, the newer of them first.
            const auto begin = all.rbegin() + std::clamp<int64_t>(wanted.offset, 0, static_cast<int64_t>(all.size()));
            const auto end = begin + std::clamp<int64_t>(wanted.num, 0, all.rend() - begin);
            return MsgResult{
                wanted.msg_type, wanted.from_xid, static_cast<int32_t>(end - begin), wanted.offset, {begin, end}};
        });
}

void MessagingServer::State::serveContacts()
{
    serve<calls::create_group>(
        [this](Peer& peer, const calls::create_group& call)
        {
            // Creating a group also makes the caller a member. As the entry appears on first use,
            // joining an unknown group works the same way.
            groups[call.group_id].insert(peer.user);
            return call.group_id;
        });
    // Only the membership goes; the messages of the group stay in chats.
    serve<calls::delete_group>([this](Peer&, const calls::delete_group& call) { groups.erase(call.group_id); });
    serve<calls::join_group>(
        [this](Peer& peer, const calls::join_group& call)
        {
            groups[call.group_id].insert(peer.user);
            return call.group_id;
        });
    serve<calls::group_changed>(
        [this](Peer&, const calls::group_changed& call)
        {
            for (const int64_t user : call.uids)
                if (call.otype == 1)
                    groups[call.group_id].insert(user);
                else
                    groups[call.group_id].erase(user);
        });
    serve<calls::friend_changed>(
        [this](Peer&, const calls::friend_changed& call)
        {
            // Each pair is entered in both directions: (3, 8) puts 8 among the friends of 3, and 3
            // among those of 8. tellFriends() relies on this, as it looks only at the list of the
            // player who changed.
            for (const auto& [one, other] : call.uid_pair)
                for (const auto& [user, changed] : {std::pair(one, other), std::pair(other, one)})
                    if (call.otype == 1)
                        friends[user].insert(changed);
                    else
                        friends[user].erase(changed);
        });
    serve<calls::get_online_users>(
        [this](Peer&, calls::get_online_users call)
        {
            // The call was taken by value, so its list can be filtered in place and returned.
            std::erase_if(call.uids, [this](int64_t user) { return !isOnline(user); });
            return call.uids;
        });
}

template <class Push> void MessagingServer::State::push(int64_t user, const Push& push)
{
    // The message is written once, but each connection gets a header with a new sequence number. A
    // player with two connections gets it on both, and one with none gets nothing.
    const ChainBuffer message = writeMessage(Push::method, MessageType::Call, push);
    for (const Peer& peer : peers)
        if (peer.user == user)
            peer.connection->send(addHeader(message, pushFlags, ++lastPush));
}

void MessagingServer::State::tellFriends(int64_t user, bool isOnline)
{
    for (const int64_t other : friends[user])
        push(other, pushes::user_status{{{user, isOnline}}});
}

bool MessagingServer::State::isOnline(int64_t user) const
{
    return std::any_of(peers.begin(), peers.end(), [&](const Peer& peer) { return peer.user == user; });
}

MessagingServer::State::Chat MessagingServer::State::chatOf(int8_t type, int64_t user, int64_t xid)
{
    if (type == groupChat)
        return {type, xid, 0};
    // Sorted, so that both directions share one key: from 9 to 4 and from 4 to 9 both give {1, 4,
    // 9}. A group needs no such order, as its number alone names the chat.
    return {type, std::min(user, xid), std::max(user, xid)};
}

// Stores the message in the history in any case, then either pushes it or counts it as missed for
// check_offline_msg. The type is that of the message, not of the chat. The returned time is the
// one that the history and the receiver get.
int32_t MessagingServer::State::say(int64_t from, int64_t to, int8_t type, const std::string& text, int64_t id)
{
    const int32_t time = now();
    chats[chatOf(playerChat, from, to)].push_back({text, time, type, from});
    if (isOnline(to))
        push(to, pushes::push_msg{from, type, text, id, time});
    else
        ++missed[to][{playerChat, from}];
    return time;
}

int32_t MessagingServer::State::sayInGroup(int64_t from, int64_t group, int8_t type, const std::string& text,
                                           int64_t id)
{
    const int32_t time = now();
    chats[chatOf(groupChat, from, group)].push_back({text, time, type, from});
    // The sender gets no copy. Members who are away have the message counted under the group,
    // whoever wrote it.
    for (const int64_t member : groups[group])
        if (member == from)
            continue;
        else if (isOnline(member))
            push(member, pushes::push_group_msg{group, from, type, text, id, time});
        else
            ++missed[member][{groupChat, group}];
    return time;
}

MessagingServer::MessagingServer(int port) : m(std::make_unique<State>(port)) {}
// Defined here because State is complete only in this file, and deleting one needs that.
MessagingServer::~MessagingServer() = default;

int MessagingServer::getPort() const
{
    // Needs no run(): the dispatch listener doesn't change after construction. This is how to
    // learn the port when the constructor was given 0.
    return State::portOf(m->dispatch);
}

void MessagingServer::refuse(const std::string& method, int code, const std::string& reason)
{
    // A second refusal of the same method replaces the first.
    m->run([&] { m->refused[method] = {code, reason}; });
}

void MessagingServer::ignore(const std::string& method)
{
    m->run([&] { m->ignored.insert(method); });
}

void MessagingServer::delay(int milliseconds)
{
    m->run([&] { m->pause = std::chrono::milliseconds(milliseconds); });
}

void MessagingServer::answer()
{
    // Ends what refuse(), ignore() and delay() set up. A closed gate stays closed until
    // setClosed(false).
    m->run(
        [&]
        {
            m->refused.clear();
            m->ignored.clear();
            m->pause = {};
        });
}

void MessagingServer::cut()
{
    m->run(
        [&]
        {
            // leave() removes the front peer each time, so the loop ends. Players can connect
            // again at once, unless the gate was closed before.
            while (!m->peers.empty())
                m->leave(m->peers.front());
        });
}

void MessagingServer::setClosed(bool isClosed)
{
    m->run([&] { m->isClosed = isClosed; });
}

bool MessagingServer::isOnline(int64_t user) const
{
    bool isIt = false;
    m->run([&] { isIt = m->isOnline(user); });
    return isIt;
}

void MessagingServer::sendMessage(int64_t from, int64_t to, int type, const std::string& text)
{
    // The message id is drawn first, and a push then takes the next number: with lastPush at 4,
    // the id is 5 and the frame to a player with one connection has sequence 6.
    m->run([&] { m->say(from, to, static_cast<int8_t>(type), text, ++m->lastPush); });
}

void MessagingServer::sendGroupMessage(int64_t from, int64_t group, int type, const std::string& text)
{
    m->run([&] { m->sayInGroup(from, group, static_cast<int8_t>(type), text, ++m->lastPush); });
}

void MessagingServer::sendBroadcast(int64_t from, int type, const std::string& text)
{
    m->run(
        [&]
        {
            pushes::push_broadcast_msg push;
            push.from = from;
            push.mtype = static_cast<int8_t>(type);
            push.message = text;
            push.mid = ++m->lastPush;
            push.mtime = now();
            // A set, because push() already reaches all connections of a player; going through the
            // peers directly would send duplicates to those with two. Peers that haven't signed in
            // share the number -1 and get the broadcast too. It enters neither chats nor missed.
            std::set<int64_t> users;
            for (const State::Peer& peer : m->peers)
                users.insert(peer.user);
            for (const int64_t user : users)
                m->push(user, push);
        });
}

void MessagingServer::kickout(int64_t user)
{
    // Only asks the client to go. The player stays online here until the connection ends.
    m->run([&] { m->push(user, pushes::kickout()); });
}

std::vector<std::string> MessagingServer::takeCalls()
{
    std::vector<std::string> calls;
    m->run(
        [&]
        {
            // Oldest first. Copying and clearing happen in one step on the loop's thread, so no
            // call is lost or given twice between two takes.
            calls.assign(m->calls.begin(), m->calls.end());
            m->calls.clear();
        });
    return calls;
}
