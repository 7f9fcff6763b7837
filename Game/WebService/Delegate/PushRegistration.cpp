/*
 * Defines PushRegistration's members, most of them marked NOT_BUILT_YET.
 */
#include "Game/WebService/Delegate/PushRegistration.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Framework/Serialize/CJSONWriter.h"

void PushRegistration::doRegister()
{
    NOT_BUILT_YET;
}

PushRegistration::PushRegistration()
{
    NOT_BUILT_YET;
}

// Defaulted here and not in the header, where CJSONWriter is only forward-declared: destroying the
// unique_ptr m_body needs the complete type, which this file includes.
PushRegistration::~PushRegistration() = default;

void PushRegistration::addParameter(const char*, const std::string&)
{
    NOT_BUILT_YET;
}

std::string PushRegistration::calculateKey(const char*) const
{
    NOT_BUILT_YET;
    return {};
}
