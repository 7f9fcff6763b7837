/*
 * Defines IdentityVerification's doVerify and pass, its constructor, the reply handler and the
 * callbacks for success and failure, all marked NOT_BUILT_YET. doVerify takes the same three
 * argument types as the constructor.
 */
#include "Game/WebService/Delegate/IdentityVerification.h"

#include "Engine/Platform/NotBuiltYet.h"

void IdentityVerification::doVerify(const char*, const char*, int)
{
    NOT_BUILT_YET;
}

void IdentityVerification::pass()
{
    NOT_BUILT_YET;
}

IdentityVerification::IdentityVerification(const char*, const char*, int)
{
    NOT_BUILT_YET;
}

void IdentityVerification::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void IdentityVerification::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void IdentityVerification::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
