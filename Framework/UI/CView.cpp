#include "Framework/UI/CView.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Library/Profiling/CObjectTracker.h"
#include "Library/Profiling/CProfiler.h"

namespace Zentik
{
namespace
{
/// Numbers that subclasses set.
enum AnimationKind
{
    Grow = 0,
    Drop = 1,
    Fade = 2,
    FadeAndCloseLater = 3
};

constexpr float growSeconds = 0.4f;
constexpr float dropSeconds = 0.2f;
constexpr float settleSeconds = 0.1f;
constexpr float fadeSeconds = 0.3f;

engine::IntervalAction* scale(float to, engine::Curve curve)
{
    return engine::Ease::create(engine::ScaleTo::create(growSeconds, to), curve);
}

engine::IntervalAction* fly(const engine::Point& to, engine::Curve curve)
{
    return engine::Ease::create(engine::MoveTo::create(growSeconds, to), curve);
}
}

CView::CView()
{
    getEngine()->getProfiler()->getObjectTracker()->registerAllocation(this, "CView", sizeof(CView), nullptr, __FILE__,
                                                                       __LINE__);
}

CView::~CView()
{
    getEngine()->getProfiler()->getObjectTracker()->registerDeallocation(this);
}

void CView::setPanel(engine::Node* panel)
{
    m_panel = panel;
}

void CView::setMask(MaskLayer* mask)
{
    m_mask = mask;
}

void CView::addMask()
{
    if (m_mask)
        return;
    m_mask = MaskLayer::create();
    addChild(m_mask, -1);
}

void CView::willShow()
{
    if (!m_panel)
        return;
    const engine::Size size = getContentSize();
    const engine::Point centre(size.width / 2, size.height / 2);
    m_panel->setIgnoreAnchor(false);
    m_panel->setPosition(centre);
    switch (m_animationKind)
    {
    case Grow:
        appearFromPos();
        m_panel->setScale(0);
        m_panel->runAction(engine::Sequence::create(
            {scale(1, engine::Curve::BackOut), engine::CallFunction::create({this, &CView::afterShow})}));
        break;
    case Drop:
        m_panel->setPosition({centre.x, size.height * 2});
        m_panel->runAction(engine::Sequence::create({engine::MoveTo::create(dropSeconds, centre - engine::Point(0, 10)),
                                                     engine::MoveTo::create(settleSeconds, centre)}));
        break;
    case Fade:
    case FadeAndCloseLater:
        m_panel->setScale(0.9f);
        m_panel->runAction(engine::ScaleTo::create(fadeSeconds, 1));
        CGraphicsUtil::RecursiveFadeIn(m_panel, fadeSeconds);
        break;
    default:
        break;
    }
}

void CView::willClose(float)
{
    if (!getParent())
        return;
    if (m_mask)
        m_mask->willClose();
    m_isClosing = true;
    if (!m_panel)
        return close();

    const engine::Size size = getContentSize();
    const auto closing = [this] { return engine::CallFunction::create({this, &CView::close}); };
    switch (m_animationKind)
    {
    case Grow:
        disappearFromPos();
        m_panel->runAction(engine::Sequence::create({scale(0, engine::Curve::BackIn), closing()}));
        break;
    case Drop:
        m_panel->runAction(engine::Sequence::create(
            {engine::MoveTo::create(dropSeconds, {size.width / 2, size.height * 2}), closing()}));
        break;
    case Fade:
        close();
        break;
    case FadeAndCloseLater:
        scheduleOnce({this, &CView::delayClose}, 0);
        break;
    default:
        break;
    }
}

void CView::delayClose(float)
{
    close();
}

void CView::close()
{
    if (m_closeHandler.getId() > 0)
        m_closeHandler.call();
    else
        removeFromParent();
}

void CView::onMenuItemClose(engine::Object*)
{
    if (m_isShown && !m_isClosing)
        willClose(0);
}

void CView::afterShow()
{
    m_isShown = true;
}

void CView::setAppearPos(const engine::Point& world)
{
    m_appearPoint = world;
    m_appearsFromPoint = true;
}

void CView::setAppearFromPos(bool on)
{
    m_appearsFromPoint = on;
}

void CView::appearFromPos()
{
    if (!m_appearsFromPoint || !m_panel)
        return;
    const engine::Point target = m_panel->getPosition();
    m_panel->setPosition(convertToNodeSpace(m_appearPoint));
    m_panel->runAction(fly(target, engine::Curve::BackOut));
}

void CView::disappearFromPos()
{
    if (m_appearsFromPoint && m_panel)
        m_panel->runAction(fly(convertToNodeSpace(m_appearPoint), engine::Curve::BackIn));
}

void CView::loadTextureSheet(const char* sheet, const char* directory)
{
    getEngine()->getTextureManager()->loadTextureSheet(sheet, directory);
}

void CView::unloadTextureSheet(const char* sheet, const char* directory)
{
    getEngine()->getTextureManager()->unloadTextureSheet(sheet, directory);
}

void CView::unloadTexture(const char* name, const char* directory)
{
    getEngine()->getTextureManager()->unloadTexture(name, directory);
}
}
