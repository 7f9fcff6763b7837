/*
 * Makes the hub, the calls, the notifications and their data classes known to scripts under
 * "Game". Each binding is a constant at namespace scope, so it is built during static
 * initialization, from top to bottom: MessageProtocol and SendableMessageProtocol come before the
 * classes that name them as base. Calls go through bindSendable and inherit send() and their own
 * Lua event; notifications go through bindNotification and share one event per class. The lambdas
 * that send add a reference first, because the hub takes one over.
 */
#include "Engine/Script/ScriptClass.h"
#include "Framework/Messaging/ChatMessages.h"
#include "Framework/Messaging/ContactMessages.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Framework/Messaging/MessageHub.h"
#include "Framework/Messaging/Notifications.h"
#include "Framework/Messaging/SessionMessages.h"

using namespace engine;

namespace Zentik
{
namespace
{
const auto generator =
    ScriptClass<MsgIdGenerator>("Game", "MsgIdGenerator").method("getMsgId", &MsgIdGenerator::getMsgId);

// What scripts send stays theirs as well.
const auto hub =
    ScriptClass<MessageHub, Object>("Game", "MessageHub")
        .function("instance", &MessageHub::instance)
        .method("connect", &MessageHub::connect)
        .method("disconnect", &MessageHub::disconnect)
        .method("authorize", overload<int64_t, const std::string&, int>(&MessageHub::authorize))
        .method("authorize", overload<>(&MessageHub::authorize))
        .method("tryReconnect", &MessageHub::tryReconnect)
        .method("trySend",
                [](MessageHub& self, SendableMessageProtocol& message, bool queued)
                {
                    // trySend takes over one reference. This extra one is what the hub consumes,
                    // so the script's own reference stays valid after the call.
                    message.retain();
                    self.trySend(&message, queued);
                })
        .method("onSent", [](MessageHub& self, SendableMessageProtocol& message) { self.onSent(&message); })
        .method("getUserId", &MessageHub::getUserId)
        .method("getConnectionState", &MessageHub::getConnectionState)
        .method("getConnectionStateStr", &MessageHub::getConnectionStateStr)
        .method("getMsgIdGenerator", &MessageHub::getMsgIdGenerator);

// Calls and notifications both inherit these, so a class below that binds no accessor of its own
// still gives scripts its result and its chat message.
const auto message = ScriptClass<MessageProtocol, Object>("Game", "MessageProtocol")
                         .method("isSuccess", &MessageProtocol::isSuccess)
                         .method("getResult", &MessageProtocol::getResult)
                         .method("getMessage", &MessageProtocol::getMessage)
                         .method("setMessage", &MessageProtocol::setMessage);

// The event is a field here because each call has its own: a script listens to the one object that
// it sent.
const auto sendable = ScriptClass<SendableMessageProtocol, MessageProtocol>("Game", "SendableMessageProtocol")
                          .field("onReceivedCallbackLua", &SendableMessageProtocol::onReceivedCallbackLua)
                          .method("send",
                                  [](SendableMessageProtocol& self)
                                  {
                                      // send() passes a reference on to the hub, so one is added
                                      // for it here too.
                                      self.retain();
                                      self.send();
                                  });

// Starts the binding of a call and returns it, so that constructors and methods can be chained on.
// The class name is the same T::scriptName that onReceived fires with the event.
template <class T> ScriptClass<T, SendableMessageProtocol> bindSendable()
{
    return {"Game", T::scriptName};
}

const auto authorize = bindSendable<Authorize>().constructor<>();
// The values live no longer than the message, so scripts reach them through it.
const auto addVariable =
    bindSendable<AddVariable>()
        .constructor<>()
        .method("getMap", [](AddVariable* self) { return self; })
        .method("addEntry", [](AddVariable& self, const std::string& name, const std::string& value)
                { self.getMap()->addEntry(name.c_str(), value.c_str()); });
const auto bye = bindSendable<Bye>().constructor<>();

// The name comes first and the 64-bit number second, in the order of the C++ constructor.
const auto createGroup = bindSendable<CreateGroup>()
                             .constructor<const std::string&, int64_t>()
                             .method("getGroupName", &CreateGroup::getGroupName)
                             .method("getGroupId", &CreateGroup::getGroupId);
const auto deleteGroup =
    bindSendable<DeleteGroup>().constructor<int64_t>().method("getGroupId", &DeleteGroup::getGroupId);
// Both arguments are 64-bit integers, so a script that swaps them gets no type error. The same
// goes for RemoveFromGroup.
const auto addToGroup = bindSendable<AddToGroup>()
                            .constructor<int64_t, int64_t>()
                            .method("getUserId", &AddToGroup::getUserId)
                            .method("getGroupId", &AddToGroup::getGroupId);
const auto removeFromGroup = bindSendable<RemoveFromGroup>()
                                 .constructor<int64_t, int64_t>()
                                 .method("getUserId", &RemoveFromGroup::getUserId)
                                 .method("getGroupId", &RemoveFromGroup::getGroupId);
const auto addFriend = bindSendable<AddFriend>()
                           .constructor<int64_t>()
                           .method("getUserId", &AddFriend::getUserId)
                           .method("setUserId", &AddFriend::setUserId);
const auto removeFriend = bindSendable<RemoveFriend>()
                              .constructor<int64_t>()
                              .method("getUserId", &RemoveFriend::getUserId)
                              .method("setUserId", &RemoveFriend::setUserId);
// The constructor takes no users; scripts add them through addUser.
const auto checkUserStatus = bindSendable<CheckUserStatus>()
                                 .constructor<>()
                                 .method("addUser", &CheckUserStatus::addUser)
                                 .method("getNewStatus", &CheckUserStatus::getNewStatus);

// Has no accessors of its own: scripts attach the chat message with the inherited setMessage.
const auto sendMessage = bindSendable<SendMessage>().constructor<>();
const auto sendGroupMessage = bindSendable<SendGroupMessage>().constructor<>();
const auto checkOfflineMessage =
    bindSendable<CheckOfflineMessage>().constructor<>().method("getList", &CheckOfflineMessage::getList);
// The view carries both directions: its fields say what is asked for, and its list holds what was
// found.
const auto getHistoryMessage =
    bindSendable<GetHistoryMessage>().constructor<>().method("getMessageView", &GetHistoryMessage::getMessageView);

// No constructor is bound, so scripts get a view from GetHistoryMessage instead of making one.
const auto view = ScriptClass<MessageView, Object>("Game", "MessageView")
                      .field("msgViewType", &MessageView::msgViewType)
                      .field("msgNum", &MessageView::msgNum)
                      .field("fromXid", &MessageView::fromXid)
                      .field("msgOffset", &MessageView::msgOffset)
                      .method("getMsgList", &MessageView::getMsgList);
const auto status = ScriptClass<UserStatus, Object>("Game", "UserStatus")
                        .constructor<int64_t, bool>()
                        .field("m_lUserId", &UserStatus::m_lUserId)
                        .field("m_bOnline", &UserStatus::m_bOnline);

// Starts the binding of a notification. No constructor is bound, as these are created in C++. The
// event is static in Notification<T>, so it is bound by address as one object for the whole class,
// not as a field of each instance.
template <class T> ScriptClass<T, MessageProtocol> bindNotification()
{
    ScriptClass<T, MessageProtocol> bound("Game", T::scriptName);
    bound.object("onReceivedCallbackLua", &T::onReceivedCallbackLua);
    return bound;
}

// The three pushes differ only in their class, and so in which listeners hear them; the content
// comes through the inherited getMessage.
const auto pushMessage = bindNotification<PushMessage>();
const auto pushGroupMessage = bindNotification<PushGroupMessage>();
const auto pushBroadcastMessage = bindNotification<PushBroadcastMessage>();
const auto userStatusChanged =
    bindNotification<UserStatusChanged>().method("getNewStatus", &UserStatusChanged::getNewStatus);
// Scripts see the state as a plain integer: -1 unknown, 0 connected, 1 authorize failed, 2
// authorized, 3 broken, 4 kicked out, 5 closed. Reordering ConnectionState changes what they
// compare with.
const auto connectionStateChanged =
    bindNotification<ConnectionStateChanged>().method("getCurrentState", &ConnectionStateChanged::getCurrentState);
}
}
