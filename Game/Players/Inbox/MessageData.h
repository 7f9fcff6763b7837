#pragma once

#include "Engine/Base/Object.h"
#include "Framework/DataBase.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace engine
{
class Array;
}

class GiftData;
class PlayerData;
class StoreData;

/// What a row of the inbox is.
enum TypeMessage : int
{
    kMessageNone = -1,
    kMessageGift = 0,
    kMessageSendBack = 1,
    kMessageWish = 2,
    kMessageNeighborInvite = 3,
    kMessageCloseFriendInvite = 4,
    kMessageSpecialInvite = 5,
    kMessageEmptySendGift = 7,
    kMessageAddNeighborDock = 8,
    kMessageEmptyAddNeighbor = 10,
    kMessageEmptyGiftBox = 11,
    kMessageMineRequest = 12,
    kMessageGardenMessage = 13,
    kMessageSystem = 14,
    kMessageFamilyInvite = 15
};

/// A message of the game's servers, which may bring gifts.
struct SysMsgData
{
    int32_t addTime = 0; ///< seconds
    int32_t endTime = 0;
    std::string content;
    bool isPopup = false;
    bool isRead = false;
    bool isGet = false; ///< the gift was taken, or there is none
    bool hasGiftCoin = false;
    bool isEnhance = false;
    bool isLike = false;
    std::string title;
    int32_t uid = 0;
    std::string id;
    std::map<std::string, int32_t> items; ///< count by item id
    std::string userName;
    std::string fromUid;
    std::string type;
    std::string titleLocalKey;
    int32_t avatarFrame = 0;
    int32_t avatar = 0;
    std::string surveyQuiz;
    int32_t specialFlag = 0; ///< 1: answered as a special gift
};

/// An invitation into a family.
struct FamilyData
{
    std::string familyId;
    std::string familyName;
    int32_t familyIcon = 0;
    int32_t toUid = 0;
    int32_t reqUid = 0;
    uint64_t sendTime = 0;
    std::string reqUserName;
};

/// One row of the inbox.
class MessageData : public DataBase
{
public:
    MessageData();
    explicit MessageData(TypeMessage type);
    explicit MessageData(SysMsgData* message);
    /// Any of the texts and the gift may be null.
    MessageData(TypeMessage type, const char* uid, const char* message, const char* itemId, GiftData* gift);
    MessageData(GiftData* gift, const char* uid, bool unused);
    ~MessageData() override;

    virtual GiftData* getGiftData() const { return m_giftData.get(); }
    virtual void setGiftData(GiftData* gift);
    /// The senders. Null before the first one.
    virtual engine::Array* getFriendData() const { return m_friendData.get(); }
    virtual void setFriendData(engine::Array* friends);
    virtual const std::vector<std::string>& getRequestId() const { return m_requestId; }
    virtual void setRequestId(const std::vector<std::string>& ids) { m_requestId = ids; }
    virtual bool getIsSeeMore() const { return m_isSeeMore; }
    virtual void setIsSeeMore(bool seeMore) { m_isSeeMore = seeMore; }
    virtual int getMoreCount() const { return m_moreCount; }
    virtual void setMoreCount(int count) { m_moreCount = count; }
    virtual bool getIsTitle() const { return m_isTitle; }
    virtual void setIsTitle(bool title) { m_isTitle = title; }
    virtual bool getIsFromVavuzu() const { return m_isFromVavuzu; }
    virtual void setIsFromVavuzu(bool from) { m_isFromVavuzu = from; }
    virtual int getMessageType() const { return m_messageType; }
    virtual void setMessageType(int type) { m_messageType = type; }
    virtual StoreData* getStoreData() const { return m_storeData.get(); }
    virtual void setStoreData(StoreData* item);
    virtual int getInviteTime() const { return m_inviteTime; }
    virtual void setInviteTime(int time) { m_inviteTime = time; }
    /// A gift of the system: it has no sender.
    virtual bool getReturnCollisionObj() const { return m_returnCollisionObj; }
    virtual void setReturnCollisionObj(bool system) { m_returnCollisionObj = system; }
    virtual bool getIsCrossReward() const { return m_isCrossReward; }
    virtual void setIsCrossReward(bool cross) { m_isCrossReward = cross; }

    void setFriendData(PlayerData* sender);
    /// Null outside the list.
    PlayerData* getFriendData(int index) const;
    void setRequestId(const char* id);
    /// Null outside the list.
    const char* getRequestId(int index) const;
    void setMessage(const char* text);
    const char* getMessage() const;
    SysMsgData* getSystemData() const { return m_systemData.get(); }
    FamilyData* getFamilyData() const { return m_familyData.get(); }
    /// Takes it over.
    void setFamilyData(FamilyData* family);

    /// A row that only says that there is nothing.
    bool getIsEmpty() const;
    bool canRemove() const;

private:
    void addSender(const char* uid);

    engine::Ref<GiftData> m_giftData;
    engine::Ref<engine::Array> m_friendData;
    std::vector<std::string> m_requestId; ///< in the order of the senders
    bool m_isSeeMore = false;
    int m_moreCount = 0;
    bool m_isTitle = false;
    bool m_isFromVavuzu = false;
    int m_messageType = kMessageNone;
    engine::Ref<StoreData> m_storeData;
    int m_inviteTime = 0;
    bool m_returnCollisionObj = false;
    bool m_isCrossReward = false;
    std::unique_ptr<SysMsgData> m_systemData;
    std::unique_ptr<FamilyData> m_familyData;
};
