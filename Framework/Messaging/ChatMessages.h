#pragma once

#include "Engine/Base/Array.h"
#include "Framework/Messaging/MessageProtocol.h"
#include "Framework/Messaging/MessageView.h"

namespace Zentik
{
/// Sends its chat message to another player. The answer sets the time at which the service got it.
class SendMessage : public SendableMessage<SendMessage>
{
public:
    static constexpr const char* scriptName = "SendMessage";
    void execute(rtm::Client& client) override;

protected:
    void readAnswer(const rtm::ClientReceiveState& answer) override;
};

/// The same to a group.
class SendGroupMessage : public SendableMessage<SendGroupMessage>
{
public:
    static constexpr const char* scriptName = "SendGroupMessage";
    void execute(rtm::Client& client) override;

protected:
    void readAnswer(const rtm::ClientReceiveState& answer) override;
};

/// Asks from whom messages came while the player was offline, and how many.
class CheckOfflineMessage : public SendableMessage<CheckOfflineMessage>
{
public:
    static constexpr const char* scriptName = "CheckOfflineMessage";
    /// An array of MessageView, without their messages.
    engine::Array* getList() { return m_views; }
    void execute(rtm::Client& client) override;

protected:
    void readAnswer(const rtm::ClientReceiveState& answer) override;

private:
    engine::Ref<engine::Array> m_views = engine::Ref<engine::Array>::adopt(new engine::Array);
};

/// Fetches earlier messages: the view says which, and then has them.
class GetHistoryMessage : public SendableMessage<GetHistoryMessage>
{
public:
    static constexpr const char* scriptName = "GetHistoryMessage";
    MessageView* getMessageView() { return m_view; }
    void execute(rtm::Client& client) override;

protected:
    void readAnswer(const rtm::ClientReceiveState& answer) override;

private:
    engine::Ref<MessageView> m_view = engine::Ref<MessageView>::adopt(new MessageView);
};
}
