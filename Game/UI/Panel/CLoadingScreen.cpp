#include "Game/UI/Panel/CLoadingScreen.h"

#include "Engine/Platform/NotBuiltYet.h"

CLoadingScreen::CLoadingScreen(const char*)
{
    NOT_BUILT_YET;
}

void CLoadingScreen::show(bool)
{
    NOT_BUILT_YET;
}

void CLoadingScreen::dismiss()
{
    NOT_BUILT_YET;
}

void CLoadingScreen::onEnter()
{
    NOT_BUILT_YET;
}

void CLoadingScreen::onExit()
{
    NOT_BUILT_YET;
}

bool CLoadingScreen::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CLoadingScreen::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CLoadingScreen::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
