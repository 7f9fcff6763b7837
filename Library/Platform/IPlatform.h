#pragma once

#include <cstdint>
#include <string>

namespace Zentik
{
/// Facts about the device and its operating system.
class IPlatform
{
public:
    virtual ~IPlatform() = default;

    virtual void getName(std::string& name) = 0;
    /// False, and the text stays, when it can't be had.
    virtual bool getMACAddress(std::string& address) = 0;
    virtual void getOSLanguage(std::string& language) = 0;
    virtual void getOSVersion(std::string& version) = 0;
    virtual void getDeviceModel(std::string& model) = 0;
    virtual void getCountryCode(std::string& code) = 0;
    virtual int64_t getRAMSize() { return 0; }
    virtual int64_t getCPUFrequency() { return 0; }
    virtual void getSerialNumber(std::string& number) = 0;
    virtual void getAndroidId(std::string& id) = 0;
    virtual std::string getUUID() = 0;
};
}
