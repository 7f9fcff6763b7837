/*
 * Holds a large set of switches, numbers and texts in one object that the rest of the game reads
 * and writes through getters and setters. Three kinds of storage sit behind them: named properties
 * kept by the DataBase base class, plain fields that start from the defaults at the bottom of the
 * class, and settings kept on the device or on the server. The inline setters pass their value on
 * without checking or limiting it, so range rules are up to the callers. The notification switches
 * are loaded during construction, on top of the field defaults.
 */
#pragma once

#include "Framework/DataBase.h"

#include <memory>
#include <string>
#include <vector>

class KitchenConfig;

/// The server's tuning values for this player, and the player's own settings. Whoever needs a value asks when it is
/// needed: no one is told of changes.
class ConfigData : public DataBase
{
public:
    // By the time the constructor body runs, the fields have the defaults written at their
    // declarations and m_kitchenConfig is allocated. Only then are the notification switches
    // loaded, so loaded values replace the defaults and not the other way round.
    ConfigData();
    // Flushes UserDefaults while the fields still exist, since a destructor body runs before the
    // members are destroyed. It is defined in the source file because unique_ptr can only delete a
    // complete type; a defaulted destructor here would fail to compile wherever KitchenConfig is
    // merely declared.
    ~ConfigData() override;

    /// Reads the production house's switch from where it is stored. Once.
    void initialize();

    // Forgotten with each new mobile configuration, so what is missing there falls back

    bool getIsGuideStoryEnable() const { return getBoolValue("GuideStoryEnable"); }
    // Getter and setter meet only through the name string. Changing the spelling on one side alone
    // still compiles, but the getter would then look up a property that this setter does not
    // write.
    void setIsGuideStoryEnable(bool on) { setBoolValue("GuideStoryEnable", on); }
    // Reads the property directly, without the fallback that getIsSnowAccEnabled() has. When
    // "snow" is missing, the answer is whatever DataBase returns for an unknown name, so the two
    // snow switches need not agree when neither has been set.
    bool getIsSnowEnable() const { return getBoolValue("snow"); }
    void setIsSnowEnable(bool on) { setBoolValue("snow", on); }
    // Goes through isOnUnlessTold(): without a "snow_acc" property the answer is true. After
    // setSnowAccEnabled(false) it is false, but once the property is forgotten it is true again.
    bool getIsSnowAccEnabled() const;
    void setSnowAccEnabled(bool on) { setBoolValue("snow_acc", on); }
    // True unless a "quickLoad" property says otherwise, so a configuration that leaves the name
    // out turns this on, not off.
    bool getIsQuickLoad() const;
    void setQuickLoad(bool on) { setBoolValue("quickLoad", on); }
    // Follows the same rule for "txt_set": if present, its value counts; if absent, the answer is
    // true. The key does not resemble the method name, so searching for one will not find the
    // other.
    bool getIsTextureSetEnable() const;
    void setIsTextureSetEnable(bool on) { setBoolValue("txt_set", on); }
    bool getIsSecondFarmCheckEnabled() const { return getBoolValue("sf_map_check_enabled"); }
    void setIsSecondFarmCheckEnabled(bool on) { setBoolValue("sf_map_check_enabled", on); }
    // The switch and the unlock level are separate properties, and neither getter looks at the
    // other. A caller that wants both conditions met has to ask for both.
    bool getIsMapEditorEnable() const { return getBoolValue("mapEditorEnable"); }
    void setIsMapEditorEnable(bool on) { setBoolValue("mapEditorEnable", on); }
    int getMapEditorUnlockLevel() const { return getIntValue("mapEditor_unlock_level"); }
    void setMapEditorUnlockLevel(int value) { setIntValue("mapEditor_unlock_level", value); }
    // Returned as stored, with no lower bound and no fallback in this class. A caller that counts
    // neighbours against it has to be ready for the value DataBase gives when the property is
    // missing.
    int getMaxNeighborLimit() const { return getIntValue("max_neighbor_limit"); }
    void setMaxNeighborLimit(int value) { setIntValue("max_neighbor_limit", value); }
    // The key is spelled "cach" in both getter and setter. It must match the name the property is
    // stored under, so it cannot be respelled in one place only.
    int getNeighborListCacheExpiredDuration() const { return getIntValue("neighbor_list_cach_expired_duration"); }
    void setNeighborListCacheExpiredDuration(int value) { setIntValue("neighbor_list_cach_expired_duration", value); }
    int getNeighborListManuallyCoolDown() const { return getIntValue("neighbor_list_manually_cool_down"); }
    void setNeighborListManuallyCoolDown(int value) { setIntValue("neighbor_list_manually_cool_down", value); }

    // These keep their last values

