/*
 * Answers the action calls of MoveCurve: creation, point entry, copying, start and per-step
 * update. The creation and copy methods return null and initWithDuration returns false, and update
 * moves no node.
 */
#include "Game/Animation/MoveCurve.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Animation/BezierCurve.h"

MoveCurve* MoveCurve::create(float, const std::vector<engine::Point>&)
{
    NOT_BUILT_YET;
    return nullptr;
}

MoveCurve* MoveCurve::create(float)
{
    NOT_BUILT_YET;
    return nullptr;
}

MoveCurve::MoveCurve()
{
    NOT_BUILT_YET;
}

// Defaulted in this file, where BezierCurve is complete, so that a member owning one could be
// destroyed here.
MoveCurve::~MoveCurve() = default;

bool MoveCurve::initWithDuration(float, const std::vector<engine::Point>&)
{
    NOT_BUILT_YET;
    return false;
}

void MoveCurve::addPoint(const engine::Point&)
{
    NOT_BUILT_YET;
}

void MoveCurve::updateCurve()
{
    NOT_BUILT_YET;
}

void MoveCurve::setFade(float, float)
{
    NOT_BUILT_YET;
}

// A null copy means that code which repeats or combines actions by copying them must check the
// result.
engine::Object* MoveCurve::copyWithZone(void*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void MoveCurve::startWithTarget(engine::Node*)
{
    NOT_BUILT_YET;
}

void MoveCurve::update(float)
{
    NOT_BUILT_YET;
}
