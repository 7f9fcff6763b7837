/*
 * Holds the time proof's entry point, constructor and process(), each NOT_BUILT_YET alone.
 */
#include "Game/GameState/ProofServerTime.h"

#include "Engine/Platform/NotBuiltYet.h"

void ProofServerTime::startProofServerTime()
{
    NOT_BUILT_YET;
}

ProofServerTime::ProofServerTime()
{
    NOT_BUILT_YET;
}

void ProofServerTime::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
