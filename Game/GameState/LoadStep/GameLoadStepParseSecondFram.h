#pragma once

#include "Game/GameState/Loader/CGameLoadStep.h"

#include <memory>

class SecondFarmLoadingParseData;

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
    ~GameLoadStepParseSecondFram() override;

    void execute() override;

private:
    std::unique_ptr<SecondFarmLoadingParseData> m_parser;
};
