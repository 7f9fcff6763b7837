#include "Game/UI/Panel/CAutoRemovePanel.h"

#include "Engine/Platform/NotBuiltYet.h"

CAutoRemovePanel* CAutoRemovePanel::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CAutoRemovePanel::CAutoRemovePanel()
{
    NOT_BUILT_YET;
}

CAutoRemovePanel::~CAutoRemovePanel() = default;

bool CAutoRemovePanel::init()
{
    NOT_BUILT_YET;
    return false;
}

void CAutoRemovePanel::setCloseCallback(engine::CallFunction*)
{
    NOT_BUILT_YET;
}

bool CAutoRemovePanel::isTouchInEmptyArea(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void CAutoRemovePanel::willShow()
{
    NOT_BUILT_YET;
}

void CAutoRemovePanel::willClose(float)
{
    NOT_BUILT_YET;
}

void CAutoRemovePanel::afterShow()
{
    NOT_BUILT_YET;
}

void CAutoRemovePanel::close()
{
    NOT_BUILT_YET;
}

void CAutoRemovePanel::onEnter()
{
    NOT_BUILT_YET;
}

void CAutoRemovePanel::onExit()
{
    NOT_BUILT_YET;
}

bool CAutoRemovePanel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CAutoRemovePanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CAutoRemovePanel::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
