#include "Game/Common/Util/GameUtil.h"

#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

engine::Sprite* GameUtil::deepCopyFromSprite(engine::Sprite*, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* GameUtil::deepCopyFromNode(engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

const char* GameUtil::getNodeType(engine::Object*)
{
    NOT_BUILT_YET;
    return "";
}

void GameUtil::getCCNodeBounds(engine::Node*, float&, float&, float&, float&, float, float, float, float)
{
    NOT_BUILT_YET;
}

engine::Size GameUtil::getCCNodeSize(engine::Node*, engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

void GameUtil::setHideRecursive(engine::Node*, bool)
{
    NOT_BUILT_YET;
}

void GameUtil::setRotationX(engine::Node*, float)
{
    NOT_BUILT_YET;
}

void GameUtil::setRotationY(engine::Node*, float)
{
    NOT_BUILT_YET;
}

engine::Sprite* GameUtil::getSpriteFromID(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* GameUtil::createSelectBox(int, int, const engine::Color3B&, unsigned char)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* GameUtil::createSelectCube(int, int, const engine::Color3B&, unsigned char)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::ClippingNode* GameUtil::createClippingNode(engine::Node*, float, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool GameUtil::containsTimeline(engine::AnimationManager*, const char*)
{
    NOT_BUILT_YET;
    return false;
}

float GameUtil::getDurationOfTimeline(engine::AnimationManager*, const char*)
{
    NOT_BUILT_YET;
    return 0;
}

void GameUtil::setSkeletonAnimationHandler(engine::SkeletonAnimation*, int, int)
{
    NOT_BUILT_YET;
}

engine::Node* GameUtil::getSpineSlotNode(engine::SkeletonAnimation*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Size GameUtil::getSpineSlotSize(engine::SkeletonAnimation*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::Color3B GameUtil::getCCScale9Color(engine::NineSliceSprite*)
{
    NOT_BUILT_YET;
    return {};
}

engine::Sprite* GameUtil::getCCScale9Image(engine::NineSliceSprite*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Rect GameUtil::getScale9Rect(engine::NineSliceSprite*)
{
    NOT_BUILT_YET;
    return {};
}

void GameUtil::setForceConvert8888To4444(bool)
{
    NOT_BUILT_YET;
}

bool GameUtil::getForceConvert8888To4444()
{
    NOT_BUILT_YET;
    return false;
}

float GameUtil::getGraphicScale()
{
    NOT_BUILT_YET;
    return 0;
}
