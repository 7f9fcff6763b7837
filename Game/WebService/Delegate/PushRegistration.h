#pragma once

#include "Library/Net/HTTP/CWebRequestBase.h"

#include <map>
#include <memory>
#include <string>

namespace Zentik
{
class CJSONWriter;
class IDataObject;
}

/// Tells the push service where messages for this device go.
class PushRegistration : public Zentik::CWebRequestBase
{
public:
    /// Does nothing for a device without a push token, or while the server names no service.
    static void doRegister();

    PushRegistration();
    ~PushRegistration() override;

    virtual void process(Zentik::IDataObject*) {}
    void addParameter(const char* name, const std::string& value);
    /// Signs what was added so far.
    std::string calculateKey(const char* secret) const;

private:
    std::map<std::string, std::string> m_parameters;
    std::unique_ptr<Zentik::CJSONWriter> m_body;
};
