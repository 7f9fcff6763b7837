/*
 * Defines the game's link to social networks: login and logout, the service's callbacks, requests
 * and shares, and the platforms an account is bound to. The callbacks return nothing, and those
 * for an outcome take a bool. The queries describe a player who is not connected: the status is
 * zero, the service is null, no permission is held and no platform is bound.
 */
#include "Game/SocialNetwork/CSNSManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Framework/SocialNetwork/ISNSDelegate.h"

void CSNSManager::init()
{
    NOT_BUILT_YET;
}

int CSNSManager::getLoginStatus()
{
    NOT_BUILT_YET;
    return 0;
}

void CSNSManager::logout()
{
    NOT_BUILT_YET;
}

void CSNSManager::exitCheck()
{
    NOT_BUILT_YET;
}

CSNSManager::CSNSManager()
{
    NOT_BUILT_YET;
}

CSNSManager::~CSNSManager() = default;

void CSNSManager::onAuth(bool)
{
    NOT_BUILT_YET;
}

// The user comes by value, so this callback has its own copy and the sender may drop its object.
void CSNSManager::onGotUserData(Zentik::SNSUser)
{
    NOT_BUILT_YET;
}

// The list is only borrowed for the length of the call, so whatever is needed later has to be
// copied.
void CSNSManager::onGotGameFriends(const std::vector<Zentik::SNSUser>&)
{
    NOT_BUILT_YET;
}

void CSNSManager::onGotNoGameFriends(const std::vector<Zentik::SNSUser>&)
{
    NOT_BUILT_YET;
}

void CSNSManager::onShared(bool)
{
    NOT_BUILT_YET;
}

void CSNSManager::onSharedToOther(bool)
{
    NOT_BUILT_YET;
}

void CSNSManager::onSharedImage(bool)
{
    NOT_BUILT_YET;
}

void CSNSManager::onSharedCancelled()
{
    NOT_BUILT_YET;
}

void CSNSManager::onAskedExtraPermission(bool, const std::string&)
{
    NOT_BUILT_YET;
}

// Takes the list by value, unlike the friend callbacks, so it can be changed or moved from here
// without touching the sender's list.
void CSNSManager::onSentRequest(bool, std::vector<std::string>)
{
    NOT_BUILT_YET;
}

void CSNSManager::onCheckedIsInGroup(bool)
{
    NOT_BUILT_YET;
}

void CSNSManager::onMessageBoxClosed(char, int, void*)
{
    NOT_BUILT_YET;
}

void CSNSManager::setDefaultPermissions(const std::string&)
{
    NOT_BUILT_YET;
}

// May give null, so callers must test the service before they call it.
Zentik::ISNSService* CSNSManager::getSNSService() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CSNSManager::login(bool)
{
    NOT_BUILT_YET;
}

void CSNSManager::loginFromPreloginState()
{
    NOT_BUILT_YET;
}

void CSNSManager::onGameLoadFinished()
{
    NOT_BUILT_YET;
}

void CSNSManager::syncSNSDataToServer()
{
    NOT_BUILT_YET;
}

// False tells the caller that no reminder was shown.
bool CSNSManager::showLoginReminderIfNeed()
{
    NOT_BUILT_YET;
    return false;
}

void CSNSManager::getNoGameFriends()
{
    NOT_BUILT_YET;
}

void CSNSManager::inviteFriends()
{
    NOT_BUILT_YET;
}

// One of three overloads that differ in the second argument. A string literal there picks this
// one.
void CSNSManager::sendRequest(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

void CSNSManager::sendRequest(const std::string&, const std::vector<std::string>&)
{
    NOT_BUILT_YET;
}

// A literal nullptr as second argument picks this overload, because a pointer conversion ranks
// above building a string.
void CSNSManager::sendRequest(const std::string&, engine::Array*)
{
    NOT_BUILT_YET;
}

void CSNSManager::checkIsInGroup(const std::string&)
{
    NOT_BUILT_YET;
}

// Five strings in a row: the compiler cannot catch a wrong order, so compare calls with the
// declaration.
int CSNSManager::share(const std::string&, const std::string&, const std::string&, const std::string&,
                       const std::string&)
{
    NOT_BUILT_YET;
    return 0;
}

int CSNSManager::shareImage(const std::string&, const std::string&, engine::Image*)
{
    NOT_BUILT_YET;
    return 0;
}

int CSNSManager::shareOpenGraph(const std::string&, const std::map<std::string, std::string>&)
{
    NOT_BUILT_YET;
    return 0;
}

void CSNSManager::shareImgWithMsger(engine::Image*)
{
    NOT_BUILT_YET;
}

int CSNSManager::getShareImageMethod() const
{
    NOT_BUILT_YET;
    return 0;
}

// False for any name, including an empty one.
bool CSNSManager::hasPermission(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

bool CSNSManager::showAskExtraPermissionAlertIfNeed(bool)
{
    NOT_BUILT_YET;
    return false;
}

kSNSPlatform CSNSManager::getPlatformEnum(const std::string&)
{
    NOT_BUILT_YET;
    // Empty braces value-initialize the result, which for an enum is the value zero, whether or
    // not an enumerator has that value.
    return {};
}

void CSNSManager::setPlatFormBindInfo(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

bool CSNSManager::isPlatformBound(kSNSPlatform)
{
    NOT_BUILT_YET;
    return false;
}

// A string literal selects this overload, as it does not convert to the platform type. Both
// overloads answer false, in line with isBoundAnyPlatform.
bool CSNSManager::isPlatformBound(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool CSNSManager::isBoundAnyPlatform() const
{
    NOT_BUILT_YET;
    return false;
}

// An empty string goes with isPlatformBound being false, so callers should check for it before
// they use the id.
std::string CSNSManager::getBoundPlatformID(kSNSPlatform)
{
    NOT_BUILT_YET;
    return {};
}

void CSNSManager::logTaskFinished(int)
{
    NOT_BUILT_YET;
}

// The amount is a float, which holds about seven significant digits; larger sums lose their last
// decimals before they arrive here.
void CSNSManager::logPurchaseEvent(const std::string&, float, bool)
{
    NOT_BUILT_YET;
}

void CSNSManager::sendBIEvent()
{
    NOT_BUILT_YET;
}
