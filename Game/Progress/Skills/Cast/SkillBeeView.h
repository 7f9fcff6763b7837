#pragma once

#include "Game/Progress/Skills/Cast/SkillViewBase.h"

/// Lets the player tap a beehive and shows the honey that it gives.
class SkillBeeView : public SkillViewBase
{
public:
    static SkillBeeView* create(SkillId id, AreaBase* hive, SkillControllerBase* controller);

    using SkillViewBase::init;
    bool init(SkillId id, AreaBase* hive, SkillControllerBase* controller);
    virtual void runHoneyAnim();
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void onSkillEffectStatus(SkillEffectBase* effect, SkillEffectStatus status) override;

    void setHoneyCount(int count) { m_honeyCount = count; }
    void popHoney();

private:
    bool isOnHive(engine::Touch* touch) const;

    int m_honeyCount = 0; ///< jars that fly to the barn
};
