#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

/// The messaging service on this machine: a dispatch server, and the gate that it names. Players who sign in reach each
/// other, and find what came while they were away. On request it is slow, cuts connections, refuses calls or stays
/// silent. It works on a thread of its own; any other thread may call it, and finds the call done when it returns.
class MessagingServer
{
public:
    /// The port of the dispatch server, 0 for any that is free. Throws std::runtime_error when it can't listen.
    explicit MessagingServer(int port = 0);
    ~MessagingServer();

    int getPort() const;

    // What it does with calls from now on. An empty method means all of them.

    void refuse(const std::string& method, int code, const std::string& reason);
    void ignore(const std::string& method = {});
    void delay(int milliseconds); ///< each of them
    void answer();                ///< all as it should, at once

    /// Cuts the connections to the gate. A closed gate cuts new ones too.
    void cut();
    void setClosed(bool isClosed);

    // What other players do

    void sendMessage(int64_t from, int64_t to, int type, const std::string& text);
    void sendGroupMessage(int64_t from, int64_t group, int type, const std::string& text);
    void sendBroadcast(int64_t from, int type, const std::string& text);
    /// The service throws a player out.
    void kickout(int64_t user);
    /// The gate hears of a lost player a moment later than he does.
    bool isOnline(int64_t user) const;

    /// The calls since the last time, as "send_msg(7, 42, 55, hello)", and the replies to pushes, as "push_msg". Pings,
    /// which come whenever they like, are left out.
    std::vector<std::string> takeCalls();

private:
    struct State;
    std::unique_ptr<State> m;
};
