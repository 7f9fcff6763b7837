#pragma once

#include "Framework/DataBase.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

class VipData;

/// What is known of one player: the one who plays, a neighbour, a stranger or a friend. Values that a kind of player
/// doesn't have keep their defaults.
class PlayerData : public DataBase
{
public:
    PlayerData();
    ~PlayerData() override;

    virtual int getDevPointMax() const { return m_devPointMax; }
    virtual void setDevPointMax(int value) { m_devPointMax = value; }
    virtual int getDevelopPoints() const { return m_developPoints; }
    virtual void setDevelopPoints(int value) { m_developPoints = value; }
    virtual int getOrderPoints() const { return m_orderPoints; }
    virtual void setOrderPoints(int value) { m_orderPoints = value; }
    virtual int getGold() const { return m_gold; }
    virtual void setGold(int value) { m_gold = value; }
    /// Premium currency.
    virtual int getMoney() const { return m_money; }
    virtual void setMoney(int value) { m_money = value; }
    virtual int getRank() const { return m_rank; }
    virtual void setRank(int value) { m_rank = value; }
    virtual int getExperience() const { return m_experience; }
    virtual void setExperience(int value) { m_experience = value; }
    virtual int getLevel() const { return m_level; }
    virtual void setLevel(int value) { m_level = value; }
    /// Energy for automation and fast work.
    virtual int getOP() const { return m_op; }
    virtual void setOP(int value) { m_op = value; }
    virtual int getGasCount() const { return m_gasCount; }
    virtual void setGasCount(int value) { m_gasCount = value; }
    virtual int getDropCollectCount() const { return m_dropCollectCount; }
    virtual void setDropCollectCount(int value) { m_dropCollectCount = value; }
    /// The file in which the picture is kept.
    virtual const std::string& getStrPicFileName() const { return m_strPicFileName; }
    virtual void setStrPicFileName(const std::string& text) { m_strPicFileName = text; }
    virtual int getNormalFertilizerCount() const { return m_normalFertilizerCount; }
    virtual void setNormalFertilizerCount(int value) { m_normalFertilizerCount = value; }
    virtual int getSuperFertilizerCount() const { return m_superFertilizerCount; }
    virtual void setSuperFertilizerCount(int value) { m_superFertilizerCount = value; }
    virtual int getNormalKettleCount() const { return m_normalKettleCount; }
    virtual void setNormalKettleCount(int value) { m_normalKettleCount = value; }
    virtual int getSuperKettleCount() const { return m_superKettleCount; }
    virtual void setSuperKettleCount(int value) { m_superKettleCount = value; }
    virtual int getNormalSawCount() const { return m_normalSawCount; }
    virtual void setNormalSawCount(int value) { m_normalSawCount = value; }
    virtual int getSuperSawCount() const { return m_superSawCount; }
    virtual void setSuperSawCount(int value) { m_superSawCount = value; }
    virtual int getNeighborsCount() const { return m_neighborsCount; }
    virtual void setNeighborsCount(int value) { m_neighborsCount = value; }
    virtual int getLikeCount() const { return m_likeCount; }
    virtual void setLikeCount(int value) { m_likeCount = value; }
    virtual double getLastLoginTime() const { return m_lastLoginTime; }
    virtual void setLastLoginTime(double seconds) { m_lastLoginTime = seconds; }
    virtual int getFertilizersCount() const { return m_fertilizersCount; }
    virtual void setFertilizersCount(int value) { m_fertilizersCount = value; }
    virtual int getFertilizersMaxCount() const { return m_fertilizersMaxCount; }
    virtual void setFertilizersMaxCount(int value) { m_fertilizersMaxCount = value; }
    virtual int getFriendTreeHelpCount() const { return m_friendTreeHelpCount; }
    virtual void setFriendTreeHelpCount(int value) { m_friendTreeHelpCount = value; }
    virtual double getLastBeHelpedTime() const { return m_lastBeHelpedTime; }
    virtual void setLastBeHelpedTime(double seconds) { m_lastBeHelpedTime = seconds; }
    virtual bool getIsSendGift() const { return m_isSendGift; }
    virtual void setIsSendGift(bool on) { m_isSendGift = on; }
    virtual bool getIsWishGift() const { return m_isWishGift; }
    virtual void setIsWishGift(bool on) { m_isWishGift = on; }
    virtual bool getIsSendSpecialGift() const { return m_isSendSpecialGift; }
    virtual void setIsSendSpecialGift(bool on) { m_isSendSpecialGift = on; }
    virtual bool getIsWishSpecialGift() const { return m_isWishSpecialGift; }
    virtual void setIsWishSpecialGift(bool on) { m_isWishSpecialGift = on; }
    virtual bool getIsInviteWarehouseLevelUp() const { return m_isInviteWarehouseLevelUp; }
    virtual void setIsInviteWarehouseLevelUp(bool on) { m_isInviteWarehouseLevelUp = on; }
    virtual bool getIsInviteIncompleteWarehouse() const { return m_isInviteIncompleteWarehouse; }
    virtual void setIsInviteIncompleteWarehouse(bool on) { m_isInviteIncompleteWarehouse = on; }
    virtual bool getIsNpc() const { return m_isNpc; }
    virtual void setIsNpc(bool on) { m_isNpc = on; }
    virtual const std::string& getLanguage() const { return m_language; }
    virtual void setLanguage(const std::string& text) { m_language = text; }
    virtual double getDataTime() const { return m_dataTime; }
    virtual void setDataTime(double seconds) { m_dataTime = seconds; }
    virtual bool getIsUnlockSF() const { return m_isUnlockSF; }
    virtual void setIsUnlockSF(bool on) { m_isUnlockSF = on; }
    /// The level from which the next level preview begins.
    virtual int getOriLevel();
    virtual void setOriLevel(int value) { m_oriLevel = value; }
    /// Never null unless it was set so. The record owns it.
    virtual VipData* getVipData() const;
    virtual void setVipData(VipData* data);
    virtual int getMaxCharmPoint() const { return m_maxCharmPoint; }
    virtual void setMaxCharmPoint(int value) { m_maxCharmPoint = value; }
    virtual int getCharmPoint() const { return m_charmPoint; }
    virtual int getChangeNameTimes() const { return m_changeNameTimes; }
    virtual void setChangeNameTimes(int value) { m_changeNameTimes = value; }
    virtual int getWheelToken() const { return m_wheelToken; }
    virtual void setWheelToken(int value) { m_wheelToken = value; }
    virtual int getFamilyID() const { return m_familyID; }
    virtual void setFamilyID(int value) { m_familyID = value; }
    /// What the player and this one have done for each other; above 0 they are close friends.
    virtual int getRelationExp() const { return m_relationExp; }
    virtual bool getIsFavorite() const { return m_isFavorite; }
    virtual void setIsFavorite(bool on) { m_isFavorite = on; }
    virtual bool getHasDishToEat() const { return m_hasDishToEat; }
    virtual void setHasDishToEat(bool on) { m_hasDishToEat = on; }
    virtual int getCleanablePackage() const { return m_cleanablePackage; }
    virtual void setCleanablePackage(int value) { m_cleanablePackage = value; }
    virtual bool getCloseFriendTree() const { return m_closeFriendTree; }
    virtual void setCloseFriendTree(bool on) { m_closeFriendTree = on; }
    virtual bool getFortuneWheel() const { return m_fortuneWheel; }
    virtual void setFortuneWheel(bool on) { m_fortuneWheel = on; }
    virtual bool getFriendRequestConfirmed() const { return m_friendRequestConfirmed; }
    virtual void setFriendRequestConfirmed(bool on) { m_friendRequestConfirmed = on; }
    virtual bool getCloseFriendConfirmed() const { return m_closeFriendConfirmed; }
    virtual void setCloseFriendConfirmed(bool on) { m_closeFriendConfirmed = on; }
    virtual int64_t getIntUserId() const { return m_intUserId; }
    virtual void setIntUserId(int64_t value) { m_intUserId = value; }
    virtual bool getIsOnline() const { return m_isOnline; }
    virtual void setIsOnline(bool on) { m_isOnline = on; }
    virtual int getRareseedsHelpedTimes() const { return m_rareseedsHelpedTimes; }
    virtual void setRareseedsHelpedTimes(int value) { m_rareseedsHelpedTimes = value; }
    virtual int getFluidCount() const { return m_fluidCount; }
    virtual void setFluidCount(int value) { m_fluidCount = value; }
    virtual bool getIsMarketOnSale() const { return m_isMarketOnSale; }
    virtual void setIsMarketOnSale(bool on) { m_isMarketOnSale = on; }
    virtual bool getIsLuckyWheelOnSale() const { return m_isLuckyWheelOnSale; }
    virtual void setIsLuckyWheelOnSale(bool on) { m_isLuckyWheelOnSale = on; }
    virtual bool getCanBeHelped() const { return m_canBeHelped; }
    virtual void setCanBeHelped(bool on) { m_canBeHelped = on; }
    virtual int getTradeCurrency() const { return m_tradeCurrency; }
    virtual void setTradeCurrency(int value) { m_tradeCurrency = value; }
    virtual bool getCloseFriendFull() const { return m_closeFriendFull; }
    virtual void setCloseFriendFull(bool on) { m_closeFriendFull = on; }
    virtual bool getPetTeamUnlocked() const { return m_petTeamUnlocked; }
    virtual void setPetTeamUnlocked(bool on) { m_petTeamUnlocked = on; }
    virtual int getUUID() const { return m_uuid; }
    virtual void setUUID(int value) { m_uuid = value; }
    virtual int getLandScapePoints() const { return m_landScapePoints; }
    virtual void setLandScapePoints(int value) { m_landScapePoints = value; }
    virtual bool getBlockTempChat() const { return m_blockTempChat; }
    virtual void setBlockTempChat(bool on) { m_blockTempChat = on; }
    virtual bool getBlockAllChat() const { return m_blockAllChat; }
    virtual void setBlockAllChat(bool on) { m_blockAllChat = on; }
    virtual bool getNotificationOpen() const { return m_notificationOpen; }
    virtual void setNotificationOpen(bool on) { m_notificationOpen = on; }
    virtual bool getShowInfoToNeighbors() const { return m_showInfoToNeighbors; }
    virtual void setShowInfoToNeighbors(bool on) { m_showInfoToNeighbors = on; }
    virtual int getVipLevel() const { return m_vipLevel; }
    virtual void setVipLevel(int value) { m_vipLevel = value; }
    virtual int getLikeNum() const { return m_likeNum; }
    virtual void setLikeNum(int value) { m_likeNum = value; }
    virtual int getVisitTimes() const { return m_visitTimes; }
    virtual void setVisitTimes(int value) { m_visitTimes = value; }
    virtual int getLoggedDays() const { return m_loggedDays; }
    virtual void setLoggedDays(int value) { m_loggedDays = value; }
    virtual int getReceivedGiftsNum() const { return m_receivedGiftsNum; }
    virtual void setReceivedGiftsNum(int value) { m_receivedGiftsNum = value; }
    virtual int getActivityScore() const { return m_activityScore; }
    virtual void setActivityScore(int value) { m_activityScore = value; }

