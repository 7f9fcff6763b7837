/*
 * The life cycle, touches, layout binding and page scrolling of the comic story; its letter scene
 * is defined in a file of its own. Nothing is remembered between calls, so no order among them is
 * enforced here.
 */
#include "Game/Guide/CGuideStoryB.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideStoryB* CGuideStoryB::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CGuideStoryB::~CGuideStoryB() = default;

bool CGuideStoryB::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideStoryB::onEnter()
{
    NOT_BUILT_YET;
}

void CGuideStoryB::onExit()
{
    NOT_BUILT_YET;
}

// False for each touch, so under the cocos2d-x targeted convention a touch is not swallowed here.
bool CGuideStoryB::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CGuideStoryB::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CGuideStoryB::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// A value-initialized handler for every name, so no button is tied to onNextPage through this
// method.
engine::MenuHandler CGuideStoryB::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CGuideStoryB::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

bool CGuideStoryB::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CGuideStoryB::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// The three scroll callbacks cover different moments: during movement, when movement ends, and
// when an animated scroll ends. None of them reads the view.
void CGuideStoryB::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CGuideStoryB::scrollViewDidEndMoving(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CGuideStoryB::scrollViewAnimatedScrollEnd(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CGuideStoryB::onNextPage(engine::Object*)
{
    NOT_BUILT_YET;
}

void CGuideStoryB::playStoryAnimation()
{
    NOT_BUILT_YET;
}
