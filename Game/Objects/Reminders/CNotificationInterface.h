#pragma once

#include <string>

class AreaBase;

/// One link of the chain that collects reminders from the map. What it doesn't take goes to the next.
class CNotificationInterface
{
public:
    virtual ~CNotificationInterface() = default;

    virtual void addToNotify(AreaBase* object);
    virtual void doNotify();
    /// Of an item; empty for none.
    virtual std::string getNotificationText(int itemId) = 0;

    void setNextTypeNotification(CNotificationInterface* next) { m_next = next; }
    CNotificationInterface* getNextTypeNotification() const { return m_next; }

private:
    CNotificationInterface* m_next = nullptr;
};
