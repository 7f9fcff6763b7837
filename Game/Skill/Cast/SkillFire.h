#pragma once

#include "Game/Skill/Cast/SkillViewBase.h"

/// Aims the tree zapper, fires it and pays out the tree's goods.
class SkillFire : public SkillViewBase
{
public:
    static SkillFire* create(AreaBase* target, SkillControllerBase* controller);

    SkillFire();
    ~SkillFire() override;

    using SkillViewBase::init;
    bool init(SkillId id, AreaBase* target, SkillControllerBase* controller);
    void playEffect(SkillEffectBase* effect, float) override;
    void onSkillEffectStatus(SkillEffectBase* effect, SkillEffectStatus status) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    /// True for a ripe tree that can be zapped and wasn't the target yet.
    bool setTouchedAreaBase(AreaBase* object);
    void runLaserEffect(float = 0);
    void stopLaserEffect();
    void showHoldTip();
    void removeHoldTip();

    void runProduceCollects();
    void doCollect();
    void runCoinAnim(int coins);
    void runSeedCollectAnim();
    void removeTreeAnim();
    void removeTargetFromMap();
    void showRewardDetailPanel();
    void removeRewardDetailPanel();
    void showNotEnoughRareSeedAlert(engine::Object* sender);
};
