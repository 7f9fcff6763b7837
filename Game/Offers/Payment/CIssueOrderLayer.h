#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

class QMAlertWindow;

/// Tells the player that an order left over from an earlier start is being checked, and then how that ended. It waits
/// its turn in the popup queue.
class CIssueOrderLayer : public engine::Layer, public QMAlertWindowDelegate
{
public:
    static CIssueOrderLayer* create();
    bool init() override;
    void onExit() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    void showAlert(const char* text);

    // The one that is open or waits

    static void open();
    /// Says how the check has ended. False when no layer is there to say it.
    static bool tell(const char* text);
    /// The check takes longer: the player needn't wait for it.
    static void stopWaiting();
    static void close();

private:
    bool m_isChecking = true;
};
