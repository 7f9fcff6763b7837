/*
 * update() consists of the NOT_BUILT_YET marker and touches no widget.
 */
#include "Game/Notice/CWidgetManager.h"

#include "Engine/Platform/NotBuiltYet.h"

void CWidgetManager::update()
{
    NOT_BUILT_YET;
}
