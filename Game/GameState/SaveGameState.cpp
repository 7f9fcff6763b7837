/*
 * Gives fixed results: false for text, 0 for the level check and null from the factory function.
 * The send queue and data objects passed in are not read.
 */
#include "Game/GameState/SaveGameState.h"

#include "Engine/Platform/NotBuiltYet.h"

SaveGameState::SaveGameState(const SendQueue&)
{
    NOT_BUILT_YET;
}

// The two process overloads differ only in pointer type, so a bare nullptr argument is ambiguous
// and must be cast. Only this one reports a result.
bool SaveGameState::process(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void SaveGameState::processError()
{
    NOT_BUILT_YET;
}

void SaveGameState::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

int SaveGameState::checkLevel(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return 0;
}

void SaveGameState::parseOpenGraph(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void SaveGameState::parseSyncResponse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// A free function whose result must be tested for null before use.
SaveGameState* CreateSaveGameStateService(const SendQueue&)
{
    NOT_BUILT_YET;
    return nullptr;
}
