#pragma once

#include "Game/SecondFarm/CSecondFarmContext.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// Starts and ends the load of the second farm.
class CSecondFarmController : public QMAlertWindowDelegate
{
public:
    CSecondFarmContext* getContext() { return &m_context; }

    /// Shows the loading screen. False without one.
    bool startLoading();
    void closeLoading();
    /// Offers to try again after a failure.
    void onLoadingFinished(bool success);
    bool isInLoading() const { return m_isInLoading; }

    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    CSecondFarmContext m_context;
    bool m_isInLoading = false;
};
