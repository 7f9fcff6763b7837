/*
 * Turns the client's callbacks into events that the hub runs on the main thread. Each callback
 * copies its arguments into a lambda and posts it, and the message objects are created only when
 * that lambda runs. Pushes and status changes then go through the hub's dispatch, which delivers
 * them in the next frame. The lambdas hold a plain pointer to this object, so it has to live until
 * they have run.
 */
#include "Framework/Messaging/RTMCallback.h"

#include "Framework/Messaging/MessageEntry.h"
#include "Framework/Messaging/MessageHub.h"
#include "Framework/Messaging/MessageView.h"
#include "Framework/Messaging/Notifications.h"

using engine::Ref;

namespace Zentik
{
// Every state other than Connected is reported as a loss; Closed keeps its own value and the rest
// become Broken.
void RTMCallback::connectionCallback(rtm::ConnState state)
{
    m_hub.post(
        [this, state]
        {
            if (state == rtm::ConnState::Connected)
                m_hub.onConnected();
            else
                m_hub.onConnectionLost(state == rtm::ConnState::Closed ? ConnectionState_Closed
                                                                       : ConnectionState_Broken);
        });
}

void RTMCallback::kickout()
{
    m_hub.post([this] { m_hub.onKickout(); });
}

template <class Push> void RTMCallback::dispatch(int64_t xid, int64_t from, int8_t mtype, const std::string& message,
                                                 int64_t mid, int32_t mtime)
{
    // The capture by value copies the text behind the reference parameter, which need not outlive
    // the callback.
    m_hub.post(
        [=, this]
        {
            const auto entry = Ref<MessageEntry>::adopt(new MessageEntry);
            entry->setXId(xid);
            entry->setFromId(from);
            // Goes through uint8_t to keep types above 127: a byte that arrives as -56 is stored
            // as 200.
            entry->setMessageType(static_cast<uint8_t>(mtype));
            entry->setMessageId(mid);
            entry->setTimestamp(mtime);
            entry->setMessage(message);
            auto* const push = new Push;
            push->setMessage(entry);
            // The hub takes over the reference that new created, so there is no release here.
            m_hub.dispatch(push);
        });
}

void RTMCallback::push_msg(int64_t from, int8_t mtype, const std::string& message, int64_t mid, int32_t mtime)
{
    // A direct message has no group, so the sender's id also serves as the xid.
    dispatch<PushMessage>(from, from, mtype, message, mid, mtime);
}

void RTMCallback::push_group_msg(int64_t group_id, int64_t from, int8_t mtype, const std::string& message, int64_t mid,
                                 int32_t mtime)
{
    // Here the xid is the group, and the sender stays apart in from.
    dispatch<PushGroupMessage>(group_id, from, mtype, message, mid, mtime);
}

void RTMCallback::push_broadcast_msg(int64_t from, int8_t mtype, const std::string& message, int64_t mid, int32_t mtime)
{
    dispatch<PushBroadcastMessage>(from, from, mtype, message, mid, mtime);
}

void RTMCallback::user_status(const std::map<int64_t, bool>& status)
{
    m_hub.post(
        [this, status]
        {
            auto* const change = new UserStatusChanged;
            for (const auto& [userId, online] : status)
                change->getNewStatus()->addObject(Ref<UserStatus>::adopt(new UserStatus(userId, online)));
            m_hub.dispatch(change);
        });
}
}
