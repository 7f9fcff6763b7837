/*
 * Opens the family of tap tip bubbles to scripts, each class registered with its C++ base so that
 * inherited methods need to be bound just once. Registration runs during static initialization,
 * from top to bottom within the file. A base therefore has to stand above the classes that name
 * it, as the plain bubble does here.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Game/UI/Tip/CMaterialTapTipsLayerWithWidthLimited.h"
#include "Game/UI/Tip/CMaterialTipsWithButtonLayer.h"
#include "Game/UI/Tip/CSpecificTapTips.h"

using engine::overload;
using engine::ScriptClass;

namespace
{
// The values after a function pointer fill trailing arguments that a script omits: a bare
// removeTapTipsLayer call passes 0.0f. The position can be adjusted by a point or by a touch, and
// overload tells the two apart.
const auto plain =
    ScriptClass<CMaterialTapTipsLayer, engine::Layer>("Game", "CMaterialTapTipsLayer")
        .function("create", &CMaterialTapTipsLayer::create, nullptr, nullptr, 3.0f)
        .method("adjustTapTipsPosition", overload<const engine::Point&>(&CMaterialTapTipsLayer::adjustTapTipsPosition))
        .method("adjustTapTipsPosition", overload<engine::Touch*>(&CMaterialTapTipsLayer::adjustTapTipsPosition))
        .method("removeTapTipsLayer", &CMaterialTapTipsLayer::removeTapTipsLayer, 0.0f)
        .method("setCloseTime", &CMaterialTapTipsLayer::setCloseTime)
        .method("setTodoData", &CMaterialTapTipsLayer::setTodoData)
        .method("addMaskLayer", &CMaterialTapTipsLayer::addMaskLayer)
        .method("setMessageFont", &CMaterialTapTipsLayer::setMessageFont)
        .method("setExitHandler", &CMaterialTapTipsLayer::setExitHandler)
        .method("getMiddle", &CMaterialTapTipsLayer::getMiddle)
        .method("getNameLabel", &CMaterialTapTipsLayer::getNameLabel)
        .method("getTipsLabel", &CMaterialTapTipsLayer::getTipsLabel);

// Has to stay above CSpecificTapTips, which names this class as its base.
const auto withWarning = ScriptClass<CMaterialTapTipsLayerWithWarningMsg, CMaterialTapTipsLayer>(
                             "Game", "CMaterialTapTipsLayerWithWarningMsg")
                             .function("create", &CMaterialTapTipsLayerWithWarningMsg::create, nullptr, nullptr)
                             .method("calculateTipsSize", &CMaterialTapTipsLayerWithWarningMsg::calculateTipsSize);

// No defaults are given here, so a script has to pass each argument of create.
const auto widthLimited = ScriptClass<CMaterialTapTipsLayerWithWidthLimited, CMaterialTapTipsLayer>(
                              "Game", "CMaterialTapTipsLayerWithWidthLimited")
                              .function("create", &CMaterialTapTipsLayerWithWidthLimited::create);

// Of registerCallback, the variant that takes a single int is the one bound.
const auto withButton =
    ScriptClass<CMaterialTipsWithButtonLayer, CMaterialTapTipsLayer>("Game", "CMaterialTipsWithButtonLayer")
        .function("create", &CMaterialTipsWithButtonLayer::create, nullptr, nullptr, nullptr)
        .method("registerCallback", overload<int>(&CMaterialTipsWithButtonLayer::registerCallback))
        .method("getButton", &CMaterialTipsWithButtonLayer::getButton)
        .method("setExtraColor", &CMaterialTipsWithButtonLayer::setExtraColor);

// Two levels below the plain bubble, it reaches calculateTipsSize through the warning class.
const auto ofField = ScriptClass<CSpecificTapTips, CMaterialTapTipsLayerWithWarningMsg>("Game", "CSpecificTapTips")
                         .function("create", &CSpecificTapTips::create, nullptr, nullptr);
}