    virtual bool getIsMatchingEnabled() const { return m_isMatchingEnabled; }
    // The accessors of this group are virtual, so a subclass can replace them. Code inside this
    // class that reads a field directly would bypass such an override.
    virtual void setIsMatchingEnabled(bool on) { m_isMatchingEnabled = on; }
    virtual bool getIsNeighborPushEnabled() const { return m_isNeighborPushEnabled; }
    virtual void setIsNeighborPushEnabled(bool on) { m_isNeighborPushEnabled = on; }
    virtual bool getIsInformationPushEnabled() const { return m_isInformationPushEnabled; }
    virtual void setIsInformationPushEnabled(bool on) { m_isInformationPushEnabled = on; }
    virtual bool getIsActivityPushEnabled() const { return m_isActivityPushEnabled; }
    virtual void setIsActivityPushEnabled(bool on) { m_isActivityPushEnabled = on; }
    virtual bool getIsSystemPushEnabled() const { return m_isSystemPushEnabled; }
    virtual void setIsSystemPushEnabled(bool on) { m_isSystemPushEnabled = on; }
    virtual bool getIsShowMysticalGift() const { return m_isShowMysticalGift; }
    virtual void setIsShowMysticalGift(bool on) { m_isShowMysticalGift = on; }
    virtual int getMaxRetryCount() const { return m_maxRetryCount; }
    // Shows the difference between fields and properties. The limit starts at 3; after
    // setMaxRetryCount(5) it stays 5 through later configurations that do not mention it, and does
    // not go back to 3.
    virtual void setMaxRetryCount(int value) { m_maxRetryCount = value; }
    // Gives 0 until a value is set, the same as after setSaveDataInterval(0), so a caller cannot
    // tell an unset interval from one set to zero.
    virtual int getSaveDataInterval() const { return m_saveDataInterval; }
    virtual void setSaveDataInterval(int value) { m_saveDataInterval = value; }
    virtual int getshowAddNeighborDockCountLimit() const { return m_showAddNeighborDockCountLimit; }
    virtual void setshowAddNeighborDockCountLimit(int value) { m_showAddNeighborDockCountLimit = value; }
    virtual int getPullingBackInactiveNeighborDays() const { return m_pullingBackInactiveNeighborDays; }
    virtual void setPullingBackInactiveNeighborDays(int value) { m_pullingBackInactiveNeighborDays = value; }
    // Independent of getPullingBackInactiveNeighborDays(): setting one does not move the other.
    // Nothing here keeps the two in order, so whoever sets them decides which day count is reached
    // first.
    virtual int getPullingBackInactiveNeighborDaysRedHorn() const { return m_pullingBackInactiveNeighborDaysRedHorn; }
    virtual void setPullingBackInactiveNeighborDaysRedHorn(int value)
    {
        m_pullingBackInactiveNeighborDaysRedHorn = value;
    }
    virtual int getMaxPullBackTimes() const { return m_maxPullBackTimes; }
    virtual void setMaxPullBackTimes(int value) { m_maxPullBackTimes = value; }
    // Returns a reference to the field, not a copy. It is valid while this object lives, but a
    // later setPaymentCallbackUrl() changes the text seen through it, so copy the string if the
    // old text must survive. The other text getters of this class work the same way.
    virtual const std::string& getPaymentCallbackUrl() const { return m_paymentCallbackUrl; }
    virtual void setPaymentCallbackUrl(const std::string& text) { m_paymentCallbackUrl = text; }
    virtual const std::string& getPaymentAppId() const { return m_paymentAppId; }
    virtual void setPaymentAppId(const std::string& text) { m_paymentAppId = text; }
    virtual const std::string& getPaymentNotifyUrl() const { return m_paymentNotifyUrl; }
    virtual void setPaymentNotifyUrl(const std::string& text) { m_paymentNotifyUrl = text; }
    // The carrier channel has its own URL and application id. They do not fall back to the plain
    // payment fields above, so each channel must be given its own values.
    virtual const std::string& getMMPaymentCallbackUrl() const { return m_mmPaymentCallbackUrl; }
    virtual void setMMPaymentCallbackUrl(const std::string& text) { m_mmPaymentCallbackUrl = text; }
    virtual const std::string& getMMPaymentAppId() const { return m_mmPaymentAppId; }
    virtual void setMMPaymentAppId(const std::string& text) { m_mmPaymentAppId = text; }
    // An int, not a bool: the number given comes back unchanged, so setMMPaymentEnable(2) is read
    // back as 2. A comparison with 1 and a test for non-zero would then disagree.
    virtual int getMMPaymentEnable() const { return m_mmPaymentEnable; }
    virtual void setMMPaymentEnable(int value) { m_mmPaymentEnable = value; }
    virtual const std::string& getServerId() const { return m_serverId; }
    virtual void setServerId(const std::string& text) { m_serverId = text; }
    virtual const std::string& getFbAppId() const { return m_fbAppId; }
    virtual void setFbAppId(const std::string& text) { m_fbAppId = text; }
    virtual const std::string& getFeedLink() const { return m_feedLink; }
    virtual void setFeedLink(const std::string& text) { m_feedLink = text; }
    virtual const std::string& getFeedImage() const { return m_feedImage; }
    virtual void setFeedImage(const std::string& text) { m_feedImage = text; }
    virtual const std::string& getAppPageLink() const { return m_appPageLink; }
    virtual void setAppPageLink(const std::string& text) { m_appPageLink = text; }
    virtual const std::string& getAppReviewLink() const { return m_appReviewLink; }
    virtual void setAppReviewLink(const std::string& text) { m_appReviewLink = text; }
    // Only reports the level, 8 unless set. Comparing it with the player's level is the caller's
    // part.
    virtual int getSellUnlockLevels() const { return m_sellUnlockLevels; }
    virtual void setSellUnlockLevels(int value) { m_sellUnlockLevels = value; }
    // Reading does not use the flag up. This one and getIsResetLua() start true and go on
    // answering true until their setters change them.
    virtual bool getReloadTaskDetail() const { return m_reloadTaskDetail; }
    virtual void setReloadTaskDetail(bool on) { m_reloadTaskDetail = on; }
    virtual bool getIsResetLua() const { return m_isResetLua; }
    virtual void setIsResetLua(bool on) { m_isResetLua = on; }
    virtual const std::string& getInviteLink() const { return m_inviteLink; }
    virtual void setInviteLink(const std::string& text) { m_inviteLink = text; }
    virtual const std::string& getInviteImgUrl() const { return m_inviteImgUrl; }
    virtual void setInviteImgUrl(const std::string& text) { m_inviteImgUrl = text; }
    // The policy is kept as plain text and is not parsed here, so a malformed one is accepted by
    // the setter and can only be noticed where the policy is used.
    virtual const std::string& getPreLoadPolicy() const { return m_preLoadPolicy; }
    virtual void setPreLoadPolicy(const std::string& text) { m_preLoadPolicy = text; }
    virtual const std::string& getBackgroudLoadPolicy() const { return m_backgroudLoadPolicy; }
    virtual void setBackgroudLoadPolicy(const std::string& text) { m_backgroudLoadPolicy = text; }
    virtual const std::string& getAdApiUrl() const { return m_adApiUrl; }
    virtual void setAdApiUrl(const std::string& text) { m_adApiUrl = text; }
    virtual bool getEnableOpenGraph() const { return m_enableOpenGraph; }
    virtual void setEnableOpenGraph(bool on) { m_enableOpenGraph = on; }
    virtual bool getClosePanelClickAnywhere() const { return m_closePanelClickAnywhere; }
    virtual void setClosePanelClickAnywhere(bool on) { m_closePanelClickAnywhere = on; }
    virtual bool getWillSampleResourceDownloadSpeed() const { return m_willSampleResourceDownloadSpeed; }
    virtual void setWillSampleResourceDownloadSpeed(bool on) { m_willSampleResourceDownloadSpeed = on; }
    // This flag and getWillUpdateTimestampOnQueueReturned() describe two different moments, a map
    // load and a returning save. Both start false and neither implies the other.
    virtual bool getWillClearQueueWhenLoadMap() const { return m_willClearQueueWhenLoadMap; }
    virtual void setWillClearQueueWhenLoadMap(bool on) { m_willClearQueueWhenLoadMap = on; }
    virtual bool getWillUpdateTimestampOnQueueReturned() const { return m_willUpdateTimestampOnQueueReturned; }
    virtual void setWillUpdateTimestampOnQueueReturned(bool on) { m_willUpdateTimestampOnQueueReturned = on; }
    virtual bool getPostEnableEarlier() const { return m_postEnableEarlier; }
    virtual void setPostEnableEarlier(bool on) { m_postEnableEarlier = on; }
    // No setter stands beside this getter or the eight after it. The matching setters are declared
    // further down with the notifications kept on the device. They are not virtual, so overriding
    // a getter here does not change what its setter does.
    virtual bool getIsPowerNotificationEnabled() const { return m_isPowerNotificationEnabled; }
    virtual bool getIsCollectableItemNotificationEnabled() const { return m_isCollectableItemNotificationEnabled; }
    virtual bool getIsBatchProducingNotificationEnabled() const { return m_isBatchProducingNotificationEnabled; }
    virtual bool getIsCleanDecoFbNotificationEnabled() const { return m_isCleanDecoFbNotificationEnabled; }
    virtual bool getIsProductionHouseNotificationEnabled() const { return m_isProductionHouseNotificationEnabled; }
    virtual bool getIsHelicopterNotificationEnabled() const { return m_isHelicopterNotificationEnabled; }
    virtual bool getIsGalleryNotificationEnabled() const { return m_isGalleryNotificationEnabled; }
    virtual bool getIsMysteryCoinShopNotificationEnabled() const { return m_isMysteryCoinShopNotificationEnabled; }
    virtual bool getIsGardenNotificationEnabled() const { return m_isGardenNotificationEnabled; }
    virtual bool getIsCaptureScreenEnabled() const { return m_isCaptureScreenEnabled; }
    virtual void setIsCaptureScreenEnabled(bool on) { m_isCaptureScreenEnabled = on; }
    virtual bool getShowUpdateIntroduction() const { return m_showUpdateIntroduction; }
    virtual void setShowUpdateIntroduction(bool on) { m_showUpdateIntroduction = on; }
    virtual bool getIsGiftPackageEnabled() const { return m_isGiftPackageEnabled; }
    virtual void setIsGiftPackageEnabled(bool on) { m_isGiftPackageEnabled = on; }
    virtual bool getNotifyFacebookAskSendGifts() const { return m_notifyFacebookAskSendGifts; }
    virtual void setNotifyFacebookAskSendGifts(bool on) { m_notifyFacebookAskSendGifts = on; }
    virtual bool getLoadingCheckCollision() const { return m_loadingCheckCollision; }
    virtual void setLoadingCheckCollision(bool on) { m_loadingCheckCollision = on; }
    virtual bool getDisablePlayWhenNetError() const { return m_disablePlayWhenNetError; }
    virtual void setDisablePlayWhenNetError(bool on) { m_disablePlayWhenNetError = on; }
    virtual bool getConfigFirstRunEnabled() const { return m_configFirstRunEnabled; }
    virtual void setConfigFirstRunEnabled(bool on) { m_configFirstRunEnabled = on; }
    virtual bool getPostMergeEnabled() const { return m_postMergeEnabled; }
    virtual void setPostMergeEnabled(bool on) { m_postMergeEnabled = on; }
    virtual bool getShowOutputEffect() const { return m_showOutputEffect; }
    virtual void setShowOutputEffect(bool on) { m_showOutputEffect = on; }
    virtual int getLoadCountPerFrame() const { return m_loadCountPerFrame; }
    // Any int is stored, 0 and negative numbers included. At the default of 100 objects per frame,
    // a map with 250 objects needs three frames: 100, 100 and 50.
    virtual void setLoadCountPerFrame(int value) { m_loadCountPerFrame = value; }
    // Counted in megabytes, so convert before comparing with a byte count: the default 200 times
    // 1,048,576 is 209,715,200 bytes. From 2048 MB on, the product no longer fits a 32-bit int, so
    // do the multiplication in a 64-bit type.
    virtual int getMinFreeDiskSpaceInMB() const { return m_minFreeDiskSpaceInMB; }
    virtual void setMinFreeDiskSpaceInMB(int value) { m_minFreeDiskSpaceInMB = value; }
    // Counted in seconds. Code that keeps time in milliseconds has to convert, so the default 16
    // becomes 16000.
    virtual int getRecordTimeInterval() const { return m_recordTimeInterval; }
    virtual void setRecordTimeInterval(int value) { m_recordTimeInterval = value; }
    virtual bool getisInviteAchievementEnable() const { return m_isInviteAchievementEnable; }
    virtual void setisInviteAchievementEnable(bool on) { m_isInviteAchievementEnable = on; }
    virtual bool getHelpShiftEnabled() const { return m_helpShiftEnabled; }
    virtual void setHelpShiftEnabled(bool on) { m_helpShiftEnabled = on; }
    // Checking experience and checking levels are two switches, both off at the start. Turning one
    // on leaves the other as it was.
    virtual bool getCheckExp() const { return m_checkExp; }
    virtual void setCheckExp(bool on) { m_checkExp = on; }
    virtual bool getCheckLevel() const { return m_checkLevel; }
    virtual void setCheckLevel(bool on) { m_checkLevel = on; }
    virtual bool getEnableSFLightLoad() const { return m_enableSFLightLoad; }
    virtual void setEnableSFLightLoad(bool on) { m_enableSFLightLoad = on; }
    virtual bool getEnablePollingUpdate() const { return m_enablePollingUpdate; }
    virtual void setEnablePollingUpdate(bool on) { m_enablePollingUpdate = on; }
    virtual bool getEnableLightLoadAlert() const { return m_enableLightLoadAlert; }
    virtual void setEnableLightLoadAlert(bool on) { m_enableLightLoadAlert = on; }
    // The unlock levels do not depend on each other: by default 15 here, 8 for automation, and 2
    // for moving and rotating. Raising one does not push the others up.
    virtual int getWarehouseUnlockLevel() const { return m_warehouseUnlockLevel; }
    virtual void setWarehouseUnlockLevel(int value) { m_warehouseUnlockLevel = value; }
    virtual int getAutomationUnlockLevel() const { return m_automationUnlockLevel; }
    virtual void setAutomationUnlockLevel(int value) { m_automationUnlockLevel = value; }
    virtual int getMoveRotateUnlockLevel() const { return m_moveRotateUnlockLevel; }
    virtual void setMoveRotateUnlockLevel(int value) { m_moveRotateUnlockLevel = value; }
    virtual bool getEnableScreenShotEditorText() const { return m_enableScreenShotEditorText; }
    virtual void setEnableScreenShotEditorText(bool on) { m_enableScreenShotEditorText = on; }
    virtual int getMinLevelToUpdateStoreStory() const { return m_minLevelToUpdateStoreStory; }
    virtual void setMinLevelToUpdateStoreStory(int value) { m_minLevelToUpdateStoreStory = value; }
    // False until setIsNewUser(true), so code that asks too early sees a player who is not new.
    virtual bool getIsNewUser() const { return m_isNewUser; }
    virtual void setIsNewUser(bool on) { m_isNewUser = on; }
    // There is no platform test in this class: iOS and Android values sit in separate fields, and
    // the caller picks the getter for the platform it runs on. The defaults here are 10 and
    // 7864330, so asking the wrong one gives a very different number.
    virtual int getIOSCleanTexrtureParam() const { return m_iosCleanTexrtureParam; }
    virtual void setIOSCleanTexrtureParam(int value) { m_iosCleanTexrtureParam = value; }
    virtual int getAndroidCleanTexrtureParam() const { return m_androidCleanTexrtureParam; }
    virtual void setAndroidCleanTexrtureParam(int value) { m_androidCleanTexrtureParam = value; }
    virtual int getIosMemoryLimitPercent() const { return m_iosMemoryLimitPercent; }
    virtual void setIosMemoryLimitPercent(int value) { m_iosMemoryLimitPercent = value; }
    virtual int getAndroidMemoryLimit() const { return m_androidMemoryLimit; }
    virtual void setAndroidMemoryLimit(int value) { m_androidMemoryLimit = value; }
    // Starts at 0. A caller that treats anything above this value as too far off would, until it
    // is set, object to a difference of a single unit.
    virtual int getServerTimeMaxDiff() const { return m_serverTimeMaxDiff; }
    virtual void setServerTimeMaxDiff(int value) { m_serverTimeMaxDiff = value; }
    virtual bool getIsEnableRUM() const { return m_isEnableRUM; }
    virtual void setIsEnableRUM(bool on) { m_isEnableRUM = on; }
    virtual bool getIsEnableShortcutLoad() const { return m_isEnableShortcutLoad; }
    virtual void setIsEnableShortcutLoad(bool on) { m_isEnableShortcutLoad = on; }
    virtual bool getPLCrashReportEnabled() const { return m_plCrashReportEnabled; }
    virtual void setPLCrashReportEnabled(bool on) { m_plCrashReportEnabled = on; }
    virtual bool getOpenGPGS() const { return m_openGPGS; }
    virtual void setOpenGPGS(bool on) { m_openGPGS = on; }
    virtual bool getSysActHudWhenNew() const { return m_sysActHudWhenNew; }
    virtual void setSysActHudWhenNew(bool on) { m_sysActHudWhenNew = on; }
    virtual bool getPlistLoadToTextset() const { return m_plistLoadToTextset; }
    virtual void setPlistLoadToTextset(bool on) { m_plistLoadToTextset = on; }
    // Both atlas base lengths start at 70 but are stored apart, so a change meant for both
    // platforms takes two setter calls.
    virtual int getIosTextureSetBaseLen() const { return m_iosTextureSetBaseLen; }
    virtual void setIosTextureSetBaseLen(int value) { m_iosTextureSetBaseLen = value; }
    virtual int getAndroidTextureSetBaseLen() const { return m_androidTextureSetBaseLen; }
    virtual void setAndroidTextureSetBaseLen(int value) { m_androidTextureSetBaseLen = value; }
    // Works as a switch although it is an int. Non-zero means on, so test it against 0 and not
    // against 1; a stored 2 is on as well.
    virtual int getRenderMaskEnabled() const { return m_renderMaskEnabled; }
    virtual void setRenderMaskEnabled(int value) { m_renderMaskEnabled = value; }
    virtual int getRcToTcCount() const { return m_rcToTcCount; }
    // The exchange rates are whole numbers. A fractional rate cannot be held: 1.5 passed to this
    // setter would be converted to 1.
    virtual void setRcToTcCount(int value) { m_rcToTcCount = value; }
    virtual int getTcToCoinsCount() const { return m_tcToCoinsCount; }
    virtual void setTcToCoinsCount(int value) { m_tcToCoinsCount = value; }
    // The limit is only reported, not applied: this class keeps no count of what has been
    // exchanged. The code that performs the exchange has to do the comparison with it, 800 unless
    // set.
    virtual int getTcToCoinsLimit() const { return m_tcToCoinsLimit; }
    virtual void setTcToCoinsLimit(int value) { m_tcToCoinsLimit = value; }
    virtual bool getEnableMysStoreButtonShow() const { return m_enableMysStoreButtonShow; }
    virtual void setEnableMysStoreButtonShow(bool on) { m_enableMysStoreButtonShow = on; }
    virtual const std::string& getPushRegistrationUrl() const { return m_pushRegistrationUrl; }
    virtual void setPushRegistrationUrl(const std::string& text) { m_pushRegistrationUrl = text; }
    virtual const std::string& getPushGameId() const { return m_pushGameId; }
    virtual void setPushGameId(const std::string& text) { m_pushGameId = text; }
    virtual bool getClientInfoTrackEnabled() const { return m_clientInfoTrackEnabled; }
    virtual void setClientInfoTrackEnabled(bool on) { m_clientInfoTrackEnabled = on; }
    // The two light-load times start far apart, this one at 0 and the inactivity time at 900.
    // Nothing in this class gives 0 a special meaning such as "off"; that is decided by the code
    // that compares against it.
    virtual int getPauseTimeLightLoad() const { return m_pauseTimeLightLoad; }
    virtual void setPauseTimeLightLoad(int value) { m_pauseTimeLightLoad = value; }
    virtual int getInactionTimeLightLoad() const { return m_inactionTimeLightLoad; }
    virtual void setInactionTimeLightLoad(int value) { m_inactionTimeLightLoad = value; }
    virtual bool getClearCacheInIsland() const { return m_clearCacheInIsland; }
    virtual void setClearCacheInIsland(bool on) { m_clearCacheInIsland = on; }
    virtual bool getNewPlayerGuideTrackEnabled() const { return m_newPlayerGuideTrackEnabled; }
    virtual void setNewPlayerGuideTrackEnabled(bool on) { m_newPlayerGuideTrackEnabled = on; }
    virtual bool getGiftBoxLogEnabled() const { return m_giftBoxLogEnabled; }
    virtual void setGiftBoxLogEnabled(bool on) { m_giftBoxLogEnabled = on; }
    virtual bool getCSEnabled() const { return m_csEnabled; }
    virtual void setCSEnabled(bool on) { m_csEnabled = on; }
    // Does not look at getCSEnabled(). The robot can be switched on while customer service is off,
    // so a caller that needs both has to ask for both.
    virtual bool getCSRobotEnabled() const { return m_csRobotEnabled; }
    virtual void setCSRobotEnabled(bool on) { m_csRobotEnabled = on; }
    virtual bool getShowAnnoucementInSysMsg() const { return m_showAnnoucementInSysMsg; }
    virtual void setShowAnnoucementInSysMsg(bool on) { m_showAnnoucementInSysMsg = on; }
    virtual bool getNotifyForSamllVersion() const { return m_notifyForSamllVersion; }
    virtual void setNotifyForSamllVersion(bool on) { m_notifyForSamllVersion = on; }
    virtual int getLevelForNewVersionNoti() const { return m_levelForNewVersionNoti; }
    virtual void setLevelForNewVersionNoti(int value) { m_levelForNewVersionNoti = value; }
    // Ask this before using getWebQueueLimitLength(). The length getter answers 200 by default
    // even while the limit is switched off, which is how it starts.
    virtual bool getWebQueueLimitEnabled() const { return m_webQueueLimitEnabled; }
    virtual void setWebQueueLimitEnabled(bool on) { m_webQueueLimitEnabled = on; }
    virtual int getWebQueueLimitLength() const { return m_webQueueLimitLength; }
    virtual void setWebQueueLimitLength(int value) { m_webQueueLimitLength = value; }

