/*
 * The story of three pictures: life cycle, touches, layout binding, and one follow-up method for
 * each picture. The follow-ups do not call one another or showTutorText, and
 * completedAnimationSequenceNamed does not select among them, so no picture leads to the next
 * within this file.
 */
#include "Game/Guide/CGuideStoryC.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideStoryC* CGuideStoryC::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CGuideStoryC::~CGuideStoryC() = default;

bool CGuideStoryC::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGuideStoryC::onEnter()
{
    NOT_BUILT_YET;
}

void CGuideStoryC::onExit()
{
    NOT_BUILT_YET;
}

// False for each touch, whichever picture is shown.
bool CGuideStoryC::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CGuideStoryC::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CGuideStoryC::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

engine::MenuHandler CGuideStoryC::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// Control events get their own resolver beside the menu one, since the two handler types differ;
// both results are value-initialized.
engine::ControlHandler CGuideStoryC::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

bool CGuideStoryC::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CGuideStoryC::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CGuideStoryC::onNextPage(engine::Object*)
{
    NOT_BUILT_YET;
}

// The picture number is not checked, so 0 or 4 is treated just like 1 to 3.
void CGuideStoryC::showTutorText(int)
{
    NOT_BUILT_YET;
}

void CGuideStoryC::afterStory1()
{
    NOT_BUILT_YET;
}

void CGuideStoryC::afterStory2()
{
    NOT_BUILT_YET;
}

void CGuideStoryC::afterStory3()
{
    NOT_BUILT_YET;
}

void CGuideStoryC::willClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void CGuideStoryC::close()
{
    NOT_BUILT_YET;
}
