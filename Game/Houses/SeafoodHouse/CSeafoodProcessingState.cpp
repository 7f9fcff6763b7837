/*
 * Carries out one queue entry's members; whether the fish is done is worked out against the server
 * clock on each call, not stored.
 */
#include "Game/Houses/SeafoodHouse/CSeafoodProcessingState.h"

#include "Engine/Base/Values.h"
#include "Game/Session/GameState/QMGameStateController.h"

CSeafoodProcessingState::CSeafoodProcessingState() = default;

CSeafoodProcessingState::CSeafoodProcessingState(const CSeafoodProcessingState& other) = default;

CSeafoodProcessingState& CSeafoodProcessingState::operator=(const CSeafoodProcessingState& other) = default;

CSeafoodProcessingState::~CSeafoodProcessingState() = default;

engine::String* CSeafoodProcessingState::getProcessingStateId() const
{
    return m_processingStateId.get();
}

void CSeafoodProcessingState::setProcessingStateId(engine::String* value)
{
    m_processingStateId = value;
}

bool CSeafoodProcessingState::hasFinished() const
{
    // The end time itself counts as done: for an end time of 1000, a server time of 999.5 gives
    // false and 1000 gives true.
    return QMGameStateController::getServerTime() >= static_cast<double>(m_processingEndTime);
}
