#pragma once

#include "Engine/Scene/Layer.h"

class SplashAble;

/// What carries a splash.
class SplashDelegate
{
public:
    virtual ~SplashDelegate() = default;

    /// The splash has gone.
    virtual void onSplashDismiss() = 0;
    /// A splash is there, to be added above everything.
    virtual void onSplashReady(SplashAble* splash) = 0;
};

/// The base of full-screen layers that show once over a host.
class SplashAble : public engine::Layer
{
public:
    explicit SplashAble(SplashDelegate* delegate) : m_delegate(delegate) {}

    virtual void setDelegate(SplashDelegate* delegate) { m_delegate = delegate; }
    virtual void show() = 0;

protected:
    engine::Weak<SplashDelegate> m_delegate;
};
