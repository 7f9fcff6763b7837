/*
 * Turns the typed calls of Client into messages and their answers back into values. A request
 * method packs its arguments into a structure from calls, makeCall() encodes it, and the private
 * call() hands it to the loop's thread. The owner's completion later passes the state it got to
 * the matching recv_ function, where takeAnswer() decodes it or throws.
 */
#include "Framework/Messaging/Rtm/Client.h"
#include "Framework/Messaging/Rtm/StructureProtocol.h"
#include "Framework/Messaging/Rtm/Structures.h"

namespace rtm
{
namespace
{
// The type of the arguments decides the method name in the message, so a request can't be sent
// under another call's name. Encoding happens on the caller's thread, before the message is
// posted.
template <class Call> ChainBuffer makeCall(const Call& arguments)
{
    return writeMessage(Call::method, MessageType::Call, arguments);
}

// The Call named here must be the one that was sent, since it decides how the bytes are read.
// Nothing in the state tells which call it answers.
template <class Call> typename Call::Answer takeAnswer(const ClientReceiveState& state)
{
    // A lost connection, a missing gate and a passed deadline all arrive as a state without
    // payload, so all three show as this exception.
    if (!state.payload)
        throw TApplicationException(TApplicationExceptionType::Timeout, "no answer");
    return readAnswer<Call>(*state.payload);
}
}

void Client::auth(Completion completion, int projectId, int64_t uid, const std::string& authToken,
                  const std::string& version, const std::map<std::string, std::string>& kv)
{
    // The client doesn't make this call by itself once it is connected. That is left to the owner,
    // also after a reconnect.
    call(std::move(completion), makeCall(calls::auth{projectId, uid, authToken, version, kv}));
}

void Client::add_variable(Completion completion, const std::map<std::string, std::string>& kv)
{
    call(std::move(completion), makeCall(calls::add_variable{kv}));
}

void Client::send_msg(Completion completion, int64_t to, int64_t mid, int8_t mtype, const std::string& message)
{
    // Recipient and message number have the same type, so the compiler wouldn't notice if they
    // were swapped.
    call(std::move(completion), makeCall(calls::send_msg{to, mid, mtype, message}));
}

void Client::send_group_msg(Completion completion, int64_t groupId, int64_t mid, int8_t mtype,
                            const std::string& message)
{
    call(std::move(completion), makeCall(calls::send_group_msg{groupId, mid, mtype, message}));
}

void Client::create_group(Completion completion, int64_t groupId, const std::string& groupName)
{
    call(std::move(completion), makeCall(calls::create_group{groupId, groupName}));
}

void Client::delete_group(Completion completion, int64_t groupId)
{
    call(std::move(completion), makeCall(calls::delete_group{groupId}));
}

void Client::group_changed(Completion completion, int8_t otype, int64_t groupId, const std::vector<int64_t>& uids)
{
    call(std::move(completion), makeCall(calls::group_changed{otype, groupId, uids}));
}

void Client::join_group(Completion completion, int64_t groupId)
{
    call(std::move(completion), makeCall(calls::join_group{groupId}));
}

void Client::check_offline_msg(Completion completion)
{
    // A call without arguments still sends a message, with an empty structure.
    call(std::move(completion), makeCall(calls::check_offline_msg{}));
}

void Client::get_history_msg(Completion completion, const MsgParam& param)
{
    call(std::move(completion), makeCall(calls::get_history_msg{param}));
}

void Client::friend_changed(Completion completion, int8_t otype, const std::vector<friendPair>& pairs)
{
    call(std::move(completion), makeCall(calls::friend_changed{otype, pairs}));
}

void Client::get_online_users(Completion completion, const std::vector<int64_t>& uids)
{
    call(std::move(completion), makeCall(calls::get_online_users{uids}));
}

void Client::bye(Completion completion)
{
    // Sends the request and closes nothing. The connection stays until the gate ends it or
    // hangUp() is called.
    call(std::move(completion), makeCall(calls::bye{}));
}

bool Client::recv_auth(const ClientReceiveState& state)
{
    return takeAnswer<calls::auth>(state);
}

void Client::recv_add_variable(const ClientReceiveState& state)
{
    // There is no value to return, but the answer has to be decoded all the same: that is how a
    // refusal or a missing answer comes to throw.
    takeAnswer<calls::add_variable>(state);
}

int32_t Client::recv_send_msg(const ClientReceiveState& state)
{
    return takeAnswer<calls::send_msg>(state);
}

int32_t Client::recv_send_group_msg(const ClientReceiveState& state)
{
    return takeAnswer<calls::send_group_msg>(state);
}

int64_t Client::recv_create_group(const ClientReceiveState& state)
{
    return takeAnswer<calls::create_group>(state);
}

void Client::recv_delete_group(const ClientReceiveState& state)
{
    takeAnswer<calls::delete_group>(state);
}

void Client::recv_group_changed(const ClientReceiveState& state)
{
    takeAnswer<calls::group_changed>(state);
}

int64_t Client::recv_join_group(const ClientReceiveState& state)
{
    return takeAnswer<calls::join_group>(state);
}

void Client::recv_check_offline_msg(const ClientReceiveState& state, std::vector<MsgNum>& counts)
{
    // Assigned after decoding has succeeded, so the caller's list keeps its content when this
    // throws. Otherwise the old content is replaced, not added to.
    counts = takeAnswer<calls::check_offline_msg>(state);
}

void Client::recv_get_history_msg(const ClientReceiveState& state, MsgResult& result)
{
    result = takeAnswer<calls::get_history_msg>(state);
}

void Client::recv_friend_changed(const ClientReceiveState& state)
{
    takeAnswer<calls::friend_changed>(state);
}

void Client::recv_get_online_users(const ClientReceiveState& state, std::vector<int64_t>& uids)
{
    uids = takeAnswer<calls::get_online_users>(state);
}

void Client::recv_bye(const ClientReceiveState& state)
{
    // Returning without an exception is the sign that the gate accepted.
    takeAnswer<calls::bye>(state);
}
}
