#pragma once

#include "Library/Net/HTTP/CWebRequestBase.h"

#include <string>
#include <utility>
#include <vector>

namespace Zentik
{
class IDataObject;
}

/// Tells the push service where messages for this device go.
class PushRegistration : public Zentik::CWebRequestBase
{
public:
    /// Does nothing for a device without a push token, or while the server names no service.
    static void doRegister();

    PushRegistration();

    virtual void process(Zentik::IDataObject*) {}
    void addParameter(const char* name, const std::string& value) { m_parameters.emplace_back(name, value); }
    /// Signs what was added so far.
    std::string calculateKey(const char* secret) const;

private:
    std::vector<std::pair<std::string, std::string>> m_parameters;
};
