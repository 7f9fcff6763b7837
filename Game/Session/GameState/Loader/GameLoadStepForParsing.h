#pragma once

#include "Game/Session/GameState/Loader/CGameLoadStep.h"

#include <memory>

namespace Zentik
{
class CWebRequestBase;
}
class CWebService;

/// The base of load steps that read what an earlier step has fetched.
class GameLoadStepForParsing : public CGameLoadStep
{
public:
    ~GameLoadStepForParsing() override;
    void execute() override;

protected:
    /// The parser gets a copy of the answer.
    GameLoadStepForParsing(int type, std::unique_ptr<CWebService> parser, Zentik::CWebRequestBase* answer);

private:
    std::unique_ptr<CWebService> m_parser;
};
