/*
 * Passes an alert's button index on to one of two script functions, until destroy() clears them
 * both.
 */
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <utility>

QMAlertWindowLuaDelegate* QMAlertWindowLuaDelegate::create(int firstHandler, int secondHandler)
{
    auto* const delegate = new QMAlertWindowLuaDelegate;
    delegate->m_firstHandler.reset(firstHandler);
    delegate->m_secondHandler.reset(secondHandler);
    return delegate;
}

void QMAlertWindowLuaDelegate::destroy(QMAlertWindowLuaDelegate* delegate)
{
    // The flag falls on the first call, so a second one, while an alert still holds the object,
    // doesn't release it again.
    if (!delegate || !std::exchange(delegate->m_isOwned, false))
        return;
    delegate->m_firstHandler.reset();
    delegate->m_secondHandler.reset();
    delegate->release();
}

void QMAlertWindowLuaDelegate::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    (index == 0 ? m_firstHandler : m_secondHandler).call();
}
