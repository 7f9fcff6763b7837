/*
 * Defines the drawing and effect calls of AreaBase. visit() and isOutOfBounds() end in the Node
 * versions, so traversal and the bounds answer come from the base class. The effect setters run
 * just the NOT_BUILT_YET marker and record nothing that another method here reads.
 */
#include "Game/MapObject/AreaBase.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

void AreaBase::draw()
{
    NOT_BUILT_YET;
}

void AreaBase::visit()
{
    NOT_BUILT_YET;
    // Calls the base version by name; a plain visit() would recurse into this override.
    Node::visit();
}

bool AreaBase::isOutOfBounds()
{
    NOT_BUILT_YET;
    // The answer is Node's own, passed back unchanged, in contrast to the constant in
    // childrenInsideContent().
    return Node::isOutOfBounds();
}

bool AreaBase::childrenInsideContent()
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::notifyNodeObserver()
{
    NOT_BUILT_YET;
}

engine::AffineTransform AreaBase::getTransformToGameMap()
{
    NOT_BUILT_YET;
    // Empty braces value-initialise the transform. Do not count on an identity transform unless
    // the type's own defaults provide one.
    return {};
}

// A pointer to const Point carries no length, so the array's extent cannot be learned from it. The
// two Ex variants take the same parameters, so calling the wrong one still compiles.
void AreaBase::fillPoly(const engine::Point*, int, const engine::Color4F&)
{
    NOT_BUILT_YET;
}

void AreaBase::fillPolyEx(const engine::Point*, int, const engine::Color4F&)
{
    NOT_BUILT_YET;
}

void AreaBase::fillPolyEx2(const engine::Point*, int, const engine::Color4F&)
{
    NOT_BUILT_YET;
}

void AreaBase::setOpacity(unsigned char)
{
    NOT_BUILT_YET;
}

void AreaBase::blink(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::setLaserEffect(bool, bool)
{
    NOT_BUILT_YET;
}

void AreaBase::setObjectHighlight(bool, bool)
{
    NOT_BUILT_YET;
}

// Does not forward to the two-argument overload, so behaviour added there does not reach callers
// of this one.
void AreaBase::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::setObjectHightLightAndOverLapped(bool, bool, bool)
{
    NOT_BUILT_YET;
}

void AreaBase::addSelectBox(const engine::Color3B&, int)
{
    NOT_BUILT_YET;
}

void AreaBase::removeSelectBox()
{
    NOT_BUILT_YET;
}

void AreaBase::setFlatMode(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::setDrawMapIDShader(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::updateSnowTexture()
{
    NOT_BUILT_YET;
}

void AreaBase::showSnowTexture()
{
    NOT_BUILT_YET;
}

void AreaBase::hideSnowTexture()
{
    NOT_BUILT_YET;
}

void AreaBase::removeSnowTexture()
{
    NOT_BUILT_YET;
}

void AreaBase::addActiveParticleEffect()
{
    NOT_BUILT_YET;
}

void AreaBase::removeActiveParticleEffect()
{
    NOT_BUILT_YET;
}

void AreaBase::drawBlink()
{
    NOT_BUILT_YET;
}

void AreaBase::drawOverLapped()
{
    NOT_BUILT_YET;
}

void AreaBase::drawMapID()
{
    NOT_BUILT_YET;
}

void AreaBase::innerBlink(bool)
{
    NOT_BUILT_YET;
}