    // Not virtual, unlike the group above: the call reads this field whatever subclass the object
    // belongs to.
    bool getChatOpened() const { return m_chatOpened; }
    void setChatOpened(bool on) { m_chatOpened = on; }
    /// Whether downloads are announced on Wi-Fi too.
    bool getWillWifiDownloadNotify() const { return m_wifiDownloadNotify; }
    // Concerns Wi-Fi only. The warning for mobile networks is a separate setting,
    // getWillAlertOnNonWifiDownload(), and is not touched here.
    void setWifiDownloadNotify(bool on) { m_wifiDownloadNotify = on; }
    const std::string& getAlipayOrderGenUrl() const { return m_alipayOrderGenUrl; }
    void setAlipayOrderGenUrl(const std::string& url) { m_alipayOrderGenUrl = url; }

    /// Text fields refuse these.
    std::vector<std::string>& getSpecialCharacters() { return m_specialCharacters; }
    // Hands out the list itself, so callers can change it in place. Filling it again without
    // clearing it first adds to the old entries, and an action added twice has to be removed twice
    // before hasOGDisabledActions() stops finding it.
    std::vector<std::string>& getOGDisabledActions() { return m_ogDisabledActions; }
    /// Whether this social action is switched off.
    bool hasOGDisabledActions(const std::string& action) const;

