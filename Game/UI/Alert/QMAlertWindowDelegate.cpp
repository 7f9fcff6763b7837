#include "Game/UI/Alert/QMAlertWindowDelegate.h"

QMAlertWindowLuaDelegate* QMAlertWindowLuaDelegate::create(int firstHandler, int secondHandler)
{
    auto* const delegate = new QMAlertWindowLuaDelegate;
    delegate->m_firstHandler.reset(firstHandler);
    delegate->m_secondHandler.reset(secondHandler);
    return delegate;
}

void QMAlertWindowLuaDelegate::destroy(QMAlertWindowLuaDelegate* delegate)
{
    delete delegate;
}

void QMAlertWindowLuaDelegate::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    (index == 0 ? m_firstHandler : m_secondHandler).call();
}
