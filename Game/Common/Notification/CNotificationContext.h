#pragma once

#include "Engine/Base/Object.h"

#include <map>
#include <vector>

/// The kinds of reminders that show while the game is closed, as server and scripts number them.
enum NOTIFICATION_TYPE : int
{
    NotificationTypeNone = -1,
    NotificationTypeLogout = 0,
    NotificationTypeCrops = 1,
    NotificationTypeAllCrops = 2,
    NotificationTypeTree = 3,
    NotificationTypeAllTrees = 4,
    NotificationTypeMachine = 5,
    NotificationTypeAllMachines = 6,
    NotificationTypeCollectableDecoration = 7,
    NotificationTypeKitchenPower = 8,
    NotificationTypeBatchProduction = 9,
    NotificationTypeFishingChance = 10,
    NotificationTypeSeafoodHouse = 11,
    NotificationTypeDailyBonus = 12,
    NotificationTypeLuckyWheel = 13,
    NotificationTypeLimitedStory = 14,
    NotificationTypeDiscount = 15,
    NotificationTypeWoodTree = 16,
    NotificationTypeProductionHouse = 17,
    NotificationTypeHelicopter = 18,
    NotificationTypeTransfer = 19,
    NotificationTypeGallery = 20,
    NotificationTypeMysteryStore = 21,
    NotificationTypeGardenPot = 22,
    NotificationTypeAllGardenPots = 23,
    NotificationTypeMonkeyBoost = 24,
    NotificationTypePassport = 25,
    NotificationTypePetStamina = 26,
    NotificationTypePetTeam = 27,
    NotificationTypeResortOrder = 28
};

/// The parts of the day.
enum NOTIF_POLICY : int
{
    NotifPolicyFree = 0,
    NotifPolicyControl = 1, ///< few reminders
    NotifPolicyProtect = 2  ///< the quiet hours
};

/// The server's settings for one kind of reminder.
struct NotifSetting : engine::Object
{
    bool m_bEnable = true;
    int m_nReminderTime = 0; ///< minute of the day to which all are moved; 0 for none
    int m_nReminderDays = 0; ///< how many days in a row
    int m_nPriority = 0;     ///< 0 always comes; 1 to 3 as the part of the day allows, 1 first
    int m_nStartDay = 0;     ///< limited stories: on so many first days
    int m_nEndDay = 0;       ///< and on so many last days
    int m_nEndMinutes = 0;   ///< discounts: so long before the end
};

/// A part of the day with few reminders, in minutes after midnight.
struct NotifControlPeriod
{
    int start;
    int end;
};

/// The server's rules for reminders. Times of day are minutes after local midnight, delays are seconds from now.
class CNotificationContext
{
public:
    virtual ~CNotificationContext() = default;

    // The quiet hours; none when either is negative. They may run over midnight.
    virtual int getNotifProtectTimeStart() const { return m_protectStart; }
    virtual void setNotifProtectTimeStart(int minute) { m_protectStart = minute; }
    virtual int getNotifProtectTimeEnd() const { return m_protectEnd; }
    virtual void setNotifProtectTimeEnd(int minute) { m_protectEnd = minute; }
    /// How many reminders come at their end.
    virtual int getNotifProtectRemainCount() const { return m_protectRemainCount; }
    virtual void setNotifProtectRemainCount(int count) { m_protectRemainCount = count; }
    /// How many come at the end of a part of the day with few.
    virtual int getNotifControlRemainCount() const { return m_controlRemainCount; }
    virtual void setNotifControlRemainCount(int count) { m_controlRemainCount = count; }
    /// Minutes between two in a free part of the day.
    virtual int getNotifInterval() const { return m_interval; }
    virtual void setNotifInterval(int minutes) { m_interval = minutes; }
    /// Until the settings are there, nothing is scheduled.
    virtual bool getIsNotifSettingParsed() const { return m_isParsed; }
    virtual void setIsNotifSettingParsed(bool is) { m_isParsed = is; }

    void clear();
    void addNotificationSetting(NOTIFICATION_TYPE type, const NotifSetting& setting) { m_settings[type] = setting; }
    /// Null when the server says nothing about the kind. Then it is on.
    const NotifSetting* getNotifSetting(NOTIFICATION_TYPE type) const;
    bool willSendLcoalNotification(NOTIFICATION_TYPE type) const;
    int getReminderTime(NOTIFICATION_TYPE type) const;
    int getNotifPriority(NOTIFICATION_TYPE type) const;
    /// By the name that the server uses.
    static NOTIFICATION_TYPE getNotificationType(const char* name);

    /// Objects of these items are never reminded of.
    void addNotificationBlacklist(int itemId);
    bool isInBlacklist(int itemId) const;

    /// A part of the day with few reminders.
    void addPolicy(int start, int end);
    void updateTimeEdgeVec();

    /// When a reminder really comes: at the kind's minute, and not in the quiet hours.
    int getActualSendTime(const int& delay, NOTIFICATION_TYPE type, bool& movedOutOfProtect) const;
    /// The part of the day that the moment falls into; its start and end are delays too.
    void getPeriod(int delay, int& start, int& end, NOTIF_POLICY& kind) const;

    void checkToPopNotificationPrompt(int, bool, int) {}

private:
    void pushToTimeEdgeVec(int minute);

    std::map<NOTIFICATION_TYPE, NotifSetting> m_settings;
    std::vector<int> m_blacklist;
    std::vector<NotifControlPeriod> m_controlPeriods;
    std::vector<int> m_timeEdges; ///< where a part of the day ends, ascending
    int m_protectStart = 0;
    int m_protectEnd = 0;
    int m_protectRemainCount = 0;
    int m_controlRemainCount = 0;
    int m_interval = 0;
    bool m_isParsed = false;
};
