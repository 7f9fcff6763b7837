#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <tuple>
#include <vector>

/// What the messaging service and the client tell each other. Each structure lists its fields once, in the order of
/// their numbers on the wire, which begin at 1 unless `firstField` says otherwise.
namespace rtm
{
/// Two users whose friendship changes.
struct friendPair
{
    int64_t uidA = 0;
    int64_t uidB = 0;

    static auto fields(auto& self) { return std::tie(self.uidA, self.uidB); }
    bool operator==(const friendPair&) const = default;
};

/// How many messages wait from one sender or group.
struct MsgNum
{
    int8_t msg_type = 0;
    int64_t from_xid = 0;
    int32_t num = 0;

    static auto fields(auto& self) { return std::tie(self.msg_type, self.from_xid, self.num); }
    bool operator==(const MsgNum&) const = default;
};

/// Which earlier messages are asked for.
struct MsgParam
{
    int8_t msg_type = 0;
    int64_t from_xid = 0;
    int32_t num = 0;
    int64_t offset = 0;

    static auto fields(auto& self) { return std::tie(self.msg_type, self.from_xid, self.num, self.offset); }
    bool operator==(const MsgParam&) const = default;
};

struct MsgContent
{
    std::string body;
    int32_t mtime = 0;
    int8_t mtype = 0;
    int64_t uid = 0;

    static auto fields(auto& self) { return std::tie(self.body, self.mtime, self.mtype, self.uid); }
    bool operator==(const MsgContent&) const = default;
};

/// The earlier messages that were found.
struct MsgResult
{
    int8_t msg_type = 0;
    int64_t from_xid = 0;
    int32_t num = 0;
    int64_t offset = 0;
    std::vector<MsgContent> msgs;

    static auto fields(auto& self) { return std::tie(self.msg_type, self.from_xid, self.num, self.offset, self.msgs); }
    bool operator==(const MsgResult&) const = default;
};

/// The calls to the dispatch server and the gate: their arguments, and what is answered.
namespace calls
{
/// Asks the dispatch server for the gate, as "host:port".
struct which
{
    static constexpr const char* method = "which";
    using Answer = std::string;

    std::string what;
    std::string proto;
    std::string version;

    static auto fields(auto& self) { return std::tie(self.what, self.proto, self.version); }
};

struct auth
{
    static constexpr const char* method = "auth";
    using Answer = bool;

    int32_t project_id = 0;
    int64_t uid = 0;
    std::string auth_token;
    std::string version;
    std::map<std::string, std::string> kv;

    static auto fields(auto& self)
    {
        return std::tie(self.project_id, self.uid, self.auth_token, self.version, self.kv);
    }
};

struct add_variable
{
    static constexpr const char* method = "add_variable";
    using Answer = void;

    std::map<std::string, std::string> kv;

    static auto fields(auto& self) { return std::tie(self.kv); }
};

struct bye
{
    static constexpr const char* method = "bye";
    using Answer = void;

    static auto fields(auto&) { return std::tuple<>(); }
};

struct check_offline_msg
{
    static constexpr const char* method = "check_offline_msg";
    using Answer = std::vector<MsgNum>;

    static auto fields(auto&) { return std::tuple<>(); }
};

struct create_group
{
    static constexpr const char* method = "create_group";
    using Answer = int64_t;

    int64_t group_id = 0;
    std::string group_name;

    static auto fields(auto& self) { return std::tie(self.group_id, self.group_name); }
};

struct delete_group
{
    static constexpr const char* method = "delete_group";
    using Answer = void;

    int64_t group_id = 0;

    static auto fields(auto& self) { return std::tie(self.group_id); }
};

struct friend_changed
{
    static constexpr const char* method = "friend_changed";
    using Answer = void;

    int8_t otype = 0;
    std::vector<friendPair> uid_pair;

    static auto fields(auto& self) { return std::tie(self.otype, self.uid_pair); }
};

struct get_history_msg
{
    static constexpr const char* method = "get_history_msg";
    using Answer = MsgResult;

    MsgParam param_list;

    static auto fields(auto& self) { return std::tie(self.param_list); }
};

struct get_online_users
{
    static constexpr const char* method = "get_online_users";
    using Answer = std::vector<int64_t>;

    std::vector<int64_t> uids;

    static auto fields(auto& self) { return std::tie(self.uids); }
};

struct group_changed
{
    static constexpr const char* method = "group_changed";
    using Answer = void;

    int8_t otype = 0;
    int64_t group_id = 0;
    std::vector<int64_t> uids;

    static auto fields(auto& self) { return std::tie(self.otype, self.group_id, self.uids); }
};

struct join_group
{
    static constexpr const char* method = "join_group";
    using Answer = int64_t;

    int64_t group_id = 0;

    static auto fields(auto& self) { return std::tie(self.group_id); }
};

/// Keeps the connection alive.
struct p
{
    static constexpr const char* method = "p";
    using Answer = void;

    static auto fields(auto&) { return std::tuple<>(); }
};

struct send_group_msg
{
    static constexpr const char* method = "send_group_msg";
    using Answer = int32_t;

    int64_t group_id = 0;
    int64_t mid = 0;
    int8_t mtype = 0;
    std::string message;

    static auto fields(auto& self) { return std::tie(self.group_id, self.mid, self.mtype, self.message); }
};

struct send_msg
{
    static constexpr const char* method = "send_msg";
    using Answer = int32_t;

    int64_t to = 0;
    int64_t mid = 0;
    int8_t mtype = 0;
    std::string message;

    static auto fields(auto& self) { return std::tie(self.to, self.mid, self.mtype, self.message); }
};
}

/// What the gate sends unasked.
namespace pushes
{
struct kickout
{
    static constexpr const char* method = "kickout";

    static auto fields(auto&) { return std::tuple<>(); }
};

struct push_msg
{
    static constexpr const char* method = "push_msg";

    int64_t from = 0;
    int8_t mtype = 0;
    std::string message;
    int64_t mid = 0;
    int32_t mtime = 0;

    static auto fields(auto& self) { return std::tie(self.from, self.mtype, self.message, self.mid, self.mtime); }
};

struct push_group_msg
{
    static constexpr const char* method = "push_group_msg";

    int64_t group_id = 0;
    int64_t from = 0;
    int8_t mtype = 0;
    std::string message;
    int64_t mid = 0;
    int32_t mtime = 0;

    static auto fields(auto& self)
    {
        return std::tie(self.group_id, self.from, self.mtype, self.message, self.mid, self.mtime);
    }
};

struct push_broadcast_msg : push_msg
{
    static constexpr const char* method = "push_broadcast_msg";
};

/// The only push that gets no reply.
struct user_status
{
    static constexpr const char* method = "user_status";

    std::map<int64_t, bool> status; ///< online or not by user

    static auto fields(auto& self) { return std::tie(self.status); }
};
}
}
