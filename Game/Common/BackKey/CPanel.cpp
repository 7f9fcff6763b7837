/*
 * A panel joins the back key stack while it is on stage and leaves it afterwards. On the key it
 * runs its script function, does nothing or closes, as getScriptFunid() says.
 */
#include "Game/Common/BackKey/CPanel.h"

#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Framework/Localization/Localized.h"
#include "Game/UI/Tip/TipUiUtils.h"

namespace Zentik
{
CPanel* CPanel::create()
{
    CPanel* const panel = engine::make<CPanel>();
    if (panel)
        panel->disableScriptFun();
    return panel;
}

void CPanel::onEnter()
{
    // Before the base call, so anything that adds itself during CView::onEnter() lands above this
    // panel.
    addToInspector();
    CView::onEnter();
}

void CPanel::onExit()
{
    CView::onExit();
    removeFromInspector();
}

bool CPanel::respondToBackBtn()
{
    // A positive id runs the script, 0 returns false, and -1 closes the panel.
    const int function = getScriptFunid();
    if (function > 0)
        return executeScriptBackFun(function);
    if (function == backIsOff)
        return false;
    close();
    return true;
}

void CPanel::showCantRespondTips()
{
    constexpr int aboveThePanel = 100000;
    if (TipUiUtils* const tip = TipUiUtils::getTip(localized("back_button_disabled")))
        addChild(tip, aboveThePanel);
}

bool CPanel::executeScriptBackFun(int handler)
{
    // Called with no arguments. Only a positive result counts as dealt with.
    return engine::LuaEngine::instance()->getStack()->executeFunctionByHandler(handler, 0) > 0;
}
}
