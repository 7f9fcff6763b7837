#pragma once

#include "Game/GameState/Loader/CGameLoadStep.h"

namespace Zentik
{
class CWebRequestBase;
}

/// Reads the fetched data of the second farm.
class GameLoadStepParseSecondFram : public CGameLoadStep
{
public:
    /// Keeps a copy of the answer.
    explicit GameLoadStepParseSecondFram(Zentik::CWebRequestBase* request);

    void execute() override;
};
