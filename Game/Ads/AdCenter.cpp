/*
 * Ties together the offering, playing and rewarding of ads. The constructor does real work: it
 * creates the contexts for video and picture ads, which then live as long as the centre holds
 * them. The other methods run NOT_BUILT_YET and do not consult those contexts, so availability
 * checks are false, the provider is null and callbacks pass nothing on.
 */
#include "Game/Ads/AdCenter.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Ads/AdContext.h"
#include "Game/Ads/ImageAdContext.h"

// Each context goes from new straight into adopt, so no raw pointer is left here to release.
// Members are initialised in the order the class declares them, not the order of this list; should
// the second one throw, the first is already a complete member and is cleaned up.
AdCenter::AdCenter()
    : m_adContext(engine::Ref<AdContext>::adopt(new AdContext)),
      m_imageAdContext(engine::Ref<ImageAdContext>::adopt(new ImageAdContext))
{
}

// Defined here, where both context headers are included, so that the full types are known when the
// two references are destroyed.
AdCenter::~AdCenter() = default;

void AdCenter::onAdFinished(const std::map<std::string, std::string>&)
{
    NOT_BUILT_YET;
}

void AdCenter::onError(int)
{
    NOT_BUILT_YET;
}

void AdCenter::onAdReady()
{
    NOT_BUILT_YET;
}

Zentik::IVideoAdProvider* AdCenter::getVideoAdProvider()
{
    NOT_BUILT_YET;
    // Null has to be ruled out before calling play or isReady on the result.
    return nullptr;
}

void AdCenter::initVideoAd()
{
    NOT_BUILT_YET;
}

bool AdCenter::isAdAvailable(EAdVideoEnter)
{
    NOT_BUILT_YET;
    return false;
}

// Independent of the overload that takes an entry point: neither asks the other, so a change in
// the rules has to be made in both.
bool AdCenter::isAdAvailable()
{
    NOT_BUILT_YET;
    return false;
}

bool AdCenter::couldPlayVideoAd(EAdVideoEnter)
{
    NOT_BUILT_YET;
    return false;
}

void AdCenter::playVideo(EAdVideoEnter)
{
    NOT_BUILT_YET;
}

void AdCenter::startAdRemindSchedule(float)
{
    NOT_BUILT_YET;
}

void AdCenter::stopAdRemindSchedule()
{
    NOT_BUILT_YET;
}

void AdCenter::cancelAllAd()
{
    NOT_BUILT_YET;
}

void AdCenter::registerAdFinishScriptHandler(int)
{
    NOT_BUILT_YET;
}

void AdCenter::unregisterAdFinishScriptHandler()
{
    NOT_BUILT_YET;
}

void AdCenter::executeAdFinishScriptHandler(int)
{
    NOT_BUILT_YET;
}

void AdCenter::onGotAdRewards()
{
    NOT_BUILT_YET;
}

void AdCenter::requestGotAdRewards()
{
    NOT_BUILT_YET;
}

void AdCenter::requestWatchedAd()
{
    NOT_BUILT_YET;
}

// The result would travel through the string reference, as the method returns nothing; the body
// leaves that string as the caller passed it. On Android long has 32 bits in 32-bit builds and 64
// in 64-bit ones, which limits the numbers that fit.
void AdCenter::generateSecret(long, std::string&)
{
    NOT_BUILT_YET;
}

void AdCenter::checkUnclaimedAd()
{
    NOT_BUILT_YET;
}

bool AdCenter::isImageAdAvailable()
{
    NOT_BUILT_YET;
    return false;
}

bool AdCenter::showImageAd()
{
    NOT_BUILT_YET;
    return false;
}

void AdCenter::trackImageAdView()
{
    NOT_BUILT_YET;
}

void AdCenter::trackImageAdClick()
{
    NOT_BUILT_YET;
}

void AdCenter::getImageAdConfigIfNeed()
{
    NOT_BUILT_YET;
}

void AdCenter::onAdReminded(float)
{
    NOT_BUILT_YET;
}
