#pragma once

#include <string>

namespace engine
{
/// What the graphics card and the device can do. Without a GL context the answers are 0 and false.
class Configuration
{
public:
    static Configuration* instance();

    int getMaxTextureSize() const;
    bool checkForGLExtension(const std::string& name) const;
    bool supportsPVRTC() const;

    bool isSamsungGtiDevice() const { return m_samsungGti; }
    void setSamsungGtiDevice(bool is) { m_samsungGti = is; }

    /// Set where the card's own ETC1 decoding is known to fail.
    bool isHardwareEtcAvoided() const { return m_avoidHardwareEtc; }
    void setHardwareEtcAvoided(bool avoid) { m_avoidHardwareEtc = avoid; }

private:
    Configuration() = default;

    bool m_samsungGti = false;
    bool m_avoidHardwareEtc = false;
};
}
