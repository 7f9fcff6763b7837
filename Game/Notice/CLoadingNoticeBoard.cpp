/*
 * Apart from the defaulted destructor, each method runs the NOT_BUILT_YET marker and leaves the
 * board's state alone. create() answers null, init(), respondToBackBtn() and the member lookup
 * answer false, and the selector lookup gives an empty handler.
 */
#include "Game/Notice/CLoadingNoticeBoard.h"

#include "Engine/Platform/NotBuiltYet.h"

CLoadingNoticeBoard* CLoadingNoticeBoard::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CLoadingNoticeBoard::CLoadingNoticeBoard()
{
    NOT_BUILT_YET;
}

CLoadingNoticeBoard::~CLoadingNoticeBoard() = default;

bool CLoadingNoticeBoard::init()
{
    NOT_BUILT_YET;
    return false;
}

void CLoadingNoticeBoard::close()
{
    NOT_BUILT_YET;
}

bool CLoadingNoticeBoard::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CLoadingNoticeBoard::onEnter()
{
    NOT_BUILT_YET;
}

void CLoadingNoticeBoard::onExit()
{
    NOT_BUILT_YET;
}

// No name is matched and no node is stored, so each member that a layout offers gets the same
// answer, false.
bool CLoadingNoticeBoard::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler CLoadingNoticeBoard::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CLoadingNoticeBoard::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CLoadingNoticeBoard::addWebView()
{
    NOT_BUILT_YET;
}

void CLoadingNoticeBoard::onMenuContinue(engine::Object*)
{
    NOT_BUILT_YET;
}

void CLoadingNoticeBoard::onMenuJump(engine::Object*)
{
    NOT_BUILT_YET;
}
