#include "Engine/Action/Action.h"
#include "Engine/Action/ActionManager.h"
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Scene/ColorLayer.h"
#include "Engine/Scene/ColorNode.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Scene/Node.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Scene/View.h"
#include "Engine/Script/ScriptClass.h"

namespace engine
{
namespace
{
const auto node = ScriptClass<Node, Object>("Engine", "Node")
                      .function("create", &Node::create)
                      .method("addChild", overload<Node*>(&Node::addChild))
                      .method("addChild", overload<Node*, int>(&Node::addChild))
                      .method("addChild", overload<Node*, int, int>(&Node::addChild))
                      .method("removeChild", &Node::removeChild, true)
                      .method("removeChildByTag", overload<int>(&Node::removeChildByTag))
                      .method("removeChildByTag", overload<int, bool>(&Node::removeChildByTag))
                      .method("removeAllChildren", &Node::removeAllChildren, true)
                      .method("removeFromParent", &Node::removeFromParent, true)
                      .method("cleanup", &Node::cleanup)
                      .method("childByTag", &Node::childByTag)
                      .method("getChildren", &Node::getChildren)
                      .method("getChildCount", &Node::getChildCount)
                      .method("getParent", &Node::getParent)
                      .method("getZOrder", &Node::getZOrder)
                      .method("setZOrder", &Node::setZOrder)
                      .method("getTag", &Node::getTag)
                      .method("setTag", &Node::setTag)
                      .method("getPosition", &Node::getPosition)
                      .method("setPosition", overload<const Point&>(&Node::setPosition))
                      .method("setPosition", overload<float, float>(&Node::setPosition))
                      .method("getPositionX", &Node::getPositionX)
                      .method("setPositionX", &Node::setPositionX)
                      .method("getPositionY", &Node::getPositionY)
                      .method("setPositionY", &Node::setPositionY)
                      .method("getContentSize", &Node::getContentSize)
                      .method("setContentSize", &Node::setContentSize)
                      .method("getScale", &Node::getScale)
                      .method("setScale", &Node::setScale)
                      .method("getScaleX", &Node::getScaleX)
                      .method("setScaleX", &Node::setScaleX)
                      .method("getScaleY", &Node::getScaleY)
                      .method("setScaleY", &Node::setScaleY)
                      .method("getRotation", &Node::getRotation)
                      .method("setRotation", &Node::setRotation)
                      .method("getRotationX", &Node::getRotationX)
                      .method("setRotationX", &Node::setRotationX)
                      .method("getRotationY", &Node::getRotationY)
                      .method("setRotationY", &Node::setRotationY)
                      .method("getSkewX", &Node::getSkewX)
                      .method("setSkewX", &Node::setSkewX)
                      .method("getSkewY", &Node::getSkewY)
                      .method("setSkewY", &Node::setSkewY)
                      .method("getAnchorPoint", &Node::getAnchorPoint)
                      .method("setAnchorPoint", &Node::setAnchorPoint)
                      .method("getAnchorPointInPoints", &Node::getAnchorPointInPoints)
                      .method("isIgnoreAnchor", &Node::isIgnoreAnchor)
                      .method("setIgnoreAnchor", &Node::setIgnoreAnchor)
                      .method("getBoundingBox", &Node::getBoundingBox)
                      .method("convertToNodeSpace", &Node::convertToNodeSpace)
                      .method("convertToWorldSpace", &Node::convertToWorldSpace)
                      .method("convertToNodeSpaceAR", &Node::convertToNodeSpaceAR)
                      .method("convertToWorldSpaceAR", &Node::convertToWorldSpaceAR)
                      .method("convertTouchToNodeSpace", &Node::convertTouchToNodeSpace)
                      .method("convertTouchToNodeSpaceAR", &Node::convertTouchToNodeSpaceAR)
                      .method("isVisible", &Node::isVisible)
                      .method("setVisible", &Node::setVisible)
                      .method("getHide", &Node::getHide)
                      .method("setHide", &Node::setHide)
                      .method("isVisibilityMask", &Node::isVisibilityMask)
                      .method("setVisibilityMask", &Node::setVisibilityMask)
                      .method("isOnShow", &Node::isOnShow)
                      .method("isGrayMode", &Node::isGrayMode)
                      .method("setGrayMode", &Node::setGrayMode)
                      .method("getShaderProgram", &Node::getShaderProgram)
                      .method("setShaderProgram", &Node::setShaderProgram)
                      .method("visit", &Node::visit)
                      .method("getPreTouchOrder", &Node::getPreTouchOrder)
                      .method("setPreTouchOrder", &Node::setPreTouchOrder)
                      .method("getDrawScriptHandler", &Node::getDrawScriptHandler)
                      .method("setDrawScriptHandler", &Node::setDrawScriptHandler)
                      .method("isOnStage", &Node::isOnStage)
                      .method("isRunning", &Node::isRunning)
                      .method("setRunning", &Node::setRunning)
                      .method("runAction", &Node::runAction)
                      .method("actionByTag", &Node::actionByTag)
                      .method("getRunningActionCount", &Node::getRunningActionCount)
                      .method("stopAction", &Node::stopAction)
                      .method("stopActionsByTag", &Node::stopActionsByTag)
                      .method("stopAllActions", &Node::stopAllActions)
                      .method("unscheduleAll", &Node::unscheduleAll)
                      .method("pauseAll", &Node::pauseAll)
                      .method("resumeAll", &Node::resumeAll)
                      .method("getUserObject", &Node::getUserObject)
                      .method("setUserObject", &Node::setUserObject)
                      .method("getNodeId", &Node::getNodeId);

const auto colorProtocol = ScriptClass<ColorProtocol>("Engine", "ColorProtocol")
                               .method("getOpacity", &ColorProtocol::getOpacity)
                               .method("setOpacity", &ColorProtocol::setOpacity)
                               .method("getColor", &ColorProtocol::getColor)
                               .method("setColor", &ColorProtocol::setColor)
                               .method("getDisplayedOpacity", &ColorProtocol::getDisplayedOpacity)
                               .method("setDisplayedOpacity", &ColorProtocol::setDisplayedOpacity)
                               .method("getDisplayedColor", &ColorProtocol::getDisplayedColor)
                               .method("setDisplayedColor", &ColorProtocol::setDisplayedColor)
                               .method("isCascadeOpacity", &ColorProtocol::isCascadeOpacity)
                               .method("setCascadeOpacity", &ColorProtocol::setCascadeOpacity)
                               .method("isOpacityModifiesColor", &ColorProtocol::isOpacityModifiesColor)
                               .method("setOpacityModifiesColor", &ColorProtocol::setOpacityModifiesColor);

const auto colorNode = ScriptClass<ColorNode, Node>("Engine", "ColorNode")
                           .function("create", &ColorNode::create)
                           .part<ColorProtocol>("ColorProtocol");

const auto scene = ScriptClass<Scene, Node>("Engine", "Scene").function("create", &Scene::create);

const auto layer = ScriptClass<Layer, Node>("Engine", "Layer")
                       .function("create", &Layer::create)
                       .method("isTouchEnabled", &Layer::isTouchEnabled)
                       .method("setTouchEnabled", &Layer::setTouchEnabled)
                       .method("getTouchPriority", &Layer::getTouchPriority)
                       .method("setTouchPriority", &Layer::setTouchPriority)
                       .method("getTouchMode", &Layer::getTouchMode)
                       .method("setTouchMode", &Layer::setTouchMode)
                       .constant("AllAtOnce", TouchMode::AllAtOnce)
                       .constant("OneByOne", TouchMode::OneByOne);

const auto colorLayer = ScriptClass<ColorLayer, Layer>("Engine", "ColorLayer")
                            .function("create", overload<const Color4B&>(&ColorLayer::create))
                            .function("create", overload<const Color4B&, float, float>(&ColorLayer::create))
                            .method("getBlendFunc", &ColorLayer::getBlendFunc)
                            .method("setBlendFunc", &ColorLayer::setBlendFunc)
                            .part<ColorProtocol>("ColorProtocol");

const auto gradientLayer =
    ScriptClass<GradientLayer, ColorLayer>("Engine", "GradientLayer")
        .function("create", overload<const Color4B&, const Color4B&>(&GradientLayer::create))
        .function("create", overload<const Color4B&, const Color4B&, const Point&>(&GradientLayer::create))
        .method("getStartColor", &GradientLayer::getStartColor)
        .method("setStartColor", &GradientLayer::setStartColor)
        .method("getEndColor", &GradientLayer::getEndColor)
        .method("setEndColor", &GradientLayer::setEndColor)
        .method("getStartOpacity", &GradientLayer::getStartOpacity)
        .method("setStartOpacity", &GradientLayer::setStartOpacity)
        .method("getEndOpacity", &GradientLayer::getEndOpacity)
        .method("setEndOpacity", &GradientLayer::setEndOpacity)
        .method("getVector", &GradientLayer::getVector)
        .method("setVector", &GradientLayer::setVector);

const auto scheduler = ScriptClass<Scheduler, Object>("Engine", "Scheduler")
                           .method("scheduleScript", &Scheduler::scheduleScript, 0.0f, false)
                           .method("unscheduleScript", &Scheduler::unscheduleScript);

const auto view = ScriptClass<View>("Engine", "View")
                      .method("getFrameSize", &View::getFrameSize)
                      .method("getDesignResolution", &View::getDesignResolution)
                      .method("getScaleX", &View::getScaleX)
                      .method("getScaleY", &View::getScaleY);

const auto director = ScriptClass<Director>("Engine", "Director")
                          .function("instance", &Director::instance)
                          .method("getView", &Director::getView)
                          .method("getContentScaleFactor", &Director::getContentScaleFactor)
                          .method("getWindowSize", &Director::getWindowSize)
                          .method("getVisibleSize", &Director::getVisibleSize)
                          .method("getWindowSizeInPixels", &Director::getWindowSizeInPixels)
                          .method("getScreenSizeInPixels", &Director::getScreenSizeInPixels)
                          .method("toGL", &Director::toGL)
                          .method("toScreen", &Director::toScreen)
                          .method("replaceScene", &Director::replaceScene, 0.0f)
                          .method("getRunningScene", &Director::getRunningScene)
                          .method("getConstantLayer", &Director::getConstantLayer)
                          .method("getNotificationNode", &Director::getNotificationNode)
                          .method("setNotificationNode", &Director::setNotificationNode)
                          .method("pause", &Director::pause)
                          .method("resume", &Director::resume)
                          .method("isPaused", &Director::isPaused)
                          .method("getAnimationInterval", &Director::getAnimationInterval)
                          .method("setAnimationInterval", &Director::setAnimationInterval)
                          .method("getFrameRate", &Director::getFrameRate)
                          .method("purgeCachedData", &Director::purgeCachedData)
                          .method("getScheduler", &Director::getScheduler)
                          .method("getTouchDispatcher", &Director::getTouchDispatcher);

const auto touch = ScriptClass<Touch, Object>("Engine", "Touch")
                       .method("getId", &Touch::getId)
                       .method("getLocation", &Touch::getLocation)
                       .method("getPreviousLocation", &Touch::getPreviousLocation)
                       .method("getStartLocation", &Touch::getStartLocation)
                       .method("getDelta", &Touch::getDelta)
                       .method("getLocationInView", &Touch::getLocationInView);

const auto touchDispatcher = ScriptClass<TouchDispatcher>("Engine", "TouchDispatcher")
                                 .method("isDispatchEvents", &TouchDispatcher::isDispatchEvents)
                                 .method("setDispatchEvents", &TouchDispatcher::setDispatchEvents)
                                 .method("getTouchThreshold", &TouchDispatcher::getTouchThreshold)
                                 .method("setTouchThreshold", &TouchDispatcher::setTouchThreshold)
                                 .method("isPrivilegeMode", &TouchDispatcher::isPrivilegeMode)
                                 .method("setPrivilegeMode", &TouchDispatcher::setPrivilegeMode);
}
}
