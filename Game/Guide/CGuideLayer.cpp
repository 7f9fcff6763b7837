/*
 * Life cycle, touches and waiting of the beginner's guide layer; the lesson checks and the
 * pointing helpers of the same class are defined in two sibling files.
 */
#include "Game/Guide/CGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideLayer* CGuideLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CGuideLayer::~CGuideLayer() = default;

bool CGuideLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

// False means that no lesson was completed; m_nCurrentStep stays as it was.
bool CGuideLayer::updateStep()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CGuideLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CGuideLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CGuideLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CGuideLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// The condition must be a CGuideLayer member that takes nothing and returns void. The lesson
// checks return bool, so they cannot be passed directly.
void CGuideLayer::scheduleWait(void (CGuideLayer::*)())
{
    NOT_BUILT_YET;
}

void CGuideLayer::unscheduleWait()
{
    NOT_BUILT_YET;
}

void CGuideLayer::waitWhile(float)
{
    NOT_BUILT_YET;
}
