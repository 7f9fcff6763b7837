/*
 * Declares the record of a user and the callbacks through which a social-network service hands
 * back its results.
 */
#pragma once

#include <string>
#include <vector>

namespace Zentik
{
/// A user of a social network.
struct SNSUser
{
    std::string id;
    std::string name;
    std::string email;
    std::string pictureURL;
    bool flag = false; ///< nothing uses it
};

/// Receives the results of the social-network service.
class ISNSDelegate
{
public:
    virtual ~ISNSDelegate() = default;

    virtual void onAuth(bool success) = 0;
    // The user comes by value and may be kept or moved from.
    virtual void onGotUserData(SNSUser user) = 0;
    // Lists of users come by reference, so copy whatever has to outlive the call.
    virtual void onGotGameFriends(const std::vector<SNSUser>& friends) = 0;
    virtual void onGotNoGameFriends(const std::vector<SNSUser>& friends) = 0;
    virtual void onShared(bool success) = 0;
    virtual void onSharedToOther(bool success) = 0;
    virtual void onSharedImage(bool success) = 0;
    virtual void onSharedCancelled() = 0;
    virtual void onAskedExtraPermission(bool granted, const std::string& permission) = 0;
    virtual void onSentRequest(bool success, std::vector<std::string> friends) = 0;
    // Has an empty body, so a receiver may leave it out, unlike the others.
    virtual void onCheckedIsInGroup(bool /*isIn*/) {}
};
}
