#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForParsing.h"

/// Reads the fetched data of the second farm.
class GameLoadStepParseSecondFram : public GameLoadStepForParsing
{
public:
    explicit GameLoadStepParseSecondFram(Zentik::CWebRequestBase* answer);
};
