#pragma once

#include "Game/Farm/Map/MapPosition.h"
#include "Game/Progress/Skills/Cast/AimSpot.h"
#include "Game/Progress/Skills/Cast/SkillViewBase.h"

#include <vector>

/// Outlines the crops and trees in reach and lets them grow.
class SkillRipeningView : public SkillViewBase
{
public:
    /// Null when the skill's level lets nothing grow.
    static SkillRipeningView* create(AreaBase* target, SkillControllerBase* controller);
    ~SkillRipeningView() override;

    using SkillViewBase::init;
    bool init(SkillId id, AreaBase* target, SkillControllerBase* controller);
    void onEnter() override;
    virtual void runAnim() {}
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override { ccTouchEnded(touch, event); }

protected:
    /// Selects anew what lies around the middle of the screen.
    void onSpotMoved();
    void runGasEffect(float);
    void stopGasEffect();
    void fire(float);
    void grow();

private:
    void selectAt(int x, int y);
    void clearSelection();
    void cancelStart();

    AimSpot m_aim;
    MapPosition m_spotTile{0, 0};
    std::vector<engine::Ref<AreaBase>> m_selected;
    engine::Point m_touchStart;
    bool m_gasRuns = false;
    float m_cropShare = 0; ///< of the growth time that the gas saves
    float m_treeShare = 0;
    int m_radius = 0; ///< in steps of four tiles
};
