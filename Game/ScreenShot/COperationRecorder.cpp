/*
 * Takes commands in as pointers and hands them out in a vector. getCommands returns an empty
 * vector for each number, so a caller can loop over the result without a special case.
 */
#include "Game/ScreenShot/COperationRecorder.h"

#include "Engine/Platform/NotBuiltYet.h"

COperationRecorder::~COperationRecorder() = default;

void COperationRecorder::addCommand(CCommand*)
{
    NOT_BUILT_YET;
}

void COperationRecorder::undo(bool)
{
    NOT_BUILT_YET;
}

void COperationRecorder::redo(bool)
{
    NOT_BUILT_YET;
}

void COperationRecorder::removeCommand(CCommand*)
{
    NOT_BUILT_YET;
}

std::vector<CCommand*> COperationRecorder::getCommands(int)
{
    NOT_BUILT_YET;
    return {};
}
