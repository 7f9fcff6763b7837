/*
 * Declares the Java-backed form of QMSToraviService: the getters answer at once, while log-ins and
 * purchases are answered later through the base class's queue.
 */
#pragma once

#include "Game/Offers/Payment/QMSToraviService.h"

#include <string>

/// The publisher's service as the Java side has it.
class CQMSToraviServiceAndroid : public QMSToraviService
{
public:
    void initialize() override;
    // The time step isn't used; it is there so that the scheduler can call this.
    void prepare(float) override;
    int getChannelId() override;
    std::string getChannelName() override;
    std::string getUserInfo() override;
    void showPrivacyWindow() override;
    void showUserServiceWindow() override;
    void showUserCenter() override;
    void showGuestLimitedWindow() override;
    void showRealNameAuthWindow() override;
    void onMinorOnlineRestrictionsCloseGame() override;
    void onTrialTimeOutShowLogin() override;
    void loadProducts() override;
    void login() override;
    void logout() override;
    bool isLoggedIn() override;
    void setLoginType(int type) override;
    void doPurchase(int itemId, const std::string& extra) override;

protected:
    // Passes on m_guid, which initialize has to fill first.
    void setGuid();
};