    // Who it is

    /// Tells players apart.
    const std::string& getUid() const { return m_uid; }
    const std::string& getSNSID() const { return m_uid; }
    void setUid(const char* uid);
    /// The farm id that players see.
    const std::string& getDisplayId() const { return m_displayId; }
    void setDisplayId(const std::string& id) { m_displayId = id; }
    const std::string& getPlatformId() const { return m_platformId; }
    void setPlatformId(const std::string& id) { m_platformId = id; }
    /// The numeric id as a text.
    std::string getIntUserIdStr() const;
    const std::string& getName() const { return m_name; }
    /// Without forbidden words. An empty name becomes a friendly one.
    void setName(const std::string& name);
    /// Without characters that the device can't draw.
    const std::string& getFilteredName();
    const std::string& getFamilyName() const { return m_familyName; }
    void setFamilyName(const std::string& name) { m_familyName = name; }
    /// What the player wrote on the farm's board.
    std::string getBoardMessage() const;
    void setBoardMessage(const std::string& message);
    /// Keeps forbidden words.
    void setBoardMessageStraightforward(const std::string& message) { m_boardMessage = message; }
    /// Seconds since 1970.
    int getRegisterTime() const { return m_registerTime; }
    void setRegisterTime(int time) { m_registerTime = time; }
    bool isBirthDay() const;
    /// The application that the player last used.
    const std::string& getVersion() const { return m_version; }
    void setVersion(const char* version);

