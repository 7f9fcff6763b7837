#pragma once

#include "Engine/Base/Object.h"
#include "Framework/Device/IMessageBox.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Library/Debugging/CErrorHandler.h"

#include <set>
#include <string>

/// Turns the errors of requests and load steps into what the player sees, and does what the player chooses then.
class CQMErrorHandler : public Zentik::CErrorHandler, public Zentik::IMessageBoxDelegate, public QMAlertWindowDelegate
{
public:
    /// Null in a program that hears of errors in another way.
    static CQMErrorHandler* instance();

    void onError(Zentik::CError* error) override;
    void onMessageBoxClosed(char button, int tag, void* userData) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    // By category of the error

    void onUserError(Zentik::CError* error);
    void onNetError(Zentik::CError* error);
    void onUserDataError(Zentik::CError* error);

    /// The device's boxes went with their activity. A load that waited for an answer begins again.
    void onMessageBoxesGone();
    /// The next network error is shown, even if an alert is up.
    void reset();
    /// The page that answers questions, with who asks. Empty without one.
    std::string getHelpURL() const;
    /// A network error waits for the player's answer. An alert that went with its scene doesn't count.
    bool isNetErrorAlertUp() const;
    void startCheckMaintainMode() {}

private:
    void onConfigurationUpdated();
    /// Nothing while the last one is up. The game goes on behind it, and hears the same with each answer.
    void showAlert(int code, bool hasSecondButton);
    /// False when there is nothing on stage to hold it.
    bool showNetErrorAlert(const std::string& message, int code);
    /// Nothing when the player hasn't answered the last one with the tag. A message is for those without a text.
    void showMessageBox(const char* title, const char* message, int tag);
    void showLoadingFailedMessageBox(Zentik::CError* error);

    engine::Weak<QMAlertWindow> m_netErrorAlert;
    bool m_isNetErrorAlertComing = false; ///< the scripts are asked for its text
    std::set<int> m_messageBoxes;         ///< tags of those that wait for the player's answer
};
