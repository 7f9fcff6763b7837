#pragma once

#include "Game/Progress/Skills/Cast/SkillViewBase.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <deque>

/// Tool that the player drags to spread frugal powder over plots.
class SkillPowder : public SkillViewBase, public QMAlertWindowDelegate
{
public:
    static SkillPowder* create(AreaBase* plot, SkillControllerBase* controller);
    /// A plot without powder.
    static bool takesPowder(const AreaBase* object);

    using SkillViewBase::init;
    bool init(SkillId id, AreaBase* plot, SkillControllerBase* controller);
    void onExit() override;
    virtual void runMainAnim() {}
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

protected:
    void setToolPosition(AreaBase* object);
    /// Powders the plots between the last touch and this one.
    void setSoilStatusAccordingTouch(engine::Touch* touch);
    /// One plot a frame.
    void updateSlidePowder(float);
    void loadAndRunApplyPowderAnimation(AreaBase* plot);
    void requestUseProwderToObj(AreaBase* plot);

private:
    std::vector<AreaBase*> findObjects(const engine::Point& from, const engine::Point& to) const;
    /// Pays for the plot. False, and an alert, without enough essence.
    bool queuePlot(AreaBase* plot);
    void powderNext();

    engine::Point m_lastTouch;
    engine::Weak<QMAlertWindow> m_essenceAlert;
    engine::Weak<AreaBase> m_plot; ///< on which the tool stands
    engine::Weak<engine::Node> m_tool;
    std::deque<engine::Ref<AreaBase>> m_queue; ///< paid for
    bool m_dragging = false;
};
