#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

/// The messaging service of the sample farm on this machine: a dispatch server, and the gate that it names. Players
/// reach each other through it. On request it is slow, cuts connections, refuses calls or stays silent.
/// It has a thread of its own; all functions may be called from any other.
class MessagingServer
{
public:
    /// Port 0 takes any free one.
    explicit MessagingServer(int dispatchPort = 0);
    ~MessagingServer();

    int getPort() const; ///< of the dispatch server

    /// What the gate does with calls from now on. An empty method means all of them.
    void answer(const std::string& method = {});                                 ///< as it should
    void refuse(const std::string& method, int code, const std::string& reason); ///< with an error
    void ignore(const std::string& method = {});                                 ///< not at all
    void delay(int milliseconds);

    /// Cuts all connections to the gate. As long as it is closed, new ones are cut at once.
    void cut();
    void setClosed(bool closed);

    // Pushes to a player, or to everybody signed in for user 0.

    void kickout(int64_t user);
    void pushMessage(int64_t user, int64_t from, int type, const std::string& text);
    void pushGroupMessage(int64_t user, int64_t group, int64_t from, int type, const std::string& text);
    void pushBroadcast(int64_t from, int type, const std::string& text);

    /// The calls that came since the last time, as "send_msg(7, 42, 55, hello)".
    std::vector<std::string> takeCalls();

private:
    struct State;
    std::unique_ptr<State> m;
};
