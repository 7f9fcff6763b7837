/*
 * Offers the skeleton nodes to scripts under the module name "Engine". The work is done by
 * initialising two constants when the program starts; nothing reads them later, yet without them
 * scripts would not have these classes. Within one file constants are initialised from top to
 * bottom, so SkeletonNode comes before the class that names it as its base.
 */
#include "Engine/Script/ScriptClass.h"
#include "Engine/Skeleton/SkeletonAnimation.h"

namespace engine
{

namespace
{

// setBlendFunc and getBlendFunc are given here only; SkeletonAnimation names SkeletonNode as its
// base and doesn't repeat them.
const auto node = ScriptClass<SkeletonNode, ColorNode>("Engine", "SkeletonNode")
                      .function("create", &SkeletonNode::create)
                      .method("setBlendFunc", &SkeletonNode::setBlendFunc)
                      .method("getBlendFunc", &SkeletonNode::getBlendFunc);

// Values after a function stand for its last arguments: scale 1 and delay 0. The lambdas turn a
// TrackEntry pointer into true or false, so scripts never hold an entry that the tracks may drop.
// `overload` picks one of several C++ methods with the same name. getColor and setOpacity exist
// both for one slot and for the whole node; the latter's opacity should be 0 to 255, as the cast
// keeps only the low eight bits.
const auto skeleton =
    ScriptClass<SkeletonAnimation, SkeletonNode>("Engine", "SkeletonAnimation")
        .function("createWithJsonFile", &SkeletonAnimation::createWithJsonFile, 1.0f)
        .method("setAnimation", [](SkeletonAnimation& self, const std::string& name, bool loop)
                { return self.setAnimation(name, loop) != nullptr; })
        .method("setAnimation", [](SkeletonAnimation& self, int track, const std::string& name, bool loop)
                { return self.setAnimation(track, name, loop) != nullptr; })
        .method(
            "addAnimation",
            [](SkeletonAnimation& self, const std::string& name, bool loop, float delay)
            { return self.addAnimation(name, loop, delay) != nullptr; },
            0.0f)
        .method("hasAnimation", &SkeletonAnimation::hasAnimation)
        .method("setStartListenerScriptHandler", &SkeletonAnimation::setStartListenerScriptHandler)
        .method("setInterruptListenerScriptHandler", &SkeletonAnimation::setInterruptListenerScriptHandler)
        .method("setEndListenerScriptHandler", &SkeletonAnimation::setEndListenerScriptHandler)
        .method("setCompleteListenerScriptHandler", &SkeletonAnimation::setCompleteListenerScriptHandler)
        .method("setDisposeListenerScriptHandler", &SkeletonAnimation::setDisposeListenerScriptHandler)
        .method("setEventListenerScriptHandler", &SkeletonAnimation::setEventListenerScriptHandler)
        .method("updateSlotNodeMap", &SkeletonAnimation::updateSlotNodeMap)
        .method("findSlotNode", overload<const std::string&>(&SkeletonAnimation::findSlotNode))
        .method("getSlotSize", &SkeletonAnimation::getSlotSize)
        .method("getColor", overload<const std::string&>(&SkeletonAnimation::getColor))
        .method("setOpacity", overload<const std::string&, float>(&SkeletonAnimation::setOpacity))
        .method("getColor", [](SkeletonAnimation& self) { return self.getColor(); })
        .method("setOpacity",
                [](SkeletonAnimation& self, int opacity) { self.setOpacity(static_cast<uint8_t>(opacity)); })
        .method("clippingBox", &SkeletonAnimation::clippingBox)
        .method("getAllBoneNames", &SkeletonAnimation::getAllBoneNames)
        .method("getAllSlotNames", &SkeletonAnimation::getAllSlotNames)
        .method("getAllAnimationNames", &SkeletonAnimation::getAllAnimationNames)
        .method("showSkin", &SkeletonAnimation::showSkin)
        .method("hideSkin", &SkeletonAnimation::hideSkin)
        .method("hideAllSkins", &SkeletonAnimation::hideAllSkins);

}

}
