/*
 * Answers the scene, scrolling and back button calls of the slide layer. The loading steps each
 * return false on their own account, and create returns null, which its callers already have to
 * expect when there are no slides.
 */
#include "Game/AppUpdate/CUpdateIntroductionLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CUpdateIntroductionLayer* CUpdateIntroductionLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CUpdateIntroductionLayer::~CUpdateIntroductionLayer() = default;

bool CUpdateIntroductionLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

// Leaves m_isInQueue at its initial false, whichever value is passed.
void CUpdateIntroductionLayer::setShowInQueue(bool)
{
    NOT_BUILT_YET;
}

void CUpdateIntroductionLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CUpdateIntroductionLayer::onExit()
{
    NOT_BUILT_YET;
}

void CUpdateIntroductionLayer::close()
{
    NOT_BUILT_YET;
}

// Asked separately from respondToBackBtn, which doesn't consult it.
bool CUpdateIntroductionLayer::canRespondToBackBtnNow()
{
    NOT_BUILT_YET;
    return false;
}

bool CUpdateIntroductionLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CUpdateIntroductionLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CUpdateIntroductionLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CUpdateIntroductionLayer::pageViewFlipOver(CPageScrollView*)
{
    NOT_BUILT_YET;
}

// False is the failure answer; the scroll view and title steps give it too, and none of the three
// relies on another.
bool CUpdateIntroductionLayer::loadPanel()
{
    NOT_BUILT_YET;
    return false;
}

bool CUpdateIntroductionLayer::initScrollView()
{
    NOT_BUILT_YET;
    return false;
}

bool CUpdateIntroductionLayer::initTitle()
{
    NOT_BUILT_YET;
    return false;
}
