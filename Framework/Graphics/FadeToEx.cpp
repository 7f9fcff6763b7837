/*
 * Each update blends from the opacity read at the start towards the end opacity and passes the
 * result on to the whole subtree of the target.
 */
#include "Framework/Graphics/FadeToEx.h"

#include "Engine/Scene/ColorNode.h"
#include "Framework/Graphics/CGraphicsUtil.h"

using namespace engine;

FadeToEx* FadeToEx::create(float duration, unsigned char opacity)
{
    return make<FadeToEx>(duration, opacity);
}

bool FadeToEx::init(float duration, unsigned char opacity)
{
    m_endOpacity = opacity;
    return initWithDuration(duration);
}

Object* FadeToEx::copyWithZone(void*)
{
    auto* const copy = new FadeToEx;
    copy->init(getDuration(), m_endOpacity);
    return copy;
}

void FadeToEx::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    // A target without ColorProtocol keeps the start opacity set beforehand, 0 by default.
    if (const auto* const colored = dynamic_cast<ColorProtocol*>(target))
        m_startOpacity = colored->getOpacity();
}

void FadeToEx::update(float t)
{
    // The difference is an int, so fading down can't wrap: from 200 to 100 at t = 0.25 gives -100
    // * 0.25 + 200 = 175.
    const float opacity = static_cast<float>(m_endOpacity - m_startOpacity) * t + m_startOpacity;
    // Some curves go beyond both ends.
    const auto whole = static_cast<unsigned char>(std::clamp(opacity, 0.0f, 255.0f));
    Zentik::CGraphicsUtil::setRecursiveOpacity(getTarget(), whole);
}