    // Refers to the object allocated in the constructor. This class keeps ownership, so callers
    // must not delete it or hold the reference longer than the ConfigData lives.
    KitchenConfig& getKitchenConfig() { return *m_kitchenConfig; }
    // Needed beside the other overload because a const unique_ptr still gives access to a
    // changeable object. Returning a const reference here keeps code that holds a const ConfigData
    // from altering kitchen values.
    const KitchenConfig& getKitchenConfig() const { return *m_kitchenConfig; }

    // Notifications that the player wants. Kept on the device.

    bool getIsPlantMatureNotificationEnabled() const { return m_isPlantMatureNotificationEnabled; }
    // Answers from the field in memory and does not go to the device's storage. A value changed in
    // storage by other means is not seen through this getter unless the switch is loaded again.
    bool getIsTreeMatureNotificationEnabled() const { return m_isTreeMatureNotificationEnabled; }
    bool getIsFishingPierNotificationEnabled() const { return m_isFishingPierNotificationEnabled; }
    bool getIsSeafoodHouseNotificationEnabled() const { return m_isSeafoodHouseNotificationEnabled; }
    bool getIsBeautyShopNotificationEnabled() const { return m_isBeautyShopNotificationEnabled; }
    void setIsPlantMatureNotificationEnabled(bool on);
    void setIsTreeMatureNotificationEnabled(bool on);
    void setIsFishingPierNotificationEnabled(bool on);
    void setIsSeafoodHouseNotificationEnabled(bool on);
    void setIsBeautyShopNotificationEnabled(bool on);
    void setIsPowerNotificationEnabled(bool on);
    void setIsCollectableItemNotificationEnabled(bool on);
    void setIsBatchProducingNotificationEnabled(bool on);
    void setIsCleanDecoFbNotificationEnabled(bool on);
    void setIsProductionHouseNotificationEnabled(bool on);
    void setIsHelicopterNotificationEnabled(bool on);
    void setIsGalleryNotificationEnabled(bool on);
    void setIsMysteryCoinShopNotificationEnabled(bool on);
    void setIsGardenNotificationEnabled(bool on);
    /// There is no such notification.
    void setIsTransferNotificationEnabled(bool) {}

