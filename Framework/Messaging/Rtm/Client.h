#pragma once

#include "Framework/Messaging/Rtm/ChainBuffer.h"
#include "Framework/Messaging/Rtm/ConnState.h"

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace rtm
{
class IPushCallback;
struct MsgNum;
struct MsgParam;
struct MsgResult;
struct friendPair;

/// The answer to a call, for the function of Client that decodes it. Without payload when no answer came: then that
/// function throws, as for a refusal.
struct ClientReceiveState
{
    std::optional<ChainBuffer> payload;
};

/// Writes to standard output.
void defaultLogFunc(int level, const char* format, ...) __attribute__((format(printf, 2, 3)));

/// A connection to the messaging service: asks the dispatch server for a gate, connects to that, and makes calls. All
/// call-backs come on the client's own thread. Every call is answered once, unless the client is told to stop before.
class Client
{
public:
    using Completion = std::function<void(ClientReceiveState&&)>;
    using ConnectionCallback = std::function<void(Client*, ConnState, ConnError)>;
    using LogFunction = void (*)(int level, const char* format, ...);

    /// The address is the dispatch server's. A connection on which nothing arrives for so long is given up, and so is
    /// a call.
    Client(const std::string& host, int port, IPushCallback* pushCallback, ConnectionCallback connectionCallback,
           int timeoutSeconds, LogFunction log = nullptr);
    /// Stops, and waits for the thread.
    ~Client();

    /// Begins to connect. 0, or -1 for what is no address. An unknown host is reported like a failed connection: in
    /// some networks the look-up takes half a minute.
    int connect();
    /// The same after a pause, unless it is connected or about to be.
    void reconnect(int pauseSeconds);
    /// Closes the connection, and reports it as if the gate had done so.
    void hangUp();

    /// When it returns, no call-back runs or will ever run again. Not to be called by one.
    void stop();
    /// The thread has come to its end, so that destroying the client takes no time.
    bool isOver() const;

    void schedulePingTimer(int seconds);

    void auth(Completion completion, int projectId, int64_t uid, const std::string& authToken,
              const std::string& version, const std::map<std::string, std::string>& kv);
    void add_variable(Completion completion, const std::map<std::string, std::string>& kv);
    void send_msg(Completion completion, int64_t to, int64_t mid, int8_t mtype, const std::string& message);
    void send_group_msg(Completion completion, int64_t groupId, int64_t mid, int8_t mtype, const std::string& message);
    void create_group(Completion completion, int64_t groupId, const std::string& groupName);
    void delete_group(Completion completion, int64_t groupId);
    void group_changed(Completion completion, int8_t otype, int64_t groupId, const std::vector<int64_t>& uids);
    void join_group(Completion completion, int64_t groupId);
    void check_offline_msg(Completion completion);
    void get_history_msg(Completion completion, const MsgParam& param);
    void friend_changed(Completion completion, int8_t otype, const std::vector<friendPair>& pairs);
    void get_online_users(Completion completion, const std::vector<int64_t>& uids);
    void bye(Completion completion);

    // Decoding the answers. All throw rtmGatedException for a refusal, and others of std::exception.

    static bool recv_auth(const ClientReceiveState& state);
    static void recv_add_variable(const ClientReceiveState& state);
    static int32_t recv_send_msg(const ClientReceiveState& state);
    static int32_t recv_send_group_msg(const ClientReceiveState& state);
    static int64_t recv_create_group(const ClientReceiveState& state);
    static void recv_delete_group(const ClientReceiveState& state);
    static void recv_group_changed(const ClientReceiveState& state);
    static int64_t recv_join_group(const ClientReceiveState& state);
    static void recv_check_offline_msg(const ClientReceiveState& state, std::vector<MsgNum>& counts);
    static void recv_get_history_msg(const ClientReceiveState& state, MsgResult& result);
    static void recv_friend_changed(const ClientReceiveState& state);
    static void recv_get_online_users(const ClientReceiveState& state, std::vector<int64_t>& uids);
    static void recv_bye(const ClientReceiveState& state);

private:
    void call(Completion completion, ChainBuffer message);

    struct State;
    std::unique_ptr<State> m;
};
}
