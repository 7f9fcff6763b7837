/*
 * Answers drop and machine data questions with empty results: null, 0 or an empty string.
 */
#include "Game/CollectMachine/CCollectController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CCollectController::addCollectMachineData(const CollectMachineData&)
{
    NOT_BUILT_YET;
}

CollectMachineData* CCollectController::getCollectMachineData(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

int CCollectController::randomDrop(int, int, engine::Node*)
{
    NOT_BUILT_YET;
    return 0;
}

// Differs from the overload above by one more int before the node; both give 0.
int CCollectController::randomDrop(int, int, int, engine::Node*)
{
    NOT_BUILT_YET;
    return 0;
}

// The two reference parameters are not written, so the caller must give them values before the
// call.
int CCollectController::machineRandomDrop(int, int&, int&, bool)
{
    NOT_BUILT_YET;
    return 0;
}

int CCollectController::machineRandomDropForBp(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

void CCollectController::collectMachineRandomDrop(int, const std::string&, int, int)
{
    NOT_BUILT_YET;
}

void CCollectController::collectActivityRandomDrop(int, int, int)
{
    NOT_BUILT_YET;
}

void CCollectController::addActivityCollectionCount(int, int, int)
{
    NOT_BUILT_YET;
}

std::string CCollectController::getProducerType(int)
{
    NOT_BUILT_YET;
    return {};
}
