/*
 * The panel that pages through a feature guide. The steps are to be set before it enters the
 * scene, and updateStep takes no argument, so the current page is not the caller's to choose. The
 * button name setter in the header has an empty body and changes nothing.
 */
#include "Game/Guide/CGuideNavigationLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideNavigationLayer* CGuideNavigationLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Hands the class name to CBaseLayer as a string literal, so renaming the class does not change
// it.
CGuideNavigationLayer::CGuideNavigationLayer() : CBaseLayer("CGuideNavigationLayer") {}

CGuideNavigationLayer::~CGuideNavigationLayer() = default;

bool CGuideNavigationLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideNavigationLayer::setSteps(engine::Array*)
{
    NOT_BUILT_YET;
}

void CGuideNavigationLayer::updateStep()
{
    NOT_BUILT_YET;
}

void CGuideNavigationLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CGuideNavigationLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CGuideNavigationLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// A separate question from respondToBackBtn: this one asks whether the button may act at the
// moment. Both give false.
bool CGuideNavigationLayer::canRespondToBackBtnNow()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideNavigationLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
