#pragma once

#include "Game/Common/BackKey/CPanel.h"

namespace engine
{
class CallFunction;
}

/// A panel that closes itself after a delay or at a tap beside its content.
class CAutoRemovePanel : public Zentik::CPanel
{
public:
    static CAutoRemovePanel* create();
    CAutoRemovePanel();
    ~CAutoRemovePanel() override;
    bool init() override;

    /// Called when the panel leaves the stage.
    void setCloseCallback(engine::CallFunction* callback);
    virtual bool isTouchInEmptyArea(engine::Touch* touch);
    virtual float getDelaySeconds() const { return m_delaySeconds; }
    virtual void setDelaySeconds(float seconds) { m_delaySeconds = seconds; }

    void willShow() override;
    void willClose(float = 0) override;
    void afterShow() override;
    void close() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    engine::Ref<engine::CallFunction> m_closeCallback;
    bool m_isMoved = false; ///< the finger, since it came down
    bool m_isShown = false;
    float m_delaySeconds = 3;
};
