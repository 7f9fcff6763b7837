/*
 * Holds the methods of Furniture, an AreaBase made from an AreaData record. Each method body
 * consists of the NOT_BUILT_YET marker, followed by a fixed result where one is due: false for the
 * yes-or-no questions and null for the seat node. The answers therefore depend neither on the
 * arguments nor on the state of the object, and no method here relies on another having run first.
 */
#include "Game/MapObject/Decoration/Furniture.h"

#include "Engine/Platform/NotBuiltYet.h"

Furniture::Furniture(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

Furniture::~Furniture() = default;

void Furniture::playIdleSaodong()
{
    NOT_BUILT_YET;
}

void Furniture::set4RotateDirectionTimeLine()
{
    NOT_BUILT_YET;
}

void Furniture::playMoveUpAnimation()
{
    NOT_BUILT_YET;
}

void Furniture::playMoveDownAnimation()
{
    NOT_BUILT_YET;
}

// False is the answer for each name, so no node is bound to a member here.
bool Furniture::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void Furniture::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void Furniture::onEnter()
{
    NOT_BUILT_YET;
}

void Furniture::onExit()
{
    NOT_BUILT_YET;
}

void Furniture::setHide(bool)
{
    NOT_BUILT_YET;
}

void Furniture::addMoveSelectionPopup(bool, bool)
{
    NOT_BUILT_YET;
}

void Furniture::removeMoveSelectionPopup()
{
    NOT_BUILT_YET;
}

void Furniture::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

void Furniture::rotateObject()
{
    NOT_BUILT_YET;
}

void Furniture::objectMoved(bool)
{
    NOT_BUILT_YET;
}

// Comes in two forms, for a touch and for a point. They don't share code, so a change to the hit
// test has to be made in both.
bool Furniture::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool Furniture::isTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

// False leaves the touch unclaimed, by the cocos2d convention for this method name.
bool Furniture::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void Furniture::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void Furniture::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool Furniture::is4DirectionRotate()
{
    NOT_BUILT_YET;
    return false;
}

// Null is a regular result here, so callers must check it before they attach or place anything on
// the node.
engine::Node* Furniture::getNpcSitNode()
{
    NOT_BUILT_YET;
    return nullptr;
}
