/*
 * Implements the parts of a chat message that need more than a field access, and makes the class
 * and its constants known to scripts. The registration is done by the constructors of two
 * constants during static initialization, so nothing has to call it. Scripts find everything by
 * the names given there, so renaming one breaks the scripts that use it.
 */
#include "Framework/Messaging/MessageEntry.h"

#include "Engine/Script/ScriptClass.h"

using namespace engine;

namespace Zentik
{
MessageEntry* MessageEntry::create()
{
    // Whoever wants to keep the entry has to take a reference of their own.
    return autoreleased(new MessageEntry);
}

void MessageEntry::setMessageStr(const char* text)
{
    // A std::string must not be assigned a null pointer.
    if (text)
        m_text = text;
}

int MessageEntry::getChatType() const
{
    // The text is searched, not parsed. In {"type":2} the key is found at 1 and is 7 long, so the
    // digit is at 8 and the result is 2, ChatType_Group. Only one digit is read, and a space
    // behind the colon gives 0.
    constexpr std::string_view key = "\"type\":";
    const size_t found = m_text.find(key);
    if (found == std::string::npos)
        return ChatType_P2P;
    const size_t place = found + key.size();
    // The text may end right behind the key; the zero character then leads to 0.
    const char digit = place < m_text.size() ? m_text[place] : '\0';
    return digit >= '0' && digit <= '9' ? digit - '0' : 0;
}

namespace
{
// getMessageStr is bound to getMessage, so both names give the same text.
const auto entry = ScriptClass<MessageEntry, Object>("Game", "MessageEntry")
                       .function("create", &MessageEntry::create)
                       .method("getMessage", &MessageEntry::getMessage)
                       .method("setMessage", &MessageEntry::setMessage)
                       .method("getMessageStr", &MessageEntry::getMessage)
                       .method("setMessageStr", &MessageEntry::setMessageStr)
                       .method("getXId", &MessageEntry::getXId)
                       .method("setXId", &MessageEntry::setXId)
                       .method("getFromId", &MessageEntry::getFromId)
                       .method("setFromId", &MessageEntry::setFromId)
                       .method("getMessageType", &MessageEntry::getMessageType)
                       .method("setMessageType", &MessageEntry::setMessageType)
                       .method("getMessageId", &MessageEntry::getMessageId)
                       .method("setMessageId", &MessageEntry::setMessageId)
                       .method("getTimestamp", &MessageEntry::getTimestamp)
                       .method("setTimestamp", &MessageEntry::setTimestamp)
                       .method("getMessageState", &MessageEntry::getMessageState)
                       .method("setMessageState", &MessageEntry::setMessageState)
                       .method("getUserData", &MessageEntry::getUserData)
                       .method("setUserData", &MessageEntry::setUserData)
                       .method("getChatType", &MessageEntry::getChatType);

// The states count from 0 and the chat types from 1, so a 0 from getChatType equals none of the
// types.
const auto constants = ScriptGlobals("Game")
                           .constant("MsgState_unkown", MsgState_unkown)
                           .constant("MsgState_waittingCB", MsgState_waittingCB)
                           .constant("MsgState_sendFailed", MsgState_sendFailed)
                           .constant("MsgState_Succeed", MsgState_Succeed)
                           .constant("ChatType_P2P", ChatType_P2P)
                           .constant("ChatType_Group", ChatType_Group)
                           .constant("ChatType_Broadcast", ChatType_Broadcast)
                           .constant("ChatType_Like", ChatType_Like)
                           .constant("ChatType_Pet_team", ChatType_Pet_team)
                           .constant("ChatType_Pet_team_chat", ChatType_Pet_team_chat);
}
}
