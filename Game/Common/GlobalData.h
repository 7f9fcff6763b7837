#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "Game/Common/CStoreController.h"

#include <cstdint>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <utility>
#include <vector>

namespace engine
{
class Array;
class Dictionary;
}

class AreaData;
class ConfigData;
class GreenHouse;
class KitchenData;
class MapData;
class PlayerData;
enum AreaDataPlaceType : int;
enum USER_PROPERTY_TYPE : int;

/// The state of the running game that all features share: the player, the catalogue, the farms' records, the
/// configuration, and where the player is. Every change of coins, points or tools goes through here, so that the
/// counters, the tasks and the scripts hear of it.
class GlobalData : public engine::Object, public CStoreController
{
public:
    /// Made on first use and never destroyed.
    static GlobalData* instance();

    GlobalData();
    ~GlobalData() override;

    /// The player who plays, also during visits. This and the next two are never null.
    PlayerData* getPlayerData() const;
    ConfigData* getConfigData() const;
    KitchenData* getKitchenData() const;

    // Flags and values of the session

    virtual bool getIsSendMysticalGift() const { return m_isSendMysticalGift; }
    virtual void setIsSendMysticalGift(bool on) { m_isSendMysticalGift = on; }
    virtual bool getIsOnline() const { return m_isOnline; }
    virtual void setIsOnline(bool on) { m_isOnline = on; }
    virtual bool getIsOnlineAlertShow() const { return m_isOnlineAlertShow; }
    virtual void setIsOnlineAlertShow(bool on) { m_isOnlineAlertShow = on; }
    virtual bool getIsLoggedIn() const { return m_isLoggedIn; }
    virtual void setIsLoggedIn(bool on) { m_isLoggedIn = on; }
    virtual bool getHasShownCurrentylyPlayingFriends() const { return m_hasShownCurrentylyPlayingFriends; }
    virtual void setHasShownCurrentylyPlayingFriends(bool on) { m_hasShownCurrentylyPlayingFriends = on; }
    virtual int getMessageCount() const { return m_messageCount; }
    virtual void setMessageCount(int value) { m_messageCount = value; }
    virtual int getGiftReqNum() const { return m_giftReqNum; }
    virtual void setGiftReqNum(int value) { m_giftReqNum = value; }
    virtual int getWishesNum() const { return m_wishesNum; }
    virtual void setWishesNum(int value) { m_wishesNum = value; }
    virtual int getSpecialNum() const { return m_specialNum; }
    virtual void setSpecialNum(int value) { m_specialNum = value; }
    virtual int getNeighbourInviteNum() const { return m_neighbourInviteNum; }
    virtual void setNeighbourInviteNum(int value) { m_neighbourInviteNum = value; }
    virtual int getFamilyInviteNum() const { return m_familyInviteNum; }
    virtual void setFamilyInviteNum(int value) { m_familyInviteNum = value; }
    virtual bool getIsNeedShowGuide() const { return m_isNeedShowGuide; }
    virtual void setIsNeedShowGuide(bool on) { m_isNeedShowGuide = on; }
    virtual bool getIsRaining() const { return m_isRaining; }
    virtual void setIsRaining(bool on) { m_isRaining = on; }
    virtual bool getIsSnowing() const { return m_isSnowing; }
    virtual void setIsSnowing(bool on) { m_isSnowing = on; }
    virtual const std::string& getWeatherAudioEffect() const { return m_weatherAudioEffect; }
    virtual void setWeatherAudioEffect(const std::string& text) { m_weatherAudioEffect = text; }
    /// The id of the weather's sound. All bits are set while none plays.
    virtual unsigned getWeatherSoundID() const { return m_weatherSoundID; }
    virtual void setWeatherSoundID(unsigned value) { m_weatherSoundID = value; }
    virtual bool getIsShowingOpening() const { return m_isShowingOpening; }
    virtual void setIsShowingOpening(bool on) { m_isShowingOpening = on; }
    virtual bool getIsMultiTouch() const { return m_isMultiTouch; }
    virtual void setIsMultiTouch(bool on) { m_isMultiTouch = on; }
    virtual float getFirstTouchPointX() const { return m_firstTouchPointX; }
    virtual void setFirstTouchPointX(float value) { m_firstTouchPointX = value; }
    virtual float getFirstTouchPointY() const { return m_firstTouchPointY; }
    virtual void setFirstTouchPointY(float value) { m_firstTouchPointY = value; }
    virtual float getSecondTouchPointX() const { return m_secondTouchPointX; }
    virtual void setSecondTouchPointX(float value) { m_secondTouchPointX = value; }
    virtual float getSecondTouchPointY() const { return m_secondTouchPointY; }
    virtual void setSecondTouchPointY(float value) { m_secondTouchPointY = value; }
    virtual bool getIsTaskCompleted() const { return m_isTaskCompleted; }
    virtual void setIsTaskCompleted(bool on) { m_isTaskCompleted = on; }
    virtual bool getIsWaittingForServerLevelInfo() const { return m_isWaittingForServerLevelInfo; }
    virtual void setIsWaittingForServerLevelInfo(bool on) { m_isWaittingForServerLevelInfo = on; }
    virtual int getSavedExp() const { return m_savedExp; }
    virtual void setSavedExp(int value) { m_savedExp = value; }
    virtual int getSavedLevel() const { return m_savedLevel; }
    virtual void setSavedLevel(int value) { m_savedLevel = value; }
    virtual int getSavedLevelDiff() const { return m_savedLevelDiff; }
    virtual void setSavedLevelDiff(int value) { m_savedLevelDiff = value; }
    virtual int getFreeHelpNeighborTimes() const { return m_freeHelpNeighborTimes; }
    virtual void setFreeHelpNeighborTimes(int value) { m_freeHelpNeighborTimes = value; }
    virtual int getMinDownloadLevel() const { return m_minDownloadLevel; }
    virtual void setMinDownloadLevel(int value) { m_minDownloadLevel = value; }
    virtual int getMaxDownloadLevel() const { return m_maxDownloadLevel; }
    virtual void setMaxDownloadLevel(int value) { m_maxDownloadLevel = value; }
    virtual int getUnreadMesgCount() const { return m_unreadMesgCount; }
    virtual void setUnreadMesgCount(int value) { m_unreadMesgCount = value; }
    virtual bool getIsLightOn() const { return m_isLightOn; }
    virtual void setIsLightOn(bool on) { m_isLightOn = on; }
    virtual bool getIsBlinkOn() const { return m_isBlinkOn; }
    virtual void setIsBlinkOn(bool on) { m_isBlinkOn = on; }
    virtual const std::string& getLuaSearchPath() const { return m_luaSearchPath; }
    virtual void setLuaSearchPath(const std::string& text) { m_luaSearchPath = text; }
    virtual bool getIsGameMapOnExit() const { return m_isGameMapOnExit; }
    virtual void setIsGameMapOnExit(bool on) { m_isGameMapOnExit = on; }
    virtual bool getIsCurrencyUpdated() const { return m_isCurrencyUpdated; }
    virtual void setIsCurrencyUpdated(bool on) { m_isCurrencyUpdated = on; }
    virtual const std::string& getCensorKeywords() const { return m_censorKeywords; }
    virtual void setCensorKeywords(const std::string& text) { m_censorKeywords = text; }
    virtual bool getIsActPanelEnabled() const { return m_isActPanelEnabled; }
    virtual void setIsActPanelEnabled(bool on) { m_isActPanelEnabled = on; }
    virtual bool getIsMapAvalid() const { return m_isMapAvalid; }
    virtual void setIsMapAvalid(bool on) { m_isMapAvalid = on; }
    virtual const std::string& getCurrentNeighborSnsid() const { return m_currentNeighborSnsid; }
    virtual void setCurrentNeighborSnsid(const std::string& text) { m_currentNeighborSnsid = text; }
    virtual bool getIsTaskProgressListenCalled() const { return m_isTaskProgressListenCalled; }
    virtual void setIsTaskProgressListenCalled(bool on) { m_isTaskProgressListenCalled = on; }
    virtual bool getHalloweenThemeEnabled() const { return m_halloweenThemeEnabled; }
    virtual void setHalloweenThemeEnabled(bool on) { m_halloweenThemeEnabled = on; }
    virtual bool getHasUnReadSystemEnhanceMsg() const { return m_hasUnReadSystemEnhanceMsg; }
    virtual void setHasUnReadSystemEnhanceMsg(bool on) { m_hasUnReadSystemEnhanceMsg = on; }
    /// This and the next value carry results from scripts to the code that called them.
    virtual int getTempInt() const { return m_tempInt; }
    virtual void setTempInt(int value) { m_tempInt = value; }
    virtual int getTempFloat() const { return m_tempFloat; }
    virtual void setTempFloat(int value) { m_tempFloat = value; }
    virtual bool getIsTradeCurrencyUnlocked() const { return true; }
    virtual void setIsTradeCurrencyUnlocked(bool) {}
    virtual const std::string& getUserHH() const { return m_userHH; }
    virtual void setUserHH(const std::string& text) { m_userHH = text; }
    virtual const std::string& getCSOwner() const { return m_csOwner; }
    virtual void setCSOwner(const std::string& text) { m_csOwner = text; }
    /// Between these levels work is finished for free.
    virtual int getOpFreeStartLevel() const { return m_opFreeStartLevel; }
    virtual void setOpFreeStartLevel(int value) { m_opFreeStartLevel = value; }
    virtual int getOpFreeEndLevel() const { return m_opFreeEndLevel; }
    virtual void setOpFreeEndLevel(int value) { m_opFreeEndLevel = value; }

