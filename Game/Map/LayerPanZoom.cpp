/*
 * Sits between callers and the base Layer: scale, position, hiding, children and enter or exit go
 * on to the base with their arguments unchanged. The touch handlers and the scrolling steps do not
 * call the base. Queries answer with zero, null or a value-initialised object after the
 * NOT_BUILT_YET marker.
 */
#include "Game/Map/LayerPanZoom.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

LayerPanZoom* LayerPanZoom::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

LayerPanZoom::LayerPanZoom()
{
    NOT_BUILT_YET;
}

LayerPanZoom::~LayerPanZoom() = default;

// Succeeds or fails exactly as the base does.
bool LayerPanZoom::init()
{
    NOT_BUILT_YET;
    return Layer::init();
}

void LayerPanZoom::setMaxScale(float)
{
    NOT_BUILT_YET;
}

void LayerPanZoom::setMinScale(float)
{
    NOT_BUILT_YET;
}

float LayerPanZoom::stardardScale(float) const
{
    NOT_BUILT_YET;
    return 0;
}

// A caller that divides by this scale must allow for zero.
float LayerPanZoom::minPossibleScale()
{
    NOT_BUILT_YET;
    return 0;
}

void LayerPanZoom::setPanBoundsRect(const engine::Rect&)
{
    NOT_BUILT_YET;
}

void LayerPanZoom::clearTouchs()
{
    NOT_BUILT_YET;
}

// The braces value-initialise the transform, so its content comes from the defaults of the type
// itself.
engine::AffineTransform LayerPanZoom::getTransformToWorld()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point LayerPanZoom::standardEndPos(const engine::Point&, float)
{
    NOT_BUILT_YET;
    return {};
}

engine::Rect LayerPanZoom::getPanZoomBoundingBox()
{
    NOT_BUILT_YET;
    return {};
}

void LayerPanZoom::updateInset()
{
    NOT_BUILT_YET;
}

engine::Point LayerPanZoom::maxContainerOffset()
{
    NOT_BUILT_YET;
    return {};
}

// Built the same way as the result of maxContainerOffset(), so the two limits are equal and the
// range between them is a single point.
engine::Point LayerPanZoom::minContainerOffset()
{
    NOT_BUILT_YET;
    return {};
}

float LayerPanZoom::topEdgeDistance()
{
    NOT_BUILT_YET;
    return 0;
}

float LayerPanZoom::bottomEdgeDistance()
{
    NOT_BUILT_YET;
    return 0;
}

float LayerPanZoom::leftEdgeDistance()
{
    NOT_BUILT_YET;
    return 0;
}

float LayerPanZoom::rightEdgeDistance()
{
    NOT_BUILT_YET;
    return 0;
}

int LayerPanZoom::frameEdgeWithPoint(const engine::Point&)
{
    NOT_BUILT_YET;
    return 0;
}

float LayerPanZoom::horSpeedWithPosition(const engine::Point&)
{
    NOT_BUILT_YET;
    return 0;
}

float LayerPanZoom::vertSpeedWithPosition(const engine::Point&)
{
    NOT_BUILT_YET;
    return 0;
}

// Null has to be told apart from an empty array before anyone walks the list.
engine::Array* LayerPanZoom::gettouches() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void LayerPanZoom::settouches(engine::Array*)
{
    NOT_BUILT_YET;
}

void LayerPanZoom::setScale(float scale)
{
    NOT_BUILT_YET;
    // The base must be named here, since a plain call would enter this override again and never
    // end. The same holds for the other forwarding methods below.
    Layer::setScale(scale);
}

void LayerPanZoom::setScaleX(float scale)
{
    NOT_BUILT_YET;
    Layer::setScaleX(scale);
}

void LayerPanZoom::setScaleY(float scale)
{
    NOT_BUILT_YET;
    Layer::setScaleY(scale);
}

void LayerPanZoom::setPosition(const engine::Point& position)
{
    NOT_BUILT_YET;
    Layer::setPosition(position);
}

void LayerPanZoom::setHide(bool hide)
{
    NOT_BUILT_YET;
    Layer::setHide(hide);
}

// Leaves the choice of z and tag to the base overload. One addChild declared in a class hides the
// base's others, so each of the three forms forwards to its own match.
void LayerPanZoom::addChild(engine::Node* child)
{
    NOT_BUILT_YET;
    Layer::addChild(child);
}

void LayerPanZoom::addChild(engine::Node* child, int z)
{
    NOT_BUILT_YET;
    Layer::addChild(child, z);
}

void LayerPanZoom::addChild(engine::Node* child, int z, int tag)
{
    NOT_BUILT_YET;
    Layer::addChild(child, z, tag);
}

void LayerPanZoom::notifyNodeObserver()
{
    NOT_BUILT_YET;
}

void LayerPanZoom::onEnter()
{
    NOT_BUILT_YET;
    Layer::onEnter();
}

// Paired with onEnter(): both must reach the base, or it would not learn that the layer entered or
// left.
void LayerPanZoom::onExit()
{
    NOT_BUILT_YET;
    Layer::onExit();
}

void LayerPanZoom::touchesBegan(engine::Set*, engine::Event*)
{
    NOT_BUILT_YET;
}

void LayerPanZoom::touchesMoved(engine::Set*, engine::Event*)
{
    NOT_BUILT_YET;
}

void LayerPanZoom::touchesEnded(engine::Set*, engine::Event*)
{
    NOT_BUILT_YET;
}

void LayerPanZoom::touchesCancelled(engine::Set*, engine::Event*)
{
    NOT_BUILT_YET;
}

void LayerPanZoom::recoverPositionAndScale()
{
    NOT_BUILT_YET;
}

void LayerPanZoom::recoverEnded()
{
    NOT_BUILT_YET;
}

void LayerPanZoom::deaccelerateScrolling(float)
{
    NOT_BUILT_YET;
}

void LayerPanZoom::updateTransformToWorld()
{
    NOT_BUILT_YET;
}
