/*
 * Asks the platform once for the facts of the device and derives three digests from them. The
 * constructor does all the reading; afterwards only the device id, the push token and the
 * attribution id can change. Without a platform the strings stay empty and the numbers 0.
 */
#include "Framework/Context/CDeviceContext.h"

#include "Library/Global/CLibraryGlobal.h"
#include "Library/Platform/IPlatform.h"
#include "Library/Util/Md5.h"
#include "Library/Util/Text.h"

#include <algorithm>
#include <iterator>

namespace Zentik
{
namespace
{
// Compared as a whole and with case, so "iPhone2,1" matches but "iPhone2" would not.
constexpr const char* lowEndModels[] = {"iPod1,1", "iPod2,1",   "iPod3,1",   "iPod4,1",
                                        "iPad1,1", "iPhone1,1", "iPhone1,2", "iPhone2,1"};

/// What is unknown stays empty.
std::string digestOf(const std::string& identifier)
{
    return identifier.empty() ? "" : md5Hex(identifier);
}
}

CDeviceContext::CDeviceContext()
{
    IPlatform* const platform = getLibraryGlobal()->getPlatform();
    if (!platform)
        return;
    platform->getName(m_platformName);
    platform->getMACAddress(m_macAddress);
    platform->getOSLanguage(m_osLanguage);
    platform->getOSVersion(m_osVersion);
    platform->getDeviceModel(m_deviceModel);
    m_ramSize = platform->getRAMSize();
    m_cpuFrequency = platform->getCPUFrequency();
    platform->getCountryCode(m_countryCode);
    platform->getSerialNumber(m_serialNumber);
    platform->getAndroidId(m_androidId);

    // The digests come last because they need the raw values read above. setDeviceId can later
    // replace this one without touching the MAC address.
    m_deviceId = digestOf(m_macAddress);
    m_devsn = digestOf(m_serialNumber);
    m_devaid = digestOf(m_androidId);
}

bool CDeviceContext::isLowEndDevice() const
{
    return std::find(std::begin(lowEndModels), std::end(lowEndModels), m_deviceModel) != std::end(lowEndModels);
}

bool CDeviceContext::setDeviceToken(const char* token)
{
    return assignUnlessNull(m_deviceToken, token);
}

bool CDeviceContext::setMatId(const char* id)
{
    return assignUnlessNull(m_matId, id);
}
}
