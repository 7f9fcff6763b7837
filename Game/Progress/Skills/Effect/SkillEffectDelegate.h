#pragma once

class SkillEffectBase;

/// Whether a skill effect has started acting or has finished.
enum SkillEffectStatus : int
{
    SkillEffectStatusStarted = 1,
    SkillEffectStatusFinished = 2
};

/// Node tags by which a skill view finds its effects.
enum SkillEffectTag : int
{
    SkillEffectTagReadyCircle = 2015120801,
    SkillEffectTagBeeFly = 2015120805,
    SkillEffectTagLaser = 2015120807,
    SkillEffectTagPostEffect = 2015120809
};

/// Is told when a skill effect starts acting and when it ends.
class SkillEffectDelegate
{
public:
    virtual void onSkillEffectStatus(SkillEffectBase* effect, SkillEffectStatus status) = 0;

protected:
    ~SkillEffectDelegate() = default;
};
