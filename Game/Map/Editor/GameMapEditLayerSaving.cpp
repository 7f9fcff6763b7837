/*
 * Saving of the editor layer. Its methods run the NOT_BUILT_YET marker and write nothing to the
 * map.
 */
#include "Game/Map/Editor/GameMapEditLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMapEditLayer::saveToGameMap()
{
    NOT_BUILT_YET;
}

// False reports no change, so a caller that asks first has nothing to save.
bool GameMapEditLayer::checkIfAreaBaseChanged()
{
    NOT_BUILT_YET;
    return false;
}

void GameMapEditLayer::updateCaptureImage()
{
    NOT_BUILT_YET;
}

std::string GameMapEditLayer::getLocalCaptureFilePath(int)
{
    NOT_BUILT_YET;
    return {};
}
