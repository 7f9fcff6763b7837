/*
 * Makes the icon kinds, the icon data, the icon nodes and the activity bubble known to scripts
 * under the table "Game". Nothing here is called by name: the constants are built at program
 * start, and building them describes the classes to the script engine. Functions are called on the
 * class, such as create, while methods need an object. The base named second in a ScriptClass ties
 * a class to its parent, so RewardIconNode stands on IconNode and that on engine::Node.
 */
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/UI/Widget/ActivityBubble.h"
#include "Game/UI/Widget/RewardIconNode.h"

using engine::overload;
using engine::ScriptClass;

namespace
{
// Each name is spelled like its enumerator and takes its value from it, so scripts follow when the
// enumeration is renumbered. A new kind has to be added here by hand before scripts can name it.
const auto kinds = engine::ScriptGlobals("Game")
                       .constant("IconType_None", IconType_None)
                       .constant("IconType_Item", IconType_Item)
                       .constant("IconType_Coins", IconType_Coins)
                       .constant("IconType_RC", IconType_RC)
                       .constant("IconType_NorFertilizer", IconType_NorFertilizer)
                       .constant("IconType_SupFertilizer", IconType_SupFertilizer)
                       .constant("IconType_NorKettle", IconType_NorKettle)
                       .constant("IconType_SupKettle", IconType_SupKettle)
                       .constant("IconType_GreenToken", IconType_GreenToken)
                       .constant("IconType_YellowToken", IconType_YellowToken)
                       .constant("IconType_OP", IconType_OP)
                       .constant("IconType_Power", IconType_Power)
                       .constant("IconType_Gas", IconType_Gas)
                       .constant("IconType_NorSaw", IconType_NorSaw)
                       .constant("IconType_SupSaw", IconType_SupSaw)
                       .constant("IconType_DevelopPoints", IconType_DevelopPoints)
                       .constant("IconType_Experience", IconType_Experience)
                       .constant("IconType_BlueToken", IconType_BlueToken)
                       .constant("IconType_PurpleToken", IconType_PurpleToken)
                       .constant("IconType_WheelToken", IconType_WheelToken)
                       .constant("IconType_RedToken", IconType_RedToken)
                       .constant("IconType_FestivalToken", IconType_FestivalToken)
                       .constant("IconType_FriendlyPoints", IconType_FriendlyPoints)
                       .constant("IconType_Essence", IconType_Essence)
                       .constant("IconType_Fluid", IconType_Fluid)
                       .constant("IconType_TradeCurrency", IconType_TradeCurrency)
                       .constant("IconType_Path", IconType_Path)
                       .constant("IconType_CleanTicket", IconType_CleanTicket)
                       .constant("IconType_Dice", IconType_Dice)
                       .constant("IconType_GalleryToken", IconType_GalleryToken)
                       .constant("IconType_PetCookie", IconType_PetCookie);

// The fields are bound directly to the members, without setters, so a script that changes one
// changes just the data. A node that should show the change needs setIcon again, since nothing in
// this binding tells it.
const auto data = ScriptClass<IconData, engine::Object>("Game", "IconData")
                      .function("create", &IconData::create)
                      .field("type", &IconData::type)
                      .field("id", &IconData::id)
                      .field("count", &IconData::count);

// The three forms of setIcon share one script name. A plain member pointer would be ambiguous
// among them, so overload names the parameter types: a name with an id, a kind with an id, or a
// whole IconData.
const auto icon = ScriptClass<IconNode, engine::Node>("Game", "IconNode")
                      .function("create", &IconNode::create)
                      .method("setIcon", overload<const char*, int>(&IconNode::setIcon))
                      .method("setIcon", overload<IconType, int>(&IconNode::setIcon))
                      .method("setIcon", overload<const IconData*>(&IconNode::setIcon))
                      .method("setIconPath", &IconNode::setIconPath)
                      .method("setIconSpriteFrame", &IconNode::setIconSpriteFrame)
                      .method("clear", &IconNode::clear)
                      .method("getIcon", &IconNode::getIcon)
                      .method("getIconType", &IconNode::getIconType)
                      .method("getItemId", &IconNode::getItemId)
                      .method("setScaleSprite", &IconNode::setScaleSprite);

// Here setIcon takes the count before the id, unlike the forms of IconNode: kind, 5, 12 means five
// of item 12. The empty overload<> picks the playRewardAnimation without arguments, which finds
// its own starting point; the other takes a point in world space.
const auto reward =
    ScriptClass<RewardIconNode, IconNode>("Game", "RewardIconNode")
        .function("create", &RewardIconNode::create)
        .method("setIcon", overload<const char*, int, int>(&RewardIconNode::setIcon))
        .method("setIcon", overload<IconType, int, int>(&RewardIconNode::setIcon))
        .method("setIcon", overload<const IconData*>(&RewardIconNode::setIcon))
        .method("getCount", &RewardIconNode::getCount)
        .method("setToBarn", &RewardIconNode::setToBarn)
        .method("playRewardAnimation", overload<>(&RewardIconNode::playRewardAnimation))
        .method("playRewardAnimation", overload<const engine::Point&>(&RewardIconNode::playRewardAnimation))
        .method("addReward", &RewardIconNode::addReward);

// A touch can be tested either as the touch object or as a bare point, both under the name
// isTouched.
const auto bubble = ScriptClass<ActivityBubble, engine::Layer>("Game", "ActivityBubble")
                        .function("create", &ActivityBubble::create)
                        .method("changeIcon", &ActivityBubble::changeIcon)
                        .method("changeIconNode", &ActivityBubble::changeIconNode)
                        .method("playAnim", &ActivityBubble::playAnim)
                        .method("isTouched", overload<engine::Touch*>(&ActivityBubble::isTouched))
                        .method("isTouched", overload<const engine::Point&>(&ActivityBubble::isTouched));
}
