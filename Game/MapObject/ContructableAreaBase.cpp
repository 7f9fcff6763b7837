/*
 * Forms a layer between AreaBase and buildings such as Kitchen, adding construction bubbles and
 * skins. The record goes straight on to AreaBase, and entering or leaving the scene ends in the
 * AreaBase version.
 */
#include "Game/MapObject/ContructableAreaBase.h"

#include "Engine/Platform/NotBuiltYet.h"

ContructableAreaBase::ContructableAreaBase(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

ContructableAreaBase::~ContructableAreaBase() = default;

int ContructableAreaBase::update(bool)
{
    NOT_BUILT_YET;
    // The int result sets this apart from update(bool) in ConstructableBuilding, which returns
    // nothing.
    return 0;
}

void ContructableAreaBase::showActivityBubble(bool)
{
    NOT_BUILT_YET;
}

bool ContructableAreaBase::getIsNeedShowConstructBubble() const
{
    NOT_BUILT_YET;
    return false;
}

void ContructableAreaBase::showConstructBubbleIfNeed()
{
    NOT_BUILT_YET;
}

void ContructableAreaBase::onEnter()
{
    NOT_BUILT_YET;
    // This override replaces the one in AreaBase, so the base's work on entering happens only
    // through this call. A subclass that overrides onEnter has to call up in the same way.
    AreaBase::onEnter();
}

void ContructableAreaBase::onExit()
{
    NOT_BUILT_YET;
    // The base comes last, so code placed before this line still finds AreaBase as it was in the
    // scene.
    AreaBase::onExit();
}

bool ContructableAreaBase::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

void ContructableAreaBase::onSkinChanged(const std::string&, int)
{
    NOT_BUILT_YET;
}