    // The farms

    /// The records of a farm; 0 is the one that the game works on.
    MapData* getMapData(int scene) const;
    engine::Array* getMapDataArray(int scene) const;
    /// The records of the player's own farm while another one is visited.
    MapData* getNeighborMapData() const;
    void swapMapData();
    /// Whether a visited farm has the place of an own one.
    bool isFarmReplaced() const;
    /// The farm whose record this is, which may stand hidden behind the one on screen: both have objects of the same
    /// number. The other answer is for a record that belongs to none, or where only one farm is built.
    int getFarmOf(const AreaData* record, int otherwise) const;
    /// The record of an object on the farm that the game works on. Null when there is none.
    AreaData* getAreaData(int objectId) const;
    AreaData* getAreaData(const char* objectId) const;
    AreaData* getObjectItemByOid(int objectId) const;
    /// 0 when there is none.
    int getObjectItemIdByOid(int objectId) const;
    bool isThereAreaOnMap(int itemId) const;
    void setAreaDataPlaceType(AreaData* record, AreaDataPlaceType type);
    /// Before a farm's objects come. Where farms stay built, the ids go on.
    void resetObjectNumber();
    /// An id for a new object.
    int getObjectNumberAndIncrease();
    void setObjectMaxNumber(int number);

    /// Tiles of the farm that is shown.
    const engine::Size& getCurrentMapSize() const { return m_currentMapSize; }
    void setCurrentMapSize(const engine::Size& size);
    const engine::Size& getStashedMapSize() const { return m_stashedMapSize; }
    void setStashedMapSize(const engine::Size& size) { m_stashedMapSize = size; }
    /// Called when the records of the visited farm and of the player's own one change places.
    void swapMapSizes();
    /// The farm's width in blocks of four tiles.
    int getMapBlockCount() const { return m_mapBlockCount; }
    int getMaxMapGridSize() const { return m_maxMapGridSize; }
    void setMaxMapGridSize(int blocks) { m_maxMapGridSize = blocks; }

