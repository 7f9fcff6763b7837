/*
 * Makes the tip card and the numbers it takes available to scripts under "Game". Both constants
 * are built during static initialization, so nothing has to call this code. A value after a
 * function pointer stands in for a trailing argument the script leaves out.
 */
#include "Engine/Script/ScriptClass.h"
#include "Game/UI/Tip/ItemTip.h"

// A create call with only the frame name gets an empty cap rectangle, the standard width and no
// automatic closing. The two init variants share one script name, so overload has to pick each by
// its parameter list.
static const auto binding =
    engine::ScriptClass<ItemTip, engine::Node>("Game", "ItemTip")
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

// Scripts hand these to addTip and setShowPoint, which take plain ints.
static const auto constants = engine::ScriptGlobals("Game")
                                  .constant("kTipAlignmentLeft", kTipAlignmentLeft)
                                  .constant("kTipAlignmentCenter", kTipAlignmentCenter)
                                  .constant("kTipAlignmentRight", kTipAlignmentRight)
                                  .constant("kTSP_TopLeft", kTSP_TopLeft)
                                  .constant("kTSP_TopCenter", kTSP_TopCenter)
                                  .constant("kTSP_TopRight", kTSP_TopRight)
                                  .constant("kTSP_BottomLeft", kTSP_BottomLeft)
                                  .constant("kTSP_BottomCenter", kTSP_BottomCenter)
                                  .constant("kTSP_BottomRight", kTSP_BottomRight);
