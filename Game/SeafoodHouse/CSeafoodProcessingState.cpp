/*
 * Construction, copying and the queries of a processing state each consist of the NOT_BUILT_YET
 * macro and, where a result is due, a fixed one: nullptr for the id and false for hasFinished. No
 * argument is read.
 */
#include "Game/SeafoodHouse/CSeafoodProcessingState.h"

#include "Engine/Platform/NotBuiltYet.h"

CSeafoodProcessingState::CSeafoodProcessingState()
{
    NOT_BUILT_YET;
}

CSeafoodProcessingState::CSeafoodProcessingState(const CSeafoodProcessingState&)
{
    NOT_BUILT_YET;
}

CSeafoodProcessingState& CSeafoodProcessingState::operator=(const CSeafoodProcessingState&)
{
    NOT_BUILT_YET;
    static CSeafoodProcessingState none;
    return none;
}

CSeafoodProcessingState::~CSeafoodProcessingState() = default;

engine::String* CSeafoodProcessingState::getProcessingStateId() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CSeafoodProcessingState::setProcessingStateId(engine::String*)
{
    NOT_BUILT_YET;
}

bool CSeafoodProcessingState::hasFinished() const
{
    NOT_BUILT_YET;
    return false;
}
