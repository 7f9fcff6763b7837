/*
 * Loading another mirror's layout: both methods run the NOT_BUILT_YET marker and read no data.
 */
#include "Game/Map/Editor/GameMapEditLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMapEditLayer::initFromOtherMirror(Zentik::IDataObject*, int)
{
    NOT_BUILT_YET;
}

// Both outputs keep the caller's values.
void GameMapEditLayer::getComponentBaseInOtherMirror(int, int&, int&)
{
    NOT_BUILT_YET;
}
