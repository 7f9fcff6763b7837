#pragma once

#include "Game/Players/SendGifts/CSendGiftTipsLayer.h"
#include "Game/UI/Scroll/CPageScrollView.h"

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
    /// Only once the last slide has been seen.
    bool canRespondToBackBtnNow() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void pageViewFlipOver(CPageScrollView* view) override;

protected:
    bool loadPanel() override;
    bool initScrollView() override;
    bool initTitle() override;

private:
    struct Slide
    {
        engine::Ref<engine::Node> root;
        engine::Ref<engine::AnimationManager> animations;
    };
    bool addSlide();
    /// Each slide has a sequence that is named after its page.
    void playCurrentSlide();

    std::vector<Slide> m_slides;
    bool m_isInQueue = false;
};
