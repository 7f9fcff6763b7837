#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Fetches the package of every fifth day of a streak.
class GetDailyBonusPackData : public CWebService
{
public:
    GetDailyBonusPackData();

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;

    /// The day counts as claimed, also where the package is empty.
    bool isGranted() const { return m_isGranted; }

private:
    bool m_isGranted = false;
};
