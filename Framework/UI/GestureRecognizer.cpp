#include "Framework/UI/GestureRecognizer.h"

#include "Engine/Base/Set.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Input/Touches.h"
#include "Engine/Scene/Director.h"

using namespace engine;

bool defaultTouchFunc(Node* node, const Point& world)
{
    return node && Rect({}, node->getContentSize()).contains(node->convertToNodeSpace(world));
}

bool boundingBoxTouchFunc(Node* node, const Point& world)
{
    if (!node)
        return false;
    Rect box = node->getBoundingBox();
    box.origin -= node->getPosition();
    return box.contains(node->convertToNodeSpaceAR(world));
}

GestureRecognizer::GestureRecognizer()
{
    setTouchEnabled(true);
}

void GestureRecognizer::registerWithTouchDispatcher()
{
    startTouches(this, false);
}

void GestureRecognizer::onExit()
{
    reset();
    Layer::onExit();
}

void GestureRecognizer::gestureRecognized(Object* result)
{
    if (!m_isRecognizing)
        return;
    m_callback(result);
    m_scriptHandler.call({result});
}

bool GestureRecognizer::isPositionBetweenBounds(const Point& world) const
{
    return m_touchFunc && m_touchFunc(getParent(), world);
}

float GestureRecognizer::distanceBetweenPoints(const Point& one, const Point& other)
{
    return one.distance(other);
}

Set* GestureRecognizer::createSetWithTouch(Touch* touch)
{
    Set* const set = Set::create();
    set->add(touch);
    return set;
}

void GestureRecognizer::stopTouchesPropagation(Set* touches, Event* event)
{
    Director::instance()->getTouchDispatcher()->touchesCancelled(touches, event, this);
}

void GestureRecognizer::takeTouch(Touch* touch, Event* event)
{
    if (getCancelsTouchesInView())
        stopTouchesPropagation(createSetWithTouch(touch), event);
}
