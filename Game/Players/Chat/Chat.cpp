/*
 * Runs one conversation between the message service, the scripts and a history table. New messages
 * go into m_buffer, and save() moves them to the table in one piece or keeps them for a later try.
 * Messages missed while away are announced as a count, fetched with some to spare, cleared of
 * those already known, and sorted in among the rest. The counters for missed messages and running
 * requests tie these steps together, so each request must end in onGotOfflineMessages. The session
 * is held weakly and is checked before use once the chat is built.
 */
#include "Game/Players/Chat/Chat.h"

#include "Engine/Base/Array.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Messaging/ChatMessages.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Framework/Messaging/MessageHub.h"
#include "Game/Players/Chat/ChatSession.h"
#include "Game/Players/Chat/PostMessage.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>

using engine::Array;
using engine::LuaStack;
using engine::Ref;
using Zentik::GetHistoryMessage;
using Zentik::MessageEntry;

namespace
{
/// Names of tables begin with the type of their chat.
constexpr const char* typeNames[] = {"null", "p2p", "group", "broadcast", "like", "petteam", "petTeamChat"};

/// So many messages may come, or leave, while those are fetched that were missed before. They are the latest in what
/// the service answers.
constexpr int messagesMeanwhile = 20;
}

// Type 2 with id 42 gives group_chat_42. The type indexes typeNames directly, so it must be from 0
// to 6. Changing a word there would cut the chats of that type off from the tables they already
// have.
std::string Chat::getTableName(int type, int64_t xid)
{
    return std::string(typeNames[type]) + "_chat_" + std::to_string(xid);
}

// The session must not be null here, though it may go away later. A chat that is made while the
// session is checking for missed messages starts out counting live ones too.
Chat::Chat(int type, int64_t xid, ChatSession* session)
    : m_type(type), m_xid(xid), m_session(session), m_isChecking(session->getCheckingOfflineMessages())
{
}

Chat::~Chat() = default;

void Chat::open()
{
    // A second call keeps the table there is. Without a session there is no database to ask for,
    // so the chat stays without a table and works from memory.
    ChatSession* const session = m_session;
    if (m_table || !session)
        return;
    const int mostRows =
        m_type == Zentik::ChatType_Group ? session->getMaxGroupdDBSaveCount() : session->getMaxDBSaveCount();
    m_table = std::make_unique<ChatMessageTable>(session->getChatDB(), getTableName(m_type, m_xid), mostRows);
}

void Chat::close()
{
    // Saving needs the table, so it comes before the reset. What can't be written stays in
    // m_buffer.
    save();
    m_table.reset();
}

void Chat::save()
{
    // addRange writes all or nothing, so the buffer is emptied only when every message is in the
    // table, and a later call can't store some of them twice.
    if (m_table && m_table->addRange(m_buffer))
        m_buffer.clear();
    // This matters when there is no table or writing failed. The oldest are at the front and go
    // first: with 130 messages and a limit of 100, the first 30 are lost. A negative limit counts
    // as 0 and leaves nothing.
    const size_t most = static_cast<size_t>(std::max(0, getMaxMessageCountInMemory()));
    if (m_buffer.size() > most)
        m_buffer.erase(m_buffer.begin(), m_buffer.end() - static_cast<std::ptrdiff_t>(most));
}

void Chat::clear()
{
    m_buffer.clear();
}

void Chat::addMessage(MessageEntry* message, bool countAsUnread)
{
    if (!message)
        return;
    // The buffer holds a reference, which keeps the message alive until it is saved or dropped.
    m_buffer.emplace_back(message);
    m_unreadCount += countAsUnread;
    // Adds 1 while missed messages are being fetched, otherwise 0. Scripts get the sum along with
    // the missed messages.
    m_liveCount += m_isChecking;
}

int Chat::checkUnreadMessageCount()
{
    return std::exchange(m_unreadCount, 0);
}

// Sending and receiving

