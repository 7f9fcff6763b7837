/*
 * Makes the slide window, the panel that removes itself and the loading overlay available to
 * scripts under "Game". Each constant registers its class or function while it is initialised,
 * from top to bottom, and nothing else uses it afterwards. The strings are the names that scripts
 * call, so renaming a C++ member is harmless to them while changing a string is not.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Base/Array.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/UI/Panel/CAutoRemovePanel.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Panel/SlideWindow.h"

using engine::overload;
using engine::ScriptClass;

namespace
{
const auto slide = ScriptClass<SlideData, engine::Object>("Game", "SlideData")
                       .function("create", &SlideData::create)
                       .field("bShowFlipBtn", &SlideData::bShowFlipBtn)
                       .field("pSildeLayer", &SlideData::pSildeLayer)
                       .field("pAnimationMgr", &SlideData::pAnimationMgr)
                       .field("strTitle", &SlideData::strTitle);

// Where a function has several forms, overload picks one by its parameter types. Both forms of
// create share one script name, and setCloseHandler is offered in the form that takes an int.
const auto slides = ScriptClass<SlideWindow, CBaseLayer>("Game", "SlideWindow")
                        .function("create", overload<>(&SlideWindow::create))
                        .function("create", overload<engine::Array*, bool>(&SlideWindow::create))
                        .method("initData", &SlideWindow::initData)
                        .method("dispPage", &SlideWindow::dispPage)
                        .method("getPageByNum", &SlideWindow::getPageByNum)
                        .method("setCloseHandler", overload<int>(&SlideWindow::setCloseHandler));

const auto show = engine::ScriptGlobals("Game").function("showSlideWindow", &showSlideWindow);

const auto fleeting = ScriptClass<CAutoRemovePanel, Zentik::CPanel>("Game", "CAutoRemovePanel")
                          .function("create", &CAutoRemovePanel::create)
                          .method("setCloseCallback", &CAutoRemovePanel::setCloseCallback)
                          .method("isTouchInEmptyArea", &CAutoRemovePanel::isTouchInEmptyArea)
                          .method("getDelaySeconds", &CAutoRemovePanel::getDelaySeconds)
                          .method("setDelaySeconds", &CAutoRemovePanel::setDelaySeconds);

// The "" and false repeat the defaults of the C++ declarations, which function pointers don't
// carry. An empty text makes the constructor fall back to the localized one. showFor() and
// showUntil() are not registered here, so scripts that use show() end the overlay with dismiss().
const auto loading = ScriptClass<CLoadingScreen, engine::Layer>("Game", "CLoadingScreen")
                         .constructor<const char*>("")
                         .function("show", &CLoadingScreen::show, false)
                         .function("dismiss", &CLoadingScreen::dismiss);
}