    /// Both farms stay built, so that the player can go to and fro without loading.
    bool getFastSwitch() const { return getFastSwitchServerEnable(); }
    void setFastSwitch(bool on) { m_fastSwitch = on; }
    bool getFastSwitchServerEnable() const { return m_fastSwitch; }
    int getFastSwitchClientEnable() const { return 1; }
    void setFastSwitchClientEnable(int) {}

    /// The number of the layout that a farm uses now. The scene is 1 or 2, or 0 for the farm on screen.
    int getCurrentMapMirror(int scene) const;
    void setCurrentMapMirror(int mirror, int scene);
    /// The layout that the next load asks the server for, 0 for the present one.
    int getScene1MirrorChange() const { return m_scene1MirrorChange; }
    void setScene1MirrorChange(int mirror) { m_scene1MirrorChange = mirror; }
    int getScene2MirrorChange() const { return m_scene2MirrorChange; }
    void setScene2MirrorChange(int mirror) { m_scene2MirrorChange = mirror; }

    // Visits

    bool isMyFarm() const { return !isNeighborVisit && !isFCVisit && !isStrangerVisit; }
    bool isNeighbor() const { return isNeighborVisit; }
    /// The player is either at a neighbour's or at a stranger's: setting one clears the other.
    void setIsNeighbor(bool visiting);
    bool isStranger() const { return isStrangerVisit; }
    void setStranger(bool visiting);
    /// The player is on the own farm, or on the way there.
    void endVisits();
    /// The visited neighbour is a close friend.
    bool isBuddy() const;
    /// Null when there is none, as from all functions here that return a player.
    PlayerData* getCurrentNeighbour() const;
    PlayerData* getNextNeighbor();
    PlayerData* getUserDataByUid(const char* uid) const;
    PlayerData* getFbUserDataByPlatformId(const char* id) const;
    /// Returns how many players were removed.
    int removePlayersFromPlayerListByIds(engine::Array* players, engine::Array* uids);
    /// -1 for none.
    int getNeighborThemeID() const { return m_neighborThemeId; }
    void setNeighborThemeID(int id) { m_neighborThemeId = id; }
    int getCleanTicket() const;
    int getMaxCleanTicketNum() const;
    void addCleanTicket(int count);

