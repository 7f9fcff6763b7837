/*
 * Reply parsing for layout switching, for both the chooser screen and the editor panel, with
 * bodies that hold only the NOT_BUILT_YET marker.
 */
#include "Game/Map/Editor/MapEditChooseMirror.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/Editor/MapEditPanel.h"

void MapEditChooseMirror::parseOtherMirrorRetDatas(Zentik::IDataObject*, int)
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::parseCheckIfHasTempData(Zentik::IDataObject*, int)
{
    NOT_BUILT_YET;
}

// Belongs to MapEditPanel, hence the extra include. A change to the chooser's method of the same
// name doesn't reach it.
void MapEditPanel::parseCheckIfHasTempData(Zentik::IDataObject*, int)
{
    NOT_BUILT_YET;
}