MessageEntry* Chat::createMessage(int64_t xid, const char* text, int messageType) const
{
    MessageEntry* const message = MessageEntry::create();
    message->setXId(xid);
    // The id is made here and not by the service, so the row can be found by it when the answer to
    // the sending comes.
    message->setMessageId(Zentik::MessageHub::instance()->getMsgIdGenerator()->getMsgId());
    if (const ChatSession* const session = m_session)
        message->setFromId(session->getUserId());
    message->setMessageType(static_cast<uint8_t>(messageType));
    message->setMessageStr(text);
    message->setTimestamp(static_cast<int>(getServerSeconds()));
    // This state lasts until setSentState replaces it with success or failure.
    message->setMessageState(Zentik::MsgState_waittingCB);
    return message;
}

MessageEntry* Chat::sendMessage(const char* text)
{
    // Only builds the message. Keeping it is the work of keepSent.
    return createMessage(m_xid, text, ChatMessageOrdinary);
}

void Chat::sendPushMsg(const char*) {}

int64_t Chat::addLocalMessage(const char*, bool)
{
    return 0;
}

void Chat::keepSent(MessageEntry* message)
{
    // The player's own message isn't unread. It is saved at once so that changeSent finds its row
    // when the answer comes.
    addMessage(message, false);
    // The answer may find the game closed.
    save();
}

void Chat::setSentState(MessageEntry& message, int result)
{
    message.setMessageState(result == 0 ? Zentik::MsgState_Succeed : Zentik::MsgState_sendFailed);
}

void Chat::onMessageSent(int result, MessageEntry* message)
{
    if (!message)
        return;
    // The state is set first because both the table and the scripts take it from the message.
    setSentState(*message, result);
    if (m_table)
        m_table->changeSent(*message);
    tellScripts(&ChatSession::onMessageSentLua,
                [&](LuaStack& stack)
                {
                    stack.pushInt(m_type);
                    stack.pushInt(result);
                    stack.pushObject(message, "MessageEntry");
                    return 3;
                });
    // Tries again to store what an earlier save had to leave in the buffer.
    save();
}

void Chat::receiveMessage(MessageEntry* message)
{
    const ChatSession* const session = m_session;
    // A message counts as unread only when no script listens for it, or when the session is gone.
    // A listening script is told of it directly.
    addMessage(message, !session || !session->onMessageReceivedLua.isConnected());
    tellReceived(message);
    // Saving comes after the scripts have run, so the message is still in the buffer while they
    // handle it.
    save();
}

void Chat::tellReceived(MessageEntry* message) const
{
    tellScripts(&ChatSession::onMessageReceivedLua,
                [&](LuaStack& stack)
                {
                    // The function returns how many values it has pushed, so the number must
                    // change along with the pushes.
                    stack.pushInt(m_type);
                    stack.pushObject(message, "MessageEntry");
                    return 2;
                });
}

void Chat::tellScripts(Zentik::LuaEvent ChatSession::*event, const std::function<int(LuaStack&)>& push) const
{
    // The event is named by a member pointer and looked up only now, so a session that has ended
    // is passed over quietly.
    if (ChatSession* const session = m_session)
        (session->*event).fire(push);
}

// Messages that came while the player was away

void Chat::beginCheckOfflineMessages()
{
    m_isChecking = true;
}

void Chat::endCheckOfflineMessages(Zentik::MessageView* view)
{
    // Nothing will be fetched, so the check is over and the live count has no one left to be
    // reported to.
    if (!view || !m_offLineAutoSave)
    {
        m_isChecking = false;
        m_liveCount = 0;
        return;
    }
    // Adds to what earlier fetches still owe: 5 outstanding and 12 announced make 17. The sum is
    // made in 64 bits so that it can't overflow an int, and a negative number from the service
    // counts as 0.
    m_missedCount = nearestInt(int64_t{m_missedCount} + std::max(0, view->msgNum));
    fetchMissed(view->msgOffset);
}

void Chat::fetchStillMissed()
{
    // A failed request leaves m_missedCount as it was, which is what makes another try possible.
    // While a request is under way its answer may still settle the count, so no second one is
    // sent.
    if (m_missedCount > 0 && m_fetchCount == 0)
        fetchMissed(0);
}

