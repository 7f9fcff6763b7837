#pragma once

#include "Game/Skill/Effect/SkillEffectBase.h"

/// The tree zapper's machine, its beam and its shot.
class SkillEffectLaser : public SkillEffectBase
{
public:
    static SkillEffectLaser* create(SkillEffectDelegate* delegate, engine::Node* tree);

    bool init() override;
    void onExit() override;
    void refresh() override;
    void completedAnimationSequenceNamed(const char* name) override;

    /// Charges and then fires. The delegate hears of the shot and of its end.
    void startPlay(engine::Node* tree);
    void stopPlay();

protected:
    void skillStart();
    void skillFinish();
};
