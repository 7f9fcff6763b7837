/*
 * Makes the back key classes available to scripts: the object that answers, the stack of answerers
 * and the panel. The constants exist for their constructors' work at static initialisation;
 * nothing reads them afterwards. The quoted names are what scripts call, so they must stay as they
 * are even when a C++ method is renamed.
 */
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/Common/BackKey/Inspector.h"

using engine::ScriptClass;
using Zentik::CPanel;

namespace
{
const auto answerer = ScriptClass<CActionToSysBar>("Game", "CActionToSysBar")
                          .method("respondToBackBtn", &CActionToSysBar::respondToBackBtn)
                          .method("getKeyBack", &CActionToSysBar::getKeyBack)
                          .method("setKeyBack", &CActionToSysBar::setKeyBack)
                          .method("registerBackFun", &CActionToSysBar::registerBackFun)
                          .method("unregisterBackFun", &CActionToSysBar::unregisterBackFun);

// instance() is static and so goes in as a function; the others need an object and go in as
// methods.
const auto inspector = ScriptClass<Inspector>("Game", "Inspector")
                           .function("instance", &Inspector::instance)
                           .method("addInspectObj", &Inspector::addInspectObj)
                           .method("removeInspectObj", &Inspector::removeInspectObj)
                           .method("removeAllInspectObj", &Inspector::removeAllInspectObj)
                           .method("getInstVec", &Inspector::getInstVec);

// Defined last, because constants in one file are initialised from top to bottom: CActionToSysBar
// is registered by the time the panel names it as its part.
const auto panel = ScriptClass<CPanel, Zentik::CView>("Game", "CPanel")
                       .part<CActionToSysBar>("CActionToSysBar")
                       .function("create", &CPanel::create)
                       .method("respondToBackBtn", &CPanel::respondToBackBtn)
                       .method("canRespondToBackBtnNow", &CPanel::canRespondToBackBtnNow)
                       .method("showCantRespondTips", &CPanel::showCantRespondTips)
                       .method("setTopmost", &CPanel::setTopmost);
}
