/*
 * Gives QMMenuForMapObject bodies that run NOT_BUILT_YET; create ends in null and ccTouchBegan in
 * false, whatever the touch.
 */
#include "Game/Common/Nodes/QMMenuForMapObject.h"

#include "Engine/Platform/NotBuiltYet.h"

QMMenuForMapObject* QMMenuForMapObject::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

void QMMenuForMapObject::registerWithTouchDispatcher()
{
    NOT_BUILT_YET;
}

bool QMMenuForMapObject::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}
