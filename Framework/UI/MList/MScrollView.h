#pragma once

#include "Engine/Scroll/ScrollView.h"

/// The scroll view of a list. It follows one finger and tells whether that scrolls or taps.
class MScrollView : public engine::ScrollView
{
public:
    static MScrollView* create(int priority, bool swallow);
    using engine::ScrollView::init;
    virtual bool init(int priority, bool swallow);

    /// How many points separate a scroll from a tap.
    void setJudgeMovedBaseValue(float distance) { m_judgeBase = distance; }
    /// A disabled view takes no new touch.
    void setEnabled(bool enabled);
    bool getEnabled() const { return m_isEnabled; }
    void setTouchEnabled(bool enabled) override;
    void onExit() override;

    // Of this touch, or of the last one.

    /// The content lies elsewhere than when the touch began.
    virtual bool isContentMoved() const;
    /// The content has gone some way, even if it came back.
    bool isContentTouchMoved() const;
    bool isMoveEventCaused() const { return m_hasMoveEvent; }
    /// The touch began in the view. True for a view that takes none.
    virtual bool isTouchInView();

    /// How far the content bounces.
    engine::Point getBounceMaxOffset() const;
    engine::Point getBounceMinOffset() const;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    engine::Point m_beginPosition; ///< of the container
    engine::Point m_lastPosition;  ///< likewise
    float m_movedLength = 0;
    float m_judgeBase = 15;
    bool m_isTouchInView = false;
    bool m_isTouchActive = false;
    bool m_isEnabled = true;
    bool m_hasMoveEvent = false;
};