void Chat::fetchMissed(int offset)
{
    beginCheckOfflineMessages();
    // Counted before sending, and taken back in onGotOfflineMessages whether the request succeeds
    // or not. leaveMissed relies on it to know whether more answers are to come.
    ++m_fetchCount;
    auto* const request = new GetHistoryMessage;
    Zentik::MessageView& asked = *request->getMessageView();
    asked.fromXid = m_xid;
    asked.msgViewType = static_cast<int8_t>(m_type);
    asked.msgOffset = offset;
    // With 17 missed this asks for 37, so that messages which came or left in the meantime don't
    // push missed ones out of the answer.
    asked.msgNum = nearestInt(int64_t{m_missedCount} + messagesMeanwhile);
    request->onReceivedCallback.connect(this, &Chat::onGotOfflineMessages);
    request->send();
}

void Chat::dropKept(ChatMessages& messages) const
{
    // A kept message is either still in the buffer or already in the table, so both are searched.
    // The table is asked second, with only those that are left.
    dropKnown(messages, m_buffer);
    if (m_table)
        dropKnown(messages, m_table->getAround(messages));
}

/// Leaves those in the answer that the player missed. He missed none that he wrote himself, nor any that was pushed,
/// whatever scripts have made of it since.
void Chat::leaveMissed(Array& answer)
{
    const ChatSession* const session = m_session;
    ChatMessages messages;
    for (engine::Object* const member : answer)
        if (auto* const message = static_cast<MessageEntry*>(member);
            !session || message->getFromId() != session->getUserId())
            messages.emplace_back(message);
    if (session)
        dropKnown(messages, session->getPushed());
    dropKept(messages); // by an earlier run of the game
    // The spare ones asked for by fetchMissed are cut off at the end. With 17 missed and 9 left
    // after dropping, all 9 stay; if another request is running, 8 remain to be expected,
    // otherwise the count goes to 0, even though fewer came than were announced.
    if (messages.size() > static_cast<size_t>(m_missedCount))
        messages.resize(static_cast<size_t>(m_missedCount));
    // A later request may bring the rest.
    m_missedCount = m_fetchCount == 0 ? 0 : m_missedCount - static_cast<int>(messages.size());
    // The local list holds references, so the messages survive this. The answer is rewritten in
    // place because the same request may be handed on to the pet team chats.
    answer.removeAll();
    for (MessageEntry* const message : messages)
        answer.addObject(message);
}

/// Whether a missed message belongs into this chat. Those for the pet team note its chats instead.
bool Chat::keepsMissed(const MessageEntry& message, std::set<int>& petTeamChats) const
{
    const int type = message.getMessageType();
    if (type == ChatMessageGroupPassing)
        return false;
    // Among the other kinds of chat only groups keep missed messages here, and they take every
    // type but the one refused above.
    if (m_type != Zentik::ChatType_P2P)
        return m_type == Zentik::ChatType_Group;
    // Pet team messages arrive in the answer of a player chat. The set holds each chat type once,
    // so ten such messages still cause one call.
    switch (type)
    {
    case ChatMessagePetTeam:
    case ChatMessagePetTeamOther:
        petTeamChats.insert(Zentik::ChatType_Pet_team);
        return false;
    case ChatMessagePetTeamChat:
        petTeamChats.insert(Zentik::ChatType_Pet_team_chat);
        return false;
    case ChatMessagePushOnly:
    case ChatMessageNotFromOffline:
        return false;
    // The type byte alone doesn't decide: the message must also say that it belongs to a chat
    // between two players.
    default:
        return message.getChatType() == Zentik::ChatType_P2P;
    }
}

void Chat::onGotOfflineMessages(GetHistoryMessage* request)
{
    // These are settled before looking at the result, or a failed request would leave the chat
    // checking and block fetchStillMissed.
    m_isChecking = false;
    --m_fetchCount;
    const int liveCount = std::exchange(m_liveCount, 0);
    if (!request->isSuccess())
        return;
    Array& answer = *request->getMessageView()->getMsgList();
    leaveMissed(answer);

    ChatMessages messages;
    std::set<int> petTeamChats;
    for (engine::Object* const member : answer)
    {
        auto* const message = static_cast<MessageEntry*>(member);
        if (keepsMissed(*message, petTeamChats))
            messages.emplace_front(message);
    }
    const Ref<ChatSession> session(m_session); // Scripts may end it.
    if (!messages.empty())
    {
        // Stored before scripts are told, so that they find the messages when they ask for the
        // history.
        keepLate(messages, true);
        tellScripts(&ChatSession::onGotOfflineMessages,
                    [&](LuaStack& stack)
                    {
                        // The id has 64 bits and goes as text, while the counts fit into ints.
                        stack.pushInt(m_type);
                        stack.pushString(std::to_string(m_xid));
                        stack.pushInt(static_cast<int>(messages.size()));
                        stack.pushInt(liveCount);
                        return 4;
                    });
    }
    // The pet team chats go by the player's own id. They get the request after leaveMissed has
    // shortened its answer.
    for (const int type : petTeamChats)
        if (session)
            session->getChat(type, session->getUserId())->onGotOfflineMessages(request);
}

