/*
 * Defines the star-rating panel over its own layout file. Player input arrives through
 * onMenuPressed() and onStarTapped(), and showNextPage() is a separate step that neither of them
 * calls here.
 */
#include "Game/Rating/ReviewLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void ReviewLayer::showReviewLayer()
{
    NOT_BUILT_YET;
}

ReviewLayer* ReviewLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// m_star is not set here and keeps its default of -1. Stars count from 0, so the first is 0 and
// the fifth is 4; test for -1 before adding one for display.
ReviewLayer::ReviewLayer() : QMLayer("Rating_Improvement.ccbi", false, "ReviewLayer") {}

ReviewLayer::~ReviewLayer() = default;

bool ReviewLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void ReviewLayer::onEnter()
{
    NOT_BUILT_YET;
}

void ReviewLayer::onExit()
{
    NOT_BUILT_YET;
}

void ReviewLayer::close()
{
    NOT_BUILT_YET;
}

bool ReviewLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void ReviewLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool ReviewLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

bool ReviewLayer::initPanel()
{
    NOT_BUILT_YET;
    return false;
}

bool ReviewLayer::initMenu()
{
    NOT_BUILT_YET;
    return false;
}

void ReviewLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

// The point is not turned into a star here, so m_star stays as it was.
void ReviewLayer::onStarTapped(const engine::Point&)
{
    NOT_BUILT_YET;
}

void ReviewLayer::showNextPage(float)
{
    NOT_BUILT_YET;
}
