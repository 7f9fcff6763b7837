/*
 * Publishes C++ helpers to the game's scripts. Constants at namespace scope each build a
 * ScriptClass and chain one entry per script name onto it, so the table is put together during
 * static initialisation, as a side effect of creating constants that no other line here reads.
 * GameUtil, InputUtil and StringProcessor contribute functions called without an object, while
 * CSwitchToBuilding adds methods called on one. Most entries pass a function pointer as it stands.
 * Lambdas step in where a script passes fewer arguments than the C++ function takes, or gets back
 * more than one result.
 */
#include "Engine/Action/Action.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Set.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/ClippingNode.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Skeleton/SkeletonAnimation.h"
#include "Engine/Text/Label.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/InputUtil.h"
#include "Game/Common/Util/StringProcessor.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Houses/Workshop/CWorkshopToProductionHouse.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/OuterMap/OuterAreaBase.h"

using engine::overload;
using engine::Point;
using engine::ScriptClass;

namespace
{
// The string is the name scripts use and the pointer is what runs, so renaming a C++ function
// leaves scripts alone while changing a string does not. setSwallowTouchEventEnabled and
// loadBuildingSkin are listed twice, with overload<...> picking one signature each, because a bare
// address of an overloaded function is ambiguous. The camera lambdas leave out the trailing
// callback, which a function pointer would keep in its type. Mind their argument order:
// sceneMoveToPosition ends in duration, scale, but gameSceneMoveToMapPos ends in scale, duration.
const auto utilities =
    ScriptClass<GameUtil>("Game", "GameUtil")
        .function("setLabelStrokeWithColor", &GameUtil::setLabelStrokeWithColor)
        .function("addLabelToMenuItemImage", &GameUtil::addLabelToMenuItemImage)
        .function("menuItemSetGray", &GameUtil::menuItemSetGray)
        .function("enabledMenu", &GameUtil::enabledMenu)
        .function("disabledMenu", &GameUtil::disabledMenu)
        .function("createCharmPointIcon", &GameUtil::createCharmPointIcon)
        .function("adjustLabelToNodeWidth", &GameUtil::adjustLabelToNodeWidth)
        .function("adjustLabelToNodeRect", &GameUtil::adjustLabelToNodeRect)
        .function("batchAdjustLabelToNodeRect", &GameUtil::batchAdjustLabelToNodeRect)
        .function("setStringKeyRecursive", &GameUtil::setStringKeyRecursive)
        .function("getRecursiveLabelByTag", &GameUtil::getRecursiveLabelByTag)
        .function("nodeContainPoint", &GameUtil::nodeContainPoint)
        .function("isTouchedNode", &GameUtil::isTouchedNode)
        .function("touchPoint", &GameUtil::touchPoint)
        .function("touchesPoint", &GameUtil::touchesPoint)
        .function("setSwallowTouchEventEnabled",
                  overload<engine::TouchDelegate*, bool>(&GameUtil::setSwallowTouchEventEnabled))
        .function("setSwallowTouchEventEnabled", overload<engine::Layer*, bool>(&GameUtil::setSwallowTouchEventEnabled))
        .function("setTouchDispatcherPrivilegeMode", &GameUtil::setTouchDispatcherPrivilegeMode)
        .function("setHighestOrderForMenuRecursive", &GameUtil::setHighestOrderForMenuRecursive)
        .function("recurDisableNodeTouch", &GameUtil::recurDisableNodeTouch)
        .function("blockTouch", &GameUtil::blockTouch)
        .function("unblockTouch", &GameUtil::unblockTouch)
        .function("stopScrollViewScrolling", &GameUtil::stopScrollViewScrolling)
        .function("setCCScrollViewLockedForLua", &GameUtil::setCCScrollViewLockedForLua)
        .function("setScrollViewTouchFix", &GameUtil::setScrollViewTouchFix)
        .function("sceneMoveToPosition", [](const Point& point, float x, float y, float duration, float scale)
                  { GameUtil::sceneMoveToPosition(point, x, y, duration, scale); })
        .function("gameSceneMoveToMapPos", [](const Point& tile, const Point& windowPart, float scale, float duration)
                  { GameUtil::gameSceneMoveToMapPos(tile, windowPart, scale, duration); })
        .function("gameSceneMoveToMapCenter", &GameUtil::gameSceneMoveToMapCenter)
        .function("saveSceneStatus", &GameUtil::saveSceneStatus)
        .function("restoreSceneStatus", &GameUtil::restoreSceneStatus)
        .function("adjustPanZoomLayerMinScale", &GameUtil::adjustPanZoomLayerMinScale)
        .function("recoverPanZoomLayerScale", &GameUtil::recoverPanZoomLayerScale)
        .function("createCaptureImage", &GameUtil::createCaptureImage)
        .function("changeMapStatus", &GameUtil::changeMapStatus)
        .function("publishGameMapStateEvent", &GameUtil::publishGameMapStateEvent)
        .function("gShowHUDLayer", &GameUtil::gShowHUDLayer)
        .function("getArrowAction", &GameUtil::getArrowAction)
        .function("setupArrowAnimation", &GameUtil::setupArrowAnimation)
        .function("showArrowToObject", &GameUtil::showArrowToObject)
        .function("showArrowToMapPosition", &GameUtil::showArrowToMapPosition)
        .function("runWarningSignAction", &GameUtil::runWarningSignAction)
        .function("showBubbleAnimation", &GameUtil::showBubbleAnimation)
        .function("setupClaimRewardAnimation", &GameUtil::setupClaimRewardAnimation)
        .function("runRewardFlyToPosition", [](engine::Node* node, const Point& target, int amount, float scale)
                  { GameUtil::runRewardFlyToPosition(node, target, amount, scale); })
        .function("playIconsFlyToAnimation", &GameUtil::playIconsFlyToAnimation)
        .function("playAddGardenExpAnimation", &GameUtil::playAddGardenExpAnimation)
        .function("getProductIconForAnim", &GameUtil::getProductIconForAnim)
        .function("createJumpAction", &GameUtil::createJumpAction)
        .function("menuButtonJumpAction", &GameUtil::menuButtonJumpAction)
        .function("rapidJumpAction", &GameUtil::rapidJumpAction)
        .function("runBarnJumpAnimation", &GameUtil::runBarnJumpAnimation)
        .function("showStarAnimation", &GameUtil::showStarAnimation)
        .function("showDustAnimation", &GameUtil::showDustAnimation)
        .function("deductOpAnimation", &GameUtil::deductOpAnimation)
        .function("setNodeBlinkRecur", &GameUtil::setNodeBlinkRecur)
        .function("getTimeStrFromSecond", &GameUtil::getTimeStrFromSecond)
        .function("getCountDownStr", &GameUtil::getCountDownStr)
        .function("getDateStr", &GameUtil::getDateStr)
        .function("formatNumber", &GameUtil::formatNumber)
        .function("getWrapedUTF8String", &GameUtil::getWrapedUTF8String)
        .function("upperString", [](std::string text) { return GameUtil::upperString(text); })
        .function("getLowerCase", &GameUtil::getLowerCase)
        .function("preprocessKeyWord", &GameUtil::preprocessKeyWord)
        .function("trimStr", &GameUtil::trimStr)
        .function("split", &GameUtil::split)
        .function("connectString", &GameUtil::connectString)
        .function("dictObjectForKey", &GameUtil::dictObjectForKey)
        .function("getMd5", &GameUtil::getMd5)
        .function("buyProduct", &GameUtil::buyProduct)
        .function("buyMultipleProduct", &GameUtil::buyMultipleProduct)
        .function("canVisit", &GameUtil::canVisit)
        .function("showVisitLimit", &GameUtil::showVisitLimit)
        .function("visitNeighbor", overload<const char*, bool>(&GameUtil::visitNeighbor))
        .function("visitNeighbor", [](PlayerData* player, engine::Node*) { GameUtil::visitNeighbor(player); })
        .function("removeVisitAnim", [] {}) // the visit's loading screen leaves by itself
        .function("updateTodo", &GameUtil::updateTodo)
        .function("removeTodo", &GameUtil::removeTodo)
        .function("isTodoAllowed", &GameUtil::isTodoAllowed)
        .function("playTodoAddAnimation", &GameUtil::playTodoAddAnimation)
        .function("saveTodoData", &GameUtil::saveTodoData)
        .function("getBuildingCCBIName",
                  [](const std::string& building, std::string sheet, std::string skin, bool flag)
                  {
                      // sheet and skin arrive by value, so they are the lambda's own strings: the
                      // call can change them in place without touching anything the caller holds.
                      // They serve as both input and output, which is why they are not const like
                      // building. The call is a statement of its own so that both strings have
                      // their final contents before the result is put together.
                      const bool hasSkin = GameUtil::getBuildingCCBIName(building, sheet, skin, flag);
                      // The tuple deduces bool, string, string and copies all three, so nothing in
                      // it refers to the lambda's locals once they are gone. The order is part of
                      // what scripts rely on: the flag first, then the sheet, then the skin.
                      return std::tuple(hasSkin, sheet, skin);
                  })
        .function("getBuildingSkinId", &GameUtil::getBuildingSkinId)
        .function("onBuildingSkinChanged", &GameUtil::onBuildingSkinChanged)
        .function("loadBuildingSkin", overload<AreaBase*>(&GameUtil::loadBuildingSkin))
        .function("loadBuildingSkin", overload<OuterAreaBase*>(&GameUtil::loadBuildingSkin))
        .function("createBuildingByArea", &GameUtil::createBuildingByArea)
        .function("addIconAsync", &GameUtil::addIconAsync)
        .function("addIconByPath", &GameUtil::addIconByPath)
        .function("addLimitTaskIconAsync", &GameUtil::addLimitTaskIconAsync)
        .function("addLimitTaskBannerAsync", &GameUtil::addLimitTaskBannerAsync)
        .function("addLimitTaskNpcAsync", &GameUtil::addLimitTaskNpcAsync)
        .function("filterStrForAndroid", &GameUtil::filterStrForAndroid)
        .function("lua_bit_and", &GameUtil::lua_bit_and)
        .function("lua_bit_or", &GameUtil::lua_bit_or)
        .function("lua_bit_not", &GameUtil::lua_bit_not)
        .function("callScriptHandleUtil", &GameUtil::callScriptHandleUtil)
        .function("reportCrashDebugMessageInLua", &GameUtil::reportCrashDebugMessageInLua)
        .function("openAppURL", &GameUtil::openAppURL)
        .function("exitFishing", &GameUtil::exitFishing)
        .function("gIsAllowSocialShare", &GameUtil::gIsAllowSocialShare)
        .function("lua_break", &GameUtil::lua_break)
        .function("copyNpcResourceFileToCache", &GameUtil::copyNpcResourceFileToCache)
        .function("copyLuaFileToCache", &GameUtil::copyLuaFileToCache)
        .function("setReloadWhileConfigUpdate", &GameUtil::setReloadWhileConfigUpdate)
        .function("playBackGroundSoundIfEnable", &GameUtil::playBackGroundSoundIfEnable)
        .function("playBackGroundMusic", &GameUtil::playBackGroundMusic)
        .function("sendGiftWithMessage", &GameUtil::sendGiftWithMessage)
        .function("sendGiftWithGiftType", &GameUtil::sendGiftWithGiftType)
        .function("getGiftHistoryWithScriptHandler", &GameUtil::getGiftHistoryWithScriptHandler)
        .function("deepCopyFromSprite", &GameUtil::deepCopyFromSprite)
        .function("deepCopyFromNode", &GameUtil::deepCopyFromNode)
        .function("getNodeType", &GameUtil::getNodeType)
        .function("getCCNodeSize",
                  [](engine::Node* node)
                  {
                      // Receives the second result. It needs no starting value, since
                      // getCCNodeSize resets it before doing anything else, even for a null node.
                      Point centre;
                      // A script has no Point of its own to lend as an output parameter, so the
                      // lambda lends a local one. For a null node both results come back zero
                      // rather than raising an error. The node is moved to the origin and put back
                      // during the call, so the centre is relative to the node's own position.
                      const engine::Size size = GameUtil::getCCNodeSize(node, centre);
                      // Size first, then centre, both by value. A script that wants the centre in
                      // the parent's space has to add the node's position to it.
                      return std::tuple(size, centre);
                  })
        .function("setHideRecursive", &GameUtil::setHideRecursive)
        .function("setRotationX", &GameUtil::setRotationX)
        .function("setRotationY", &GameUtil::setRotationY)
        .function("getSpriteFromID", &GameUtil::getSpriteFromID)
        .function("createSelectBox", &GameUtil::createSelectBox)
        .function("createSelectCube", &GameUtil::createSelectCube)
        .function("createClippingNode", &GameUtil::createClippingNode)
        .function("containsTimeline", &GameUtil::containsTimeline)
        .function("getDurationOfTimeline", &GameUtil::getDurationOfTimeline)
        .function("setSkeletonAnimationHandler", &GameUtil::setSkeletonAnimationHandler)
        .function("getSpineSlotNode", &GameUtil::getSpineSlotNode)
        .function("getSpineSlotSize", &GameUtil::getSpineSlotSize)
        .function("getCCScale9Color", &GameUtil::getCCScale9Color)
        .function("getCCScale9Image", &GameUtil::getCCScale9Image)
        .function("getScale9Rect", &GameUtil::getScale9Rect)
        .function("setForceConvert8888To4444", &GameUtil::setForceConvert8888To4444)
        .function("getForceConvert8888To4444", &GameUtil::getForceConvert8888To4444)
        .function("getGraphicScale", &GameUtil::getGraphicScale);

// A separate ScriptClass, because the functions of one chain belong to the class named at its
// head. Scripts therefore find this switch under InputUtil and not under GameUtil.
const auto input = ScriptClass<InputUtil>("Game", "InputUtil")
                       .function("setEnableKeyboardStateCheck", &InputUtil::setEnableKeyboardStateCheck);

// overload<...> names the parameter types, a C string and an engine Array, since splitTwoParts
// alone doesn't say which signature is meant. If that signature changes in StringProcessor, this
// line stops compiling instead of quietly binding another one.
const auto lines =
    ScriptClass<StringProcessor>("Game", "StringProcessor")
        .function("splitTwoParts", overload<const char*, engine::Array*>(&StringProcessor::splitTwoParts));

// The second template argument names engine::Object as the base of the bound class. create and
// purge are bound with function, the way GameUtil's static functions are, so scripts call them on
// the class. The rest are bound with method and need an instance, which a script can get from
// create. The producer, product and map position are each exposed as a getter and setter pair
// rather than as fields, so script writes go through the C++ setters.
const auto guide = ScriptClass<CSwitchToBuilding, engine::Object>("Game", "CSwitchToBuilding")
                       .function("create", &CSwitchToBuilding::create)
                       .function("purge", &CSwitchToBuilding::purge)
                       .method("switchTo", &CSwitchToBuilding::switchTo)
                       .method("getProducer", &CSwitchToBuilding::getProducer)
                       .method("setProducer", &CSwitchToBuilding::setProducer)
                       .method("getProduct", &CSwitchToBuilding::getProduct)
                       .method("setProduct", &CSwitchToBuilding::setProduct)
                       .method("getPosAtMap", &CSwitchToBuilding::getPosAtMap)
                       .method("setPosAtMap", &CSwitchToBuilding::setPosAtMap)
                       .method("setDelegate", &CSwitchToBuilding::setDelegate)
                       .method("registerScriptHandler", &CSwitchToBuilding::registerScriptHandler)
                       .method("unregisterScriptHandler", &CSwitchToBuilding::unregisterScriptHandler);

// The base given here is CSwitchToBuildingDel, not the similarly named CSwitchToBuilding that
// guide binds, so the methods listed for guide are not part of this entry. Scripts get create from
// this chain itself; whatever else they do with the object has to come through the base.
const auto workshopGuide =
    ScriptClass<CWorkshopToProductionHouse, CSwitchToBuildingDel>("Game", "CWorkshopToProductionHouse")
        .function("create", &CWorkshopToProductionHouse::create);
}
