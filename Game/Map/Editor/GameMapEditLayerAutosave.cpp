/*
 * Local file handling of the editor layer. The methods run the NOT_BUILT_YET marker, so no file is
 * written, read or removed.
 */
#include "Game/Map/Editor/GameMapEditLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMapEditLayer::saveToLocalFile()
{
    NOT_BUILT_YET;
}

std::string GameMapEditLayer::getLocalFilePath()
{
    NOT_BUILT_YET;
    return {};
}

void GameMapEditLayer::removeLocalFile()
{
    NOT_BUILT_YET;
}

void GameMapEditLayer::checkMirrorbackUp()
{
    NOT_BUILT_YET;
}

// False for any state of the layer, which reads as no difference from the local file.
bool GameMapEditLayer::diffLocalFile()
{
    NOT_BUILT_YET;
    return false;
}

void GameMapEditLayer::loadFromLocalFile()
{
    NOT_BUILT_YET;
}
