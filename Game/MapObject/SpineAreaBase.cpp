/*
 * Defines the base for map objects drawn with Spine skeletons. Loading and playing report false,
 * the effect loader gives nullptr and the size comes from an empty initialiser, so callers must
 * check each result before they use it.
 */
#include "Game/MapObject/SpineAreaBase.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

SpineAreaBase::SpineAreaBase()
{
    NOT_BUILT_YET;
}

SpineAreaBase::~SpineAreaBase() = default;

void SpineAreaBase::playSaodongAnimation()
{
    NOT_BUILT_YET;
}

void SpineAreaBase::playMoveUpAnimation()
{
    NOT_BUILT_YET;
}

void SpineAreaBase::playMoveDownAnimation()
{
    NOT_BUILT_YET;
}

void SpineAreaBase::playConstructionAnimation()
{
    NOT_BUILT_YET;
}

void SpineAreaBase::initView()
{
    NOT_BUILT_YET;
}

bool SpineAreaBase::loadSpine(int)
{
    NOT_BUILT_YET;
    return false;
}

void SpineAreaBase::onSpineAnimationCompleted(const char*)
{
    NOT_BUILT_YET;
}

engine::Size SpineAreaBase::getSpineSize()
{
    NOT_BUILT_YET;
    return {};
}

bool SpineAreaBase::playSpineAnimation(const char*, bool)
{
    NOT_BUILT_YET;
    return false;
}

// The map comes in by reference and belongs to the caller; it goes back with the same entries it
// had.
void SpineAreaBase::assignSlotMapNode(std::map<std::string, engine::Node*>&)
{
    NOT_BUILT_YET;
}

engine::SkeletonAnimation* SpineAreaBase::loadSpineFx(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}
