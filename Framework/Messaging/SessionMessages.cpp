#include "Framework/Messaging/SessionMessages.h"

#include "Framework/Messaging/MessageHub.h"
#include "Framework/Messaging/Rtm/Client.h"
#include "Framework/Messaging/Rtm/ProtocolException.h"

namespace Zentik
{
namespace
{
/// The gate says so to a player who is signed in already.
constexpr int signedInAlready = 601;
}

void Authorize::execute(rtm::Client& client)
{
    const MessageHub* const hub = MessageHub::instance();
    client.auth(completion(), hub->getAppId(), hub->getUserId(), hub->getAuthToken(), "1.10",
                {{"k1", "v1"}, {"k2", "v2"}});
}

void Authorize::readAnswer(const rtm::ClientReceiveState& answer)
{
    try
    {
        if (!rtm::Client::recv_auth(answer))
            setResult(-1);
    }
    catch (const rtm::rtmGatedException& refusal)
    {
        if (refusal.code != signedInAlready)
            throw;
    }
}

void AddVariable::execute(rtm::Client& client)
{
    client.add_variable(completion(), m_values.getMap());
}

void AddVariable::readAnswer(const rtm::ClientReceiveState& answer)
{
    rtm::Client::recv_add_variable(answer);
}

void Bye::execute(rtm::Client& client)
{
    MessageHub::instance()->setNeedReconnect(false);
    client.bye(completion());
}

void Bye::readAnswer(const rtm::ClientReceiveState& answer)
{
    rtm::Client::recv_bye(answer);
}
}
