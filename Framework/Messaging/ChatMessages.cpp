/*
 * Carries chat requests to the message service and brings the answers back. Each execute starts a
 * call on the client and hands it completion(); the outcome comes later to readAnswer, which
 * unpacks it with the recv function of the same call. Results are written into the object that
 * asked, so the caller finds them in the message it sent.
 */
#include "Framework/Messaging/ChatMessages.h"

#include "Framework/Messaging/MessageEntry.h"
#include "Framework/Messaging/MsgIdGenerator.h"
#include "Framework/Messaging/Rtm/Client.h"
#include "Framework/Messaging/Rtm/Structures.h"

using engine::Ref;

namespace Zentik
{
namespace
{
using Call = void (rtm::Client::*)(rtm::Client::Completion, int64_t, int64_t, int8_t, const std::string&);

/// Without a message the call fails.
void sendEntry(MessageEntry* message, rtm::Client& client, Call call, rtm::Client::Completion completion)
{
    // The completion runs at once here, before execute returns.
    if (!message)
        return completion({});
    checkToFillMsgId(message);
    (client.*call)(std::move(completion), message->getXId(), message->getMessageId(),
                   static_cast<int8_t>(message->getMessageType()), message->getMessage());
}

void setTimestamp(MessageEntry* message, int seconds)
{
    if (message)
        message->setTimestamp(seconds);
}
}

void SendMessage::execute(rtm::Client& client)
{
    sendEntry(getMessage(), client, &rtm::Client::send_msg, completion());
}

void SendMessage::readAnswer(const rtm::ClientReceiveState& answer)
{
    setTimestamp(getMessage(), rtm::Client::recv_send_msg(answer));
}

void SendGroupMessage::execute(rtm::Client& client)
{
    sendEntry(getMessage(), client, &rtm::Client::send_group_msg, completion());
}

void SendGroupMessage::readAnswer(const rtm::ClientReceiveState& answer)
{
    setTimestamp(getMessage(), rtm::Client::recv_send_group_msg(answer));
}

void CheckOfflineMessage::execute(rtm::Client& client)
{
    client.check_offline_msg(completion());
}

void CheckOfflineMessage::readAnswer(const rtm::ClientReceiveState& answer)
{
    std::vector<rtm::MsgNum> counts;
    rtm::Client::recv_check_offline_msg(answer, counts);
    // Emptied first, so that a message sent again doesn't pile up the counts of both answers.
    m_views->removeAll();
    for (const rtm::MsgNum& count : counts)
    {
        const auto view = Ref<MessageView>::adopt(new MessageView);
        view->msgViewType = count.msg_type;
        view->fromXid = count.from_xid;
        view->msgNum = count.num;
        m_views->addObject(view);
    }
}

void GetHistoryMessage::execute(rtm::Client& client)
{
    client.get_history_msg(completion(), {m_view->msgViewType, m_view->fromXid, m_view->msgNum, m_view->msgOffset});
}

void GetHistoryMessage::readAnswer(const rtm::ClientReceiveState& answer)
{
    rtm::MsgResult found;
    rtm::Client::recv_get_history_msg(answer, found);
    // The answer overwrites the request, so sending the same message again asks from the offset
    // given here.
    m_view->msgViewType = found.msg_type;
    m_view->fromXid = found.from_xid;
    m_view->msgNum = found.num;
    m_view->msgOffset = found.offset;
    // Messages are appended without clearing the list, so those of several answers add up.
    for (const rtm::MsgContent& content : found.msgs)
    {
        const auto message = Ref<MessageEntry>::adopt(new MessageEntry);
        // The conversation is the same for all of them; who wrote each one is in uid.
        message->setXId(found.from_xid);
        message->setFromId(content.uid);
        // Undoes the signed cast made on sending: type 200 goes out as -56 and becomes 200 again.
        message->setMessageType(static_cast<uint8_t>(content.mtype));
        message->setTimestamp(content.mtime);
        message->setMessage(content.body);
        m_view->msgList->addObject(message);
    }
}
}