    // Light reloads

    /// For so long, a return to the game reloads nothing.
    void setNoNeedLightLoadFlagAndTime(int seconds);
    void clearNoNeedLightLoadFlag() { m_noLightLoadSince = 0; }
    bool isInNoNeedLightLoadTimeAndReset() const;
    /// When the last alert about new configurations was shown. The next one waits for some minutes; 0 allows it at
    /// once.
    void setLastConfigAlertTs(int time) { m_nextConfigAlertTs = time ? time + m_diffBetweenTwoAlert : 0; }
    int getNextConfigAlertTs() const { return m_nextConfigAlertTs; }
    void setDiffBetweenTwoAlert(int seconds) { m_diffBetweenTwoAlert = seconds; }
    bool getReloadWhileConfigUpdate() const { return m_reloadWhileConfigUpdate; }
    void setReloadWhileConfigUpdate(bool on) { m_reloadWhileConfigUpdate = on; }

    // Values kept on the device

    bool getHaveEnterNeighbour() const;
    void setHaveEnterNeighbour(bool entered);
    std::string getLocalSnsId() const;
    void setLocalSnsId(const char* id);
    int getRatingShowTimes() const;
    void setRatingShowTimes(int times);
    int getFirstRatingShow() const;
    void setFirstRatingShow(int time);
    std::string getAccessToken() const;
    void setAccessToken(const std::string& token);
    /// A number kept on this device for the player.
    int getUserIntData(const char* name, int fallback) const;
    void setUserIntData(const char* name, int value);

    // Values kept on the server

    bool getHaveHelpedNeighbor() const;
    void setHaveHelpedNeighbor(bool helped);
    std::string getUpdateIntroductionVersion() const;
    void setUpdateIntroductionVersion(const char* version);
    int getMainFarmHalloweenThemeFlag() const;
    void setMainFarmHalloweenThemeFlag(int flag);
    bool isMainFarmHalloweenThemeOn() const;
    bool isPopConfirmHalloween() const;
    bool updateMainFarmHalloweenThemeStatus();

