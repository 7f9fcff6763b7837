/*
 * Answers the getters of the web context with fixed neutral values: empty strings, an empty list,
 * false and 0. The setters keep nothing, so a value that was set is not what the getter returns
 * afterwards. Getters that return a reference lend out a static object, which lives on after the
 * call. The conf address, the switches and the retry counts are virtual, so a derived context can
 * supply its own; the service addresses are not.
 */
#include "Game/WebService/CWebContext.h"
#include "Engine/Platform/NotBuiltYet.h"

CWebContext::~CWebContext() = default;

CWebContext::CWebContext()
{
    NOT_BUILT_YET;
}

const std::string& CWebContext::getServerConfURL() const
{
    NOT_BUILT_YET;
    // The caller gets a reference, so the string has to outlive the call; a plain local would
    // leave it dangling. All contexts share this one object.
    static std::string none;
    return none;
}

bool CWebContext::getIncrementUpdating() const
{
    NOT_BUILT_YET;
    return false;
}

void CWebContext::setIncrementUpdating(bool)
{
    NOT_BUILT_YET;
}

bool CWebContext::getUsingMsgpack() const
{
    NOT_BUILT_YET;
    return false;
}

void CWebContext::setUsingMsgpack(bool)
{
    NOT_BUILT_YET;
}

int CWebContext::getRetryCountForConfig() const
{
    NOT_BUILT_YET;
    return 0;
}

void CWebContext::setRetryCountForConfig(int)
{
    NOT_BUILT_YET;
}

int CWebContext::getRetryCountForFallbackServiceURL() const
{
    NOT_BUILT_YET;
    return 0;
}

void CWebContext::setRetryCountForFallbackServiceURL(int)
{
    NOT_BUILT_YET;
}

const std::string& CWebContext::getServiceURL() const
{
    NOT_BUILT_YET;
    // A separate static from the one in getServerConfURL, so the two references never name the
    // same string.
    static std::string none;
    return none;
}

void CWebContext::setServiceURL(const char*)
{
    NOT_BUILT_YET;
}

const std::string& CWebContext::getDefaultServiceURL() const
{
    NOT_BUILT_YET;
    static std::string none;
    return none;
}

void CWebContext::setDefaultServiceURL(const char*)
{
    NOT_BUILT_YET;
}

const std::vector<std::string>& CWebContext::getFallbackUrlList() const
{
    NOT_BUILT_YET;
    // Static for the same reason as the strings: the caller may keep the reference while it walks
    // the list.
    static std::vector<std::string> none;
    return none;
}

const char* CWebContext::getFallbackUrlByIndex(int) const
{
    NOT_BUILT_YET;
    return "";
}

void CWebContext::addFallbackUrl(const char*)
{
    NOT_BUILT_YET;
}

void CWebContext::clearFallbackUrls()
{
    NOT_BUILT_YET;
}
