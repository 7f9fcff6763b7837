/*
 * Defines the rating panel over the layout rating.ccbi. Its setup methods init(), initPanel() and
 * initMenu() all return false, and create() returns null.
 */
#include "Game/Rating/CRatingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CRatingLayer* CRatingLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The layout name is fixed here, so the file must be shipped under exactly this name.
CRatingLayer::CRatingLayer() : QMLayer("rating.ccbi", false, "CRatingLayer") {}

CRatingLayer::~CRatingLayer() = default;

bool CRatingLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CRatingLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CRatingLayer::onExit()
{
    NOT_BUILT_YET;
}

void CRatingLayer::close()
{
    NOT_BUILT_YET;
}

bool CRatingLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CRatingLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool CRatingLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    // The node is not kept, so no member points into the layout.
    return false;
}

bool CRatingLayer::initPanel()
{
    NOT_BUILT_YET;
    return false;
}

bool CRatingLayer::initMenu()
{
    NOT_BUILT_YET;
    return false;
}

void CRatingLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
