/*
 * Registers the tip classes that scripts work with: the card filled line by line, the scrolling
 * list with its row data, and the message tips. The constants are built in the order they are
 * written, which matters where one class names another as its base. Static functions are bound
 * with function and called on the class; method binds what needs an object. Values after a pointer
 * replace trailing arguments that the script omits.
 */
#include "Engine/Script/ScriptClass.h"
#include "Game/UI/Tip/CScrollTipsLayer.h"
#include "Game/UI/Tip/CScrollTipsLayerData.h"
#include "Game/UI/Tip/ItemTip.h"
#include "Game/UI/Tip/TipUiUtils.h"

using engine::ScriptClass;

namespace
{
// Called without an argument, recalcLayout passes false, so lines wrapped earlier are not wrapped
// anew. The id that addTip answers is what addSubTip expects as its first argument.
const auto card =
    ScriptClass<ItemTip, engine::Node>("Game", "ItemTip")
        .function("create", &ItemTip::create, engine::Rect(), 0, false)
        .method("initWithSpriteFrameName", engine::overload<const char*>(&ItemTip::initWithSpriteFrameName))
        .method("initWithSpriteFrameName",
                engine::overload<const char*, const engine::Rect&>(&ItemTip::initWithSpriteFrameName))
        .method("recalcLayout", &ItemTip::recalcLayout, false)
        .method("setMaximumWidth", &ItemTip::setMaximumWidth)
        .method("setMargin", &ItemTip::setMargin)
        .method("addTip", &ItemTip::addTip)
        .method("addSubTip", &ItemTip::addSubTip)
        .method("setShowPoint", &ItemTip::setShowPoint)
        .method("setBackgroundOpacity", &ItemTip::setBackgroundOpacity)
        .method("setAutoClose", &ItemTip::setAutoClose)
        .method("setCloseHandler", &ItemTip::setCloseHandler)
        .method("clear", &ItemTip::clear);

// Both sets start at 1, so 0 matches no alignment and no show point. The card accepts such a
// number: the label then stays where it is.
const auto cardConstants = engine::ScriptGlobals("Game")
                               .constant("kTipAlignmentLeft", kTipAlignmentLeft)
                               .constant("kTipAlignmentCenter", kTipAlignmentCenter)
                               .constant("kTipAlignmentRight", kTipAlignmentRight)
                               .constant("kTSP_TopLeft", kTSP_TopLeft)
                               .constant("kTSP_TopCenter", kTSP_TopCenter)
                               .constant("kTSP_TopRight", kTSP_TopRight)
                               .constant("kTSP_BottomLeft", kTSP_BottomLeft)
                               .constant("kTSP_BottomCenter", kTSP_BottomCenter)
                               .constant("kTSP_BottomRight", kTSP_BottomRight);

// Bound without functions or methods, so a script cannot create one through this entry. It serves
// as the base of the script rows below and has to be registered before them.
const auto rows = ScriptClass<CScrollTipsLayerData>("Game", "CScrollTipsLayerData");

// The row data that a script can create and fill itself. Of addTipsData, the variant with an int
// and three strings is bound.
const auto scriptRows =
    ScriptClass<CScrollTipsDataLua, CScrollTipsLayerData>("Game", "CScrollTipsDataLua")
        .function("create", &CScrollTipsDataLua::create)
        .method("addTipsData",
                engine::overload<int, const char*, const char*, const char*>(&CScrollTipsDataLua::addTipsData))
        .method("setScrollCellHeight", &CScrollTipsDataLua::setScrollCellHeight)
        .method("setTitle", &CScrollTipsDataLua::setTitle);

// Only the last argument of create may be left out, and it then counts as false.
const auto list = ScriptClass<CScrollTipsLayer, Zentik::QMLayer>("Game", "CScrollTipsLayer")
                      .function("create", &CScrollTipsLayer::create, false);

// Getting and removing tips goes through the class, so a script needs no object for it; changing a
// label or the touch behaviour needs the tip itself. A getTip call without its last two arguments
// passes 0 and 4, and getNPCTip passes false for both.
const auto messages = ScriptClass<TipUiUtils, Zentik::CPanel>("Game", "TipUiUtils")
                          .function("create", &TipUiUtils::create)
                          .function("getTip", &TipUiUtils::getTip, 0, 4)
                          .function("getNPCTip", &TipUiUtils::getNPCTip, false, false)
                          .function("removeTip", &TipUiUtils::removeTip)
                          .function("removeAllTips", &TipUiUtils::removeAllTips)
                          .method("setTipLabelStr", &TipUiUtils::setTipLabelStr)
                          .method("setEnableShowLaterTips", &TipUiUtils::setEnableShowLaterTips)
                          .method("backNow", &TipUiUtils::backNow)
                          .method("changeNpcNode", &TipUiUtils::changeNpcNode)
                          .method("setTouchRemove", &TipUiUtils::setTouchRemove);
}
