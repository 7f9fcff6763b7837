#pragma once

#include "Game/Objects/Reminders/CMatureNotification.h"

/// Ripe crops.
class CSeedsMatureNotification : public CMatureNotification
{
public:
    void doNotify() override;
    std::string getNotificationText(int itemId) override;
    bool isRightType(AreaBase* object) override;
    int getRemainingTime(AreaBase* object) override;
    NOTIFICATION_TYPE getNotificationType() const override { return NotificationTypeCrops; }
};

/// Grown wood trees, with hours between two reminders.
class CWoodTreeMatureNotification : public CMatureNotification
{
public:
    void doNotify() override;
    std::string getNotificationText(int itemId) override;
    bool isRightType(AreaBase* object) override;
    int getRemainingTime(AreaBase* object) override;
    NOTIFICATION_TYPE getNotificationType() const override { return NotificationTypeWoodTree; }
};

/// Ripe fruit trees.
class CTreeMatureNotification : public CMatureNotification
{
public:
    void doNotify() override;
    std::string getNotificationText(int itemId) override;
    bool isRightType(AreaBase* object) override;
    int getRemainingTime(AreaBase* object) override;
    NOTIFICATION_TYPE getNotificationType() const override { return NotificationTypeTree; }
};

/// Machines and animals that are done.
class CMachineMatureNotification : public CMatureNotification
{
public:
    void doNotify() override;
    std::string getNotificationText(int itemId) override;
    bool isRightType(AreaBase* object) override;
    int getRemainingTime(AreaBase* object) override;
    NOTIFICATION_TYPE getNotificationType() const override { return NotificationTypeMachine; }
};

/// Production houses that are done, each on its own.
class CProductionHouseNotification : public CNotificationInterface
{
public:
    void addToNotify(AreaBase* object) override;
    void doNotify() override;
    std::string getNotificationText(int itemId) override;
    virtual bool isRightType(AreaBase* object);
    virtual int getRemainingTime(AreaBase* object);
    virtual NOTIFICATION_TYPE getNotificationType() const { return NotificationTypeProductionHouse; }

private:
    std::multimap<int, int> m_times; ///< seconds by item id
};

/// Objects that have something to collect.
class CCollectableItemNotification : public CMatureNotification
{
public:
    std::string getNotificationText(int itemId) override;
    bool isRightType(AreaBase* object) override;
    int getRemainingTime(AreaBase* object) override;
    NOTIFICATION_TYPE getNotificationType() const override { return NotificationTypeCollectableDecoration; }
};

/// The links whose kinds are on. Null for none; the caller ends it with the next function.
CNotificationInterface* createMatureNotifications();
void destroyMatureNotifications(CNotificationInterface* head);
