#include "Game/Common/BackKey/CPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
Zentik::CPanel* CPanel::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CPanel::onEnter()
{
    NOT_BUILT_YET;
}

void CPanel::onExit()
{
    NOT_BUILT_YET;
}

bool CPanel::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CPanel::showCantRespondTips()
{
    NOT_BUILT_YET;
}

bool CPanel::executeScriptBackFun(int)
{
    NOT_BUILT_YET;
    return false;
}

}
