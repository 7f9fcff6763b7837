/*
 * Fills in the social-network interface with empty bodies, so that callers can hold a service
 * without asking whether there is one. Questions are answered with false, 0, null or an empty
 * text, and no call ever reaches a delegate. The 0 from share tells the caller that sharing can't
 * begin, so there is no result to wait for.
 */
#pragma once

#include "Framework/SocialNetwork/ISNSService.h"

namespace Zentik
{
/// Stands in where no social network is available: takes every call, and nothing happens.
class CDummySNSService : public ISNSService
{
public:
    void setKey(const std::string&) override {}
    void init() override {}
    // No onAuth follows, so a caller must not make its progress depend on it.
    void login() override {}
    void logout() override {}
    bool getIsLoggedIn() override { return false; }
    void getUserData() override {}
    void getGameFriends() override {}
    void getNoGameFriends() override {}
    void invite(const char*, const char*) override {}
    bool shareImgWithMsger(engine::Image*) override { return false; }
    int share(const std::string&, const std::string&, const std::string&, const std::string&,
              const std::string&) override
    {
        return 0;
    }
    int shareImage(const std::string&, const std::string&, engine::Image*) override { return 0; }
    int getShareImageMethod() override { return 0; }
    int shareOpenGraph(const std::string&, const std::map<std::string, std::string>&) override { return 0; }
    void sendRequest(const std::vector<std::string>&, const std::string&) override {}
    bool hasPermission(const std::string&) override { return false; }
    void askExtraPermission(const std::string&) override {}
    std::string getAccessToken() override { return {}; }
    void logTaskFinished(const char*, int, int) override {}
    void logPurchaseSuccess(float, int) override {}
    void logEvent(const char*, int) override {}
    void checkIsInGroup(const std::string&) override {}
    // Nothing is stored, so getDefaultPermissions keeps giving an empty text.
    void setDefaultPermissions(const char*) override {}
    bool isSNSSDKAvailable() override { return false; }
    void setDelegate(ISNSDelegate*) override {}
    // Stays null even after setDelegate, so callers have to test it.
    ISNSDelegate* getDelegate() override { return nullptr; }
};
}
