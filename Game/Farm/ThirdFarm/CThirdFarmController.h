#pragma once

#include "Game/Farm/Scene/FarmLoadController.h"
#include "Game/Farm/ThirdFarm/CThirdFarmContext.h"

/// Starts and ends the load of the third farm.
class CThirdFarmController : public FarmLoadController
{
public:
    CThirdFarmContext* getContext() { return &m_context; }

    /// Shows the scripts' loading screen. False without one.
    bool startLoading();
    void closeLoading();
    /// Offers to try again after a failure.
    void onLoadingFinished(bool success);

protected:
    /// Scripts load this farm, so there is no loader to begin again.
    void retry() override;

private:
    CThirdFarmContext m_context;
};
