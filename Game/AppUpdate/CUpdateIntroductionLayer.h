/*
 * Declares a gift tips layer that also acts as the delegate of a page view, so one object both
 * owns the slides and hears about scrolling and page turns. It can run on its own or under the
 * popup queue, with m_isInQueue to tell the two apart.
 */
#pragma once

#include "Game/UI/Scroll/CPageScrollView.h"
#include "Game/sendGiftLayers/CSendGiftTipsLayer.h"

#include <vector>

/// Slides that show what is new after an update.
class CUpdateIntroductionLayer : public CSendGiftTipsLayer, public CPageViewDelegate
{
public:
    /// Null without slides.
    static CUpdateIntroductionLayer* create();
    ~CUpdateIntroductionLayer() override;
    bool init() override;

    /// The popup queue shows and removes it.
    void setShowInQueue(bool inQueue);

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool canRespondToBackBtnNow() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void pageViewFlipOver(CPageScrollView* view) override;

protected:
    // Overrides of virtual methods, so base class code that calls these three steps gets the
    // versions of this layer.
    bool loadPanel() override;
    bool initScrollView() override;
    bool initTitle() override;

    std::vector<engine::Ref<engine::Node>> m_slides;
    std::vector<engine::Ref<engine::AnimationManager>> m_slideAnimations;
    // False for a new layer, which therefore counts as shown outside the queue.
    bool m_isInQueue = false;
};
