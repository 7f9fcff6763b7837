/*
 * Puts a pond on the map directly on top of AreaBase, without the Plant layer. Position,
 * visibility and the enter and exit calls are handed down with their arguments unchanged.
 * Highlight, touch and material calls end in Pond and do not reach AreaBase from here.
 */
#include "Game/MapObject/Pond.h"

#include "Engine/Platform/NotBuiltYet.h"

Pond::Pond(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

void Pond::setPosition(const engine::Point& position)
{
    NOT_BUILT_YET;
    // Without this call the base would keep the old position while the caller believes the pond
    // has moved.
    AreaBase::setPosition(position);
}

void Pond::setVisible(bool visible)
{
    NOT_BUILT_YET;
    AreaBase::setVisible(visible);
}

void Pond::onEnter()
{
    NOT_BUILT_YET;
    // Must stay matched by AreaBase::onExit() in onExit(), so that the base sees both ends of the
    // pond's stay.
    AreaBase::onEnter();
}

void Pond::onExit()
{
    NOT_BUILT_YET;
    AreaBase::onExit();
}

void Pond::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

bool Pond::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void Pond::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void Pond::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

int Pond::canUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

void Pond::startLongPressSchedule(engine::Touch*)
{
    NOT_BUILT_YET;
}
