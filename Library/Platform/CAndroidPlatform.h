#pragma once

#include "Library/Platform/IPlatform.h"

namespace Zentik
{
/// Asks the Java side for the facts about the device.
class CAndroidPlatform : public IPlatform
{
public:
    void getName(std::string& name) override;
    bool getMACAddress(std::string& address) override;
    void getOSLanguage(std::string& language) override;
    void getOSVersion(std::string& version) override;
    void getDeviceModel(std::string& model) override;
    void getCountryCode(std::string& code) override;
    int64_t getRAMSize() override;
    int64_t getCPUFrequency() override;
    void getSerialNumber(std::string& number) override;
    void getAndroidId(std::string& id) override;
    std::string getUUID() override;
};
}
