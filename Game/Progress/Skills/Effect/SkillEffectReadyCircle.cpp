/*
 * Shows four rings that grow, fade and start over without end, each a little behind the one
 * before. init creates them all invisible in one container, starts the first and schedules
 * runNextCircle for the others, which stops its own timer after the last.
 */
#include "Game/Progress/Skills/Effect/SkillEffectReadyCircle.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Progress/Skills/Effect/SkillSheets.h"
#include "Game/Session/Application/GameApplication.h"

using engine::FadeIn;
using engine::FadeOut;
using engine::Parallel;
using engine::ScaleTo;
using engine::Sprite;

namespace
{
constexpr int ringCount = 4;
constexpr int firstRingTag = 20151218;
// Adds the ring, weighted by its alpha, to what lies behind it, so overlapping rings brighten and
// a fade still works.
constexpr engine::BlendFunc additive{0x0302, 1}; ///< source alpha, one
}

SkillEffectReadyCircle* SkillEffectReadyCircle::create(engine::Node* target)
{
    return engine::make<SkillEffectReadyCircle>(target);
}

bool SkillEffectReadyCircle::init(engine::Node* target)
{
    constexpr float pause = 0.5f;
    if (!target || !Node::init())
        return false;
    const std::string picture = findSkillFile("skillResources/circle.png");
    m_container = Node::create();
    for (int i = 0; i < ringCount; ++i)
    {
        Sprite* const ring = getApp()->getTextureManager()->spriteWithFileNameSafe(picture.c_str());
        ring->setOpacity(0);
        ring->setScale(0);
        ring->setBlendFunc(additive);
        m_container->addChild(ring, 0, firstRingTag + i);
    }
    m_container->setAnchorPoint({0.5f, 0.5f});
    addChild(m_container);
    setTag(SkillEffectTagReadyCircle);
    // The first ring starts at once and the others at 0.5, 1 and 1.5 seconds.
    runNextCircle(0);
    schedule({this, &SkillEffectReadyCircle::runNextCircle}, pause);
    return true;
}

void SkillEffectReadyCircle::setCircleScale(float scale)
{
    m_container->setScale(scale);
}

void SkillEffectReadyCircle::runNextCircle(float)
{
    runCircleAction(m_container->childByTag(firstRingTag + m_pulsing));
    // m_pulsing is the index of the next ring to start. At 4 the timer has to stop, since no child
    // has the tag after the last one.
    if (++m_pulsing == ringCount)
        unschedule({this, &SkillEffectReadyCircle::runNextCircle});
}

void SkillEffectReadyCircle::runCircleAction(engine::Node* ring)
{
    constexpr float fading = 0.4f;
    // One round takes three seconds: grow to 0.8 while fading in, grow to 1.2 while fading out,
    // then shrink to nothing unseen, ready for the next round.
    ring->runAction(engine::RepeatForever::create(engine::Sequence::create(
        {Parallel::create({ScaleTo::create(1, 0.8f), FadeIn::create(fading)}),
         Parallel::create({ScaleTo::create(1, 1.2f), FadeOut::create(fading)}), ScaleTo::create(1, 0)})));
}