    // Questions about the player

    int getFirstLoginTime() const { return m_firstLoginTime; }
    void setFirstLoginTime(int time);
    std::string getAppCategory() const;
    bool isInTangoVersion() const { return false; }
    bool isThaiVersion() const { return false; }
    bool isAndroid() const { return true; }
    bool canDownloadResource() const;
    bool needForceLoadForDownloadingResource() const;
    bool canSellMapObject() const;
    int getUnlockSecondFarmLevel() const;
    bool isUnlockedSecondFarm() const;
    int getMessageReqCount() const;
    int getContinuousDay() const;
    /// Null when customer service is off or the player has none.
    const char* getPassportId() const;
    void setPassportId(const char* id);
    /// Asks the scripts again for the number.
    void setGetDailyQuestRewardingNum();
    bool isGetDailyQuestRewardingNum() const { return m_dailyQuestRewarding; }
    void addAvatarId(const char* id, int count) { m_avatarIds.emplace_back(id ? id : "", count); }
    void addAvatarFrameId(int id) { m_avatarFrameIds.push_back(id); }
    void clearAvatarData();
    /// As the text of a script that returns them.
    std::string getAvatarIdsStr() const;
    std::string getAvatarFrameIdsStr() const;
    /// Whether the player is asked to share information with neighbours.
    bool getIsShowSwitch() const { return m_isShowSwitch; }
    void setIsShowSwitch(bool on) { m_isShowSwitch = on; }
    int getShowSwitchID() const { return m_showSwitchID; }
    void setShowSwitchID(int id) { m_showSwitchID = id; }

    // Currencies, points and tools of the player. A function that deducts and returns false has changed nothing.

    void addGold(int count);
    bool deductGold(int count);
    bool tryDeductGold(int count) { return deductGold(count); }
    void addMoney(int count);
    /// Spending may count for the VIP level.
    bool deductMoney(int count, bool addVip);
    bool tryDeductMoney(int count) { return deductMoney(count, true); }
    void addVPByConsumption(int rc);
    void addVPByCharge(float dollars);
    /// A negative count is taken away, but no more than there is.
    void addTradeCurrency(int count);
    bool tryDeductTradeCurrency(int count);
    void addOP(int count);
    bool tryDeductOP(int count);
    void addGas(int count);
    void deductGas(int count);
    /// Sends no signal: counters and tasks don't hear of it.
    bool tryDeductGas(int count);
    void addFluid(int count);
    void deductFluid(int count);

    /// Adds to the normal or to the super fertilizers.
    void changeFertilizer(bool normal, int count);
    void addFertilizer(bool normal, int count) { changeFertilizer(normal, count); }
    /// Nothing while fertilizing is free.
    void deductFertilizer(bool normal, int count);
    bool tryDeductFertilizer(bool normal, int count);
    bool isFertFree() const;
    void changeKettle(bool normal, int count);
    void addKettle(bool normal, int count) { changeKettle(normal, count); }
    void deductKettle(bool normal, int count) { changeKettle(normal, -count); }
    bool tryDeductKettle(bool normal, int count);
    void changeSaw(bool normal, int count);
    void addSaw(bool normal, int count) { changeSaw(normal, count); }
    void deductSaw(bool normal, int count) { changeSaw(normal, -count); }
    bool tryDeductSaw(bool normal, int count);
    /// Unpacks bought fertilizers, kettles or saws. False for another item.
    bool addFarmAides(int itemId, int count);

    void addDevPoint(int count);
    void addResortPoint(int count);
    /// Also raises the level when the experience reaches it. A level that waited until the server agreed rises by
    /// adding 0.
    void addExperience(int count);
    void addLevel(int count);
    /// The experience at which level index + 1 ends.
    int getExpMilstoneByIndex(int index) const;

