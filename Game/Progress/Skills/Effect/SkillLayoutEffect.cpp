/*
 * Loads a layout into an effect, gives the effect the same size, and listens to the layout's
 * animations until the effect leaves the scene.
 */
#include "Game/Progress/Skills/Effect/SkillLayoutEffect.h"

#include "Framework/UI/CLayoutManager.h"
#include "Game/Session/Application/GameApplication.h"

bool SkillLayoutEffect::load(const char* file, const engine::Point& anchor)
{
    engine::AnimationManager* animations = nullptr;
    engine::Node* const layout = getApp()->getLayoutManager()->loadCCBILayout(file, this, &animations);
    if (!layout || !animations)
        return false;
    m_animationManager = animations;
    animations->setDelegate(this);
    const engine::Size size = layout->getContentSize();
    layout->setIgnoreAnchor(false);
    layout->setAnchorPoint(anchor);
    // The given anchor of the layout lands on the middle of the effect: a layout of 100 by 60 is
    // placed at 50, 30.
    layout->setPosition(size.width / 2, size.height / 2);
    setContentSize(size);
    setAnchorPoint({0.5f, 0.5f});
    addChild(layout);
    return true;
}

void SkillLayoutEffect::onExit()
{
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
    SkillEffectBase::onExit();
}
