#pragma once

#include "Engine/Input/KeypadDelegate.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scene/Node.h"

namespace engine
{
enum class TouchMode
{
    AllAtOnce,
    OneByOne
};

/// A node as large as the window that can take touches while it is on stage.
class Layer : public Node, public TouchDelegate, public KeypadDelegate
{
public:
    static Layer* create();

    Layer();
    ~Layer() override;
    bool init() override;
    void onEnter() override;
    void onExit() override;

    virtual bool isTouchEnabled() const { return m_touchEnabled; }
    virtual void setTouchEnabled(bool enabled);
    int getTouchPriority() const { return m_touchPriority; }
    virtual void setTouchPriority(int priority);
    TouchMode getTouchMode() const { return m_touchMode; }
    void setTouchMode(TouchMode mode);
    /// Called when touch is on and the layer comes on stage. One by one, a layer swallows what it claims.
    virtual void registerWithTouchDispatcher();

    /// Claims every touch, so a layer that takes them one by one is modal as it is.
    bool ccTouchBegan(Touch* touch, Event* event) override;

    /// Kept for layouts that set it; it has no effect.
    void setAccelerometerEnabled(bool) {}

private:
    void registerAgain();

    int m_touchPriority = 0;
    TouchMode m_touchMode = TouchMode::AllAtOnce;
    bool m_touchEnabled = false;
};
}
