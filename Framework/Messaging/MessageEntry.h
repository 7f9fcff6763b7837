#pragma once

#include "Engine/Base/Object.h"

#include <cstdint>
#include <string>

namespace Zentik
{
enum MessageState : int
{
    MsgState_unkown,
    MsgState_waittingCB, ///< sent, the answer is outstanding
    MsgState_sendFailed,
    MsgState_Succeed
};

enum ChatType : int
{
    ChatType_P2P = 1,
    ChatType_Group,
    ChatType_Broadcast,
    ChatType_Like,
    ChatType_Pet_team,
    ChatType_Pet_team_chat
};

/// One chat message.
class MessageEntry : public engine::Object
{
public:
    static MessageEntry* create();

    const std::string& getMessage() const { return m_text; }
    void setMessage(const std::string& text) { m_text = text; }
    const char* getMessageStr() const { return m_text.c_str(); }
    /// Null changes nothing.
    void setMessageStr(const char* text);

    /// The other player, or the group.
    int64_t getXId() const { return m_xid; }
    void setXId(int64_t xid) { m_xid = xid; }
    int64_t getFromId() const { return m_fromId; }
    void setFromId(int64_t userId) { m_fromId = userId; }

    uint8_t getMessageType() const { return m_type; }
    void setMessageType(uint8_t type) { m_type = type; }
    int64_t getMessageId() const { return m_id; }
    void setMessageId(int64_t id) { m_id = id; }
    int getTimestamp() const { return m_timestamp; }
    void setTimestamp(int seconds) { m_timestamp = seconds; }
    MessageState getMessageState() const { return m_state; }
    void setMessageState(MessageState state) { m_state = state; }

    engine::Object* getUserData() const { return m_userData; }
    void setUserData(engine::Object* data) { m_userData = data; }

    /// The digit behind the first "type": of the text, 0 when there is another character; a ChatType_P2P without it.
    int getChatType() const;

private:
    std::string m_text;
    int64_t m_xid = -1;
    int64_t m_fromId = -1;
    int64_t m_id = -1; ///< below 0 until it gets one
    int m_timestamp = -1;
    uint8_t m_type = 255;
    MessageState m_state = MsgState_unkown;
    engine::Ref<engine::Object> m_userData;
};
}
