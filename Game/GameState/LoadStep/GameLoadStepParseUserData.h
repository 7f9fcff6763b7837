#pragma once

#include "Game/GameState/Loader/CGameLoadStep.h"

#include <memory>

class LightLoadParseUserData;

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
    ~GameLoadStepParseUserData() override;

    void execute() override;

private:
    std::unique_ptr<LightLoadParseUserData> m_parser;
};
