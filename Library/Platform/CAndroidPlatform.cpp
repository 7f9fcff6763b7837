#include "Library/Platform/CAndroidPlatform.h"

#include "Engine/Platform/Device.h"
#include "Library/Platform/JNIEnvPtr.h"

using namespace engine;

namespace Zentik
{
namespace
{
std::string ask(const char* method)
{
    return java::call(nativeUtils, method, std::string());
}
}

void CAndroidPlatform::getName(std::string& name)
{
    name = "android";
}

bool CAndroidPlatform::getMACAddress(std::string& address)
{
    if (!java::getEnvironment())
        return false;
    address = ask("getMacAddress");
    return true;
}

void CAndroidPlatform::getOSLanguage(std::string& language)
{
    constexpr const char* names[][2] = {{"zh", "zh-Hans"}, {"tw", "zh-Hant"}, {"ar", "ar-AE"}, {"ru", "ru-RU"}};
    language = getCurrentLanguage();
    for (const auto& [code, name] : names)
        if (language == code)
        {
            language = name;
            return;
        }
}

void CAndroidPlatform::getOSVersion(std::string& version)
{
    version = ask("getDeviceOS");
}

void CAndroidPlatform::getDeviceModel(std::string& model)
{
    model = ask("getDeviceModel");
}

void CAndroidPlatform::getCountryCode(std::string& code)
{
    code = ask("getCountryCode");
}

int64_t CAndroidPlatform::getRAMSize()
{
    return java::call(nativeUtils, "getRAMSize", int64_t{0});
}

int64_t CAndroidPlatform::getCPUFrequency()
{
    return java::call(nativeUtils, "getCPUFrequency", int64_t{0});
}

void CAndroidPlatform::getSerialNumber(std::string& number)
{
    number = ask("getSerialNumber");
}

void CAndroidPlatform::getAndroidId(std::string& id)
{
    id = ask("getAndroidId");
}

std::string CAndroidPlatform::getUUID()
{
    return ask("getUUID");
}
}
