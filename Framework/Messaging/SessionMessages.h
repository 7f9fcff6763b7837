#pragma once

#include "Framework/Messaging/MessageProtocol.h"
#include "Library/Util/CNameValueCollection.h"

namespace Zentik
{
/// Signs the hub's player in.
class Authorize : public SendableMessage<Authorize>
{
public:
    static constexpr const char* scriptName = "Authorize";
    void execute(rtm::Client& client) override;

protected:
    bool isQueued() const override { return false; }
    void readAnswer(const rtm::ClientReceiveState& answer) override;
};

/// Attaches named values to the connection.
class AddVariable : public SendableMessage<AddVariable>
{
public:
    static constexpr const char* scriptName = "AddVariable";
    CNameValueCollection* getMap() { return &m_values; }
    void execute(rtm::Client& client) override;

protected:
    bool isQueued() const override { return false; }
    void readAnswer(const rtm::ClientReceiveState& answer) override;

private:
    CNameValueCollection m_values;
};

/// Signs the player off for good.
class Bye : public SendableMessage<Bye>
{
public:
    static constexpr const char* scriptName = "Bye";
    void execute(rtm::Client& client) override;

protected:
    void readAnswer(const rtm::ClientReceiveState& answer) override;
};
}
