/*
 * Makes four UI classes callable from scripts. Each namespace-level constant below is built by a
 * chain of registration calls, so the binding happens as a side effect of static initialisation
 * and nothing in this file has to be called. A chain starts with the module and class names that
 * scripts see, then ties a script name to a C++ function pointer: function() for calls such as the
 * create factories, method() for calls made on an object. FX calls with output parameters go
 * through small lambdas that turn those into return values.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Objects/AreaBase.h"
#include "Game/UI/Animation/AnimatableSprite.h"
#include "Game/UI/Animation/CollectProductDemo.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"

#include <tuple>

using engine::Color3B;
using engine::overload;
using engine::Point;
using engine::ScriptClass;
using engine::Sprite;

namespace
{
// The strings are the script-side names and are independent of the C++ ones, so renaming a C++
// function must leave its string alone or scripts lose the call. Values after a function pointer
// line up with its last parameters, as the 0 does with the final int of setRecursiveShader;
// default arguments are not part of a function pointer's type, so a binding cannot pick them up
// from the declaration. Overloaded names need overload<> to select one signature: flyToBarn here
// is the version taking a node, item id, name and count, not the one that animates a sprite.
const auto effects =
    ScriptClass<FX>("Game", "FX")
        .function("createStrokeFx", &FX::createStrokeFx)
        .function("createStrokeFxTwice", &FX::createStrokeFxTwice)
        .function("createStrokeFxWithAddParent", &FX::createStrokeFxWithAddParent)
        .function("createTitleStrokeFx", &FX::createTitleStrokeFx)
        .function("addOuterGlowForNode", &FX::addOuterGlowForNode, nullptr)
        .function("removeOuterGlowFromNode", &FX::removeOuterGlowFromNode)
        .function("createOuterGlow", &FX::createOuterGlow)
        .function("releaseGlowResource", &FX::releaseGlowResource)
        .function("setRecursiveOpacity", &FX::setRecursiveOpacity)
        .function("setRecursiveScale", &FX::setRecursiveScale)
        .function("setRecursiveColor", &FX::setRecursiveColor)
        .function("setRecursiveShader", &FX::setRecursiveShader, 0)
        .function("resetRecursiveShader", &FX::resetRecursiveShader)
        .function("setRecursiveShaderOpacity", &FX::setRecursiveShaderOpacity)
        .function("recursiveRunFadeTo", &FX::recursiveRunFadeTo)
        .function("recursiveStopAllActions", &FX::recursiveStopAllActions)
        .function("recursiveSetGrayMode", &FX::recursiveSetGrayMode)
        .function("getWorldspaceRotation",
                  [](engine::Node* node)
                  {
                      // Must start at 0, because the call adds to whatever value it is given. A
                      // node turned by 30 under a parent turned by 15 gives 45, and a null node
                      // leaves the 0.
                      float rotation = 0;
                      // The result comes back through a reference parameter, which a script cannot
                      // supply for a plain number; the lambda keeps the local and hands its value
                      // back instead.
                      FX::getWorldspaceRotation(node, rotation);
                      return rotation;
                  })
        .function("getWorldspaceScale",
                  [](engine::Node* node)
                  {
                      // Must start at 1 for both axes, because the call multiplies into these
                      // values; starting from 0 would make each result 0.
                      std::tuple<float, float> scale(1.0f, 1.0f);
                      // std::get yields references into the tuple, so the call writes straight
                      // into the two elements, with the horizontal scale first and the vertical
                      // one second.
                      FX::getWorldspaceScale(node, std::get<0>(scale), std::get<1>(scale));
                      // Scripts get both axes from one call, in x, y order. A node scaled by 0.5
                      // under a parent scaled by 2 gives 1 on that axis, and a null node gives 1
                      // and 1.
                      return scale;
                  })
        .function("isNodeTouched", &FX::isNodeTouched)
        .function("moveToGoldIcon", &FX::moveToGoldIcon)
        .function("moveToExpIcon", &FX::moveToExpIcon)
        .function("moveToCharmIcon", &FX::moveToCharmIcon)
        .function("moveToFriendXPIcon", &FX::moveToFriendXPIcon)
        .function("moveToPosExpIcon", &FX::moveToPosExpIcon)
        .function("moveToPosCharmIcon", &FX::moveToPosCharmIcon)
        .function("moveToResortPoint", &FX::moveToResortPoint)
        .function("moveToDp", &FX::moveToDp)
        .function("moveToOPIcon", &FX::moveToOPIcon)
        .function("moveToRCIcon",
                  overload<Sprite*, float, float, float, float, float, float, const char*, bool>(&FX::moveToRCIcon))
        .function("moveToBarn", &FX::moveToBarn)
        .function("moveToGiftBox", &FX::moveToGiftBox)
        .function("moveToAction", &FX::moveToAction)
        .function("moveUpAndDisappear", &FX::moveUpAndDisappear)
        .function("moveDownAndDisappear", &FX::moveDownAndDisappear, nullptr)
        .function("jumpUp", &FX::jumpUp)
        .function("addSparkle", &FX::addSparkle)
        .function("flyToBarn", overload<engine::Node*, int, const char*, int>(&FX::flyToBarn))
        .function("addWaittingAnimation", &FX::addWaittingAnimation, 1, 0, 0)
        .function("addWaittingAnimationNewLoading", &FX::addWaittingAnimationNewLoading)
        .function("delWaittingAnimation", &FX::delWaittingAnimation, 0)
        .function("addLoadingAnimation", &FX::addLoadingAnimation)
        .function("delLoadingAnimation", &FX::delLoadingAnimation)
        .function("createMsgNumTip", &FX::createMsgNumTip)
        .function("setMsgNumTip", &FX::setMsgNumTip)
        .function("addMaskBg", &FX::addMaskBg)
        .function("addLvInfo", &FX::addLvInfo)
        .function("hideAndShow", &FX::hideAndShow)
        .function("randomDropHandler", &FX::randomDropHandler)
        .function("showWaveFx", &FX::showWaveFx)
        .function("hideWaveFx", &FX::hideWaveFx)
        .function("waitForClickAnim", &FX::waitForClickAnim)
        .function("showBuildingUpgradeAnimation", &FX::showBuildingUpgradeAnimation)
        .function("addRotatingGearToNode", &FX::addRotatingGearToNode)
        .function("createDad1", &FX::createDad1)
        .function("createBoyJump", &FX::createBoyJump)
        .function("createGrandPa0", &FX::createGrandPa0)
        .function("createGirlAnimation", &FX::createGirlAnimation)
        .function("createBoyAnimation", &FX::createBoyAnimation)
        .function("createBoyAnimationV2", &FX::createBoyAnimationV2)
        .function("createMom0", &FX::createMom0)
        .function("createGirl", &FX::createGirl)
        .function("createGrandmaAnimation", &FX::createGrandmaAnimation)
        .function("createBoyAnimationV0", &FX::createBoyAnimationV0)
        .function("createBeeAnimation", &FX::createBeeAnimation)
        .function("cleanCCBCache", &FX::cleanCCBCache);

// One script name covers four C++ overloads, and each needs its signature spelled out because the
// bare function pointer would be ambiguous. Their full argument counts are 4, 7, 6 and 8, so no
// two share a count; another overload with one of these counts would differ from its neighbour by
// argument types alone. No trailing values are given here, unlike in some FX entries. When a C++
// signature changes, the matching list must change with it or the file stops compiling.
const auto texts =
    ScriptClass<QMAnimation, engine::Layer>("Game", "QMAnimation")
        .function("showAnimatedLabel", overload<const std::string&, const Point&, const Color3B&, engine::Node*>(
                                           &QMAnimation::showAnimatedLabel))
        .function("showAnimatedLabel",
                  overload<const std::string&, const Point&, const Color3B&, engine::Node*, bool, bool, int>(
                      &QMAnimation::showAnimatedLabel))
        .function("showAnimatedLabel",
                  overload<const std::string&, const Point&, const Color3B&, engine::Node*, Sprite*, int>(
                      &QMAnimation::showAnimatedLabel))
        .function("showAnimatedLabel",
                  overload<const std::string&, const Point&, const Point&, const Color3B&, engine::Node*, Sprite*,
                           engine::CallFunction*, int>(&QMAnimation::showAnimatedLabel));

// The three create variants take no argument, a float with a bool, or a callback. Name, count and
// sprite are not passed to any of them but set afterwards, which is why the setters are bound as
// well. FX::flyToBarn shows the order used in C++: create, set name, count and sprite, set the
// position, and add the product to its parent last.
const auto product = ScriptClass<CollectProductDemo, engine::Layer>("Game", "CollectProductDemo")
                         .function("create", overload<>(&CollectProductDemo::create))
                         .function("create", overload<float, bool>(&CollectProductDemo::create))
                         .function("create", overload<engine::CallFunction*>(&CollectProductDemo::create))
                         .method("getName", &CollectProductDemo::getName)
                         .method("setName", &CollectProductDemo::setName)
                         .method("getCount", &CollectProductDemo::getCount)
                         .method("setCount", &CollectProductDemo::setCount)
                         .method("getSprite", &CollectProductDemo::getSprite)
                         .method("setSprite", &CollectProductDemo::setSprite)
                         .method("getCurrentScene", &CollectProductDemo::getCurrentScene)
                         .method("setLeaveState", &CollectProductDemo::setLeaveState)
                         .method("loadSprite", &CollectProductDemo::loadSprite)
                         .method("setIsForNeighbour", &CollectProductDemo::setIsForNeighbour)
                         .method("setNeighborBarnIconSwitched", &CollectProductDemo::setNeighborBarnIconSwitched);

// create is bound without overload<>, which works only while the class has a single function of
// that name. Adding a second one makes this pointer ambiguous, and the entry then needs an
// explicit signature like those of CollectProductDemo.
const auto frames = ScriptClass<AnimatableSprite, engine::Layer>("Game", "AnimatableSprite")
                        .function("create", &AnimatableSprite::create)
                        .method("startAnimation", &AnimatableSprite::startAnimation);
}