    // Other settings on the device

    bool getIsEnableActivityTimeOutAlert() const;
    // Unlike the notification switches, this setting and the next one have no field in this class,
    // so their starting values are not among the defaults at the bottom.
    void setIsEnableActivityTimeOutAlert(bool on);
    bool getShowNpcAndPetInNeighbor() const;
    void setShowNpcAndPetInNeighbor(bool on);

    // Settings on the server, which follow the player

    bool getNeedGuideMaterial() const;
    // None of the server settings has a field in this class either. To learn what one of them
    // answers before it has been set, look at the definition of its getter, not at the list of
    // defaults below.
    void setNeedGuideMaterial(bool on);
    bool getIsCombineMessage() const;
    void setIsCombineMessage(bool on);
    bool getKitchenAutoSwitchEnabled() const;
    void setKitchenAutoSwitchEnabled(bool on);
    bool getIsBreedingNotificationEnabled() const;
    void setIsBreedingNotificationEnabled(bool on);
    bool getIsCommunityNotificationEnabled() const;
    void setIsCommunityNotificationEnabled(bool on);
    bool getIsPetNewMatchOpend() const;
    void setIsPetNewMatchOpend(bool on);
    bool getIsPetAutoDigChestOpend() const;
    void setIsPetAutoDigChestOpend(bool on);
    bool getIsShowingInfoToNeighbor() const;
    void setIsShowingInfoToNeighbor(bool on);
    bool getAlwaysAutoParticipateFarmCom() const;
    void setAlwaysAutoParticipateFarmCom(bool on);
    bool getIsShowVavuzuHouseExterior() const;
    void setShowVavuzuHouseExterior(bool on);
    bool getIsShowAdBalloon() const;
    void setShowAdBalloon(bool on);
    bool getIsProductionHouseAutoSwitchEnabled() const;
    void setIsProductionHouseAutoSwitchEnabled(bool on);

