#pragma once

#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// What the controllers of the second and the third farm have in common: their farm loads, and after a failure the
/// player may try again.
class FarmLoadController : public QMAlertWindowDelegate
{
public:
    bool isInLoading() const { return m_isInLoading; }
    /// The load was ended by force, and nobody hears of it.
    void abandonLoading() { m_isInLoading = false; }

    /// "Try again" begins the load anew. Whatever closes the question leads home.
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

protected:
    virtual void retry();
    /// One question at a time, whichever farm asks.
    void offerRetry(const char* messageKey);
    /// For the platform's achievements.
    static void reportLand();

    bool m_isInLoading = false;
};