void Chat::keepLate(ChatMessages& messages, bool countAsUnread)
{
    // Ids come before storing, because rows are later found by them.
    for (MessageEntry* const message : messages)
        checkToFillMsgId(message);
    if (countAsUnread)
        m_unreadCount += static_cast<int>(messages.size());
    // Buffered messages must be in the table first. addLate then sorts them in with the late ones;
    // saved afterwards, they would stand behind them whatever their time.
    save();
    if (m_table && m_table->addLate(messages))
        return;
    // Without a usable table the buffer takes them. They go in front and the sort is stable, so a
    // late message precedes a buffered one of the same second, the same order that addLate gives.
    m_buffer.insert(m_buffer.begin(), messages.begin(), messages.end());
    sortByTime(m_buffer);
    save();
}

// History

void Chat::getHistoryMessages(int handler, Array* messages, int count, int skip)
{
    Zentik::LuaEvent listener;
    listener.connect(handler);
    // With no array or no count the script function isn't called at all.
    if (!messages || count <= 0)
        return;
    // The buffer is taken as newer than the table, so it is used up first. With 5 buffered, a
    // count of 10 and a skip of 2, it gives 3 messages and the table is asked for 7 from its
    // newest on. With a skip of 8 it gives none, and the table passes over the remaining 3.
    const int buffered = static_cast<int>(m_buffer.size());
    const int skipped = std::clamp(skip, 0, buffered);
    const int fromBuffer = std::min(count, buffered - skipped);
    for (int i = 0; i < fromBuffer; ++i)
        messages->addObject(m_buffer[static_cast<size_t>(buffered - skipped - 1 - i)]);

    ChatMessages stored;
    if (m_table)
        m_table->getLast(stored, count - fromBuffer, std::max(0, skip) - skipped);
    // getLast puts the oldest first, so the list is walked backwards to go on from newest to
    // oldest.
    std::for_each(stored.rbegin(), stored.rend(), [&](MessageEntry* message) { messages->addObject(message); });

    listener.fire(
        [&](LuaStack& stack)
        {
            stack.pushInt(m_type);
            stack.pushString(std::to_string(m_xid));
            stack.pushObject(messages, "Array");
            return 3;
        });
}

void Chat::getHistoryMessageFromRTM(int handler, int count, int offset)
{
    auto* const request = new GetHistoryMessage;
    Zentik::MessageView& asked = *request->getMessageView();
    asked.fromXid = m_xid;
    // Kinds of chat that come after the group are asked for as chats between two players.
    asked.msgViewType = static_cast<int8_t>(m_type <= Zentik::ChatType_Group ? m_type : Zentik::ChatType_P2P);
    asked.msgOffset = offset;
    asked.msgNum = count;
    // onGotHistoryMessages fires this callback. The answer goes to the script only and isn't
    // stored here.
    request->onReceivedCallbackLua.connect(handler);
    request->send();
}

void Chat::onGotHistoryMessages(GetHistoryMessage* request)
{
    request->onReceivedCallbackLua.fire(
        [&](LuaStack& stack)
        {
            stack.pushInt(m_type);
            stack.pushString(std::to_string(m_xid));
            stack.pushObject(request->getMessageView()->getMsgList(), "Array");
            return 3;
        });
}

void Chat::loadMsgByTime(Array* messages, int time, int count)
{
    // Messages come in the order of readEarliest, the latest first. Without a table the array
    // stays as it was.
    ChatMessages found;
    if (m_table && messages)
        m_table->getLastByTime(found, time, count);
    for (MessageEntry* const message : found)
        messages->addObject(message);
}

