/*
 * Defines the level story controller, whose bodies run NOT_BUILT_YET and keep no record of levels
 * or stories.
 */
#include "Game/Task/Story/CLevelStoryController.h"

#include "Engine/Platform/NotBuiltYet.h"

CLevelStoryController::CLevelStoryController()
{
    NOT_BUILT_YET;
}

CLevelStoryController::~CLevelStoryController() = default;

void CLevelStoryController::levelChanged(int)
{
    NOT_BUILT_YET;
}

bool CLevelStoryController::hasShowed(const char*) const
{
    NOT_BUILT_YET;
    return false;
}

// The two overloads both take a pointer, so a bare nullptr is ambiguous and doesn't compile. The
// answer is false even for a story just passed to addLevelStoryToHistory().
bool CLevelStoryController::hasShowed(engine::String*) const
{
    NOT_BUILT_YET;
    return false;
}

void CLevelStoryController::showLevelStory(int)
{
    NOT_BUILT_YET;
}

void CLevelStoryController::addLevelStoryToHistory(engine::String*)
{
    NOT_BUILT_YET;
}

void CLevelStoryController::tabelLayerReload()
{
    NOT_BUILT_YET;
}
