/*
 * Keeps an object's place on the back key stack and the choice between script function, own answer
 * and none.
 */
#include "Game/Common/BackKey/CActionToSysBar.h"

#include "Game/Common/BackKey/Inspector.h"

CActionToSysBar::~CActionToSysBar()
{
    // The stack holds plain pointers, so an object that died on it would leave a dangling one.
    removeFromInspector();
}

void CActionToSysBar::addToInspector()
{
    Inspector::instance()->addInspectObj(this);
}

void CActionToSysBar::removeFromInspector()
{
    Inspector::instance()->removeInspectObj(this);
}

void CActionToSysBar::registerBackFun(int handler)
{
    m_function.reset(handler);
    m_withoutFunction = handler < 0 ? closeOnBack : backIsOff;
}

void CActionToSysBar::unregisterBackFun()
{
    // When the key is off, it stays off. Only after a registered function does the object go back
    // to answering by itself.
    if (getScriptFunid() == backIsOff)
        return;
    m_function.reset();
    m_withoutFunction = closeOnBack;
}

void CActionToSysBar::disableScriptFun()
{
    m_function.reset();
    m_withoutFunction = backIsOff;
}
