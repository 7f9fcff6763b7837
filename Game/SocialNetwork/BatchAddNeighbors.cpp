/*
 * Takes an array of neighbours when it is made and defines the step that handles the reply object.
 */
#include "Game/SocialNetwork/BatchAddNeighbors.h"

#include "Engine/Platform/NotBuiltYet.h"

BatchAddNeighbors::BatchAddNeighbors(engine::Array*)
{
    NOT_BUILT_YET;
}

void BatchAddNeighbors::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
