#pragma once

#include "Game/GameState/Loader/CGameLoadStep.h"

namespace Zentik
{
class CWebRequestBase;
}

/// Reads the farm that a light reload has fetched.
class GameLoadStepParseUserData : public CGameLoadStep
{
public:
    /// Keeps a copy of the answer.
    explicit GameLoadStepParseUserData(Zentik::CWebRequestBase* request);

    void execute() override;
};
