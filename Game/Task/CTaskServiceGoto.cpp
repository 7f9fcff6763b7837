/*
 * Turns sub-tasks into display text, item ids and navigation, with neutral answers: empty text, 0,
 * false or null. The sub-task pointer is not read, so null is accepted throughout.
 */
#include "Game/Task/CTaskService.h"

#include "Engine/Platform/NotBuiltYet.h"

// The empty literal is never null and must not be freed. The int reference is not written, so
// initialise it first.
const char* CTaskService::getSubTaskGotoString(SubTaskData*, int&)
{
    NOT_BUILT_YET;
    return "";
}

bool CTaskService::subTaskGoto(SubTaskData*, int)
{
    NOT_BUILT_YET;
    return false;
}

int CTaskService::getItemId(SubTaskData*)
{
    NOT_BUILT_YET;
    return 0;
}

std::string CTaskService::getSubTaskProgressString(SubTaskData*, int)
{
    NOT_BUILT_YET;
    return {};
}

// Null is the result for all arguments; check it before adding the layer to a parent.
CMaterialTapTipsLayer* CTaskService::getMaterialTapTipsLayer(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}
