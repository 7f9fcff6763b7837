#pragma once

#include "Game/Common/Notification/CNotificationContext.h"
#include "Game/Objects/Reminders/CNotificationInterface.h"

#include <map>
#include <utility>
#include <vector>

/// Sorts items by the time that they still need.
struct IdTimePairComp
{
    bool operator()(const std::pair<int, int>& one, const std::pair<int, int>& other) const
    {
        return one.second < other.second;
    }
};

/// Notes when the last object of each item is done.
class CMatureNotification : public CNotificationInterface
{
public:
    void addToNotify(AreaBase* object) override;
    void doNotify() override;

    /// Whether this link takes the object.
    virtual bool isRightType(AreaBase* object) = 0;
    /// Seconds.
    virtual int getRemainingTime(AreaBase* object) = 0;
    virtual NOTIFICATION_TYPE getNotificationType() const = 0;

protected:
    /// Items with their seconds, the first to be done first.
    std::vector<std::pair<int, int>> getSorted() const;

    std::map<int, int> m_times; ///< seconds by item id
};