    /// 0 for another name.
    static int getTokenID(const char* name);
    static std::string getTokenTypeStr(int id);
    /// -1 when the player never had any.
    int getTokenData(int id) const;
    void addTokenData(int id, int count);
    /// Returns the new count, or -1 when tokens were to be taken and the player has none.
    int changeTokenData(int id, int delta);
    bool tryDeductToken(int id, int count);
    void addIfNotTokenExists(int id, int count) { m_tokenCounts.emplace(id, count); }
    void clearTokenData() { m_tokenCounts.clear(); }
    const std::map<int, int>& getTokenId2Nums() const { return m_tokenCounts; }

    /// These return the new amount. A recovery time of 0 leaves the present one.
    int addKitchenPower(int power, int64_t recoverTime, bool allowOverflow);
    int deductKitchenPower(int power);
    bool tryDeductKitchenPower(int power);
    int addUtensilToKitchen(int utensilId, int count);

    // Buying and selling, on the device

    bool canPerformPurchaseAction(int rc) const;
    /// Whether the player can pay for the item. Sets price and currency, unless the item is free.
    bool canPerformPurchaseAction(StoreData* item, int& price, USER_PROPERTY_TYPE& type, float factor) const;
    /// Pays for the item. Returns what was paid and gained as a text, valid until the end of the frame, or null when
    /// nothing was paid.
    const char* performAndGetStringForPurchaseAction(StoreData* item, float factor);
    const char* performAndGetStringForSellAction(StoreData* item);
    std::string getPurchaseCurrencyString(StoreData* item) const;
    int getCurrentCurrencyPrice(StoreData* item) const;
    bool getCurrentCurrencyIsCoins(StoreData* item) const;

    // How many of an item the player owns, wherever they are

    int getItemOwnedCount(StoreData* item) const;
    int getItemOwnedCount(StoreData* item, int itemId) const;
    int getItemOwnedCount(int itemId, bool allScenes) const;
    /// -1 when that farm isn't known.
    int getItemOwnedCountAllScene(StoreData* item, int itemId) const;
    /// Whether the player would have the allowed number of the item with so many more.
    bool isStoreItemNumReachMax(int itemId, int extra) const;
    bool isStoreItemNumReachMax(const std::string& itemId, int extra) const;
    int getMaterialUseCount(int itemId) const;
    int getItemNumberInFarmBarn(int scene, int itemId) const;
    int getItemNumberInAllBarnAllFarm(int itemId) const;
    int getCollectableHouseAreaCount(int itemId) const;
    int getAlreadyHaveAreaCount(int itemId) const;
    int getTreeCountInTreeWareHouse(int itemId) const;

    /// The player's id at the games service, "-" until it is known.
    std::string gamecenterID = "-";
    std::string namingInput; ///< the farm name that was typed in the guide
    /// The panel from which the player opened the shop for premium currency, for the report on the purchase.
    std::string rcPurchaseEntry;
    int levelUpCoinReward = 150; ///< for each level; scripts know it as goldLevelupAward
    int levelUpRcReward = 1;     ///< scripts know it as moneyLevelupAward
    std::vector<int> expMilestones;
    engine::Ref<engine::Dictionary> gameCenterAchievements;

    engine::Ref<engine::Array> randomPlayerList; ///< PlayerData of strangers to meet
    engine::Ref<engine::Array> nonGameFriends;   ///< PlayerData of friends who don't play
    engine::Ref<engine::Array> gameFriends;      ///< and of those who do
    std::set<GreenHouse*> greenhouses;           ///< those on the map

    // MessageData, by kind
    engine::Ref<engine::Array> messageReqList;
    engine::Ref<engine::Array> messageWishList;
    engine::Ref<engine::Array> messageNeighbourList;
    engine::Ref<engine::Array> messageSpecialList;
    engine::Ref<engine::Array> messageSystemList;
    engine::Ref<engine::Array> messageFamilyList;

