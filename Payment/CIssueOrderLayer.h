#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

class QMAlertWindow;

/// Is shown while an order of an earlier start is checked, among the queued popups.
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
    /// How the check has ended. False when there is none to say it.
    static bool tell(const char* text);
    static void close();
};
