#pragma once

#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

namespace engine
{
struct Size;
}

/// Shows the notices that end the game for now, and starts the game after the log-in.
class CustomAppController : public QMAlertWindowDelegate
{
public:
    static CustomAppController* sharedInstance();

    void showServerInMaintainModeAlert(const std::string& message);
    void showUpdateAlert();
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    /// The player is logged in: the normal load begins.
    void dealWithLoginIds();

    /// Wide screens need a longer way before a touch counts as moved.
    void setTouchThreshold(const engine::Size& screen);
    /// From now on the first touch after a long pause reloads the farm.
    void registerNoTouchLongTimeLightLoad();

private:
    enum class Notice
    {
        None = 0,
        Maintenance = 2,
        Update = 3
    };
    void showNotice(Notice notice, const char* message, const char* button);

    Notice m_notice = Notice::None;
};