    bool returningFromVisit = false;
    bool isNeighborVisit = false;
    bool isFCVisit = false; ///< at a farm that takes part in the contest
    bool isStrangerVisit = false;
    bool neighbourReminderPending = false;
    bool bIsStopVisitNeighbour = false; ///< the neighbour panel was closed

private:
    void reachLevel(int level);
    int countWithoutMap(StoreData& item, int itemId) const;
    /// Null for a farm without layouts.
    int* mirrorOf(int scene);

    bool m_isSendMysticalGift = false;
    bool m_isOnline = false;
    bool m_isOnlineAlertShow = false;
    bool m_isLoggedIn = false;
    bool m_hasShownCurrentylyPlayingFriends = false;
    int m_messageCount = 0;
    int m_giftReqNum = 0;
    int m_wishesNum = 0;
    int m_specialNum = 0;
    int m_neighbourInviteNum = 0;
    int m_familyInviteNum = 0;
    bool m_isNeedShowGuide = false;
    bool m_isRaining = false;
    bool m_isSnowing = false;
    std::string m_weatherAudioEffect;
    unsigned m_weatherSoundID = ~0u;
    bool m_isShowingOpening = false;
    bool m_isMultiTouch = false;
    float m_firstTouchPointX = 0;
    float m_firstTouchPointY = 0;
    float m_secondTouchPointX = 0;
    float m_secondTouchPointY = 0;
    bool m_isTaskCompleted = false;
    bool m_isWaittingForServerLevelInfo = false;
    int m_savedExp = 0;
    int m_savedLevel = 0;
    int m_savedLevelDiff = 0;
    int m_freeHelpNeighborTimes = 0;
    int m_minDownloadLevel = 0;
    int m_maxDownloadLevel = 0;
    int m_unreadMesgCount = 0;
    bool m_isLightOn = true;
    bool m_isBlinkOn = true;
    std::string m_luaSearchPath;
    bool m_isGameMapOnExit = false;
    bool m_isCurrencyUpdated = false;
    std::string m_censorKeywords;
    bool m_isActPanelEnabled = false;
    bool m_isMapAvalid = false;
    std::string m_currentNeighborSnsid;
    bool m_isTaskProgressListenCalled = true;
    bool m_halloweenThemeEnabled = false;
    bool m_hasUnReadSystemEnhanceMsg = false;
    int m_tempInt = 0;
    int m_tempFloat = 0;
    std::string m_userHH;
    std::string m_csOwner;
    int m_opFreeStartLevel = 1000;
    int m_opFreeEndLevel = 0;

    std::unique_ptr<PlayerData> m_playerData;
    std::unique_ptr<ConfigData> m_configData;
    std::unique_ptr<KitchenData> m_kitchenData;

    std::unique_ptr<MapData> m_mapSingle; ///< without fast switching, the only farm
    std::unique_ptr<MapData> m_mapHome;
    std::unique_ptr<MapData> m_mapSecond;
    std::unique_ptr<MapData> m_mapVisit;
    engine::Size m_currentMapSize;
    engine::Size m_stashedMapSize;
    int m_mapBlockCount = 0;
    int m_maxMapGridSize = 0;
    int m_objectNumber = 0;
    int m_currentMirrorScene1 = 0;
    int m_currentMirrorScene2 = 0;
    int m_scene1MirrorChange = 0;
    int m_scene2MirrorChange = 0;
    int m_neighborThemeId = -1;
    bool m_fastSwitch = true;

    std::map<int, int> m_tokenCounts;

    int64_t m_noLightLoadSince = 0; ///< milliseconds
    int m_noLightLoadSpan = 0;      ///< seconds
    int m_nextConfigAlertTs = 0;
    int m_diffBetweenTwoAlert = 300; ///< seconds
    bool m_reloadWhileConfigUpdate = true;

    int m_firstLoginTime = 0;
    bool m_dailyQuestRewarding = false;
    bool m_isShowSwitch = false;
    int m_showSwitchID = 0;
    std::vector<std::pair<std::string, int>> m_avatarIds;
    std::vector<int> m_avatarFrameIds;
    std::string m_passportId;
    std::string m_accessToken;
};