    /// Whether to warn before downloads over a mobile network. On the device and on the server.
    bool getWillAlertOnNonWifiDownload() const;
    void setWillAlertOnNonWifiDownload(bool on);

private:
    // Checks first that the property exists and reads its value only then. Both steps are needed:
    // getBoolValue() returns a plain bool, which cannot show whether the property was false or
    // missing. Use it for switches that should be on when the configuration is silent.
    bool isOnUnlessTold(const char* name) const;
    void loadNotificationSwitches();
    // Ties a notification field to a key. The field is given as a pointer to member, which names
    // no particular object, so one static table can serve whichever ConfigData is being worked on.
    struct NotificationSwitch
    {
        // Has to be combined with an object, as in this->*value, to reach a real field. With
        // &ConfigData::m_isGardenNotificationEnabled it reaches the garden switch of that object.
        // Only bool members fit; an int switch such as m_renderMaskEnabled would not compile.
        bool ConfigData::*value;
        // Holds just the pointer, so the text must live as long as the table does. A string
        // literal meets this; the c_str() of a temporary string would not.
        const char* key;
    };
    // Declared without a size, which comes from the definition. A range-based for or sizeof on it
    // compiles only after that definition has been seen, so code that walks the table cannot go
    // inline in this header.
    static const NotificationSwitch s_notificationSwitches[];
    // Takes the field as a pointer to member, so one helper can serve the notification setters
    // without a copy of the code for each switch. The type is the same as
    // NotificationSwitch::value, and such pointers can be compared, which allows a table row to be
    // found from the field alone.
    void setNotification(bool ConfigData::*value, bool on);

