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

    /// Samsung's "GT-I" phones get ETC1 pictures decoded, whatever their graphics card says that it reads.
    bool isSamsungGtiDevice() const { return m_samsungGti; }
    void setSamsungGtiDevice(bool is) { m_samsungGti = is; }

private:
    Configuration() = default;

    bool m_samsungGti = false;
};
}
