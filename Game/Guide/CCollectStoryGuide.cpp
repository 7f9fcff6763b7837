/*
 * Panel for a collecting task, with icons, a hint, a button, a "show me" entry and touch handling.
 * The parameters are unnamed, so no body can read its arguments, and no call leaves anything
 * behind for a later one. Queries end in null or false after NOT_BUILT_YET.
 */
#include "Game/Guide/CCollectStoryGuide.h"

#include "Engine/Platform/NotBuiltYet.h"

CCollectStoryGuide* CCollectStoryGuide::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Defaulted here rather than inside the class, so the destructor is compiled once, in this file.
CCollectStoryGuide::~CCollectStoryGuide() = default;

bool CCollectStoryGuide::init()
{
    NOT_BUILT_YET;
    return false;
}

void CCollectStoryGuide::setGuideNodePosition(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::removeTask()
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::addProducerIcon(const char*, int)
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::addProductIcon(const char*, int)
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::addSubTaskIcon(const char*, int)
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::addHint()
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::showButton(engine::Node*, const char*)
{
    NOT_BUILT_YET;
}

// The three button forms differ in who would hear the press: nobody named, a delegate object, or
// an integer handler. The delegate is a raw pointer that is neither kept nor freed here, so its
// lifetime stays with the caller.
void CCollectStoryGuide::showButtonWithDelegate(engine::Node*, const char*, CCollectStoryGuideBtnDelegate*)
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::showButtonWithHandler(engine::Node*, const char*, int)
{
    NOT_BUILT_YET;
}

// Gives null even after one of the showButton calls, so test the result before using the item.
engine::MenuItem* CCollectStoryGuide::getButton() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CCollectStoryGuide::showShowMe()
{
    NOT_BUILT_YET;
}

// The function comes in by const reference and is not copied, so nothing holds on to it once the
// call returns.
void CCollectStoryGuide::showShowMeWithCallback(const std::function<void()>&)
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::showShowMeWithHandle(int)
{
    NOT_BUILT_YET;
}

bool CCollectStoryGuide::touchedThisPanel(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void CCollectStoryGuide::showName(const char*, engine::Sprite*)
{
    NOT_BUILT_YET;
}

// The answer is false whatever the touch and sprite, since neither pointer is read.
bool CCollectStoryGuide::touchInSprite(engine::Touch*, engine::Sprite*)
{
    NOT_BUILT_YET;
    return false;
}

void CCollectStoryGuide::spriteAction(engine::Sprite*)
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::onEnter()
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::onExit()
{
    NOT_BUILT_YET;
}

// By the cocos2d-x convention for targeted touches, false leaves the touch unclaimed, and its
// moved and ended calls do not follow.
bool CCollectStoryGuide::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CCollectStoryGuide::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::addLabelToNode(const char*, int)
{
    NOT_BUILT_YET;
}

void CCollectStoryGuide::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
