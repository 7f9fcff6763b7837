/*
 * Holds the performance record's two functions, both NOT_BUILT_YET alone.
 */
#include "Game/GameState/Loader/QMPerfSpeedBI.h"

#include "Engine/Platform/NotBuiltYet.h"

void QMPerfSpeedBI::addRecord(const std::string&, engine::Dictionary*)
{
    NOT_BUILT_YET;
}

void QMPerfSpeedBI::logPerf2BI()
{
    NOT_BUILT_YET;
}
