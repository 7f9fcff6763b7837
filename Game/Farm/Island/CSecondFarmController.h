#pragma once

#include "Game/Farm/Island/CSecondFarmContext.h"
#include "Game/Farm/Scene/FarmLoadController.h"

/// Starts and ends the load of the second farm.
class CSecondFarmController : public FarmLoadController
{
public:
    CSecondFarmContext* getContext() { return &m_context; }

    /// Shows the loading screen. False without one.
    bool startLoading();
    void closeLoading();
    /// Offers to try again after a failure.
    void onLoadingFinished(bool success);

private:
    CSecondFarmContext m_context;
};