void Chat::loadMsgBeforeTime(Array* messages, int time, int count)
{
    ChatMessages found;
    if (m_table && messages)
        m_table->getLastBeforeTime(found, time, count);
    for (MessageEntry* const message : found)
        messages->addObject(message);
}

int Chat::checkDBCount(int most)
{
    return m_table ? m_table->checkDBCount(most) : 0;
}

int Chat::getDataBaseCount()
{
    return m_table ? m_table->getCount() : 0;
}

bool Chat::setMessageStr(int64_t messageId, const char* text)
{
    // Like the calls by id below, this reaches rows of the table only. A message that still waits
    // in m_buffer isn't found.
    return m_table && m_table->changeMsgStr(messageId, text);
}

bool Chat::deleteMsg(int64_t messageId)
{
    return m_table && m_table->deleteMsg(messageId);
}

bool Chat::deleteMsgByTimeAndFrom(int64_t senderId, int time)
{
    return m_table && m_table->deleteMsgByTimeAndFrom(senderId, time);
}

bool Chat::deleteMsgByTime(int time)
{
    // Without a table this answers true, unlike the other deletions, so true doesn't mean that
    // rows were there.
    return !m_table || m_table->deleteMsgByTime(time);
}

bool Chat::clearDB()
{
    // The buffer is left alone, and the next save would write it into the emptied table. clear()
    // empties the buffer.
    return m_table && m_table->clearDB();
}

MessageEntry* Chat::getMessage(int64_t messageId)
{
    return m_table ? m_table->getMessage(messageId) : nullptr;
}

bool Chat::changeMsgState(int64_t messageId, int state)
{
    return m_table && m_table->changeMsgState(messageId, state);
}

bool Chat::addMessageToDB(MessageEntry* message)
{
    // Goes past the buffer, so the message is neither counted as unread nor as live.
    return m_table && m_table->add(message);
}

// Registered while the program starts, before any chat exists. Scripts call by these strings, so a
// changed name breaks them. Virtual methods reach the version of the chat's own class.
static const auto binding = engine::ScriptClass<Chat, engine::Object>("Game", "Chat")
                                .method("save", &Chat::save)
                                .method("getType", &Chat::getType)
                                .method("getXId", &Chat::getXId)
                                .method("getMaxMessageCountInMemory", &Chat::getMaxMessageCountInMemory)
                                .method("setMaxMessageCountInMemory", &Chat::setMaxMessageCountInMemory)
                                .method("getMaxMessageCountInDB", &Chat::getMaxMessageCountInDB)
                                .method("setMaxMessageCountInDB", &Chat::setMaxMessageCountInDB)
                                .method("checkUnreadMessageCount", &Chat::checkUnreadMessageCount)
                                .method("getHistoryMessages", &Chat::getHistoryMessages)
                                .method("getHistoryMessageFromRTM", &Chat::getHistoryMessageFromRTM)
                                .method("sendMessage", &Chat::sendMessage)
                                .method("checkDBCount", &Chat::checkDBCount)
                                .method("sendPushMsg", &Chat::sendPushMsg)
                                .method("addLocalMessage", &Chat::addLocalMessage)
                                .method("getDataBaseCount", &Chat::getDataBaseCount)
                                .method("setMessageStr", &Chat::setMessageStr)
                                .method("deleteMsg", &Chat::deleteMsg)
                                .method("deleteMsgByTimeAndFrom", &Chat::deleteMsgByTimeAndFrom)
                                .method("getMessage", &Chat::getMessage)
                                .method("dump", &Chat::dump)
                                .method("clear", &Chat::clear)
                                .method("clearDB", &Chat::clearDB)
                                .method("loadMsgByTime", &Chat::loadMsgByTime)
                                .method("loadMsgBeforeTime", &Chat::loadMsgBeforeTime)
                                .method("deleteMsgByTime", &Chat::deleteMsgByTime)
                                .method("changeMsgState", &Chat::changeMsgState)
                                .method("addMessageToDB", &Chat::addMessageToDB)
                                .method("setOffLineAutoSaveOpen", &Chat::setOffLineAutoSaveOpen);
