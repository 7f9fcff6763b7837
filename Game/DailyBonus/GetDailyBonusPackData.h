#pragma once

#include "Game/WebService/CWebService.h"

/// Fetches the package of every fifth day of a streak.
class GetDailyBonusPackData : public CWebService
{
public:
    GetDailyBonusPackData();

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
