/*
 * Sends changes of groups and friendships and the question who is online. The two templates share
 * one body for adding and removing; only the operation number of the derived class differs.
 */
#include "Framework/Messaging/ContactMessages.h"

#include "Framework/Messaging/MessageHub.h"
#include "Framework/Messaging/MessageView.h"
#include "Framework/Messaging/Rtm/Client.h"
#include "Framework/Messaging/Rtm/Structures.h"

using engine::Ref;

namespace Zentik
{
void CreateGroup::execute(rtm::Client& client)
{
    client.create_group(completion(), m_groupId, m_groupName);
}

void CreateGroup::readAnswer(const rtm::ClientReceiveState& answer)
{
    m_groupId = rtm::Client::recv_create_group(answer);
}

void DeleteGroup::execute(rtm::Client& client)
{
    client.delete_group(completion(), m_groupId);
}

void DeleteGroup::readAnswer(const rtm::ClientReceiveState& answer)
{
    rtm::Client::recv_delete_group(answer);
}

template <class T> void GroupMemberChange<T>::execute(rtm::Client& client)
{
    // completion comes from a base that depends on T, so the compiler finds it only through this.
    client.group_changed(this->completion(), T::operation, m_groupId, {m_userId});
}

template <class T> void GroupMemberChange<T>::readAnswer(const rtm::ClientReceiveState& answer)
{
    rtm::Client::recv_group_changed(answer);
}

template <class T> void FriendChange<T>::execute(rtm::Client& client)
{
    // The pair has the player's own id first. It is read from the hub at sending, not when the
    // message is made.
    client.friend_changed(this->completion(), T::operation, {{MessageHub::instance()->getUserId(), m_userId}});
}

template <class T> void FriendChange<T>::readAnswer(const rtm::ClientReceiveState& answer)
{
    rtm::Client::recv_friend_changed(answer);
}

// The template bodies are in this file only, so another class built on them needs its line here,
// or the linker won't find its execute and readAnswer.
template class GroupMemberChange<AddToGroup>;
template class GroupMemberChange<RemoveFromGroup>;
template class FriendChange<AddFriend>;
template class FriendChange<RemoveFriend>;

void CheckUserStatus::addUser(int64_t userId)
{
    m_status->addObject(Ref<UserStatus>::adopt(new UserStatus(userId, false)));
}

void CheckUserStatus::execute(rtm::Client& client)
{
    std::vector<int64_t> userIds;
    for (engine::Object* const member : *m_status)
        if (const auto* const status = dynamic_cast<UserStatus*>(member))
            userIds.push_back(status->m_lUserId);
    client.get_online_users(completion(), userIds);
}

void CheckUserStatus::readAnswer(const rtm::ClientReceiveState& answer)
{
    std::vector<int64_t> userIds;
    rtm::Client::recv_get_online_users(answer, userIds);
    // Question and answer share the list: asked about 7, 8 and 9 with only 8 online, it ends with
    // 8 alone. Sending again would ask just about that one.
    m_status->removeAll();
    for (const int64_t userId : userIds)
        m_status->addObject(Ref<UserStatus>::adopt(new UserStatus(userId, true)));
}
}
