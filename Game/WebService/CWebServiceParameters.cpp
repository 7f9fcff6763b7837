/*
 * Defines the members of CWebService that take request parameters, as bodies that run the
 * NOT_BUILT_YET marker and pass nothing on. The addDataParam overloads are told apart by the type
 * of the value alone, so the caller's type decides which one runs. Where a result is due it is
 * neutral: an empty string for the signature and the request id, false for the token check.
 */
#include "Game/WebService/CWebService.h"

#include "Engine/Platform/NotBuiltYet.h"

void CWebService::addActionParams(const char*, bool)
{
    NOT_BUILT_YET;
}

void CWebService::addGiftActionParams(const char*)
{
    NOT_BUILT_YET;
}

void CWebService::addOpenGraphActionParams(const char*)
{
    NOT_BUILT_YET;
}

void CWebService::addCommonParams()
{
    NOT_BUILT_YET;
}

void CWebService::makeDocPostReq()
{
    NOT_BUILT_YET;
}

// A string literal or char pointer lands here. A pointer to another type does not: among these
// overloads it converts to bool and compiles without a cast.
void CWebService::addDataParam(const char*, const char*)
{
    NOT_BUILT_YET;
}

// Takes short and char values too, through integer promotion. An unsigned int matches none of
// these overloads exactly and is ambiguous without a cast.
void CWebService::addDataParam(const char*, int)
{
    NOT_BUILT_YET;
}

// On platforms where int64_t is long long and not long, such a value is ambiguous among these
// overloads and needs a cast.
void CWebService::addDataParam(const char*, long)
{
    NOT_BUILT_YET;
}

void CWebService::addDataParam(const char*, unsigned long)
{
    NOT_BUILT_YET;
}

// A float is promoted to double and arrives here.
void CWebService::addDataParam(const char*, double)
{
    NOT_BUILT_YET;
}

void CWebService::addDataParam(const char*, bool)
{
    NOT_BUILT_YET;
}

void CWebService::addDataArrayParam(const char*, const char*)
{
    NOT_BUILT_YET;
}

void CWebService::addDataDictionaryParam(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CWebService::addCommonDataParams()
{
    NOT_BUILT_YET;
}

void CWebService::addAppVersion()
{
    NOT_BUILT_YET;
}

// The time-like or other 64-bit argument has no influence: the result is an empty string for every
// value.
std::string CWebService::getSign(int64_t)
{
    NOT_BUILT_YET;
    return {};
}

// False for every token, also right after setQMSToken.
bool CWebService::isTokenValid()
{
    NOT_BUILT_YET;
    return false;
}

std::string CWebService::getRequestId()
{
    NOT_BUILT_YET;
    return {};
}
