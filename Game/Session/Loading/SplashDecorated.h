#pragma once

#include "Engine/Base/Object.h"
#include "Game/Session/Loading/SplashAble.h"

/// The base of layers that can carry a splash.
class SplashDecorated : public SplashDelegate
{
public:
    /// Takes the place of the one before. Null only takes that away.
    virtual void setSplash(SplashAble* splash);

protected:
    engine::Weak<SplashAble> m_splash;
};
