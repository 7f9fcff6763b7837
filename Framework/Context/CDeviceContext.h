#pragma once

#include "Framework/Context/CBaseContext.h"

#include <cstdint>
#include <string>

namespace Zentik
{
/// Identifiers, model, language, memory and country of the device.
class CDeviceContext : public CBaseContext
{
public:
    CDeviceContext();

    virtual bool isLowEndDevice() const;

    virtual const std::string& getDeviceId() const { return m_deviceId; }
    virtual void setDeviceId(const std::string& id) { m_deviceId = id; }
    virtual const std::string& getMACAddress() const { return m_macAddress; }
    virtual const std::string& getPlatformName() const { return m_platformName; }
    virtual const std::string& getOSLanguage() const { return m_osLanguage; }
    virtual const std::string& getOSVersion() const { return m_osVersion; }
    virtual const std::string& getDeviceModel() const { return m_deviceModel; }
    virtual int64_t getRAMSize() const { return m_ramSize; }
    virtual int64_t getCPUFrequency() const { return m_cpuFrequency; }
    virtual const std::string& getCountryCode() const { return m_countryCode; }
    virtual const std::string& getSerialNumber() const { return m_serialNumber; }
    /// Digest of the serial number.
    virtual const std::string& getDevsn() const { return m_devsn; }
    virtual const std::string& getAndroidId() const { return m_androidId; }
    /// Digest of the Android id.
    virtual const std::string& getDevaid() const { return m_devaid; }

    /// For push messages. False, and the old one stays, for null.
    const std::string& getDeviceToken() const { return m_deviceToken; }
    bool setDeviceToken(const char* token);
    /// For attribution. False, and the old one stays, for null.
    const std::string& getMatId() const { return m_matId; }
    bool setMatId(const char* id);

private:
    std::string m_deviceToken;
    std::string m_matId;
    std::string m_deviceId;
    std::string m_macAddress;
    std::string m_platformName;
    std::string m_osLanguage;
    std::string m_osVersion;
    std::string m_deviceModel;
    int64_t m_ramSize = 0;
    int64_t m_cpuFrequency = 0;
    std::string m_countryCode;
    std::string m_serialNumber;
    std::string m_devsn;
    std::string m_androidId;
    std::string m_devaid;
};
}
