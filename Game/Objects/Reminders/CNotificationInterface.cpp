/*
 * Passes both calls down the chain; they end where m_next is null.
 */
#include "Game/Objects/Reminders/CNotificationInterface.h"

void CNotificationInterface::addToNotify(AreaBase* object)
{
    if (m_next)
        m_next->addToNotify(object);
}

void CNotificationInterface::doNotify()
{
    if (m_next)
        m_next->doNotify();
}
