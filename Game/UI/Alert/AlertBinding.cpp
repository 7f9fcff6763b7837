/*
 * Registers the alert windows, their base panel and their listeners with the script engine under
 * "Game". The constants are not used by name afterwards: building them during static
 * initialisation is what does the work. Within one source file that happens from top to bottom, so
 * CBaseLayer is set up before the windows that name it as their base. Scripts reach the entries
 * through the quoted names.
 */
#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/QMAlertWindowWithIdentifying.h"
#include "Game/UI/Alert/QMCheckWindow.h"

using engine::overload;
using engine::ScriptClass;

namespace
{
// The quoted names are what scripts look up at run time, so renaming a C++ method is harmless
// while its string stays, but changing a string breaks scripts with no compile error.
const auto panel = ScriptClass<CBaseLayer, Zentik::CPanel>("Game", "CBaseLayer")
                       .method("panelCenter", &CBaseLayer::panelCenter)
                       .method("alignToCenter", &CBaseLayer::alignToCenter)
                       .method("setOutClickCloseEnabled", &CBaseLayer::setOutClickCloseEnabled)
                       .method("getOutClickCloseEnabled", &CBaseLayer::getOutClickCloseEnabled)
                       .method("getCoverRects", &CBaseLayer::getCoverRects)
                       .method("setCoverRects", overload<const std::vector<engine::Rect>&>(&CBaseLayer::setCoverRects));

const auto listener = ScriptClass<QMAlertWindowDelegate>("Game", "QMAlertWindowDelegate");

// Has engine::Object as its script base and the listener interface as a named part, so both sides
// are known to the binding.
const auto scriptListener = ScriptClass<QMAlertWindowLuaDelegate, engine::Object>("Game", "QMAlertWindowLuaDelegate")
                                .part<QMAlertWindowDelegate>("QMAlertWindowDelegate")
                                .function("create", &QMAlertWindowLuaDelegate::create)
                                .function("destroy", &QMAlertWindowLuaDelegate::destroy);

const auto alert = ScriptClass<QMAlertWindow, CBaseLayer>("Game", "QMAlertWindow")
                       .function("Show", &QMAlertWindow::Show, nullptr, nullptr, false, false)
                       .function("createDecWarehouseFullAlert", &QMAlertWindow::createDecWarehouseFullAlert)
                       .method("setDelegate", &QMAlertWindow::setDelegate)
                       .method("setIsDelegateReleased", &QMAlertWindow::setIsDelegateReleased)
                       .method("addExtraMsg", &QMAlertWindow::addExtraMsg)
                       .method("setCanCloseByTouchingEmptyArea", &QMAlertWindow::setCanCloseByTouchingEmptyArea)
                       .method("setButtonHigestTouchOrder", &QMAlertWindow::setButtonHigestTouchOrder)
                       .method("setIsNeedAdjustPriority", &QMAlertWindow::setIsNeedAdjustPriority)
                       .method("setMenuPriority", [](QMAlertWindow&, float) {}) // what is in front is asked first
                       .method("getOkButton", &QMAlertWindow::getOkButton);

const auto typedWord = ScriptClass<QMAlertWindowWithIdentifying, CBaseLayer>("Game", "QMAlertWindowWithIdentifying")
                           .function("Show", &QMAlertWindowWithIdentifying::Show)
                           .function("create", &QMAlertWindowWithIdentifying::create)
                           .method("setOkButtonEnabled", &QMAlertWindowWithIdentifying::setOkButtonEnabled)
                           .method("onTextChanged", &QMAlertWindowWithIdentifying::onTextChanged)
                           .method("removeTextField", &QMAlertWindowWithIdentifying::removeTextField)
                           .method("getIMEBKG", &QMAlertWindowWithIdentifying::getIMEBKG)
                           .method("getPanel", [](QMAlertWindowWithIdentifying& window) { return window.getPanel(); });

const auto check = ScriptClass<QMCheckWindow, CBaseLayer>("Game", "QMCheckWindow")
                       .function("create", &QMCheckWindow::create)
                       .method("hideCheckUI", &QMCheckWindow::hideCheckUI)
                       .method("getMsgLabel", &QMCheckWindow::getMsgLabel);
}