    // Pictures

    /// The picture's address, null for none.
    const char* getPic() const { return m_pic.empty() ? nullptr : m_pic.c_str(); }
    void setPic(const char* url);
    const char* getPicFileName() const { return m_strPicFileName.c_str(); }
    void updatePicFileName();
    static void getStoragePicName(const std::string& uid, const std::string& picture, std::string& out);
    static std::string makeStoragePicName(const char* uid, const char* picture);
    /// -1 for none, 0 for the picture of the social network.
    int getCurrentAvatar() const { return m_currentAvatar; }
    void setCurrentAvatar(int id) { m_currentAvatar = id; }
    /// A special one on the player's birthday.
    int getCurrentAvatarFrame() const;
    void setCurrentAvatarFrame(int id) { m_currentAvatarFrame = id; }

    // Friendship

    void setCharmPoint(int points);
    void addCharmPoint(int points);
    void subtractCharmPoint(int points);
    /// The place among the neighbours by charm, from 1.
    int getRankingInNeabores() const;
    /// Up to the highest level of close friends. Tells the game of a rise when asked.
    void setRelationExp(int exp, bool notify);
    bool isBuddy() const { return m_relationExp > 0; }
    /// -1 for who is no close friend.
    int getCloseFriendLevel() const;
    int getBuddyCleanDecoMaxCount() const;
    /// A neighbour for a while only.
    bool getIsTemporaryNeighbor() const { return m_isTemporaryNeighbor; }
    void setIsTemporaryNeighbor(bool on) { m_isTemporaryNeighbor = on; }
    bool getIsTemporaryNeighborAdding() const { return m_isTemporaryNeighborAdding; }
    void setIsTemporaryNeighborAdding(bool on) { m_isTemporaryNeighborAdding = on; }
    bool getIsTemporaryNeighborAddingSend() const { return m_isTemporaryNeighborAddingSend; }
    void setIsTemporaryNeighborAddingSend(bool on) { m_isTemporaryNeighborAddingSend = on; }
    /// 2 after more than 15 days, 1 after more than 7, else 0.
    int getDurationFromLastLogin() const;

