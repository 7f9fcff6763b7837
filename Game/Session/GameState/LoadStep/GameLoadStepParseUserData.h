#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForParsing.h"

/// Reads the farm that a light reload has fetched.
class GameLoadStepParseUserData : public GameLoadStepForParsing
{
public:
    explicit GameLoadStepParseUserData(Zentik::CWebRequestBase* answer);
};
