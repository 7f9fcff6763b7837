/*
 * Runs NOT_BUILT_YET in each method. create() gives null whatever it is passed, so a caller must
 * check the result, and respondToBackBtn() answers false.
 */
#include "Game/UI/Guide/CArrowGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CArrowGuideLayer* CArrowGuideLayer::create(engine::Node*, bool, float, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CArrowGuideLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CArrowGuideLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CArrowGuideLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CArrowGuideLayer::addArrowWithAction()
{
    NOT_BUILT_YET;
}

void CArrowGuideLayer::moveEnd()
{
    NOT_BUILT_YET;
}