    // Levels and tools

    /// The flag is handed on to the signal's listeners.
    void deductOP(int amount, bool flag);
    /// The level above 150 of the one who plays.
    int getSeniorLevel() const;
    /// Levels above 150 count again from 1; 0 below.
    static int normalToSeniorLevel(int level);
    static int seniorToNormalLevel(int level);
    int getMachineMastery(int machineId) const;
    void setMachineMastery(int machineId, int level) { m_machineMastery[machineId] = level; }
    void clearMachineMastery() { m_machineMastery.clear(); }
    bool isMaxLevelMachine(int machineId) const;
    bool isMaxLevelMachine(int machineId, int level) const;
    int maxLevelMachineCount() const;
    void addChangeNameCost(int times, int cost) { m_changeNameCosts[times] = cost; }
    /// The price of a new name when the player has changed it so many times.
    int getChangeNameCost(int times) const;
    /// Sprinklers on the plots of farm 1 or 2.
    int getsprinklersCount(int farm) const;
    void setsprinklersCount(int count, int farm);
    /// Sprinklers allowed on the farm that is shown.
    int gettotalSprinklersCount() const;
    void settotalSprinklersCount(int count);

    // The scripts keep the resort. -1 when they don't answer.

    int getResortLevel() const;
    int getResortPoint() const;
    int getResortMaxPoint() const;
    int setResortPoint(int points);
    std::vector<int> getResortLevelPoints() const;

private:
    int m_devPointMax = 5000; ///< maximum of development points
    int m_developPoints = 0;
    int m_orderPoints = 0;
    int m_gold = 0;  ///< coins
    int m_money = 0; ///< premium currency
    int m_rank = 0;
    int m_experience = 0; ///< experience points
    int m_level = 1;
    int m_op = 0; ///< energy for automation and fast work
    int m_gasCount = 0;
    int m_dropCollectCount = 0;   ///< collected random drops
    std::string m_strPicFileName; ///< storage file name of the profile picture
    int m_normalFertilizerCount = 0;
    int m_superFertilizerCount = 0;
    int m_normalKettleCount = 0; ///< normal watering cans
    int m_superKettleCount = 0;  ///< super watering cans
    int m_normalSawCount = 0;    ///< normal saws
    int m_superSawCount = 0;     ///< super saws
    int m_neighborsCount = 0;
    int m_likeCount = 0; ///< likes received
    double m_lastLoginTime;
    int m_fertilizersCount = 0;                 ///< fertilizations done for this player today
    int m_fertilizersMaxCount = 0;              ///< daily fertilization limit
    int m_friendTreeHelpCount = 0;              ///< helps on the close-friend tree
    double m_lastBeHelpedTime = 0;              ///< when this player last helped the own player
    bool m_isSendGift = false;                  ///< a free gift was sent to this player today
    bool m_isWishGift = false;                  ///< a wish was sent to this player today
    bool m_isSendSpecialGift = false;           ///< a special gift was sent
    bool m_isWishSpecialGift = false;           ///< a special wish was sent
    bool m_isInviteWarehouseLevelUp = false;    ///< invited to help a warehouse level-up
    bool m_isInviteIncompleteWarehouse = false; ///< invited to help an unfinished warehouse
    bool m_isNpc = false;                       ///< the player is a built-in non-player neighbour
    std::string m_language;                     ///< language code
    double m_dataTime = 0;                      ///< time stamp of the player's data
    bool m_isUnlockSF = false;                  ///< the second farm is unlocked
    int m_oriLevel = 0;                         ///< level before the last level-up; 0 without one
    int m_maxCharmPoint = 0;                    ///< highest charm points reached
    int m_charmPoint = 0;
    int m_changeNameTimes = 0; ///< how often the farm name was changed
    int m_wheelToken = 0;      ///< fortune-wheel tokens
    int m_familyID = 0;
    int m_relationExp = 0;       ///< relation experience with the own player (close-friend progress)
    bool m_isFavorite = false;   ///< marked as favourite
    bool m_hasDishToEat = false; ///< the player's dish table has a dish to eat
    int m_cleanablePackage = 0;  ///< bags that can be cleaned at the player's farm
    bool m_closeFriendTree = false;
    bool m_fortuneWheel = false;
    bool m_friendRequestConfirmed = false; ///< a close-friend request was confirmed
    bool m_closeFriendConfirmed = false;   ///< the close friendship was confirmed
    int64_t m_intUserId = -1;              ///< numeric user id
    bool m_isOnline = false;               ///< online now
    int m_rareseedsHelpedTimes = 0;
    int m_fluidCount = 0;
    bool m_isMarketOnSale = false; ///< the player's market has goods on sale
    bool m_isLuckyWheelOnSale = false;
    bool m_canBeHelped = false;     ///< the farm has something to help with
    int m_tradeCurrency = 0;        ///< trade currency (TC)
    bool m_closeFriendFull = false; ///< the player's close-friend list is full
    bool m_petTeamUnlocked = false;
    int m_uuid = 0;
    int m_landScapePoints = 0;
    bool m_blockTempChat = false; ///< blocks daily (temporary) chat
    bool m_blockAllChat = false;
    bool m_notificationOpen = true;    ///< chat notifications on
    bool m_showInfoToNeighbors = true; ///< shows profile information to neighbours
    int m_vipLevel = 0;                ///< VIP level shown for other players
    int m_likeNum = 0;                 ///< likes shown on the profile
    int m_visitTimes = 0;              ///< times the farm was visited
    int m_loggedDays = 0;              ///< days logged in
    int m_receivedGiftsNum = 0;
    int m_activityScore = 0;
    std::unique_ptr<VipData> m_vipData;

    std::string m_uid;
    std::string m_displayId;
    std::string m_platformId;
    std::string m_name;
    std::string m_pic;
    std::string m_familyName;
    std::string m_filteredName;
    std::map<int, int> m_machineMastery;
    std::map<int, int> m_changeNameCosts; ///< by the number of earlier names
    int m_currentAvatar = -1;
    int m_currentAvatarFrame = -1;
    bool m_isTemporaryNeighbor = false;
    bool m_isTemporaryNeighborAdding = false;
    bool m_isTemporaryNeighborAddingSend = false;
    std::string m_boardMessage;
    int m_registerTime = 0;
    int m_sprinklers[2] = {}; ///< by farm, as the next one
    int m_totalSprinklers[2] = {};
    std::string m_version;
};

double seconds_in_one_day();
