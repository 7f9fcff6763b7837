/*
 * Defines the members of OuterAreaBase, whose bodies, apart from the defaulted destructor, are the
 * NOT_BUILT_YET macro, with false after it where a result is due.
 */
#include "Game/OuterMapObject/OuterAreaBase.h"

#include "Engine/Platform/NotBuiltYet.h"

OuterAreaBase::~OuterAreaBase() = default;

void OuterAreaBase::onEnter()
{
    NOT_BUILT_YET;
}

void OuterAreaBase::onExit()
{
    NOT_BUILT_YET;
}

bool OuterAreaBase::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

void OuterAreaBase::onSkinChanged(const std::string&, int)
{
    NOT_BUILT_YET;
}

bool OuterAreaBase::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void OuterAreaBase::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void OuterAreaBase::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool OuterAreaBase::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void OuterAreaBase::onClicked()
{
    NOT_BUILT_YET;
}
