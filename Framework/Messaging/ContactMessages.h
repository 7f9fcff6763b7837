/*
 * Declares the requests that change groups and friendships or ask who is online. Each class hands
 * itself to SendableMessage as the template argument, the paired ones through GroupMemberChange or
 * FriendChange, which take the operation number from it. The fields are read when execute runs, so
 * they must be set before sending.
 */
#pragma once

#include "Engine/Base/Array.h"
#include "Framework/Messaging/MessageProtocol.h"

#include <string>

namespace Zentik
{
class CreateGroup : public SendableMessage<CreateGroup>
{
public:
    static constexpr const char* scriptName = "CreateGroup";
    CreateGroup(const std::string& groupName, int64_t groupId) : m_groupName(groupName), m_groupId(groupId) {}

    const std::string& getGroupName() const { return m_groupName; }
    /// The service may answer another id than the one that was asked for.
    int64_t getGroupId() const { return m_groupId; }
    void execute(rtm::Client& client) override;

protected:
    void readAnswer(const rtm::ClientReceiveState& answer) override;

private:
    // Stays as given; the answer replaces only the id.
    std::string m_groupName;
    int64_t m_groupId;
};

// The answer brings no data back, so the id stays and still tells which group was meant.
class DeleteGroup : public SendableMessage<DeleteGroup>
{
public:
    static constexpr const char* scriptName = "DeleteGroup";
    explicit DeleteGroup(int64_t groupId) : m_groupId(groupId) {}

    int64_t getGroupId() const { return m_groupId; }
    void execute(rtm::Client& client) override;

protected:
    void readAnswer(const rtm::ClientReceiveState& answer) override;

private:
    int64_t m_groupId;
};

/// A player joins or leaves a group.
template <class T> class GroupMemberChange : public SendableMessage<T>
{
public:
    // The user comes first, then the group. Both have the same type, so the compiler won't notice
    // when they are swapped.
    GroupMemberChange(int64_t userId, int64_t groupId) : m_userId(userId), m_groupId(groupId) {}

    int64_t getUserId() const { return m_userId; }
    int64_t getGroupId() const { return m_groupId; }
    // Defined and instantiated in the source file, for the two classes below.
    void execute(rtm::Client& client) override;

protected:
    void readAnswer(const rtm::ClientReceiveState& answer) override;

private:
    int64_t m_userId;
    int64_t m_groupId;
};

class AddToGroup : public GroupMemberChange<AddToGroup>
{
public:
    static constexpr const char* scriptName = "AddToGroup";
    // Goes to the service as it is, so it can't be renumbered on this side alone.
    static constexpr int8_t operation = 1;
    using GroupMemberChange::GroupMemberChange;
};

class RemoveFromGroup : public GroupMemberChange<RemoveFromGroup>
{
public:
    static constexpr const char* scriptName = "RemoveFromGroup";
    // The only thing in the call that tells leaving from joining.
    static constexpr int8_t operation = 2;
    using GroupMemberChange::GroupMemberChange;
};

/// Another player becomes the player's friend, or no longer is.
template <class T> class FriendChange : public SendableMessage<T>
{
public:
    explicit FriendChange(int64_t userId) : m_userId(userId) {}

    int64_t getUserId() const { return m_userId; }
    // Works only before sending, as execute reads the id then.
    void setUserId(int64_t userId) { m_userId = userId; }
    void execute(rtm::Client& client) override;

protected:
    void readAnswer(const rtm::ClientReceiveState& answer) override;

private:
    int64_t m_userId;
};

class AddFriend : public FriendChange<AddFriend>
{
public:
    static constexpr const char* scriptName = "AddFriend";
    // Goes out with friend_changed, so it is independent of the group operations with the same
    // numbers.
    static constexpr int8_t operation = 1;
    using FriendChange::FriendChange;
};

class RemoveFriend : public FriendChange<RemoveFriend>
{
public:
    static constexpr const char* scriptName = "RemoveFriend";
    static constexpr int8_t operation = 2;
    using FriendChange::FriendChange;
};

/// Asks which players are online.
class CheckUserStatus : public SendableMessage<CheckUserStatus>
{
public:
    static constexpr const char* scriptName = "CheckUserStatus";

    // Has to come before sending. After an answer the list holds the players who are online, and
    // an id added then is asked about together with them.
    void addUser(int64_t userId);
    /// An array of UserStatus: at first those who are asked about, after the answer only those who are online.
    engine::Array* getNewStatus() { return m_status; }
    void execute(rtm::Client& client) override;

protected:
    void readAnswer(const rtm::ClientReceiveState& answer) override;

private:
    // The array object stays the same for the message's whole life; only its content is exchanged.
    // A pointer from getNewStatus therefore shows the answer too.
    engine::Ref<engine::Array> m_status = engine::Ref<engine::Array>::adopt(new engine::Array);
};
}
