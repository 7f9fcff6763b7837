#pragma once

#include "Game/Progress/Skills/Effect/SkillEffectBase.h"

namespace engine
{
class Sprite;
}
class AreaBase;

/// The tree zapper's machine, its beam and its shot.
class SkillEffectLaser : public SkillEffectBase
{
public:
    static SkillEffectLaser* create(SkillEffectDelegate* delegate);

    using SkillEffectBase::init;
    bool init(SkillEffectDelegate* delegate);
    void onExit() override;
    void refresh() override;
    void completedAnimationSequenceNamed(const char* name) override;

    /// Charges and then fires. The delegate hears of the shot and of its end.
    void startPlay(AreaBase* tree);
    void stopPlay();

protected:
    void skillStart();
    void skillFinish();

private:
    void addZapper();
    /// In the middle of the screen, not to be seen yet.
    engine::Sprite* addLight(const char* picture, const engine::Point& anchor);
    void removeLights();
    void playZapper(const char* sequence, bool glowing);

    float m_time = 0; ///< grows with each frame
    bool m_charging = false;
    engine::Weak<engine::Sprite> m_beam;
    engine::Weak<engine::Sprite> m_spot;
    engine::Weak<AreaBase> m_tree;
    engine::Weak<engine::Node> m_zapper;
};
