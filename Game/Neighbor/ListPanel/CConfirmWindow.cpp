/*
 * Names its layout resource in the constructor; the other methods hold the NOT_BUILT_YET marker
 * and return null or false where a value is due. The PlayerData and int given to initialize are
 * not kept.
 */
#include "Game/Neighbor/ListPanel/CConfirmWindow.h"

#include "Engine/Platform/NotBuiltYet.h"

CConfirmWindow* CConfirmWindow::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The last string is not the same as s_sLayerKey, which is "CConfirmWindow", so one cannot stand
// in for the other in a lookup.
CConfirmWindow::CConfirmWindow() : QMLayer("CloseFriendConfirm.ccbi", true, "QMLayer_ConfirmWindow") {}

void CConfirmWindow::initialize(PlayerData*, int)
{
    NOT_BUILT_YET;
}

void CConfirmWindow::closeWindow()
{
    NOT_BUILT_YET;
}

void CConfirmWindow::onEnter()
{
    NOT_BUILT_YET;
}

void CConfirmWindow::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool CConfirmWindow::initMask()
{
    NOT_BUILT_YET;
    return false;
}

bool CConfirmWindow::initPanel()
{
    NOT_BUILT_YET;
    return false;
}

bool CConfirmWindow::initMenu()
{
    NOT_BUILT_YET;
    return false;
}

void CConfirmWindow::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
