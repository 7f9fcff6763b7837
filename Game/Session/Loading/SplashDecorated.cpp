/*
 * Swaps the carried splash: the old one leaves its parent before the new one is announced.
 */
#include "Game/Session/Loading/SplashDecorated.h"

void SplashDecorated::setSplash(SplashAble* splash)
{
    if (m_splash)
        m_splash->removeFromParent();
    m_splash = splash;
    if (!splash)
        return;
    splash->setDelegate(this);
    onSplashReady(splash);
}