    // The initialisers from here down are what the getters answer until a setter or loader has
    // run. A bool or int without one would start with an indeterminate value, so give each new
    // field of these types its own default.
    bool m_isMatchingEnabled = false;
    bool m_isNeighborPushEnabled = false;    ///< neighbour push messages on
    bool m_isInformationPushEnabled = false; ///< information push messages on
    bool m_isActivityPushEnabled = false;    ///< activity push messages on
    bool m_isSystemPushEnabled = false;      ///< system push messages on
    bool m_isShowMysticalGift = false;
    int m_maxRetryCount = 3;    ///< retry limit
    int m_saveDataInterval = 0; ///< interval of the batched save
    int m_showAddNeighborDockCountLimit = 0;
    int m_pullingBackInactiveNeighborDays = 0;        ///< days of inactivity before a neighbour can be called back
    int m_pullingBackInactiveNeighborDaysRedHorn = 0; ///< days of inactivity before the call-back shows the red horn
    int m_maxPullBackTimes = 0;                       ///< limit of call-backs
    std::string m_paymentCallbackUrl;                 ///< payment channel: callback URL
    std::string m_paymentAppId;                       ///< payment channel: application id
    std::string m_paymentNotifyUrl;                   ///< payment channel: notification URL
    std::string m_mmPaymentCallbackUrl;               ///< carrier payment channel: callback URL
    std::string m_mmPaymentAppId;                     ///< carrier payment channel: application id
    int m_mmPaymentEnable = 0;                        ///< carrier payment channel switch
    std::string m_serverId;                           ///< application server id
    std::string m_fbAppId;                            ///< social network application id
    std::string m_feedLink;                           ///< link used in social feed posts
    std::string m_feedImage;                          ///< image URL used in social feed posts
    std::string m_appPageLink;                        ///< store page link
    std::string m_appReviewLink;                      ///< store review link
    int m_sellUnlockLevels = 8;                       ///< player level from which map objects can be sold
    bool m_reloadTaskDetail = true;                   ///< task details are reloaded
    bool m_isResetLua = true;                         ///< script state is reset
    std::string m_inviteLink;
    std::string m_inviteImgUrl; ///< invitation image URL
    std::string m_preLoadPolicy;
    std::string m_backgroudLoadPolicy;
    std::string m_adApiUrl;                ///< ad service URL
    bool m_enableOpenGraph = true;         ///< social-graph actions posted
    bool m_closePanelClickAnywhere = true; ///< a touch anywhere closes a panel
    bool m_willSampleResourceDownloadSpeed = true;
    bool m_willClearQueueWhenLoadMap = false;          ///< the action queue is cleared when a map loads
    bool m_willUpdateTimestampOnQueueReturned = false; ///< the time stamp is updated when a save returns
    bool m_postEnableEarlier = false;                  ///< posting is enabled again early
    bool m_isCaptureScreenEnabled = false;             ///< screen capture allowed
    bool m_showUpdateIntroduction = false;             ///< update introduction slides shown
    bool m_isGiftPackageEnabled = false;               ///< gift-code redemption switch
    bool m_notifyFacebookAskSendGifts = true;          ///< social notification when asking for gifts
    bool m_loadingCheckCollision = false;              ///< object collisions checked while loading
    bool m_disablePlayWhenNetError = true;             ///< play blocked on network errors
    bool m_configFirstRunEnabled = true;               ///< first-run configuration request used
    bool m_postMergeEnabled = true;                    ///< queued requests are merged
    bool m_showOutputEffect = true;                    ///< production output effect shown
    int m_loadCountPerFrame = 100;                     ///< objects created per frame while the map loads
    int m_minFreeDiskSpaceInMB = 200;                  ///< minimum free disk space, megabytes
    int m_recordTimeInterval = 16;                     ///< lifetime of state records, seconds
    bool m_isInviteAchievementEnable = true;
    bool m_helpShiftEnabled = false; ///< customer-support SDK on
    bool m_checkExp = false;         ///< experience checked by the server
    bool m_checkLevel = false;       ///< level-ups confirmed by the server
    bool m_enableSFLightLoad = true; ///< light load on the second farm
    bool m_enablePollingUpdate = true;
    bool m_enableLightLoadAlert = true; ///< alert before a light load
    int m_warehouseUnlockLevel = 15;
    int m_automationUnlockLevel = 8;          ///< machine automation unlock level
    int m_moveRotateUnlockLevel = 2;          ///< move and rotate unlock level
    bool m_enableScreenShotEditorText = true; ///< text tool of the screenshot editor
    int m_minLevelToUpdateStoreStory = 2;     ///< level from which catalogue and story files update
    bool m_isNewUser = false;
    int m_iosCleanTexrtureParam = 10;          ///< texture clean-up parameter, iOS
    int m_androidCleanTexrtureParam = 7864330; ///< texture clean-up parameter, Android
    int m_iosMemoryLimitPercent = 0;
    int m_androidMemoryLimit = 200;
    int m_serverTimeMaxDiff = 0; ///< tolerated difference to server time
    bool m_isEnableRUM = true;   ///< user monitoring on
    bool m_isEnableShortcutLoad = true;
    bool m_plCrashReportEnabled = false;
    bool m_openGPGS = false;                ///< game-services sign-in on
    bool m_sysActHudWhenNew = false;        ///< activity detail button always on the HUD
    bool m_plistLoadToTextset = true;       ///< sprite sheets loaded into the runtime atlas
    int m_iosTextureSetBaseLen = 70;        ///< atlas base length, iOS
    int m_androidTextureSetBaseLen = 70;    ///< atlas base length, Android
    int m_renderMaskEnabled = 1;            ///< mask layers rendered (non-zero)
    int m_rcToTcCount = 100;                ///< exchange rate premium currency to trade currency
    int m_tcToCoinsCount = 100;             ///< exchange rate trade currency to coins
    int m_tcToCoinsLimit = 800;             ///< limit of the trade-currency-to-coins exchange
    bool m_enableMysStoreButtonShow = true; ///< mystery store button shown
    std::string m_pushRegistrationUrl;      ///< push registration endpoint
    std::string m_pushGameId;               ///< game id for push registration
    bool m_clientInfoTrackEnabled = false;
    int m_pauseTimeLightLoad = 0;             ///< pause length that triggers a light load
    int m_inactionTimeLightLoad = 900;        ///< inactivity that triggers a light load
    bool m_clearCacheInIsland = false;        ///< caches cleared when entering the second farm
    bool m_newPlayerGuideTrackEnabled = true; ///< tutorial tracking on
    bool m_giftBoxLogEnabled = false;         ///< gift box logging on
    bool m_csEnabled = false;                 ///< customer service on
    bool m_csRobotEnabled = false;            ///< customer-service robot on
    bool m_showAnnoucementInSysMsg = false;   ///< announcements among system messages
    bool m_notifyForSamllVersion = false;     ///< minor versions announced
    int m_levelForNewVersionNoti = 10;        ///< level from which new versions are announced
    bool m_webQueueLimitEnabled = false;      ///< the action queue has a length limit
    int m_webQueueLimitLength = 200;          ///< that length limit

