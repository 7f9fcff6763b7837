/*
 * Plays a looping shine from a layout file behind a product on a machine's tray. Becoming visible
 * starts the sequence, and its end starts it again as long as the node is still visible. The
 * animation manager calls back into this node, so the link is set on entering and cut on leaving.
 */
#include "Game/Objects/Machines/MachineOutputEffect.h"

#include "Framework/UI/CLayoutManager.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
constexpr const char* shine = "Fx";

bool isMirrored(const engine::Node* ancestor)
{
    bool mirrored = false;
    for (; ancestor; ancestor = ancestor->getParent())
        mirrored ^= ancestor->getScaleX() < 0;
    return mirrored;
}
}

MachineOutputEffect* MachineOutputEffect::create()
{
    auto* const effect = new MachineOutputEffect;
    const bool isReady = effect->initWithFile("OutputEffect.ccbi");
    effect->setVisible(false);
    effect->setAnchorPoint({0.5f, 0.5f});
    return engine::autoreleased(effect, isReady);
}

bool MachineOutputEffect::initWithFile(const char* file)
{
    engine::AnimationManager* animations = nullptr;
    Node* const layout = getApp()->getLayoutManager()->loadCCBILayoutFromCache(file, this, &animations);
    if (!layout || !animations)
        return false;
    m_animations = animations;
    m_animations->setDelegate(this);
    const engine::Size& size = layout->getContentSize();
    setContentSize(size);
    layout->setPosition(size.width / 2, size.height / 2);
    addChild(layout);
    return true;
}

void MachineOutputEffect::addjustScale(const engine::Size&)
{
    // Goes through the override below, which looks at the ancestors' present mirroring. A later
    // flip of the machine takes effect with the next call.
    setScaleX(1);
    setScaleY(1);
}

void MachineOutputEffect::setScaleX(float scale)
{
    Node::setScaleX(isMirrored(getParent()) ? -scale : scale);
}

void MachineOutputEffect::setVisible(bool visible)
{
    // The tray sets visibility on each redraw; without the second test the shine would jump back
    // to its start.
    if (visible && !isVisible())
        m_animations->runAnimationsForSequenceNamed(shine);
    Node::setVisible(visible);
}

void MachineOutputEffect::onEnter()
{
    Node::onEnter();
    m_animations->setDelegate(this);
}

void MachineOutputEffect::onExit()
{
    m_animations->setDelegate(nullptr);
    Node::onExit();
}

void MachineOutputEffect::completedAnimationSequenceNamed(const char*)
{
    if (isVisible())
        m_animations->runAnimationsForSequenceNamed(shine);
}