    // The fourteen notification fields start true, so a notification whose switch is not changed
    // by loading counts as wanted. Changing a default here changes the answer for players who
    // never touched that switch.
    bool m_isPlantMatureNotificationEnabled = true;
    bool m_isTreeMatureNotificationEnabled = true;
    bool m_isFishingPierNotificationEnabled = true;
    bool m_isSeafoodHouseNotificationEnabled = true;
    bool m_isBeautyShopNotificationEnabled = true;
    bool m_isPowerNotificationEnabled = true;
    bool m_isCollectableItemNotificationEnabled = true;
    bool m_isBatchProducingNotificationEnabled = true;
    bool m_isCleanDecoFbNotificationEnabled = true;
    bool m_isProductionHouseNotificationEnabled = true;
    bool m_isHelicopterNotificationEnabled = true;
    bool m_isGalleryNotificationEnabled = true;
    bool m_isMysteryCoinShopNotificationEnabled = true;
    bool m_isGardenNotificationEnabled = true;
    bool m_isInitialized = false;

    bool m_chatOpened = true;
    bool m_wifiDownloadNotify = true;
    std::string m_alipayOrderGenUrl;
    // Entries are strings, not single chars, so one entry can hold a character that takes several
    // bytes in UTF-8.
    std::vector<std::string> m_specialCharacters;
    // Searched from front to back, comparing whole strings with regard to case: with "like" in the
    // list, neither "Like" nor "likes" counts as disabled. An empty list disables nothing.
    std::vector<std::string> m_ogDisabledActions;
    // The sole owner of the kitchen values. A unique_ptr member makes ConfigData impossible to
    // copy, so pass the object by reference or pointer. Being declared last, it is destroyed
    // before the other fields.
    std::unique_ptr<KitchenConfig> m_kitchenConfig;
};
